import { THEMES, type ThemeName } from '../../theme';
import { emblem, wordMark } from '../parts/brand';
import { picture } from '../picture';

const accentOf = (name?: ThemeName): string =>
  (Object.values(THEMES).find(({ themeName }) => themeName === name) ?? THEMES.AMBER).palette
    .Primary;

/** Emblem and word mark, in the accent of a theme unless it gets a colour. */
export const LogoSVG = picture<{ color?: string; themeName?: ThemeName }>({
  size: [2365.45, 676.54],
  fitsBox: true,
  shapes: ({ color, themeName }) => [wordMark(33, 95, 487, color || accentOf(themeName))],
});

/** The emblem alone. */
export const IconSVG = picture<{ color?: string }>({
  size: [1221, 1364],
  fitsBox: true,
  shapes: ({ color }) => [emblem(0, 0, 1364, color || THEMES.OCEAN.palette.Primary)],
});
