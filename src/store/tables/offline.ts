import { table } from '../engine/schema';

/** Requests that wait to be sent, in the order of their ids. */
export const OfflineData = table({
  primaryKey: 'id',
  fields: {
    id: 'int',
    /** The path of the request, which tells who sends it. */
    handler: 'text',
    /** What it carries, as JSON, and for an edit the record as it was. */
    data: 'text?',
    oldData: 'text?',
  },
});
