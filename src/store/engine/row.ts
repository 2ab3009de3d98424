import type { Column } from './column';
import type { StoredTable } from './table';

const fail = (): never => {
  throw new Error('The row has been deleted');
};

/** A live row. It knows nothing but its slot; the values lie in the columns of its table. */
export abstract class Row {
  /** Below 0 once the row has been deleted. */
  $slot: number;

  constructor(slot: number) {
    this.$slot = slot;
  }

  isValid(): boolean {
    return this.$slot >= 0;
  }

  abstract get $table(): StoredTable;

  toJSON(): Record<string, unknown> {
    return this.isValid() ? this.$table.valuesAt(this.$slot) : fail();
  }
}

type Getter = (this: Row) => unknown;

/** Nothing runs as often as these, so each kind of value has the shortest one. */
const numberGetter = (column: Column): Getter =>
  function () {
    const value = (column.cells as Float64Array)[this.$slot];
    if (value === undefined) return fail();
    return Number.isNaN(value) ? null : value;
  };
const flagGetter = (column: Column): Getter =>
  function () {
    const value = (column.cells as Int8Array)[this.$slot];
    if (value === undefined) return fail();
    return value < 0 ? null : value === 1;
  };
const plainGetter = (column: Column): Getter =>
  function () {
    const value = (column.cells as unknown[])[this.$slot];
    return value === undefined ? fail() : value;
  };

const getter = (table: StoredTable, column: Column): Getter =>
  function () {
    return this.$slot < 0 ? fail() : table.read(column, this.$slot);
  };

function getterFor(table: StoredTable, column: Column): Getter {
  if (column.target) return getter(table, column);
  if (column.info.kind === 'bool') return flagGetter(column);
  return column.kind.Numbers ? numberGetter(column) : plainGetter(column);
}

function accessor(table: StoredTable, column: Column): PropertyDescriptor {
  return {
    enumerable: true,
    get: getterFor(table, column),
    set(this: Row, value: unknown) {
      if (this.$slot < 0) fail();
      table.assign(column, this.$slot, value);
    },
  };
}

/** The class of a table's rows, with a property for each field. */
export function rowClass(table: StoredTable): new (slot: number) => Row {
  class TableRow extends Row {
    get $table() {
      return table;
    }
  }
  for (const column of table.columns) {
    Object.defineProperty(TableRow.prototype, column.name, accessor(table, column));
  }
  return TableRow;
}
