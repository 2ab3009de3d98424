import { AppState } from 'react-native';
import { onConnectivity } from './connectivity';
import { openSocket } from './openSocket';

/** Time between two pings in ms: while the server is silent, and after it has answered one. */
const IMPATIENT = 5000;
const PATIENT = 30_000;
/** So many ticks without any frame mean that the connection is lost. */
const LAST_SILENT_TICK = 7;
/** How long somebody who waits for the server bears its silence before a ping, and after it, in ms. */
const BEARABLE = 4000;

/**
 * A connection that stays: it pings the server, and opens again after every loss. Mobile networks
 * forget connections without closing them, so only what is heard proves that there still is one.
 */
export abstract class KeptSocket {
  /** The platform's socket, for host jobs that share it. */
  ws?: WebSocket;
  /** Where it leads, as long as somebody wants it. */
  address = '';
  /** Time from a loss until it opens again, in ms. */
  protected retryAfter = 1000;
  /** Without this a silent server may just be one that knows no pings. */
  protected answersPings = false;
  private pingTimer?: ReturnType<typeof setTimeout>;
  private retryTimer?: ReturnType<typeof setTimeout>;
  private silenceTimer?: ReturnType<typeof setTimeout>;
  /** That timer waits for the answer to a ping. */
  private isAsked = false;
  private silentTicks = 0;
  private wasAnswered = false;
  /** When the pings went out that wait for their answers, which come in the same order. */
  protected pingedAt: number[] = [];
  /** The last answer to a ping took longer than is bearable: a slow connection gets more time than others. */
  private wasLate = false;
  /**
   * Silence has ended the connection before this one, and no ping was answered since. Other frames prove
   * nothing: small ones also come in time where a large one takes long.
   */
  private isSlow = false;
  private stopWatching?: () => void;

  protected abstract receive(data: string | ArrayBuffer): void;

  /** Closes the connection until someone opens it anew. */
  dispose(): void {
    this.stopWatching?.();
    this.stopWatching = undefined;
    this.address = '';
    this.close();
  }

  reopen(): void {
    this.close();
    this.retryTimer = setTimeout(() => {
      if (this.address) this.open(this.address);
    }, this.retryAfter);
  }

  protected open(address: string): void {
    this.close();
    this.address = address;
    this.stopWatching ??= this.watch();
    this.silentTicks = 0;
    const socket = openSocket(address);
    socket.binaryType = 'arraybuffer';
    socket.onclose = () => this.reopen();
    socket.onerror = () => this.reopen();
    socket.onmessage = ({ data }) => {
      this.stopWaiting();
      this.receive(data);
    };
    this.ws = socket;
    this.pingAfter(IMPATIENT);
  }

  protected close(): void {
    clearTimeout(this.pingTimer);
    clearTimeout(this.retryTimer);
    this.stopWaiting();
    this.pingedAt = [];
    const socket = this.ws;
    if (!socket) return;
    this.ws = undefined;
    socket.onclose = null;
    socket.onerror = null;
    socket.onmessage = null;
    // Android closes none that is just being opened.
    socket.onopen = () => socket.close();
    socket.close();
  }

  protected get isOpen(): boolean {
    return this.ws?.readyState === WebSocket.OPEN;
  }

  /** Counts a frame as a sign that the server keeps the connection. False when it says no more. */
  protected noteSign(data: string | ArrayBuffer): boolean {
    this.wasAnswered = true;
    this.silentTicks = 0;
    const length = typeof data === 'string' ? data.length : data.byteLength;
    if (length !== 1) return true;
    this.answersPings = true;
    this.isSlow = false;
    const pingedAt = this.pingedAt.shift();
    if (pingedAt !== undefined) this.wasLate = Date.now() - pingedAt > BEARABLE;
    this.pingAfter(PATIENT);
    return false;
  }

  /** To be called while somebody waits for the server: the pings would take a minute to find out. */
  protected waitForSign(): void {
    this.silenceTimer ??= setTimeout(() => this.demandSign(), BEARABLE);
  }

  /** For whoever can't wait: pings at once. Asking again does not put off the end of a dead connection. */
  protected demandSign(): void {
    if (this.isAsked || !this.ws) return;
    this.stopWaiting();
    this.isAsked = true;
    this.ping();
    const patience = this.wasLate ? 2 * BEARABLE : BEARABLE;
    this.silenceTimer = setTimeout(() => {
      this.stopWaiting();
      // Over a slow network the next connection would not answer in time, either.
      if (!this.answersPings || this.isSlow) return;
      this.isSlow = true;
      this.reopen();
    }, patience);
  }

  private stopWaiting(): void {
    clearTimeout(this.silenceTimer);
    this.silenceTimer = undefined;
    this.isAsked = false;
  }

  protected ping(): void {
    if (!this.isOpen) return;
    this.ws?.send('p');
    this.pingedAt.push(Date.now());
    this.wasAnswered = false;
  }

  private pingAfter(interval: number): void {
    clearTimeout(this.pingTimer);
    this.pingTimer = setTimeout(() => {
      this.silentTicks += 1;
      const isSilent = this.silentTicks >= LAST_SILENT_TICK;
      if (isSilent && (this.answersPings || !this.isOpen)) return this.reopen();
      this.pingAfter(this.wasAnswered ? interval : isSilent ? PATIENT : IMPATIENT);
      this.ping();
    }, interval);
  }

  /** What was open over the old network, or before the phone slept, may be open no more. */
  private watch(): () => void {
    const stopConnectivity = onConnectivity(() => this.reopen());
    const front = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      // What has waited since before the phone slept proves nothing.
      this.stopWaiting();
      this.pingedAt = [];
      this.demandSign();
    });
    return () => {
      stopConnectivity();
      front.remove();
    };
  }
}
