/** What a price saves against the one that is printed on the box; a half goes up. */
export const percentOff = (price: number, maxPrice: number): number =>
  Math.round(100 - (price * 100) / maxPrice);

/** A gradient needs two colours at least, and servers may send fewer. */
export function gradientOf(
  [first, second, ...others]: readonly string[] = [],
  usual: string,
): [string, string, ...string[]] {
  const start = first ?? usual;
  return [start, second ?? start, ...others];
}
