import type { Column } from './column';
import type { Numbers } from './kinds';
import { isNull } from './order';

type Test = (slot: number) => boolean;

/** Numbers and texts each have functions of their own, as these run several times faster. */
const ofNumbers: Record<string, (column: { cells: Numbers }, value: number) => Test> = {
  '==': (column, value) => (slot) => column.cells[slot] === value,
  '!=': (column, value) => (slot) => column.cells[slot] !== value,
  '<': (column, value) => (slot) => column.cells[slot]! < value,
  '<=': (column, value) => (slot) => column.cells[slot]! <= value,
  '>': (column, value) => (slot) => column.cells[slot]! > value,
  '>=': (column, value) => (slot) => column.cells[slot]! >= value,
};

const ofTexts: Record<string, (cell: string, value: string) => boolean> = {
  '==': (cell, value) => cell === value,
  '<': (cell, value) => cell < value,
  '<=': (cell, value) => cell <= value,
  '>': (cell, value) => cell > value,
  '>=': (cell, value) => cell >= value,
  'BEGINSWITH[C]': (cell, value) => cell.toLowerCase().startsWith(value.toLowerCase()),
};

/** Null equals null alone, and is neither above nor below anything. */
const ofNull: Record<string, (column: Column) => Test> = {
  '==': (column) => (slot) => isNull(column.cells[slot]),
  '!=': (column) => (slot) => !isNull(column.cells[slot]),
};

/** The test for rows whose field compares with a stored value as the sign says. */
export function testOf(column: Column, sign: string, value: unknown): Test | undefined {
  if (isNull(value)) return ofNull[sign]?.(column) ?? (() => false);
  if (column.kind.Numbers) return ofNumbers[sign]?.(column as { cells: Numbers }, value as number);
  if (sign === '!=') return (slot) => column.cells[slot] !== value;
  const holds = ofTexts[sign];
  return (
    holds &&
    ((slot) => {
      const cell = column.cells[slot] as string | null;
      return cell !== null && holds(cell, value as string);
    })
  );
}
