import { Changes } from './changes';
import { Column } from './column';
import { FieldIndex } from './fieldIndex';
import { fieldsOf } from './fields';
import { isSame } from './kinds';
import { Row, rowClass } from './row';
import type { Table } from './schema';
import type { Transaction } from './transaction';
import { View } from './view';

type Values = Record<string, unknown>;
/** The stored forms of a checked record, by column; undefined where the record says nothing. */
type Checked = unknown[];
/** An element of a list of rows: the slot of a row, or a checked record that is still to become one. */
type Link = number | Checked;

/** A commit stores the touched chunks of so many slots. */
export const CHUNK = 64;

/**
 * The rows of a table, kept by column. A row has the same slot in every column, and the slots follow
 * the order of creation.
 */
export class StoredTable {
  readonly columns: readonly Column[];
  readonly key: Column | undefined;
  readonly changes = new Changes();
  /** All rows as they were created. */
  readonly all = new View(this);
  /** Chunks that the file does not hold as they are now. */
  readonly unsaved = new Set<number>();
  /** Slots in use, those of deleted rows included. */
  size = 0;
  /** 1 at the slot of each row that is there. */
  alive = new Int8Array(0);
  private deleted = 0;
  /** The open transaction, or the last one, changed something. */
  isChanged = false;
  /** How many commits have changed something. */
  commits = 0;
  /** Where the rows begin that the open transaction created; undoing it drops them as a whole. */
  private firstNew = 0;
  private rows: (Row | undefined)[] = [];
  private slotsByKey: Map<unknown, number> | undefined;
  private readonly columnsByName: ReadonlyMap<string, Column>;
  private readonly indexes = new Map<Column, FieldIndex>();
  /** Copying a record that has all fields already is much faster than giving it one by one. */
  private readonly template: Values;
  private TableRow: ReturnType<typeof rowClass> | undefined;

  constructor(
    readonly name: string,
    readonly definition: Table,
    private readonly transaction: Transaction,
  ) {
    this.columns = fieldsOf(definition).map((info) => new Column(info, name));
    this.columnsByName = new Map(this.columns.map((column) => [column.name, column]));
    this.key = definition.primaryKey ? this.column(definition.primaryKey) : undefined;
    this.template = Object.fromEntries(this.columns.map(({ name }) => [name, null]));
  }

  column(name: string): Column {
    const column = this.columnsByName.get(name);
    if (!column) throw new Error(`${this.name} has no field "${name}"`);
    return column;
  }

  rowAt(slot: number): Row {
    let row = this.rows[slot];
    if (!row) {
      this.TableRow ??= rowClass(this);
      row = new this.TableRow(slot);
      this.rows[slot] = row;
    }
    return row;
  }

  /** The slot of the row with a key. */
  find(key: unknown): number | undefined {
    this.slotsByKey ??= this.mapKeys();
    return this.slotsByKey.get(key);
  }

  /** All rows in the order of one field. */
  index(column: Column): FieldIndex {
    const index = this.indexes.get(column) ?? new FieldIndex(this, column);
    this.indexes.set(column, index);
    return index;
  }

  read(column: Column, slot: number): unknown {
    const { target } = column;
    if (!target) return column.read(slot);
    const linked = (column.cells[slot] as number[]).filter((other) => target.alive[other]);
    return Object.freeze(linked.map((other) => target.rowAt(other)));
  }

  valuesAt(slot: number): Values {
    const values = { ...this.template };
    for (const column of this.columns) {
      const value = this.read(column, slot);
      values[column.name] = column.target ? (value as Row[]).map((row) => row.toJSON()) : value;
    }
    return values;
  }

  create(record: Values, update: boolean): Row {
    this.begin();
    const slot = this.slotFor(record);
    if (slot !== undefined && !update) {
      throw new Error(`${this.name} already has a row with this ${this.key?.name}`);
    }
    return this.rowAt(this.place(this.check(record, slot !== undefined), slot));
  }

  assign(column: Column, slot: number, value: unknown): void {
    this.begin();
    const stored = this.checkField(column, value);
    if (column === this.key && stored !== column.cells[slot]) this.changeKey(slot, stored);
    this.put(column, slot, stored);
  }

  delete(slot: number): void {
    this.begin();
    if (!this.alive[slot]) return;
    const row = this.rowAt(slot);
    if (slot < this.firstNew) this.transaction.remember(this, slot, row);
    if (this.key) this.slotsByKey?.delete(this.key.cells[slot]);
    for (const column of this.columns) {
      column.target?.placeLinks([], column.cells[slot] as number[]);
    }
    this.alive[slot] = 0;
    this.deleted++;
    this.rows[slot] = undefined;
    row.$slot = -1;
    this.touch(slot);
  }

  /** Puts back a deleted row. */
  restore(slot: number, row: unknown): void {
    this.alive[slot] = 1;
    this.deleted--;
    this.rows[slot] = row as Row;
    this.rows[slot].$slot = slot;
  }

  /** Ends a transaction whose changes to older rows have been undone. */
  dropNewRows(): void {
    for (let slot = this.firstNew; slot < this.size; slot++) {
      const row = this.rows[slot];
      if (row) row.$slot = -1;
      if (!this.alive[slot]) this.deleted--;
      this.alive[slot] = 0;
      this.rows[slot] = undefined;
    }
    for (const column of this.columns) column.truncate(this.firstNew);
    this.size = this.firstNew;
    this.forget();
  }

  /**
   * Closes the gaps that deleted rows left, once these are the greater part. Where all rows have gone, their
   * numbers are not to stay in the file.
   */
  squeeze(tables: Iterable<StoredTable>): void {
    const isEmptied = !!this.size && this.deleted === this.size;
    if (!isEmptied && (this.deleted < CHUNK || this.deleted * 2 < this.size)) return;
    const kept: number[] = [];
    const moved = new Map<number, number>();
    for (let slot = 0; slot < this.size; slot++) {
      if (this.alive[slot]) moved.set(slot, kept.push(slot) - 1);
      this.touch(slot);
    }
    for (const table of tables) table.moveLinks(this, moved);
    for (const column of this.columns) column.keep(kept);
    this.rows = kept.map((slot) => this.rows[slot]);
    this.rows.forEach((row, slot) => {
      if (row) row.$slot = slot;
    });
    this.alive = new Int8Array(kept.length).fill(1);
    this.size = kept.length;
    this.deleted = 0;
    this.forget();
  }

  /** Counts rows that have been filled in. */
  extend(count: number): void {
    for (let slot = this.size; slot < this.size + count; slot++) {
      if (!this.alive[slot]) this.deleted++;
    }
    this.size += count;
  }

  /** Takes over the rows that the table had in another version. */
  adopt(old: StoredTable): void {
    this.reserve(old.size);
    this.alive.set(old.alive.subarray(0, old.size));
    this.extend(old.size);
    for (const column of this.columns) {
      column.adopt(old.columnsByName.get(column.name), this.size);
    }
  }

  /** Makes room for so many rows. */
  reserve(capacity: number): void {
    const alive = new Int8Array(capacity);
    alive.set(this.alive);
    this.alive = alive;
    const rows = new Array<Row | undefined>(capacity);
    for (let slot = 0; slot < this.size; slot++) rows[slot] = this.rows[slot];
    this.rows = rows;
    for (const column of this.columns) column.reserve(capacity);
  }

  /** The slot of the row that a record would update. */
  private slotFor(record: Values): number | undefined {
    return this.key && this.find(this.key.kind.store(record[this.key.name]));
  }

  /** Checks a whole record before anything changes, so that a bad one leaves no trace. */
  private check(record: Values, exists: boolean): Checked {
    return this.columns.map((column) => {
      const value = record[column.name];
      if (value !== undefined) return this.checkField(column, value);
      return exists ? undefined : (column.initial ?? column.store(null));
    });
  }

  private checkField(column: Column, value: unknown): unknown {
    const { target } = column;
    if (!target || !Array.isArray(value)) return column.store(value);
    return value.map((item): Link => {
      if (item instanceof Row && item.$table === target && item.isValid()) return item.$slot;
      return target.check(item, target.slotFor(item) !== undefined);
    });
  }

  /** Stores a checked record, in a new row unless told in which. */
  private place(record: Checked, existing?: number): number {
    this.begin();
    const slot = existing ?? this.add();
    for (let i = 0; i < record.length; i++) {
      if (record[i] !== undefined) this.put(this.columns[i]!, slot, record[i]);
    }
    if (this.key && existing === undefined) this.slotsByKey?.set(this.key.cells[slot], slot);
    return slot;
  }

  private put(column: Column, slot: number, value: unknown): void {
    const before = column.cells[slot];
    const stored = column.target
      ? column.target.placeLinks(value as Link[], before as number[])
      : value;
    if (isSame(before, stored)) return;
    if (slot < this.firstNew) this.transaction.remember(column, slot, before);
    column.put(slot, stored);
    this.touch(slot);
  }

  /**
   * Gives the elements of a list their rows. Rows without a key belong to the list that holds them:
   * new records take the place of its old rows, and what is left of these goes. Else each refresh
   * from a server would leave a set of rows behind.
   */
  private placeLinks(links: readonly Link[], before: readonly number[] = []): number[] {
    const free = this.key ? [] : before.filter((slot) => this.alive[slot] && !links.includes(slot));
    const slots = links.map((link) => {
      if (typeof link === 'number') return link;
      const key = this.key && link[this.columns.indexOf(this.key)];
      return this.place(link, this.key ? this.find(key) : free.shift());
    });
    for (const slot of free) this.delete(slot);
    return slots;
  }

  private moveLinks(target: StoredTable, moved: ReadonlyMap<number, number>): void {
    for (const column of this.columns) {
      if (column.target !== target) continue;
      for (let slot = 0; slot < this.size; slot++) {
        const links = column.cells[slot] as number[];
        if (!this.alive[slot] || !links.length) continue;
        column.put(
          slot,
          links.map((link) => moved.get(link)).filter((link) => link !== undefined),
        );
        this.touch(slot);
      }
    }
  }

  private add(): number {
    const slot = this.size;
    if (slot === this.alive.length) this.reserve(Math.max(16, slot * 2));
    this.size++;
    this.alive[slot] = 1;
    this.touch(slot);
    return slot;
  }

  private touch(slot: number): void {
    this.isChanged = true;
    this.changes.add(slot);
    this.unsaved.add(Math.floor(slot / CHUNK));
  }

  private begin(): void {
    if (!this.transaction.join(this)) return;
    this.firstNew = this.size;
    this.isChanged = false;
  }

  /** Drops what was derived from the slots. */
  private forget(): void {
    this.slotsByKey = undefined;
    this.changes.forget();
  }

  private changeKey(slot: number, key: unknown): void {
    if (!this.transaction.mayChangeKeys) {
      throw new Error(`The ${this.key?.name} of a row in ${this.name} cannot change`);
    }
    if (this.find(key) !== undefined) {
      throw new Error(`${this.name} already has a row with this ${this.key?.name}`);
    }
    this.slotsByKey?.delete(this.key?.cells[slot]);
    this.slotsByKey?.set(key, slot);
  }

  private mapKeys(): Map<unknown, number> {
    const slots = new Map<unknown, number>();
    for (let slot = 0; slot < this.size; slot++) {
      if (this.alive[slot]) slots.set(this.key?.cells[slot], slot);
    }
    return slots;
  }
}
