/*
 * Checks how rides are counted per day and how the rows of days are replaced, removed and
 * forgotten. Each test begins with startWithVehicle and writes its own rows. The last two reach
 * the code by name through phoneData and leavingChores and judge it by what the store holds
 * afterwards.
 */
import { expect, it, vi } from 'vitest';
import { EventEmitter } from '../base/bus';
import { provide } from '../base/services';
import { getSDTfromTS } from '../base/time/dates';
import { NativeBL, phoneData } from '../host';
import { Realm, RealmWrapper } from '../store';
import { startWithVehicle } from '../store/testing';
import { leavingChores } from '../users';
import { Rides } from '.';

it('counts the rides of a day that have a picture, for a vehicle and a day that there are', () => {
  startWithVehicle();
  provide({ EE: new EventEmitter() });
  const day = 1_800_000_000;
  const ride = { vid: 7, sdt: day, thumb: true };
  // Only the first two count: the day ends just before 86,400 seconds after its start, and the
  // others fail by time, picture or vehicle.
  const rides = [
    ride,
    { ...ride, sdt: day + 86_399 },
    { ...ride, sdt: day + 86_400 },
    { ...ride, sdt: day - 1 },
    { ...ride, thumb: false },
    { ...ride, vid: 8 },
  ];
  Realm.write(() => {
    for (const [idx, row] of rides.entries()) Realm.create('Rides', { idx: idx + 1, ...row });
  });
  const { setRideCountCB } = Rides.startInstance();
  const told = vi.spyOn(NativeBL, 'setRideCount').mockImplementation(() => {});
  setRideCountCB(0, day);
  setRideCountCB(7, 0);
  setRideCountCB(7, day);
  expect(told.mock.calls).toEqual([[7, day, 2, setRideCountCB]]);
});

it('counts the rides of a day once, though it was noted in another time zone first', () => {
  startWithVehicle();
  const { file } = RealmWrapper;
  const day = getSDTfromTS(1_800_000_000);
  // The middle row starts an hour and a half before the day, as the same day may in another zone;
  // the neighbours, a full day away, must stay.
  const rows = [day - 86_400, day - 5400, day + 86_400].map((sdt) => ({ vid: 7, sdt }));
  file.write(() => {
    for (const row of rows) file.create('ServerDailyRide', { ...row, rideCount: 1 });
  });
  phoneData.get('noteDay')?.({ vid: 7, sdt: day, rideCount: 2 });
  const counts = file.objects('ServerDailyRide').sorted('sdt');
  const known = () => counts.map(({ sdt, rideCount }) => [sdt - day, rideCount]);
  const others = [
    [-86_400, 1],
    [86_400, 1],
  ];
  expect(known()).toEqual([others[0], [0, 2], others[1]]);
  // A count of 0 removes the row instead of keeping an empty day.
  phoneData.get('noteDay')?.({ vid: 7, sdt: day, rideCount: 0 });
  expect(known()).toEqual(others);
});

it('leaves nothing of the days on which the vehicles of an earlier user drove', () => {
  startWithVehicle();
  const { file } = RealmWrapper;
  file.write(() => file.create('ServerDailyRide', { vid: 7, sdt: 1_800_000_000, rideCount: 2 }));
  leavingChores.get('forgetDays')?.();
  expect(file.objects('ServerDailyRide')).toHaveLength(0);
});
