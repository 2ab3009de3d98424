/*
 * Turns the calls of the Bluetooth module into calls of the Low Energy library, and the library's
 * events into those the application hears. Connecting starts the library, asks for permission,
 * looks up the board's channels and records a link. Later commands find their service in that
 * link, and incoming data takes from it the address to report. A failure removes the link before
 * the error is told, while a plain disconnection is told as a close.
 */
import { tellBluetooth } from './events';
import type { LowEnergy } from './lowEnergy';
import { askToSearch, fail, mayConnect, say } from './mayConnect';
import type { BluetoothModule } from './types';

/** Commands and their answers. */
const COMMANDS = '00001101-0000-1000-8000-00805f9b34fb';
/**
 * How long one search lasts, in seconds.
 */
const DISCOVERY = 12;

/** Short identifiers stand for long ones that all end alike. */
const whole = (uuid: string) =>
  (uuid.length === 4 ? `0000${uuid}${COMMANDS.slice(8)}` : uuid).toLowerCase();

/** The package knows boards by their address in capitals; who asks for one may write it otherwise. */
const idOf = (address: string) => address.toUpperCase();

/**
 * What is remembered of a connected board; channels are keyed by the long lower-case identifier
 * that whole gives.
 */
interface Link {
  /** As it was asked for. */
  address: string;
  /** The service of each channel. */
  channels: ReadonlyMap<string, string>;
}

/**
 * Spread into a plain array, since the library's write takes number[] and not a Uint8Array.
 */
const bytesOf = (text: string) => [...new TextEncoder().encode(text)];
// Boards write plain letters only.
const textOf = (bytes: readonly number[]) => String.fromCharCode(...bytes);

/** What the phone's Bluetooth Low Energy can do for boards that have it. */
export function lowEnergyRadio(radio: LowEnergy): Partial<BluetoothModule> {
  // Keyed by the address in capitals, as idOf gives it, which is also how the library names the
  // board in its events.
  const links = new Map<string, Link>();
  const isOn = async () => (await radio.checkState()) === 'on';
  let starting: Promise<void> | undefined;

  const start = () => {
    // The one promise is shared by all callers, so the listeners below are registered once and no
    // event is told twice.
    starting ??= radio.start({ showAlert: false }).then(() => {
      radio.onDidUpdateState(({ state }) => {
        if (state === 'on' || state === 'off') say(state === 'on' ? 'btOpened' : 'btClosed', state);
      });
      radio.onDiscoverPeripheral(({ id, name }) => say('btDiscovered', { address: id, name }));
      radio.onDisconnectPeripheral(({ peripheral }) => {
        // Only a board with a link is told as closed. One that was dropped during connecting, or
        // already removed by lose, passes silently.
        const link = links.get(peripheral);
        links.delete(peripheral);
        if (link) tellBluetooth('connOnClose', { address: link.address });
      });
      radio.onDidUpdateValueForCharacteristic(({ peripheral, characteristic, value }) => {
        // Data from a board without a link is reported under the library's own identifier.
        const { address = peripheral } = links.get(peripheral) ?? {};
        const [uuid, data] = [whole(characteristic), textOf(value)];
        if (uuid === COMMANDS) tellBluetooth('connOnData', { address, data, uuid });
        else tellBluetooth('connOnExtraData', { address, characteristic: uuid, data });
      });
    });
    return starting;
  };

  async function connect(address: string): Promise<void> {
    await start();
    // A refusal ends the attempt quietly here, without a rejection that would make the caller run
    // lose as well.
    if (!(await mayConnect(address, (await isOn()) ? undefined : 'Bluetooth is off'))) return;
    const id = idOf(address);
    await radio.connect(id);
    const { characteristics = [] } = await radio.retrieveServices(id);
    const channels = new Map(
      characteristics.map(({ characteristic, service }) => [whole(characteristic), service]),
    );
    const service = channels.get(COMMANDS);
    if (!service) {
      // No link is recorded yet, so this disconnection tells no close; the application hears only
      // the error thrown next.
      await radio.disconnect(id);
      throw new Error('This device is no tracker');
    }
    // The link has to be there before notifications begin, or the first data could arrive without
    // the address that was asked for.
    links.set(id, { address, channels });
    await radio.startNotification(id, service, COMMANDS);
    tellBluetooth('connOnOpen', { address });
  }

  /** Does something with a channel that the board has; a link that fails is lost. */
  function use(
    address: string,
    uuid: string,
    deed: (id: string, service: string) => Promise<void>,
  ): void {
    const id = idOf(address);
    // Without a link or such a channel nothing happens and nothing is told. The uuid must be in
    // the long lower-case form to be found.
    const service = links.get(id)?.channels.get(uuid);
    if (service) deed(id, service).catch((error) => lose(address, error));
  }

  function lose(address: string, error: unknown): void {
    // Removed before the disconnection, so that its event finds no link and the application gets
    // an error without a close on top.
    links.delete(idOf(address));
    radio.disconnect(idOf(address)).catch(() => {});
    fail(address, error instanceof Error ? error.message : String(error));
  }

  const write = (address: string, text: string, uuid: string) =>
    use(address, uuid, (id, service) => radio.write(id, service, uuid, bytesOf(text)));

  return {
    Connect(address, isBle) {
      if (isBle) connect(address).catch((error) => lose(address, error));
      else fail(address, 'This phone reaches no tracker with a serial link');
    },
    // The link is not touched here: the disconnect listener needs it to tell the close.
    Disconnect: (address) => void radio.disconnect(idOf(address)).catch(() => {}),
    SendOverBT: (address, text) => write(address, text, COMMANDS),
    sendCommandOnExtraChar: write,
    subscribeExtraCharacteristics: (address, uuid) =>
      use(address, uuid, async (id, service) => {
        // The subscription is told only after the library has confirmed it; a rejection goes to
        // lose and ends the whole link.
        await radio.startNotification(id, service, uuid);
        tellBluetooth('connOnSubscription', { address, uuid });
      }),
    unsubscribeExtraCharacteristics: (address, uuid) =>
      use(address, uuid, (id, service) => radio.stopNotification(id, service, uuid)),
    // The steps run in order, and a rejection in one skips the rest and is told as btLog.
    startDiscovery: () =>
      void start()
        .then(askToSearch)
        .then(() => radio.scan({ seconds: DISCOVERY }))
        .catch((error) => say('btLog', String(error))),
    cancelDiscovery: () => void radio.stopScan().catch(() => {}),
    // A failed start or state check is answered with false, so the caller is not left waiting.
    isBluetoothOn: (callback) =>
      void start()
        .then(isOn)
        .then(callback, () => callback(false)),
    requestBluetooth: () => void radio.enableBluetooth().catch(() => {}),
    unpairDevice: (address) =>
      void radio.removeBond(idOf(address)).then(
        () => say('btBondNone', address),
        () => {},
      ),
    // True from the moment the channels are known, slightly before connOnOpen is told.
    isDeviceConnected: (address, callback) => callback(links.has(idOf(address))),
  };
}
