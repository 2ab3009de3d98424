import { CL } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { onConnectivity, openSocket } from '../../host';
import { forLog } from '../../log';
import type { Action } from './toBus';

/** Time between two pings in ms: while the server is silent, and after it has answered one. */
const IMPATIENT = 5000;
const PATIENT = 30_000;
/** So many ticks without any frame mean that the connection is lost. */
const LAST_SILENT_TICK = 7;
const RETRY_AFTER = 1000;

/** An action with its data, or the answer to a request with its number. */
export interface Frame {
  a?: unknown;
  d?: unknown;
  r?: unknown;
}

/** A binary frame as text, one character for each byte; none when that cannot be. */
function textOf(frame: ArrayBuffer): string | undefined {
  let text = '';
  for (const byte of new Uint8Array(frame)) {
    if (byte >= 0x80) return undefined;
    text += String.fromCharCode(byte);
  }
  return text;
}

/**
 * A connection that stays: it pings the server, and opens again one second after every loss. The
 * server begins with "ready"; what it says before that does not count.
 */
export abstract class Connection {
  /** The platform's socket, for host jobs that share it. */
  ws?: WebSocket;
  /** Names the connection in the log. */
  protected abstract readonly name: string;
  protected abstract readonly actions: Readonly<Record<string, Action>>;
  private address = '';
  private pingTimer?: ReturnType<typeof setTimeout>;
  private retryTimer?: ReturnType<typeof setTimeout>;
  private silentTicks = 0;
  private wasAnswered = false;

  constructor() {
    onConnectivity(() => {
      if (this.address) this.reopen();
    });
  }

  protected abstract onReady(): void;

  /** Closes the connection until someone opens it anew. */
  dispose(): void {
    this.address = '';
    this.close();
  }

  protected open(address: string): void {
    this.close();
    this.address = address;
    this.silentTicks = 0;
    const socket = openSocket(address);
    socket.binaryType = 'arraybuffer';
    socket.onclose = () => this.reopen();
    socket.onerror = () => this.reopen();
    socket.onmessage = ({ data }) => this.receiveFirst(data);
    this.ws = socket;
    this.pingAfter(IMPATIENT);
  }

  protected close(): void {
    clearTimeout(this.pingTimer);
    clearTimeout(this.retryTimer);
    const socket = this.ws;
    if (!socket) return;
    this.ws = undefined;
    socket.onclose = null;
    socket.onerror = null;
    socket.onmessage = null;
    socket.close();
  }

  protected reopen(): void {
    this.close();
    this.retryTimer = setTimeout(() => {
      if (this.address) this.open(this.address);
    }, RETRY_AFTER);
  }

  protected get isOpen(): boolean {
    return this.ws?.readyState === WebSocket.OPEN;
  }

  /** False when the connection is not open; then nothing was sent. */
  protected send(frame: Frame): boolean {
    if (!this.isOpen) return false;
    this.ws?.send(JSON.stringify(frame));
    return true;
  }

  private pingAfter(interval: number): void {
    clearTimeout(this.pingTimer);
    this.pingTimer = setTimeout(() => {
      this.silentTicks += 1;
      if (this.silentTicks === LAST_SILENT_TICK) return this.reopen();
      this.pingAfter(this.wasAnswered ? interval : IMPATIENT);
      if (!this.isOpen) return;
      this.ws?.send('p');
      this.wasAnswered = false;
    }, interval);
  }

  private receiveFirst(data: unknown): void {
    let frame: unknown;
    try {
      frame = JSON.parse(data as string);
    } catch {
      return;
    }
    if (isRecord(frame)) this.receiveFirstFrame(frame);
  }

  protected receiveFirstFrame({ a }: Frame): void {
    if (a !== 'ready' || !this.ws) return;
    this.ws.onmessage = ({ data }) => this.receive(data);
    this.onReady();
  }

  protected receive(data: string | ArrayBuffer): void {
    this.wasAnswered = true;
    this.silentTicks = 0;
    const text = typeof data === 'string' ? data : textOf(data);
    if (text === undefined) {
      const error = new Error('this string seems to contain (still encoded) multibytes');
      CL.logException(`${this.name} refused a binary frame`, error);
      return;
    }
    if (text.length === 1) this.pingAfter(PATIENT);
    else this.receiveText(text);
  }

  protected receiveText(text: string): void {
    let frame: unknown;
    try {
      frame = JSON.parse(text);
    } catch (error) {
      CL.logException(`${this.name} onString json parse failed, msg: ${forLog(text)}`, error);
      return;
    }
    if (isRecord(frame) && this.receiveFrame(frame)) return;
    CL.logCrashMessage(`${this.name} refused a frame: ${forLog(text)}`);
  }

  /** False when the data are not what the action promises; an unknown action is ignored. */
  protected receiveFrame({ a, d }: Frame): boolean {
    const isKnown = typeof a === 'string' && Object.hasOwn(this.actions, a);
    return isKnown ? this.actions[a]!(d) : true;
  }
}
