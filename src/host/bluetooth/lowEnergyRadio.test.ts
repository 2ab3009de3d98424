/*
 * Runs the Low Energy radio against a made-up library and compares the events it tells with the
 * expected ones. The fake keeps the listeners that the radio registers, so a test can play the
 * board by calling them. Events gather in one shared list, which is emptied at each look, so the
 * order of steps within a test matters.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { surroundings } from '../panel/surroundings';
import { platform } from '../phone/platform';
import type { PermissionAnswer } from '../types';
import { onOwnBluetooth } from './events';
import type { LowEnergy } from './lowEnergy';
import { lowEnergyRadio } from './lowEnergyRadio';
import type { BluetoothEvents } from './types';

const COMMANDS = '00001101-0000-1000-8000-00805f9b34fb';
/** As the server may write it; the phone knows the board in capitals. */
const address = '02:a1:b2:c3:30:01';
/**
 * The radio has to call the library with this form, yet tell its events with the address as it was
 * asked for.
 */
const id = address.toUpperCase();

type Hear = Parameters<LowEnergy['onDidUpdateValueForCharacteristic']>[0];
let hear: Hear = () => {};
let lose = (_lost: { peripheral: string }) => {};
const subscription = { remove() {} };
const done = async () => {};
const phone = {
  start: done,
  checkState: vi.fn(async () => 'on'),
  connect: vi.fn(done),
  // Reports the loss as a board would, so that closing a link reaches the radio through its
  // disconnect listener.
  disconnect: async () => lose({ peripheral: id }),
  // The short form '1101' makes the radio widen it before it can find the channel for commands.
  retrieveServices: async () => ({ characteristics: [{ service: 's', characteristic: '1101' }] }),
  startNotification: vi.fn(done),
  write: vi.fn(done),
  scan: vi.fn(done),
  onDidUpdateState: () => subscription,
  onDiscoverPeripheral: () => subscription,
  onDisconnectPeripheral(listener: typeof lose) {
    lose = listener;
    return subscription;
  },
  onDidUpdateValueForCharacteristic(listener: Hear) {
    hear = listener;
    return subscription;
  },
};

const heard: unknown[] = [];
const NAMES: (keyof BluetoothEvents)[] = ['btMsg', 'connOnOpen', 'connOnData', 'connOnClose'];
for (const name of [...NAMES, 'connOnError'] as const) {
  onOwnBluetooth(name, (payload) => heard.push([name, payload]));
}
/**
 * Events arrive on a timer, hence the wait; taking out the whole list leaves the next look only
 * what came later.
 */
const told = async (count: number) => {
  await vi.waitUntil(() => heard.length >= count);
  return heard.splice(0);
};
afterEach(() => {
  surroundings.set({});
  Object.assign(platform, { version: 35 });
});

it('links Low Energy boards as the phone’s own module does, and no others', async () => {
  surroundings.set({ permissions: { 'android.permission.BLUETOOTH_CONNECT': 'granted' } });
  const radio = lowEnergyRadio(phone as unknown as LowEnergy);
  radio.Connect?.(address, true);
  expect(await told(2)).toEqual([
    ['btMsg', { action: 'btAllowed', data: address }],
    ['connOnOpen', { address }],
  ]);
  // The text goes out as its bytes: '#' is 35 and 'p' is 112. On the way back 13 and 10 become the
  // line end.
  radio.SendOverBT?.(address, '#ping');
  expect(phone.write).toHaveBeenCalledWith(id, 's', COMMANDS, [35, 112, 105, 110, 103]);
  hear({ peripheral: id, characteristic: '1101', value: [35, 112, 13, 10] });
  expect(await told(1)).toEqual([['connOnData', { address, data: '#p\r\n', uuid: COMMANDS }]]);
  radio.Disconnect?.(address);
  expect(await told(1)).toEqual([['connOnClose', { address }]]);

  // The rejection stays for the rest of the test; the later cases end before they reach the
  // library's connect.
  phone.connect.mockRejectedValue(new Error('far away'));
  radio.Connect?.(address, true);
  expect((await told(2))[1]).toEqual(['connOnError', { address, message: 'far away' }]);
  // Without Low Energy the attempt fails at once, so no btAllowed comes before the error.
  radio.Connect?.(address, false);
  expect(await told(1)).toMatchObject([['connOnError', { address }]]);
  phone.checkState.mockResolvedValue('off');
  radio.Connect?.(address, true);
  expect(await told(2)).toMatchObject([
    ['btMsg', { action: 'btDenied' }],
    ['connOnError', {}],
  ]);
});

it('asks for the location before it searches on an older Android', async () => {
  const { startDiscovery } = lowEnergyRadio(phone as unknown as LowEnergy);
  const answer = (location: PermissionAnswer) =>
    surroundings.set({ permissions: { 'android.permission.ACCESS_FINE_LOCATION': location } });
  // At version 35 the denied location does not hold up the scan; at 30 the same answer leads to
  // btLog, and the scan count stays at 1 until it is granted.
  answer('denied');
  startDiscovery?.();
  await vi.waitFor(() => expect(phone.scan).toHaveBeenCalledTimes(1));
  Object.assign(platform, { version: 30 });
  startDiscovery?.();
  expect(await told(1)).toMatchObject([['btMsg', { action: 'btLog' }]]);
  answer('granted');
  startDiscovery?.();
  await vi.waitFor(() => expect(phone.scan).toHaveBeenCalledTimes(2));
});
