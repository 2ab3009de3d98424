/**
 * The geometry of a wheel: rows of one height behind a window of three, with a blank row before the
 * entries and one after them, so that the first and the last can reach the middle.
 */

/** The entry under the middle of the window, kept within the entries. */
export const entryAt = (offset: number, height: number, count: number): number =>
  Math.min(count - 1, Math.max(0, Math.floor((offset + 1.5 * height) / height) - 1));

/** How far the list is scrolled when an entry stands in the middle. */
export const offsetOf = (entry: number, height: number): number => entry * height;
