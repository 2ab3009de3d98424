import type { EventTable, PhoneLocation, VehicleMarkerChange } from '../../base/bus';
import { alertDialog, CL, RDH } from '../../base/services';
import { showLMAlert } from '../../platform';
import { hasShareEnded, TimelineHelper } from '../../rides';
import { getLabel, type LabelKey, Realm } from '../../store';
import { currentUser } from '../../store/selected';
import type { ThemePalette } from '../../ui/theme';
import { Vehicles } from '../../vehicles';
import { lastSighting } from '../data/sighting';
import { CAMERA, type Camera, type MapOperations } from '../map';
import {
  idOf,
  isOwn,
  type MapVehicle,
  nameOf,
  ownVehicle,
  registrationOf,
  type SharedVehicle,
} from '../mapVehicle';
import type { Subject } from '../subject';
import { fenceWith, plotFences } from './fences';
import { LiveCamera } from './LiveCamera';
import { Phone } from './Phone';
import { follow, sharedVehicles } from './sharedVehicles';
import { VehicleMarkers } from './VehicleMarkers';

interface LiveMapOptions {
  /** A map that is only looked at has no info windows, and does not show the phone. */
  isPicture: boolean;
  windowTheme: ThemePalette;
  onSelect?(vehicle: MapVehicle): void;
  /** Something that the buttons around the map show is different now. */
  onChange(): void;
}

const tell = (text: LabelKey) =>
  alertDialog({ title: getLabel('NOTE_LABEL'), body: { text: getLabel(text) } });

/** Brings everything that moves onto a map, and keeps the camera where the user wants it. */
export class LiveMap {
  readonly camera: LiveCamera;
  readonly markers: VehicleMarkers;
  readonly phone: Phone;
  private shared = new Map<number, SharedVehicle>();
  /** The share whose link was opened, which is shown even if the user has hidden it. */
  private linked?: string;
  /** The user has just asked to see the phone on the map. */
  private awaitsPhone = false;

  readonly events: EventTable = {
    COMPUTED_REALTIME_DATA: ({ vid }) => vid && this.onMessage(vid),
    REFRESH_BIKES: this.onVehicles,
    CHANGE_FETCHED_ONCE_STATE: this.onVehicles,
    UPDATE_MWC: this.onLook,
    CLEAR_MARKER: this.remove,
    PLOT_MARKER: this.plotShared,
    // The server forgets with the connection who is followed.
    WS_SHARING_READY: this.plotShared,
    SHARING_STATUS_CHANGED: this.plotShared,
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
  start(link?: Subject['link']): void {
    plotFences(this.map);
    for (const { idx } of Vehicles.instance.vehicles) this.plot(idx);
    this.plotShared();
    if (!this.options.isPicture) this.phone.resume().then(this.options.onChange);
    if (link) this.openShare(link);
  }

  /** Where the selected vehicle was last. */
  get lastSeen() {
    return this.selected && RDH.lastSeenMap[idOf(this.selected)];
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

  /** Shows where a vehicle is and how it is doing, as far as anybody knows. */
  private plot(vid: number, camera: Camera = CAMERA.STAYS): void {
    const seen = lastSighting(vid);
    if (!seen) return;
    const share = this.shared.get(vid);
    if (share) this.markers.plotShared(seen, share, camera);
    else this.markers.plotOwn(seen, camera);
  }

  private onMessage(vid: number): void {
    const isNew = !this.markers.placeOf(vid);
    const camera = this.cameraFor(vid);
    this.plot(vid, camera);
    if (isNew && camera === CAMERA.FOLLOWS) this.focus();
  }

  private onLook({ vehicle, idx }: VehicleMarkerChange): void {
    const vid = idx ?? (vehicle as { idx?: number } | undefined)?.idx;
    const changed = vid ?? Vehicles.instance.selVeh?.idx;
    if (!changed) return;
    this.markers.refresh(changed);
    this.plot(changed);
  }

  /** A vehicle that is gone, or whose tracker has been taken off, is nowhere any more. */
  private onVehicles(): void {
    for (const vid of this.markers.vehicles) if (!RDH.lastSeenMap[vid]) this.remove(vid);
    if (this.selected && isOwn(this.selected) && !ownVehicle(this.selected.idx)) this.selectOther();
  }

  private remove(vid: number): void {
    this.markers.remove(vid);
    if (this.shared.get(vid)?.tkn === this.linked) this.linked = undefined;
    this.shared.delete(vid);
    if (this.selected && !isOwn(this.selected) && this.selected.vid === vid) this.selectOther();
  }

  /** In place of one that is gone: the vehicle that is selected everywhere else, or any. */
  private selectOther(): void {
    const { selVeh, vehicles } = Vehicles.instance;
    const other = (selVeh && ownVehicle(selVeh.idx)) ?? vehicles.at(0)?.toJSON();
    if (!other) return;
    this.select(other);
    if (this.camera.isFollowing) this.focus();
  }

  private plotShared(): void {
    const before = this.shared;
    this.shared = sharedVehicles(this.linked);
    for (const [vid, { tkn }] of before) {
      if (this.shared.has(vid)) continue;
      const isSelected = this.selected && !isOwn(this.selected) && this.selected.vid === vid;
      // The user knows what they have hidden or removed themselves.
      if (isSelected && hasShareEnded(tkn)) tell('SHARE_LINK_DISABLED');
      this.remove(vid);
    }
    for (const share of this.shared.values()) {
      follow(share);
      this.plot(share.vid);
    }
  }

  private openShare({ tkn }: NonNullable<Subject['link']>): void {
    const known = Realm.objectForPrimaryKey('TlLocationShare', tkn);
    if (known && known.uid === currentUser()?.idx) {
      tell('SELF_SHARE_ALERT');
      return;
    }
    const open = (vid: number) => {
      this.linked = tkn;
      this.plotShared();
      const share = this.shared.get(vid);
      if (share) this.select(share);
      else tell('SHARE_LINK_DISABLED');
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
