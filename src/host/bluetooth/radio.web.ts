import { settings } from '../../base/settings';
import { movedServers } from '../connectivity/movedServers';
import { type BluetoothState, changeSurroundings, surroundings } from '../panel/surroundings';
import { deviceInfo } from '../phone/deviceInfo';
import { system } from '../phone/system';
import { tellBluetooth } from './events';
import { fail, mayConnect, say } from './mayConnect';
import { TRACKERS_PORT } from './port';
import type { BluetoothEvents, BluetoothModule } from './types';

const state = (): BluetoothState => surroundings.get().bluetooth ?? {};
const change = (news: BluetoothState) => changeSurroundings({ bluetooth: { ...state(), ...news } });

const inPairs = (digits: string) => digits.toUpperCase().match(/../g)!.join(':');
/** Addresses that begin so belong to no maker. */
const ownAddress = () => inPairs(`02${deviceInfo.uniqueId.slice(0, 10)}`);
const ownName = () => state().name || deviceInfo.model;

const trackers = () => {
  const { trackers: moved = `${settings.developmentAddress}:${TRACKERS_PORT}` } = movedServers();
  return `ws://${moved}/bluetooth`;
};

/** Trackers are in reach of a debug build only, at the stand-in service. */
const hasTrackers = settings.buildKind === 'debug';

type Frame = [event: keyof BluetoothEvents, payload: Record<string, unknown>];
const openSocket = (path: string, hear: (...frame: Frame) => void) => {
  const socket = new WebSocket(`${trackers()}${path}`);
  socket.onmessage = ({ data }) => hear(...(JSON.parse(data) as Frame));
  return socket;
};

/** By this the trackers know of the phone, also while none is connected. */
let presence: WebSocket | undefined;

function showPhone(): void {
  const { isOff, isSharing = false, isVisible = false } = state();
  const isOn = !isOff;
  presence?.send(
    JSON.stringify({
      name: ownName(),
      address: ownAddress(),
      isSharing: isOn && isSharing,
      isVisible: isOn && isVisible,
    }),
  );
}

/** Resolves once the trackers know of the phone; they may have been restarted since. */
function appear(): Promise<void> {
  if (presence && presence.readyState <= WebSocket.OPEN) return opened(presence);
  const socket = openSocket('/phone', (event, payload) => tellBluetooth(event, payload as never));
  presence = socket;
  return opened(socket).then(showPhone);
}

const opened = (socket: WebSocket) =>
  new Promise<void>((resolve, reject) => {
    if (socket.readyState === WebSocket.OPEN) return resolve();
    socket.addEventListener('open', () => resolve());
    socket.addEventListener('close', () => reject(new Error('No tracker is in reach')));
  });

let wasOff = state().isOff;
surroundings.subscribe(() => {
  if (presence?.readyState === WebSocket.OPEN) showPhone();
  const { isOff } = state();
  if (isOff === wasOff) return;
  wasOff = isOff;
  say(isOff ? 'btClosed' : 'btOpened', ownAddress());
  if (isOff) for (const address of links.keys()) close(address);
});

const links = new Map<string, WebSocket>();

function close(address: string): void {
  const socket = links.get(address);
  if (!socket) return;
  links.delete(address);
  socket.close();
  tellBluetooth('connOnClose', { address });
}

function obstacle(): string | undefined {
  if (!hasTrackers) return 'This browser reaches no tracker';
  return state().isOff ? 'Bluetooth is off' : undefined;
}

async function connect(address: string): Promise<void> {
  if (!(await mayConnect(address, obstacle()))) return;
  appear().catch(() => {});
  const before = links.get(address);
  let isOpen = false;
  const socket = openSocket(`/trackers/${address}?phone=${ownAddress()}`, (event, payload) => {
    if (links.get(address) !== socket) return;
    isOpen = true;
    tellBluetooth(event, { ...payload, address } as never);
  });
  socket.onclose = () => {
    if (links.get(address) !== socket) return;
    links.delete(address);
    if (isOpen) tellBluetooth('connOnClose', { address });
    else fail(address, 'The tracker is not in reach');
  };
  links.set(address, socket);
  before?.close();
}

function send(address: string, frame: Readonly<Record<string, string>>): void {
  const socket = links.get(address);
  if (socket?.readyState === WebSocket.OPEN) socket.send(JSON.stringify(frame));
}

/** In place of Bluetooth a browser talks to the trackers of the stand-in service. */
export const radio: BluetoothModule = {
  Connect: (address) => void connect(address),
  Disconnect: close,
  SendOverBT: (address, data) => send(address, { data }),
  sendCommandOnExtraChar: (address, data, uuid) => send(address, { data, uuid }),
  subscribeExtraCharacteristics: (address, subscribe) => send(address, { subscribe }),
  startDiscovery: () =>
    void appear().then(
      () => presence?.send(JSON.stringify('discover')),
      () => {},
    ),
  cancelDiscovery() {},
  isBluetoothOn: (callback) => callback(hasTrackers && !state().isOff),
  requestBluetooth: () => change({ isOff: undefined }),
  getAdapterName: (callback) => callback(ownName()),
  moveAndHighlightTethering: system.openSettings,
  isBtTetheringOn(callback) {
    // Whoever asks will soon ask the trackers, too.
    if (hasTrackers) appear().catch(() => {});
    callback(!state().isOff && !!state().isSharing);
  },
  isDeviceDiscoverable: (callback) => callback(!state().isOff && !!state().isVisible),
  startDiscoverability(callback) {
    change({ isVisible: true });
    callback(true);
  },
  unpairDevice: (address) => say('btBondNone', address),
  isDeviceConnected: (address, callback) => callback(links.has(address)),
};
