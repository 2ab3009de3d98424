import type { Column } from './column';
import { comparison, inOrderOf } from './order';
import type { StoredTable } from './table';
import { View } from './view';

/** Neighbouring places of an index. */
export interface Range {
  index: FieldIndex;
  from: number;
  to: number;
}

/** All rows of a table in the order of one field, null first. */
export class FieldIndex extends View {
  private readonly compare: (a: unknown, b: unknown) => number;

  constructor(
    table: StoredTable,
    private readonly column: Column,
  ) {
    super(table, undefined, inOrderOf(column));
    this.compare = comparison(column);
  }

  /** Where the rows stand that compare with a value as the sign says; undefined for other signs. */
  range(sign: string, value: unknown): Range | undefined {
    const { length } = this;
    const firstValue = () => this.placeAfter(this.column.kind.null);
    switch (sign) {
      case '==':
        return { index: this, from: this.placeOf(value), to: this.placeAfter(value) };
      case '<':
        return { index: this, from: firstValue(), to: this.placeOf(value) };
      case '<=':
        return { index: this, from: firstValue(), to: this.placeAfter(value) };
      case '>':
        return { index: this, from: this.placeAfter(value), to: length };
      case '>=':
        return { index: this, from: this.placeOf(value), to: length };
      default:
        return undefined;
    }
  }

  private placeOf(value: unknown): number {
    return this.firstWhere((slot) => this.compare(this.column.cells[slot], value) >= 0);
  }

  private placeAfter(value: unknown): number {
    return this.firstWhere((slot) => this.compare(this.column.cells[slot], value) > 0);
  }
}
