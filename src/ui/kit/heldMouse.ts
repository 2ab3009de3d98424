/** A finger stays with what it has touched by itself. */
export const heldMouse: object = {};
