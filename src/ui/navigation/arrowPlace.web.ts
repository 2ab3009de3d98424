/** Lines the arrow up with the pages' edge, at some distance from the title. */
export const ARROW_PLACE = { marginLeft: 16, marginRight: 12 };
