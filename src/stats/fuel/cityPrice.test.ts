import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { Fuel } from '..';
import { fetchPrice } from './api';
import { getLatestPrice } from './cityPrice';

vi.mock('./api', async (original) => ({
  ...(await original<typeof import('./api')>()),
  fetchPrice: vi.fn(),
}));

const HOUR = 3_600_000;
const known = () => [...Realm.objects('CityFuelPrices')].map(({ fdt, frate }) => [fdt, frate]);
const answer = (fdt: number, frate: number) =>
  vi
    .mocked(fetchPrice)
    .mockResolvedValue({ ok: true, outcome: 'answer', status: 200, data: { fdt, frate } });
/** How often the servers were asked. */
const asked = async () => {
  vi.mocked(fetchPrice).mockClear();
  await getLatestPrice();
  return vi.mocked(fetchPrice).mock.calls.length;
};

beforeEach(() => {
  startWithVehicle();
  Realm.write(() => Realm.create('User', { idx: 1, cName: 'Jaipur', cid: 5 }, true));
  answer(1000, 104);
});

it.each([
  ['once a day', -25],
  ['anew when a clock that ran ahead is right', 25],
])('is asked for %s', async (_case, hours) => {
  expect(await asked()).toBe(1);
  expect(fetchPrice).toHaveBeenCalledWith('Jaipur', 5, [1]);
  expect(known()).toEqual([[1000, 104]]);
  expect(await asked()).toBe(0);
  Realm.write(() => {
    Realm.objects('CityFuelPrices').at(0)!.requestedTs = Date.now() + hours * HOUR;
  });
  answer(2000, 105);
  expect(await asked()).toBe(1);
  expect(new Set(known())).toEqual(
    new Set([
      [1000, 104],
      [2000, 105],
    ]),
  );
});

it('is not asked for once there is a fill-up', async () => {
  const fill = { idx: 1, vid: 7, uid: 1, created: 1, fcost: 1, frate: 1, fdt: 1 };
  Realm.write(() => Realm.create('FuelLogs', fill));
  expect(await asked()).toBe(0);
});

it('is asked for when a vehicle without a fill-up is chosen', async () => {
  const other = { idx: 8, uid: 1, typ: 2, prod: 1 };
  Realm.write(() => {
    Realm.create('FuelLogs', { idx: 1, vid: 7, uid: 1, created: 1, fcost: 1, frate: 1, fdt: 1 });
    Realm.create('Bikes', other);
  });
  provide({ EE: new EventEmitter() });
  Fuel.startInstance();
  expect(fetchPrice).not.toHaveBeenCalled();
  EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, other, 'GarageVehicle');
  expect(fetchPrice).toHaveBeenCalledWith('Jaipur', 5, [2]);
  Fuel.instance.deinit();
});

it('is not kept for the next user', async () => {
  const isDone = getLatestPrice();
  startWithVehicle();
  Realm.write(() => Realm.delete(Realm.objects('User')));
  await isDone;
  expect(known()).toEqual([]);
});
