/** A browser has no ripple, whichever phone it stands for: content fades while it is pressed. */
export const HAS_RIPPLE = false;
