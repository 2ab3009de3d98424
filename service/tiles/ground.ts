import type { Point } from '../data/routes';

/** Metres to the east and to the north of the middle of the town. */
export type Spot = readonly [x: number, y: number];

const MIDDLE = { lat: 26.89, lng: 75.8 };
const NORTH = 111_195;
const EAST = NORTH * Math.cos((MIDDLE.lat * Math.PI) / 180);

export const spotOf = ([lat, lng]: Point): Spot => [
  (lng - MIDDLE.lng) * EAST,
  (lat - MIDDLE.lat) * NORTH,
];

/** Longitude first, as in GeoJSON. */
export const positionOf = ([x, y]: Spot): [lng: number, lat: number] => [
  MIDDLE.lng + x / EAST,
  MIDDLE.lat + y / NORTH,
];

/** The places at the first and at the last quarter of the way from one spot to the next. */
const quarters = ([ax, ay]: Spot, [bx, by]: Spot): [Spot, Spot] => {
  const at = (part: number): Spot => [ax + (bx - ax) * part, ay + (by - ay) * part];
  return [at(0.25), at(0.75)];
};

/** Rounds off an outline, as nature does. */
export function softened(outline: readonly Spot[], times = 3): Spot[] {
  if (!times) return [...outline];
  const rounder = outline.flatMap((spot, i) => quarters(spot, outline[(i + 1) % outline.length]!));
  return softened(rounder, times - 1);
}

/** Rounds off the bends of a line between its ends. */
export function curved(line: readonly Spot[], times = 3): Spot[] {
  if (!times) return [...line];
  const rounder = line.slice(1).flatMap((spot, i) => quarters(line[i]!, spot));
  return curved([line[0]!, ...rounder.slice(1, -1), line.at(-1)!], times - 1);
}

/** Frays an outline, as hills do: every edge gets a bend, and then each of its parts. */
export function frayed(outline: readonly Spot[], times = 4): Spot[] {
  if (!times) return [...outline];
  const rougher = outline.flatMap((spot, i): Spot[] => {
    const [[ax, ay], [bx, by]] = [spot, outline[(i + 1) % outline.length]!];
    const bend = 0.35 * (chance(ax, ay, times) - 0.5);
    return [spot, [(ax + bx) / 2 + (by - ay) * bend, (ay + by) / 2 - (bx - ax) * bend]];
  });
  return frayed(rougher, times - 1);
}

export function isInside([x, y]: Spot, outline: readonly Spot[]): boolean {
  let inside = false;
  for (let i = 0, j = outline.length - 1; i < outline.length; j = i++) {
    const [xi, yi] = outline[i]!;
    const [xj, yj] = outline[j]!;
    if (yi > y !== yj > y && x < ((xj - xi) * (y - yi)) / (yj - yi) + xi) inside = !inside;
  }
  return inside;
}

/** Always the same number from 0 to 1 for the same whole numbers. */
export function chance(...seeds: readonly number[]): number {
  let hash = 0x811c9dc5;
  for (const seed of seeds) {
    hash = Math.imul(hash ^ (seed | 0), 0x01000193);
    hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  }
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

export const pick = <T>(list: readonly T[], part: number): T =>
  list[Math.floor(part * list.length)]!;

/** Finds out quickly whether a place lies beside one of many lines. */
export class Strip {
  readonly #points = new Map<string, Spot[]>();

  constructor(
    lines: readonly (readonly Spot[])[],
    private readonly width: number,
  ) {
    for (const line of lines) {
      for (const [index, from] of line.entries()) {
        const to = line[index + 1] ?? from;
        const steps = Math.ceil(Math.hypot(to[0] - from[0], to[1] - from[1]) / 10) || 1;
        for (let i = 0; i < steps; i++) {
          const part = i / steps;
          this.#add([from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]);
        }
      }
    }
  }

  #key = (x: number, y: number) => `${Math.floor(x / this.width)} ${Math.floor(y / this.width)}`;

  #add(spot: Spot) {
    const key = this.#key(...spot);
    const around = this.#points.get(key) ?? [];
    around.push(spot);
    this.#points.set(key, around);
  }

  has([x, y]: Spot, reach = this.width): boolean {
    for (const dx of [-1, 0, 1]) {
      for (const dy of [-1, 0, 1]) {
        const near = this.#points.get(this.#key(x + dx * this.width, y + dy * this.width));
        if (near?.some(([px, py]) => Math.hypot(px - x, py - y) < reach)) return true;
      }
    }
    return false;
  }
}
