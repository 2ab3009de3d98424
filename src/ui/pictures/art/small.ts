/*
 * Draws three small icons: a cart, a SIM card and a battery. The first two are fixed outlines, and
 * the battery builds its bars from a number and picks their colour by how many there are.
 */
import { Palette } from '../../theme';
import { picture } from '../picture';

const { Boulder, CarminePink, PureWhite, Yellow } = Palette;

/** The cart of an online shop. */
export const AmazonIcon = picture<{ color?: string }>({
  size: [24, 21],
  shapes: ({ color = PureWhite }) => [
    {
      path: 'M1 2H5L8.5 14H19L22.5 5H6',
      stroke: color,
      strokeWidth: 2,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    { circle: [10, 18, 2], fill: color },
    { circle: [18, 18, 2], fill: color },
  ],
});

/** The card that connects a tracker. */
export const NimboSIM = picture({
  size: [51, 67],
  // The chip's lines come before its middle square, whose white fill hides the part of the upright
  // line that runs through it.
  shapes: () => [
    { path: 'M6 0H34L51 17V61A6 6 0 0 1 45 67H6A6 6 0 0 1 0 61V6A6 6 0 0 1 6 0Z', fill: Yellow },
    { rect: [11, 28, 29, 28, 5], fill: PureWhite },
    { path: 'M11 37H20M11 47H20M31 37H40M31 47H40M25.5 28V56', stroke: Boulder, strokeWidth: 2 },
    { rect: [19, 35, 13, 14, 3], fill: PureWhite, stroke: Boulder, strokeWidth: 2 },
  ],
});

const BARS = 5;
/**
 * Expects fifths: 4 and up is green, 2 and 3 are yellow, less is red.
 */
const chargeColor = (bars: number): string => {
  if (bars >= 4) return '#46BC59';
  return bars >= 2 ? Yellow : CarminePink;
};

interface BatteryProps {
  /** How full it is, in fifths; nothing when that is not known. */
  bars?: number;
  batteryBorder?: string;
}

/** How full the battery of a wireless tracker is. */
export const BatteryIconHorizontal = picture<BatteryProps>({
  size: [34, 18],
  // A missing count and 0 both show the red exclamation mark instead of bars. Higher counts are
  // cut to five, so 7 draws five bars. They start 4.8 apart from x 4, and the fifth ends at 26.8,
  // inside the case that ends at 30.
  shapes: ({ bars, batteryBorder = Boulder }) => [
    { rect: [1, 1, 29, 16, 4], stroke: batteryBorder, strokeWidth: 1.5 },
    { rect: [31, 6, 3, 6, 1.5], fill: batteryBorder },
    ...(bars
      ? Array.from({ length: Math.min(bars, BARS) }, (_, i) => ({
          rect: [4 + i * 4.8, 4, 3.6, 10, 1] as const,
          fill: chargeColor(bars),
        }))
      : [
          {
            path: 'M15.5 4.5V10',
            stroke: CarminePink,
            strokeWidth: 2.4,
            strokeLinecap: 'round',
          } as const,
          { circle: [15.5, 13.3, 1.4], fill: CarminePink } as const,
        ]),
  ],
});
