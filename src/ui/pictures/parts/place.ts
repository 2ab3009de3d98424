import type { Shape } from '../shapes';

/** Shapes drawn around or from their own origin, put at a place. */
export const at = (x: number, y: number, scale: number, group: readonly Shape[]): Shape => ({
  transform: `translate(${x} ${y}) scale(${scale})`,
  group,
});

/** An ellipse as a path, for outlines that are cut out of others. */
export const oval = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;
