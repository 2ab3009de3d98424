/** A phone tells a drag from a press by itself. */
export const ignoreClick = (): void => {};
