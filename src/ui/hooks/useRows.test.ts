/*
 * Checks the hooks that read the store: that they draw again after writes, and that values stay
 * identical between them. Each test starts with a new test store.
 */
import { act, cleanup, renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Realm, RealmWrapper } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startTestStore } from '../../store/testing';
import { useKeyValue, useRows, useSharedRows } from '.';

const { OTP, HEAT_MAP } = REALM_KEY_VALUE_KEYS;

// `void` drops the result, because Vitest would take a returned function for a cleanup.
beforeEach(() => void startTestStore());
afterEach(cleanup);

/**
 * Writes to the app's tables, the shared file and the key-value table, one for each hook under
 * test. The kept value is false for 1 and true for 2.
 */
function writeEverywhere(idx: number): void {
  Realm.write(() => Realm.create('Bikes', { idx, uid: 1, typ: 1, prod: 1 }));
  const { file } = RealmWrapper;
  file.write(() => file.create('ServerDailyRide', { vid: 1, sdt: idx }));
  Realm.setKeyValue(HEAT_MAP, idx > 1);
}

// The effect stands before the hooks, so it writes after the first drawing but before they
// subscribe. A hook that only waited for events would miss it.
it('shows also what is written while the page opens', () => {
  const { result } = renderHook(() => {
    useEffect(() => writeEverywhere(1), []);
    const vehicles = useRows('Bikes', 'idx > $0', 0);
    const days = useSharedRows('ServerDailyRide', 'vid == $0', 1);
    return [vehicles.length, days.length, useKeyValue(HEAT_MAP)[0]];
  });
  expect(result.current).toEqual([1, 1, false]);
  act(() => writeEverywhere(2));
  expect(result.current).toEqual([2, 2, true]);
});

// Compares by identity, so that the value and `keep` can serve as dependencies of effects.
it('hands out the same value until it changes', () => {
  Realm.setKeyValue(OTP, { ph: '1' });
  const { result, rerender } = renderHook(() => useKeyValue(OTP));
  const [value, keep] = result.current;
  rerender();
  expect(result.current[0]).toBe(value);
  expect(result.current[1]).toBe(keep);
  act(() => keep({ ph: '2' }));
  expect(result.current[0]).toEqual({ ph: '2' });
});
