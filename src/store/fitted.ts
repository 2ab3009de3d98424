import { numberIn } from '../base/shapes';
import { type FieldInfo, fieldsOf } from './engine/fields';
import { kindOf } from './engine/kinds';
import { schema, type TableName } from './tables';

const NUMBERS: readonly string[] = ['int', 'float', 'double'];

/** A value from outside as a field can take it; undefined when it is of another kind. */
export function fittedValue(field: FieldInfo, value: unknown): unknown {
  if (kindOf(field).store(value) !== undefined) return value;
  return NUMBERS.includes(field.kind) ? numberIn(value) : undefined;
}

/**
 * A record from outside as its table can take it: numbers that have come as text are read, and
 * values that a row can be without are left out when they are of another kind.
 */
export function fitted(table: TableName, record: object): object {
  const fitting: Record<string, unknown> = { ...record };
  for (const field of fieldsOf(schema[table])) {
    const value = fitting[field.name];
    if (value == null) continue;
    const read = fittedValue(field, value);
    if (read !== undefined) fitting[field.name] = read;
    else if (field.optional && !field.item) delete fitting[field.name];
  }
  return fitting;
}
