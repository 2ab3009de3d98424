import { table } from '../engine/schema';

export const Notification = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    uid: 'int',
    h: 'text',
    did: 'int?',
    ir: 'bool',
    msg: 'text',
    dc: { type: 'int', indexed: true },
    /** One of `NOTIF_TYPE`. */
    t: { type: 'int', indexed: true },
    userTap: { type: 'bool', default: false },
    c: 'int',
    /** Name of the vehicle. */
    veh: 'text?',
    vid: 'int',
  },
});
