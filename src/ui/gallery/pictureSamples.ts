/*
 * Pairs each exported picture with the props to draw it with in a given theme. A table maps
 * picture names to functions that make one or more sets of props from the palette; names without
 * an entry get a single empty set. `pictureSamples` walks through the exports, calls the matching
 * function and lays the result over the theme's name and darkness. A new export therefore turns up
 * by itself, and needs an entry here only if those common props are not enough.
 */
import type { ComponentType } from 'react';
import * as pictures from '../pictures';
import * as safeParking from '../pictures/safeParking';
import type { Theme, ThemePalette } from '../theme';

type Props = Readonly<Record<string, unknown>>;
/**
 * Gets the palette first, as most entries read colors from it. The list must not be empty, because
 * users of the samples take the first one.
 */
type Samples = (palette: ThemePalette, theme: Theme) => readonly Props[];

const colored: Samples = ({ TextPrimary: color }) => [{ color }];
/**
 * Here `theme` is the whole palette. It replaces the theme's name, since a sample's own props are
 * spread last.
 */
const palettes: Samples = (theme) => [{ theme }];
/**
 * Two states: the default one, and the one for cars.
 */
const both: Samples = () => [{}, { car: true }];
/**
 * Takes the size now and returns a function that ignores the theme: `sized(29, 49)` gives `[{
 * width: 29, height: 49 }]` in any theme.
 */
const sized =
  (width: number, height: number): Samples =>
  () => [{ width, height }];
const connection: Samples = ({ Primary: colorPrimary, VectorSecondary: colorSecondary }) => [
  { colorPrimary, colorSecondary },
];

/** What pictures need beside the theme's name, and those that look different by their state. */
const SAMPLES: Readonly<Record<string, Samples>> = {
  AmazonIcon: colored,
  // The prop names are the picture's own, so `Primary` keeps its capital letter.
  AngleCalib: (theme) => [
    {
      circumference: theme.SuccessSecondary,
      background: theme.StatusBackground,
      bikeIcon: theme.TextBackground,
      Primary: theme.Primary,
    },
  ],
  AppStoreIcon: colored,
  AutoRickshaw: sized(29, 49),
  // Four samples that differ in `bars` alone, from 0 to 5.
  BatteryIcon: ({ TextPrimary: batteryBorder }) =>
    [0, 1, 3, 5].map((bars) => ({ bars, batteryBorder })),
  // Like the upright battery, but the last sample has 6 bars.
  BatteryIconHorizontal: ({ TextPrimary: batteryBorder }) =>
    [0, 1, 3, 6].map((bars) => ({ bars, batteryBorder })),
  BikeIllustration: (theme) => [
    {
      bikeColor: theme.VectorBike,
      tyres: theme.VectorsBikeTyre,
      stand: theme.VectorsBikeStand,
      engine: theme.TextBackground,
      parts: theme.TextSecondary,
    },
  ],
  BlockedSim: palettes,
  BlushEmoji: sized(64, 64),
  BTConnect: connection,
  BTConnectCar: connection,
  BTConnected: () => [{}, { complete: true }],
  BTError: connection,
  // The palette goes in as `theme` in both samples; the second adds the error state.
  BTTethering: (theme) => [{ theme }, { theme, error: true }],
  Chevrons: ({ Primary: color }) => [{ color }],
  EngineOn: ({ Primary: colorPrimary, ConstantLightGrey: bounds }) => [{ colorPrimary, bounds }],
  FeedbackSVG: sized(293, 245),
  FlipkartIcon: colored,
  FoldedHandsEmoji: sized(64, 64),
  FourWheeler: sized(20, 33),
  FrownEmoji: sized(64, 64),
  GPSFixed: ({ SuccessSecondary: color }) => [{ color }],
  HeavyVehicle: sized(27, 50),
  // This one gets its color and its size together, so neither `colored` nor `sized` would do.
  IconSVG: ({ Primary: color }) => [{ color, width: 25, height: 30 }],
  InfoIcon: colored,
  InstallationDone: ({ Primary: colorPrimary, CardTertiary: background }) => [
    { colorPrimary, background },
  ],
  InstallWithMechanic: both,
  InstallYourself: both,
  Internet: colored,
  Location: sized(312, 189),
  LogoSVG: sized(180, 48),
  NeedHelp: (theme) => [
    {
      colorPrimary: theme.Primary,
      colorSecondary: theme.VectorSecondary,
      background: theme.CardTertiary,
      border: theme.TextPrimary,
    },
  ],
  NoSharingDetails: palettes,
  ObdPort: ({ TextSupreme: color }) => [{ color }],
  OverspeedSVG: (theme) => [{ theme }, { theme, car: true }],
  PlayStoreIcon: colored,
  // One sample for each of the five products, all 110 by 110.
  ProductPicture: () =>
    ['wired', 'obd', 'wireless', 'sim', 'sim4g'].map((product) => ({
      product,
      width: 110,
      height: 110,
    })),
  ProductsIcon: colored,
  Relay: sized(312, 173),
  RideSection: sized(160, 12),
  SharedPlaceholder: palettes,
  SmartBikeBanner: ({ CardSelected: bannerBgColor }) => [{ bannerBgColor }],
  StarStruckEmoji: sized(64, 64),
  SubscriptionExp: ({ Primary: colorPrimary }) => [{ colorPrimary }],
  TetheringStatus: () => [{}, { car: true, error: true }],
  TwoWheeler: sized(27, 51),
  UploadDevImage: ({ VectorSecondary: colorPrimary }) => [{ colorPrimary }],
  Wiring: () => [{}, { isFourWired: true }],
};

/**
 * `Picture` takes loose props, because the pictures differ in what they accept. The compiler thus
 * does not check a sample against its picture; drawing it in the test does.
 */
export interface PictureSample {
  name: string;
  Picture: ComponentType<Props>;
  /** One for each state that it is shown in. */
  samples: readonly Props[];
}

/** Every picture with what it is to be drawn with in a theme. */
export const pictureSamples = (theme: Theme): PictureSample[] =>
  Object.entries({ ...pictures, ...safeParking, SmallShield: pictures.Shield }).map(
    ([name, Picture]) => ({
      name,
      Picture: Picture as unknown as ComponentType<Props>,
      samples: (SAMPLES[name]?.(theme.palette, theme) ?? [{}]).map((props) => ({
        theme: theme.themeName,
        themeName: theme.themeName,
        isDarkTheme: theme.isDarkTheme,
        ...props,
      })),
    }),
  );
