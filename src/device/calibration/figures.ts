export const getAvgData = (list: readonly number[]): { mean: number } => ({
  mean: list.length ? list.reduce((sum, value) => sum + value, 0) / list.length : 0,
});

/** The standard deviation of the whole list. */
export function getStdev(list: readonly number[]): { deviation: number } {
  const { mean } = getAvgData(list);
  return { deviation: Math.sqrt(getAvgData(list.map((value) => (value - mean) ** 2)).mean) };
}

/** The change from `a` to `b` in per cent of `a`. */
export const getPercentageIncrease = (a: number, b: number): number => ((b - a) / a) * 100;

/** The highest or the lowest values seen, and their mean. */
export interface Extremes {
  arr: number[];
  avg: number;
}

function fill(holder: Extremes, value: number, size: number, isBetter: (held: number) => boolean) {
  const { arr } = holder;
  if (arr.length < size) arr.push(value);
  else {
    const worst = arr.reduce((at, held, i) => (isBetter(held - arr[at]!) ? at : i), 0);
    if (isBetter(value - arr[worst]!)) arr[worst] = value;
  }
  holder.avg = getAvgData(arr).mean;
}

/** Keeps a value while there is room, and after that only in place of a smaller one. */
export const fillHighestValues = (holder: Extremes, value: number, size: number): void =>
  fill(holder, value, size, (difference) => difference > 0);

export const fillLowestValues = (holder: Extremes, value: number, size: number): void =>
  fill(holder, value, size, (difference) => difference < 0);
