import { table } from '../engine/schema';

/** Notifications of the first versions. Nothing new comes here. */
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

/** What the user was told about the vehicles. */
export const VehicleNotifs = table({
  primaryKey: 'vid_wts',
  fields: {
    /** The vehicle, an underscore, and the number by which the servers keep the order. */
    vid_wts: 'text',
    vid: { type: 'int', indexed: true },
    /** When it has happened, and when the user was told. */
    fromTs: { type: 'int', indexed: true },
    ts: 'int',
    /** Of `NOTIF_TYPE`: what it is about, then what has led to it. */
    typeList: 'int[]',
    text: 'text?',
  },
});
