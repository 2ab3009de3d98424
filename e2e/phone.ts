/** What the lower edge of a phone's window belongs to, in points. */
export const GESTURE_BAR = 34;

/** Runs in a page before its own scripts: the window then has the edges of a phone. */
export const showGestureBar = `
  const plain = window.getComputedStyle;
  // The application asks for the edges by an element that has them as its padding.
  window.getComputedStyle = (element, ...more) =>
    element.style.paddingBottom.includes('safe-area')
      ? { paddingTop: '47px', paddingBottom: '${GESTURE_BAR}px', paddingLeft: '0px', paddingRight: '0px' }
      : plain(element, ...more);
`;
