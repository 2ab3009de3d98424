import type { Field, Plain, Table } from './schema';

export type Scalar = 'int' | 'float' | 'double' | 'bool' | 'text';

/** A field's type text, taken apart. */
export interface FieldInfo {
  name: string;
  type: string;
  kind: Scalar | 'list' | 'links' | 'dictionary';
  /** The value, or the elements of the list, may be null. */
  optional: boolean;
  /** The type of a list's elements. */
  item?: Scalar;
  /** The table that links lead to. */
  target?: string;
  default?: Plain;
  indexed: boolean;
}

const scalars: readonly string[] = ['int', 'float', 'double', 'bool', 'text'] satisfies Scalar[];

function fieldInfo(name: string, field: Field): FieldInfo {
  const options = typeof field === 'string' ? { type: field } : field;
  const type: string = options.type;
  const [, word = '', optional, list] = /^(\w+?)(\?)?(\[\])?$/.exec(type) ?? [];
  const common = { ...options, name, type, optional: !!optional, indexed: !!options.indexed };
  if (word === 'dictionary') return { ...common, kind: 'dictionary' };
  if (!scalars.includes(word)) return { ...common, kind: 'links', target: word };
  const scalar = word as Scalar;
  return list ? { ...common, kind: 'list', item: scalar } : { ...common, kind: scalar };
}

export const fieldsOf = (table: Table): FieldInfo[] =>
  Object.entries(table.fields).map(([name, field]) => ({
    ...fieldInfo(name, field),
    ...(name === table.primaryKey && { indexed: true }),
  }));
