/**
 * What is on the map by when it came. Android's map forgets what stands where something new is put in:
 * it could never be taken away again. So what is new comes last.
 */
export const inOrderOfArrival = (
  before: readonly string[],
  now: readonly string[],
): readonly string[] => {
  const there = new Set(now);
  return [...new Set([...before.filter((key) => there.has(key)), ...now])];
};
