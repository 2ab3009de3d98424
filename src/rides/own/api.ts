import type { ServerRecord } from '../../base/bus';
import { isRecord, type Shape } from '../../base/shapes';
import { request } from '../../net';

const LIST_PATH = '/gl/users/rides/getridesforalluservehicle';
const BY_ID_PATH = '/gl/users/rides/findsharedridesbyrideid/';
const DELETE_PATH = '/gl/users/rides/deleteride/';
const UPLOAD_PATH = '/gl/users/rides/upgraderide';
export const STOP_PATH = '/gl/users/rides/stopride';

const records: Shape<readonly ServerRecord[]> = (value): value is readonly ServerRecord[] =>
  Array.isArray(value) && value.every(isRecord);
const listReply: Shape<RideList> = (value): value is RideList => isRecord(value);

/** The rides of the user's vehicles that the phone does not know yet, and what is new about others. */
export interface RideList {
  rides?: readonly ServerRecord[];
  sharedRides?: readonly ServerRecord[];
  rideWithRunningTime?: readonly ServerRecord[];
  oldestRidWithRunningTime?: { rid?: number };
}

interface Known {
  /** The newest ride of each vehicle that the phone has, or 0. */
  vidMap: Readonly<Record<string, number>>;
  oldestRidWithRunningTime?: true;
  ridsWithoutRunningTime?: readonly number[];
}

export const fetchRides = (known: Known) =>
  request<RideList>({
    method: 'POST',
    path: LIST_PATH,
    body: known,
    context: 'fetchNewRides',
    shape: listReply,
  });

/** Names several rides, each by a parameter of the same name. */
export const fetchRidesById = (ids: readonly number[], loader = false) =>
  request<readonly ServerRecord[]>({
    path: `${BY_ID_PATH}?${ids.map((id) => `rid=${id}`).join('&')}`,
    loader,
    context: 'findsharedridesbyrideid',
    shape: records,
  });

export const deleteOnServer = (idx: readonly number[], loader = false) =>
  request({ method: 'POST', path: DELETE_PATH, body: { idx }, loader, context: 'delete rides' });

/** Gives the numbers of those that were accepted; one that is not above 0 names a refused ride. */
export const uploadRides = (rides: readonly object[]) =>
  request<readonly ServerRecord[]>({
    method: 'POST',
    path: UPLOAD_PATH,
    body: { rides },
    context: 'upload rides',
    shape: records,
  });

/** Tells the server that the ride of a vehicle is over. */
export const tellStop = (vid: number, tag: string) =>
  request({ method: 'POST', path: STOP_PATH, body: { vid, tag }, context: 'stop ride' });
