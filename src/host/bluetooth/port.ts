/** Where the stand-in service has its trackers, for browsers of a debug build. */
export const TRACKERS_PORT = 9097;
