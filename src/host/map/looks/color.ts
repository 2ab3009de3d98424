/** Colours as their parts from 0 to 1: hue, saturation, lightness, and how much covers the ground. */
interface Parts {
  h: number;
  s: number;
  l: number;
  a: number;
}

/** Whether it is one that `shifted` has written. */
export const isShifted = (color: string): boolean => color.startsWith('hsla');

/** Reads "#rrggbb", "#rrggbbaa", or what `shifted` has written. */
function partsOf(color: string): Parts {
  if (isShifted(color)) {
    const [h = 0, s = 0, l = 0, a = 1] = (color.match(/[\d.]+/g) ?? []).map(Number);
    return { h: h / 360, s: s / 100, l: l / 100, a };
  }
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

/** Red, green and blue from 0 to 1. */
function lights(color: string): number[] {
  const { h, s, l } = partsOf(color);
  const reach = s * Math.min(l, 1 - l);
  return [0, 8, 4].map((shift) => {
    const k = (shift + h * 12) % 12;
    return l - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1));
  });
}

/** A colour on its way to another one: 0 leaves it, 1 arrives. Without another one it gets see-through. */
export function faded(color: string, towards: string | undefined, by: number): string {
  const to = towards ? lights(towards) : undefined;
  const parts = lights(color).map((part, index) => part + ((to?.[index] ?? part) - part) * by);
  const { a } = partsOf(color);
  const rgb = parts.map((part) => Math.round(part * 255));
  return `rgba(${rgb.join()},${(to ? a : a * (1 - by)).toFixed(2)})`;
}

function luminance(color: string): number {
  const [r = 0, g = 0, b = 0] = lights(color).map((part) =>
    part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** How well one colour is read on another: from 1 to 21. */
export function contrast(one: string, other: string): number {
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

/** The end of the greys that lies on the ground's side of a text, where it is read best. */
export const farthest = (text: string, ground: string): string =>
  luminance(text) > luminance(ground) ? '#0a0f16' : '#ffffff';

/** The text itself, moved away from its ground as far as it takes to be read there. */
export function readableOn(ground: string, text: string, least: number): string {
  const away = luminance(text) > luminance(ground) ? 1 : -1;
  for (let by = 0; by < 100; by += 2) {
    const color = shifted(text, { lightness: by * away });
    if (contrast(color, ground) >= least) return color;
  }
  return shifted(text, { lightness: 100 * away });
}
