import { picture } from './picture';

const GREY = '#9B9B9B';

/** What stands for a picture whose art is still to come: its canvas, with a small landscape. */
export const placeholder = (width: number, height: number) => {
  const unit = Math.min(width, height) / 8;
  const [x, y] = [width / 2, height / 2];
  return picture<Readonly<Record<string, unknown>>>({
    size: [width, height],
    shapes: () => [
      { rect: [0, 0, width, height, unit], fill: GREY, opacity: 0.18 },
      { circle: [x - unit, y - unit, unit / 2], fill: GREY, opacity: 0.6 },
      {
        path: `M${x - 2 * unit} ${y + unit}l${unit * 1.5} ${-unit * 1.5}l${unit} ${unit}l${unit / 2} ${-unit / 2}l${unit} ${unit}z`,
        fill: GREY,
        opacity: 0.6,
      },
    ],
  });
};
