import type { Shape } from '../shapes';

/** Things that several pictures show, each drawn around or from its own origin. */
const at = (x: number, y: number, scale: number, group: readonly Shape[]): Shape => ({
  transform: `translate(${x} ${y}) scale(${scale})`,
  group,
});

interface MotorcycleColors {
  body: string;
  engine: string;
  tyre: string;
}

/** From the left side, 128 wide and 78 high. */
export const motorcycle = (
  x: number,
  y: number,
  scale: number,
  { body, engine, tyre }: MotorcycleColors,
): Shape =>
  at(x, y, scale, [
    {
      path: 'M22 56L46 34L64 58H86L94 22',
      stroke: engine,
      strokeWidth: 5,
      strokeLinejoin: 'round',
    },
    { path: 'M106 56L92 16', stroke: engine, strokeWidth: 5, strokeLinecap: 'round' },
    { rect: [50, 38, 28, 24, 6], fill: engine },
    { path: 'M54 50H74M54 55H74', stroke: tyre, strokeWidth: 2 },
    { path: 'M62 62H24', stroke: engine, strokeWidth: 5, strokeLinecap: 'round' },
    { path: 'M4 24C14 22 20 27 30 27H56V36H36C24 36 10 34 4 24Z', fill: tyre },
    { path: 'M52 36C54 22 66 18 82 18H92L88 36Z', fill: body },
    { path: 'M92 16L82 8H76', stroke: tyre, strokeWidth: 4, strokeLinecap: 'round' },
    { circle: [99, 21, 6], fill: body },
    { path: 'M92 36A22 22 0 0 1 122 42', stroke: body, strokeWidth: 4, strokeLinecap: 'round' },
    { circle: [22, 56, 17], stroke: tyre, strokeWidth: 7 },
    { circle: [22, 56, 4], fill: engine },
    { circle: [106, 56, 17], stroke: tyre, strokeWidth: 7 },
    { circle: [106, 56, 4], fill: engine },
  ]);

/** A mark on the map; its origin is the place it points at. */
export const pin = (x: number, y: number, scale: number, color: string, hole: string): Shape =>
  at(x, y, scale, [
    { path: 'M0 0C-11 -14 -18 -22 -18 -32A18 18 0 0 1 18 -32C18 -22 11 -14 0 0Z', fill: color },
    { circle: [0, -32, 7], fill: hole },
  ]);

/** 60 wide and 112 high, with whatever is on its screen. */
export const phone = (
  x: number,
  y: number,
  scale: number,
  frame: string,
  screen: string,
  content: readonly Shape[],
): Shape =>
  at(x, y, scale, [
    { rect: [0, 0, 60, 112, 10], fill: frame },
    { rect: [4, 4, 52, 104, 7], fill: screen },
    { rect: [22, 8, 16, 3, 1.5], fill: frame },
    ...content,
  ]);
