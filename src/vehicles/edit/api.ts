/*
 * Asks for the makes and models to choose from, and sends new and changed vehicles. The two lists
 * come from another host role than the writes and have their shape checked. Only the writes ask
 * for the loader, as the pickers show their own.
 */
import type { ServerRecord } from '../../base/bus';
import { list, number, record, text } from '../../base/shapes';
import { ask } from '../../net';
import { MARKER_PATH } from '../look/api';
import type { changesOf, Model, Named, recordOf } from './rules';

/**
 * The fields that makes and models have in common.
 */
const named = { idx: number, nm: text };

export const fetchMakes = (typ: number) =>
  ask<Named[]>({
    role: 'qemHost',
    path: '/vehicle/makes',
    query: { typ },
    context: 'makes',
    shape: list(record(named)),
  });

export const fetchModels = (typ: number, mid: number) =>
  ask<Model[]>({
    role: 'qemHost',
    path: '/vehicle/model',
    query: { typ, mid },
    context: 'models',
    shape: list(record(named, { tcap: number, mlg: number })),
  });

/**
 * The body's type follows recordOf, so a change to what that returns is checked here too.
 */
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
