import type { FieldInfo } from './fields';
import { type Kind, kindOf, type Numbers } from './kinds';
import type { StoredTable } from './table';

/** The stored values of one field, by slot. */
export class Column {
  readonly name: string;
  readonly kind: Kind;
  /** What a new row holds when nothing is given; undefined when a value is needed. */
  readonly initial: unknown;
  cells: Numbers | unknown[];
  /** Where the rows of a list of rows are. */
  target?: StoredTable;
  private readonly storedNull: unknown;

  constructor(
    readonly info: FieldInfo,
    private readonly table: string,
  ) {
    const kind = kindOf(info);
    this.name = info.name;
    this.kind = kind;
    this.cells = kind.Numbers ? new kind.Numbers(0) : [];
    const given = info.default === undefined ? undefined : kind.store(info.default);
    this.storedNull = info.optional || kind.zero === undefined ? kind.null : given;
    this.initial = given ?? this.storedNull;
  }

  /** The stored form of a value; throws when the field cannot hold it. */
  store(value: unknown): unknown {
    const isMissing = value === null || value === undefined || Number.isNaN(value);
    const stored = isMissing ? this.storedNull : this.kind.store(value);
    if (stored !== undefined) return stored;
    // The value itself may be a secret, and this text may reach a log.
    const given = isMissing ? 'nothing' : `a ${typeof value}`;
    throw new TypeError(`${this.table}.${this.name} takes ${this.info.type}, and got ${given}`);
  }

  read(slot: number): unknown {
    return this.kind.read(this.cells[slot]);
  }

  put(slot: number, stored: unknown): void {
    (this.cells as unknown[])[slot] = stored;
  }

  /** Puts back what a transaction replaced. */
  restore(slot: number, before: unknown): void {
    this.put(slot, before);
  }

  /** Makes room for numbers; a plain array grows as it is filled. */
  reserve(capacity: number): void {
    if (!this.kind.Numbers) return;
    const cells = new this.kind.Numbers(capacity);
    cells.set(this.cells as Numbers);
    this.cells = cells;
  }

  truncate(size: number): void {
    if (!this.kind.Numbers) this.cells = this.cells.slice(0, size);
  }

  /** Keeps the values at these slots alone, moved together. */
  keep(slots: readonly number[]): void {
    const { cells } = this;
    this.cells = this.kind.Numbers ? new this.kind.Numbers(slots.length) : [];
    for (let i = 0; i < slots.length; i++) this.put(i, cells[slots[i]!]);
  }

  /** Takes over what the field held in another version of the table. */
  adopt(old: Column | undefined, size: number): void {
    const isSame = old?.info.type === this.info.type;
    const initial = this.initial === undefined ? this.kind.zero : this.initial;
    for (let slot = 0; slot < size; slot++) {
      const value = old?.read(slot);
      const stored = value === null ? this.storedNull : this.kind.store(value);
      this.put(slot, isSame ? old.cells[slot] : stored === undefined ? initial : stored);
    }
  }
}
