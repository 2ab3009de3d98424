import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import type { Outcome } from '../../../net';
import { startWithVehicle } from '../../../store/testing';
import * as api from '../api';
import { emergencyInProgress } from '../progress';
import { useRequest } from './useRequest';

vi.mock('../api', async (real) => ({
  ...(await real<object>()),
  isEmergencyActive: vi.fn(),
  acceptRequest: vi.fn(),
  rejectRequest: vi.fn(),
  abortRequest: vi.fn(),
}));
const { isEmergencyActive, acceptRequest, rejectRequest, abortRequest } = vi.mocked(api);

const said = <T>(data: T): Outcome<T> => ({ ok: true, outcome: 'answer', status: 200, data });
const refusal: Outcome<never> = { ok: false, outcome: 'answer', status: 410, data: 'Too late.' };
const lost: Outcome<never> = { ok: false, outcome: 'no answer', status: 0, data: undefined };
const VICTIM = { uid: 5, nm: 'Diya', cmob: '+915555500002', coord: [26.9, 75.8] as const };

function open(wasAccepted = false) {
  const { result, unmount } = renderHook(() => useRequest(VICTIM, wasAccepted));
  return { request: () => result.current, unmount };
}

beforeEach(() => {
  startWithVehicle();
  provide({ EE: new EventEmitter() });
  isEmergencyActive.mockReset().mockResolvedValue(said(true));
  acceptRequest.mockReset().mockResolvedValue(said(true));
  rejectRequest.mockReset().mockResolvedValue(lost);
  abortRequest.mockReset().mockResolvedValue(said(true));
});
afterEach(cleanup);

it('counts as accepted, and as withdrawn, only once the victim knows', async () => {
  const { request } = open();
  await act(async () => request().begin());
  acceptRequest.mockResolvedValueOnce(lost);
  await act(() => request().accept());
  expect([request().isAccepted, request().isOver, request().isBusy]).toEqual([false, false, false]);
  await act(() => request().accept());
  const accepted = { data: { victim: VICTIM, isRequestAccepted: true } };
  expect(emergencyInProgress()).toMatchObject(accepted);

  abortRequest.mockResolvedValue(lost);
  isEmergencyActive.mockResolvedValueOnce(lost);
  expect(await act(() => request().decline())).toBe(false);
  expect(emergencyInProgress()).toMatchObject(accepted);
  isEmergencyActive.mockResolvedValueOnce(said(false));
  expect(await act(() => request().decline())).toBe(true);
  expect([emergencyInProgress(), rejectRequest.mock.calls]).toEqual([undefined, []]);
});

it('is over when the server says so, and only for this victim', async () => {
  const { request, unmount } = open();
  await act(async () => request().begin());
  const move = (uid: number) =>
    act(async () => EE.emitEvent(EVENT_TYPES.EMERGENCY_VICTIM, { ...VICTIM, uid, nm: 'D.' }));
  await move(6);
  expect(request().victim.nm).toBe('Diya');
  await move(5);
  expect(request().victim.nm).toBe('D.');
  await act(async () => EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, 6));
  expect(request().isOver).toBe(false);
  acceptRequest.mockResolvedValueOnce(refusal);
  await act(() => request().accept());
  expect([request().isOver, request().text]).toEqual([true, 'Too late.']);
  unmount();
  expect(emergencyInProgress()).toBeUndefined();
});

it('lets nobody wait for a user who has declined before the acceptance was confirmed', async () => {
  let confirm = (_: Outcome<unknown>) => {};
  acceptRequest.mockReturnValueOnce(
    new Promise((resolve) => {
      confirm = resolve;
    }),
  );
  const { request } = open();
  await act(async () => request().begin());
  await act(async () => void request().accept());
  expect(await act(() => request().decline())).toBe(false);
  rejectRequest.mockResolvedValueOnce(said(true));
  expect(await act(() => request().decline())).toBe(true);
  await act(async () => confirm(said(true)));
  expect(emergencyInProgress()).toBeUndefined();
});
