import type { Paint, Shape } from '../shapes';
import { at, oval } from './place';

interface SimColors {
  card: string;
  chip: string;
  contacts: string;
}

/** A SIM card with one corner cut off, 24 wide and 32 high. */
export const simCard = (
  x: number,
  y: number,
  scale: number,
  { card, chip, contacts }: SimColors,
): Shape =>
  at(x, y, scale, [
    {
      path: 'M9.8 0H21A3 3 0 0 1 24 3V29A3 3 0 0 1 21 32H3A3 3 0 0 1 0 29V9.9Q0 8.9.7 8.2L8 .8Q8.8 0 9.8 0z',
      fill: card,
    },
    { rect: [4.5, 14.4, 15, 12.2, 1.5], fill: chip },
    {
      path: 'M15 14.4V26.6M15 19.8H19.5M15 23.6H19.5M9 19.8V26.6M4.5 20.6H9M4.5 23.6H9',
      stroke: contacts,
      strokeWidth: 1.5,
    },
  ]);

/** Some leaves on their stems, 30 wide and 50 high, that grow from the middle of their lower edge. */
export const plant = (x: number, y: number, scale: number, fill: Paint): Shape =>
  at(x, y, scale, [
    {
      path: 'M-1 0C-3-14-14-20-15-32C-5-30 0-20 0-8C0-24-4-34 3-50C10-38 7-22 2-8C4-18 8-26 15-28C15-16 6-10 1 0z',
      fill,
    },
  ]);

/** A heart, 20 wide and 18 high. */
export const heart = (x: number, y: number, scale: number, fill: Paint): Shape =>
  at(x, y, scale, [
    {
      path: 'M10 18C4 13.4 0 10 0 5.4A5.4 5.4 0 0 1 10 3A5.4 5.4 0 0 1 20 5.4C20 10 16 13.4 10 18z',
      fill,
    },
  ]);

/** A mark on the map; its origin is the place it points at. 36 wide and 50 high. */
export const pin = (x: number, y: number, scale: number, fill: Paint, hole?: Paint): Shape =>
  at(x, y, scale, [
    {
      path: `M0 0C-11-14-18-22-18-32A18 18 0 0 1 18-32C18-22 11-14 0 0z${oval(0, -32, 7, 7)}`,
      fill,
      fillRule: 'evenodd',
    },
    ...(hole ? [{ circle: [0, -32, 7], fill: hole } as const] : []),
  ]);

const GREENS = ['#D3E6BA', '#D1EEC3', '#C7E1BB'] as const;

/** Small plants in the lower corners of a picture that is so wide and ends at a height. */
export const corners = (width: number, bottom: number, scale = 1): Shape[] => [
  plant(width - 16 * scale, bottom, 0.56 * scale, GREENS[2]),
  plant(width - 24 * scale, bottom, 0.4 * scale, GREENS[1]),
  plant(17 * scale, bottom, 0.9 * scale, GREENS[0]),
];
