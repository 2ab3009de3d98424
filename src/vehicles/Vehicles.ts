import { EVENT_TYPES, type EventPayloads, type EventTable, type ServerRecord } from '../base/bus';
import { Manager } from '../base/Manager';
import { EE, WS } from '../base/services';
import { showToast } from '../host';
import { didWork } from '../net';
import { saveIntoFallPref } from '../platform';
import { getLabel, Realm, type Rows, syncRows, type Values } from '../store';
import { REALM_KEY_VALUE_KEYS, vehConventions } from '../store/constants';
import { ownVehicles, selectedVehicle } from '../store/selected';
import { hasTriggered } from '../store/triggers';
import { Common } from '../users';
import { changePhoto, notePhotos, tellOfPhotos } from './look/photo';
import { saveMarker, takeLooks } from './look/saveMarker';
import { vehicleNeeds } from './needs';
import * as api from './vehicle/api';
import { storeVehicles } from './vehicle/received';
import { StreetLookup } from './vehicle/StreetLookup';
import { removeSharedView } from './vehicle/sharedViews';

/** An alert about a parked vehicle is of use for so many seconds. */
const BREACH_IS_FRESH = 30;

/** The user's vehicles, and the one that is selected. */
export class Vehicles extends Manager<Vehicles>() {
  protected override readonly events: EventTable = {
    BIKES_WS: this.saveVehicle,
    WS_ONLINE_STATE: this.onWSReady,
    NO_VEH_INSERT_RES: this.onNoVehRes,
    PUBLIC_VEH_INSERT_RES: this.onPubVehRes,
    PERFORM_KEY_MIGRATION: this.setPkMigrationKey,
    SAFE_PARKING_ALERT: this.safeParkingAlert,
    UPDATE_MWC: saveMarker,
    // The server tells where photos are after it has told of the vehicles.
    STATIC_DATA_FETCHED: () => notePhotos(this.vehicles),
    // A vehicle, or its tracker, has come or gone.
    CHANGE_FETCHED_ONCE_STATE: this.fetchSelectedVehicle,
  };

  /** Set once the server has sent a list of vehicles. */
  readonly FS_FETCH_KEY = REALM_KEY_VALUE_KEYS.FS_FETCH_KEY;

  /** Live rows, without public transport. */
  readonly vehicles: Rows<'Bikes'> = ownVehicles();
  /**
   * A copy of the selected vehicle for whoever begins with it and goes on by itself; others ask
   * `selectedVehicle`. It follows the store, but while no vehicle is selected the last one stays.
   */
  selVeh: Values<'Bikes'> | null = null;

  simPlanDetails: NonNullable<api.SimPlans['plan']> = {};
  simWarrantyComboDetails: NonNullable<api.SimPlans['offer']> = {};

  /** What is asked for just now, and when that ends. */
  private simPlans?: { about: string; end: Promise<void> };

  private readonly streets = new StreetLookup();
  private stopFollowing?: () => void;

  override init(): void {
    super.init();
    const follow = () => {
      const vehicle = selectedVehicle() ?? Realm.objectForPrimaryKey('Bikes', this.selVeh?.idx);
      this.selVeh = vehicle?.toJSON() ?? this.selVeh;
    };
    follow();
    this.stopFollowing = Realm.onCommit((tables) => {
      if (tables.has('Bikes') || tables.has('User')) follow();
    });
    this.fetchSelectedVehicle();
    if (this.vehicles.length > 0) this.saveVehiclesInFallPref();
  }

  override deinit(): void {
    super.deinit();
    this.stopFollowing?.();
    this.simPlans = undefined;
    this.selVeh = null;
  }

  /** Has whoever shows the selected vehicle read it anew, and fetches what belongs to it. */
  fetchSelectedVehicle(): void {
    notePhotos(this.vehicles);
    const selected = selectedVehicle()?.toJSON();
    if (!selected) return;
    this.fetchSimPlanAndSimWarrantyComboDetails(selected);
    EE.emitEvent(EVENT_TYPES.REFRESH_BIKES, true);
  }

  /** Takes the server's whole list: vehicles and trackers that it lacks are gone. */
  saveVehicle(records: readonly ServerRecord[]): void {
    const trackers = storeVehicles(records);
    takeLooks(this.vehicles);
    this.saveVehiclesInFallPref();
    Common.instance.devices.saveInRealm(trackers);
    this.fetchSelectedVehicle();
    EE.emitEvent(EVENT_TYPES.REM_FUEL_UPDATED);
    EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
    EE.emitEvent(EVENT_TYPES.ODO_CHANGED);
  }

  /** The phone names the vehicle when it reports a fall by itself. */
  saveVehiclesInFallPref(): void {
    const named = this.vehicles.map(({ idx, reg, vmk, mo }) => {
      return { idx, reg, nm: `${vmk ?? ''} ${mo ?? ''}` };
    });
    saveIntoFallPref('VEH', named);
  }

  getVehiclesByIdOrMakeId(vid?: number, mk?: number, md?: number): Rows<'Bikes'> | undefined {
    const vehicles = Realm.objects('Bikes');
    if (vid) return vehicles.filtered('idx == $0', vid);
    return mk && md ? vehicles.filtered('mk == $0 && md == $1', mk, md) : undefined;
  }

  /** Several ask at a start; those who ask for the same wait for one answer. */
  fetchSimPlanAndSimWarrantyComboDetails({ idx, hwtyp }: Values<'Bikes'>): Promise<void> {
    const about = `${idx} ${hwtyp}`;
    if (this.simPlans?.about === about) return this.simPlans.end;
    const simPlans = { about, end: this.takeSimPlans(idx, hwtyp) };
    this.simPlans = simPlans;
    return simPlans.end.finally(() => {
      if (this.simPlans === simPlans) this.simPlans = undefined;
    });
  }

  private async takeSimPlans(idx: number, hwtyp: number | null): Promise<void> {
    const { ok, data } = await api.fetchSimPlans(idx, hwtyp);
    // Meanwhile the user may have selected another vehicle.
    if (!ok || !data || this.selVeh?.idx !== idx) return;
    this.simPlanDetails = data.plan ?? {};
    this.simWarrantyComboDetails = data.offer ?? {};
  }

  async enableRelayFeature(vid: number): Promise<boolean> {
    const isOn = didWork(await api.switchRelayOn(vid));
    if (isOn) showToast(getLabel('RELAY_ENABLED'));
    return isOn;
  }

  private onWSReady(isOnline: boolean): void {
    if (!isOnline) return;
    tellOfPhotos(this.vehicles);
    if (!hasTriggered(this.FS_FETCH_KEY)) WS.sendJson('fetchData');
    const { publicTransport } = vehConventions;
    const hasPublicTransport = Realm.objects('Bikes').filtered('typ == $0', publicTransport).length;
    if (!hasPublicTransport) WS.sendJson('insertPubVehicle');
  }

  private onNoVehRes(record: ServerRecord): void {
    this.saveVehicle([record]);
  }

  private onPubVehRes(record: ServerRecord): void {
    syncRows('Bikes', [record], { context: 'public transport' });
  }

  /** On the phone's next chance it mends what it has recorded for this vehicle. */
  private setPkMigrationKey(record: { vid: number }): void {
    const known = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.PERFORM_MIGRATION) ?? [];
    if (known.some(({ vid }) => vid === record.vid)) return;
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.PERFORM_MIGRATION, [...known, record]);
  }

  private safeParkingAlert(breach: EventPayloads['SAFE_PARKING_ALERT'][0]): void {
    const age = Date.now() / 1000 - breach.ts;
    if (!this.selVeh || age >= BREACH_IS_FRESH) return;
    vehicleNeeds.get('openSafeParkingAlert')?.({ ...breach, timerTs: BREACH_IS_FRESH - age });
  }

  readonly getAddressForCoordinates = this.streets.find;
  readonly getHomeVehVideos = api.fetchHomeVideos;
  readonly updateVehicleImage = changePhoto;
  readonly deleteShared = removeSharedView;
}
