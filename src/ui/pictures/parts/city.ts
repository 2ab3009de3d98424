import type { Shape } from '../shapes';

interface Grid {
  columns: number;
  rows: number;
  /** The upper left corner of the first window, and its size. */
  at: readonly [x: number, y: number, width: number, height: number];
  /** From one window to the next. */
  step: readonly [x: number, y: number];
}

/** The windows of one side of a house, as one outline. */
export const windows = ({ columns, rows, at, step }: Grid): string => {
  const [x, y, width, height] = at;
  return Array.from({ length: columns * rows }, (_, i) => {
    const left = x + (i % columns) * step[0];
    const top = y + Math.floor(i / columns) * step[1];
    return `M${left.toFixed(2)} ${top.toFixed(2)}h${width}v${height}h${-width}z`;
  }).join('');
};

/** A cloud with a flat base, a quarter as high as wide. */
export const cloud = (x: number, y: number, width: number, fill: string): Shape => ({
  path: 'M0 7Q0 4 3.4 4Q3.8 2 6.6 2.4Q8.6-.6 12.6 .6Q15.4 1 16 3.4Q18.4 2 20.2 3.8Q25.6 3.6 26 7z',
  fill,
  transform: `translate(${x} ${y}) scale(${width / 26})`,
});
