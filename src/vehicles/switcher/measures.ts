/** The height of a vehicle's row, of the title, and of what stands below the vehicles. */
export const ROW = 60;

/** The height of the arrow that closes the panel, below the list. */
export const ARROW = 24;

/** What the closed panel takes of the page below it, given the height of the status bar. */
export const closedHeight = (statusBar: number): number => statusBar + 56 + 28;

/** The height of the list with this many vehicles beside the selected one; a long list scrolls. */
export function listHeight(others: number, windowHeight: number): number {
  const whole = (others + 2) * ROW;
  const most = 0.8 * windowHeight;
  return whole > most ? most - 136 : whole;
}
