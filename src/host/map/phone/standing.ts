import type { ScreenPoint } from '../types';

export interface Size {
  width: number;
  height: number;
}

const MIDDLE: ScreenPoint = { x: 0.5, y: 0.5 };

/**
 * How a marker's picture is laid out so that its anchor stands on the place. One that turns does so in
 * the middle of a square, which has room for it in every direction.
 */
export function standing({ width, height }: Size, anchor: ScreenPoint, turns: boolean) {
  const [x, y] = [anchor.x * width, anchor.y * height];
  if (!turns) {
    // Apple's map knows no anchor, but how far the middle of the picture is from the place.
    const centerOffset = { x: width / 2 - x, y: height / 2 - y };
    return { frame: { width, height }, picture: { left: 0, top: 0 }, anchor, centerOffset };
  }
  const reach = Math.ceil(Math.hypot(Math.max(x, width - x), Math.max(y, height - y)));
  return {
    frame: { width: 2 * reach, height: 2 * reach },
    picture: { left: reach - x, top: reach - y },
    anchor: MIDDLE,
    centerOffset: { x: 0, y: 0 },
  };
}

/** How a picture that lies on the ground is turned on the screen, in whole degrees. */
export const turnOf = (bearing: number, heading: number): number =>
  ((Math.round(bearing - heading) % 360) + 360) % 360;
