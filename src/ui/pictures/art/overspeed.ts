/*
 * Draws a vehicle racing past houses, with a speed dial at the upper right. `isDarkTheme` picks
 * one of two color sets for the houses and two of the clouds, while `theme` lends its primary
 * color to the vehicle. The houses come from `street`, which is called for each drawing, whereas
 * the dial is a constant list that no prop changes. The dial comes last and so lies over all the
 * rest.
 */
import { THEMES, type ThemePalette } from '../../theme';
import { cloud, windows } from '../parts/city';
import { racer, sportsCar } from '../parts/racers';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * The dark line color of the dial, the ground and the line behind the vehicle. It stays the same
 * in both color sets.
 */
const INK = '#263238';

/**
 * Each house has its own tuple, and `street` reads the entries by index. The labels are just
 * hints, so two swapped colors still compile and show up as a wrongly shaded wall.
 */
interface Colors {
  /**
   * The last entry colors the windows on the shaded side too, besides the lines between the floors
   * and the ledge.
   */
  tower: readonly [wall: string, shade: string, window: string, lines: string];
  low: readonly [wall: string, shade: string, window: string];
  /**
   * The two faces borrow from each other: the lines on the lit wall have the shade color, and
   * those on the shaded wall have the wall color.
   */
  front: readonly [wall: string, shade: string, window: string, shadedWindow: string];
  /**
   * Just two of the four clouds take these colors; the other two have a fixed light gray in both
   * sets.
   */
  clouds: readonly [left: string, right: string];
}

const DARK: Colors = {
  tower: ['#111111', '#222222', '#333333', '#444444'],
  low: ['#111111', '#333333', '#222222'],
  front: ['#444444', '#333333', '#111111', '#222222'],
  clouds: ['#444444', '#777777'],
};
const LIGHT: Colors = {
  tower: ['#EEEEEE', '#CCCCCC', '#BBBBBB', '#AAAAAA'],
  low: ['#CCCCCC', '#AAAAAA', '#EEEEEE'],
  front: ['#BBBBBB', '#AAAAAA', '#EEEEEE', '#CCCCCC'],
  clouds: ['#CCCCCC', '#DDDDDD'],
};

/**
 * Builds the tower, the low house and then the front house, which overlaps both. `windows` also
 * serves for the lines between floors, as very flat windows: 0.25 high and 35.4 wide across the
 * tower. The seven windows of the tower start at y 42.2 and repeat by 12.7, so the top of the last
 * is at 42.2 + 6 × 12.7 = 118.4, well above the foot at 149.2.
 */
const street = ({ tower, low, front }: Colors): Shape[] => [
  { path: 'M47.5 26.4H60V37.4H47.5zM43.5 37.4H78.8V149.2H43.5z', fill: tower[0] },
  { path: 'M57 26.4H60V37.4H57zM61.1 37.4H78.8V148.9H61.1z', fill: tower[1] },
  {
    path: windows({ columns: 1, rows: 7, at: [50.4, 42.2, 3, 6.3], step: [0, 12.7] }),
    fill: tower[2],
  },
  {
    path:
      windows({ columns: 1, rows: 7, at: [68.3, 42.2, 3, 6.3], step: [0, 12.7] }) +
      windows({ columns: 1, rows: 6, at: [43.5, 50.9, 35.4, 0.25], step: [0, 12.7] }),
    fill: tower[3],
  },
  { rect: [40.6, 36.7, 39.3, 0.7], fill: tower[3] },
  { rect: [74.5, 102, 51.5, 68], fill: low[0] },
  { rect: [101.8, 102, 24.2, 68], fill: low[1] },
  {
    path:
      windows({ columns: 1, rows: 3, at: [85.3, 111.2, 4.6, 11.3], step: [0, 22] }) +
      windows({ columns: 2, rows: 3, at: [107, 111.2, 4.6, 11.3], step: [10, 21.4] }),
    fill: low[2],
  },
  { rect: [70.6, 99.7, 59.3, 2.4], fill: low[1] },
  { path: 'M27.2 71.8H45.5V87.9H27.2zM21.2 87.9H73.4V170H21.2z', fill: front[0] },
  {
    path: 'M41.1 71.8H45.5V87.9H41.1zM47.2 87.9H73.2V170H47.2zM16.9 87H74.7V87.9H16.9z',
    fill: front[1],
  },
  {
    path: windows({ columns: 1, rows: 4, at: [31.5, 95, 4.4, 9.3], step: [0, 18.7] }),
    fill: front[2],
  },
  {
    path: windows({ columns: 1, rows: 4, at: [21.2, 107.7, 26, 0.35], step: [0, 18.7] }),
    fill: front[1],
  },
  {
    path: windows({ columns: 1, rows: 4, at: [57.7, 95, 4.4, 9.3], step: [0, 18.7] }),
    fill: front[3],
  },
  {
    path: windows({ columns: 1, rows: 4, at: [47.4, 107.7, 26, 0.35], step: [0, 18.7] }),
    fill: front[0],
  },
];

/** Its needle stands in the red. */
const dial: readonly Shape[] = [
  { circle: [224.1, 77, 26.6], fill: '#FAFAFA', stroke: INK, strokeWidth: 0.8 },
  { path: 'M239.5 61.6A21.8 21.8 0 0 1 239.5 92.4', stroke: '#FF4D00', strokeWidth: 4 },
  { circle: [224.1, 77, 23.5], stroke: INK, strokeWidth: 0.4 },
  {
    path: 'M224.1 53.5V58.4M207.5 60.4L211 63.9M200.6 77H207M207.5 93.6L211 90.1M247.6 77H242.6M240.7 60.4L237.4 63.7M240.7 93.6L236.9 89.8',
    stroke: INK,
    strokeWidth: 0.8,
  },
  { path: 'M235.2 84.8L217.1 70.9L215.4 73.5z', fill: INK },
  { circle: [224.1, 77.4, 3.1], fill: INK },
  {
    path: 'M232.6 87.6Q235.4 87.8 237.4 85.8M233.6 89.4Q237 89.4 239 87M218.6 68Q216 67.6 214 69.4M217.6 66.2Q214.6 65.8 212.4 68',
    stroke: INK,
    strokeWidth: 0.4,
    strokeLinecap: 'round',
  },
];

interface Props {
  /**
   * Left out, it counts as light. It is independent of `theme`, so a caller has to keep the two in
   * step.
   */
  isDarkTheme?: boolean;
  /**
   * Chooses the sports car; without it the racer is drawn.
   */
  car?: boolean;
  theme?: ThemePalette;
}

/** Somebody drives too fast past the houses. */
export const OverspeedSVG = picture<Props>({
  size: [300, 175],
  // The default palette steps in when `theme` is undefined, but not when it is null, and then
  // reading `Primary` would throw. The needle of the dial points about 35 degrees below the
  // horizontal, within the red arc, which spans 45 degrees to either side of it. Moving the needle
  // or the arc alone can break this.
  shapes({ isDarkTheme, car, theme = THEMES.AMBER.palette }) {
    const colors = isDarkTheme ? DARK : LIGHT;
    return [
      ...street(colors),
      cloud(97.8, 30.2, 24.7, colors.clouds[0]),
      cloud(106.5, 70.4, 24.7, '#EEEEEE'),
      cloud(252, 33.8, 24.7, colors.clouds[1]),
      cloud(119.3, 48, 45, '#EEEEEE'),
      {
        path: 'M178.2 30.4Q181 30 182.6 32.6Q184 30 186.8 30M184.6 47.6Q190 46.6 193.4 52Q196.4 46.6 202.2 47.2M202.4 32Q205.6 32.4 206.4 37Q207.4 31.6 210.2 29.6M223.6 38Q227 37 228.6 40.2Q230.4 37 233.2 37.4',
        stroke: '#EBEBEB',
        strokeWidth: 0.8,
        strokeLinecap: 'round',
      },
      { rect: [17.8, 171, 264.3, 0.4], fill: INK },
      {
        path: 'M210 171.1Q210.6 162 219 162.4Q219 152 229 152.6Q234 143 245 145.6Q256 144 258.6 154Q268 150.6 272.6 158.6Q281 157 282.6 164Q289.6 164.6 290.3 171.1z',
        fill: '#AAAAAA',
      },
      {
        path: 'M236 164Q238 157.6 244 159Q249.6 161 247 165Q243.6 167 242.6 163.6M256 167Q259 161.6 264 164',
        stroke: '#8A8A8A',
        strokeWidth: 0.8,
        strokeLinecap: 'round',
      },
      { path: 'M132 107.8H173.6', stroke: INK, strokeWidth: 0.5 },
      (car ? sportsCar : racer)(theme.Primary),
      ...dial,
    ];
  },
});
