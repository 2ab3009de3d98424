/**
 * The tables of the main database. The names of their fields are the server's. Times are in epoch
 * seconds where nothing else is said.
 */
import type { ChangeOf, KeyOf, NewRowOf, RowOf, ValuesOf } from '../engine/schema';
import type { Results } from '../engine/types';
import * as account from './account';
import * as alerts from './alerts';
import * as chat from './chat';
import * as document from './document';
import * as fuel from './fuel';
import * as keyValue from './keyValue';
import * as notification from './notification';
import * as offline from './offline';
import * as ride from './ride';
import * as sharing from './sharing';
import * as statistics from './statistics';
import * as tracker from './tracker';
import * as vehicle from './vehicle';

export const schema = {
  ...account,
  ...vehicle,
  ...tracker,
  ...ride,
  ...sharing,
  ...statistics,
  ...fuel,
  ...alerts,
  ...document,
  ...notification,
  ...chat,
  ...keyValue,
  ...offline,
};

export type MainSchema = typeof schema;
export type TableName = keyof MainSchema;

/** A live row: `Row<'Bikes'>`. */
export type Row<N extends TableName> = RowOf<MainSchema, N>;
/** A row's values as a plain record. */
export type Values<N extends TableName> = ValuesOf<MainSchema, N>;
/** A live result: `Rows<'Bikes'>`. */
export type Rows<N extends TableName> = Results<Row<N>, Values<N>>;
/** What a new row is made from. */
export type NewRow<N extends TableName> = NewRowOf<MainSchema, N>;
/** What changes a row, or makes it when there is none with this key. */
export type Change<N extends TableName> = ChangeOf<MainSchema, N>;
export type Key<N extends TableName> = KeyOf<MainSchema, N>;
