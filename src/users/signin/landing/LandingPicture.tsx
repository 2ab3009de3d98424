import { StyleSheet, View } from 'react-native';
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
/** The hills go on below a window of this height, as the picture is moved up in a low one. */
const HEIGHT = 844;
const GROUND = 1200;
/** The lower edge of the marked place, and the room that the page's texts take below it. */
const PLACE = 622;
export const TEXTS = 213;

interface PartProps {
  look: Look;
}

/** A part that takes on the shape of the window. */
const stretched = (shapes: (look: Look) => Shape[]) =>
  picture<PartProps>({
    size: [WIDTH, GROUND],
    fitsBox: true,
    stretches: true,
    shapes: ({ look }) => shapes(look),
  });

/** A part that keeps its own, in a square around its place. */
const upright = ([x, y, reach]: Place, shapes: (look: Look) => Shape[]) =>
  picture<PartProps>({
    size: [2 * reach, 2 * reach],
    fitsBox: true,
    shapes: ({ look }) => [
      { transform: `translate(${reach - x} ${reach - y})`, group: shapes(look) },
    ],
  });

type Place = readonly [x: number, y: number, reach: number];
const SUN: Place = [270, 520, 24];
const MARK: Place = [215, 614, 40];

const Sky = stretched(({ sky, sun }) => [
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
]);

const Sun = upright(SUN, ({ sun }) => [{ circle: SUN, fill: sun }]);

const Land = stretched(({ hills, road, signal }) => [
  {
    path: 'M0 534C60 494 110 504 160 526S260 489 320 519S380 524 390 514V1200H0Z',
    fill: hills[0],
  },
  { path: 'M0 570C50 534 120 549 190 574S320 539 390 562V1200H0Z', fill: hills[1] },
  { path: 'M0 624C80 574 160 602 240 614S350 586 390 600V1200H0Z', fill: hills[2] },
  {
    path: 'M212 612C232 646 110 676 112 730S150 796 40 844L-775 1200H594L350 844C310 786 212 774 208 728S246 648 219 612Z',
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
]);

const Mark = upright(MARK, ({ signal }) => [
  { ellipse: [215, 614, 14, 4], stroke: signal, strokeOpacity: 0.8 },
  { ellipse: [215, 614, 26, 8], stroke: signal, strokeOpacity: 0.4 },
  {
    path: 'M215 614C205 601 201 595 201 588A14 14 0 0 1 229 588C229 595 225 601 215 614ZM215 583A5 5 0 0 0 215 593A5 5 0 0 0 215 583Z',
    fill: signal,
    fillRule: 'evenodd',
  },
]);

/**
 * A road over the hills to a marked place; it fills the window, whatever its shape, and on a low one
 * moves up until the texts leave the place free. It lies behind the first page, which is drawn before
 * any script could measure the window. A theme without a picture shows its plain background.
 */
export function LandingPicture() {
  const { themeName } = useTheme();
  const look = LOOKS[themeName];
  return (
    look && (
      <View style={styles.window}>
        <View style={styles.above}>
          <Sky look={look} style={styles.whole} />
          <Sun look={look} style={styles.sun} />
          <Land look={look} style={styles.whole} />
          <Mark look={look} style={styles.mark} />
        </View>
        <View style={styles.texts} />
      </View>
    )
  );
}

const share = (part: number, whole: number) => `${(100 * part) / whole}%` as const;

/** The square of an upright part, as shares of what lies above the texts. */
const squareAt = ([x, y, reach]: Place) =>
  ({
    position: 'absolute',
    left: share(x - reach, WIDTH),
    top: share(y - reach, PLACE),
    width: share(2 * reach, WIDTH),
    height: share(2 * reach, PLACE),
  }) as const;

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', justifyContent: 'flex-end' },
  above: { flexShrink: 0, height: share(PLACE, HEIGHT) },
  texts: { flexShrink: 0, height: share(HEIGHT - PLACE, HEIGHT), minHeight: TEXTS },
  whole: { position: 'absolute', top: 0, width: '100%', height: share(GROUND, PLACE) },
  sun: squareAt(SUN),
  mark: squareAt(MARK),
});
