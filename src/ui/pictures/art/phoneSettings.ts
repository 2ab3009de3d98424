/*
 * Draws pages of a phone's settings that show which entry to tap or which switch to turn on.
 * `settings` wraps each page: it picks the palette from the theme, draws the phone and lays the
 * shapes from the page's `content` function over the screen. Small helpers draw the cards, gray
 * bars, switches and arrows, and longer ones, such as `profile` and `discovery`, hold what two
 * pages have in common. All positions are in the units of the whole picture, 260 by 220, not of
 * the phone.
 */
import { lettering } from '../parts/lettering';
import { phone } from '../parts/phone';
import { rune } from '../parts/signs';
import { corners } from '../parts/things';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * One full palette per theme. The helpers take either the whole palette or a single color from it,
 * so a new page needs no check of the theme.
 */
interface Colors {
  frame: string;
  background: string;
  /** What stands for icons and texts that don't matter here. */
  foreground: string;
  /** The same where no card lies below. */
  faint: string;
  /**
   * Also colors the arrows, and the Bluetooth sign on the Android page.
   */
  textPrimary: string;
  textSecondary: string;
  card: string;
  /**
   * The box of the pairing request, which lies above the darkened page.
   */
  popup: string;
  /**
   * The groove of a switch that is on; `primary` fills its knob.
   */
  track: string;
  primary: string;
}

/**
 * Here `faint` has the same value as `card`, so a bar in that color would vanish on a card; shapes
 * on cards have to use `foreground`. The light palette has one gray for both and would not reveal
 * the mistake.
 */
const DARK: Colors = {
  frame: '#444444',
  background: '#222222',
  foreground: '#444444',
  faint: '#333333',
  textPrimary: '#F3F3F3',
  textSecondary: '#AAAAAA',
  card: '#333333',
  popup: '#2E2E2E',
  track: '#111111',
  primary: '#FFBE00',
};
const LIGHT: Colors = {
  frame: '#AAAAAA',
  background: '#FAFAFA',
  foreground: '#CCCCCC',
  faint: '#CCCCCC',
  textPrimary: '#111111',
  textSecondary: '#444444',
  card: '#EEEEEE',
  popup: '#EEEEEE',
  track: '#BEE0EC',
  primary: '#00A8E2',
};

/**
 * One path may hold several lines, so a card needs a single call for all its dividers. The white
 * at a tenth of its strength is the same in both themes.
 */
const divider = (path: string): Shape => ({
  path,
  stroke: '#FFFFFF',
  strokeOpacity: 0.1,
  strokeWidth: 0.5,
});

/**
 * The corners grow with the height: a bar 6 high gets 2.4. This stays below half the height, so
 * the ends are not fully round.
 */
const bar = (x: number, y: number, width: number, height: number, fill: string): Shape => ({
  rect: [x, y, width, height, height / 2.5],
  fill,
});

/** A row of a list that doesn't matter here. */
const row = (y: number, { foreground }: Colors): Shape[] => [
  { circle: [78.5, y, 7.5], fill: foreground },
  bar(91, y - 5.5, 75, 6, foreground),
  bar(91, y + 3.5, 75, 2, foreground),
];

/**
 * Left edge and width are fixed, so each card runs from x 66 to 202 and the dividers can end at
 * 202 too.
 */
const card = (y: number, height: number, fill: string): Shape => ({
  rect: [66, y, 136, height, 8],
  fill,
});

/**
 * Draws a switch that is on, with y as its middle: the groove runs from 179 to 198.9 and the knob
 * sits near the right end. `TetheringAndroid` draws its own switches, as it also needs some that
 * are off.
 */
const toggle = (y: number, { track, primary }: Colors): Shape[] => [
  { rect: [179, y - 5.8, 19.9, 11.6, 5.8], fill: track },
  { circle: [192.9, y, 4], fill: primary },
];

/**
 * The small arrow at the right of an entry, with y as its middle; it reaches 2.8 up and down.
 */
const forward = (y: number, stroke: string): Shape => ({
  path: `M193.4 ${y - 2.8}L196 ${y}L193.4 ${y + 2.8}`,
  stroke,
  strokeWidth: 0.9,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

interface Props {
  /**
   * A plain string, so the compiler doesn't notice a misspelled theme name; it simply gives the
   * dark palette.
   */
  theme?: string;
}

/** A page of the phone's own settings; the phone goes on below the picture. */
const settings = (content: (colors: Colors) => readonly Shape[]) =>
  picture<Props>({
    size: [260, 220],
    shapes({ theme }) {
      // The same two light themes are named in `notices.ts`. A new light theme has to be added in
      // both places, or its pictures don't match.
      const colors = theme === 'Ocean' || theme === 'VerdiLight' ? LIGHT : DARK;
      // The phone is 344.6 high and the picture 220, so the clip cuts it off, along with anything
      // a page draws further down. The gray line at 219.1 comes after the content and closes the
      // cut edge.
      return [
        {
          group: [
            ...corners(260, 219),
            ...phone(49, 0, 170, 344.6, {
              frame: colors.frame,
              screen: colors.background,
              border: 0.036,
            }),
            ...content(colors),
            { rect: [0, 219.1, 260, 0.9], fill: '#E6E6E6' },
          ],
          clip: [{ rect: [0, 0, 260, 220] }],
        },
      ];
    },
  });

/**
 * The arrow back stands at the left, around y 40.2. The text is centered on x 133.6, close to the
 * middle of the phone at 49 + 170 / 2 = 134, so a title of another length needs no new position.
 */
const pageTitle = (text: string, color: string): Shape[] => [
  {
    path: 'M64 37.2L61.2 40.2L64 43.2',
    stroke: color,
    strokeWidth: 0.9,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  },
  lettering(133.6, 36.4, text, { size: 6.4, color, weight: 1.4, align: 'middle' }),
];

/**
 * The top of the main settings page, shared by `BluetoothIOS` and `HotspotIOS`. Its card ends at y
 * 96, and both pages set their own card at 104. That card has four places 27 apart, from 116.5 to
 * 197.5; each page fills three with gray rows and leaves out the one where its real entry stands,
 * 143.5 for Bluetooth and 170.5 for the hotspot.
 */
const profile = (colors: Colors): Shape[] => [
  lettering(68, 36, 'Settings', { size: 7.4, color: colors.textPrimary, weight: 1.5 }),
  card(54, 42, colors.card),
  { circle: [78.5, 66.5, 7.5], fill: colors.foreground },
  bar(89, 61, 75, 6, colors.foreground),
  bar(89, 70, 104, 3, colors.foreground),
  divider('M66 78.75H202'),
  bar(77, 86, 105, 3, colors.foreground),
];

/** Where Bluetooth stands in the settings. */
export const BluetoothIOS = settings((colors) => [
  ...profile(colors),
  card(104, 106, colors.card),
  ...[116.5, 170.5, 197.5].flatMap((y) => row(y, colors)),
  { circle: [78.5, 143.5, 7.5], fill: '#007AFF' },
  rune(76.2, 139.4, 8.2, '#FFFFFF', 13),
  lettering(93.8, 140.8, 'Bluetooth', { size: 5, color: colors.textPrimary, weight: 1.4 }),
  lettering(188, 141, 'On', { size: 4.6, color: colors.textSecondary, align: 'right' }),
  forward(143.2, colors.textPrimary),
  divider('M87 129.75H202M87 156.75H202M87 183.75H202'),
]);

/**
 * `down` moves the lower card with its rows and dividers, while the title, the switch and the line
 * of text stay. `DiscoveryIOS` passes 0, which puts the card from y 116 to 202; `PairingIOS`
 * passes 8, so it ends at 210, still inside the picture. The pairing page then lays black at 0.7
 * over all this and adds its popup afterwards, which therefore keeps its full colors.
 */
const discovery = (colors: Colors, down: number): Shape[] => [
  ...pageTitle('Bluetooth', colors.textPrimary),
  { rect: [66, 59, 136, 23, 6], fill: colors.card },
  lettering(74.8, 67.8, 'Bluetooth', { size: 5, color: colors.textPrimary, weight: 1.4 }),
  ...toggle(70.6, colors),
  lettering(74.8, 88, "Now discoverable as 'My phone'", {
    size: 3.8,
    color: colors.textSecondary,
  }),
  card(116 + down, 86, colors.card),
  ...[133.5, 162.5, 189.5].flatMap((y) => row(y + down, colors)),
  divider(`M87 ${148.75 + down}H202M87 ${175.75 + down}H202`),
];

/** The phone can be found. */
export const DiscoveryIOS = settings((colors) => discovery(colors, 0));

/** The tracker asks to be paired. */
export const PairingIOS = settings((colors) => [
  ...discovery(colors, 8),
  { rect: [55.1, 6.1, 157.8, 333, 21], fill: '#000000', fillOpacity: 0.7 },
  { rect: [92, 0, 84, 20.4, 9], fill: colors.frame },
  card(103, 73, colors.popup),
  divider('M66 155.75H202M133.75 156V176'),
  lettering(134, 114.8, 'Bluetooth Pairing Request', {
    size: 5.8,
    color: colors.textPrimary,
    weight: 1.4,
    align: 'middle',
  }),
  lettering(134, 131.4, "'Tarvo' would like to pair with", {
    size: 4.5,
    color: colors.textSecondary,
    align: 'middle',
  }),
  lettering(134, 141.2, 'your iPhone', {
    size: 4.5,
    color: colors.textSecondary,
    align: 'middle',
  }),
  lettering(100, 162.2, 'Cancel', { size: 5.6, color: colors.textSecondary, align: 'middle' }),
  lettering(166.4, 162.2, 'Pair', { size: 5.6, color: '#59AFFF', align: 'middle' }),
]);

/** Where the hotspot stands in the settings. */
export const HotspotIOS = settings((colors) => [
  ...profile(colors),
  card(104, 106, colors.card),
  ...[116.5, 143.5, 197.5].flatMap((y) => row(y, colors)),
  { circle: [78.5, 170.5, 7.5], fill: '#32C85A' },
  { circle: [76.4, 170.5, 2.5], stroke: '#FFFFFF', strokeWidth: 1.2 },
  { circle: [80.6, 170.5, 2.5], stroke: '#FFFFFF', strokeWidth: 1.2 },
  lettering(93.8, 167.8, 'Personal Hotspot', {
    size: 5,
    color: colors.textPrimary,
    weight: 1.4,
  }),
  forward(170.3, colors.textPrimary),
  divider('M87 129.75H202M87 156.75H202M87 183.75H202'),
]);

/** Others may join the hotspot. */
export const TetheringIOS = settings((colors) => [
  bar(66, 44, 130, 3, colors.faint),
  bar(66, 52, 112, 3, colors.faint),
  bar(66, 60, 74, 3, colors.faint),
  card(78, 54, colors.card),
  lettering(74.8, 88.6, 'Allow Others to Join', {
    size: 5,
    color: colors.textPrimary,
    weight: 1.4,
  }),
  ...toggle(91.4, colors),
  divider('M66 105H202'),
  lettering(74.8, 115.6, 'Wi-Fi Password', { size: 4.8, color: colors.textSecondary }),
  {
    path: Array.from({ length: 8 }, (_, i) => `M${165 + i * 4.4} 118.4V118.41`).join(''),
    stroke: '#888888',
    strokeWidth: 2.6,
    strokeLinecap: 'round',
  },
  bar(66, 144, 124, 3, colors.faint),
  bar(66, 152, 134, 3, colors.faint),
  bar(66, 160, 60, 3, colors.faint),
]);

/** The switch that shares the internet over Bluetooth. */
export const TetheringAndroid = settings((colors) => [
  ...[44, 84, 164].flatMap((y): Shape[] => [
    { circle: [74, y, 8.5], fill: colors.faint },
    bar(88, y - 6, 74, 6, colors.faint),
    bar(88, y + 4, 60, 3, colors.faint),
    { rect: [180, y - 5.8, 20, 11.6, 5.8], fill: colors.faint },
    { circle: [186, y, 4], fill: '#444444' },
  ]),
  { circle: [74, 124, 8.5], fill: colors.faint },
  rune(69.8, 119.6, 8.8, colors.textPrimary, 13),
  {
    path: 'M77.4 121.6Q78.8 124 77.4 126.4M79.4 120.2Q81.6 124 79.4 127.8',
    stroke: colors.textPrimary,
    strokeWidth: 0.8,
    strokeLinecap: 'round',
  },
  lettering(88, 117, 'Bluetooth tethering', {
    size: 5.4,
    color: colors.textPrimary,
    weight: 1.4,
  }),
  lettering(88, 127.2, 'Turn Bluetooth tethering ON', {
    size: 3.7,
    color: colors.textSecondary,
  }),
  { rect: [180, 118.2, 20, 11.6, 5.8], fill: colors.track },
  { circle: [194, 124, 4], fill: colors.primary },
]);
