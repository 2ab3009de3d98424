export { deviceKey } from './deviceKeys';
export { StoreError, type StoreFault } from './engine/errors';
export type { Database, Results } from './engine/types';
export type { StoreKey } from './keys';
export {
  appendStr,
  defineLabels,
  findLabel,
  getLabel,
  getLabelArray,
  getLang,
  type LabelKey,
  type Labels,
  type Language,
} from './labels';
export { Realm } from './Realm';
export {
  RealmWrapper,
  type SharedFile,
  type SharedRows,
  type SharedTableName,
} from './SharedFile';
export { replaceRow, syncRows } from './syncRows';
export type { Change, Key, MainSchema, NewRow, Row, Rows, TableName, Values } from './tables';
