import type { Point } from './data/routes';

export interface Place {
  lat: number;
  lng: number;
  /** Degrees from north. */
  brg: number;
  /** How much the road turns here, in radians a metre. */
  bend: number;
}

/** Metres from one place of a path to the next. */
export const STEP = 5;
/** As many steps before and after a corner are rounded off. */
const REACH = 4;
const RADIUS = 6_371_000;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
export const degrees = (angle: number) => (angle * 180) / Math.PI;

/** Metres to the north and to the east. */
const offset = ([lat1, lng1]: Point, [lat2, lng2]: Point) =>
  [
    RADIUS * radians(lat2 - lat1),
    RADIUS * radians(lng2 - lng1) * Math.cos(radians((lat1 + lat2) / 2)),
  ] as const;

const bearing = (from: Point, to: Point) => {
  const [north, east] = offset(from, to);
  return (degrees(Math.atan2(east, north)) + 360) % 360;
};

/** The turn from one bearing to another, between -180 and 180. */
export const turn = (from: number, to: number) => ((to - from + 540) % 360) - 180;

/** Cuts a route into equal steps and rounds its corners; says, too, where each of its points lies. */
export function pathOf(route: readonly Point[]): { places: Place[]; at: number[] } {
  const steps: Point[] = [];
  const at: number[] = [];
  for (const [index, point] of route.entries()) {
    at.push(steps.length);
    const next = route[index + 1] ?? point;
    const count = Math.max(1, Math.round(Math.hypot(...offset(point, next)) / STEP));
    for (let i = 0; i < count; i++) {
      const between = (axis: 0 | 1) => point[axis] + ((next[axis] - point[axis]) * i) / count;
      steps.push([between(0), between(1)]);
    }
  }

  const near = <T>(list: readonly T[], index: number, reach: number) =>
    list.slice(Math.max(0, index - reach), index + reach + 1);
  const rounded = steps.map((_, index): Point => {
    const around = near(steps, index, REACH);
    const mean = (axis: 0 | 1) => around.reduce((sum, p) => sum + p[axis], 0) / around.length;
    return [mean(0), mean(1)];
  });
  const bearings = rounded.map((_, index) => {
    const around = near(rounded, index, 2);
    return bearing(around[0]!, around.at(-1)!);
  });
  const places = rounded.map(([lat, lng], index) => {
    const around = near(bearings, index, 2);
    const turned = radians(turn(around[0]!, around.at(-1)!));
    return { lat, lng, brg: bearings[index]!, bend: turned / ((around.length - 1) * STEP) };
  });
  return { places, at };
}
