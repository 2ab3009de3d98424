import { beforeEach, expect, it, vi } from 'vitest';
import { record, startWithoutServers } from '../../testing';
import { BluetoothConnection } from './BluetoothConnection';
import { BluetoothTransport } from './BluetoothTransport';
import { BT_CHARACTERISTICS } from './channels';
import { linkNeeds } from './needs';

const { mgr, gsm, gnss } = BT_CHARACTERISTICS;
const address = '02:A1';
const sendResponse = vi.fn();
const native = { Connect: vi.fn(), Disconnect: vi.fn(), SendOverBT: vi.fn() };

let link: BluetoothConnection;
beforeEach(() => {
  vi.clearAllMocks();
  startWithoutServers();
  linkNeeds.plug({ sendResponse, wantsLog: () => false });
  const connectionObj = { address, isBle: true, deviceId: 7 };
  link = new BluetoothConnection({ connectionObj, btNative: native as never });
});
const hear = (data: string, uuid: string = mgr) => link.connOnData({ address, data, uuid });

it('makes lines of what comes in pieces, for each channel by itself', () => {
  const lines: unknown[] = [];
  link.addCb('', (_error, line) => lines.push(line));
  for (const piece of ['#rpt', '_get a=1', '\r', '\n', '\r\n  \n', ' #b \n#c']) hear(piece);
  hear('fix', gnss);
  hear('+CSQ\r\n12 ', gsm);
  hear(' 1\n', gnss);
  expect(lines).toEqual(['#rpt_get a=1', '#b', '+CSQ\r\n12 ', 'fix 1']);
  expect(sendResponse).toHaveBeenLastCalledWith(
    { deviceId: 7, address, characteristic: gnss },
    'data',
    'fix 1',
  );
  // The beginning of "#c" belongs to a link that is over.
  link.connOnClose();
  hear('#d\n');
  expect(lines.at(-1)).toBe('#d');
});

it('brings a line to all who wait for something in it, and to those who come later the next', () => {
  const heard: string[] = [];
  const note = (name: string) => (_error: unknown, line?: string) => heard.push(`${name} ${line}`);
  link.addCb('mode', note('mode'));
  const remove = link.addCb('adc_val', (_error, line) => {
    heard.push(`first ${line}`);
    remove();
    link.addCb('adc_val', note('second'));
  });
  link.addCb('', note('any'));
  link.addCb('tilt', note('tilt'));
  hear('mode adc_val\n');
  hear('adc_val\n');
  remove();
  expect(heard).toEqual([
    'mode mode adc_val',
    'first mode adc_val',
    'any mode adc_val',
    'any adc_val',
    'second adc_val',
  ]);
});

it('is usable once open, or once whoever asked with a key says so, until it ends', () => {
  const first = vi.fn();
  const second = vi.fn();
  link.connect(undefined, first);
  link.connOnOpen();
  expect(link.isConnected).toBe(true);
  expect(first).toHaveBeenCalledExactlyOnceWith();

  link.connect('solve', second);
  link.close();
  expect(link.isConnected).toBe(true);
  link.connOnClose();
  expect(link.isConnected).toBe(false);
  expect(first).toHaveBeenCalledTimes(1);
  expect(second).toHaveBeenCalledExactlyOnceWith(undefined, 'bt connection closed');

  link.connect('solve', second);
  link.connOnOpen();
  expect(link.isConnected).toBe(false);
  link.connOnError({ address, reason: 'far' });
  expect(second).toHaveBeenLastCalledWith({ address, reason: 'far' }, 'bt connection error');
  expect(sendResponse.mock.calls.map(([, state]) => state)).toEqual([
    'open',
    'closed',
    'open',
    'error',
  ]);
});

it('brings what the phone tells to the right link and onto the bus', () => {
  const transport = new BluetoothTransport();
  const known = transport.getConnection('02:B2', true, 8);
  expect(transport.getConnection('02:B2', false, 9)).toBe(known);
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  transport.onBtNativeSignal('02:B2', 'connOnOpen', {});
  transport.onBtNativeSignal('02:C3', 'connOnOpen', {});
  transport.onBtNativeSignal('02:B2', 'connOnDance', {});
  expect(known.isConnected).toBe(true);
  expect(warn.mock.calls).toEqual([
    ['No connection instance found to give native bluetooth data'],
    ['No handler for signal connOnDance present in connection instance'],
  ]);

  const heard = record('BT_MESSAGE', 'BT_STATUS', 'BT_DEVICE_BONDING');
  const { btNative } = transport;
  btNative.btMsg({ action: 'btOpened', data: '' });
  btNative.btMsg({ action: 'btLog', data: 'hidden' });
  btNative.btMsg({ action: 'btClosed', data: 'x' });
  btNative.btMsg({ action: 'btBondNone', data: address });
  linkNeeds.plug({ wantsLog: () => true });
  btNative.btMsg({ action: 'btLog', data: 'seen' });
  expect(heard).toEqual([
    ['BT_STATUS', false],
    ['BT_MESSAGE', { action: 'btClosed', data: 'x' }],
    ['BT_DEVICE_BONDING', { address, allowed: false }],
    ['BT_MESSAGE', { action: 'btBondNone', data: address }],
    ['BT_MESSAGE', { action: 'btLog', data: 'seen' }],
  ]);
  btNative.removeNativeListeners();
});
