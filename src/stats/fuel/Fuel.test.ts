import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../base/bus';
import { provide, type RealTimeData } from '../../base/services';
import { NativeBL, type TimelineEntry } from '../../host';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { Common } from '../../users';
import { Fuel, fuelLeft, refuel, Stats } from '..';
import { fuelAfterFill } from './figures';

const fill = (odo: number, fvol: number, more = {}) => ({
  odo,
  fvol,
  tfull: false,
  isValidFl: true,
  ...more,
});

/** The fills come newest first. */
it.each([
  ['adds up what is left of each', [fill(1300, 8), fill(1200, 5), fill(1000, 10)], 17],
  ['knows a full tank', [fill(1300, 8), fill(1200, 5, { tfull: true }), fill(1000, 10)], 18],
  ['takes the volume when nobody knows how much the tank holds', [fill(1, 7, { tfull: true })], 7],
  [
    'leaves out a fill that does not count, but not the way to it',
    [fill(1300, 8), fill(1200, 50, { isValidFl: false }), fill(1000, 10)],
    14,
  ],
  ['counts the newest one always', [fill(0, 4, { isValidFl: false })], 4],
  ['never burns more than there is', [fill(9000, 8), fill(1000, 10)], 8],
])('the fuel after the last fill-up %s', (name, fills, litres) => {
  const capacity = name.includes('nobody knows') ? null : 12;
  expect(fuelAfterFill(fills, 50, capacity)).toBe(litres);
});

const VID = 7;
beforeEach(() => {
  startWithVehicle({ tcap: 12, mlg: 50 });
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    RDH: { computedDataMap: {} } as unknown as RealTimeData,
  });
  vi.spyOn(NativeBL, 'fetchTimelineData').mockImplementation((_, __, ___, answer) =>
    answer([{ dst: 100_000, dur: 60 }] as TimelineEntry[]),
  );
  Common.startInstance();
  Stats.startInstance();
  Fuel.startInstance();
});
const calculate = async () => {
  const answer = vi.fn();
  Fuel.instance.calcRemFuel({ vid: VID }, answer);
  await new Promise((resolve) => setTimeout(resolve));
  return [answer.mock.calls[0]?.[0], Realm.objectForPrimaryKey('Bikes', VID)?.remFuel];
};
const note = (odo = 1300, fdt = 1000) => {
  const log = { idx: fdt, vid: VID, uid: 1, fcost: 1, frate: 1, created: 1, fdt };
  Realm.write(() => Realm.create('FuelLogs', { ...log, ...fill(odo, 8) }));
};

it('keeps the fuel that is left, as far as it can be known', async () => {
  expect(await calculate()).toEqual([{}, 0]);
  note();
  expect(await calculate()).toEqual([{ remFuel: 6, remFuelTs: expect.any(Number) }, 6]);
  Realm.write(() => Realm.create('Bikes', { idx: VID, mlg: 0 }, true));
  expect(await calculate()).toEqual([{ remFuel: 0, remFuelTs: 0 }, 6]);
  Common.instance.timelineHelper.setJobState(true);
  expect(await calculate()).toEqual([undefined, 6]);
});

describe('the live way since the fill-up', () => {
  const live = (fuel: object) =>
    provide({ RDH: { computedDataMap: { [VID]: { fuel } } } as unknown as RealTimeData });

  it.each([
    ['counts for the newest one', { dst: 50_000, dstTs: 1000 }, 7],
    ['does not count for a later one', { dst: 50_000, dstTs: 900 }, 6],
    ['is not known while only a part of it has been seen', { dst: 1000 }, 6],
  ])('%s', async (_case, fuel, litres) => {
    note();
    live(fuel);
    expect((await calculate())[1]).toBe(litres);
  });

  it('counts at once from a fill-up that has just been noted', () => {
    const fuel = { dst: 50_000, dstTs: 1000, remFuelFrmLastRefuel: 8, remFuel: 7, remKms: 350 };
    expect(refuel(VID, fuel)).toBe(false);
    note();
    expect(refuel(VID, fuel)).toBe(true);
    expect(fuel).toMatchObject({ dst: 50_000, remFuel: 7 });
    note(1340, 2000);
    refuel(VID, fuel);
    expect(fuel).toMatchObject({ dst: 10_000, dstTs: 2000 });
    expect(fuel.remFuel).toBeCloseTo(8 - 40 / 50 + 8 - 10 / 50);
  });

  it.each([
    ['none, once they are burnt', { dstTs: 1, remFuel: 0 }, 50, 0],
    ['those last kept before they are reckoned', { remFuel: 0 }, 50, 2],
    ['nothing without a mileage', { dstTs: 1, remFuel: 0 }, 0, undefined],
  ])('tells the litres that are left: %s', (_case, fuel, mlg, litres) => {
    Realm.write(() => Realm.create('Bikes', { idx: VID, mlg }, true));
    live(fuel);
    const tank = { idx: VID, tcap: null, remFuel: 2 };
    expect(fuelLeft(tank)).toEqual(litres === undefined ? undefined : { litres, km: litres * mlg });
  });

  it('tells nothing before anything is known', () => {
    live({ remFuel: 0 });
    expect(fuelLeft({ idx: VID, tcap: 13, remFuel: 0 })).toBeUndefined();
  });

  it('shows no more litres than the tank holds', () => {
    live({ dstTs: 1, remFuel: 16.7 });
    expect(fuelLeft({ idx: VID, tcap: 13, remFuel: 2 })).toEqual({ litres: 13, km: 13 * 50 });
  });
});
