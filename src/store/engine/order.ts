import type { Column } from './column';

export type Order = (a: number, b: number) => number;

export const isNull = (stored: unknown) => stored === null || Number.isNaN(stored);

const nullFirst = (a: unknown, b: unknown) => Number(isNull(b)) - Number(isNull(a));

const compareNumbers = (a: number, b: number): number =>
  a < b ? -1 : a > b ? 1 : a === b ? 0 : nullFirst(a, b);

const compareTexts = (a: string | null, b: string | null): number =>
  a === b ? 0 : a === null || b === null ? nullFirst(a, b) : a < b ? -1 : 1;

/** Orders the stored values of a field, null first. */
export const comparison = (column: Column) =>
  (column.kind.Numbers ? compareNumbers : compareTexts) as (a: unknown, b: unknown) => number;

/** Orders slots by a field. */
export function inOrderOf(column: Column): Order {
  if (!column.kind.Numbers) {
    return (a, b) => compareTexts(column.cells[a] as string, column.cells[b] as string);
  }
  return (a, b) => compareNumbers(column.cells[a] as number, column.cells[b] as number);
}
