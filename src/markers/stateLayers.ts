import type { Gradient, Shape } from '../ui/pictures/shapes';
import { across, type Corner, outline } from './outline';
import type { MarkerState } from './types';

/** The four ways a vehicle can look, apart from its style and colours. */
export type Look = 'still' | 'lit' | 'shaken' | 'unplugged';

export function lookOf({ ignition, mainPower, motion }: MarkerState): Look {
  if (!mainPower) return mainPower == null ? 'still' : 'unplugged';
  if (ignition) return 'lit';
  return motion ? 'shaken' : 'still';
}

/** Light from a headlamp: a fan that starts at the lamp, and the line along which it fades. */
export interface Beam {
  fan: readonly Corner[];
  fades: readonly [x1: number, y1: number, x2: number, y2: number];
}

type Edge = readonly [Corner, Corner];

/** The beams of two lamps, right before left, given the edge from which each starts. */
export const twinBeams = (right: Edge, left: Edge): Beam[] => [
  { fan: [...right, [33.5, 0.41], [17.77, 0.41]], fades: [25.8367, 18.114, 27.2825, 2.42374] },
  { fan: [...left, [19.94, 0.23], [5.05, 0.23]], fades: [12.2839, 17.9384, 13.7297, 2.24809] },
];

const AMBER = '#FFBE00';

const light = (at: Beam['fades']): Gradient => ({
  type: 'linear',
  at,
  stops: [
    { offset: 0, color: AMBER, opacity: 0.6 },
    { offset: 1, color: AMBER, opacity: 0 },
  ],
});

export const beams = (all: readonly Beam[], look: Look): Shape[] =>
  all.map(({ fan, fades }) => ({
    path: outline(fan),
    fill: look === 'lit' ? light(fades) : 'none',
  }));

/** A zigzag beside the vehicle, as one draws a thing that shakes. */
const mark: readonly Corner[] = [
  [32.4, 25.2, 0.3],
  [33.7, 28.4, 0.5],
  [31.6, 31.6, 0.5],
  [33.7, 35, 0.5],
  [31.6, 38.3, 0.5],
  [32.9, 41.2, 0.3],
  [31.7, 41.7, 0.3],
  [30, 38.3, 0.5],
  [32.1, 35, 0.5],
  [30, 31.6, 0.5],
  [32.1, 28.4, 0.5],
  [31.2, 25.7, 0.3],
];

export const vibration: readonly Shape[] = [mark, across(mark)].map((corners) => ({
  path: outline(corners),
  fill: '#888888',
  // Sets it off from a grey street seen from the air.
  stroke: 'white',
  strokeOpacity: 0.5,
  strokeWidth: 0.35,
}));

/** The vehicle's battery no longer supplies the tracker: a plug, crossed out. */
export const unplugged: readonly Shape[] = [
  { circle: [26, 17, 7], fill: '#D24343' },
  ...[
    'M23.09 15.38H28.91V17.3C28.91 19 27.7 19.9 26 19.9C24.3 19.9 23.09 19 23.09 17.3ZM26 19.9V21.19',
    'M24.38 12.79V15.38',
    'M27.61 12.79V15.38',
    'M22.44 13.44L29.56 20.56',
  ].map(
    (path): Shape => ({
      path,
      stroke: 'white',
      strokeWidth: 0.646184,
      strokeMiterlimit: 10,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    }),
  ),
];
