/** A phone shows nothing that can be pressed before its scripts are there. */
export const pressAgain = () => {};
