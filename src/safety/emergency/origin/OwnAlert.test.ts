import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { type AlertRecord, EE, provide } from '../../../base/services';
import type { Outcome } from '../../../net';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import * as api from '../api';
import { emergencyInProgress } from '../progress';
import { OwnAlert } from './OwnAlert';

vi.mock('../api', async (real) => ({
  ...(await real<object>()),
  sendAlert: vi.fn(),
  isEmergencyActive: vi.fn(),
  cancelAlert: vi.fn(),
  closeAlert: vi.fn(),
}));

const said = <T>(data: T): Outcome<T> => ({ ok: true, outcome: 'answer', status: 200, data });
const refusal: Outcome<never> = { ok: false, outcome: 'answer', status: 500, data: 'Not here.' };
const lost = (outcome: 'not sent' | 'no answer'): Outcome<never> => ({
  ok: false,
  outcome,
  status: 0,
  data: undefined,
});
const { sendAlert, isEmergencyActive, cancelAlert, closeAlert } = vi.mocked(api);
const PLACE = [26.9, 75.8] as const;
const HELPER = { uid: 3, fn: 'Kabir', cmob: '+915555500003', coord: [26.9, 75.81] };

let dialogs: (string | undefined)[];
let alert: OwnAlert;
let leave: () => void;
const stage = () => alert.view.get().stage;
const settle = () => vi.advanceTimersByTimeAsync(0);
function connect(isOnline: boolean) {
  provide({ WS_ONLINE: isOnline });
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, isOnline);
  return settle();
}
function begin(...given: ConstructorParameters<typeof OwnAlert>) {
  alert = new OwnAlert(...given);
  leave = alert.start();
}
function call() {
  begin();
  alert.onPlace(PLACE);
  return settle();
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_790_000_000_000 });
  startWithVehicle();
  dialogs = [];
  provide({
    EE: new EventEmitter(),
    WS_ONLINE: true,
    alertDialog: ({ title }: AlertRecord) => dialogs.push(title),
  });
  sendAlert.mockReset().mockResolvedValue(said(true));
  isEmergencyActive.mockReset().mockResolvedValue(said(true));
  cancelAlert.mockReset().mockResolvedValue(said(true));
  closeAlert.mockReset().mockResolvedValue(said(true));
});
afterEach(() => {
  leave();
  vi.useRealTimers();
});

it('calls once, with the last place, as soon as there is a connection', async () => {
  sendAlert.mockResolvedValueOnce(lost('not sent'));
  provide({ WS_ONLINE: false });
  await call();
  alert.onPlace([27, 76]);
  // Should the application be closed now, the user hears that nobody was called.
  expect([stage(), emergencyInProgress()]).toMatchObject(['held', { isUnsure: true }]);
  await connect(true);
  alert.onPlace(PLACE);
  await settle();
  expect(stage()).toBe('searching');
  expect(sendAlert.mock.calls).toEqual([[PLACE], [[27, 76]]]);
  expect(emergencyInProgress()).toEqual({ isVictim: true, ts: Date.now() });
});

it.each([
  [true, 1],
  [false, 2],
])(
  'asks after silence whether the call has arrived (%s) before it calls again',
  async (has, times) => {
    sendAlert.mockResolvedValueOnce(lost('no answer'));
    isEmergencyActive.mockResolvedValueOnce(lost('not sent')).mockResolvedValueOnce(said(has));
    await call();
    expect(stage()).toBe('unsure');
    await connect(true);
    await vi.advanceTimersByTimeAsync(5000);
    expect([stage(), sendAlert.mock.calls.length]).toEqual(['searching', times]);
  },
);

it('ends only what the server has ended', async () => {
  await call();
  EE.emitEvent(EVENT_TYPES.EMERGENCY_RESPONDERS, [HELPER, { uid: 4 }]);
  expect(alert.view.get().helpers.map(({ uid }) => uid)).toEqual([3]);
  closeAlert.mockResolvedValueOnce(refusal);
  expect(await alert.end()).toBe(false);
  expect([stage(), alert.view.get().hasNotEnded]).toEqual(['helped', true]);
  expect(emergencyInProgress()).toMatchObject({ isVictim: true });

  // Another victim's call is over, which says nothing of this one.
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, 9);
  expect(stage()).toBe('helped');
  closeAlert.mockResolvedValueOnce(refusal);
  isEmergencyActive.mockResolvedValueOnce(said(false));
  expect(await alert.end()).toBe(true);
  expect([stage(), emergencyInProgress(), cancelAlert.mock.calls]).toEqual([
    'ended',
    undefined,
    [],
  ]);
});

it('never calls again what the user has stopped meanwhile', async () => {
  sendAlert.mockResolvedValueOnce(lost('no answer'));
  isEmergencyActive.mockResolvedValue(lost('not sent'));
  await call();
  expect(await alert.end()).toBe(false);
  // Nor after a restart.
  expect(emergencyInProgress()).toEqual({ isVictim: true, ts: Date.now(), isUnsure: true });
  isEmergencyActive.mockResolvedValue(said(false));
  await connect(true);
  expect([stage(), sendAlert.mock.calls.length]).toEqual(['uncalled', 1]);
});

it.each([
  ['before it has gone out', lost('not sent'), 'Nobody has been called', undefined],
  ['before that is known', lost('no answer'), 'Help may have been called', { isUnsure: true }],
  ['while it is on', said(true), undefined, { isVictim: true }],
])('tells whoever leaves a call %s what holds', async (_, answer, title, kept) => {
  sendAlert.mockResolvedValueOnce(answer as Outcome<never>);
  isEmergencyActive.mockResolvedValue(lost('not sent'));
  await call();
  leave();
  expect(dialogs).toEqual(title ? [title] : []);
  if (kept) expect(emergencyInProgress()).toMatchObject(kept);
  else expect(emergencyInProgress()).toBeUndefined();
  leave = () => {};
});

it('tells whoever has left while it was sent that nobody was called after all', async () => {
  let answer = (_: Outcome<never>) => {};
  sendAlert.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await call();
  leave();
  leave = () => {};
  answer(refusal);
  await settle();
  expect(dialogs).toEqual(['Help may have been called', 'Nobody has been called']);
  expect(emergencyInProgress()).toBeUndefined();
});

it.each([
  ['was cut off by the end of the application', { isWanted: true } as const, 'searching', 1],
  ['the user has left', {}, 'uncalled', 0],
])('calls by itself after a return to a call that %s', async (_, kept, end, times) => {
  isEmergencyActive.mockResolvedValue(said(false));
  provide({ WS_ONLINE: false });
  begin({ isVictim: true, ts: Date.now() - 60_000, isUnsure: true, ...kept });
  await connect(true);
  expect(sendAlert).not.toHaveBeenCalled();
  alert.onPlace(PLACE);
  await settle();
  expect([stage(), sendAlert.mock.calls.length]).toEqual([end, times]);
  if (times) expect(emergencyInProgress()).toEqual({ isVictim: true, ts: Date.now() });
});

it('waits, after a return, for the answer to the call that was being sent', async () => {
  let answer = (_: Outcome<unknown>) => {};
  sendAlert.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await call();
  leave();
  begin({ isVictim: true, ts: Date.now(), isUnsure: true });
  await settle();
  expect([stage(), isEmergencyActive.mock.calls]).toEqual(['doubtful', []]);
  answer(said(true));
  await settle();
  expect([stage(), dialogs]).toEqual(['searching', ['Help may have been called']]);
});

it('goes on trying, at a walking pace, while the server fails without a word', async () => {
  sendAlert.mockResolvedValue({ ok: false, outcome: 'answer', status: 500, data: undefined });
  isEmergencyActive.mockResolvedValue(said(false));
  await call();
  await vi.advanceTimersByTimeAsync(20_000);
  expect([stage(), sendAlert.mock.calls.length]).toEqual(['held', 5]);
});

it('tells a user who is signed out what holds, and the next one nothing', async () => {
  sendAlert.mockResolvedValueOnce(said(true));
  begin();
  alert.onPlace(PLACE);
  Realm.write(() => Realm.delete(Realm.objects('User')));
  leave();
  leave = () => {};
  await settle();
  expect(dialogs).toEqual(['Help may have been called']);
  // Neither the leaving nor the answer has written anything.
  expect(emergencyInProgress()).toMatchObject({ isWanted: true });
});

it('does not show a call as on that has ended while nobody looked', async () => {
  isEmergencyActive.mockResolvedValueOnce(said(false));
  begin({ isVictim: true, ts: Date.now() - 60_000 });
  await settle();
  expect([stage(), sendAlert.mock.calls]).toEqual(['over', []]);
});

it('is over when the server ends a call without naming anybody', async () => {
  await call();
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY);
  expect(stage()).toBe('over');
});
