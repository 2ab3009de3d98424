/*
 * Checks the validators for typed-in text, phone numbers, emergency contacts and dates, and the
 * `isError` guard. Pattern validators run from a table of good and bad texts. Those for phones and
 * contacts also depend on the selected vehicle and the current user, so `startWithVehicle` must
 * fill the store before they are called.
 */
import { afterEach, describe, expect, it, test, vi } from 'vitest';
import { startWithVehicle } from '../store/testing';
import {
  DateVal,
  DobVal,
  EmailVal,
  EmContactVal,
  FullNameVal,
  IsUserHandle,
  isError,
  MacVal,
  MobVal,
  NameVal,
  PassVal,
  regNumVal,
} from './validation';

/**
 * Has to equal `PRODUCTS.TarvoAO`, or the tests of the relaxed rule fail.
 */
const APP_ONLY = 2;

// Each row has a validator, texts it must accept and texts it must refuse. `line\nfeed` is long
// enough for a password but fails, since a dot in a pattern does not match a line break.
test.each([
  [PassVal, ['secret', '6 char'], ['five5', 'line\nfeed']],
  [NameVal, ['Asha'], ['', 'Asha Rao', 'José']],
  [FullNameVal, ['Asha Rao', 'A\tB', 'Rao, A-B'], ['', ' Asha', 'Asha\t\tRao', 'Asha\t', 'José']],
  [EmailVal, ['a.b-c@d-e.co.in', 'x@y.com'], ['x@y', 'x@y.info', 'a..b@c.in', '@c.in', 'a b@c.in']],
  [IsUserHandle, ['a', 'asha_rao_123456'], ['', 'asha_rao_1234567', 'a-b']],
  [MacVal, ['MAC aabbccddeeff here'], ['AA:BB:CC:DD:EE:FF', 'aabbccddeeff0']],
  [regNumVal, ['MH 12 AB 1234', 'DL1C1234'], ['MH12AB12345', 'MH-12-AB-1234', 'MH12AB1']],
])('%o', (accepts, good, bad) => {
  // Comparing the filtered list with an empty one makes a failure show the texts at fault.
  expect(good.filter((text) => !accepts(text))).toEqual([]);
  expect(bad.filter((text) => accepts(text))).toEqual([]);
});

it('takes no time over a long text that does not fit', () => {
  const start = performance.now();
  // The last character spoils a long match, which is where a pattern that backtracks would become
  // slow.
  expect(FullNameVal(`${'a'.repeat(100_000)}1`)).toBe(false);
  expect(EmailVal(`${'a'.repeat(100_000)}@${'a.'.repeat(50_000)}`)).toBe(false);
  expect(performance.now() - start).toBeLessThan(1000);
});

describe('a mobile number', () => {
  test.each([
    ['+919876543210', false, true],
    ['+914876543210', false, false],
    ['9876543210', false, false],
    ['9876543210', true, true],
    ['+19876543210', false, false],
  ])('%s, local form %s', (number, local, isGood) => {
    startWithVehicle();
    expect(MobVal(number, undefined, local)).toBe(isGood);
  });

  it('may be anything but nothing for who has no tracker, unless the rule is enforced', () => {
    startWithVehicle({ prod: APP_ONLY });
    expect(MobVal('letters')).toBe(true);
    expect(MobVal('letters', true)).toBe(false);
    // This product skips the number pattern, so a foreign number passes.
    expect(EmContactVal('+1', '5550100', 'Ravi').isValid).toBe(true);
    // An empty number is refused before the product is considered.
    expect(EmContactVal('+91', '', 'Ravi').isValid).toBe(false);
  });
});

// Checks run in the order number, own number, name. The last row breaks two rules, the user's own
// number and an empty name, and gets 3 because the name is checked last.
test.each([
  ['+91', '9876500000', 'Ravi', null],
  ['+91', '9876500000', '', 1],
  ['', '9876500000', 'Ravi', 2],
  ['+1', '9876500000', 'Ravi', 2],
  ['+91', '9876543210', '', 3],
])('the emergency contact %s %s "%s"', (isd, number, name, err) => {
  startWithVehicle();
  expect(EmContactVal(isd, number, name)).toEqual({ isValid: err === null, err });
});

describe('dates', () => {
  afterEach(() => vi.useRealTimers());

  it('tell who is old enough, and what is too long ago', () => {
    vi.useFakeTimers({ now: new Date(2024, 5, 15, 12) });
    // Someone who reaches the age at this very instant passes; a birth date one day later does
    // not.
    expect(DobVal(new Date(2006, 5, 15, 12))).toBe(true);
    expect(DobVal(new Date(2006, 5, 16))).toBe(false);
    expect(DateVal('2024-06-14', 2)).toBe(true);
    expect(DateVal('2024-06-12', 2)).toBe(false);
    // `Date.parse` gives NaN, every comparison with NaN is false, and the negation makes that
    // true.
    expect(DateVal('no date', 2)).toBe(true);
  });
});

it('knows an error from another script context', () => {
  // This object is no instance of `Error`, so just the check of its string tag can recognise it.
  const foreign = Object.defineProperty({}, Symbol.toStringTag, { value: 'Error' });
  expect([isError(new TypeError()), isError(foreign), isError('Error')]).toEqual([
    true,
    true,
    false,
  ]);
});
