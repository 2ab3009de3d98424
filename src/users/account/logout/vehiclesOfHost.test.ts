import { afterEach, expect, it } from 'vitest';
import { platform } from '../../../host';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { vehiclesOfHost } from './vehiclesOfHost';

const { isAndroid } = platform;
afterEach(() => Object.assign(platform, { isAndroid }));

it('names the vehicles of which each platform keeps something', () => {
  startWithVehicle();
  Realm.write(() => {
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 7, prod: 2 });
    Realm.create('Bikes', { idx: 9, uid: 1, typ: 6, prod: 1 });
    const share = { uid: 2, live: true, ts: 0 };
    for (const [tkn, vid, status] of [
      ['a', 21, 1],
      ['b', 21, 1],
      ['c', 7, 1],
      ['d', 22, 0],
    ] as const) {
      Realm.create('TlLocationShare', { ...share, tkn, vid, status });
    }
  });
  expect(vehiclesOfHost()).toEqual([7, 8, 9]);
  Object.assign(platform, { isAndroid: false });
  expect(vehiclesOfHost()).toEqual([7, 21]);
});
