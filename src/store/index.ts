export { deviceKey } from './deviceKeys';
export { StoreError, type StoreFault } from './engine/errors';
export type { StoreKey } from './keys';
export { appendStr, findLabel, getLabel, getLabelArray, getLang, type LabelKey } from './labels';
export { Realm } from './Realm';
export { RealmWrapper, type SharedRows, type SharedTableName } from './SharedFile';
export { replaceRow, syncRows } from './syncRows';
export type { Change, NewRow, Row, Rows, TableName, Values } from './tables';
