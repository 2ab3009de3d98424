/*
 * Turns the text of a condition into a `Plan`: a test for one slot and, where indexes help, ranges
 * that limit which slots need the test. `plan` parses the text or finds it already parsed, then
 * `planned` walks down the tree, makes a plan for each comparison and joins them by `both` or
 * `either`. Ranges may hold rows that fail, so they never replace the test.
 */
import type { Column } from './column';
import { testOf } from './comparisons';
import { type Comparison, type Condition, parseCondition } from './condition';
import type { Range } from './fieldIndex';
import type { Plain } from './schema';
import type { StoredTable } from './table';

/** A condition made ready for the rows of a table. */
export interface Plan {
  test(slot: number): boolean;
  /** Parts of indexes that hold every row that can pass; undefined when no index helps. */
  ranges(): Range[] | undefined;
}

const size = (ranges: readonly Range[]) => ranges.reduce((sum, { from, to }) => sum + to - from, 0);

/** The least that has to be looked at when two conditions must hold. */
function narrower(a: Range[] | undefined, b: Range[] | undefined): Range[] | undefined {
  // Either side alone limits an AND, so a side without an index does no harm.
  if (!a || !b) return a ?? b;
  const [x, y] = [a[0], b[0]];
  if (a.length === 1 && b.length === 1 && x && x.index === y?.index) {
    const from = Math.max(x.from, y.from);
    // Positions 200 to 1000 and 100 to 210 leave 200 to 210. Ranges that do not meet, as 0 to 10
    // and 20 to 30, give the empty 20 to 20 instead of a negative width.
    return [{ index: x.index, from, to: Math.max(from, Math.min(x.to, y.to)) }];
  }
  return size(a) <= size(b) ? a : b;
}

export const both = (a: Plan, b: Plan): Plan => ({
  test(slot) {
    return a.test(slot) && b.test(slot);
  },
  ranges() {
    return narrower(a.ranges(), b.ranges());
  },
});

const either = (a: Plan, b: Plan): Plan => ({
  test(slot) {
    return a.test(slot) || b.test(slot);
  },
  ranges() {
    const [x, y] = [a.ranges(), b.ranges()];
    // A row may pass by the side that has no ranges, so both sides need them. The ranges can
    // overlap, and a row may then lie in more than one.
    return x && y && [...x, ...y];
  },
});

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
  // Null is a value to ask for; only undefined counts as lacking.
  if (value === undefined) throw new Error(`The condition on ${field} lacks its value`);
  if (any || column.info.kind === 'list') {
    if (!any || column.info.kind !== 'list' || sign !== '==') {
      throw new TypeError(`A list is asked by "ANY ${field} ==", and nothing else is`);
    }
    return {
      test: (slot) => (column.cells[slot] as Plain[]).includes(value),
      ranges: () => undefined,
    };
  }
  const stored = comparable(table, column, value);
  const test = testOf(column, sign, stored);
  if (!test) throw new TypeError(`${field} is ${column.info.type}, and cannot be asked by ${sign}`);
  return {
    test,
    ranges() {
      // Asked for at each call, because changes to rows can move the positions in an index.
      const range = column.info.indexed ? table.index(column).range(sign, stored) : undefined;
      return range && [range];
    },
  };
}

function planned(table: StoredTable, condition: Condition, values: readonly Plain[]): Plan {
  if ('and' in condition) return joined(table, condition.and, values, both);
  if ('or' in condition) return joined(table, condition.or, values, either);
  return compared(table, condition, values);
}

function joined(
  table: StoredTable,
  parts: readonly Condition[],
  values: readonly Plain[],
  join: typeof both,
): Plan {
  // Joins from the left and needs at least one part. With 500 rows, no index and 10 rows, the
  // ranges go from 500 to 500 to 10.
  return parts.map((part) => planned(table, part, values)).reduce(join);
}

/** Conditions that were asked before. Some have their values in the text, so they do not all stay. */
const parsed = new Map<string, Condition>();
const MOST = 500;

export function plan(table: StoredTable, text: string, values: readonly Plain[]): Plan {
  let condition = parsed.get(text);
  if (!condition) {
    condition = parseCondition(text);
    // The parsed form holds neither table nor parameter values, so it serves them all, and
    // dropping it costs only another parsing.
    if (parsed.size === MOST) parsed.clear();
    parsed.set(text, condition);
  }
  return planned(table, condition, values);
}
