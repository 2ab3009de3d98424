/*
 * Holds the tables of one schema in memory, all tied to one transaction, so that a write covers
 * them together. Once the body of a write has finished, the commit is counted on each changed
 * table, these are squeezed, the saver is asked to save, and the listeners are told last. When the
 * body throws, none of these later steps happens. Without a saver the calls that wait for the file
 * resolve at once.
 */
import { TableResults } from './results';
import { Row } from './row';
import type { Saver } from './saver';
import type { Schema } from './schema';
import { StoredTable } from './table';
import { Transaction } from './transaction';

type Listener = (tables: ReadonlySet<string>) => void;

/** The tables in memory, and the transactions that change them. */
export class StoredDatabase {
  readonly tables = new Map<string, StoredTable>();
  readonly transaction = new Transaction();
  /** Keeps the file in step; a database in memory alone has none. */
  saver?: Saver;
  private readonly listeners = new Set<Listener>();

  constructor(
    readonly schema: Schema,
    readonly schemaVersion: number,
  ) {
    for (const [name, table] of Object.entries(schema)) {
      this.tables.set(name, new StoredTable(name, table, this.transaction));
    }
    // This needs a second pass, as a field may lead to a table that the schema names later. A
    // target that is in no table throws here.
    for (const table of this.tables.values()) {
      for (const column of table.columns) {
        if (column.info.target) column.target = this.table(column.info.target);
      }
    }
  }

  get isInTransaction(): boolean {
    return this.transaction.isOpen;
  }

  objects(name: string): TableResults {
    return new TableResults(this.table(name));
  }

  objectForPrimaryKey(name: string, key: unknown): Row | undefined {
    const table = this.table(name);
    const slot = table.find(key);
    // Slot 0 is a row like any other, so the check is for undefined and not for a falsy slot.
    return slot === undefined ? undefined : table.rowAt(slot);
  }

  write<T>(body: () => T): T {
    const result = this.transaction.run(body);
    const changed = [...this.transaction.tables].filter(({ isChanged }) => isChanged);
    // A body that changed nothing ends here, with no save and no word to the listeners.
    if (!changed.length) return result;
    for (const table of changed) {
      table.commits++;
      table.squeeze(this.tables.values());
    }
    this.saver?.save();
    this.tell(new Set(changed.map(({ name }) => name)));
    return result;
  }

  create(name: string, record: Record<string, unknown>, update = false): Row {
    return this.table(name).create(record, update);
  }

  delete(rows: object | Iterable<object>): void {
    // The rows are gathered before the first one goes, so deleting cannot disturb the iteration. A
    // row given twice is skipped the second time.
    const all = rows instanceof Row ? [rows] : [...(rows as Iterable<Row>)];
    for (const row of all) if (row.isValid()) row.$table.delete(row.$slot);
  }

  onCommit(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  countCommits(tables: readonly string[]): number {
    // The sum grows whenever one of these tables changes: tables with 2 and 3 commits give 5, and
    // 6 after the next change to either.
    return tables.reduce((sum, name) => sum + this.table(name).commits, 0);
  }

  async saved(): Promise<void> {
    await this.saver?.saved();
  }

  async purge(): Promise<void> {
    await this.saver?.purge();
  }

  async close(): Promise<void> {
    await this.saver?.close();
  }

  /** The commit has happened; a listener that throws cannot undo it, nor keep it from the others. */
  private tell(names: ReadonlySet<string>): void {
    // Goes through a copy, so a listener that adds or removes others does not alter the round
    // under way.
    for (const listener of [...this.listeners]) {
      try {
        listener(names);
      } catch (error) {
        console.error('A listener of the store failed', error);
      }
    }
  }

  private table(name: string): StoredTable {
    const table = this.tables.get(name);
    if (!table) throw new Error(`There is no table "${name}"`);
    return table;
  }
}
