import type { EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { showToast } from '../../host';
import { Realm } from '../../store';
import { EngineLock } from './EngineLock';

/** The engine locks of the user's vehicles, however many sliders show them. */
export class EngineLocks extends Manager<EngineLocks>() {
  protected override readonly events: EventTable = {
    DEVICES: () => {
      for (const lock of this.locks.values()) lock.onRecord();
    },
    RELAY_STATE: ({ did, ...report }) => {
      // A slider that is opened later shows it, too.
      if (Realm.objectForPrimaryKey('Device', did)) this.lockOf(did).onReport(report);
    },
    RELAY_DONE: () => {
      for (const lock of this.locks.values()) lock.onConfirmed();
    },
    RELAY_ERROR: this.onError,
  };
  private readonly locks = new Map<number, EngineLock>();

  override deinit(): void {
    super.deinit();
    for (const lock of this.locks.values()) lock.stop();
  }

  lockOf(did: number): EngineLock {
    const lock = this.locks.get(did) ?? new EngineLock(did);
    this.locks.set(did, lock);
    return lock;
  }

  /** The server doesn't say whose command it has refused. */
  private onError(text: string): void {
    showToast(text);
    for (const lock of this.locks.values()) lock.onRefused();
  }
}
