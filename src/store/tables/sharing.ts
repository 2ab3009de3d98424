import { table } from '../engine/schema';

/** Rides and live positions that the user shares by link. */
export const RideShare = table({
  primaryKey: 'tkn',
  fields: {
    tkn: 'text',
    vid: { type: 'int', indexed: true },
    did: 'int?',
    uid: { type: 'int', indexed: true },
    /** The shared rides. */
    rid: 'int?[]',
    /** The position is shared, not a ride. */
    live: 'bool',
    ts: 'int',
    /** Title of the ride. */
    rTitle: 'text?',
  },
});

/** Rides that others share with the user. */
export const SharedWithMe = table({
  primaryKey: 'tkn',
  fields: {
    tkn: 'text',
    /** The shared rides; there may be none. */
    rid: 'int?[]',
    vid: { type: 'int', indexed: true },
    /** Who shares: handle, registration and model of the vehicle. */
    shareUh: { type: 'text', indexed: true },
    sBikeReg: 'text?',
    sBikeMo: 'text?',
    status: { type: 'int', indexed: true },
    ts: 'int',
    /** Title of the ride. */
    rTitle: 'text?',
  },
});

/** With whom the user shares a live position. */
export const SharedWithUsers = table({
  fields: { mob: 'text', nm: 'text', tkn: 'text' },
});

/** Live positions shared by and with the user. */
export const TlLocationShare = table({
  primaryKey: 'tkn',
  fields: {
    tkn: 'text',
    vid: { type: 'int', indexed: true },
    /** Who shares. */
    uid: { type: 'int', indexed: true },
    /** It is going on. */
    live: 'bool',
    ts: 'double',
    /** The shared span of time. */
    tsFr: 'int?',
    tsTo: 'int?',
    title: 'text?',
    /** Who shares: handle, registration and model of the vehicle. */
    shareUh: 'text?',
    sBikeReg: 'text?',
    sBikeMo: 'text?',
    status: 'int?',
    /** It is drawn on the live map. */
    shouldPlot: { type: 'bool?', default: true },
    duration: 'int?',
    /** First name of who shares. */
    fn: 'text?',
    /** One of `vehConventions`. */
    vtyp: 'int?',
  },
});
