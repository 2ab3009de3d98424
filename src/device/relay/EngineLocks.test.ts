import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, provide, WS } from '../../base/services';
import { toast } from '../../host/toast/toast';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { markTriggered } from '../../store/triggers';
import { record, sendJson, startWithoutServers } from '../../testing';
import '../connect';
import { closeLinks } from '../bluetooth/BluetoothTransport';
import { getProtocols } from '../boards/getProtocols';
import { radio, resetRadio } from '../testing';
import type { EngineLock } from './EngineLock';
import { EngineLocks } from './EngineLocks';

const KEY = REALM_KEY_VALUE_KEYS.BT_RELAY_COUNT;
const alertDialog = vi.fn();
/** The vehicle's number, which says which tracker it has. */
let vid = 0;

const lockOf = (more: object = {}) => {
  const vehicle = { idx: vid, uid: 1, typ: 1, prod: 1, did: vid * 10 };
  const device = { idx: vid * 10, vid, imei: vid, mac: `02A1B2C3${3000 + vid}`, cyp: 'k' };
  const { hwtyp = 1, ...rest } = more as { hwtyp?: number };
  Realm.write(() => {
    Realm.create('Bikes', { ...vehicle, hwtyp });
    Realm.create('Device', { ...device, fwv: 60, rls: 0, rlc: 38, ...rest });
  });
  return EngineLocks.instance.lockOf(vid * 10);
};

/** The server's list of trackers has brought this, and is stored. */
const receive = (record: { rls: number; rlp: boolean; rlc: number }) => {
  Realm.write(() => {
    Object.assign(Realm.objectForPrimaryKey('Device', vid * 10)!, record);
  });
  EE.emitEvent(EVENT_TYPES.DEVICES, [{ idx: vid * 10, ...record }]);
};

beforeEach(() => {
  vi.useFakeTimers();
  vid = vid ? vid + 1 : 300;
  startWithoutServers();
  resetRadio();
  alertDialog.mockClear();
  provide({ alertDialog });
  EngineLocks.startInstance();
  sendJson.mockClear();
  sendJson.mockReturnValue(true);
});
afterEach(() => {
  EngineLocks.instance.deinit();
  closeLinks();
  vi.useRealTimers();
});
const pass = (ms = 100) => vi.advanceTimersByTimeAsync(ms);
/** The states that were ordered over the air since the last time. */
const orders = () => {
  const all = sendJson.mock.calls.splice(0).filter(([action]) => action === 'relay');
  return all.map(([, order]) => (order as { state: number }).state);
};
/** How an engine is, and what is waited for. */
const shown = ({ state }: EngineLock) => [state.get().isLocked, state.get().ordered];
/** The server tells of a change of this vehicle. */
const report = (rls: 0 | 1, rlc: number, rlp = false) =>
  EE.emitEvent(EVENT_TYPES.RELAY_STATE, { did: vid * 10, rls, rlp, rlc });

it.each([
  ['is repeated, and then given up', undefined, 1, 4, 1],
  ['is not, once it is confirmed', 2000, 1, 1, 0],
  ['goes out once more when that comes late', 3000, 1, 2, 0],
  ['is sent once to a SIM tracker', undefined, 3, 1, 0],
])('an order %s', async (_name, confirmedAfter, hwtyp, sent, alerts) => {
  lockOf({ hwtyp }).set(true);
  if (confirmedAfter) {
    await pass(confirmedAfter);
    EE.emitEvent(EVENT_TYPES.RELAY_DONE, null);
  }
  await pass(20_000);
  expect(orders()).toHaveLength(sent);
  expect(alertDialog).toHaveBeenCalledTimes(alerts);
});

it('a later order or a refusal ends the repeats of the one before', async () => {
  const lock = lockOf({ hwtyp: 2 });
  lock.set(true);
  expect(shown(lock)).toEqual([false, true]);
  await pass(4100);
  lock.set(false);
  await pass(2000);
  EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'Not now.');
  expect(toast.get()).toBe('Not now.');
  await pass(20_000);
  expect(orders()).toEqual([1, 1, 0]);
  expect(shown(lock)).toEqual([false, undefined]);
  expect(alertDialog).not.toHaveBeenCalled();
});

it('an order that never leaves the phone is taken back', async () => {
  sendJson.mockReturnValue(false);
  const lock = lockOf({ hwtyp: 2, rls: 1 });
  lock.set(false);
  await pass(500);
  // The user cancels it, which doesn't get out either.
  lock.set(true);
  expect(shown(lock)).toEqual([true, true]);
  await pass(20_000);
  expect(orders()).toHaveLength(27);
  expect(shown(lock)).toEqual([true, undefined]);
  expect(alertDialog).toHaveBeenCalledTimes(1);
});

it('an answer is about the vehicle that was ordered last', async () => {
  const others = lockOf({ hwtyp: 2 });
  others.set(true);
  EE.emitEvent(EVENT_TYPES.RELAY_DONE, null);
  vid++;
  const lock = lockOf({ hwtyp: 2 });
  lock.set(true);
  EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'No.');
  expect([shown(others), shown(lock)]).toEqual([
    [false, true],
    [false, undefined],
  ]);
});

/** A connection takes the place of one that has died without a word; true when a list is asked for. */
const reconnect = () => {
  sendJson.mockClear();
  provide({ WS: { ...WS, ws: {} as WebSocket } });
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  return sendJson.mock.calls.some(([action]) => action === 'fetchData');
};

const saidLast = () => alertDialog.mock.lastCall?.[0].title;
/** Whether the page says "Not confirmed" as an order may still be carried out. */
const isDoubtful = ({ isOpen, isBusy, state }: EngineLock) =>
  isOpen.get() && !isBusy.get() && state.get().ordered === undefined;

it.each([
  ['battery, after its repeats', 2],
  ['SIM card, which gets none', 3],
])(
  'an order into a dying connection may arrive later: for a tracker with a %s',
  async (_, hwtyp) => {
    markTriggered(REALM_KEY_VALUE_KEYS.FS_FETCH_KEY, 'true');
    const lock = lockOf({ hwtyp });
    expect(reconnect()).toBe(false);
    lock.set(true);
    await pass(13_000);
    expect(shown(lock)).toEqual([false, true]);
    expect(reconnect()).toBe(true);
    receive({ rls: 0, rlp: false, rlc: 38 });
    // Over the new connection an order goes out that had no repeats.
    expect(orders()).toEqual(hwtyp === 3 ? [1] : []);
    await pass(13_000);
    receive({ rls: 0, rlp: false, rlc: 38 });
    expect(orders()).toEqual([]);
    expect([isDoubtful(lock), ...shown(lock)]).toEqual([true, false, undefined]);
    expect(alertDialog).toHaveBeenCalledTimes(1);
    expect(saidLast()).toBe(getLabel('RELAY_ALERT_HEADER'));
    // It has been carried out, which only a list tells.
    receive({ rls: 1, rlp: false, rlc: 39 });
    expect([isDoubtful(lock), ...shown(lock), reconnect()]).toEqual([
      false,
      true,
      undefined,
      false,
    ]);
  },
);

it('an order that went out and that nobody answers may still be carried out', async () => {
  const lock = lockOf();
  lock.set(true);
  await pass(6900);
  expect(isDoubtful(lock)).toBe(false);
  await pass(200);
  expect([isDoubtful(lock), saidLast()]).toEqual([true, getLabel('RELAY_ALERT_HEADER')]);
  // This may be older than the order.
  receive({ rls: 0, rlp: false, rlc: 38 });
  expect([isDoubtful(lock), isDoubtful(restart())]).toEqual([true, true]);

  // One that takes it back does not get out.
  sendJson.mockReturnValue(false);
  const later = restart();
  later.set(false);
  await pass(13_000);
  expect([isDoubtful(later), saidLast()]).toEqual([true, getLabel('RELAY_ALERT_HEADER')]);
  sendJson.mockReturnValue(true);
  report(1, 38, true);
  expect([isDoubtful(later), ...shown(later)]).toEqual([false, false, true]);

  // One that never went out can't be.
  report(0, 38);
  sendJson.mockReturnValue(false);
  later.set(true);
  await pass(13_000);
  expect([isDoubtful(later), saidLast()]).toEqual([false, getLabel('RELAY_NOT_SENT')]);
});

it('an order waits until the server is heard', async () => {
  const isHeard = vi.fn(() => false);
  provide({ WS: { ...WS, isHeard } });
  const lock = lockOf();
  lock.set(true);
  await pass(10_000);
  expect([orders(), lock.isBusy.get()]).toEqual([[], true]);
  isHeard.mockReturnValue(true);
  await pass(500);
  expect(orders()).toEqual([1]);
  report(1, 38, true);
  report(1, 39);

  // After this nothing is left that could lock or unlock the engine on the road.
  isHeard.mockReturnValue(false);
  lock.set(false);
  await pass(60_000);
  expect([orders(), isDoubtful(lock), saidLast()]).toEqual([[], false, getLabel('RELAY_NOT_SENT')]);
});

it('a list from before two orders ends neither', async () => {
  const lock = lockOf();
  lock.set(true);
  await pass(1000);
  lock.set(false);
  receive({ rls: 0, rlp: false, rlc: 38 });
  await pass(13_000);
  expect(orders()).toEqual([1, 0, 0, 0, 0]);
  expect(isDoubtful(lock)).toBe(true);
  report(0, 38, true);
  expect(isDoubtful(lock)).toBe(false);
});

/** The phone sleeps in a pocket: the clock goes on, and timers stand still. */
const sleep = () => vi.setSystemTime(Date.now() + 10 * 60_000);

it.each([
  ['lock', 'that never got out', true, false, []],
  ['lock', 'that nobody has answered', true, true, [1]],
  ['unlock', 'that never got out', false, false, []],
  ['unlock', 'that nobody has answered', false, true, [0]],
] as const)(
  'an order to %s %s is not given on the road',
  async (_, _name, locks, isOnline, sent) => {
    const lock = lockOf({ rls: locks ? 0 : 1 });
    sendJson.mockReturnValue(isOnline);
    lock.set(locks);
    await pass(500);
    expect(isOnline ? orders() : []).toEqual(sent);
    sleep();
    sendJson.mockClear();
    sendJson.mockReturnValue(true);
    reconnect();
    receive({ rls: locks ? 0 : 1, rlp: false, rlc: 38 });
    await pass(60_000);
    expect(orders()).toEqual([]);
    expect(isDoubtful(lock)).toBe(isOnline);
    expect(saidLast()).toBe(getLabel(isOnline ? 'RELAY_ALERT_HEADER' : 'RELAY_NOT_SENT'));
  },
);

it('is waited for until somebody answers, or for seven seconds', async () => {
  const lock = lockOf();
  for (const answer of [
    () => EE.emitEvent(EVENT_TYPES.RELAY_DONE, null),
    () => report(1, 38, true),
    () => EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'No.'),
    () => vi.advanceTimersByTime(7000),
  ]) {
    lock.set(true);
    expect(lock.isBusy.get()).toBe(true);
    answer();
    expect(lock.isBusy.get()).toBe(false);
  }
});

const restart = () => {
  EngineLocks.startInstance();
  return EngineLocks.instance.lockOf(vid * 10);
};

it('knows after a restart what was ordered, and what was refused', () => {
  lockOf();
  restart();
  report(1, 38, true);
  expect(shown(restart())).toEqual([false, true]);
  restart().set(false);
  EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'No.');
  expect(shown(restart())).toEqual([false, true]);
  report(1, 39);
  EE.emitEvent(EVENT_TYPES.RELAY_STATE, { did: 5, rls: 0, rlp: false, rlc: 40 });
  expect(shown(restart())).toEqual([true, undefined]);
  restart().set(false);
  report(0, 39, true);
  EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'No.');
  expect(shown(restart())).toEqual([true, undefined]);
});

/** A board with a lock of its own, which the phone is connected to. */
async function connect(count: number, more: object = {}) {
  const relay = { state: 0, count };
  radio.answers = (text) => {
    const [, wish] = /RLYS_(.)/.exec(text) ?? [];
    if (!wish) return [`RLYS=${relay.state}&RLYC=${relay.count}`];
    if (Number(wish) !== relay.state) relay.count++;
    relay.state = Number(wish);
    return [`RLYS=${wish}`];
  };
  const lock = lockOf(more);
  await link();
  return lock;
}
async function link() {
  getProtocols(Realm.objectForPrimaryKey('Device', vid * 10))?.connectBt(false, vi.fn());
  await pass();
}
const loseLink = () =>
  radio.close(getProtocols(Realm.objectForPrimaryKey('Device', vid * 10))!.btInstance.address);

it('locks over Bluetooth, and tells the server and itself what the tracker says', async () => {
  const other = { did: 1, RLYS: '0', RLYC: '9' };
  Realm.setKeyValue(KEY, [other]);
  const lock = await connect(16, { rlc: 16 });
  const heard = record('BT_RELAY_STATUS');
  lock.set(true);
  await pass();
  expect(shown(lock)).toEqual([true, undefined]);
  expect(heard).toEqual([['BT_RELAY_STATUS', true]]);
  const did = vid * 10;
  expect(sendJson).toHaveBeenLastCalledWith('bt_relay', { idx: did, state: 1, count: 17 });
  expect(orders()).toEqual([]);
  expect(Realm.getValueFromKeyValue(KEY)).toEqual([other, { did, RLYS: '1', RLYC: '17' }]);

  // The server knows of a later change.
  receive({ rls: 0, rlp: false, rlc: 30 });
  lock.set(true);
  await pass();
  expect(shown(lock)).toEqual([false, undefined]);
  expect(Realm.getValueFromKeyValue(KEY)).toContainEqual({ did, RLYS: '0', RLYC: '18' });

  // A tracker that doesn't take that stays as it is, and the order is not given once more.
  const { answers } = radio;
  radio.answers = (text) => (text.includes('RLYS_0') ? ['RLYS'] : answers(text));
  lock.set(true);
  await pass();
  expect(shown(lock)).toEqual([true, undefined]);
  expect(orders()).toEqual([]);
});

it('goes over the air when the link fails, and is asked for when that is back', async () => {
  const lock = await connect(38);
  const { answers } = radio;
  // The board obeys, but nobody hears it.
  radio.answers = (text) => {
    answers(text);
    return ['nonsense'];
  };
  sendJson.mockReturnValue(false);
  lock.set(true);
  await pass(6000);
  expect(orders()[0]).toBe(1);
  await pass(6000);
  expect(shown(lock)).toEqual([false, undefined]);
  loseLink();
  await pass();
  radio.answers = answers;
  const later = restart();
  await link();
  expect(shown(later)).toEqual([true, undefined]);
  expect(sendJson).toHaveBeenLastCalledWith('bt_relay', { idx: vid * 10, state: 1, count: 39 });
});

it.each([
  ['the application stays', false],
  ['it starts anew', true],
])('an order that may wait somewhere is taken back once it is undone: %s', async (...one) => {
  const [, restarts] = one;
  let lock = await connect(38);
  const { answers } = radio;
  radio.answers = (text) => {
    answers(text);
    return ['nonsense'];
  };
  lock.set(true);
  await pass(6000);
  expect(orders()[0]).toBe(1);
  // The network dies before the server has told of it.
  sendJson.mockReturnValue(false);
  loseLink();
  await pass(20_000);
  radio.answers = answers;
  if (restarts) lock = restart();
  await link();
  expect(shown(lock)).toEqual([true, undefined]);
  if (restarts) lock = restart();
  lock.set(false);
  await pass();
  expect(shown(lock)).toEqual([false, undefined]);
  orders();
  sendJson.mockReturnValue(true);
  expect(reconnect()).toBe(true);
  receive({ rls: 1, rlp: true, rlc: 38 });
  expect(orders()).toEqual([0]);
  expect(shown(lock)).toEqual([false, undefined]);
});

it('believes the first answer of a board that is lost before it has told all', async () => {
  const lock = await connect(38);
  const { answers } = radio;
  radio.answers = (text) => {
    if (text.includes('RLYSETT')) loseLink();
    return answers(text);
  };
  sendJson.mockReturnValue(false);
  lock.set(true);
  await pass(20_000);
  expect(shown(lock)).toEqual([true, undefined]);
  expect(shown(restart())).toEqual([true, undefined]);
  expect(alertDialog).not.toHaveBeenCalled();
  orders();

  // The server is told, but nothing is ordered.
  sendJson.mockReturnValue(true);
  const later = restart();
  expect(reconnect()).toBe(true);
  receive({ rls: 0, rlp: false, rlc: 38 });
  expect([isDoubtful(later), ...shown(later)]).toEqual([false, true, undefined]);
  expect(Realm.getValueFromKeyValue(KEY)).toMatchObject([{ RLYS: '1', RLYC: 39 }]);
  expect(orders()).toEqual([]);
  // The next link brings the true count.
  radio.answers = answers;
  await link();
  expect(Realm.getValueFromKeyValue(KEY)).toMatchObject([{ RLYS: '1', RLYC: '39' }]);
});

/** The board obeys, but nobody hears it. */
const deafen = () => {
  const { answers } = radio;
  radio.answers = (text) => {
    answers(text);
    return [];
  };
  return () => {
    radio.answers = answers;
  };
};

it('a link that fails while the phone sleeps brings no order on the road', async () => {
  const lock = await connect(38);
  deafen();
  lock.set(true);
  await pass(500);
  sleep();
  await pass(60_000);
  expect(orders()).toEqual([]);
  expect(lock.state.get().isUnsure).toBe(true);
  expect(saidLast()).toBe(getLabel('RELAY_ALERT_HEADER'));
});

it.each([
  ['lock', 'the application stays', true, false],
  ['lock', 'it starts anew', true, true],
  ['unlock', 'the application stays', false, false],
  ['unlock', 'it starts anew', false, true],
])('what was undone since is not ordered again: %s, %s', async (_, _name, locks, restarts) => {
  const before = locks ? 0 : 1;
  const lock = await connect(38, { rls: before });
  // Somebody's order for the contrary waits.
  report(before, 38, true);
  sendJson.mockReturnValue(false);
  lock.set(locks);
  await pass();
  expect([isDoubtful(lock), lock.state.get().isLocked]).toEqual([true, locks]);
  // The user changes his mind, and the answer is lost.
  deafen();
  lock.set(!locks);
  await pass(30_000);
  loseLink();
  sleep();
  const later = restarts ? restart() : lock;
  sendJson.mockReturnValue(true);
  reconnect();
  receive({ rls: before, rlp: true, rlc: 38 });
  await pass(60_000);
  expect(orders()).toEqual([]);
  expect(later.state.get().isUnsure).toBe(true);
});

it.each([
  ['at once', true, undefined, [0]],
  ['when the phone is online', false, [1, true], [0]],
  ['not when somebody else has done so', false, [0, true], []],
] as const)('an order that was cancelled over Bluetooth is taken back: %s', async (...one) => {
  const [, isOnline, later, sent] = one;
  const lock = await connect(38);
  report(1, 38, true);
  expect(shown(lock)).toEqual([false, true]);
  sendJson.mockReturnValue(isOnline);
  lock.set(false);
  await pass();
  if (isOnline) report(0, 38, true);
  await pass(20_000);
  expect(shown(lock)).toEqual([false, undefined]);
  // Until the phone is online the order may be carried out first.
  expect(alertDialog).toHaveBeenCalledTimes(isOnline ? 0 : 1);
  if (later) {
    expect(saidLast()).toBe(getLabel('RELAY_ALERT_HEADER'));
    orders();
    sleep();
    sendJson.mockReturnValue(true);
    expect([isDoubtful(restart()), ...shown(restart())]).toEqual([true, false, undefined]);
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
    const [rls, rlp] = later;
    receive({ rls, rlp, rlc: 38 });
  }
  expect(orders()).toEqual(sent);
  report(0, 38, true);
  receive({ rls: 0, rlp: true, rlc: 38 });
  expect(orders()).toEqual([]);
  expect([isDoubtful(restart()), ...shown(lock)]).toEqual([false, false, undefined]);
  // What is ordered from now on is news.
  report(1, 38, true);
  expect(shown(restart())).toEqual([false, true]);
});

it('an order is taken back until the server has heard it, or the user hears that it has not', async () => {
  const lock = await connect(38);
  report(1, 38, true);
  lock.set(false);
  await pass(20_000);
  expect(orders()).toEqual([0, 0, 0, 0]);
  expect([isDoubtful(lock), saidLast()]).toEqual([true, getLabel('RELAY_ALERT_HEADER')]);
});

it('an order is not taken back on waking, as another phone may have locked since', async () => {
  const lock = await connect(38);
  report(1, 38, true);
  sendJson.mockReturnValue(false);
  lock.set(false);
  await pass(500);
  sleep();
  sendJson.mockReturnValue(true);
  orders();
  await pass(13_000);
  expect(orders()).toEqual([]);
  receive({ rls: 1, rlp: false, rlc: 40 });
  await pass(13_000);
  expect([orders(), ...shown(lock)]).toEqual([[], true, undefined]);
});

it('is in doubt when the board may forget what it was told', async () => {
  const lock = lockOf({ fwv: 61 });
  radio.greeting = ['#solve 5a'];
  radio.answers = (text) => {
    if (text.startsWith('#solved')) return ['#solve success'];
    if (text.startsWith('#conf_set OUT_CNF')) return ['#conf_set OUT_CNF DOUT_1=1,39'];
    if (text === '#conf_save') loseLink();
    return [];
  };
  await link();
  sendJson.mockReturnValue(false);
  lock.set(true);
  await pass(20_000);
  expect([isDoubtful(lock), ...shown(lock)]).toEqual([true, true, undefined]);
  expect(saidLast()).toBe(getLabel('RELAY_ALERT_HEADER'));
});

it('an order is also taken back that was done and undone beside the vehicle', async () => {
  const lock = await connect(38);
  report(1, 38, true);
  lock.set(true);
  await pass();
  expect(orders()).toEqual([]);
  lock.set(false);
  await pass();
  expect(orders()).toEqual([0]);
  report(0, 38, true);
  // Now the engine must not be unlocked later.
  lock.set(true);
  await pass();
  expect(orders()).toEqual([1]);
});

it('an order that is not taken back after all still waits', async () => {
  const lock = await connect(38);
  report(1, 38, true);
  lock.set(false);
  await pass();
  EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'No.');
  expect(shown(lock)).toEqual([false, true]);
  receive({ rls: 1, rlp: true, rlc: 38 });
  expect(orders()).toEqual([0]);
});
