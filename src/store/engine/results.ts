/*
 * Gives live results of a table: a plan says which rows belong, an order how they lie, and a view
 * finds their slots when something is asked. `filtered` and `sorted` leave these results as they
 * are and make new ones with a joined plan or order. Slots become rows only through the table.
 */
import { byField, type Order } from './order';
import { both, type Plan, plan } from './plan';
import type { Row } from './row';
import type { Plain } from './schema';
import type { StoredTable } from './table';
import type { Results } from './types';
import { View } from './view';

type Values = Record<string, unknown>;

export class TableResults implements Results<Row, Values> {
  private readonly view: View;

  constructor(
    private readonly table: StoredTable,
    private readonly plan?: Plan,
    private readonly order?: Order,
  ) {
    // With neither plan nor order, the table's own view of all rows serves.
    this.view = plan || order ? new View(table, plan, order) : table.all;
  }

  get length(): number {
    return this.view.gather().length;
  }

  at(position: number): Row | undefined {
    const slot = this.view.read().at(position);
    return slot === undefined ? undefined : this.table.rowAt(slot);
  }

  filtered(condition: string, ...values: readonly Plain[]): TableResults {
    const next = plan(this.table, condition, values);
    return new TableResults(this.table, this.plan ? both(this.plan, next) : next, this.order);
  }

  sorted(field: string, descending = false): TableResults {
    // The order so far goes along, to settle ties in the new one.
    const order = byField(this.table.column(field), descending, this.order);
    return new TableResults(this.table, this.plan, order);
  }

  min(field: string): number | undefined {
    return this.fold(field, Math.min);
  }

  max(field: string): number | undefined {
    return this.fold(field, Math.max);
  }

  sum(field: string): number {
    // The sum of nothing is 0, whereas `min` and `max` give undefined.
    return this.fold(field, (sum, value) => sum + value) ?? 0;
  }

  find(test: (row: Row) => boolean): Row | undefined {
    const slot = this.view.read().find((slot) => test(this.table.rowAt(slot)));
    return slot === undefined ? undefined : this.table.rowAt(slot);
  }

  some(test: (row: Row) => boolean): boolean {
    return this.find(test) !== undefined;
  }

  map<T>(change: (row: Row, position: number) => T): T[] {
    return this.rows().map(change);
  }

  toJSON(): Values[] {
    return this.rows().map((row) => row.toJSON());
  }

  update(field: string, value: unknown): void {
    const column = this.table.column(field);
    // Assigning may change which rows belong here or where they lie, so the loop goes over a copy
    // of the slots.
    for (const slot of this.view.read().slice()) this.table.assign(column, slot, value);
  }

  /** The loop may change and delete rows; it meets each row that was there when it began. */
  *[Symbol.iterator](): Iterator<Row> {
    for (const row of this.rows()) if (row.isValid()) yield row;
  }

  /** The rows themselves, since slots may move when a transaction ends. */
  private rows(): Row[] {
    const slots = this.view.read();
    const rows = new Array<Row>(slots.length);
    for (let i = 0; i < slots.length; i++) rows[i] = this.table.rowAt(slots[i]!);
    return rows;
  }

  /** Brings the numbers of a field together, leaving out null. */
  private fold(field: string, join: (a: number, b: number) => number): number | undefined {
    const cells = this.table.column(field).cells as Float64Array;
    let joined: number | undefined;
    for (const slot of this.view.gather()) {
      const value = cells[slot]!;
      // Null is stored as NaN, and a single one would spoil the result. For null, 2 and 5 a sum
      // starts at 2 and ends at 7; with nulls alone it stays undefined.
      if (!Number.isNaN(value)) joined = joined === undefined ? value : join(joined, value);
    }
    return joined;
  }
}
