import { EVENT_TYPES } from '../../base/bus';
import { type Observable, observable } from '../../base/observable';
import { alertDialog, CL, EE, WS } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { trackerIn } from '../../store/trackers';
import { getProtocols } from '../boards/getProtocols';
import type { Board, RelayState } from '../boards/types';
import { isTimely } from '../isTimely';
import { readLock, switchLock } from './boardLock';
import { deliver } from './deliver';
import {
  type LockEvent,
  type LockState,
  mayTurn,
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

/** What the user has asked for, and when. */
interface Wish {
  readonly locks: boolean;
  readonly at: number;
}

/** The engine lock of one vehicle, with the one command that may be under way for it. */
export class EngineLock {
  readonly state: Observable<LockState>;
  /** Whether an order may still be carried out that nobody has told of. */
  readonly isOpen = observable(false);
  /** Whether the user still waits for what a command brings. */
  readonly isBusy = observable(false);
  private loader?: ReturnType<typeof setTimeout>;
  private stopSending?: () => void;
  /** The command that counts: a later one takes its place, and a restart forgets it. */
  private wish?: Wish;

  constructor(
    readonly did: number,
    /** Sends an order to the server, and answers whether it went out. */
    private readonly order: (locks: boolean) => boolean,
  ) {
    const { server, seen } = this;
    this.state = observable(stateAfter(UNKNOWN, { is: 'stored', server, seen }));
    this.checkOpen();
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
    const seen = rememberLock(this.did, news);
    this.checkOpen();
    return seen;
  }

  private checkOpen(): void {
    this.isOpen.set(mayTurn(this.seen, this.state.get().isLocked));
  }

  private take(event: LockEvent): void {
    this.state.set(stateAfter(this.state.get(), event));
    this.checkOpen();
  }

  private wait(isBusy: boolean): void {
    clearTimeout(this.loader);
    this.isBusy.set(isBusy);
    if (isBusy) this.loader = setTimeout(() => this.wait(false), LOADER);
  }

  /** Whether the server may lack an order, or something that was done over Bluetooth. */
  get isUntold(): boolean {
    const { device, seen } = this;
    if (!device) return false;
    const isOpen = !!seen?.corrects || !!seen?.sent?.length;
    return isOpen || Number(seen?.RLYC) > (device.rlc ?? Infinity);
  }

  /** The server has sent the tracker's whole record, which is stored by now. */
  onRecord(): void {
    if (!this.device) return;
    const isWaiting = () => this.state.get().ordered !== undefined;
    const hasWaited = isWaiting();
    this.hear('listed');
    if (this.mayOrder(Number(this.seen?.RLYS) === 1)) this.correct();
    const isLost = hasWaited && !isWaiting() && this.isOpen.get();
    // For such a tracker nothing else repeats an order, or tells the user that it may be lost.
    if (!isLost || !trackerIn(this.device.vid).isSlow) return;
    const { own } = this.state.get();
    if (own?.isConfirmed === false && this.mayOrder(own.locks)) this.send(own.locks);
    else this.warn();
  }

  /** The server has told of a change, which is stored by now. */
  onReport(): void {
    this.hear('reported');
    this.wait(false);
  }

  private hear(is: 'listed' | 'reported'): void {
    const { server, seen } = this;
    if (seen?.corrects || seen?.sent) {
      this.remember(openAfter(seen, this.state.get(), { is, server }));
    }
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
    this.take({ is: 'refused' });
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
    this.wish = undefined;
    this.wait(false);
  }

  /** Locks or unlocks the engine: over Bluetooth where a link is open. */
  async set(locks: boolean): Promise<void> {
    this.stop();
    const wish = { locks, at: Date.now() };
    this.wish = wish;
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
    try {
      await this.switchOver(board, wish);
    } catch {
      this.remember({ isUnsure: true });
      this.take({ is: 'lost' });
      // The tracker may still be reached over the air.
      if (this.wish === wish) this.send(locks);
      this.onLink();
    }
  }

  private async switchOver(board: Board, wish: Wish): Promise<void> {
    const isLatest = () => this.wish === wish;
    let relay = await switchLock(board, wish.locks);
    const { rls, rlp, rlc } = this.server;
    const isOlder = !rlp && !!relay.rlyc && Number(rlc) > Number(relay.rlyc);
    if (isOlder && isLatest() && isTimely(wish.at)) {
      // Somebody has given a later command elsewhere. Without it the tracker stays as it has just said.
      relay = await switchLock(board, rls === 1).catch(() => relay);
    }
    if (!isLatest()) {
      this.learn(relay, 'read');
      return;
    }
    const { server } = this;
    const open = openAgainst(Number(relay.rlys) === 1, server, this.seen?.sent);
    this.remember({ corrects: open ?? (relay.isKept ? undefined : server) });
    this.learn(relay, 'switched');
    this.correct();
    this.wait(false);
    EE.emitEvent(EVENT_TYPES.BT_RELAY_STATUS, this.state.get().isLocked);
  }

  /** The tracker itself has told how it is. */
  private learn({ rlys, rlyc }: RelayState, is: 'read' | 'switched'): void {
    const { isLocked, count } = this.state.get();
    // Without its count it has made at least as many changes as anybody knows of, and this one.
    const hasTurned = (Number(rlys) === 1) !== isLocked;
    const known = Math.max(count, Number(this.seen?.RLYC ?? 0));
    const least = Math.max(known + Number(hasTurned), this.server.rlc ?? 0);
    const seen = this.remember({ RLYS: rlys, RLYC: rlyc || least, isUnsure: undefined });
    // Nothing answers this. What does not go out now is told with the next list of trackers.
    WS.sendJson('bt_relay', { idx: this.did, state: Number(rlys), count: Number(seen.RLYC) });
    this.take({ is, seen });
  }

  /** Over a link a tracker can tell what it could not when it was switched last. */
  async onLink(): Promise<void> {
    const { device, seen } = this;
    const isCounted = typeof seen?.RLYC !== 'number';
    const isOpen = seen?.isUnsure || seen?.corrects || seen?.sent?.length;
    if (!device || (isCounted && !isOpen)) return;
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
    if (!seen?.corrects) return;
    const isDone = () => !this.seen?.corrects;
    // Later only a fresh list can say whether it is still wanted.
    const at = Date.now();
    this.stopSending?.();
    this.stopSending = deliver({
      send: () => isDone() || (isTimely(at) && this.sendOut(Number(seen.RLYS) === 1)),
      isAnswered: isDone,
      isPatient: false,
      onFailure: () => {
        if (this.isOpen.get()) this.warn();
      },
    });
  }

  /**
   * Whether an order may leave the phone: only just after the user has wished it, or the engine would lock on
   * the road, and a parked vehicle unlock. Only a lock that was undone beside the vehicle is taken back later.
   */
  private mayOrder(locks: boolean): boolean {
    const { wish, seen } = this;
    if (wish?.locks === locks && isTimely(wish.at)) return true;
    if (locks || wish?.locks) return false;
    return !!seen?.corrects && !seen.isUnsure && Number(seen.RLYS) === 0;
  }

  /** The only way out for orders. One that is out may be carried out, whatever is heard of it. */
  private sendOut(locks: boolean): boolean {
    if (!this.mayOrder(locks) || !this.order(locks)) return false;
    const sent = this.seen?.sent ?? [];
    if (sent.at(-1) !== locks) this.remember({ sent: [...sent, locks] });
    return true;
  }

  private send(locks: boolean): void {
    this.stopSending?.();
    const { sleeps, isSlow } = trackerIn(this.device?.vid);
    // The change of a tracker that is awake is shown once the server reports it.
    this.take({ is: 'ordered', locks, isShown: !!sleeps });
    const isAnswered = () => this.state.get().own?.isConfirmed !== false;
    this.stopSending = deliver({
      send: () => {
        const isOut = this.sendOut(locks);
        if (isOut && this.seen?.corrects) this.remember({ corrects: undefined });
        // What may still leave the phone must not look as if it was over.
        if (!isOut && !isAnswered()) this.wait(true);
        return isOut;
      },
      isAnswered,
      isPatient: !!isSlow,
      onFailure: (wasSent) => (wasSent ? this.warn() : this.giveUp()),
    });
  }

  /** The last order has never left the phone. */
  private giveUp(): void {
    this.take({ is: 'refused' });
    this.warn();
  }

  private warn(): void {
    this.wait(false);
    const { sent, isUnsure, corrects } = this.seen ?? {};
    const mayHappen = isUnsure || !!corrects || !!sent?.length;
    alertDialog({
      title: getLabel(mayHappen ? 'RELAY_ALERT_HEADER' : 'RELAY_NOT_SENT'),
      body: { text: getLabel(mayHappen ? 'RELAY_TOAST_1' : 'RELAY_NOT_SENT_TEXT') },
      dismissable: false,
      canWait: true,
    });
  }
}
