/** In degrees from west to east: on a wider map a marker can be seen, but not where it is. */
export const WIDEST_VIEW = 3;
