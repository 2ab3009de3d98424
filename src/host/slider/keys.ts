/** A phone's system steps through values by itself. */
export const onKeys = (_act: (key: string) => boolean): object => ({});
