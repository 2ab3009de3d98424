import type { EventTable, PhoneLocation, VehicleMarkerChange, VehiclePing } from '../../base/bus';
import type { Position } from '../../base/geo';
import { alertDialog, CL, RDH } from '../../base/services';
import { showLMAlert } from '../../platform';
import { TimelineHelper } from '../../rides';
import { getLabel, Realm } from '../../store';
import type { ThemePalette } from '../../ui/theme';
import { Vehicles } from '../../vehicles';
import { CAMERA, type MapOperations } from '../map';
import {
  idOf,
  isOwn,
  type MapVehicle,
  nameOf,
  ownVehicle,
  registrationOf,
  type SharedVehicle,
} from '../mapVehicle';
import { fenceWith, plotFences } from './fences';
import { LiveCamera } from './LiveCamera';
import { Phone } from './Phone';
import { follow, keepPosition, lastSeenOf, sharedVehicles } from './sharedVehicles';
import { VehicleMarkers } from './VehicleMarkers';

export interface LiveMapOptions {
  /** A map that is only looked at has no info windows, and does not show the phone. */
  isPicture: boolean;
  windowTheme: ThemePalette;
  onSelect?(vehicle: MapVehicle): void;
  /** Something that the buttons around the map show is different now. */
  onChange(): void;
}

/** Somebody else's live share, to be opened by its link. */
export interface ShareLink {
  tkn: string;
}

/** Brings everything that moves onto a map, and keeps the camera where the user wants it. */
export class LiveMap {
  readonly camera: LiveCamera;
  readonly markers: VehicleMarkers;
  readonly phone: Phone;
  private shared = new Map<number, SharedVehicle>();
  /** The user has just asked to see the phone on the map. */
  private awaitsPhone = false;

  readonly events: EventTable = {
    COMPUTED_REALTIME_DATA: ({ ride }) => ride.latestEvt && this.onOwn(ride.latestEvt),
    UPDATE_MWC: this.onLook,
    CLEAR_MARKER: this.remove,
    PLOT_MARKER: this.plotShared,
    // The server forgets with the connection who is followed.
    WS_SHARING_READY: this.plotShared,
    SHARING_STATUS_CHANGED: this.plotShared,
    LIVE_SHARE_DETAILS: this.onShared,
    LAST_SEEN_SHARED: this.onShared,
    USER_LOC: this.onPhone,
  };

  constructor(
    private readonly map: MapOperations,
    public selected: MapVehicle | undefined,
    private readonly options: LiveMapOptions,
  ) {
    this.camera = new LiveCamera(map, options.onChange);
    this.markers = new VehicleMarkers(map);
    this.phone = new Phone(map);
  }

  /** Draws all that is known already. */
  start(link?: ShareLink): void {
    plotFences(this.map);
    for (const ping of Object.values(RDH.lastSeenMap)) if (ping) this.markers.plotOwn(ping);
    this.plotShared();
    if (!this.options.isPicture) this.phone.resume().then(this.options.onChange);
    if (link) this.openShare(link);
  }

  /** The last message of the selected vehicle that knew a position. */
  get lastSeen(): (VehiclePing & Position) | undefined {
    if (!this.selected) return undefined;
    const vid = idOf(this.selected);
    const seen = isOwn(this.selected) ? RDH.lastSeenMap[vid] : lastSeenOf(vid);
    return seen?.lat != null && seen.lng != null ? (seen as VehiclePing & Position) : undefined;
  }

  focus(): void {
    this.camera.follow(this.lastSeen, this.lastSeen?.brg);
  }

  /** The focus button: back to the vehicle, then by turns with and without the phone. */
  focusNext(): void {
    const { camera, phone, lastSeen } = this;
    const wantsPhone = camera.isFollowing !== camera.showsPhone;
    if (wantsPhone && phone.place && lastSeen) camera.followBoth(lastSeen, phone.place);
    else this.focus();
  }

  select(vehicle: MapVehicle): void {
    this.selected = vehicle;
    this.options.onSelect?.(vehicle);
    this.options.onChange();
    this.inform(String(idOf(vehicle)), {
      title: nameOf(vehicle),
      snippet: registrationOf(vehicle),
      showArrow: isOwn(vehicle),
    });
  }

  onMarkerClick(key: string): void {
    const events = CL.analyticsEvents.button_click;
    const fence = fenceWith(key);
    if (fence) {
      CL.logCustom(events.dashboard_marker_gf);
      this.inform(key, { snippet: fence });
      return;
    }
    const own = ownVehicle(Number(key));
    const vehicle = own ?? this.shared.get(Number(key));
    if (!vehicle) return;
    CL.logCustom(own ? events.realtime_marker : events.realtime_marker_shared);
    this.select(vehicle);
  }

  async togglePhone(): Promise<void> {
    if (this.phone.isOn) {
      this.phone.hide();
      if (this.camera.isFollowing) this.focus();
    } else this.awaitsPhone = await this.phone.show();
    this.options.onChange();
  }

  private inform(key: string, text: { title?: string; snippet?: string; showArrow?: boolean }) {
    const { isPicture, windowTheme: theme } = this.options;
    if (isPicture) return;
    this.map.showInfoWindow(key, false, {
      ...text,
      titleColor: theme.Primary,
      bgColor: theme.Background,
      snippetColor: theme.TextPrimary,
    });
  }

  private cameraFor(vid: number) {
    const isSelected = this.selected !== undefined && idOf(this.selected) === vid;
    return isSelected ? this.camera.withSelection : CAMERA.STAYS;
  }

  private onOwn(ping: VehiclePing): void {
    this.markers.plotOwn(ping, this.cameraFor(ping.vid));
  }

  private onLook({ vehicle, idx }: VehicleMarkerChange): void {
    const vid = idx ?? (vehicle as { idx?: number } | undefined)?.idx;
    const changed = vid ?? Vehicles.instance.selVeh?.idx;
    const seen = changed && RDH.lastSeenMap[changed];
    if (!seen) return;
    this.markers.refresh(changed);
    this.markers.plotOwn(seen);
  }

  private remove(vid: number): void {
    this.markers.remove(vid);
    this.shared.delete(vid);
    const { selVeh } = Vehicles.instance;
    if (!this.selected || idOf(this.selected) !== vid || !selVeh) return;
    this.select(selVeh);
    if (this.camera.isFollowing) this.focus();
  }

  private plotShared(): void {
    const before = this.shared;
    this.shared = sharedVehicles();
    for (const vid of before.keys()) if (!this.shared.has(vid)) this.remove(vid);
    for (const share of this.shared.values()) {
      follow(share);
      const seen = lastSeenOf(share.vid);
      if (seen) this.markers.plotShared(seen, share);
    }
  }

  private onShared(ping: VehiclePing): void {
    if (ping.lat == null || ping.lng == null) return;
    const share = keepPosition(ping) && this.shared.get(ping.vid);
    if (!share) return;
    const isNew = !this.markers.placeOf(ping.vid);
    const camera = this.cameraFor(ping.vid);
    this.markers.plotShared(ping, share, camera);
    if (isNew && camera === CAMERA.FOLLOWS) this.focus();
  }

  private openShare({ tkn }: ShareLink): void {
    const known = Realm.objectForPrimaryKey('TlLocationShare', tkn);
    if (known && known.uid === RDH.userInRealm?.idx) {
      alertDialog({ title: getLabel('NOTE_LABEL'), body: { text: getLabel('SELF_SHARE_ALERT') } });
      return;
    }
    const open = (vid: number) => {
      this.plotShared();
      const share = this.shared.get(vid);
      if (!share) return;
      this.select(share);
      this.focus();
    };
    if (known) open(known.vid);
    else TimelineHelper.instance.addSharing(tkn, ({ vid }) => open(vid));
  }

  private onPhone(location: PhoneLocation): void {
    if (this.options.isPicture) return;
    if (this.awaitsPhone) showLMAlert(location);
    const isFirst = !this.phone.place;
    this.phone.onLocation(location);
    const { phone, lastSeen } = this;
    if (!isFirst || !phone.place) return;
    if (this.awaitsPhone && lastSeen) this.camera.followBoth(lastSeen, phone.place);
    this.awaitsPhone = false;
    this.options.onChange();
  }
}
