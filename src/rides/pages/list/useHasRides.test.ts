/*
 * Takes the hook through its three answers, undefined, false and true, in one run.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { NativeBL } from '../../../host';
import { useHasRides } from './useHasRides';

it('knows the days of its own vehicle, and none only once somebody could say so', () => {
  provide({ EE: new EventEmitter() });
  // Answers at once that there is no latest ride, so only `isOnline` can hold the answer back.
  vi.spyOn(NativeBL, 'getSdtOfLatestRide').mockImplementation((_vid, tell) => tell(null));
  const count = (vid: number, days: number) =>
    act(() => EE.emitEvent(EVENT_TYPES.SERVER_DAILY_RIDE_COUNT, { vid, count: days }));
  const { result, rerender } = renderHook((isOnline) => useHasRides(7, isOnline), {
    initialProps: false,
  });
  // Offline the phone is not even asked, since days may still come.
  expect(result.current).toBeUndefined();
  rerender(true);
  expect(result.current).toBe(false);
  count(7, 3);
  // Belongs to another vehicle; if it counted, the next line would see false.
  count(8, 0);
  expect(result.current).toBe(true);
  count(7, 0);
  expect(result.current).toBe(false);
});
