/** Beside the window: iPhones take down what isn't displayed, and pages of the site would begin anew. */
export const OUT_OF_SIGHT = { left: '100%', right: '-100%' } as const;
