import { Realm, type TableName } from '../../store';

/** The names of all tables of the store. */
export const tableNames = (): TableName[] =>
  Object.keys(Realm.getSchemas().at(-1)?.schema ?? {}) as TableName[];
