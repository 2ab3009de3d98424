/*
 * Sends the two removal requests and leaves all local changes to the callers; a false `liveShare`
 * becomes undefined, a value that JSON leaves out.
 */
import { ask } from '../../net';

/** `liveShare`: people are watching where the vehicle is. */
export const unmapDevice = (did: number, liveShare: boolean) =>
  ask({
    method: 'POST',
    path: '/gl/users/devices/unmapdevice/',
    body: { did, liveShare: liveShare || undefined },
    loader: true,
    context: 'tracker taken off',
  });

export const deleteVehicle = (idx: number) =>
  ask({
    method: 'POST',
    path: '/gl/users/vehicles/deletevehicle/',
    body: { idx },
    loader: true,
    context: 'vehicle deleted',
  });
