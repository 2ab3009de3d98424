/*
 * Checks when PhoneMap has the native side start and stop location updates, by collecting the
 * actions sent through a stubbed `EB.sendMessageToNative`. The map is replaced by an empty
 * component, and focus and location status are set by the tests.
 */
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../../base/bus';
import { provide } from '../../../base/services';
import { EB, NativeBL } from '../../../host';
import { Realm } from '../../../store';
import { LM_STATUS, RIDE_STATE } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { PhoneMap } from './PhoneMap';

/**
 * Read by the mocked `useIsFocused` at render, so a change counts only after a rerender.
 */
let isFocused = true;
vi.mock('@react-navigation/native', async (real) => ({
  ...(await real<object>()),
  useIsFocused: () => isFocused,
}));
vi.mock('../../../realtime', () => ({ MapWithIcons: () => null }));

afterEach(cleanup);

it('follows the phone on the home page only while that is shown', async () => {
  provide({ EE: new EventEmitter() });
  vi.spyOn(NativeBL, 'getLMStatus').mockImplementation((answer) => answer(LM_STATUS.STARTED));
  const tellPhone = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
  const page = render(<PhoneMap isHome vehicle={undefined} />);
  // The page begins in focus, which gives the first start; leaving, returning and leaving again
  // add stop, start, stop.
  for (const next of [false, true, false]) {
    // Lets pending promises settle, so that a start is sent before the focus changes.
    await act(async () => {});
    isFocused = next;
    page.rerender(<PhoneMap isHome vehicle={undefined} />);
  }
  expect(tellPhone.mock.calls.map(([{ action }]) => action)).toEqual([
    'startLocUpdates',
    'stopLocUpdates',
    'startLocUpdates',
    'stopLocUpdates',
  ]);
});

it('has a phone that may not tell its place say so while it records a ride', async () => {
  startWithVehicle({ prod: 2, did: null });
  provide({ EE: new EventEmitter() });
  isFocused = true;
  vi.spyOn(NativeBL, 'getLMStatus').mockImplementation((answer) => answer(LM_STATUS.PERM_DENIED));
  const tellPhone = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
  // Each opening clears the earlier calls and mounts afresh. No stop is expected on closing, since
  // only the home page stops watching.
  const open = async () => {
    tellPhone.mockClear();
    render(<PhoneMap vehicle={undefined} />);
    await act(async () => {});
    cleanup();
    return tellPhone.mock.calls.map(([{ action }]) => action);
  };
  expect(await open()).toEqual([]);
  Realm.write(() => Realm.create('LocalRides', { idx: 5, vid: 7, state: RIDE_STATE.STARTED }));
  expect(await open()).toEqual(['startLocUpdates']);
});
