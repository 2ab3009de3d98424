import type { Shape } from '../shapes';
import { wordMark } from './brand';
import { lettering } from './lettering';
import { fade } from './paint';

const YELLOW = '#FFBE00';
const SMALL_PRINT = '#777777';

/** A grey that keeps devices apart from dark and light grounds alike. */
const EDGE = '#5B5E66';

/** The wired tracker lying flat, 67 wide and 39.6 high. */
export const wiredTracker: readonly Shape[] = [
  { rect: [0, 0, 67, 39.58, 5.93], fill: '#222224' },
  wordMark(15, 15.86, 7.86, YELLOW),
  lettering(4.8, 4.9, 'THIS SIDE MUST FACE SKY', { size: 1.4, color: SMALL_PRINT }),
];

/** The tracker with a SIM card of its own, standing upright, 32 wide and 76 high. */
export const simTracker: readonly Shape[] = [
  { rect: [0, 0, 32, 76, 3.9], fill: '#333333' },
  lettering(24.8, 73.2, 'THIS SIDE TOWARDS SKY', { size: 1.7, color: SMALL_PRINT, turn: -90 }),
  {
    path: 'M12.6 23V21.4M11.9 21.3H13.3M14 23V22.4M15 23V22M16 23V21.5M19.6 23.1H18L17.4 21.4A1.6 1.6 0 0 0 19.3 22.8M19 21.2A1 1 0 0 1 19.8 22',
    stroke: '#000000',
    strokeWidth: 0.5,
    strokeLinecap: 'round',
  },
  { transform: 'translate(13.8 60) rotate(-90)', group: [wordMark(0, 0, 4.3, YELLOW)] },
];

/** The wireless tracker, which runs on its battery, 44 wide and 44 high. */
export const wirelessTracker: readonly Shape[] = [
  {
    rect: [0.5, 0.5, 43, 43, 12],
    fill: fade([0, 0, 0, 44], [0, '#3A3C42'], [1, '#1E1F23']),
    stroke: EDGE,
    strokeWidth: 1,
  },
  { circle: [22, 18, 8.4], stroke: YELLOW, strokeWidth: 1.6 },
  { path: 'M23.4 12.6L18.6 18.8H21.6L20.6 23.4L25.4 17.2H22.4z', fill: YELLOW },
  wordMark(12.4, 32.6, 4.2, YELLOW),
];

/** A tracker with an edge of light and its cable, as it comes out of the box: 92 wide and 40 high. */
export const wiredTrackerWithCable: readonly Shape[] = [
  {
    path: 'M66 14C76 12 76 4 84 5M66 18C78 18 78 13 86 14M66 22C78 22 80 24 88 23M66 26C76 28 78 34 86 33',
    stroke: '#D24343',
    strokeWidth: 1.8,
    strokeLinecap: 'round',
  },
  {
    path: 'M66 18C78 18 78 13 86 14M66 26C76 28 78 34 86 33',
    stroke: '#8E939C',
    strokeWidth: 1.8,
    strokeLinecap: 'round',
  },
  ...wiredTracker,
  { rect: [0.5, 0.5, 66, 38.58, 5.4], stroke: EDGE, strokeWidth: 1 },
];
