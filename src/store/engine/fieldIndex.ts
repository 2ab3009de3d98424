import type { Column } from './column';
import { byField, comparisonOf } from './order';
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
    super(table, undefined, byField(column));
    this.compare = comparisonOf(column);
  }

  /** Where the rows stand that compare with a value as the sign says; undefined for other signs. */
  range(sign: string, value: unknown): Range | undefined {
    const range = { index: this, from: 0, to: this.read().length };
    if (sign === '==' || sign === '>=') range.from = this.placeOf(value);
    else if (sign === '>') range.from = this.placeAfter(value);
    else if (sign === '<' || sign === '<=') range.from = this.placeAfter(this.column.kind.null);
    else return undefined;
    if (sign === '==' || sign === '<=') range.to = this.placeAfter(value);
    else if (sign === '<') range.to = this.placeOf(value);
    return range;
  }

  private placeOf(value: unknown): number {
    return this.firstWhere((slot) => this.compare(this.column.cells[slot], value) >= 0);
  }

  private placeAfter(value: unknown): number {
    return this.firstWhere((slot) => this.compare(this.column.cells[slot], value) > 0);
  }
}
