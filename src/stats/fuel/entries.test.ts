import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { getLabel, Realm, type Values } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { type FuelForm, formatData, validateData } from './entries';

const VID = 7;
const at = (day: number, hour = 9, minute = 0) => new Date(2026, 2, day, hour, minute).getTime();

const fill = (
  idx: number,
  day: number,
  odo: number | null,
  more: Partial<Values<'FuelLogs'>> = {},
) =>
  Realm.create('FuelLogs', {
    ...{ idx, vid: VID, uid: 1, created: 1, fcost: 500, frate: 100, fvol: 5, tfull: true },
    ...{ odo, fdt: at(day), ...more },
  });

const form = (more: Partial<FuelForm> = {}): FuelForm => ({
  ...{ vid: VID, fcost: 500, frate: 100, odo: 1200, tfull: false },
  ...{ refuelingDate: at(10, 0), timeObj: { hour: '09', minute: '00' } },
  ...more,
});

beforeEach(() => {
  vi.useFakeTimers({ now: at(25) });
  startWithVehicle({ mlg: 40 });
});
afterEach(() => void vi.useRealTimers());

describe('a fill-up', () => {
  beforeEach(() =>
    Realm.write(() => {
      fill(1, 5, 1000);
      fill(2, 15, 1400);
      // Another vehicle's says nothing about this one.
      fill(3, 9, 90, { vid: 8 });
    }),
  );
  const noReading = `${getLabel('PLEASE')} ${getLabel('ENTER_YOUR_VEHICLE_ODOMETER_READING')}`;
  const clash = (odo: number, other: number) => getLabel('FL_ERROR', odo, other);

  it.each<[string, Partial<FuelForm>, ReturnType<typeof validateData>]>([
    ['fits', {}, 0],
    ['has no amount', { fcost: Number.NaN }, getLabel('PLZ_ENTER_AMOUNT')],
    ['has a price below zero', { frate: -1 }, getLabel('PLZ_ENTER_PRICE')],
    ['has no reading', { odo: 0 }, noReading],
    ['is still to come', { refuelingDate: at(28, 0), odo: 1500 }, getLabel('FILL_UP_TO_COME')],
    ['reads as much as the next one', { odo: 1400 }, clash(1400, 1400)],
    ['reads less than the one before', { odo: 999 }, clash(999, 1000)],
    ['comes before all others', { refuelingDate: at(1, 0), odo: 900 }, 0],
    ['comes before all others, but reads more', { refuelingDate: at(1, 0) }, clash(1200, 1000)],
    ['keeps its place when it is changed', { idx: 1, odo: 1399, refuelingDate: at(20, 0) }, 0],
    ['is full after as long a way as a full tank lasts', { tfull: true, odo: 1214 }, 0],
    ['is full too soon', { tfull: true, odo: 1185 }, { ft: true }],
    ['is full too late', { tfull: true, odo: 1215 }, { ft: true }],
  ])('%s', (_case, more, result) => {
    expect(validateData(form(more))).toEqual(result);
  });

  it('is full whatever the way, as long as nobody knows the mileage', () => {
    Realm.write(() => Realm.create('Bikes', { idx: VID, mlg: 0 }, true));
    expect(validateData(form({ tfull: true, odo: 1390 }))).toBe(0);
  });
});

it('does not compare with a neighbour that has no reading', () => {
  Realm.write(() => {
    fill(1, 5, null);
    fill(2, 15, 0);
  });
  expect(validateData(form())).toBe(0);
});

it('was filled up at the time that the user says, also at midnight', () => {
  const moment = (hour: string, minute: string, refuelingDate: number) =>
    formatData(form({ refuelingDate, timeObj: { hour, minute, second: '07' } }), true).fdt;
  expect(moment('18', '30', at(10, 9))).toBe(at(10, 18, 30) + 7000);
  expect(moment('00', '00', at(10, 9, 45))).toBe(at(10, 0) + 7000);
});
