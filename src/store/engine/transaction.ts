import type { StoredTable } from './table';

interface Restorable {
  restore(slot: number, before: unknown): void;
}

/** The one transaction of a database: which tables it changes, and how to undo that. */
export class Transaction {
  isOpen = false;
  /** Only while data is brought to another version. */
  mayChangeKeys = false;
  /** The tables that it changed. */
  readonly tables = new Set<StoredTable>();
  /** Threes: what changed, at which slot, and what was there before. */
  private readonly undo: unknown[] = [];

  /** Runs the body; when it throws, everything it changed is put back. */
  run<T>(body: () => T): T {
    if (this.isOpen) throw new Error('A transaction is open already');
    this.tables.clear();
    this.isOpen = true;
    try {
      return body();
    } catch (error) {
      this.rollBack();
      throw error;
    } finally {
      this.isOpen = false;
      this.undo.length = 0;
    }
  }

  /** True when the table changes for the first time in this transaction. */
  join(table: StoredTable): boolean {
    if (!this.isOpen) throw new Error(`${table.name} can only be changed inside a transaction`);
    if (this.tables.has(table)) return false;
    this.tables.add(table);
    return true;
  }

  remember(target: Restorable, slot: number, before: unknown): void {
    this.undo.push(target, slot, before);
  }

  private rollBack(): void {
    const { undo } = this;
    for (let i = undo.length - 3; i >= 0; i -= 3) {
      (undo[i] as Restorable).restore(undo[i + 1] as number, undo[i + 2]);
    }
    for (const table of this.tables) table.dropNewRows();
  }
}
