import type { Paint, Shape } from '../shapes';

interface Look {
  frame: string;
  screen: Paint | undefined;
  /** How wide the frame is around the screen, in parts of the phone's width. */
  border?: number;
}

/** An upright phone with a notch and a key at its right side. */
export function phone(
  x: number,
  y: number,
  width: number,
  height: number,
  { frame, screen, border = 0.045 }: Look,
): Shape[] {
  const radius = width * 0.16;
  const rim = width * border;
  const middle = x + width / 2;
  const notch = width * 0.24;
  const deep = width * 0.085;
  return [
    { rect: [x, y, width, height, radius], fill: frame },
    {
      rect: [x + width - rim, y + height * 0.24, rim * 1.4, height * 0.11, rim * 0.35],
      fill: frame,
    },
    { rect: [x + rim, y + rim, width - 2 * rim, height - 2 * rim, radius - rim], fill: screen },
    {
      path: `M${middle - notch} ${y + rim - 0.2}h${2 * notch}q0 ${deep} ${-deep} ${deep}h${2 * (deep - notch)}q${-deep} 0 ${-deep} ${-deep}z`,
      fill: frame,
    },
  ];
}
