/** Phones read codes by themselves. */
export const prepareReader = async (): Promise<void> => {};
