/*
 * Draws the icons for ride figures, each in a single paint. A factory takes a size, a gradient
 * line and a function that makes shapes; when the picture is drawn, it picks the colours for the
 * theme, builds the paint and hands it to that function. The shape helpers therefore know nothing
 * of themes and only pass on the paint they are given.
 */
import type { ThemeName } from '../../theme';
import { lettering } from '../parts/lettering';
import { fade } from '../parts/paint';
import { oval } from '../parts/place';
import { rupee } from '../parts/rupee';
import { picture } from '../picture';
import type { Paint, Shape } from '../shapes';

interface Themed {
  theme?: ThemeName;
}

/** Where the colours of an icon begin and end. */
type Way = readonly [x1: number, y1: number, x2: number, y2: number];

const icon = (size: readonly [number, number], way: Way, shapes: (paint: Paint) => Shape[]) =>
  picture<Themed>({
    size,
    keepsScale: true,
    shapes({ theme }) {
      const isLight = theme === 'Ocean' || theme === 'VerdiLight';
      // Two equal ends turn the gradient into flat white. A missing theme gets the amber pair,
      // like every name not tested above.
      const [start, end] = isLight ? ['#FFFFFF', '#FFFFFF'] : ['#FFBE00', '#FF9900'];
      return shapes(fade(way, [0, start], [1, end]));
    },
  });

const pen = (path: string, stroke: Paint, strokeWidth: number): Shape => ({
  path,
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/** Its needle points to the upper left. */
const speedometer = (paint: Paint): Shape[] => [
  pen('M4.5 19.9A10.8 10.8 0 0 1 3.2 5.8M7.2 2.4A10.8 10.8 0 0 1 19.5 19.9', paint, 2.4),
  { path: 'M2.15 2.14L14.8 9.8A3.6 3.6 0 1 1 9.4 14.6z', fill: paint },
];

export const AverageSpeedIcon = icon([24, 21], [12, 0, 2.49, 20.87], speedometer);
/**
 * The transform maps x to 24 - x, so the needle's tip moves from 2.15 to 21.85; without the shift
 * by 24 the flipped shapes would lie left of the canvas.
 */
export const TopSpeedIcon = icon([24, 21], [12, 0, 2.49, 20.87], (paint) => [
  { group: speedometer(paint), transform: 'translate(24 0) scale(-1 1)' },
]);

export const CarbonSavedIcon = icon([38, 24], [18.6, 0, 9.9, 25.9], (paint) => [
  pen('M9 23A7 7 0 0 1 8.4 9.1A10.4 10.4 0 0 1 28 8A7.6 7.6 0 0 1 29.4 23z', paint, 2),
  lettering(12, 11.4, 'CO', { size: 6.4, color: paint, weight: 1.6 }),
  lettering(24, 16, '2', { size: 3.2, color: paint, weight: 1.6 }),
]);

/**
 * The tip lies 1.9 radii below the centre. The sides meet the circle at 0.84 and 0.56 radii, whose
 * squares add up to about 1, so they join the arc without a step. The oval is a hole because of
 * evenodd. With y 12.7 and radius 5 the mark reaches from 7.7 down to 22.2.
 */
const place = (x: number, y: number, radius: number, paint: Paint): Shape => ({
  path: `M${x} ${y + radius * 1.9}L${x - radius * 0.84} ${y + radius * 0.56}A${radius} ${radius} 0 1 1 ${x + radius * 0.84} ${y + radius * 0.56}z${oval(x, y, radius * 0.54, radius * 0.54)}`,
  fill: paint,
  fillRule: 'evenodd',
});

export const DistanceIcon = icon([24, 24], [12, 0, 3, 22], (paint) => [
  place(5.04, 12.7, 5, paint),
  place(21.06, 2.93, 2.9, paint),
  {
    path: 'M20 9.6H15A2.9 2.9 0 0 0 15 15.4H19A3.5 3.5 0 0 1 19 22.6H5.4',
    stroke: paint,
    strokeWidth: 1.4,
    strokeDasharray: '2 1.3',
  },
]);

export const DurationIcon = icon([24, 24], [12, 0, 0.2, 22.66], (paint) => [
  pen('M12 22.8A10.8 10.8 0 0 1 12 1.2A10.8 10.8 0 0 1 12 22.8M12 6.4V12L15 16', paint, 2.4),
]);

export const FuelConsumedIcon = icon([24, 24], [12, 0, 0.2, 22.66], (paint) => [
  pen('M1 2.3H7L18 10.6A6 6 0 0 1 23 16V23', paint, 2.4),
  { path: 'M6 2.2L19.6 9.6Q22 13 19 17.4L15.4 18.8L5 5.6z', fill: paint },
  pen('M11.4 15.4Q12.4 19.6 16.6 19.2', paint, 1.6),
  { path: 'M1.9 13.8Q3.8 16 3.8 17.4A1.9 1.9 0 0 1 0 17.4Q0 16 1.9 13.8z', fill: paint },
]);

export const LeanAngleIcon = icon([24, 24], [12, 0, 0.2, 22.66], (paint) => [
  pen('M14 1.2L1.6 22.6H22.6', paint, 2.1),
  ...[
    [17.35, 5.28],
    [19.57, 9.69],
    [21.42, 14.09],
    [22.3, 18.4],
  ].map(([x = 0, y = 0]): Shape => ({ ellipse: [x, y, 0.9, 1.1], fill: paint })),
]);

export const RupeesIcon = icon([26, 26], [13, 1, 1.2, 23.66], (paint) => [
  { circle: [13, 13, 12], stroke: paint, strokeWidth: 2 },
  { group: [rupee(paint, 2)], transform: 'translate(8.2 7)' },
]);
