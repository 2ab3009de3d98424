import type { Shape } from '../shapes';
import { lettering } from './lettering';
import { at } from './place';

/** The emblem, a place on the map, also on the application's icon. 1221 wide, 1364 high. */
const EMBLEM =
  'M610 1364C420 1130 110 870 110 500A500 500 0 0 1 1110 500C1110 870 800 1130 610 1364z' +
  'M610 260A240 240 0 0 0 610 740A240 240 0 0 0 610 260zM610 400A100 100 0 0 1 610 600A100 100 0 0 1 610 400z';

export const emblem = (x: number, y: number, height: number, color: string | undefined): Shape =>
  at(x, y, height / 1364, [{ path: EMBLEM, fill: color, fillRule: 'evenodd' }]);

/** Emblem and word, 4.72 times as wide as high. */
export const wordMark = (x: number, y: number, height: number, color: string | undefined): Shape =>
  at(x, y, height / 487, [
    emblem(-39, 0, 487, color),
    lettering(474, 65, 'TARVO', { size: 357, color, weight: 1.6 }),
  ]);
