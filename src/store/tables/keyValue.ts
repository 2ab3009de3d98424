import { table } from '../engine/schema';

/** Small settings and marks, as JSON. */
export const KeyValue = table({
  primaryKey: 'key',
  fields: { key: 'text', value: 'text' },
});
