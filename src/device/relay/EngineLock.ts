import { EVENT_TYPES } from '../../base/bus';
import { type Observable, observable } from '../../base/observable';
import { alertDialog, CL, EE, WS } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { trackerIn } from '../../store/trackers';
import { getProtocols } from '../boards/getProtocols';
import type { Board, RelayState } from '../boards/types';
import { readLock, switchLock } from './boardLock';
import { deliver } from './deliver';
import {
  type LockEvent,
  type LockState,
  openAfter,
  openAgainst,
  type SeenLock,
  type ServerLock,
  stateAfter,
  UNKNOWN,
} from './rules';
import { rememberLock, seenLocks } from './seenLocks';

/** After so long nobody waits for a command any more, in ms. */
const LOADER = 7000;

/** The engine lock of one vehicle, with the one command that may be under way for it. */
export class EngineLock {
  readonly state: Observable<LockState>;
  /** Whether the user still waits for what a command brings. */
  readonly isBusy = observable(false);
  private loader?: ReturnType<typeof setTimeout>;
  private stopSending?: () => void;
  /** A later command takes the place of an earlier one. */
  private command?: object;
  /** The connection over which the last order went out; unknown after a restart. */
  private sentOver?: WebSocket;

  constructor(
    readonly did: number,
    /** Sends an order to the server, and answers whether it went out. */
    private readonly order: (locks: boolean) => boolean,
  ) {
    const { server, seen } = this;
    this.state = observable(stateAfter(UNKNOWN, { is: 'stored', server, seen }));
  }

  private get device() {
    return Realm.objectForPrimaryKey('Device', this.did);
  }

  private get server(): ServerLock {
    const { rls, rlp, rlc } = this.device ?? {};
    return { rls, rlp, rlc };
  }

  private get seen(): SeenLock | undefined {
    return seenLocks().find(({ did }) => did === this.did);
  }

  private remember(news: Omit<SeenLock, 'did'>): SeenLock {
    return rememberLock(this.did, news);
  }

  private take(event: LockEvent): void {
    this.state.set(stateAfter(this.state.get(), event));
  }

  private wait(isBusy: boolean): void {
    clearTimeout(this.loader);
    this.isBusy.set(isBusy);
    if (isBusy) this.loader = setTimeout(() => this.wait(false), LOADER);
  }

  /** The connection was lost before the server had told of the last order. */
  private get isCutOff(): boolean {
    return !!this.seen?.sent?.length && this.sentOver !== WS.ws;
  }

  /** Whether the server may lack an order, or something that was done over Bluetooth. */
  get isUntold(): boolean {
    const { device, seen } = this;
    if (!device) return false;
    return this.isCutOff || !!seen?.corrects || Number(seen?.RLYC) > (device.rlc ?? Infinity);
  }

  /** The server has sent the tracker's whole record, which is stored by now. */
  onRecord(): void {
    if (!this.device) return;
    const { isCutOff, sentOver } = this;
    // What the server does not tell now it has never got.
    if (isCutOff) this.remember({ sent: undefined });
    this.hear('listed');
    this.correct();
    if (!isCutOff || !sentOver || this.state.get().own?.isConfirmed !== false) return;
    // Of such a tracker no silence has told the user that the order is lost.
    if (trackerIn(this.device.vid).isSlow) this.giveUp();
  }

  /** The server has told of a change, which is stored by now. */
  onReport(): void {
    this.hear('reported');
    this.wait(false);
  }

  private hear(is: 'listed' | 'reported'): void {
    const { server, seen } = this;
    if (seen?.corrects || seen?.sent) this.remember(openAfter(seen, server));
    this.take({ is, server, seen: this.seen });
    if (this.seen?.isUnsure && !this.state.get().isUnsure) this.remember({ isUnsure: undefined });
  }

  onConfirmed(): void {
    this.take({ is: 'confirmed' });
    this.wait(false);
  }

  onRefused(): void {
    this.stop();
    const { sent } = this.seen ?? {};
    if (sent) this.remember({ sent: sent.slice(0, -1) });
    this.take({ is: 'refused', seen: this.seen });
    if (this.seen?.corrects) {
      this.remember({ corrects: undefined });
      this.hear('listed');
    }
    const { device } = this;
    if (!device?.rlp) return;
    const { isLocked, ordered } = this.state.get();
    Realm.write(() => {
      device.rls = (ordered ?? isLocked) ? 1 : 0;
      device.rlp = ordered !== undefined;
    });
  }

  /** Ends what is still to come of the last command. */
  stop(): void {
    this.stopSending?.();
    this.command = undefined;
    this.wait(false);
  }

  /** Locks or unlocks the engine: over Bluetooth where a link is open. */
  async set(locks: boolean): Promise<void> {
    this.stop();
    const command = {};
    this.command = command;
    this.wait(true);
    const { device } = this;
    const board = device && trackerIn(device.vid).hasBluetooth ? getProtocols(device) : undefined;
    const btConnected = board?.btInstance.isConnected === true;
    const { relay_lock, relay_unlock } = CL.analyticsEvents.touchable_text;
    CL.logCustom(locks ? relay_lock : relay_unlock, { btConnected });
    if (!board || !btConnected) {
      this.send(locks);
      return;
    }
    const isLatest = () => this.command === command;
    try {
      await this.switchOver(board, locks, isLatest);
    } catch {
      this.remember({ isUnsure: true });
      this.take({ is: 'lost' });
      // The tracker may still be reached over the air.
      if (isLatest()) this.send(locks);
      this.onLink();
    }
  }

  private async switchOver(board: Board, locks: boolean, isLatest: () => boolean): Promise<void> {
    let relay = await switchLock(board, locks);
    const { rls, rlp, rlc } = this.server;
    if (isLatest() && !rlp && relay.rlyc && Number(rlc) > Number(relay.rlyc)) {
      // Somebody has given a later command elsewhere. Without it the tracker stays as it has just said.
      relay = await switchLock(board, rls === 1).catch(() => relay);
    }
    if (!isLatest()) {
      this.learn(relay, 'read');
      return;
    }
    const { server } = this;
    const open = openAgainst(this.state.get(), Number(relay.rlys) === 1, server, this.seen?.sent);
    const isSettled = relay.isKept && !!relay.rlyc;
    this.remember({ corrects: open ?? (isSettled ? undefined : server) });
    this.learn(relay, 'switched');
    this.correct();
    this.wait(false);
    EE.emitEvent(EVENT_TYPES.BT_RELAY_STATUS, this.state.get().isLocked);
  }

  /** The tracker itself has told how it is. */
  private learn({ rlys, rlyc }: RelayState, is: 'read' | 'switched'): void {
    // Without its count it has made at least as many changes as anybody knows of.
    const known = Math.max(Number(this.seen?.RLYC ?? 0), this.server.rlc ?? 0);
    const seen = this.remember({ RLYS: rlys, RLYC: rlyc || known, isUnsure: undefined });
    // Nothing answers this. What does not go out now is told with the next list of trackers.
    if (rlyc) {
      WS.sendJson('bt_relay', { idx: this.did, state: Number(rlys), count: Number(rlyc) });
    }
    this.take({ is, seen });
  }

  /** Over a link a tracker can tell what it could not when it was switched last. */
  async onLink(): Promise<void> {
    const { device, seen } = this;
    if (!device || !(seen?.isUnsure || seen?.corrects || seen?.sent?.length)) return;
    const board = getProtocols(device);
    if (!board?.btInstance.isConnected) return;
    try {
      this.learn(await readLock(board), 'read');
    } catch {
      // It is asked again with the next link.
    }
  }

  /** Takes back what the server still wants of a tracker that was switched otherwise meanwhile. */
  private correct(): void {
    const { seen } = this;
    if (seen?.corrects) this.sendOut(Number(seen.RLYS) === 1);
  }

  /** Sends an order, which may be carried out from then on, whatever is heard of it. */
  private sendOut(locks: boolean): boolean {
    if (!this.order(locks)) return false;
    this.sentOver = WS.ws;
    const sent = this.seen?.sent ?? [];
    if (sent.at(-1) !== locks) this.remember({ sent: [...sent, locks] });
    return true;
  }

  private send(locks: boolean): void {
    const { sleeps, isSlow } = trackerIn(this.device?.vid);
    // The change of a tracker that is awake is shown once the server reports it.
    this.take({ is: 'ordered', locks, isShown: !!sleeps });
    this.stopSending = deliver({
      send: () => {
        const isOut = this.sendOut(locks);
        if (isOut && this.seen?.corrects) this.remember({ corrects: undefined });
        return isOut;
      },
      isAnswered: () => this.state.get().own?.isConfirmed !== false,
      isPatient: !!isSlow,
      onFailure: (wasSent) => (wasSent ? this.doubt() : this.giveUp()),
    });
  }

  /** The last order has gone out, but nobody answers. */
  private doubt(): void {
    this.take({ is: 'unanswered', seen: this.seen });
    this.warn();
  }

  /** The server has never got the last order. */
  private giveUp(): void {
    this.stopSending?.();
    this.wait(false);
    this.take({ is: 'refused', seen: this.seen });
    this.warn();
  }

  private warn(): void {
    const { sent, isUnsure } = this.seen ?? {};
    const mayHappen = isUnsure || !!sent?.length;
    alertDialog({
      title: getLabel(mayHappen ? 'RELAY_ALERT_HEADER' : 'RELAY_NOT_SENT'),
      body: { text: getLabel(mayHappen ? 'RELAY_TOAST_1' : 'RELAY_NOT_SENT_TEXT') },
      dismissable: false,
      canWait: true,
    });
  }
}
