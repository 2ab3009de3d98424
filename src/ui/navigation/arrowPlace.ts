/** The phone's own headers place what stands at their left. */
export const ARROW_PLACE = {};
