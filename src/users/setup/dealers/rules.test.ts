/*
 * Checks how a referral code is taken from a QR text and how the stored city table decides which
 * dealer services are offered.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { startTestStore } from '../../../store/testing';
import { checkDealerAvailability, codeInQr } from './rules';

/**
 * The broken JSON of city 7 ends in the catch branch, which logs through CL, so a logger has to be
 * provided.
 */
const logException = vi.fn();
beforeEach(() => {
  startTestStore();
  provide({ CL: { logException } as never });
});

it.each([
  ['FRIENDS001@tarvo 4711', 'FRIENDS001@tarvo'],
  ['FRIENDS001@tarvo', 'FRIENDS001@tarvo'],
  ['FRIENDS001@other', undefined],
  ['FRIENDS0012@tarvo', undefined],
])('finds the referral code in %j', (text, code) => {
  expect(codeInQr(text)).toBe(code);
});

// An empty list, as for city 5, stands for every make. City 8 has no entry, and 0 is refused
// although it has one.
it.each([
  [5, 12, true, true],
  [6, 12, true, false],
  [6, 13, false, false],
  [7, 12, false, false],
  [8, 12, false, false],
  [0, 12, false, false],
])(
  'in city %i for make %i: chat %s, service %s',
  (city, make, customerConnect, ondoorServicing) => {
    const cities = { 5: '[]', 6: '{"cc": [12], "sc": []}', 7: 'no JSON', 0: '[]' };
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEALER_CITIES, cities);
    expect(checkDealerAvailability(city, make)).toEqual({ customerConnect, ondoorServicing });
  },
);
