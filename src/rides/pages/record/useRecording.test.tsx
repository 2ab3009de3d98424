/*
 * Drives `useRecording` through whole rides, from the press of the button to the stored row. Stubs
 * stand in for the phone's start and stop, the server's answer to a stop, the location permission
 * and the dialogs for mode and label. `press`, `choose` and `label` play the user; the latter two
 * call what the hook last handed to a dialog, so a press must have opened that dialog first. The
 * tests then look at the button state, the noted dialogs and the Realm rows.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { type AlertRecord, EE, provide } from '../../../base/services';
import { NativeBL } from '../../../host';
import { Fabric } from '../../../log';
import { OfflineData } from '../../../net/dispatch';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS, RIDE_STATE, RIDE_TYPE } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { noteDialogs } from '../../../ui/dialogs/testing';
import { Common } from '../../../users';
import { Rides } from '../..';
import * as api from '../../own/api';
import { activeRide } from '../../own/rows';
import { getCheckInstance } from './CommonChecks';
import type { Mode } from './dialogs';
import { useRecording } from './useRecording';

type AskMode = typeof import('./dialogs').askMode;
type AskLabel = typeof import('../label/openRideLabelModal').openRideLabelModal;
/**
 * Calls of `vi.mock` are moved above the imports, so the mocks that their factories use have to be
 * created by `vi.hoisted`.
 */
const { askMode, askLabel } = vi.hoisted(() => ({
  askMode: vi.fn<AskMode>(),
  askLabel: vi.fn<AskLabel>(),
}));
vi.mock('./dialogs', async (real) => ({ ...(await real<object>()), askMode }));
vi.mock('../label/openRideLabelModal', () => ({ openRideLabelModal: askLabel }));
vi.mock('../../../platform', async (real) => ({
  ...(await real<object>()),
  // Grants the location; without it a press would end before the mode is asked about.
  checkLocationServicePerm: async () => true,
}));
// The bare stub returns undefined, so the test that stops an online ride queues an answer for each
// attempt.
vi.mock('../../own/api', async (real) => ({ ...(await real<object>()), tellStop: vi.fn() }));

const VID = 7;
const { ONLINE, OFFLINE } = RIDE_TYPE;
const { SELECTED_RIDE_TYPE } = REALM_KEY_VALUE_KEYS;
const totals = { vid: VID, dur: 60, dst: 600, ec: 50, tps: 50 };
/**
 * Only status 200 counts as `ok`; the cast lets this small object pass for the full answer type.
 */
const answer = (status: number, data = '') =>
  ({ ok: status === 200, outcome: 'answer', status, data }) as never;

let dialogs: AlertRecord[];

beforeEach(() => {
  startWithVehicle({ prod: 2, did: null });
  dialogs = noteDialogs();
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    WS_ONLINE: false,
  });
  // The phone agrees at once by default: a start is confirmed, and a stop reports 600 m in 60 s
  // with 50 points. Single tests override this for one call.
  vi.spyOn(NativeBL, 'startRide').mockImplementation((_ride, started) => started());
  vi.spyOn(NativeBL, 'stopRide').mockImplementation(({ rid: idx, typ }, tell) =>
    tell(JSON.stringify({ idx, vid: VID, typ, sdt: 1, edt: 61, dst: 600, dur: 60, ec: 50 })),
  );
  // Forgets the calls of earlier tests, because several tests count them; the implementations set
  // above stay.
  vi.clearAllMocks();
  Common.startInstance();
  OfflineData.startInstance();
  Rides.startInstance();
});
afterEach(cleanup);

const open = () => renderHook(() => useRecording(VID)).result;
type Page = ReturnType<typeof open>;

/**
 * `press` returns no promise, so the async `act` is what lets the work it sets off go on before
 * the test looks.
 */
const press = (page: Page) => act(async () => page.current.press());
const choose = (mode: Mode) =>
  act(async () => {
    // These are the arguments of the last `askMode` call. `change` has to run before `start`,
    // which reads the mode as it is by then.
    const [, change, start] = askMode.mock.lastCall!;
    change(mode);
    start();
  });
const label = (text: string) => act(async () => askLabel.mock.lastCall![0](text));

it('asks where to keep a ride until the user wants no more questions', async () => {
  const page = open();
  const follow = vi.fn();
  getCheckInstance(true).addActionListner('location', follow);
  await press(page);
  // The press passes the permission to other listeners of the check as well, which is how the map
  // learns of it.
  expect(follow).toHaveBeenCalledWith(true);
  expect(askMode.mock.lastCall?.[0]).toEqual({ type: ONLINE, asksAgain: true });
  expect(page.current.state).toBe('idle');
  await choose({ type: OFFLINE, asksAgain: false });
  expect([page.current.state, page.current.active?.type]).toEqual(['recording', OFFLINE]);
  expect(Realm.getValueFromKeyValue(SELECTED_RIDE_TYPE)).toBe(OFFLINE);
  await press(page);
  await label('Walk');
  expect(page.current.state).toBe('idle');
  // The stored OFFLINE now answers the question, so this ride starts while `askMode` stays at one
  // call.
  await press(page);
  expect([page.current.state, askMode.mock.calls.length]).toEqual(['recording', 1]);
});

it('refuses a second ride on this phone, and keeps nothing of the choice', async () => {
  Realm.write(() => {
    // The ride belongs to vehicle 8, so the button for 7 still reads idle; the refusal comes from
    // the search for a ride of any vehicle.
    Realm.create('LocalRides', { idx: 5, vid: 8, state: RIDE_STATE.STARTED });
  });
  const page = open();
  await press(page);
  await choose({ type: OFFLINE, asksAgain: false });
  // The check for a running ride comes before the choice is stored, which is why the key stays
  // null.
  expect([page.current.state, dialogs.length]).toEqual(['idle', 1]);
  expect(Realm.getValueFromKeyValue(SELECTED_RIDE_TYPE)).toBeNull();
});

it('says that an end is not confirmed, and then asks only the server', async () => {
  const page = open();
  await press(page);
  await choose({ type: ONLINE, asksAgain: true });
  await press(page);
  vi.mocked(api.tellStop).mockResolvedValueOnce(answer(409, 'Please wait.'));
  await label('Bus');
  expect([page.current.state, dialogs.at(-1)?.body?.text]).toEqual(['unconfirmed', 'Please wait.']);
  vi.mocked(api.tellStop).mockResolvedValueOnce(answer(200));
  // The phone has already stopped and the label is kept with the ride, so this press repeats
  // neither: label dialog and `stopRide` remain at one call each.
  await press(page);
  await waitFor(() => expect(page.current.state).toBe('idle'));
  expect([askLabel.mock.calls.length, vi.mocked(NativeBL.stopRide).mock.calls.length]).toEqual([
    1, 1,
  ]);
  expect(Realm.objects('Rides').at(0)).toMatchObject({ tag: 'Bus', dst: 600 });
});

it('says why a ride without a way is gone, and hears when the phone ends one by itself', async () => {
  // A stored mode lets each press below start without a question.
  Realm.setKeyValue(SELECTED_RIDE_TYPE, OFFLINE);
  const page = open();
  await press(page);
  // A single point and no distance make a ride that is not worth keeping.
  vi.mocked(NativeBL.stopRide).mockImplementationOnce(({ rid: idx, typ }, tell) =>
    tell(JSON.stringify({ idx, vid: VID, typ, ec: 1 })),
  );
  await press(page);
  await label('Walk');
  expect(page.current.state).toBe('idle');
  expect(dialogs.at(-1)?.body?.text).toMatch(/hardly found/);

  await press(page);
  // Takes the number of dialogs before the events, to show later that none was added.
  const [{ length }, { STOPPED_LIVE_RIDES }] = [dialogs, EVENT_TYPES];
  // The end of another vehicle's ride must leave this one running.
  await act(async () => EE.emitEvent(STOPPED_LIVE_RIDES, { vid: 8 }));
  expect(page.current.state).toBe('recording');
  await act(async () => EE.emitEvent(STOPPED_LIVE_RIDES, { vid: VID }));
  expect([page.current.state, dialogs.length]).toEqual(['idle', length]);
  expect(Realm.objects('LocalRides').at(0)).toMatchObject({ dst: 600 });
});

it('gives the button back when the phone refuses, and ends the ride with the points it has', async () => {
  const page = open();
  // `cstate` without `rstate` leads to the question about stopping, not to the note about another
  // vehicle.
  const refuse = () => EE.emitEvent(EVENT_TYPES.INVALID_NR_OP, { cstate: 2 });
  // The refusal comes as an event in place of the `started` callback.
  vi.mocked(NativeBL.startRide).mockImplementationOnce(refuse);
  await press(page);
  await choose({ type: ONLINE, asksAgain: true });
  expect([page.current.state, dialogs.length]).toEqual(['idle', 1]);
  const haveNoRoom = () => EE.emitEvent(EVENT_TYPES.INVALID_NR_OP, { isFull: true });
  vi.mocked(NativeBL.startRide).mockImplementationOnce(haveNoRoom);
  await press(page);
  await choose({ type: ONLINE, asksAgain: true });
  expect([page.current.state, activeRide()]).toEqual(['idle', undefined]);
  expect(dialogs.at(-1)?.body?.text).toMatch(/Free up some space/);

  await press(page);
  await choose({ type: ONLINE, asksAgain: true });
  // With these 50 points the ride has a way, so the refusal that follows offers to stop it.
  act(() => EE.emitEvent(EVENT_TYPES.USER_RIDE_HIST, totals));
  act(refuse);
  // The second button confirms. The ride is then ended from the totals heard so far, without
  // asking the phone to stop, so the row holds their 600 m and 60 s.
  act(() => dialogs.at(-1)?.butConfig?.buttons?.[1]?.onPress?.());
  expect([page.current.state, activeRide()]).toEqual(['idle', undefined]);
  expect(Realm.objects('Rides').at(0)).toMatchObject({ dst: 600, dur: 60, tps: 50 });
});
