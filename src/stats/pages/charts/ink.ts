import { Palette } from '../../../ui/theme';

/** The darkest of the light cards that figures stand on, and the lightest of the dark ones. */
const GROUNDS = { light: Palette.Platinum, dark: Palette.Bluewood };
/** What small texts need to be readable. */
const CONTRAST = 4.5;

const channelsOf = (color: string) =>
  [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16) / 255);

function luminance(channels: readonly number[]): number {
  const [red = 0, green = 0, blue = 0] = channels.map((value) =>
    value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(one: readonly number[], other: readonly number[]): number {
  const [low = 0, high = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (high + 0.05) / (low + 0.05);
}

/** The colour of a bar as a text can have it: darker on light cards, lighter on dark ones. */
export function inkOf(color: string, isDark: boolean): string {
  const ground = channelsOf(GROUNDS[isDark ? 'dark' : 'light']);
  const end = isDark ? 1 : 0;
  const mixed = (share: number) => channelsOf(color).map((value) => value + (end - value) * share);
  let share = 0;
  while (share < 1 && contrast(mixed(share), ground) < CONTRAST) share += 0.05;
  const hex = mixed(Math.min(share, 1)).map((value) =>
    Math.round(value * 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${hex.join('')}`;
}
