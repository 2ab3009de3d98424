/** Speeds above this many km/h are taken for it. */
export const SPEED_THRESHOLD = 250;

/** Lean angles above this many degrees are taken for it. */
export const MANG_LIMIT = 45;

/** A vehicle moves when it is faster than this many km/h. */
export const MOTION_MARKER_MIN_SPD = 2;

/** In bytes. */
export const MEGABYTE = 1024 * 1024;

/** In bytes, for attachments and photos. */
export const MAX_FILE_SIZE = 10 * MEGABYTE;

/** In years. */
export const USER_AGE_LIMIT = 18;

/** In ms. */
export { ONE_DAY_MS as ONE_DAY_TS } from '../../base/time/boundaries';
