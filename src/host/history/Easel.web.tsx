/** A browser draws rides on a map of their own. */
export const Easel = () => null;
