import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import {
  type AlertRecord,
  EE,
  type MainSocket,
  type ModalController,
  provide,
} from '../../base/services';
import { notices, showFromPhone } from '../../host/notices/notices';
import { toast } from '../../host/toast/toast';
import { Fabric } from '../../log';
import { OfflineData, type Outcome } from '../../net';
import { serverActions } from '../../net/sockets/serverActions';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { hasTriggered, markTriggered, triggerValue } from '../../store/triggers';
import * as api from './api';
import './connect';
import { Emergency } from './Emergency';
import { stageOf } from './origin/look';
import { pressEmergency } from './pressEmergency';

const { openPage, route } = vi.hoisted(() => ({ openPage: vi.fn(), route: { name: 'Home' } }));
vi.mock('../../ui/navigation', async (real) => ({
  ...(await real<object>()),
  openPage,
  container: { isReady: () => true, getCurrentRoute: () => route },
}));
vi.mock('../../platform', async (real) => ({
  ...(await real<object>()),
  checkLocationServicePerm: async () => true,
}));
vi.mock('./api', async (real) => ({
  ...(await real<object>()),
  sendAlert: vi.fn(),
  isEmergencyActive: vi.fn(),
  cancelAlert: vi.fn(),
  closeAlert: vi.fn(),
  acceptRequest: vi.fn(),
  rejectRequest: vi.fn(),
  abortRequest: vi.fn(),
}));
const server = vi.mocked(api);
const { sendAlert, isEmergencyActive, cancelAlert, closeAlert, abortRequest, rejectRequest } =
  server;

const said = <T>(data: T): Outcome<T> => ({ ok: true, outcome: 'answer', status: 200, data });
const refusal = (status = 403): Outcome<never> => ({
  ok: false,
  outcome: 'answer',
  status,
  data: 'Not here.',
});
const lost: Outcome<never> = { ok: false, outcome: 'no answer', status: 0, data: undefined };
const unsent: Outcome<never> = { ...lost, outcome: 'not sent' };

const KEY = REALM_KEY_VALUE_KEYS.EMERGENCY_IN_PROGRESS;
const NOW = 1_790_000_000_000;
const MINUTE = 60_000;
const OWN = 1;
const PLACE = [26.9, 75.8] as const;
const KABIR = { uid: 3, fn: 'Kabir', cmob: '+915555500003', coord: [26.9, 75.81] };
const DIYA = { uid: 5, nm: 'Diya', cmob: '+915555500002', coord: PLACE };

let dialogs: (string | undefined)[];
let notice: AlertRecord;
const openCountDown = vi.fn();
const settle = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
const emergency = () => Emergency.instance;
const call = () => {
  const situation = emergency().situation.get();
  return situation?.kind === 'call' ? situation : undefined;
};
const stage = () => call() && stageOf(call()!);
const record = () => (hasTriggered(KEY) ? JSON.parse(triggerValue(KEY)) : undefined);

function connect(isOnline: boolean) {
  provide({ WS_ONLINE: isOnline, WS: { isReady: isOnline, ws: {} } as unknown as MainSocket });
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, isOnline);
  return settle();
}

/** The next answer to this comes only when it is called for. */
function hold(operation: { mockReturnValueOnce(answer: never): unknown }) {
  let answer = (_: Outcome<unknown>) => {};
  operation.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)) as never);
  return (outcome: Outcome<unknown> = said(true)) => {
    answer(outcome);
    return settle();
  };
}

/** Opens a page; the answer leaves it. */
function open(name: string): () => void {
  route.name = name;
  const close = emergency().open();
  return () => {
    route.name = 'Home';
    close();
  };
}

/** The user calls for help, and the phone knows where it is. */
async function callForHelp(): Promise<() => void> {
  const leave = open('EmergencyAlertOrigin');
  emergency().call();
  emergency().onPlace(PLACE);
  await settle();
  return leave;
}

async function accept(): Promise<() => void> {
  const leave = open('EmergencyAlertResponder');
  emergency().ask(DIYA, false);
  await emergency().accept(DIYA);
  return leave;
}

function restart() {
  emergency().deinit = () => {};
  provide({ EE: new EventEmitter() });
  OfflineData.startInstance();
  Emergency.startInstance();
  dialogs = [];
  return settle();
}

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  startWithVehicle();
  dialogs = [];
  route.name = 'Home';
  openPage.mockReset();
  openCountDown.mockReset();
  toast.set('');
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    MC: { open: openCountDown, close: vi.fn() } as unknown as ModalController,
    WS: { isReady: true, ws: {} } as unknown as MainSocket,
    WS_ONLINE: true,
    newLogin: false,
    alertDialog(record: AlertRecord) {
      notice = record;
      dialogs.push(record.title);
    },
  });
  for (const operation of Object.values(server)) {
    if (vi.isMockFunction(operation)) operation.mockReset().mockResolvedValue(said(true) as never);
  }
  OfflineData.startInstance();
  Emergency.startInstance();
});
afterEach(() => {
  openCountDown.mock.lastCall?.[0].cleanup();
  emergency().deinit();
  vi.useRealTimers();
});

it('calls once, with the last place, as soon as there is a connection', async () => {
  await connect(false);
  await callForHelp();
  emergency().onPlace([27, 76]);
  expect([stage(), sendAlert.mock.calls]).toEqual(['held', []]);
  // Should the application be closed now, the user hears that nobody was called.
  expect(record()).toEqual({ isVictim: true, ts: NOW, isUnsure: true, isWanted: true });
  await connect(true);
  emergency().onPlace(PLACE);
  await settle();
  expect([stage(), sendAlert.mock.calls]).toEqual(['searching', [[[27, 76]]]]);
  expect(record()).toEqual({ isVictim: true, ts: NOW });
});

it.each([
  ['has the call', true, 1],
  ['has none', false, 2],
])(
  'asks after a lost answer, and calls again at once when the server %s',
  async (_, has, times) => {
    sendAlert.mockResolvedValueOnce(lost);
    isEmergencyActive.mockResolvedValueOnce(said(has));
    await callForHelp();
    expect([stage(), sendAlert.mock.calls.length]).toEqual(['searching', times]);
  },
);

it('goes on trying, at a walking pace, while the server is in trouble', async () => {
  sendAlert.mockResolvedValue(refusal(500));
  isEmergencyActive.mockResolvedValue(said(false));
  await callForHelp();
  await settle(20_000);
  expect(sendAlert.mock.calls.length).toBe(6);
  expect([stage(), dialogs]).toEqual(['unsure', []]);
});

it('takes a refusal for an answer only when no call is on', async () => {
  sendAlert.mockResolvedValue(refusal());
  isEmergencyActive.mockResolvedValueOnce(lost).mockResolvedValueOnce(said(true));
  const leave = await callForHelp();
  expect(stage()).toBe('searching');
  emergency().stop();
  await settle();
  leave();
  isEmergencyActive.mockResolvedValueOnce(said(false));
  await callForHelp();
  expect([stage(), call()?.refusal]).toEqual(['refused', 'Not here.']);
});

it.each([
  ['cancels', undefined, cancelAlert],
  ['closes, with helpers,', [KABIR], closeAlert],
])('%s a call that the user has stopped, as soon as that is possible', async (_, helpers, end) => {
  sendAlert.mockResolvedValueOnce(lost);
  isEmergencyActive.mockResolvedValue(lost);
  const leave = await callForHelp();
  if (helpers) EE.emitEvent(EVENT_TYPES.EMERGENCY_RESPONDERS, helpers);
  await connect(false);
  emergency().stop();
  await settle();
  expect([stage(), emergency().isInProgress]).toEqual(['delayed', false]);
  leave();
  expect(toast.get()).toMatch(/may still be on/);
  // Also after a restart.
  await settle(19 * MINUTE);
  await restart();
  expect(end).not.toHaveBeenCalled();
  end.mockResolvedValueOnce(refusal());
  await connect(true);
  expect([end.mock.calls.length, call(), record(), dialogs]).toEqual([
    2,
    undefined,
    undefined,
    ['Your call for help is over'],
  ]);
});

it.each([
  ['a restart', restart],
  ['a long time without a connection', async () => {}],
])('asks after %s whether a call stopped long ago is on, and ends none', async (_, pass) => {
  const leave = await callForHelp();
  await connect(false);
  emergency().stop();
  leave();
  await settle(20 * MINUTE);
  await pass();
  await connect(true);
  expect([cancelAlert.mock.calls.length, stage()]).toEqual([0, 'searching']);
  expect(toast.get()).toMatch(/goes on/);
});

it('sends a call for help while the servers still owe another answer', async () => {
  provide({ newLogin: true });
  isEmergencyActive.mockReturnValueOnce(new Promise(() => {}));
  await restart();
  await callForHelp();
  expect([stage(), sendAlert.mock.calls]).toEqual(['searching', [[PLACE]]]);

  const answer = hold(cancelAlert);
  emergency().stop();
  await callForHelp();
  expect([stage(), sendAlert.mock.calls.length]).toEqual(['searching', 2]);
  isEmergencyActive.mockClear().mockResolvedValueOnce(said(false));
  // The servers tell it before they answer.
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, OWN);
  await answer();
  expect([stage(), isEmergencyActive.mock.calls.length]).toEqual(['locating', 1]);
  emergency().onPlace(PLACE);
  await settle();
  expect([stage(), sendAlert.mock.calls.length]).toEqual(['searching', 3]);
});

it.each([
  ['whether the new one is on', isEmergencyActive],
  ['the new one', sendAlert],
])(
  'calls again when the end of the call before has hit the new one, also if the answer to %s comes late',
  async (_, operation) => {
    await callForHelp();
    const answerEnd = hold(cancelAlert);
    emergency().stop();
    const answer = hold(operation);
    await callForHelp();
    await connect(true);
    EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, OWN);
    isEmergencyActive.mockResolvedValueOnce(said(false));
    await answerEnd();
    await answer();
    emergency().onPlace(PLACE);
    await settle();
    expect([stage(), sendAlert.mock.calls.length]).toEqual(['searching', 3]);
  },
);

it('is not over while the end of any call before is awaited', async () => {
  await callForHelp();
  const [answerFirst] = [hold(cancelAlert), hold(cancelAlert)];
  emergency().stop();
  await callForHelp();
  emergency().stop();
  await callForHelp();
  await answerFirst();
  isEmergencyActive.mockResolvedValueOnce(said(false));
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, OWN);
  await settle();
  expect(stage()).toBe('locating');
});

it('takes no answer to the call before for one to the new call, and does not wait for it', async () => {
  const answer = hold(sendAlert);
  const leave = await callForHelp();
  emergency().stop();
  leave();
  await callForHelp();
  expect([stage(), sendAlert.mock.calls.length]).toEqual(['searching', 2]);
  await answer(refusal());
  expect([stage(), call()?.refusal]).toEqual(['searching', undefined]);
});

it('finds out whether the call before is on when the user leaves a new one too early', async () => {
  const leave = await callForHelp();
  const answer = hold(isEmergencyActive);
  await connect(true);
  emergency().stop();
  leave();
  const leaveNew = open('EmergencyAlertOrigin');
  emergency().call();
  await answer();
  leaveNew();
  expect(stage()).toBe('doubtful');
  await settle();
  expect(stage()).toBe('searching');
});

it('hears that the own call is over, also when its number comes as text', async () => {
  await callForHelp();
  serverActions.terminateEmergency?.(String(OWN));
  expect(stage()).toBe('over');
});

it('withdraws when a second try to accept is refused, as the first may have got through', async () => {
  server.acceptRequest.mockResolvedValueOnce(lost).mockResolvedValueOnce(refusal());
  await accept();
  expect(abortRequest).not.toHaveBeenCalled();
  await emergency().accept(DIYA);
  expect(abortRequest.mock.calls).toEqual([[DIYA.uid]]);
});

it('takes no late answer for the promise that the user has made since', async () => {
  const answer = hold(server.acceptRequest);
  open('EmergencyAlertResponder');
  emergency().ask(DIYA, false);
  void emergency().accept(DIYA);
  emergency().decline(DIYA);
  emergency().ask(DIYA, false);
  server.acceptRequest.mockResolvedValueOnce(lost);
  await emergency().accept(DIYA);
  await answer();
  expect(emergency().situation.get()).toMatchObject({ isExpected: 'maybe' });
});

it('asks nobody any more for somebody whose call is over, however the phone has heard of it', async () => {
  const push = (victim: object) =>
    showFromPhone({
      id: 0,
      title: 'Help',
      text: 'Can you come?',
      notif: { vid: 7, t: 911, victim },
    });
  for (const victim of [DIYA, { ...DIYA, uid: 6 }]) push(victim);
  expect(notices.get()).toHaveLength(2);
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, DIYA.uid);
  expect(notices.get()).toMatchObject([{ notif: { victim: { uid: 6 } } }]);

  // Its end was told while the phone was offline.
  isEmergencyActive.mockResolvedValue(said(false));
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  await settle();
  expect(notices.get()).toEqual([]);
});

it('can be asked again by a victim whose last call is over', async () => {
  await accept();
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, DIYA.uid);
  EE.emitEvent(EVENT_TYPES.NEW_NOTIF_SHOW, { vid: 7, t: 911, victim: DIYA });
  await settle();
  expect(openPage).toHaveBeenCalledOnce();
  expect(emergency().situation.get()).toMatchObject({ isOn: true, isExpected: undefined });
});

it('does not take leaving for stopping', async () => {
  sendAlert.mockResolvedValueOnce(lost);
  isEmergencyActive.mockResolvedValue(lost);
  const leave = await callForHelp();
  leave();
  expect(dialogs).toEqual(['Help may have been called']);
  isEmergencyActive.mockResolvedValue(said(true));
  await restart();
  expect([stage(), cancelAlert.mock.calls, record()]).toEqual([
    'searching',
    [],
    { isVictim: true, ts: NOW },
  ]);
  expect(toast.get()).toMatch(/^Your call for help goes on/);
});

it('calls anew for a user who had stopped the call before', async () => {
  const leave = await callForHelp();
  await connect(false);
  emergency().stop();
  leave();
  // The wish to stop reaches the server while the new call begins.
  const answer = hold(cancelAlert);
  await connect(true);
  await callForHelp();
  expect(sendAlert).toHaveBeenCalledTimes(2);
  await answer();
  expect([stage(), sendAlert.mock.calls.length, dialogs]).toEqual(['searching', 2, []]);
});

it.each([
  ['the phone has not been found', false, 'Nobody has been called'],
  ['it is on', true, undefined],
])('tells whoever leaves a call when %s what holds', async (_, isFound, title) => {
  const leave = open('EmergencyAlertOrigin');
  emergency().call();
  if (isFound) emergency().onPlace(PLACE);
  await settle();
  leave();
  expect(dialogs).toEqual(title ? [title] : []);
  expect(record()).toEqual(title ? undefined : { isVictim: true, ts: NOW });
});

it('tells the victim who does not look that help comes, and that it does not', async () => {
  const { EMERGENCY_RESPONDERS, TERMINATE_EMERGENCY } = EVENT_TYPES;
  const leave = await callForHelp();
  EE.emitEvent(EMERGENCY_RESPONDERS, [KABIR, { uid: 4 }]);
  EE.emitEvent(EMERGENCY_RESPONDERS, []);
  expect(dialogs).toEqual([]);
  leave();
  EE.emitEvent(EMERGENCY_RESPONDERS, [KABIR]);
  EE.emitEvent(EMERGENCY_RESPONDERS, [KABIR]);
  expect(dialogs).toEqual(['Help is on the way']);
  // The page then shows who, but not after a restart.
  expect(call()?.helpers?.map(({ uid }) => uid)).toEqual([KABIR.uid]);
  await restart();
  expect([stage(), record().responders]).toEqual(['searching', [KABIR]]);
  EE.emitEvent(EMERGENCY_RESPONDERS, [KABIR]);
  EE.emitEvent(EMERGENCY_RESPONDERS, []);
  // Somebody else's call is over, and then this one.
  EE.emitEvent(TERMINATE_EMERGENCY, 9);
  EE.emitEvent(TERMINATE_EMERGENCY);
  expect([call(), record(), dialogs]).toEqual([
    undefined,
    undefined,
    ['Help is on the way', 'Help isn’t here yet', 'Your call for help is over'],
  ]);
});

it('tells a helper who does not look that nobody has to come any more, also when that was missed', async () => {
  (await accept())();
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, 9);
  expect([dialogs, emergency().isInProgress]).toEqual([[], true]);
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY, DIYA.uid);
  expect([dialogs, emergency().isInProgress]).toEqual([['This call for help is over.'], false]);

  (await accept())();
  await connect(false);
  isEmergencyActive.mockResolvedValue(said(false));
  await connect(true);
  expect(dialogs).toHaveLength(2);
  expect(record()).toBeUndefined();
});

it('lets a helper go at once, who can then call for help, and tells the victim in the end', async () => {
  const leave = await accept();
  expect(record()).toEqual({
    isResponder: true,
    ts: NOW,
    data: { victim: DIYA, isRequestAccepted: true },
  });
  await connect(false);
  abortRequest.mockResolvedValueOnce(unsent);
  isEmergencyActive.mockResolvedValueOnce(unsent);
  emergency().decline(DIYA);
  leave();
  expect(record()).toBeUndefined();
  await pressEmergency();
  expect([openCountDown.mock.calls.length, openPage.mock.calls]).toEqual([1, []]);

  await restart();
  abortRequest.mockClear().mockResolvedValueOnce(refusal(500));
  await connect(true);
  await settle(5000);
  expect(abortRequest.mock.calls).toEqual([[DIYA.uid], [DIYA.uid]]);
  expect([rejectRequest.mock.calls, Realm.objects('OfflineData').length]).toEqual([[], 0]);
});

it('tries no more often to tell the victim after quick reconnections', async () => {
  const leave = await accept();
  abortRequest.mockResolvedValue(refusal(500));
  emergency().decline(DIYA);
  leave();
  for (let times = 0; times < 3; times++) {
    await connect(false);
    await connect(true);
  }
  abortRequest.mockClear();
  await settle(15_000);
  expect(abortRequest).toHaveBeenCalledTimes(3);
});

it('withdraws an acceptance of which nobody knows whether it has arrived', async () => {
  server.acceptRequest.mockResolvedValueOnce(lost);
  await accept();
  expect(record()).toMatchObject({ isUnsure: true });
  await restart();
  emergency().decline(DIYA);
  await settle();
  expect([rejectRequest, abortRequest].map(({ mock }) => mock.calls)).toEqual([
    [[DIYA.uid]],
    [[DIYA.uid]],
  ]);
});

it('does not withdraw what the user has accepted since', async () => {
  await connect(false);
  rejectRequest.mockResolvedValueOnce(unsent);
  isEmergencyActive.mockResolvedValueOnce(unsent);
  emergency().decline(DIYA);
  await settle();
  rejectRequest.mockClear();
  await accept();
  await connect(true);
  expect(rejectRequest).not.toHaveBeenCalled();
});

it.each([
  ['own call', { isVictim: true }, 20 * MINUTE - 1, OWN, 'EmergencyAlertOrigin'],
  ['own call of long ago', { isVictim: true }, 20 * MINUTE, undefined, undefined],
  [
    'request',
    { isResponder: true, data: { victim: DIYA, isRequestAccepted: true } },
    MINUTE,
    DIYA.uid,
    'EmergencyAlertResponder',
  ],
  ['spoilt record', { isResponder: true, data: {} }, MINUTE, undefined, undefined],
])('leads back to an %s after a restart, if it is still on', async (_, kept, age, uid, page) => {
  markTriggered(KEY, JSON.stringify({ ...kept, ts: NOW - age }));
  await restart();
  expect(isEmergencyActive.mock.calls).toEqual(uid ? [[uid]] : []);
  await pressEmergency();
  expect([openPage.mock.calls[0]?.[0], openCountDown.mock.calls.length]).toEqual([
    page,
    page ? 0 : 1,
  ]);
});

it('goes on with a call that the end of the application has cut off, if the user returns', async () => {
  const cutOff = { isVictim: true, ts: NOW, isUnsure: true, isWanted: true };
  isEmergencyActive.mockResolvedValue(said(false));
  markTriggered(KEY, JSON.stringify(cutOff));
  await restart();
  expect([dialogs, record()]).toEqual([['Nobody has been called'], undefined]);

  markTriggered(KEY, JSON.stringify(cutOff));
  provide({ WS_ONLINE: false });
  await restart();
  open('EmergencyAlertOrigin');
  emergency().resume();
  emergency().onPlace(PLACE);
  await connect(true);
  expect([stage(), sendAlert.mock.calls.length, dialogs]).toEqual(['searching', 1, []]);
});

it('finds a call that was on before the user has signed in', async () => {
  provide({ newLogin: true });
  isEmergencyActive.mockResolvedValueOnce(lost).mockResolvedValueOnce(lost);
  await restart();
  expect(emergency().isInProgress).toBe(false);
  // The question outlasts the application.
  provide({ newLogin: false });
  await restart();
  await settle(5000);
  await pressEmergency();
  expect(openPage.mock.calls).toEqual([['EmergencyAlertOrigin', { skipInit: true }]]);
});

it('does not say that nobody was called while a call from before the sign-in may be on', async () => {
  provide({ newLogin: true });
  isEmergencyActive.mockResolvedValueOnce(lost).mockResolvedValueOnce(lost);
  await restart();
  const leave = open('EmergencyAlertOrigin');
  emergency().call();
  expect(stage()).toBe('locating');
  leave();
  expect(dialogs).toEqual(['Help may have been called']);
  await settle(5000);
  expect(stage()).toBe('searching');
});

it('tells a user who is signed out what holds, and the next one nothing', async () => {
  await callForHelp();
  // Only the application begins anew.
  Emergency.startInstance();
  expect([toast.get(), stage()]).toEqual(['', 'searching']);
  Realm.write(() => {
    for (const table of ['KeyValue', 'User'] as const) Realm.delete(Realm.objects(table));
  });
  emergency().deinit();
  expect(toast.get()).toMatch(/^Logging out doesn’t end your call for help/);
  EE.emitEvent(EVENT_TYPES.EMERGENCY_RESPONDERS, [KABIR]);
  expect([record(), dialogs]).toEqual([undefined, []]);
});

it('lets whoever cancels the own call hear who has called meanwhile', async () => {
  await pressEmergency();
  EE.emitEvent(EVENT_TYPES.NEW_NOTIF_SHOW, { vid: 7, t: 911, victim: DIYA });
  expect(openPage).not.toHaveBeenCalled();
  const [count] = openCountDown.mock.lastCall!;
  count.onRequestClose();
  count.cleanup();
  expect(openPage.mock.calls).toMatchObject([['EmergencyAlertResponder', { victim: DIYA }]]);
  expect(dialogs).toEqual([]);
});

it.each([
  ['the session', () => openCountDown.mock.lastCall![0].cleanup()],
  ['the application', () => Emergency.startInstance()],
])('says that nobody was called when %s ends during the count', async (_, end) => {
  await pressEmergency();
  end();
  expect(dialogs).toEqual(['Nobody has been called']);
  // The application may end before the user has read it.
  Emergency.startInstance();
  expect(dialogs).toHaveLength(2);
  notice.butConfig?.buttons?.[0]?.onPress?.();
  Emergency.startInstance();
  expect(dialogs).toHaveLength(2);
});

it('asks nobody to help who calls for help, or helps somebody already', async () => {
  const notify = (victim: object) => {
    openPage.mockReset();
    EE.emitEvent(EVENT_TYPES.NEW_NOTIF_SHOW, { vid: 7, t: 911, victim });
    return openPage.mock.calls.length;
  };
  const other = { ...DIYA, uid: 6 };
  expect([notify(DIYA), notify({ uid: 5 })]).toEqual([1, 0]);
  emergency().ask(DIYA, false);
  expect(notify(other)).toBe(1);
  await accept();
  expect(notify(other)).toBe(0);
  // Whoever needs help can't help.
  await callForHelp();
  expect([notify(other), abortRequest.mock.calls]).toEqual([0, [[DIYA.uid]]]);
  EE.emitEvent(EVENT_TYPES.TERMINATE_EMERGENCY);
  expect([stage(), notify(other)]).toEqual(['over', 1]);
});
