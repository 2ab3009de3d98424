import {
  EVENT_TYPES,
  type EventTable,
  type StaticDataBundle,
  type SyncRecord,
} from '../../base/bus';
import { Manager } from '../../base/Manager';
import { EE, WS } from '../../base/services';
import { Realm, type StoreKey } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { markTriggered } from '../../store/triggers';
import { PATIENCE_MS } from '../requests/exchange';
import { distribute } from './distribute';
import { ALWAYS_HANDED, STATIC_MEMBERS, staticReceivers } from './staticMembers';

/** True the first time it is asked for a key. */
function isFirstTime(key: StoreKey<boolean>): boolean {
  if (Realm.getValueFromKeyValue(key)) return false;
  Realm.setKeyValue(key, true);
  return true;
}

/** Keeps what changes rarely in the user's account in step with the server. */
export class StaticData extends Manager<StaticData>() {
  protected override readonly events: EventTable = {
    SYNC_TS: this.onSyncTS,
    STATIC_DATA: this.onStaticDataWS,
    WS_ONLINE_STATE: this.onWSReady,
  };

  /** Until then the answer to "fetchData" is awaited, and nothing more is asked. */
  private awaitedUntil = 0;
  /**
   * The server may have changed something that has not come yet. A record of the phone's own change
   * then moves nothing: what lies before the sync point is never asked for again.
   */
  private mayLack = false;
  /** The latest change that the server has told of since it was asked. */
  private announced = 0;
  /** The server has told everything since the start: what is still missing does not exist. */
  private hasHeard = false;

  /** When the server had last changed what the phone holds, or 0 when it has not been told yet. */
  get realmMsyncTS(): number {
    return Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.MSYNC)?.msync ?? 0;
  }

  onSyncTS(record: SyncRecord | null | undefined): void {
    if (!record) return;
    if (record.dontFetch) {
      if (!this.mayLack) this.saveMsyncTS(record);
      return;
    }
    const known = this.realmMsyncTS;
    const { msync: latest = 0 } = record;
    this.announced = Math.max(this.announced, latest);
    const isInStep = known > 0 && latest > 0 && known >= latest;
    if (!isInStep || this.shouldFetchStaticData()) this.fetchStaticData();
    else if (!this.awaitedUntil) this.mayLack = false;
  }

  /** Whether the phone lacks something, although the server has not changed anything. */
  shouldFetchStaticData(): boolean {
    const devices = Realm.objects('Device');
    const hasNone = (rows: { length: number }) => rows.length === 0;
    return (
      (hasNone(devices.filtered('ofwv != null')) &&
        isFirstTime(REALM_KEY_VALUE_KEYS.FETCHED_SDATA_FOR_OFWV)) ||
      (hasNone(Realm.objects('DevWarranties')) &&
        isFirstTime(REALM_KEY_VALUE_KEYS.FETCHED_SDATA_FOR_WARRANTIES)) ||
      hasNone(Realm.objects('UserSettings')) ||
      !hasNone(devices.filtered('dm == null')) ||
      (!this.hasHeard &&
        !hasNone(devices) &&
        hasNone(Realm.objects('DevSubscriptions').filtered('did != null')))
    );
  }

  onStaticDataWS(bundle: StaticDataBundle | null | undefined): void {
    try {
      if (bundle) this.apply(bundle);
    } finally {
      this.awaitedUntil = 0;
    }
    const told = bundle?.msync?.msync;
    if (!told || this.announced <= told) return;
    // It was put together before the latest change. One more that is as old would prove nothing.
    this.announced = 0;
    this.fetchStaticData();
  }

  saveMsyncTS(record: SyncRecord): void {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.MSYNC, record);
  }

  private fetchStaticData(): void {
    this.mayLack = true;
    if (Date.now() < this.awaitedUntil) return;
    if (WS.sendJson('fetchData')) this.awaitedUntil = Date.now() + PATIENCE_MS;
  }

  /** What was on its way is lost, and what others change meanwhile has yet to be told. */
  private onWSReady(isOnline: boolean): void {
    if (!isOnline) this.awaitedUntil = 0;
    this.mayLack = true;
  }

  private apply(bundle: StaticDataBundle): void {
    this.hasHeard = true;
    if (bundle.bikes) markTriggered(REALM_KEY_VALUE_KEYS.FS_FETCH_KEY, 'true');
    const isWhole = distribute(
      'static data',
      bundle,
      STATIC_MEMBERS,
      staticReceivers,
      ALWAYS_HANDED,
    );
    // Without the new sync point the next sync record brings the whole bundle again.
    if (isWhole && bundle.msync) this.saveMsyncTS(bundle.msync);
    if (isWhole) this.mayLack = false;
    EE.emitEvent(EVENT_TYPES.STATIC_DATA_FETCHED);
  }
}
