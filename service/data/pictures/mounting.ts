import { motorcycle } from '../../../src/ui/pictures/parts/motorcycle';
import { at } from '../../../src/ui/pictures/parts/place';
import { pin } from '../../../src/ui/pictures/parts/things';
import { wiredTrackerWithCable } from '../../../src/ui/pictures/parts/trackers';
import type { Shape } from '../../../src/ui/pictures/shapes';
import { svgText } from '../../../src/ui/pictures/svgText';

const SIZE = 720;

const line = (path: string, stroke: string, strokeWidth: number): Shape => ({
  path,
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/** A bar of the frame, seen from close by. */
const bar = (y: number): Shape[] => [
  line(`M-20 ${y}H740`, '#3C434E', 64),
  line(`M-20 ${y - 16}H740`, '#59626F', 10),
];

const tie = (x: number): Shape[] => [
  line(`M${x} 236V476`, '#F4F5F7', 20),
  { rect: [x - 20, 330, 40, 30, 6], fill: '#F4F5F7' },
];

const SCENES: Readonly<Record<string, readonly Shape[]>> = {
  // Under the seat
  'mounting-1': [motorcycle(50, 200, 4.6), pin(204, 276, 3.4, '#FFBE00', '#222224')],
  // Its label towards the sky
  'mounting-2': [
    ...bar(560),
    at(120, 300, 5.4, wiredTrackerWithCable),
    line('M300 240V110M250 160L300 110L350 160', '#0083E2', 22),
  ],
  // Held by two ties
  'mounting-3': [...bar(450), at(120, 250, 5.4, wiredTrackerWithCable), ...tie(180), ...tie(420)],
};

/** Where a tracker sits in a vehicle, and how it is held there. */
export const MOUNTING_PICTURES = Object.fromEntries(
  Object.entries(SCENES).map(([name, shapes]) => [
    name,
    svgText(
      {
        size: [SIZE, SIZE],
        shapes: () => [{ rect: [0, 0, SIZE, SIZE], fill: '#DFE5EC' }, ...shapes],
      },
      {},
    ),
  ]),
);
