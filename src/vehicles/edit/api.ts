import type { ServerRecord } from '../../base/bus';
import { ask } from '../../net';
import { MARKER_PATH } from '../look/api';
import type { changesOf, Model, Named, recordOf } from './rules';

export const fetchMakes = (typ: number, loader: boolean) =>
  ask<Named[]>({
    role: 'qemHost',
    path: '/vehicle/makes',
    query: { typ },
    loader,
    context: 'makes',
  });

export const fetchModels = (typ: number, mid: number, loader: boolean) =>
  ask<Model[]>({
    role: 'qemHost',
    path: '/vehicle/model',
    query: { typ, mid },
    loader,
    context: 'models',
  });

export const insertVehicle = (body: ReturnType<typeof recordOf>) =>
  ask<ServerRecord>({
    method: 'POST',
    path: '/gl/users/vehicles/insertvehicle/',
    body,
    loader: true,
    context: 'new vehicle',
  });

/** How a vehicle is drawn on the map goes the same way. */
export const updateVehicle = (body: ReturnType<typeof changesOf>) =>
  ask<ServerRecord>({
    method: 'PATCH',
    path: MARKER_PATH,
    body,
    loader: true,
    context: 'changed vehicle',
  });
