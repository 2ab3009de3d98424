import { getCoordinateBounds, type Position } from '../../base/geo';
import { platform } from '../../host';
import {
  CAMERA,
  type Camera,
  type CircleStyle,
  type Corners,
  type MapOperations,
  type MarkerPicture,
  type Position as Place,
} from '../../host/map';
import { getLabel } from '../../store/labels';

interface Marked {
  marker?: MarkerPicture;
  circle?: CircleStyle;
}

/** The key of the marker where the phone is. */
export const USER = 'usm';

const GLIDE = 1000;
const FRAMING = 1050;

const EVENLY = { top: 0.07, bottom: 0.07 };
/** A ride's map has a title over its upper part. */
const BELOW_TITLE = { top: 0.154, bottom: 0.056 };

/** The box around points with a part of its size on each side, and some degrees more. */
function framed(
  points: readonly Position[],
  { top, bottom }: { top: number; bottom: number },
  margin: number,
): Corners {
  const { minLat, maxLat, minLng, maxLng } = getCoordinateBounds(points);
  const [height, width] = [maxLat - minLat, maxLng - minLng];
  const aside = width * 0.07 + margin;
  return [
    { latitude: minLat - height * bottom - margin, longitude: minLng - aside },
    { latitude: maxLat + height * top + margin, longitude: maxLng + aside },
  ];
}

/** The markers on a map, each with its circle, and a camera that frames points. */
export class MarkedMap {
  private readonly marked = new Map<string, Marked>();
  private frame?: Corners;

  constructor(protected readonly map: MapOperations) {}

  /** Puts up a marker, or changes and moves the one with this key. */
  setMWC(
    key: string,
    marker: MarkerPicture,
    circle: CircleStyle | undefined,
    position: Place,
    bearing = 0,
    radius = 0,
    camera: Camera = CAMERA.STAYS,
  ): void {
    const before = this.marked.get(key);
    this.marked.set(key, { marker, circle });
    const mcfg = { title: this.titleOf(key), ...marker, key };
    if (!before) {
      this.map.createMWC(key, { mcfg, ccfg: circle }, position, bearing, radius, camera);
      return;
    }
    const isNew = before.marker !== marker || before.circle !== circle;
    if (isNew) this.map.changeMWC(key, { mcfg, ccfg: circle });
    this.map.moveMWC(key, position, bearing, radius, camera, GLIDE);
  }

  /** What a marker is called where its picture cannot be seen. */
  protected titleOf(key: string): string | undefined {
    return key === USER ? getLabel('YOU_ARE_HERE') : undefined;
  }

  /** The next marker with such a key is a new one. */
  clearUnusedMWCRefs(keys: readonly string[]): void {
    for (const key of keys) this.marked.delete(key);
  }

  /** Has the camera show these points, and some degrees around them. */
  setFitCoords(points: readonly Position[], kind?: 'ride', margin = 0): void {
    this.frame = framed(points, kind === 'ride' ? BELOW_TITLE : EVENLY, margin);
    this.fitToCoordinates();
  }

  /** Shows again what was shown last. */
  fitToCoordinates(): void {
    if (this.frame) this.map.fitToCoordinates(this.frame, FRAMING);
  }
}

/** Degrees around several people on a map; a single one is seen with what is about. */
export const marginFor = (people: number): number => {
  if (!people) return 0;
  return people === 1 ? 0.08 : 0.002;
};

/** Around where the phone is. */
export const userCircle = (): CircleStyle => ({
  fillColor: '#100094de',
  strokeColor: '#400094de',
  strokeWidth: platform.isAndroid ? 3 : 1,
});
