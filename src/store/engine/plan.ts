import type { Column } from './column';
import { type Test, testOf } from './comparisons';
import { type Comparison, type Condition, parseCondition } from './condition';
import type { FieldIndex, Range } from './fieldIndex';
import type { Plain } from './schema';
import type { StoredTable } from './table';

/** A condition made ready for the rows of a table. */
export interface Plan {
  test: Test;
  /** Parts of indexes that hold every row that can pass; undefined when no index helps. */
  ranges(): Range[] | undefined;
}

const size = (ranges: Range[]) => ranges.reduce((sum, { from, to }) => sum + to - from, 0);

/** The least that has to be looked at when all of the parts must hold. */
function narrowest(parts: readonly Range[][]): Range[] | undefined {
  const common = new Map<FieldIndex, Range>();
  const choices = [];
  for (const ranges of parts) {
    const [range] = ranges;
    if (ranges.length !== 1 || !range) {
      choices.push(ranges);
      continue;
    }
    const other = common.get(range.index) ?? range;
    const from = Math.max(range.from, other.from);
    common.set(range.index, { ...range, from, to: Math.max(from, Math.min(range.to, other.to)) });
  }
  for (const range of common.values()) choices.push([range]);
  return choices.sort((a, b) => size(a) - size(b))[0];
}

export function allOf(parts: readonly Plan[]): Plan {
  return {
    test: parts.map(({ test }) => test).reduce((a, b) => (slot) => a(slot) && b(slot)),
    ranges: () =>
      narrowest(parts.map((part) => part.ranges()).filter((ranges) => ranges !== undefined)),
  };
}

function anyOf(parts: readonly Plan[]): Plan {
  return {
    test: parts.map(({ test }) => test).reduce((a, b) => (slot) => a(slot) || b(slot)),
    ranges() {
      const all = parts.map((part) => part.ranges());
      return all.every((ranges) => ranges !== undefined) ? all.flat() : undefined;
    },
  };
}

/** The stored form of a value that a field is compared with. */
function comparable(table: StoredTable, column: Column, value: Plain): unknown {
  if (value === null) return column.kind.null;
  const stored = column.kind.store(value);
  if (stored !== undefined) return column.info.kind === 'int' ? value : stored;
  throw new TypeError(
    `${table.name}.${column.name} is ${column.info.type}; it cannot be compared with a ${typeof value}`,
  );
}

function compared(table: StoredTable, comparison: Comparison, values: readonly Plain[]): Plan {
  const { field, any, sign, operand } = comparison;
  const column = table.column(field);
  const value = 'literal' in operand ? operand.literal : values[operand.parameter];
  if (value === undefined) throw new Error(`The condition on ${field} lacks its value`);
  if (any) {
    return {
      test: (slot) => (column.cells[slot] as Plain[]).includes(value),
      ranges: () => undefined,
    };
  }
  const stored = comparable(table, column, value);
  const test = testOf(column, sign, stored);
  if (!test)
    throw new TypeError(`${sign} cannot be asked of ${field}, which is ${column.info.type}`);
  return {
    test,
    ranges() {
      const range = column.info.indexed ? table.index(column).range(sign, stored) : undefined;
      return range && [range];
    },
  };
}

function planned(table: StoredTable, condition: Condition, values: readonly Plain[]): Plan {
  if ('and' in condition) return allOf(condition.and.map((part) => planned(table, part, values)));
  if ('or' in condition) return anyOf(condition.or.map((part) => planned(table, part, values)));
  return compared(table, condition, values);
}

const parsed = new Map<string, Condition>();

export function plan(table: StoredTable, text: string, values: readonly Plain[]): Plan {
  const condition = parsed.get(text) ?? parseCondition(text);
  parsed.set(text, condition);
  return planned(table, condition, values);
}
