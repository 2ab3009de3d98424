import type { VehicleMarkerChange } from '../../base/bus';
import { ask, type FormFile, messageForm, request } from '../../net';

/** Without a file the vehicle loses its photo. */
export const savePhoto = (vid: number, file?: FormFile) =>
  ask<{ image?: string } | undefined>({
    method: 'POST',
    path: '/gl/users/documents/vehicleImage',
    body: messageForm({ vid }, file && [file]),
    context: 'vehicle photo',
  });

/** Also the name under which a choice waits for the next connection. */
export const MARKER_PATH = '/gl/users/vehicles/updatevehicledetails/';

export const sendMarker = (change: VehicleMarkerChange) =>
  request({ method: 'PATCH', path: MARKER_PATH, body: change, context: 'vehicle marker' });
