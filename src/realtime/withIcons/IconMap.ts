/*
 * Decides which marker, circle and camera a live vehicle or a set of points gets, and passes them
 * to the marker handling it inherits. A new position updates the stored centre, bearing, radius
 * and moving flag, and the vehicle is then drawn from that state. Recentring draws from the same
 * state again, or fits the coordinates if no live position has come. Points are kept in a list
 * that titles, popups and margins also read. Both uses share the following flag, which a user's
 * move of the map clears and recentring sets.
 */
import type { VehiclePing } from '../../base/bus';
import { geo, hasPosition, type Position } from '../../base/geo';
import { RDH } from '../../base/services';
import { platform } from '../../host';
import { getLabel } from '../../store';
import {
  getMarkerConfig,
  type MarkerConfig,
  MOTION_MARKER_MIN_SPD,
  vehConventions,
} from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import type { ThemePalette } from '../../ui/theme';
import {
  CAMERA,
  type CircleStyle,
  type MapOperations,
  MarkedMap,
  MOVED_BY,
  marginFor,
  type Position as Place,
  USER,
} from '../map';
import type { OwnVehicle } from '../mapVehicle';

/** A point to mark: a victim, a responder, the user. */
export interface PointMarker {
  key: string;
  coord: Place;
  /** Who is there. */
  title?: string;
}

/** A position of the vehicle or of the phone that records its ride. */
type LivePosition = Partial<VehiclePing> & {
  appRide?: boolean;
  /** It comes from the store, and says nothing about now. */
  fromRealm?: boolean;
};

interface Popup {
  title?: string;
  snippet?: string;
}

export type NamedVehicle = Pick<OwnVehicle, 'typ' | 'reg' | 'mo'>;

const WISP_MOVES_FROM_KMH = 5;
const VEHICLE = 'rtm';
const SELF = 'self';

/**
 * Takes six hex digits without a hash sign, as two more go in front: '0094de' becomes '#100094de'
 * for the fill and '#400094de' for the stroke.
 */
const circle = (color: string): CircleStyle => ({
  fillColor: `#10${color}`,
  strokeColor: `#40${color}`,
  strokeWidth: platform.isAndroid ? 3 : 1,
});
const RUNNING = circle('0094de');
const PARKED = circle('4a4a4a');

const pictures = getMarkerConfig();

/**
 * Matches by part of the key, so 'responder1' and 'responder2' share a picture. Keys of no known
 * kind get the idle one.
 */
const pictureOf = (key: string): MarkerConfig => {
  if (key === 'victim') return pictures.emergencyVictim;
  return key.includes('responder') ? pictures.emergencyResponder : pictures.rtIdle;
};

/** One live vehicle with its circle, or a set of named points, and the camera that goes with them. */
export class IconMap extends MarkedMap {
  isFollowing = true;
  private points: readonly PointMarker[] = [];
  private centre?: Position;
  private bearing = 0;
  private isMoving = false;
  private radius = 0;
  private latest?: LivePosition;

  constructor(
    map: MapOperations,
    /** The user's own, if the map is about that. */
    private readonly vehicle: OwnVehicle | undefined,
    /** Whose name stands over the live marker. */
    private readonly named?: NamedVehicle,
  ) {
    super(map);
  }

  /** Moves the live vehicle. */
  setLatLon(position: LivePosition, latestEvt?: LivePosition): void {
    if (!hasPosition(position)) return;
    const { lat, lng, spd, hepe, appRide, fromRealm } = position;
    const { centre, vehicle } = this;
    const isOngoing = !!vehicle && !!RDH.isRideOngoingMap[vehicle.idx];
    // A repeated place during an ongoing ride changes nothing. Without such a ride it is drawn
    // again, so that a switched-off ignition shows on a vehicle that stands still.
    if (isOngoing && centre?.lat === lat && centre.lng === lng) return;

    const isFast = (spd ?? 0) > MOTION_MARKER_MIN_SPD;
    // Speed alone decides for a phone's ride or a tracker that cannot tell the ignition. Otherwise
    // a ride has to be ongoing as well, and a position from the store does not count as moving.
    const knowsByItself = appRide || !trackerIn(vehicle?.idx).knowsIgnition;
    this.isMoving = isFast && (knowsByItself || (isOngoing && !fromRealm));
    if (centre && centre.lat !== lat && centre.lng !== lng) {
      this.bearing = geo.bearing(centre.lat, centre.lng, lat, lng);
    }
    // This has to follow the calculation above, as it discards that bearing for a vehicle that is
    // not moving.
    if (!this.isMoving) this.bearing = 0;
    this.radius = hepe ?? 0;
    // Replaced only now, because the repeat check and the bearing need the previous centre.
    this.centre = { lat, lng };
    // The place comes from the position, but ignition, motion and the speed checked in drawing
    // come from the separate event when one is given.
    this.latest = latestEvt ?? position;
    this.drawVehicle();
  }

  /** Shows exactly these points. */
  setMultipleMWC(points: readonly PointMarker[]): void {
    const keys = points.map(({ key }) => key);
    // Only markers whose key is gone are cleared; the others stay on the map and are updated
    // below.
    for (const { key } of this.points) {
      if (keys.includes(key)) continue;
      this.map.clearMWC(key);
      if (key !== SELF) this.clearUnusedMWCRefs([key]);
    }
    // Stored before drawing and fitting, since titleOf and setFitCoords read this list.
    this.points = points;
    for (const { key, coord } of points) {
      // Single points leave the camera where it is, because the fit at the end covers them all in
      // one move.
      this.setMWC(key, pictureOf(key), undefined, coord, 0, 0, CAMERA.STAYS);
    }
    if (!points.length || !this.isFollowing) return;
    this.setFitCoords(points.map(({ coord }) => ({ lat: coord.latitude, lng: coord.longitude })));
  }

  override setFitCoords(points: readonly Position[], kind?: 'ride'): void {
    super.setFitCoords(points, kind, marginFor(this.points.length));
  }

  showInfoWindow(key: string, theme: ThemePalette, popup?: Popup, flag = false): void {
    // A given popup replaces the default one as a whole and is not merged with it.
    this.map.showInfoWindow(key, flag, {
      ...(popup ?? this.popupFor(key)),
      titleColor: theme.Primary,
      bgColor: theme.Background,
      snippetColor: theme.TextPrimary,
    });
  }

  /** The camera goes back to what it follows. */
  recentre(): void {
    // Set before drawing, because drawVehicle picks the camera by this flag.
    this.isFollowing = true;
    if (this.latest) this.drawVehicle();
    else this.fitToCoordinates();
  }

  /** The camera goes to a place that has no marker. */
  lookAt({ lat, lng }: Position, zoom: number): void {
    this.map.moveCameraWithBrg({ latitude: lat, longitude: lng }, zoom, 0, 0, 1000);
  }

  onMoveStarted(reason: number): void {
    if (reason === MOVED_BY.GESTURE || reason === MOVED_BY.CONTROL) this.isFollowing = false;
  }

  bindSlider(...given: Parameters<MapOperations['bindSlider']>): void {
    this.map.bindSlider(...given);
  }
  startPlayback(): void {
    this.map.startPlayback();
  }
  pausePlayback(): void {
    this.map.pausePlayback();
  }
  stopPlayback(): void {
    this.map.stopPlayback();
  }
  markValOnMap(...given: Parameters<MapOperations['markValOnMap']>): void {
    this.map.markValOnMap(...given);
  }

  protected override titleOf(key: string): string | undefined {
    const point = this.points.find((one) => one.key === key);
    if (key !== VEHICLE) return point?.title ?? super.titleOf(key);
    // A friend's phone tells of its ride, too.
    if (this.vehicle && this.latest?.appRide) return getLabel('YOU_ARE_HERE');
    // An empty or null registration falls through to the model, and then to a general label.
    return this.named?.reg || this.named?.mo || getLabel('VEHICLE');
  }

  private popupFor(key: string): Popup {
    if (key === USER) return { title: getLabel('YOU_ARE_HERE') };
    const open = getLabel('OPEN_GOOGLE_MAPS');
    const isPoint = this.points.some((point) => point.key === key);
    if (key !== VEHICLE && !isPoint) return { title: open };
    // A listed point gets the general text even on a map with a named vehicle, so the name appears
    // only over the live marker.
    if (isPoint || !this.named) return { title: open, snippet: open };
    const { typ, reg, mo } = this.named;
    // A bus has no name of its own.
    if (typ === vehConventions.publicTransport) return { snippet: open };
    return { title: reg || mo || open, snippet: open };
  }

  private drawVehicle(): void {
    const { centre, latest, vehicle } = this;
    if (!centre || !latest) return;
    // Of a vehicle that somebody shares there is only what it says of itself.
    const isOngoing = vehicle ? RDH.isRideOngoingMap[vehicle.idx] : latest.appRide;
    let marker = pictures.rtIdle;
    let style = RUNNING;
    let isMoving = this.isMoving;
    // Without ignition data the parked look is not used, and the picture has a speed limit of its
    // own. At 3 it stays idle even if the camera already follows.
    if (!trackerIn(vehicle?.idx).knowsIgnition) isMoving = (latest.spd ?? 0) > WISP_MOVES_FROM_KMH;
    else if (latest.ignition === false || !isOngoing) {
      marker = latest.motion ? pictures.rtIgOffMotion : pictures.rtIdleIgnOff;
      style = PARKED;
    }
    // Checked last so that it wins over a parked picture: a phone's ride at speed 4 shows motion
    // even when no ride is marked as ongoing.
    if (isMoving) marker = pictures.rtMotion;
    // Uses the flag from setLatLon and not the local one, which may have been replaced for the
    // picture.
    const following = this.isMoving ? CAMERA.FOLLOWS : CAMERA.SHOWS;
    const camera = this.isFollowing ? following : CAMERA.STAYS;
    const place = { latitude: centre.lat, longitude: centre.lng };
    this.setMWC(VEHICLE, marker, style, place, this.bearing, this.radius, camera);
  }
}
