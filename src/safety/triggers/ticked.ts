/** A list of numbers after one of them was ticked, or its tick taken away. */
export function ticked(ids: readonly number[], id: number, isTicked: boolean): number[] {
  const others = ids.filter((other) => other !== id);
  return isTicked ? [...others, id] : others;
}
