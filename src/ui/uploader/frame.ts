/** The part of a picture that is kept, by the places of its edges on the screen. */
export interface Frame {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface Size {
  width: number;
  height: number;
}

/** Which edges a finger holds: -1 the left or upper one, 1 the other; with neither it moves them all. */
export interface Grip {
  x: -1 | 0 | 1;
  y: -1 | 0 | 1;
}

/** A frame stays large enough to be taken hold of. */
const LEAST = 48;

const between = (value: number, least: number, most: number): number =>
  Math.max(least, Math.min(most, value));

/** Where two opposite edges are after a drag. */
function edges(start: number, end: number, by: number, grip: -1 | 0 | 1, length: number) {
  const least = Math.min(LEAST, length);
  if (grip < 0) return [between(start + by, 0, end - least), end] as const;
  if (grip > 0) return [start, between(end + by, start + least, length)] as const;
  return [start, end] as const;
}

export function dragFrame(frame: Frame, { x, y }: Grip, dx: number, dy: number, area: Size): Frame {
  if (!x && !y) {
    const right = between(dx, -frame.left, area.width - frame.right);
    const down = between(dy, -frame.top, area.height - frame.bottom);
    return {
      left: frame.left + right,
      right: frame.right + right,
      top: frame.top + down,
      bottom: frame.bottom + down,
    };
  }
  const [left, right] = edges(frame.left, frame.right, dx, x, area.width);
  const [top, bottom] = edges(frame.top, frame.bottom, dy, y, area.height);
  return { left, right, top, bottom };
}

/** How large a picture is shown that has to fit whole. */
export function fitInto(picture: Size, room: Size): Size {
  const scale = Math.min(room.width / picture.width, room.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** The pixels of the picture that a frame on the screen holds. */
export function cutOf(frame: Frame, shown: Size, picture: Size) {
  const scale = picture.width / shown.width;
  const originX = Math.round(frame.left * scale);
  const originY = Math.round(frame.top * scale);
  return {
    originX,
    originY,
    width: between(Math.round((frame.right - frame.left) * scale), 1, picture.width - originX),
    height: between(Math.round((frame.bottom - frame.top) * scale), 1, picture.height - originY),
  };
}
