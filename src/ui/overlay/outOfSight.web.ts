/** The keyboard doesn't get there either. */
export const OUT_OF_SIGHT = { display: 'none' } as const;
