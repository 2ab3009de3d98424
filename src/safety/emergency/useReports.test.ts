/*
 * Plays the phone's answers over the event bus and checks which places reach the servers, what the
 * hook returns and when the page hears that the phone may not tell. Messages to the phone and
 * calls to the servers are both replaced by spies, which the assertions read.
 */
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { EB } from '../../host';
import { startTestStore } from '../../store/testing';
import * as api from './api';
import { useReports } from './useReports';

vi.mock('../../platform', async (real) => ({
  ...(await real<object>()),
  checkLocationServicePerm: async () => true,
}));
const look = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(vi.fn());
const tell = vi.spyOn(api, 'updateMobileLocation').mockImplementation(vi.fn());

beforeEach(() => {
  startTestStore();
  provide({ EE: new EventEmitter(), alertDialog: vi.fn() });
  // The spy lives as long as the module, so the calls of one table row would otherwise still be
  // there in the next.
  tell.mockClear();
});
afterEach(cleanup);

it.each([
  ['a new call, whose first place goes out with it', true, [6, 11]],
  ['whoever goes on, or is asked to help', false, [5, 10]],
])('tells the servers every fifth place of %s', async (_, skipsFirst, told) => {
  const onLost = vi.fn();
  const { result } = renderHook(() => useReports({ watcher: 'victim', skipsFirst, onLost }));
  const arrive = (news: number | { lat: number; lng: number }) =>
    act(async () => EE.emitEvent(EVENT_TYPES.USER_LOC, news));
  await arrive(0);
  await arrive({ lat: 0, lng: 0 });
  expect(result.current).toBeUndefined();
  // The count starts at -1 if the first place is skipped, otherwise at 0, and goes back to 0 when
  // it reaches 5. Eleven places are therefore told at 6 and 11, or at 5 and 10.
  for (let fix = 1; fix <= 11; fix++) await arrive({ lat: fix, lng: 75 });
  expect(tell.mock.calls.map(([[lat]]) => lat)).toEqual(told);
  expect([result.current, onLost.mock.calls.length]).toEqual([[11, 75], 0]);
  await arrive(2);
  expect(onLost).toHaveBeenCalledOnce();
});

it('goes on looking for a phone that can’t be found, until it may not tell', async () => {
  vi.useFakeTimers();
  const onLost = vi.fn();
  const { result } = renderHook(() => useReports({ watcher: 'helper', onLost }));
  // Lets the permission promise resolve, so that the first request to the phone is made before the
  // spy is cleared.
  await act(() => vi.advanceTimersByTimeAsync(0));
  look.mockClear();
  const arrive = (news: number | { lat: number; lng: number }) =>
    act(async () => EE.emitEvent(EVENT_TYPES.USER_LOC, news));
  for (const times of [1, 2]) {
    await arrive(4);
    await act(() => vi.advanceTimersByTimeAsync(60_000));
    expect(look.mock.calls.map(([{ action }]) => action)).toEqual(
      Array(times).fill('startLocUpdates'),
    );
  }
  // The place that follows cancels the pause begun by this failure, so another minute brings no
  // third request.
  await arrive(4);
  await arrive({ lat: 26, lng: 75 });
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect([result.current, look.mock.calls.length, onLost.mock.calls]).toEqual([[26, 75], 2, []]);
  await arrive(3);
  expect(onLost).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
