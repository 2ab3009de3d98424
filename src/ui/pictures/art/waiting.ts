/*
 * Draws the pictures shown while there is no location, notification or ride yet. Each picks its
 * colours by theme when it is drawn: a grey for the main object and a strong colour for the sign
 * added to it. Unlike an optional theme with a fallback, the theme is required here, because it is
 * used directly as the key of the colour tables.
 */
import type { ThemeName } from '../../theme';
import { oval } from '../parts/place';
import { picture } from '../picture';

interface Themed {
  theme: ThemeName;
}

const PRIMARY = {
  Amber: '#FFBE00',
  Ocean: '#00A8E2',
  VerdiDark: '#78BB3F',
  VerdiLight: '#78BB3F',
} as const;

/**
 * Has the same keys as the table above; a new theme name needs an entry in both, or the lookup
 * yields undefined.
 */
const GREY = {
  Amber: '#666666',
  Ocean: '#D7D7D7',
  VerdiDark: '#B6B6B6',
  VerdiLight: '#B6B6B6',
} as const;

/**
 * A name not listed here counts as light.
 */
const isDark = (theme: ThemeName) => theme === 'Amber' || theme === 'VerdiDark';

/** The vehicle has not said yet where it is. */
export const WaitLocationIcon = picture<Themed>({
  size: [260, 316],
  // Evenodd cuts the hole into the pin and the hands into the clock. The clock touches the canvas
  // edges: 187 + 73 is 260 and 243 + 73 is 316.
  shapes: ({ theme }) => [
    {
      path: `M116 292C76 238 6 182 6 114A110 110 0 0 1 226 114C226 182 156 238 116 292z${oval(116, 112, 44, 44)}`,
      fill: GREY[theme],
      fillRule: 'evenodd',
    },
    {
      path: `${oval(187, 243, 73, 73)}M180.5 196Q187 189 193.5 196V239L224 257Q226 266 217 268.6L180.5 247z`,
      fill: PRIMARY[theme],
      fillRule: 'evenodd',
    },
  ],
});

/** No notification so far. */
export const WaitNotificationIcon = picture<Themed>({
  size: [182, 218],
  // The bubble follows the bell, and its opaque fill hides the part of the bell beneath it.
  shapes: ({ theme }) => [
    {
      path: 'M70 44A11 11 0 0 1 92 44V50C120 55 136 78 136 106V146C136 156 152 162 152 174Q152 182 144 182H18Q10 182 10 174C10 162 26 156 26 146V106C26 78 42 55 70 50z',
      fill: GREY[theme],
    },
    { path: 'M57 192H105A24 24 0 0 1 57 192z', fill: GREY[theme] },
    {
      path: 'M96 73A44 44 0 1 1 118 88Q104 100 88 98Q97 88 96 73z',
      fill: isDark(theme) ? '#000000' : '#FFFFFF',
      stroke: PRIMARY[theme],
      strokeWidth: 4.886,
      strokeLinejoin: 'round',
    },
    {
      path: 'M131 24V51M131 66.6V67',
      stroke: PRIMARY[theme],
      strokeWidth: 8,
      strokeLinecap: 'round',
    },
  ],
});

/** No ride so far. */
export const WaitRideIcon = picture<Themed>({
  size: [211, 98],
  // The later keys replace the greys of Amber and Ocean, while both Verdi themes keep theirs.
  // Round caps add 2.5 to each end of a dash, so 6 and 9 look like dashes of 11 with gaps of 4.
  shapes: ({ theme }) => [
    {
      path: 'M47 4H164Q168 4 169.6 7.6L206 88Q208 94 202 94H9Q3 94 5 88L41.4 7.6Q43 4 47 4z',
      stroke: { ...GREY, Amber: '#FFFFFF', Ocean: '#AAAAAA' }[theme],
      strokeWidth: 6,
      strokeOpacity: 0.6,
    },
    {
      path: 'M76 26C112 14 132 26 112 42C92 56 72 62 90 72C108 80 122 62 142 68',
      stroke: PRIMARY[theme],
      strokeWidth: 5,
      strokeLinecap: 'round',
      strokeDasharray: '6 9',
    },
    { circle: [76, 26, 5], fill: PRIMARY[theme] },
    { circle: [142, 68, 5], fill: PRIMARY[theme] },
  ],
});
