import type { Paint, Shape } from '../shapes';

/** The sign of the money, 9.6 wide and 12 high with its upper left corner at the origin. */
export const rupee = (stroke: Paint, strokeWidth: number): Shape => ({
  path: 'M0 0H9.6M0 3.6H9.6M3.6 0A3.6 3.6 0 0 1 3.6 7.2H0L6 12',
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});
