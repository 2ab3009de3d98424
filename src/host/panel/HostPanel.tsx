/** A phone brings everything itself. */
export const HostPanel = () => null;
