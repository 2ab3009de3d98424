/** The phone's own headers place what stands in them. */
export const ARROW_PLACE = {};
export const TITLE_PLACES = {};
