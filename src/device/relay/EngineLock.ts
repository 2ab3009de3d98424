import { EVENT_TYPES } from '../../base/bus';
import { observable } from '../../base/observable';
import { alertDialog, CL, EE, WS } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { checkTarvoDevice, checkTarvoNimbo } from '../../store/trackers';
import { answerOf } from '../boards/answerOf';
import { getProtocols } from '../boards/getProtocols';
import type { Board } from '../boards/types';
import {
  type LockState,
  latestState,
  type SeenLock,
  type ServerLock,
  stateOfServer,
  stateSeen,
} from './rules';

/** After so long nobody waits for a command any more, in ms. */
const LOADER = 7000;
/** Between two attempts to send a command, in ms, and how many follow the first one. */
const RETRY_AFTER = 1000;
const RETRIES = 3;
/** When a command that nobody has confirmed is sent again, and how often. */
const CHECK_AFTER = 2500;
const REPEAT_AFTER = 1500;
const REPEATS = 3;

const { BT_RELAY_COUNT } = REALM_KEY_VALUE_KEYS;

const allSeen = (): SeenLock[] => {
  const seen = Realm.getValueFromKeyValue(BT_RELAY_COUNT);
  return Array.isArray(seen) ? seen : [];
};

/** The engine lock of one vehicle, with the one command that may be under way for it. */
export class EngineLock {
  readonly state;
  /** Whether the user still waits for what a command brings. */
  readonly isBusy = observable(false);
  private loader?: ReturnType<typeof setTimeout>;
  /** What server or tracker said last, without what the user has wished since. */
  private known: LockState;
  /** What the server said last. */
  private server: ServerLock = {};
  private isConfirmed = false;
  private timer?: ReturnType<typeof setTimeout>;
  /** A later command takes the place of an earlier one. */
  private command?: object;

  constructor(readonly did: number) {
    this.known = latestState(this.device ?? {}, this.seen);
    this.state = observable(this.known);
  }

  private get device() {
    return Realm.objectForPrimaryKey('Device', this.did);
  }

  private get seen(): SeenLock | undefined {
    return allSeen().find(({ did }) => did === this.did);
  }

  private learn(state: LockState): void {
    this.known = state;
    this.state.set(state);
  }

  private wait(isBusy: boolean): void {
    clearTimeout(this.loader);
    this.isBusy.set(isBusy);
    if (isBusy) this.loader = setTimeout(() => this.wait(false), LOADER);
  }

  /** The server has sent the tracker's whole record, which is stored by now. */
  onRecord(): void {
    if (!this.device) return;
    const { rls, rlp, rlc } = this.device;
    this.server = { rls, rlp, rlc };
    this.learn(latestState(this.server, this.seen, true));
  }

  /** The server tells of a change. */
  onReport({ rls, rlp, rlc }: ServerLock): void {
    this.server.rlc = rlc ?? this.server.rlc;
    if (rls === undefined || rls === null) return;
    this.server.rls = rls;
    this.learn(stateOfServer({ rls, rlp }));
    this.wait(false);
  }

  onConfirmed(): void {
    this.isConfirmed = true;
    this.wait(false);
  }

  onRefused(): void {
    this.stop();
    this.learn({ ...this.known, pending: 'done' });
  }

  /** Ends what is still to come of the last command. */
  stop(): void {
    clearTimeout(this.timer);
    this.command = undefined;
    this.wait(false);
  }

  /** Locks the engine with 1 and unlocks it with 0: over Bluetooth where a link is open. */
  async set(state: 0 | 1): Promise<void> {
    this.stop();
    this.isConfirmed = false;
    const command = {};
    this.command = command;
    this.wait(true);
    const { device } = this;
    const board = device && checkTarvoDevice(device.vid) ? getProtocols(device) : undefined;
    const btConnected = board?.btInstance.isConnected === true;
    const { relay_lock, relay_unlock } = CL.analyticsEvents.touchable_text;
    CL.logCustom(state ? relay_lock : relay_unlock, { btConnected });
    if (!board || !btConnected) {
      this.send(state);
      return;
    }
    try {
      const isLatest = () => this.command === command;
      const settings = await this.setOverBluetooth(board, state, isLatest);
      this.remember({ did: this.did, ...settings });
      if (!isLatest()) return;
      this.wait(false);
      this.learn(stateSeen({ did: this.did, ...settings }));
      EE.emitEvent(EVENT_TYPES.BT_RELAY_STATUS, this.state.get().isLocked);
    } catch {
      // The tracker may still be reached over the air.
      if (this.command === command) this.send(state);
    }
  }

  private async setOverBluetooth(
    board: Board,
    state: 0 | 1,
    isLatest: () => boolean,
  ): Promise<Omit<SeenLock, 'did'>> {
    const change = async (next: number) => {
      await answerOf((callback) => board.changeRelay(next, callback));
      return answerOf(board.getRelaySettings.bind(board));
    };
    let settings = await change(state);
    const { rls, rlc } = this.server;
    if (isLatest() && typeof rls === 'number' && Number(rlc) > Number(settings.rlyc)) {
      // Somebody has given a later command elsewhere. Without it the tracker stays as it has just said.
      settings = await change(rls).catch(() => settings);
    }
    const [RLYS, RLYC] = [settings.rlys, settings.rlyc];
    // Nothing answers this. What does not go out now is told with the next list of trackers.
    WS.sendJson('bt_relay', { idx: this.did, state: Number(RLYS), count: Number(RLYC) });
    return { RLYS, RLYC };
  }

  private remember(seen: SeenLock): void {
    const others = allSeen().filter(({ did }) => did !== this.did);
    Realm.setKeyValue(BT_RELAY_COUNT, [...others, seen]);
  }

  private send(state: 0 | 1): void {
    const vid = this.device?.vid;
    // The change of a wired tracker is shown once the server reports it.
    if (!checkTarvoDevice(vid)) {
      this.state.set({ ...this.known, pending: state ? 'lock' : 'unlock' });
    }
    const order = () => WS.sendJson('relay', { idx: this.did, state });
    const later = (task: () => void, after: number) => {
      this.timer = setTimeout(task, after);
    };
    const repeat = (count: number) => {
      order();
      if (this.isConfirmed) return;
      if (count === REPEATS) this.warn();
      else later(() => repeat(count + 1), REPEAT_AFTER);
    };
    const check = () => {
      if (!this.isConfirmed && !checkTarvoNimbo(vid)) later(() => repeat(1), REPEAT_AFTER);
    };
    const attempt = (failures: number) => {
      if (order()) later(check, CHECK_AFTER);
      else if (failures < RETRIES) later(() => attempt(failures + 1), RETRY_AFTER);
      else {
        this.wait(false);
        this.state.set(this.known);
        this.warn();
      }
    };
    attempt(0);
  }

  private warn(): void {
    alertDialog({
      title: getLabel('RELAY_ALERT_HEADER'),
      body: { text: getLabel('RELAY_TOAST_1') },
      dismissable: false,
    });
  }
}
