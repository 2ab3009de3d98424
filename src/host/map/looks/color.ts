/** Colours as their parts from 0 to 1: hue, saturation, lightness, and how much covers the ground. */
interface Parts {
  h: number;
  s: number;
  l: number;
  a: number;
}

/** Reads "#rrggbb" or "#rrggbbaa". */
function partsOf(color: string): Parts {
  const at = (index: number) => Number.parseInt(color.slice(index, index + 2), 16) / 255;
  const [r, g, b] = [at(1), at(3), at(5)];
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const l = (max + min) / 2;
  const spread = max - min;
  const a = color.length > 7 ? at(7) : 1;
  if (!spread) return { h: 0, s: 0, l, a };
  const s = spread / (1 - Math.abs(2 * l - 1));
  const sector =
    max === r ? (g - b) / spread + 6 : max === g ? (b - r) / spread + 2 : (r - g) / spread + 4;
  return { h: (sector / 6) % 1, s, l, a };
}

const percent = (part: number) => `${(Math.min(1, Math.max(0, part)) * 100).toFixed(1)}%`;

export interface Shift {
  /** A colour whose hue is taken. */
  hue?: string;
  /** From -100 to 100. */
  saturation?: number;
  lightness?: number;
}

/** Moves a part towards its least or its most. */
const moved = (part: number, by = 0) =>
  by < 0 ? part * (1 + by / 100) : part + (1 - part) * (by / 100);

export function shifted(color: string, { hue, saturation, lightness }: Shift): string {
  if (!hue && !saturation && !lightness) return color;
  const { h, s, l, a } = partsOf(color);
  const angle = (hue ? partsOf(hue).h : h) * 360;
  // What has no colour of its own does not get one by more saturation.
  const strength = s && moved(s, saturation);
  return `hsla(${angle.toFixed(0)},${percent(strength)},${percent(moved(l, lightness))},${a})`;
}

/** Light things are seen better on it than dark ones. */
export const isDark = (color: string): boolean => partsOf(color).l < 0.4;

/** Turns "#aarrggbb", as circles and fences have them, into the order of style sheets. */
export const alphaLast = (color: string): string =>
  color.length === 9 ? `#${color.slice(3)}${color.slice(1, 3)}` : color;
