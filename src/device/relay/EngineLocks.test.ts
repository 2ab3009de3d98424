import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { toast } from '../../host/toast/toast';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { record, sendJson, startVehicles } from '../../vehicles/testing';
import { closeLinks } from '../bluetooth/BluetoothTransport';
import { getProtocols } from '../boards/getProtocols';
import { radio, resetRadio } from '../testing';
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
  startVehicles();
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
const orders = () => sendJson.mock.calls.filter(([action]) => action === 'relay').length;

it.each([
  ['is repeated, and then given up', undefined, 1, 4, 1],
  ['is not, once it is confirmed', 2000, 1, 1, 0],
  ['goes out once more when that comes late', 3000, 1, 2, 0],
  ['is sent once to a SIM tracker', undefined, 3, 1, 0],
])('an order %s', async (_name, confirmedAfter, hwtyp, sent, alerts) => {
  lockOf({ hwtyp }).set(1);
  if (confirmedAfter) {
    await pass(confirmedAfter);
    EE.emitEvent(EVENT_TYPES.RELAY_DONE, null);
  }
  await pass(20_000);
  expect(orders()).toBe(sent);
  expect(alertDialog).toHaveBeenCalledTimes(alerts);
});

it('a later order or a refusal ends the repeats of the one before', async () => {
  const lock = lockOf({ hwtyp: 2 });
  lock.set(1);
  expect(lock.state.get()).toEqual({ isLocked: false, pending: 'lock' });
  await pass(4100);
  lock.set(0);
  await pass(2000);
  EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'Not now.');
  expect(toast.get()).toBe('Not now.');
  await pass(20_000);
  expect(sendJson.mock.calls.map(([, data]) => (data as { state: number }).state)).toEqual([
    1, 1, 0,
  ]);
  expect(lock.state.get()).toEqual({ isLocked: false, pending: 'done' });
  expect(alertDialog).not.toHaveBeenCalled();
});

it('an order that never leaves the phone is taken back', async () => {
  sendJson.mockReturnValue(false);
  const lock = lockOf({ hwtyp: 2, rls: 1 });
  lock.set(0);
  await pass(500);
  // The user cancels it, which doesn't get out either.
  lock.set(1);
  expect(lock.state.get().pending).toBe('lock');
  await pass(20_000);
  expect(orders()).toBe(5);
  expect(lock.state.get()).toEqual({ isLocked: true, pending: 'done' });
  expect(alertDialog).toHaveBeenCalledTimes(1);
});

it('believes whoever has counted more changes', () => {
  const seen = (RLYC: string) => [{ did: vid * 10, RLYS: '1', RLYC }];
  Realm.setKeyValue(KEY, seen('40'));
  const lock = lockOf();
  const locked = { isLocked: true, pending: 'done' };
  expect(lock.state.get()).toEqual(locked);
  receive({ rls: 0, rlp: true, rlc: 40 });
  expect(lock.state.get()).toEqual(locked);
  receive({ rls: 0, rlp: true, rlc: 41 });
  expect(lock.state.get()).toEqual({ isLocked: false, pending: 'unlock' });
  EE.emitEvent(EVENT_TYPES.RELAY_STATE, { did: 5, rls: 1, rlp: false, rlc: 42 });
  expect(lock.state.get().isLocked).toBe(false);
  EE.emitEvent(EVENT_TYPES.RELAY_STATE, { did: vid * 10, rls: 1, rlp: false, rlc: 42 });
  expect(lock.state.get()).toEqual(locked);
});

it('is waited for until somebody answers, or for seven seconds', async () => {
  const lock = lockOf();
  const report = { did: vid * 10, rls: 1, rlp: true, rlc: 38 };
  for (const answer of [
    () => EE.emitEvent(EVENT_TYPES.RELAY_DONE, null),
    () => EE.emitEvent(EVENT_TYPES.RELAY_STATE, report),
    () => EE.emitEvent(EVENT_TYPES.RELAY_ERROR, 'No.'),
    () => vi.advanceTimersByTime(7000),
  ]) {
    lock.set(1);
    expect(lock.isBusy.get()).toBe(true);
    answer();
    expect(lock.isBusy.get()).toBe(false);
  }
});

it('knows of a change that came before anybody looked', () => {
  lockOf();
  EngineLocks.startInstance();
  EE.emitEvent(EVENT_TYPES.RELAY_STATE, { did: vid * 10, rls: 1, rlp: false, rlc: 39 });
  expect(EngineLocks.instance.lockOf(vid * 10).state.get().isLocked).toBe(true);
});

/** A board with a lock of its own, which the phone is connected to. */
async function connect(count: number) {
  const relay = { state: 0, count };
  radio.answers = (text) => {
    const wish = /RLYS_(.)/.exec(text)?.[1];
    if (wish) Object.assign(relay, { state: Number(wish), count: relay.count + 1 });
    return [`RLYS=${relay.state}&RLYC=${relay.count}`];
  };
  const lock = lockOf();
  getProtocols(Realm.objectForPrimaryKey('Device', vid * 10))?.connectBt(false, vi.fn());
  await pass();
  return lock;
}

it('locks over Bluetooth, and tells the server and itself what the tracker says', async () => {
  const other = { did: 1, RLYS: '0', RLYC: '9' };
  Realm.setKeyValue(KEY, [other]);
  const lock = await connect(16);
  const heard = record('BT_RELAY_STATUS');
  lock.set(1);
  await pass();
  expect(lock.state.get()).toEqual({ isLocked: true, pending: 'done' });
  expect(heard).toEqual([['BT_RELAY_STATUS', true]]);
  const did = vid * 10;
  expect(sendJson).toHaveBeenLastCalledWith('bt_relay', { idx: did, state: 1, count: 17 });
  expect(orders()).toBe(0);
  expect(Realm.getValueFromKeyValue(KEY)).toEqual([other, { did, RLYS: '1', RLYC: '17' }]);

  // The server knows of a later change.
  receive({ rls: 0, rlp: false, rlc: 30 });
  lock.set(1);
  await pass();
  expect(lock.state.get().isLocked).toBe(false);
  expect(Realm.getValueFromKeyValue(KEY)).toContainEqual({ did, RLYS: '0', RLYC: '19' });

  // A tracker that doesn't take that stays as it is, and the order is not given once more.
  const { answers } = radio;
  radio.answers = (text) => (text.includes('RLYS_0') ? ['RLYS'] : answers(text));
  lock.set(1);
  await pass();
  expect(lock.state.get().isLocked).toBe(true);
  expect(orders()).toBe(0);
});

it('goes over the air when the link fails', async () => {
  const lock = await connect(16);
  radio.answers = () => ['nonsense'];
  lock.set(1);
  await pass(6000);
  expect(sendJson).toHaveBeenCalledWith('relay', { idx: vid * 10, state: 1 });
});
