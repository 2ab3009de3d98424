/** In ms, after which the platform itself gives up a form; 0: it never does. */
export const OWN_LIMIT = 0;
