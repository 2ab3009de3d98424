/**
 * Tables are data: a table names its fields with short type texts, and the types of its rows and of
 * the records that create them are inferred from those texts.
 *
 *   'int' 'float' 'double' 'bool' 'text'   a value that is always there
 *   'int?' ...                             a value that may be null
 *   'int[]' 'text?[]'                      a list, whose elements may be null with the question mark
 *   'Other[]'                              a list of rows of the table `Other`
 *   'dictionary'                           texts mapped to plain values
 */
interface ScalarTypes {
  int: number;
  float: number;
  double: number;
  bool: boolean;
  text: string;
}
type ScalarName = keyof ScalarTypes;
type FieldType =
  | ScalarName
  | `${ScalarName}?`
  | `${ScalarName}[]`
  | `${ScalarName}?[]`
  | 'dictionary'
  | `${Capitalize<string>}[]`;

export type Plain = string | number | boolean | null;
type Dictionary = Readonly<Record<string, Plain>>;

/** A field with more to say than its type. */
interface FieldOptions {
  type: FieldType;
  default?: Plain;
  indexed?: boolean;
}
export type Field = FieldType | FieldOptions;

export interface Table {
  primaryKey?: string;
  fields: Readonly<Record<string, Field>>;
}
export type Schema = Readonly<Record<string, Table>>;

/** Keeps the exact field types of a table's definition. */
export const table = <const T extends Table>(definition: T): T => definition;

type TypeOf<F> = F extends { type: infer T } ? T : F;

type ScalarOf<T> = T extends `${infer N extends ScalarName}?`
  ? ScalarTypes[N] | null
  : T extends ScalarName
    ? ScalarTypes[T]
    : never;

/** The value of a field whose rows, if it lists any, are live or copied. */
type ValueOf<S extends Schema, T, IsLive extends boolean> = T extends `${infer I}[]`
  ? readonly (I extends keyof S
      ? IsLive extends true
        ? RowOf<S, I>
        : ValuesOf<S, I>
      : ScalarOf<I>)[]
  : T extends 'dictionary'
    ? Dictionary
    : ScalarOf<T>;

type FieldsOf<S extends Schema, N extends keyof S, IsLive extends boolean> = {
  -readonly [F in keyof S[N]['fields']]: ValueOf<S, TypeOf<S[N]['fields'][F]>, IsLive>;
};

/** What every row offers besides its fields. */
export interface RowMethods<Values = Record<string, unknown>> {
  /** False once the row has been deleted; its fields may then no longer be read. */
  isValid(): boolean;
  /** Copies the values into a plain record. */
  toJSON(): Values;
}

/** The values of a row as a plain record. */
export type ValuesOf<S extends Schema, N extends keyof S> = FieldsOf<S, N, false>;

/**
 * The fields of a live row are not its own properties, so that `{ ...row }` would copy none of them.
 * The compiler refuses to spread what is also a symbol.
 */
type NotToBeSpread = symbol;

/** A live row: it always shows the stored values, and may be assigned to inside a transaction. */
export type RowOf<S extends Schema, N extends keyof S> = FieldsOf<S, N, true> &
  RowMethods<ValuesOf<S, N>> &
  NotToBeSpread;

type IsNeeded<F> = F extends { default: Plain }
  ? false
  : TypeOf<F> extends `${string}?` | `${string}[]` | 'dictionary'
    ? false
    : true;

type InputOf<S extends Schema, T> = T extends `${infer I}[]`
  ? I extends keyof S
    ? readonly NewRowOf<S, I>[]
    : ValueOf<S, T, false>
  : ValueOf<S, T, false>;

type FieldsWhere<S extends Schema, N extends keyof S, Needed extends boolean> = {
  [F in keyof S[N]['fields']]: IsNeeded<S[N]['fields'][F]> extends Needed ? F : never;
}[keyof S[N]['fields']];

/** The record from which a row is created; fields that the table does not define are ignored. */
export type NewRowOf<S extends Schema, N extends keyof S> = {
  [F in FieldsWhere<S, N, true>]: InputOf<S, TypeOf<S[N]['fields'][F]>>;
} & {
  [F in FieldsWhere<S, N, false>]?: InputOf<S, TypeOf<S[N]['fields'][F]>> | null;
};

type KeyField<S extends Schema, N extends keyof S> = S[N] extends { primaryKey: infer K }
  ? K & keyof S[N]['fields']
  : never;

export type KeyOf<S extends Schema, N extends keyof S> = ValuesOf<S, N>[KeyField<S, N>] & Plain;

/** An upsert needs the key alone; what it leaves out keeps its value. */
export type ChangeOf<S extends Schema, N extends keyof S> = Pick<
  NewRowOf<S, N>,
  KeyField<S, N> & keyof NewRowOf<S, N>
> &
  Partial<NewRowOf<S, N>>;
