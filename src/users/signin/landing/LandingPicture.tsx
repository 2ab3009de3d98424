import { StyleSheet } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { picture } from '../../../ui/pictures/picture';
import type { Shape } from '../../../ui/pictures/shapes';
import { Palette, type ThemeName, useTheme } from '../../../ui/theme';

interface Look {
  /** From the zenith down to the horizon. */
  sky: readonly [string, string, string];
  sun: string;
  /** The far, the middle and the near ones. */
  hills: readonly [string, string, string];
  road: string;
  /** The marks on the road, and the place that it leads to. */
  signal: string;
}

const LOOKS: Partial<Record<ThemeName, Look>> = {
  Amber: {
    sky: [Palette.Night, Palette.RangoonDark, Palette.Yellow30],
    sun: Palette.Yellow,
    hills: [Palette.Yellow30, Palette.MediumDarkGrey, Palette.Cinder],
    road: Palette.RangoonDark,
    signal: Palette.Yellow,
  },
  Ocean: {
    sky: [Palette.Blue15, Palette.PaleBlue, Palette.PureWhite],
    sun: Palette.PureWhite,
    hills: [Palette.DreamingBlue, Palette.LightSteelBlue, Palette.GunMetal],
    road: Palette.Clay,
    signal: Palette.Blue,
  },
};

const WIDTH = 390;
const HEIGHT = 844;
/** The lower edge of the marked place, and the room that the page's texts take below it. */
const PLACE = 622;
const TEXTS = 213;

/** Fits the picture to the window; on a low one it moves up until the texts leave the place free. */
function fitted(wide: number, high: number): string {
  const scale = high / HEIGHT;
  const covered = Math.max(0, PLACE * scale - (high - TEXTS));
  return `translate(0 ${-covered}) scale(${wide / WIDTH} ${scale})`;
}

/** What has a shape of its own keeps it where the window stretches the rest. */
function upright(x: number, y: number, wide: number, high: number, group: Shape[]): Shape {
  const [across, down] = [wide / WIDTH, high / HEIGHT];
  const scale = Math.min(across, down);
  const factors = `${scale / across} ${scale / down}`;
  return { transform: `translate(${x} ${y}) scale(${factors}) translate(${-x} ${-y})`, group };
}

/** A road over the hills to a marked place; it fills the window, whatever its shape. */
const Road = picture<{ look: Look; wide: number; high: number }>({
  size: ({ wide, high }) => [wide, high],
  shapes: ({ look: { sky, sun, hills, road, signal }, wide, high }) => [
    {
      transform: fitted(wide, high),
      group: [
        {
          rect: [0, 0, WIDTH, HEIGHT],
          fill: {
            type: 'linear',
            at: [0, 0, 0, 580],
            stops: sky.map((color, i) => ({ offset: i / 2, color })),
          },
        },
        {
          circle: [270, 520, 250],
          fill: {
            type: 'radial',
            at: [270, 520, 250],
            stops: [
              { offset: 0, color: sun, opacity: 0.7 },
              { offset: 1, color: sun, opacity: 0 },
            ],
          },
        },
        upright(270, 520, wide, high, [{ circle: [270, 520, 24], fill: sun }]),
        {
          path: 'M0 534C60 494 110 504 160 526S260 489 320 519S380 524 390 514V1200H0Z',
          fill: hills[0],
        },
        { path: 'M0 570C50 534 120 549 190 574S320 539 390 562V1200H0Z', fill: hills[1] },
        { path: 'M0 624C80 574 160 602 240 614S350 586 390 600V1200H0Z', fill: hills[2] },
        {
          path: 'M212 612C232 646 110 676 112 730S150 796 40 844L-317 1000H457L350 844C310 786 212 774 208 728S246 648 219 612Z',
          fill: road,
        },
        {
          path: 'M215 614C240 650 160 680 160 730S240 790 195 844',
          // Fades before it comes to the texts.
          stroke: {
            type: 'linear',
            at: [0, 614, 0, 644],
            stops: [
              { offset: 0, color: signal },
              { offset: 1, color: signal, opacity: 0 },
            ],
          },
          strokeWidth: 2,
          strokeDasharray: '8 8',
        },
        upright(215, 614, wide, high, [
          { ellipse: [215, 614, 14, 4], stroke: signal, strokeOpacity: 0.8 },
          { ellipse: [215, 614, 26, 8], stroke: signal, strokeOpacity: 0.4 },
          {
            path: 'M215 614C205 601 201 595 201 588A14 14 0 0 1 229 588C229 595 225 601 215 614ZM215 583A5 5 0 0 0 215 593A5 5 0 0 0 215 583Z',
            fill: signal,
            fillRule: 'evenodd',
          },
        ]),
      ],
    },
  ],
});

/** Lies behind the first page; a theme without a picture shows its plain background. */
export function LandingPicture() {
  const { themeName } = useTheme();
  const { width, height } = useSafeAreaFrame();
  const look = LOOKS[themeName];
  return look && <Road look={look} wide={width} high={height} style={StyleSheet.absoluteFill} />;
}
