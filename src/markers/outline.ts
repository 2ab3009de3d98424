/** A corner of an outline; `bend` is how far from it the outline begins to turn. */
export type Corner = readonly [x: number, y: number, bend?: number];

/** Every vehicle stands on this line. */
const CENTRE = 18.5;

const round = (value: number) => Math.round(value * 100) / 100;

/** The point a way from one corner to another, half way at most. */
function towards([x, y]: Corner, [toX, toY]: Corner, distance: number): string {
  const length = Math.hypot(toX - x, toY - y);
  const part = length ? Math.min(distance / length, 0.5) : 0;
  return `${round(x + (toX - x) * part)} ${round(y + (toY - y) * part)}`;
}

/** A closed path through corners, each of them rounded by its bend. */
export function outline(corners: readonly Corner[]): string {
  const steps = corners.map((corner, place) => {
    const [x, y, bend = 0] = corner;
    if (!bend) return `${round(x)} ${round(y)}`;
    const before = corners.at(place - 1)!;
    const after = corners[(place + 1) % corners.length]!;
    return `${towards(corner, before, bend)}Q${round(x)} ${round(y)} ${towards(corner, after, bend)}`;
  });
  return `M${steps.join('L')}Z`;
}

/** The same corners on the other side of the vehicle, in the same sense of rotation. */
export const across = (corners: readonly Corner[]): Corner[] =>
  corners.map(([x, y, bend]) => [2 * CENTRE - x, y, bend] as const).reverse();

/** The corners of a symmetric outline, given those of its right half from front to rear. */
export const whole = (right: readonly Corner[]): Corner[] => [
  ...right,
  ...across(right).filter(([x]) => x !== CENTRE),
];

/** An upright rectangle, its corners rounded alike. */
export const box = (
  left: number,
  top: number,
  right: number,
  bottom: number,
  bend?: number,
): Corner[] => [
  [right, top, bend],
  [right, bottom, bend],
  [left, bottom, bend],
  [left, top, bend],
];
