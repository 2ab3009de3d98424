import { table } from '../engine/schema';

/** Statistics by ride of the first versions. Nothing new comes here. */
export const Stats = table({
  primaryKey: 'vid_ts',
  fields: {
    top: 'float',
    avs: 'float',
    dis: 'float',
    ang: 'int',
    ts: { type: 'int', indexed: true },
    dur: 'int',
    rc: 'int',
    vid_ts: 'text',
    vid: 'int',
  },
});

/** A vehicle's day. */
export const DailyRides = table({
  primaryKey: 'vid_ts',
  fields: {
    /** The vehicle, an underscore and `ts`. */
    vid_ts: 'text',
    /** Start of the day, in ms. */
    ts: { type: 'int', indexed: true },
    vid: { type: 'int', indexed: true },
    dur: 'int',
    /** Greatest lean angle. */
    mang: { type: 'int', default: 0 },
    /** Top speed. */
    tps: { type: 'float', default: 0 },
    /** Distance. */
    dst: 'float',
    /** The day's rides. */
    rids: 'int[]',
    /** Holds the place of a day that is still to be fetched. */
    dummy: 'bool?',
    /** Time in motion. */
    runningTime: 'int?',
    ec: 'int?',
    rideScore: { type: 'int?', default: 0 },
    /** What the score counts, by kind. */
    rideScoreCounts: 'dictionary',
    /** When the server last changed it. */
    mdt: 'int?',
    /** Average speed. */
    avs: 'float?',
  },
});

/** A ride within a vehicle's day. */
export const RideStats = table({
  primaryKey: 'vid_frTs',
  fields: {
    /** The vehicle, an underscore and the start in seconds. */
    vid_frTs: 'text',
    vid: { type: 'int', indexed: true },
    /** Start and end, in ms. */
    fromTs: { type: 'int', indexed: true },
    toTs: { type: 'int', indexed: true },
    dur: 'int',
    dst: 'float',
    /** Top and average speed. */
    tps: 'float',
    avs: 'float',
    rideScore: 'float?',
    /** What the score counts, by kind. */
    rideScoreCounts: 'dictionary',
    /** The ignition was off; such a ride counts from 20 s. */
    ignOff: 'bool?',
  },
});

/** Hard braking and its like. */
export const DrivingEvents = table({
  primaryKey: 'vid_ts',
  fields: {
    vid: { type: 'int', indexed: true },
    /** In ms. */
    ts: { type: 'int', indexed: true },
    /** The vehicle, an underscore and the time in seconds. */
    vid_ts: 'text',
    type: 'int',
    lat: 'float',
    lng: 'float',
  },
});
