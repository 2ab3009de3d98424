/** Lines the arrow up with the pages' edge, at some distance from the title. */
export const ARROW_PLACE = { marginLeft: 16, marginRight: 12 };

/** A long title ends before what stands at the right, however wide that is. */
export const TITLE_PLACES = {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto' },
};
