import type { Paint, Shape } from '../shapes';
import { at } from './place';

/** The Bluetooth rune, 82 wide and 132 high within its line. */
export const rune = (
  x: number,
  y: number,
  height: number,
  stroke: Paint | undefined,
  strokeWidth = 15,
): Shape =>
  at(x, y, height / 132, [
    {
      path: 'M0 32L82 100L41 132V0L82 32L0 100',
      stroke,
      strokeWidth,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  ]);

/** The internet is shared: a mast with waves at both sides, 32 wide and 32 high. */
export const sharingSign = (
  x: number,
  y: number,
  size: number,
  stroke: Paint | undefined,
  opacity = 1,
): Shape => ({
  transform: `translate(${x} ${y}) scale(${size / 32})`,
  opacity,
  group: [
    { circle: [16, 10.6, 2.6], fill: stroke },
    {
      path: 'M16 12V31M9.6 4.8A8.4 8.4 0 0 0 9.6 16.4M22.4 4.8A8.4 8.4 0 0 1 22.4 16.4M4.4 .6A14.6 14.6 0 0 0 4.4 20.6M27.6 .6A14.6 14.6 0 0 1 27.6 20.6',
      stroke,
      strokeWidth: 2.4,
      strokeLinecap: 'round',
    },
  ],
});

/** A bell that swings, with the waves of its sound: 22 wide and 14 high, around its middle. */
export const ringingBell = (x: number, y: number, scale: number, color: string): Shape => ({
  transform: `translate(${x} ${y}) rotate(-16.8) scale(${scale})`,
  group: [
    {
      path: 'M0-6.6A1 1 0 0 1 1-5.4C3.6-4.8 4.4-2.8 4.4-.4V2.4L5.8 4.4H-5.8L-4.4 2.4V-.4C-4.4-2.8-3.6-4.8-1-5.4A1 1 0 0 1 0-6.6zM-1.9 5.2H1.9A1.9 1.9 0 0 1-1.9 5.2z',
      fill: color,
    },
    {
      path:
        'M7.6-2.6A4.4 4.4 0 0 1 7.6 1.6M9.2-3.6A6 6 0 0 1 9.2 2.6M10.8-4.6A8 8 0 0 1 10.8 3.6' +
        'M-7.6-2.6A4.4 4.4 0 0 0-7.6 1.6M-9.2-3.6A6 6 0 0 0-9.2 2.6M-10.8-4.6A8 8 0 0 0-10.8 3.6',
      stroke: color,
      strokeWidth: 0.5,
      strokeLinecap: 'round',
    },
  ],
});
