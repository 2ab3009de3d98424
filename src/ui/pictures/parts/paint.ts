/*
 * Turns short tuples into gradient records; linear and radial ones share the conversion of their
 * stops.
 */
import type { Gradient } from '../shapes';

type Stops = readonly (readonly [offset: number, color: string, opacity?: number])[];

/**
 * Leaves the opacity key out when none is given; the test against undefined keeps an opacity of 0.
 */
const stopsOf = (stops: Stops) =>
  stops.map(([offset, color, opacity]) => ({
    offset,
    color,
    ...(opacity !== undefined && { opacity }),
  }));

/** From one point of the drawing to another. */
export const fade = (
  at: readonly [x1: number, y1: number, x2: number, y2: number],
  ...stops: Stops
): Gradient => ({ type: 'linear', at, stops: stopsOf(stops) });

/** From a point outwards. */
export const glow = (
  at: readonly [x: number, y: number, radius: number],
  ...stops: Stops
): Gradient => ({ type: 'radial', at, stops: stopsOf(stops) });
