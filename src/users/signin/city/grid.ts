/** A tile's picture, and the width that it takes with its margins. */
export const TILE = { width: 78, height: 61, space: 102 } as const;

/** How many empty tiles let the last row of a grid line up with the others. */
export function fillersFor(count: number, windowWidth: number): number {
  const columns = Math.max(1, Math.floor(windowWidth / TILE.space));
  return (columns - (count % columns)) % columns;
}
