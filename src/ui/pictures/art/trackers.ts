/*
 * Composes product pictures from shared tracker and card drawings, which are placed by shifting,
 * turning and scaling whole groups. Later shapes cover earlier ones, so shadows come first and
 * cards last. Only the small tile icon draws its devices itself, in outlines that take the
 * caller's colour.
 */
import { at } from '../parts/place';
import { simCard } from '../parts/things';
import {
  simTracker,
  wiredTracker,
  wiredTrackerWithCable,
  wirelessTracker,
} from '../parts/trackers';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const SIM = { card: '#A40000', chip: '#FFD660', contacts: '#FD8D09' } as const;

/** The tracker with a SIM card of its own. */
export const NimboSIM = picture({
  size: [51, 67],
  // The card comes second and so lies over the tracker.
  shapes: () => [at(19, 0, 1, simTracker), simCard(0, 35, 1, SIM)],
});

/** The wired tracker with the card that connects it. */
export const BraskSIM = picture({
  size: [51, 67],
  // The turn maps a point x, y of the tracker to 11.31 + y, 67.12 - x, so its length runs upwards
  // from the lower edge.
  shapes: () => [
    { transform: 'translate(11.31 67.12) rotate(-90)', group: wiredTracker },
    simCard(0, 35, 1, SIM),
  ],
});

/**
 * Drawn with radius 1 and then scaled, strokes included. The ring reaches from 0.37 to 0.79 and
 * the teeth start near 0.7, so they overlap it and leave no gap. At radius 4.46 a tooth is about
 * 1.34 wide.
 */
const gear = (x: number, y: number, radius: number, fill: string): Shape => ({
  transform: `translate(${x} ${y}) scale(${radius})`,
  group: [
    { circle: [0, 0, 0.58], stroke: fill, strokeWidth: 0.42 },
    {
      path: 'M0-1V-.7M0 .7V1M-1 0H-.7M.7 0H1M-.7-.7L-.5-.5M.5 .5L.7 .7M.7-.7L.5-.5M-.5 .5L-.7 .7',
      stroke: fill,
      strokeWidth: 0.3,
    },
  ],
});

/** The wired tracker is fitted. */
export const BraskInstall = picture({
  size: [64, 64],
  shapes: () => [
    gear(21.5, 4.5, 4.46, '#222222'),
    gear(59.5, 49.5, 1.46, '#222222'),
    gear(55.5, 13.5, 2.5, '#9C8F1F'),
    { transform: 'translate(-12 26.44) rotate(-17.766)', group: wiredTracker },
  ],
});

/** The wired tracker as it comes out of the box. */
export const WiredTracker = picture({
  size: [80, 70],
  shapes: () => [
    { ellipse: [40, 63, 34, 4], fill: '#000000', fillOpacity: 0.18 },
    { transform: 'translate(2 34) rotate(-18) scale(.84)', group: wiredTrackerWithCable },
  ],
});

/** All models beside each other. */
export const AllTrackers = picture({
  size: [260, 130],
  // The outline sits in the tracker's own group, so it is scaled by 1.3 along with it.
  shapes: () => [
    { ellipse: [130, 118, 112, 8], fill: '#000000', fillOpacity: 0.18 },
    at(50, 16, 1.3, [
      ...simTracker,
      { rect: [0.5, 0.5, 31, 75, 3.4], stroke: '#5B5E66', strokeWidth: 1 },
    ]),
    { transform: 'translate(72 66) rotate(-4) scale(1.36)', group: wiredTrackerWithCable },
    at(176, 46, 1.6, wirelessTracker),
  ],
});

/** All models in one colour, for a small tile. */
export const ProductsIcon = picture<{ color?: string }>({
  size: [48, 31],
  // Nothing is filled behind the front device, so it can't hide the others; their outlines stop
  // short of it instead. The upper one ends at y 9, above the front edge at 12.6.
  shapes: ({ color }) => [
    {
      path: 'M13 4.6H7A2.4 2.4 0 0 0 4.6 7V25A2.4 2.4 0 0 0 7 27.4H11M34.4 9V5.6A2.4 2.4 0 0 0 32 3.2H20A2.4 2.4 0 0 0 17.6 5.6V9',
      stroke: color,
      strokeWidth: 1.6,
      strokeLinecap: 'round',
    },
    { rect: [15, 12.6, 28.4, 15.4, 3], stroke: color, strokeWidth: 1.6 },
    { circle: [22, 20.3, 2.4], fill: color },
    {
      path: 'M28 18.4H37.6M28 22.2H34',
      stroke: color,
      strokeWidth: 1.6,
      strokeLinecap: 'round',
    },
  ],
});
