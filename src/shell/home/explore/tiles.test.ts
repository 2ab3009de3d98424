/*
 * Checks which tiles a vehicle gets and in what order, from rows written to the store. The helper
 * sets up vehicle, tracker, subscription and warranty, and each test varies only what matters to
 * it.
 */
import { expect, it } from 'vitest';
import { type NewRow, Realm } from '../../../store';
import { startWithoutServers } from '../../../testing';
import { ONE_DAY_MS } from '../../../texts/dateTime';
import { tilesOf } from './tiles';

/**
 * These are expected for the wireless tracker too, besides its own.
 */
const EVERYBODY = ['insurance', 'appUpdates', 'geoFence', 'speedAlert', 'documentsFolder'];

/** The tiles of vehicle 7, whose tracker is number 70. */
function tiles(vehicle: Partial<NewRow<'Bikes'>>, device?: Partial<NewRow<'Device'>>, ends = 90) {
  startWithoutServers(vehicle);
  Realm.write(() => {
    if (device) Realm.create('Device', { idx: 70, vid: 7, imei: 1, ...device });
    // Both terms end after `ends` days, and a negative number puts the end in the past. The
    // default of 90 is far enough off to leave them at their usual places.
    const sed = Date.now() + ends * ONE_DAY_MS;
    const term = { idx: 1, uid: 1, did: 70, spd: 12, sst: 0, sed };
    Realm.create('DevSubscriptions', term);
    Realm.create('DevWarranties', term);
  });
  return tilesOf({
    vehicle: Realm.objectForPrimaryKey('Bikes', 7)!.toJSON(),
    device: Realm.objectForPrimaryKey('Device', 70),
  });
}
const namesOf = (...what: Parameters<typeof tiles>) => tiles(...what).map(({ name }) => name);

it('has a tile for each thing that can be done with the vehicle', () => {
  const petrol = { hwtyp: 1, ftyp: 1 };
  // Compares the whole list, so an additional tile or another order fails as well.
  expect(namesOf(petrol, { fwv: 97, ofwv: 98 })).toEqual([
    ...['insurance', 'safeParking', 'internetSharing', 'appUpdates', 'fuelLogs'],
    ...['geoFence', 'speedAlert', 'documentsFolder', 'mySubscription', 'myWarranty'],
    ...['support', 'videoTutorials'],
  ]);
  // Differs from the call above only in the missing `ofwv`.
  expect(namesOf(petrol, { fwv: 97 })).not.toContain('internetSharing');
  const wireless = namesOf({ hwtyp: 2, ftyp: 3 }, { hwtyp: 2 });
  // Here the order is left open and further tiles are allowed.
  expect(wireless).toEqual(expect.arrayContaining([...EVERYBODY, 'batteryModes', 'voiceMonitor']));
  for (const name of ['safeParking', 'internetSharing', 'fuelLogs']) {
    expect(wireless).not.toContain(name);
  }
});

it('puts what ends soon, or has just ended, at the front', () => {
  // Ten days ahead and ten days ago must give the same result.
  for (const ends of [10, -10]) {
    const [first, second, third] = tiles({ hwtyp: 1 }, {}, ends);
    expect([first, second]).toMatchObject([
      { name: 'myWarranty', hasDot: true },
      { name: 'mySubscription', hasDot: true },
    ]);
    // First in the usual order, it now follows the two that moved ahead.
    expect(third?.name).toBe('insurance');
  }
});
