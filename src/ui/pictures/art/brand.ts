import { Palette, THEMES, type ThemeName } from '../../theme';
import { picture } from '../picture';

const accentOf = (name?: ThemeName): string =>
  (Object.values(THEMES).find(({ themeName }) => themeName === name) ?? THEMES.AMBER).palette
    .Primary;

/** The word mark, in the accent of a theme. */
export const LogoSVG = picture<{ themeName?: ThemeName }>({
  size: [2365.45, 676.54],
  shapes: ({ themeName }) => {
    const color = accentOf(themeName);
    return [
      {
        path: 'M50 58H340M195 58V618M370 618L550 58L730 618M430 438H670M895 618V58H1015A150 150 0 0 1 1015 358H895M1010 358L1150 618M1310 58L1490 618L1670 58',
        stroke: color,
        strokeWidth: 92,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      },
      { circle: [2042, 338, 270], stroke: color, strokeWidth: 92 },
      { circle: [2042, 338, 92], fill: color },
    ];
  },
});

/** The mark of the application: a place on the map. */
export const IconSVG = picture<{ color?: string }>({
  size: [1221, 1364],
  shapes: ({ color = Palette.Yellow }) => [
    {
      path: 'M610 1364C420 1130 110 870 110 500A500 500 0 0 1 1110 500C1110 870 800 1130 610 1364ZM610 260A240 240 0 0 0 610 740A240 240 0 0 0 610 260Z',
      fill: color,
      fillRule: 'evenodd',
    },
    { circle: [610, 500, 100], fill: color },
  ],
});
