/*
 * Builds the pictures of the engine state, of a motorcycle on its stand and of a lean dial. Small
 * functions turn a set of colours into shapes, and the pictures join these into one list in which
 * later shapes lie over earlier ones. Dial, needle and hub share the centre 150 150 in a box of
 * 300 by 150, so they match both in a single picture and as three stacked ones. In a stack the
 * needle belongs between the dial and the hub.
 */
import { Palette } from '../../theme';
import { nakedBike } from '../parts/nakedBike';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const GREY = '#CDCDCD';

const BOLT = 'M112 84L88 118H104L98 146L124 108H107L114 84z';

/** The sign that vehicles themselves show for their engine. */
const engine = (bounds: string | undefined, bolt: string | undefined): Shape[] => [
  {
    path: 'M80 42H132M106 42V60M34 90V146M34 118H50',
    stroke: bounds,
    strokeWidth: 8.4,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  },
  {
    path: 'M72 60H130Q134 60 137 63L151 77Q154 80 154 84V92H168V82Q168 78 172 78H180Q184 78 184 82V146Q184 150 180 150H172Q168 150 168 146V136H154V150Q154 154 151 157L141 167Q138 170 134 170H88Q84 170 81 167L53 139Q50 136 50 132V82Q50 78 53 75L65 63Q68 60 72 60z',
    stroke: bounds,
    strokeWidth: 8.4,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  },
  { path: BOLT, fill: bolt, stroke: bolt, strokeWidth: 2, strokeLinejoin: 'round' },
];

/** The engine is to run. */
export const EngineOn = picture<{ bounds?: string; colorPrimary?: string }>({
  size: [211, 211],
  shapes: ({ bounds, colorPrimary }) => engine(bounds, colorPrimary),
});

/** The engine is to stand still. */
export const EngineOff = picture<{ bounds?: string; colorPrimary?: string }>({
  size: [211, 211],
  // Reads none of its props: the engine is grey whatever the caller passes. The slash comes last
  // so that it crosses the bolt.
  shapes: () => [
    ...engine(GREY, GREY),
    { path: 'M76 84L136 146', stroke: GREY, strokeWidth: 6, strokeLinecap: 'square' },
  ],
});

interface BikeColors {
  bikeColor?: string;
  tyres?: string;
  stand?: string;
  engine?: string;
  parts?: string;
}

/** A motorcycle stands on its main stand. */
export const BikeIllustration = picture<BikeColors>({
  size: [312, 264],
  // The renamed engine colour keeps the function engine of this module from being hidden. The
  // stand comes first so that the bike is painted over it.
  shapes: ({ bikeColor: body, tyres: rims, stand, engine: block, parts }) => [
    {
      path: 'M158 196L140 248H128M172 196L160 250H176',
      stroke: stand,
      strokeWidth: 7,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    nakedBike(0, 88, 1.78, { body, rims, parts, engine: block }),
  ],
});

/**
 * Primary colours the needle in AngleCalib alone; dial and hub ignore it.
 */
interface DialColors {
  circumference?: string;
  background?: string;
  bikeIcon?: string;
  Primary?: string;
}

/**
 * Two half discs with radii 150 and 141.9 leave a rim 8.1 wide in the colour of the circumference.
 * The defaults step in for undefined only.
 */
const dial = ({
  circumference = Palette.Green,
  background = Palette.LightGrey,
  bikeIcon = Palette.Grey,
}: DialColors): Shape[] => [
  { path: 'M0 150A150 150 0 0 1 300 150z', fill: circumference },
  { path: 'M8.1 150A141.9 141.9 0 0 1 291.9 150z', fill: background },
  {
    path: Array.from({ length: 13 }, (_, i) => {
      // Steps of 15 degrees from the left end over the top to the right end; i = 6 points straight
      // up.
      const angle = (Math.PI * i) / 12;
      const point = (out: number) =>
        `${(150 - out * Math.cos(angle)).toFixed(1)} ${(150 - out * Math.sin(angle)).toFixed(1)}`;
      // Ends 0 and 12 lie on the base line and get no tick. Each third tick is 12 long, the others
      // 6: i = 6 gives M150.0 16.0L150.0 28.0.
      return i % 12 ? `M${point(134)}L${point(i % 3 ? 128 : 122)}` : '';
    }).join(''),
    stroke: bikeIcon,
    strokeWidth: 2,
    strokeLinecap: 'round',
  },
  // From the front: mirrors, handlebar, lamp, fork and tyre
  {
    path: 'M108 62Q128 54 150 60Q172 54 192 62M118 58L112 46M182 58L188 46M134 62L138 106M166 62L162 106',
    stroke: bikeIcon,
    strokeWidth: 6,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  },
  { ellipse: [110, 42, 9, 6], fill: bikeIcon },
  { ellipse: [190, 42, 9, 6], fill: bikeIcon },
  { circle: [150, 66, 16], fill: bikeIcon },
  { circle: [150, 66, 10.6], stroke: background, strokeWidth: 2.4 },
  { path: 'M132 90Q150 78 168 90L164 100Q150 92 136 100z', fill: bikeIcon },
  { rect: [139, 92, 22, 56, 10], fill: bikeIcon },
  {
    path: 'M143 104L157 100M143 112L157 108M143 120L157 116M143 128L157 124',
    stroke: background,
    strokeWidth: 2,
    strokeLinecap: 'round',
  },
];

/**
 * Points straight up with its foot near 150 150, so a turn has to go around that point.
 */
const needle = (color: string): Shape => ({
  path: 'M147.4 148L149.6 26H150.4L152.6 148z',
  fill: color,
  stroke: color,
  strokeWidth: 1.7,
  strokeLinejoin: 'round',
});

const hub = ({ bikeIcon = Palette.Grey }: DialColors): Shape => ({
  path: 'M130 150A20 20 0 0 1 170 150z',
  fill: bikeIcon,
});

/** A dial that tells how far a vehicle leans; this one stands upright. */
export const AngleCalib = picture<DialColors>({
  size: [300, 150],
  shapes: (colors) => [...dial(colors), needle(colors.Primary ?? Palette.Yellow), hub(colors)],
});

/** The same in pieces, for a needle that moves. */
export const Dial = picture<DialColors>({ size: [300, 150], shapes: dial });
export const Needle = picture<{ color: string }>({
  size: [300, 150],
  shapes: ({ color }) => [needle(color)],
});
/**
 * A picture of its own, so that it can cover the foot of a needle that moves beneath it.
 */
export const Hub = picture<DialColors>({ size: [300, 150], shapes: (colors) => [hub(colors)] });
