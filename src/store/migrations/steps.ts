/**
 * What a version does with the data of the one before. Fields that both have are carried over
 * already. A record that does not fit is left out: it must not keep the application from starting.
 */
import { serverHosts } from '../../host/serverHosts';
import type { AnyRow, NewData, OldData, Step } from '../engine';

type Migrate = NonNullable<Step['migrate']>;

/** The rows of a table, each after what it was before. */
function pairs(before: OldData, after: NewData, table: string): [old: AnyRow, row: AnyRow][] {
  const old = [...before.objects(table)];
  return after.objects(table).map((row, i) => [old[i]!, row]);
}

/** Average speeds in km/h. */
export const computeSpeeds: Migrate = (_before, after) => {
  for (const ride of after.objects('Stats')) {
    const hours = Number(ride.dur) / 3600;
    ride.avs = hours > 0 ? Number(ride.dis) / 1000 / hours : 0;
  }
};

/** There was one vehicle at most; -1 holds its place until the vehicles are loaded. */
const theVehicle = (data: OldData) => data.objects('Bikes').at(0)?.idx ?? -1;

export const fitDevice: Migrate = (_before, after) => {
  const device = after.objects('Device').at(0);
  if (device) device.vid = theVehicle(after);
};

/** What belonged to the device belongs to its vehicle. */
export const moveToVehicle: Migrate = (before, after) => {
  if (!after.objects('Device').length) return;
  fitDevice(before, after);
  const vid = theVehicle(after);
  const user = after.objects('User').at(0);
  if (user) user.selVeh = vid;
  for (const table of ['Rides', 'Notification', 'EmergencyContact', 'Stats']) {
    after.objects(table).update('vid', vid);
  }

  const stats = [...after.objects('Stats')];
  const keys = new Set(stats.map((ride) => ride.vid_ts));
  for (const ride of stats) {
    const key = `${vid}_${ride.ts}`;
    // Where two rides began at the same time, the second one stays under its old key.
    if (!keys.has(key)) ride.vid_ts = key;
    keys.add(key);
  }
};

export const showAllRides: Migrate = (_before, after) =>
  after.objects('Rides').update('visible', true);

function recordsIn(text: unknown): Record<string, unknown>[] {
  try {
    const list = JSON.parse(String(text));
    return Array.isArray(list) ? list.filter((item) => item && typeof item === 'object') : [];
  } catch {
    return [];
  }
}

const timeOf = (record: Record<string, unknown>) => Number(record.ts) || 0;

/** The last positions get a table of their own, by vehicle. */
export const moveLastSeen: Migrate = (before, after) => {
  const fitted = before.objects('Bikes').filtered('did != null');
  const vehicles = new Map(fitted.map(({ did, idx }) => [did, idx]));
  const stored = [...before.objects('KeyValue')].find(({ key }) => key === 'LastSeen');
  const newestFirst = recordsIn(stored?.value).sort((a, b) => timeOf(b) - timeOf(a));
  for (const record of newestFirst) {
    const vid = vehicles.get(record.devid);
    try {
      if (vid) after.create('LastSeen', { ...record, vid });
    } catch {
      // It lacks something, or the vehicle has a newer one already.
    }
  }
};

/** The service was in India alone, and for motorcycles. */
export const addCountry: Migrate = (before, after) => {
  const country = 'india';
  const bikes = after.objects('Bikes');
  bikes.update('typ', 1);
  bikes.update('rly', true);
  for (const table of ['Bikes', 'User', 'EmergencyContact']) {
    after.objects(table).update('ctrName', country);
  }
  for (const table of ['User', 'EmergencyContact']) {
    for (const [{ mob }, row] of pairs(before, after, table)) if (mob) row.cmob = `+91${mob}`;
  }
  for (const user of after.objects('User')) user.selFuelVeh = user.selVeh;
};

/** A device that has told a lean angle is calibrated. */
export const markCalibrated: Migrate = (before, after) => {
  const angles = new Map(before.objects('LastSeen').map(({ devid, ang }) => [devid, ang]));
  for (const device of after.objects('Device')) {
    if (Number(angles.get(device.idx)) > 0) device.clbd = true;
  }
};

/** A share may hold several rides. */
export const listSharedRides: Migrate = (before, after) => {
  for (const [{ rid }, share] of pairs(before, after, 'RideShare')) {
    share.rid = [rid];
    share.live = rid === 0;
  }
  for (const [{ rid }, share] of pairs(before, after, 'SharedWithMe')) share.rid = [rid];
};

/** Pictures are stored without the address of their server. */
export const shortenPictures: Migrate = (_before, after) => {
  const { imageHost } = serverHosts;
  for (const user of after.objects('User')) {
    const picture = String(user.dp ?? '');
    const at = picture.lastIndexOf(imageHost);
    if (at >= 0) user.dp = picture.slice(at + imageHost.length);
  }
};
