import type { Column } from './column';

/** Orders the slots of a table; no two are equal. */
export type Order = (a: number, b: number) => number;

export const isNull = (stored: unknown) => stored === null || Number.isNaN(stored);

const nullFirst = (a: unknown, b: unknown) => Number(isNull(b)) - Number(isNull(a));

const compareNumbers = (a: number, b: number): number =>
  a < b ? -1 : a > b ? 1 : a === b ? 0 : nullFirst(a, b);

const compareTexts = (a: string | null, b: string | null): number =>
  a === b ? 0 : a === null || b === null ? nullFirst(a, b) : a < b ? -1 : 1;

/** Compares stored values of a field; null comes first. */
export const comparisonOf = (column: Column) =>
  (column.kind.Numbers ? compareNumbers : compareTexts) as (a: unknown, b: unknown) => number;

export const byCreation: Order = (a, b) => a - b;

/** Orders by a field, and rows with equal values as they were before. */
export function byField(column: Column, descending = false, before = byCreation): Order {
  const sign = descending ? -1 : 1;
  if (column.kind.Numbers) {
    const numbers = column as { cells: Float64Array };
    return (a, b) => sign * compareNumbers(numbers.cells[a]!, numbers.cells[b]!) || before(a, b);
  }
  const texts = column as { cells: (string | null)[] };
  return (a, b) => sign * compareTexts(texts.cells[a]!, texts.cells[b]!) || before(a, b);
}
