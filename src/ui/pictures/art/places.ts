/*
 * Draws two place pictures on the same folded sheet of map, with paper and pins coloured from a
 * theme palette. Each list of shapes runs from back to front: the ground shadow, then the map,
 * then the marks and pins that lie on it. One picture takes a theme name and looks its palette up,
 * the other is handed the palette itself.
 */
import { Palette, THEMES, type ThemeName, type ThemePalette } from '../../theme';
import { picture } from '../picture';
import type { Shape } from '../shapes';
import { pin } from './things';

/** A folded piece of a town map, 188 wide and 96 high. */
const map = (paper: string, streets: string): Shape[] => [
  { path: 'M0 14L62 0L126 14L188 0V82L126 96L62 82L0 96Z', fill: paper },
  { path: 'M62 0L126 14V96L62 82Z', fill: streets, fillOpacity: 0.35 },
  {
    path: 'M0 52L62 40L126 62L188 44M30 8L38 88M100 9L90 88M150 9L160 88',
    stroke: streets,
    strokeWidth: 4,
  },
];

const SHADOW = { fill: Palette.Boulder, fillOpacity: 0.25 };

/** Nobody knows yet where on the map the vehicle is. */
export const Location = picture<{ theme?: ThemeName }>({
  size: [232, 145],
  shapes: ({ theme }) => {
    // Only 'Ocean' picks the ocean palette; another name, or none, gets the amber one.
    const { Primary, IconBackground } = (theme === 'Ocean' ? THEMES.OCEAN : THEMES.AMBER).palette;
    return [
      { ellipse: [116, 136, 96, 7], ...SHADOW },
      { transform: 'translate(22 38)', group: map(IconBackground, Palette.Boulder) },
      { ellipse: [116, 92, 20, 6], stroke: Primary, strokeWidth: 2, strokeDasharray: '4 4' },
      pin(116, 90, 1.7, Primary, IconBackground),
    ];
  },
});

/** Two places with a way between them that nobody shares. */
export const NoSharingDetails = picture<{ theme?: ThemePalette }>({
  size: [249, 187],
  // Scaled, the map is 206.8 wide and 110.4 high, so from (20, 60) it ends near (227, 170), inside
  // the picture. The dashed way starts and ends 2 below the points given to the pins, so a pin
  // that moves must take its end of the path along.
  shapes: ({ theme = THEMES.AMBER.palette }) => {
    const { Primary, IconBackground, VectorsBikeEngine } = theme;
    return [
      { ellipse: [124, 176, 104, 8], ...SHADOW },
      {
        transform: 'translate(20 60) scale(1.1 1.15)',
        group: map(IconBackground, Palette.Boulder),
      },
      {
        path: 'M78 124C96 152 150 152 168 112',
        stroke: Primary,
        strokeWidth: 3,
        strokeDasharray: '6 7',
        strokeLinecap: 'round',
      },
      pin(78, 122, 1.5, Primary, IconBackground),
      pin(168, 110, 1.5, VectorsBikeEngine, IconBackground),
    ];
  },
});
