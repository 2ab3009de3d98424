import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { toast } from '../host/toast/toast';
import { Realm } from '../store';
import { sendJson, startWithoutServers } from '../testing';
import { BluetoothNetwork } from '.';
import { radio, resetRadio } from './testing';

const KEY = 'secret-7';
const address = '02:A1:B2:C3:30:07';
const order = (cmd: string, char?: string) =>
  EE.emitEvent(EVENT_TYPES.BT_COMMAND, { did: 307, cmd, char });
const pass = (ms = 100) => vi.advanceTimersByTimeAsync(ms);
/** What the server has heard since the last time, without the tracker's number. */
const heard = () =>
  sendJson.mock.calls.splice(0).flatMap(([, data]) => (data as { d?: object }).d ?? []);

beforeEach(async () => {
  vi.useFakeTimers();
  startWithoutServers();
  resetRadio();
  Realm.write(() => {
    Realm.create('Device', { idx: 307, vid: 7, imei: 9, cyp: KEY, mac: '02A1B2C33007', fwv: 60 });
  });
  BluetoothNetwork.startInstance();
  // The links of the test before say that they are closed.
  await pass();
  sendJson.mockClear();
});
afterEach(() => {
  BluetoothNetwork.instance.deinit();
  vi.useRealTimers();
});

it('lets our staff work on a tracker through this phone, but never shows them its key', async () => {
  EE.emitEvent(EVENT_TYPES.BT_COMMAND, { did: 404, cmd: 'connect' });
  EE.emitEvent(EVENT_TYPES.BT_MESSAGE, { action: 'btOpened', data: 'x' });
  expect(heard()).toEqual([]);
  order('connect');
  await pass();
  expect(toast.get()).toBe('Connected to Device via Bluetooth.');
  expect(heard()).toEqual([{ addr: address, state: 'open', data: null }]);

  // This board repeats what it was told.
  radio.answers = (text) => [`${text} RLYS=1`];
  order('RLYS_1');
  await pass();
  expect(radio.sent).toEqual([`${KEY}_RLYS_1_`]);
  expect(heard()).toMatchObject([{ addr: address, state: 'data', data: '***_RLYS_1_ RLYS=1' }]);

  EE.emitEvent(EVENT_TYPES.BT_MESSAGE, { action: 'btOpened', data: 'x' });
  expect(heard()).toEqual([{ state: 'message', data: { action: 'btOpened', data: 'x' } }]);
  order('disconnect');
  await pass();
  expect(heard()).toEqual([{ addr: address, state: 'closed', data: null }]);
});

it('says every five seconds that it is still there, when nothing else is said', async () => {
  const { instance } = BluetoothNetwork;
  const end = { deviceId: 307, address };
  instance.startPinging(end);
  await pass(5000);
  expect(heard()).toEqual([{ addr: address, state: 'p' }]);
  await pass(2000);
  instance.sendResponse(end, 'data', 'x');
  await pass(4999);
  expect(heard()).toHaveLength(1);
  await pass(1);
  expect(heard()).toEqual([{ addr: address, state: 'p' }]);
  instance.stopPinging();
  instance.sendResponse(end, 'closed', null);
  await pass(20_000);
  expect(heard()).toHaveLength(1);
});

it('brings commands to trackers over the air, and their answers line by line', () => {
  const { instance } = BluetoothNetwork;
  const lines: string[] = [];
  const stop = instance.subscribeOtaCommands(307, (line) => lines.push(line));
  instance.sendOtaMessage(9, 'net_info');
  EE.emitEvent(EVENT_TYPES.OTA_COMMAND_RESPONSE, 'rest ##net_info default=pan0 \n#ping pong');
  expect(lines).toEqual(['#rest', '#net_info default=pan0', '#ping pong']);
  stop();
  EE.emitEvent(EVENT_TYPES.OTA_COMMAND_RESPONSE, '#more');
  expect(lines).toHaveLength(3);
  expect(sendJson.mock.calls).toEqual([
    ['subtoDevCmd', { did: 307 }],
    ['sendDevCmd', { imei: 9, cmd: 'net_info' }],
    ['unsubtoDevCmd', { did: 307 }],
  ]);
});

it('closes every link when its user leaves', async () => {
  order('connect');
  await pass();
  BluetoothNetwork.instance.deinit();
  await pass(5000);
  const { btInstance } = Object.values(BluetoothNetwork.instance.btProtocols)[0]!;
  expect(btInstance.isConnected).toBe(false);
  expect(radio.attempts).toBe(1);
});
