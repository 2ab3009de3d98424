/*
 * Draws a tall off-roader from above by stacking shells that are shifted along the vehicle and set
 * in by different amounts. Tyres go beneath the stack, then come side panels, roof, glass,
 * tailgate and lamps. The constants describe the right side, and the body adds the left with
 * across or bothSides. Many shapes overlap on purpose, so the order of the body decides what stays
 * visible.
 */
import { across, box, type Corner, whole } from '../outline';
import { twinBeams } from '../stateLayers';
import { drawVehicle } from '../vehicle';
import { bothSides, GLASS, HEADLAMP, part } from './parts';

const SKY = '#00A8E2';
const TAIL_LAMP = '#D01A1B';

/**
 * Darkens what is already painted, so it has to follow the shape it shades. The glass colour at
 * 0.15 lets the paint beneath show through.
 */
const shade = (corners: Corner[]) => ({ ...part(GLASS, corners), opacity: 0.15 });

/** One of the shells that lie on one another, and so give a tall body its thick edge. */
const shell = (front: number, inset = 0) =>
  whole([
    [18.5, front, 6],
    [25.8 - inset, front + 0.2, 3],
    [27.2 - inset, front + 5, 3],
    [27.2 - inset, front + 34, 3],
    [26.2 - inset, front + 37.4, 1.8],
    [18.5, front + 37.7, 5],
  ]);

/**
 * Reaches from x 26.7 to 27.8. The shell painted over it ends at 27.2, so 0.6 of the tyre stands
 * out.
 */
const rearTyre = box(26.7, 43.2, 27.8, 48.9, 0.5);
const frontTyre = box(26.7, 20.5, 27.8, 26.2, 0.5);
const roofSide = box(23, 32.1, 24.2, 49.2, 0.4);
const sidePanel: Corner[] = [
  [18.9, 16.3],
  [24.6, 16.6, 2],
  [26.1, 21, 2],
  [26.1, 48.9, 1],
  [18.9, 48.9],
];
const rearPiece = box(18.5, 45.4, 24.1, 46.9, 0.3);
/**
 * Fits between its neighbours: the rail ends at x 23.8 and the opening in the glass at 24.2, so
 * the strip from 23.9 to 24.2 stays visible though both are painted after it.
 */
const skyStrip = box(23.9, 31.9, 24.2, 45.4);
const headlamp: Corner[] = [
  [22.2, 14.7, 0.3],
  [25, 14.9, 1.2],
  [26.4, 18.9, 0.5],
  [24.8, 17, 1],
];
/**
 * The outlines overlap, and the body makes a separate shape of each, so that together they read as
 * one mirror.
 */
const mirror: Corner[][] = [
  [
    [25.6, 27.7, 0.2],
    [27.3, 27.9, 0.2],
    [27.3, 28.8, 0.2],
    [25.6, 28.6, 0.2],
  ],
  box(26.8, 27.5, 28.6, 29.2, 0.7),
  box(27, 28.4, 28.5, 29.7, 0.6),
  box(26.9, 28.2, 27.6, 29.3, 0.3),
];
const tailgate: Corner[] = [
  [18.5, 46.1],
  [24.1, 46.1],
  [24.4, 49.2, 0.7],
  [18.5, 49.7],
];
/**
 * Shares its last two corners with tailgate, so the shadow ends exactly on the lower edge. Change
 * those corners in both places.
 */
const tailgateShade: Corner[] = [
  [18.5, 48.9],
  [24.35, 48.4],
  [24.4, 49.2, 0.7],
  [18.5, 49.7],
];
const bumperEnd: Corner[] = [
  [24.6, 47.6, 0.4],
  [25.6, 47.8, 0.5],
  [25.6, 53.2, 0.8],
  [24.2, 53.5, 0.3],
  [25, 51.2, 0.6],
];
const tailLamp: Corner[] = [
  [26.7, 49.6, 0.3],
  [26.4, 52.4, 1],
  [25, 52.9, 0.4],
  [25.5, 50.6, 0.8],
];
/**
 * A strip 0.6 long across the side glass in the first colour, which divides it into windows:
 * pillar(38.2) covers y 38.2 to 38.8.
 */
const pillar = (front: number) => box(24.2, front, 26, front + 0.6);
const rail = box(23.4, 31.9, 23.8, 46.4, 0.2);

/**
 * A shell is 37.7 long, so shell(16.3) ends at y 54 and shell(14.1) at 51.8, and the lower one
 * shows for 2.2 at the rear. The shells set in by 0.35 leave a rim of the second colour at the
 * sides, and those set in by 0.6 leave 0.25 of the shaded one. The large glass shape has its inner
 * outline reversed to cut the opening for the roof.
 */
export const suv = drawVehicle({
  id: '7613_8922',
  shadow: {
    area: [4.51419, 12.0071, 27.9677, 47.9716],
    drops: [{ dx: 0, dy: 1.99291, blur: 1.99291, opacity: 0.6 }],
  },
  body: [
    part(GLASS, rearTyre),
    part(GLASS, frontTyre),
    part('secondary', shell(16.3)),
    part(GLASS, across(rearTyre)),
    part(GLASS, across(frontTyre)),
    part('secondary', shell(14.1)),
    part('primary', shell(14.5, 0.35)),
    part('primary', shell(15, 0.35)),
    shade(shell(15, 0.35)),
    part('primary', shell(14.8, 0.6)),
    part('primary', shell(16.2, 0.6)),
    part('secondary', across(roofSide)),
    part('secondary', across(sidePanel)),
    part('primary', across(rearPiece)),
    part(SKY, across(skyStrip)),
    part('secondary', roofSide),
    part('secondary', sidePanel),
    part(
      'primary',
      whole([
        [18.5, 16.2, 6],
        [23.6, 16.5, 1.6],
        [25.3, 25.4, 0.8],
        [18.5, 26.4, 5],
      ]),
    ),
    part('primary', rearPiece),
    part(HEADLAMP, headlamp),
    part(HEADLAMP, across(headlamp)),
    part(SKY, skyStrip),
    part('secondary', box(16.8, 53.4, 20.2, 53.7, 0.1)),
    part('secondary', box(15.9, 14, 21.1, 14.3, 0.1)),
    part(GLASS, box(14.5, 14.9, 22.5, 16.1, 0.5)),
    ...mirror.map((piece) => part('secondary', piece)),
    ...mirror.map((piece) => part('secondary', across(piece))),
    part(
      GLASS,
      whole([
        [18.5, 24.2, 6],
        [24.6, 24.9, 1.6],
        [25.9, 27, 0.8],
        [25.9, 49, 1],
        [18.5, 50.4, 4],
      ]),
      whole([
        [18.5, 31.4],
        [24.2, 31.9],
        [24.2, 46.9],
        [18.5, 46.9],
      ]).reverse(),
    ),
    part(
      'primary',
      whole([
        [18.5, 30.8, 5],
        [23.5, 31.6, 0.8],
        [23.6, 45.8],
        [18.5, 45.8],
      ]),
      ...bothSides(pillar(38.2), pillar(45.2)),
    ),
    part(GLASS, box(14.1, 33.3, 22.9, 37.5, 0.8)),
    part(
      GLASS,
      whole([
        [18.5, 48.4, 4],
        [24.2, 47.9, 0.6],
        [25, 51.6, 0.9],
        [18.5, 52.6, 5],
      ]),
    ),
    part('primary', across(tailgate)),
    shade(across(tailgateShade)),
    part('primary', tailgate),
    shade(tailgateShade),
    part('secondary', box(12.6, 52.9, 24.4, 53.6, 0.3)),
    part('secondary', across(bumperEnd)),
    part('secondary', bumperEnd),
    part(TAIL_LAMP, across(tailLamp)),
    part(TAIL_LAMP, tailLamp),
    part('secondary', across(rail)),
    part('secondary', rail),
  ],
  beams: twinBeams(
    [
      [23, 15.5],
      [26, 18.5],
    ],
    [
      [11, 18.5],
      [14, 15.5],
    ],
  ),
});
