import { table } from '../engine/schema';

/** Distances in metres, speeds in km/h, angles in degrees, durations in seconds. */
export const Rides = table({
  primaryKey: 'idx',
  fields: {
    /** -2 for a ride recorded by the phone. */
    did: 'int?',
    /** Negative while the server has given no id. */
    idx: 'int',
    vid: 'int',
    /** Recorded by the phone. */
    app: { type: 'bool', default: false },
    /** The details are there to be shown. */
    rdy: { type: 'bool', default: false, indexed: true },
    nm: 'text?',
    /** Start; 0 or less until the phone has reported it. */
    sdt: { type: 'int?', indexed: true },
    /** End. */
    edt: { type: 'int?', indexed: true },
    /** The first and the last point. */
    flt: 'float?',
    fln: 'float?',
    tlt: 'float?',
    tln: 'float?',
    /** Distance. */
    dst: 'float?',
    /** Average and top speed. */
    avs: 'float?',
    tps: 'float?',
    /** Greatest lean angle. */
    mang: 'float?',
    dur: 'int?',
    /** The upload failed. */
    upgerr: { type: 'bool', default: false, indexed: true },
    /** Recorded points; a ride needs two. */
    ec: { type: 'int?', default: 0, indexed: true },
    /** How often the details were asked for. */
    fetchCount: { type: 'int?', default: 0 },
    /** False once the user has deleted it. */
    isa: { type: 'bool?', default: true },
    /** The user shares it. */
    share: { type: 'bool?', default: false },
    visible: { type: 'bool?', indexed: true },
    /** False when somebody else shared it with the user. */
    own: { type: 'bool', default: true, indexed: true },
    /** Where the recording comes from. */
    _src: { type: 'int', default: 0 },
    /** One of `RIDE_STATE`. */
    state: { type: 'int', default: 0, indexed: true },
    /** It is part of its day's picture. */
    thumb: { type: 'bool', default: false, indexed: true },
    /** Time in motion; -1 when the server has none. */
    runningTime: 'int?',
    /** Kind of public transport. */
    pubTransType: 'int?',
    migrated: { type: 'bool', default: false },
    /** The user's label. */
    tag: 'text?',
  },
});

/** Rides recorded while the phone was offline, by the time they started. The fields are as above. */
export const LocalRides = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    vid: 'int',
    app: { type: 'bool', default: false },
    rdy: { type: 'bool', default: false },
    sdt: { type: 'int?', indexed: true },
    edt: { type: 'int?', indexed: true },
    flt: 'float?',
    fln: 'float?',
    tlt: 'float?',
    tln: 'float?',
    dst: 'float?',
    avs: 'float?',
    tps: 'float?',
    dur: 'int?',
    ec: { type: 'int?', default: 0 },
    state: { type: 'int', default: 0 },
    _src: { type: 'int', default: 2 },
    isa: { type: 'bool', default: true },
    pubTransType: 'int?',
    tag: 'text?',
  },
});
