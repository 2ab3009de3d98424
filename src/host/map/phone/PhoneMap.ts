import { AppState, Dimensions } from 'react-native';
import type MapView from 'react-native-maps';
import type { LatLng, Camera as MapCamera, MapMarker } from 'react-native-maps';
import { sphericalCosinus } from '../../../base/geo';
import { platform } from '../../phone/platform';
import { changed } from '../changed';
import { Glide } from '../glide';
import type { TrackLine } from '../playback/lines';
import type { TrackMap } from '../playback/Scene';
import {
  CAMERA,
  type Camera,
  type Corners,
  DRAWN_FENCE,
  type DrawingOperations,
  type InfoWindow,
  type MapConfiguration,
  type MarkerOptions,
  type Position,
  type ScreenPoint,
} from '../types';
import { WIDEST_VIEW } from '../widestView';
import { seenFromAbove } from './altitude';
import type { Size } from './standing';

export interface PhoneMarker {
  key: string;
  options: MarkerOptions;
  /** Where it is drawn. From there the phone's map is told to move it, until it has arrived. */
  drawnAt: LatLng;
  position: LatLng;
  bearing: number;
  radius: number;
}

interface PhoneFence {
  key: string;
  centre: LatLng;
  radius: number;
  fill: string;
  stroke: string;
  strokeWidth: number;
  zIndex: number;
}

/** Everything that is drawn on the map; a new record after each change. */
interface Drawn {
  config: MapConfiguration;
  markers: ReadonlyMap<string, PhoneMarker>;
  fences: ReadonlyMap<string, PhoneFence>;
  track: readonly TrackLine[];
  info?: InfoWindow & { key: string };
}

const point = ({ latitude, longitude }: Position): LatLng => ({ latitude, longitude });

const put = <T extends { key: string }>(map: ReadonlyMap<string, T>, item: T) =>
  new Map(map).set(item.key, item);

const without = <T>(map: ReadonlyMap<string, T>, key: string) => {
  const rest = new Map(map);
  rest.delete(key);
  return rest;
};

/** Apple's map is moved by the user's hand for so long after a touch, in ms. */
const TOUCHED = 1000;

/** The map of a phone: it keeps what is drawn, and asks the phone's own map to move. */
export class PhoneMap implements DrawingOperations, TrackMap {
  drawn: Drawn = { config: {}, markers: new Map(), fences: new Map(), track: [] };
  /** The phone's own map, while it is ready: what is asked of it before may end the application. */
  view: MapView | null = null;
  /** How it looked at last. */
  camera?: MapCamera;
  readonly markerViews = new Map<string, MapMarker>();
  /** In points. */
  size: Size = Dimensions.get('window');
  /** The camera's, in degrees. It isn't drawn itself: only what lies on the ground turns with it. */
  heading = 0;
  private readonly listeners = new Set<() => void>();
  /** The ways of the markers that are moving. */
  private readonly glides = new Map<string, Glide>();
  private frame = 0;
  /** Another page lies over it. */
  isCovered = false;
  /** Until when the camera flies to another height, in ms. */
  private landing = 0;
  /** When a finger was on it last, in ms. */
  private touchedAt = 0;

  constructor(private readonly kind: 'google' | 'apple' = 'google') {}

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
  read = () => this.drawn;

  touch = () => {
    this.touchedAt = Date.now();
  };
  /** Apple's map denies it for every move. */
  isMovedByHand = (isGesture = false) =>
    this.kind === 'apple' ? Date.now() - this.touchedAt < TOUCHED : isGesture;

  private draw(changes: Partial<Drawn>) {
    this.drawn = { ...this.drawn, ...changes };
    this.tell();
  }

  private tell() {
    for (const listener of this.listeners) listener();
  }

  private turnTo(heading = this.heading) {
    if (heading === this.heading) return;
    this.heading = heading;
    this.tell();
  }

  /** Takes over where the camera is. A map that is just coming or going doesn't know. */
  readCamera = async () => {
    const camera = await this.view?.getCamera().catch(() => undefined);
    this.camera = camera ?? this.camera;
    this.turnTo(camera?.heading);
  };

  /** The phone's own map goes, and another one is about to come. */
  leave() {
    this.view = null;
    this.glides.clear();
    const markers = [...this.drawn.markers.values()].map(
      (marker) => [marker.key, { ...marker, drawnAt: marker.position }] as const,
    );
    this.draw({ markers: new Map(markers), info: undefined });
  }

  configure(changes: MapConfiguration) {
    this.draw({ config: { ...this.drawn.config, ...changes } });
    this.show(changes);
  }

  /** Looks where a configuration says; before the phone's own map is there that does nothing. */
  show({ region, bounds, bearing, padding = 0 }: MapConfiguration) {
    if (region) {
      this.view?.animateToRegion(region, 0);
      if (bearing !== undefined) this.moveCamera({ heading: bearing }, 0);
    } else if (bounds) {
      // Leaves room for what is to be shown even on a small map: Android's fails where there is none.
      const { width, height } = this.size;
      const free = Math.min(width, height - (this.drawn.config.coveredBelow ?? 0));
      const edge = Math.floor(Math.max(0, Math.min(padding, free / 4)));
      const edgePadding = { top: edge, right: edge, bottom: edge, left: edge };
      this.view?.fitToCoordinates(bounds.map(point), { edgePadding, animated: false });
    }
  }

  createMWC(
    key: string,
    options: MarkerOptions,
    position: Position,
    bearing: number,
    radius: number,
    camera: Camera,
  ) {
    const place = point(position);
    const look = { options, bearing, radius: Math.max(0, radius) };
    const marker = { key, ...look, drawnAt: place, position: place };
    this.draw({ markers: put(this.drawn.markers, marker) });
    this.look(place, bearing, camera, this.drawn.config.animationDuration ?? 1000);
  }

  moveMWC(
    key: string,
    position: Position,
    bearing: number,
    radius: number,
    camera: Camera,
    duration: number,
  ) {
    const marker = this.drawn.markers.get(key);
    if (!marker) return;
    const { latitude, longitude } = position;
    const { position: last } = marker;
    // One that stands isn't moved: the whole map would be drawn anew for seconds.
    const stands = latitude === last.latitude && longitude === last.longitude;
    const place = stands ? last : point(position);
    const moved = {
      ...marker,
      drawnAt: stands ? marker.drawnAt : this.glide(marker, place, duration),
      position: place,
      bearing,
      radius: radius ? Math.max(0, radius) : marker.radius,
    };
    this.draw({ markers: put(this.drawn.markers, moved) });
    this.look(place, bearing, camera, duration);
  }

  /**
   * Lets a marker go from where it is now. Android's own map could do so, but would never end one way for
   * the next; Google's on an iPhone can't be told to move a marker, which then follows what is drawn. So
   * does one with a circle on Apple's map, where circles can't glide.
   * Returns where to draw it until it has arrived: a marker that is made anew on its way begins there.
   */
  private glide({ key, drawnAt, radius }: PhoneMarker, place: LatLng, duration: number): LatLng {
    const now = Date.now();
    const before = this.glides.get(key);
    const canGlide = platform.isAndroid || (this.kind === 'apple' && !radius);
    if (duration > 0 && canGlide && this.isSeen()) {
      const from = before ? point(before.at(now)) : drawnAt;
      const [start, end] = [from, place].map((stand) => ({ bearing: 0, ...stand }));
      this.glides.set(key, new Glide(start!, end!, now, duration));
      this.frame ||= requestAnimationFrame(this.step);
      return from;
    }
    if (before) {
      this.glides.delete(key);
      this.markerViews.get(key)?.setCoordinates(place);
    }
    return place;
  }

  /** Behind other applications an iPhone has frames without a pause: a glide would take all its power. */
  private isSeen = () => !this.isCovered && AppState.currentState === 'active';

  private step = () => {
    const now = this.isSeen() ? Date.now() : Number.POSITIVE_INFINITY;
    for (const [key, glide] of this.glides) {
      this.markerViews.get(key)?.setCoordinates(point(glide.at(now)));
      if (glide.isOver(now)) this.settle(key);
    }
    this.frame = this.glides.size ? requestAnimationFrame(this.step) : 0;
  };

  private settle(key: string) {
    this.glides.delete(key);
    const marker = this.drawn.markers.get(key);
    if (marker)
      this.draw({ markers: put(this.drawn.markers, { ...marker, drawnAt: marker.position }) });
  }

  private async look(center: LatLng, heading: number, camera: Camera, duration: number) {
    // A flight ends first: the camera would else go on from afar, as slowly as the marker moves.
    if (Date.now() < this.landing) return;
    const { navigationZoom = 17, navigationTilt = 0 } = this.drawn.config;
    if (camera === CAMERA.FOLLOWS) {
      this.moveCamera({ center, heading, zoom: navigationZoom, pitch: navigationTilt }, duration);
    } else if (camera === CAMERA.SHOWS) {
      const bounds = await this.view?.getMapBoundaries().catch(() => undefined);
      if (!bounds) return;
      const { southWest, northEast } = bounds;
      const isWide = northEast.longitude - southWest.longitude > WIDEST_VIEW;
      const isSeen =
        center.latitude > southWest.latitude &&
        center.latitude < northEast.latitude &&
        center.longitude > southWest.longitude &&
        center.longitude < northEast.longitude;
      if (isWide) this.fly({ center, zoom: navigationZoom }, duration);
      else if (!isSeen) this.moveCamera({ center }, duration);
    }
  }

  private fly(camera: Partial<MapCamera>, duration: number) {
    this.landing = Date.now() + duration;
    this.moveCamera(camera, duration);
  }

  private moveCamera(camera: Partial<MapCamera>, duration: number) {
    const isApple = this.kind === 'apple';
    const seen = isApple ? seenFromAbove(camera, this.size.height) : camera;
    this.view?.animateCamera(seen, { duration });
    // Apple's map is silent while it moves by itself.
    if (isApple) this.turnTo(camera.heading);
  }

  changeMWC(key: string, changes: MarkerOptions) {
    const marker = this.drawn.markers.get(key);
    if (!marker) return;
    const options = changed(marker.options, changes);
    this.draw({ markers: put(this.drawn.markers, { ...marker, options }) });
  }

  clearMWC(key: string) {
    this.glides.delete(key);
    const { markers, fences, info } = this.drawn;
    this.draw({
      markers: without(markers, key),
      fences: without(fences, key),
      info: info?.key === key ? undefined : info,
    });
  }

  createFence(
    key: string,
    centre: Position,
    radius: number,
    fill: string,
    stroke: string,
    strokeWidth: number,
    zIndex: number,
  ) {
    const fence = { key, centre: point(centre), radius, fill, stroke, strokeWidth, zIndex };
    this.draw({ fences: put(this.drawn.fences, fence) });
  }

  drawTrack(track: readonly TrackLine[]) {
    this.draw({ track });
  }

  /** Keeps the fence that the user draws around the middle of the map, and tells its radius. */
  drawAround = async (centre: LatLng): Promise<number | undefined> => {
    const { isGeofence, circumferenceCoords, minGfRadius = 0 } = this.drawn.config;
    if (!isGeofence || !circumferenceCoords) return undefined;
    const edge = await this.view?.coordinateForPoint(circumferenceCoords).catch(() => undefined);
    if (!edge) return undefined;
    const across = sphericalCosinus(
      centre.latitude,
      centre.longitude,
      edge.latitude,
      edge.longitude,
    );
    const radius = Math.max(minGfRadius, across);
    const fence = this.drawn.fences.get(DRAWN_FENCE);
    if (fence) this.draw({ fences: put(this.drawn.fences, { ...fence, centre, radius }) });
    return radius;
  };

  showInfoWindow(key: string, _flag: boolean, window: InfoWindow) {
    this.draw({ info: { ...window, key } });
  }

  moveCameraWithBrg(
    position: Position,
    zoom: number,
    pitch: number,
    heading: number,
    duration: number,
  ) {
    this.fly({ center: point(position), zoom, pitch, heading }, duration);
  }

  fitToCoordinates(corners: Corners, duration: number) {
    this.view?.fitToCoordinates(corners.map(point), { animated: duration > 0 });
  }

  async coordinateForPoint(at: ScreenPoint, callback: (position: Position) => void) {
    const position = await this.view?.coordinateForPoint(at).catch(() => undefined);
    if (position) callback(position);
  }
}
