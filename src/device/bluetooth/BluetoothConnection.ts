import type { BluetoothEvents, BluetoothModule } from '../../host';
import { BT_CHARACTERISTICS, channelNamed } from './channels';
import { type LinkListener, ListenerTable } from './ListenerTable';
import { linkNeeds } from './needs';
import { withoutKeys } from './withoutKeys';

const CONNECTION_OPEN = 'connectionOpen';

/** How long a phone may take to close a link, in ms. */
const CLOSING = 3000;

interface ConnectionParts {
  connectionObj: { address: string; isBle: boolean; deviceId: number };
  btNative: BluetoothModule;
}

/** This phone's end of the link to one tracker: commands go out, lines come in. */
export class BluetoothConnection {
  readonly address: string;
  readonly isBle: boolean;
  /** The `idx` of the tracker. */
  readonly deviceId: number;
  readonly btNative: BluetoothModule;
  /** What listeners hear when the link ends. */
  readonly EVENTS = { close: 'bt connection closed', error: 'bt connection error' } as const;

  /** Whether commands can be sent. */
  isConnected = false;
  /** The key under which those wait who want to know how the link fares. */
  connectCbId = CONNECTION_OPEN;
  /** Counts the ends of the link, by itself and by our wish: what began before one is over. */
  ends = 0;
  /** Counts how often the link was given up, after which nobody tries it again by himself. */
  leaves = 0;

  private readonly listeners = new ListenerTable();
  /** The line that each channel has begun. */
  private readonly charStrMap: Record<string, string> = {};
  private turn: Promise<unknown> = Promise.resolve();
  private opening?: Promise<unknown>;
  private isOpen = false;
  /** Nobody wants the link that the phone may still be about to open. */
  private isGivenUp = false;
  private tellClosed?: () => void;
  private closed: Promise<void> = Promise.resolve();

  constructor({ connectionObj, btNative }: ConnectionParts) {
    this.address = connectionObj.address;
    this.isBle = connectionObj.isBle;
    this.deviceId = connectionObj.deviceId;
    this.btNative = btNative;
  }

  /**
   * Asks the phone for the link; whoever listened before is forgotten. With a key the link counts as
   * usable only when whoever asks says so, else as soon as it is open.
   */
  connect(key: string | undefined, listener: LinkListener): () => void {
    this.listeners.clear();
    this.isGivenUp = false;
    if (key) this.connectCbId = key;
    const remove = this.attachConnectCb(listener);
    this.btNative.Connect(this.address, this.isBle);
    return remove;
  }

  attachConnectCb(listener: LinkListener): () => void {
    return this.addCb(this.connectCbId, listener);
  }

  /** Registers whoever waits for lines that hold a text. */
  addCb(key: string, listener: LinkListener): () => void {
    return this.listeners.add(key, listener);
  }

  sendCmdWithListener(text: string, key: string, listener: LinkListener): () => void {
    const remove = this.addCb(key, listener);
    this.send(text);
    return remove;
  }

  send(text: string): void {
    this.btNative.SendOverBT(this.address, text);
  }

  sendExtraCommand(command: string, channel: string): void {
    const uuid = channelNamed(channel);
    if (uuid) this.btNative.sendCommandOnExtraChar(this.address, command, uuid, this.isBle);
  }

  subscribeExtraCharacteristics(channel: string): void {
    const uuid = channelNamed(channel);
    if (uuid) this.btNative.subscribeExtraCharacteristics(this.address, uuid, this.isBle);
  }

  unsubscribeExtraCharacteristics(channel: string): void {
    const uuid = channelNamed(channel);
    if (uuid) this.btNative.unsubscribeExtraCharacteristics?.(this.address, uuid, this.isBle);
  }

  /** Commands can be sent from now on. */
  confirm(): void {
    this.isConnected = true;
    linkNeeds.get('onUsable')?.(this.deviceId);
  }

  /** The link is closed when the phone says so. */
  close(): void {
    this.ends++;
    this.isGivenUp = true;
    if (this.isOpen || this.opening) {
      this.closed = new Promise((resolve) => {
        const tell = () => {
          if (this.tellClosed === tell) this.tellClosed = undefined;
          resolve();
        };
        this.tellClosed = tell;
        setTimeout(tell, CLOSING);
      });
    }
    this.btNative.Disconnect(this.address);
    // Of a link that was never open the phone may have nothing to tell.
    if (this.opening && !this.isOpen) this.listeners.triggerAll(undefined, this.EVENTS.close);
  }

  /** Closes the link for good: nothing that still waits for it opens it again. */
  leave(): void {
    this.leaves++;
    this.close();
  }

  startDiscovery(): void {
    this.tell('message', 'Received startDiscovery');
    this.btNative.startDiscovery();
  }

  cancelDiscovery(): void {
    this.tell('message', 'Received cancelDiscovery');
    this.btNative.cancelDiscovery();
  }

  /** Runs one task after the other, since the answers of a board don't say what they answer. */
  inTurn<T>(task: () => Promise<T>): Promise<T> {
    const { ends } = this;
    const turn = this.turn.then(() => {
      if (ends !== this.ends) throw this.EVENTS.close;
      return task();
    });
    this.turn = turn.catch(() => {});
    return turn;
  }

  /** Makes the link usable in some way. Whoever wants that meanwhile gets the same outcome. */
  open<T>(way: () => Promise<T>): Promise<T> {
    const { leaves } = this;
    const begin = () => {
      if (leaves !== this.leaves) throw this.EVENTS.close;
      return way();
    };
    // The end of the link before would else be taken for that of the new one.
    this.opening ??= this.closed.then(begin).finally(() => {
      this.opening = undefined;
    });
    return this.opening as Promise<T>;
  }

  connOnMsg(): void {}

  connOnOpen(): void {
    this.isOpen = true;
    if (this.isGivenUp) {
      this.btNative.Disconnect(this.address);
      return;
    }
    if (this.connectCbId === CONNECTION_OPEN) {
      this.confirm();
      this.listeners.trigger(CONNECTION_OPEN);
    }
    this.tell('open', null);
  }

  connOnData({ data, uuid }: BluetoothEvents['connOnData']): void {
    if (uuid === BT_CHARACTERISTICS.gsm) {
      this.onBtData(data, uuid);
      return;
    }
    const [first = '', ...more] = data.split(/[\r\n]/);
    let line = (this.charStrMap[uuid] ?? '') + first;
    for (const next of more) {
      if (line.trim()) this.onBtData(line.trim(), uuid);
      line = next;
    }
    this.charStrMap[uuid] = line;
  }

  connOnExtraData({ characteristic, data }: BluetoothEvents['connOnExtraData']): void {
    this.tell('extra', data, characteristic);
  }

  connOnSubscription(payload: BluetoothEvents['connOnSubscription']): void {
    this.tell('subscribed', payload, payload.uuid);
  }

  connOnClose(): void {
    this.end();
    this.listeners.triggerAll(undefined, this.EVENTS.close);
    this.tell('closed', null);
  }

  connOnError(payload: BluetoothEvents['connOnError']): void {
    this.end();
    const error = withoutKeys(payload);
    this.listeners.triggerAll(error, this.EVENTS.error);
    this.tell('error', error);
  }

  private end(): void {
    this.isOpen = false;
    this.isConnected = false;
    this.connectCbId = CONNECTION_OPEN;
    // An end that was wished for has been counted.
    if (this.tellClosed) this.tellClosed();
    else this.ends++;
    // Half a line of this link is no beginning for the next one.
    for (const uuid of Object.keys(this.charStrMap)) delete this.charStrMap[uuid];
  }

  private onBtData(line: string, uuid: string): void {
    this.listeners.dispatch(line);
    this.tell('data', line, uuid);
  }

  /** Lets our staff follow what happens here; the key of the tracker is not for them. */
  private tell(state: string, data: unknown, characteristic?: string): void {
    const { deviceId, address } = this;
    const end = { deviceId, address, ...(characteristic && { characteristic }) };
    linkNeeds.get('sendResponse')?.(end, state, withoutKeys(data));
  }
}
