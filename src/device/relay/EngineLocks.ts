import type { EventTable, PayloadOf } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { WS } from '../../base/services';
import { showToast } from '../../host';
import { Realm } from '../../store';
import { EngineLock } from './EngineLock';
import { seenLocks } from './seenLocks';

/** The engine locks of the user's vehicles, however many sliders show them. */
export class EngineLocks extends Manager<EngineLocks>() {
  protected override readonly events: EventTable = {
    DEVICES: () => {
      for (const lock of this.locks.values()) lock.onRecord();
    },
    RELAY_STATE: this.onReport,
    RELAY_DONE: () => this.lastOrdered?.onConfirmed(),
    RELAY_ERROR: (text) => {
      showToast(text);
      this.lastOrdered?.onRefused();
    },
    WS_ONLINE_STATE: this.onConnection,
  };
  private readonly locks = new Map<number, EngineLock>();
  /** The server answers an order without saying whose; so it is taken for the last one's. */
  private lastOrdered?: EngineLock;

  override deinit(): void {
    super.deinit();
    for (const lock of this.locks.values()) lock.stop();
  }

  lockOf(did: number): EngineLock {
    const known = this.locks.get(did);
    if (known) return known;
    const lock: EngineLock = new EngineLock(did, (locks) => {
      // What goes into a connection without a signal may arrive when the vehicle is on the road.
      const isOut = WS.isHeard() && WS.sendJson('relay', { idx: did, state: locks ? 1 : 0 });
      if (isOut) this.lastOrdered = lock;
      return isOut;
    });
    this.locks.set(did, lock);
    return lock;
  }

  /** A link to the tracker can be used from now on. */
  onLink(did: number): void {
    this.lockOf(did).onLink();
  }

  private onReport({ did, rls, rlp = false, rlc }: PayloadOf<'rly'>[0]): void {
    const device = Realm.objectForPrimaryKey('Device', did);
    if (!device) return;
    // It knows how the engine was until now.
    const lock = this.lockOf(did);
    Realm.write(() => {
      if (rlc !== undefined) device.rlc = rlc;
      if (rls !== undefined) Object.assign(device, { rls, rlp });
    });
    if (rls !== undefined) lock.onReport();
  }

  /** Only the server's list of trackers tells what it still lacks. */
  private onConnection(isOnline: boolean): void {
    if (!isOnline) return;
    const isUntold = seenLocks().some(({ did }) => this.lockOf(did).isUntold);
    if (isUntold) WS.sendJson('fetchData');
  }
}
