/** A phone has the application at once, and nobody comes to stand anywhere on the first page. */
export const noteFocus = () => {};
export const takeUpFocus = () => {};
