import type { Map as GLMap, LngLatBoundsLike, MapOptions } from 'maplibre-gl';
import {
  CAMERA,
  type Camera,
  type Corners,
  type MapConfiguration,
  type Position,
  type Region,
} from '../types';
import { WIDEST_VIEW } from '../widestView';

/** The application counts zooms of a world of 256 points, the library of one of 512. */
const ZOOM = 1;
/** Points from the edge of the map at which a marker still counts as seen. */
const EDGE = 40;
/** A difference below half a point is none. */
const STILL = 0.5;
/** Points a second: below it, thirty frames show all that there is to see. */
const SLOW = 30 * STILL;

export const lngLat = ({ longitude, latitude }: Position): [number, number] => [
  longitude,
  latitude,
];
const boundsOf = ([southWest, northEast]: Corners): LngLatBoundsLike => [
  lngLat(southWest),
  lngLat(northEast),
];

function cornersOf({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): Corners {
  const corner = (side: 1 | -1) => ({
    latitude: latitude + (side * latitudeDelta) / 2,
    longitude: longitude + (side * longitudeDelta) / 2,
  });
  return [corner(-1), corner(1)];
}

/** On a tilted map the corners of a box would lie beyond its edges. */
const FLAT = { pitch: 0 } as const;

const steadily = (part: number) => part;

type View = Pick<MapConfiguration, 'region' | 'bounds' | 'bearing' | 'padding'>;

/** Where the camera has to look for a configuration. */
function viewOf({ region, bounds, bearing = 0, padding = 0 }: View, frame: HTMLElement) {
  const corners = region ? cornersOf(region) : bounds;
  if (!corners) return undefined;
  // Leaves room for what is to be shown even on a small map.
  const margin = region ? 0 : Math.min(padding, frame.clientWidth / 4, frame.clientHeight / 4);
  return { bounds: boundsOf(corners), options: { bearing: region ? bearing : 0, padding: margin } };
}

/** What a new map shows first, so that no tiles are fetched for another place. */
export function firstView(view: View, frame: HTMLElement): Partial<MapOptions> {
  const first = viewOf(view, frame);
  return first ? { bounds: first.bounds, fitBoundsOptions: first.options } : {};
}

/** Moves the map under the frame. */
export class MapCamera {
  /** It follows a marker, and nothing on the map moves fast. */
  isSlow = false;

  constructor(
    private readonly map: GLMap,
    private readonly frame: HTMLElement,
  ) {}

  get centre(): Position {
    const { lat, lng } = this.map.getCenter();
    return { latitude: lat, longitude: lng };
  }

  get region(): Region {
    const bounds = this.map.getBounds();
    return {
      ...this.centre,
      latitudeDelta: bounds.getNorth() - bounds.getSouth(),
      longitudeDelta: bounds.getEast() - bounds.getWest(),
    };
  }

  /** Looks at the middle of what so many points at the lower edge leave free. */
  leaveFree(bottom: number, duration: number) {
    const padding = { top: 0, right: 0, bottom, left: 0 };
    this.map.easeTo({ padding, duration, essential: true });
  }

  show(view: View) {
    const next = viewOf(view, this.frame);
    if (next) this.map.fitBounds(next.bounds, { ...FLAT, ...next.options, duration: 0 });
  }

  fit(corners: Corners, duration: number) {
    this.map.fitBounds(boundsOf(corners), { ...FLAT, duration, essential: true });
  }

  fly(position: Position, zoom: number, pitch: number, bearing: number, duration: number) {
    const center = lngLat(position);
    this.map.flyTo({ center, zoom: zoom - ZOOM, pitch, bearing, duration, essential: true });
  }

  /** Goes with a marker that moves, or to one that is out of sight. */
  attend(
    position: Position,
    bearing: number,
    camera: Camera,
    duration: number,
    { navigationZoom = 17, navigationTilt = 0 }: MapConfiguration,
  ) {
    // A flight ends first: the camera would else go on from afar, as slowly as the marker moves.
    if (this.map.isZooming() && (duration || camera !== CAMERA.FOLLOWS)) return;
    const center = lngLat(position);
    const zoom = navigationZoom - ZOOM;
    if (camera === CAMERA.SHOWS) {
      const isWide = this.region.longitudeDelta > WIDEST_VIEW;
      if (!isWide && this.sees(position)) return;
      this.map.easeTo({ center, ...(isWide && { zoom }), duration, essential: true });
    } else if (camera === CAMERA.FOLLOWS) {
      const target = { center, zoom, pitch: navigationTilt, bearing };
      const way = this.wayTo(target);
      if (!this.map.isMoving() && way < STILL) return;
      this.map.easeTo({ ...target, duration, easing: steadily, essential: true });
      this.isSlow = (way / duration) * 1000 < SLOW;
    }
  }

  private sees(position: Position): boolean {
    const { x, y } = this.map.project(lngLat(position));
    const { clientWidth, clientHeight } = this.frame;
    return x > EDGE && y > EDGE && x < clientWidth - EDGE && y < clientHeight - EDGE;
  }

  /** How far the map moves under the frame, in points, where it moves most. */
  private wayTo(target: {
    center: [number, number];
    zoom: number;
    pitch: number;
    bearing: number;
  }) {
    const { map, frame } = this;
    const isLevel =
      Math.abs(target.zoom - map.getZoom()) < 0.01 &&
      Math.abs(target.pitch - map.getPitch()) < STILL;
    if (!isLevel) return Number.POSITIVE_INFINITY;
    const here = map.project(map.getCenter());
    const turn = Math.abs(((target.bearing - map.getBearing() + 540) % 360) - 180);
    const toCorner = Math.hypot(frame.clientWidth, frame.clientHeight) / 2;
    return map.project(target.center).dist(here) + ((turn * Math.PI) / 180) * toCorner;
  }
}
