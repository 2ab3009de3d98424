import { beforeEach, expect, test } from 'vitest';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { getOfferPopupRemainingDays } from './remainingDays';

const HOUR = 3_600_000;

beforeEach(() => {
  startWithVehicle();
  Realm.write(() => {
    const fsSed = Date.now() + 60 * HOUR;
    Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1, fsSed });
    Realm.create('DevSubscriptions', {
      idx: 1,
      uid: 1,
      did: 70,
      spd: 1,
      sst: 0,
      sed: Date.now() + 36 * HOUR,
      simSed: Date.now() - 12 * HOUR,
    });
  });
});

test.each([
  ['the data plan', 1, 1],
  ['a warranty that there is not', 2, undefined],
  ['a SIM plan that has ended', 3, 1],
  ['what the user pays for', 4, 2],
  ['another date', 5, undefined],
])('counts the days to the end of %s', (_date, remAttr, days) => {
  expect(getOfferPopupRemainingDays({ remAttr })).toBe(days);
});
