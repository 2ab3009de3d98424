/*
 * Runs the emergency button against a fake clock, with page opening, the location check and the
 * server's word on a call replaced by mocks. A test puts a record in the store or calls the keep
 * functions, starts the manager, and then lets time pass, sends bus events or presses. What comes
 * out is read from three places: the pages opened, the modals opened and the titles of the
 * dialogs. The kept emergency is shared through the store, so it has to be there before the step
 * that reads it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { type AlertRecord, EE, type ModalController, provide } from '../../base/services';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { markTriggered } from '../../store/triggers';
import * as api from './api';
import { EmergencyButton } from './EmergencyButton';
import { emergencyInProgress, keepOwnCall, keepRequest } from './progress';

/**
 * Mock factories are lifted above the imports, so the function they hand out has to be created up
 * there as well.
 */
const { openPage } = vi.hoisted(() => ({ openPage: vi.fn() }));
vi.mock('../../ui/navigation', async (real) => ({ ...(await real<object>()), openPage }));
// `press` waits for this check and stops at a false answer; with true it goes on to what is
// tested.
vi.mock('../../platform', async (real) => ({
  ...(await real<object>()),
  checkLocationServicePerm: async () => true,
}));

const KEY = REALM_KEY_VALUE_KEYS.EMERGENCY_IN_PROGRESS;
const isActive = vi.spyOn(api, 'isEmergencyActive');
const NOW = 1_790_000_000_000;
const MINUTE = 60_000;
const VICTIM = { uid: 5, nm: 'Diya', cmob: '+915555500002', coord: [26.9, 75.8] as const };

let dialogs: (string | undefined)[];
/**
 * Receives what the modal controller is asked to open: a call here means that `press` went to the
 * count-down and not to a page.
 */
const open = vi.fn();
const press = () => EmergencyButton.instance.press();

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  startWithVehicle();
  dialogs = [];
  open.mockReset();
  openPage.mockReset();
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    MC: { open } as unknown as ModalController,
    alertDialog: ({ title }: AlertRecord) => dialogs.push(title),
  });
  // Unless a test says otherwise, the server answers that the call is still on.
  isActive
    .mockReset()
    .mockImplementation(async () => ({ ok: true, outcome: 'answer', status: 200, data: true }));
});
afterEach(() => {
  // Clears the settling timer, and so has to come while the fake clock that made it is still in
  // place.
  EmergencyButton.instance.deinit();
  vi.useRealTimers();
});

// `restore` looks 2000 ms after the start. The first call is then 20 minutes less 1 ms old and
// still fresh; the second has reached 20 minutes before that, so the server is not even asked. A
// request is asked about with the victim's uid, 5, the own call with the user's, 1. A record
// without a victim counts as none.
it.each([
  ['own call', { isVictim: true }, 20 * MINUTE - 2001, 1, 'EmergencyAlertOrigin'],
  ['own call of long ago', { isVictim: true }, 20 * MINUTE, undefined, undefined],
  [
    'request',
    { isResponder: true, data: { victim: VICTIM, isRequestAccepted: true } },
    MINUTE,
    5,
    'EmergencyAlertResponder',
  ],
  ['spoilt record', { isResponder: true, data: {} }, MINUTE, undefined, undefined],
])('leads back to an %s after a restart, if it is still on', async (_, kept, age, uid, page) => {
  const text = JSON.stringify({ ...kept, ts: NOW - age });
  markTriggered(KEY, text);
  EmergencyButton.startInstance();
  await vi.advanceTimersByTimeAsync(2000);
  expect(isActive.mock.calls).toEqual(uid ? [[uid]] : []);
  await press();
  // Either a page opens or the count-down does, never both.
  expect([openPage.mock.calls[0]?.[0], open.mock.calls.length]).toEqual([page, page ? 0 : 1]);
});

it.each([
  ['a call that is not known to be out', { isUnsure: true }, 'Nobody has been called'],
  ['a call that went out', {}, 'Your call for help is over'],
])('tells after a restart what has become of %s', async (_, kept, title) => {
  markTriggered(KEY, JSON.stringify({ isVictim: true, ts: NOW, ...kept }));
  // The first question gets no answer, so `restore` marks the state as unsure but still leads an
  // own call back to its page.
  isActive.mockResolvedValueOnce({ ok: false, outcome: 'not sent', status: 0, data: undefined });
  EmergencyButton.startInstance();
  await vi.advanceTimersByTimeAsync(2000);
  // Also without a connection, the user finds back.
  await press();
  expect([openPage.mock.calls.length, dialogs]).toEqual([1, []]);
  isActive.mockResolvedValueOnce({ ok: true, outcome: 'answer', status: 200, data: false });
  // Coming online makes `restore` ask again. This time the server says no, and the record's
  // `isUnsure` decides which of the two titles is shown.
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  await vi.advanceTimersByTimeAsync(0);
  expect([emergencyInProgress(), dialogs]).toEqual([undefined, [title]]);
});

it('leads back to the own call before the server has confirmed it, and calls no second time', async () => {
  markTriggered(KEY, JSON.stringify({ isVictim: true, ts: NOW }));
  EmergencyButton.startInstance();
  // No time has passed, so `restore` has not run: `hasOwnCall` alone turns the press into a way
  // back.
  await press();
  expect([openPage.mock.calls[0]?.[0], open.mock.calls]).toEqual(['EmergencyAlertOrigin', []]);
});

it('tells the user wherever they are that the servers have ended the call', () => {
  EmergencyButton.startInstance();
  keepOwnCall({ ts: NOW });
  // An id that is not the user's own leaves the own call alone; the event without an id, below,
  // ends it.
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, VICTIM.uid);
  expect(dialogs).toEqual([]);
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY);
  expect([emergencyInProgress(), dialogs]).toEqual([undefined, ['Your call for help is over']]);
});

it('says that an emergency is gone, and calls for help at the next press', async () => {
  EmergencyButton.startInstance();
  // Sets the button to "in progress" with no emergency kept. The first press finds nothing to go
  // back to, says so and forgets the state, which lets the second open the count-down.
  EE.emitEvent(EVENT_TYPES.SET_SOS_BTN_STATE, 'emergencyOn');
  await press();
  expect([dialogs, open.mock.calls.length]).toEqual([['This call for help is over.'], 0]);
  await press();
  expect(open).toHaveBeenCalledOnce();
  // With the help switched off, `press` ends before anything else, so the number of opened modals
  // stays at 1.
  Realm.write(() => Realm.create('User', { idx: 1, isSosOff: true }, true));
  await press();
  expect([dialogs[1], open.mock.calls.length]).toEqual(['Emergency help is off', 1]);
});

it('asks to help only who needs none and helps nobody', () => {
  EmergencyButton.startInstance();
  const notify = (victim: object) => {
    // Cleared each time, so that the result counts the pages of this one notification.
    openPage.mockReset();
    EE.emitEvent(EVENT_TYPES.NEW_NOTIF_SHOW, { vid: 7, t: 911, victim });
    return openPage.mock.calls.length;
  };
  // The second victim has nothing but a uid, which is not enough for `victimIn`.
  expect([notify(VICTIM), notify({ uid: 5 })]).toEqual([1, 0]);
  keepRequest({ victim: VICTIM });
  expect(notify({ ...VICTIM, uid: 6 })).toBe(1);
  // Merely being asked keeps no other request away; having accepted does, until that victim's
  // emergency is ended below.
  keepRequest({ victim: VICTIM, isRequestAccepted: true });
  expect(notify({ ...VICTIM, uid: 6 })).toBe(0);
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, VICTIM.uid);
  expect(notify({ ...VICTIM, uid: 6 })).toBe(1);
  // Also one that has been on for long.
  keepOwnCall({ ts: NOW - 30 * MINUTE });
  // At 30 minutes the call is no longer fresh, but `isInProgress` still holds it to be on.
  expect(notify(VICTIM)).toBe(0);
  keepOwnCall({ ts: NOW });
  // A request does not push out the user's own call.
  keepRequest({ victim: VICTIM });
  expect(emergencyInProgress()).toMatchObject({ isVictim: true });
});
