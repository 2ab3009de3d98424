/** An iPhone gives up what has rested for a minute, unless it is told another time. */
export const OWN_LIMIT = 600_000;
