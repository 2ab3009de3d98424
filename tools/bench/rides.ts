/*
 * Describes and makes the rides that the stores are compared with. The schema gives the Ride type
 * and also SQLite's columns. makeRides fills rides from a seeded generator, so equal arguments
 * give equal rides, and sumOf folds a whole ride into one number, by which a full read of one
 * store can be checked against another's.
 */
import type { Schema, ValuesOf } from '../../src/store/engine/schema';
import { table } from '../../src/store/engine/schema';

/**
 * Without as const the type would widen from 'bool' to any string.
 */
const flag = { type: 'bool', default: false } as const;

/** Rides as the application keeps them. */
export const schema = {
  Rides: table({
    primaryKey: 'idx',
    fields: {
      did: 'int?',
      idx: { type: 'int', indexed: true },
      vid: 'int',
      app: flag,
      rdy: { type: 'bool', default: false, indexed: true },
      nm: 'text?',
      sdt: { type: 'int?', indexed: true },
      edt: { type: 'int?', indexed: true },
      flt: 'float?',
      fln: 'float?',
      tlt: 'float?',
      tln: 'float?',
      dst: 'float?',
      avs: 'float?',
      tps: 'float?',
      mang: 'float?',
      dur: 'int?',
      upgerr: { type: 'bool', default: false, indexed: true },
      ec: { type: 'int?', default: 0, indexed: true },
      fetchCount: { type: 'int?', default: 0 },
      isa: { type: 'bool?', default: true },
      share: { type: 'bool?', default: false },
      visible: { type: 'bool?', indexed: true },
      own: { type: 'bool', default: true, indexed: true },
      _src: { type: 'int', default: 0 },
      state: { type: 'int', default: 0, indexed: true },
      thumb: { type: 'bool', default: false, indexed: true },
      runningTime: 'int?',
      pubTransType: 'int?',
      migrated: flag,
      tag: 'text?',
    },
  }),
} satisfies Schema;

/**
 * Follows the schema. A field added there becomes a SQLite column too and belongs in sumOf as
 * well, since SQLite's readAll adds up all columns.
 */
export type Ride = ValuesOf<typeof schema, 'Rides'>;

export const DAY = 86_400;
/**
 * Rounded down to a whole multiple of DAY: 1,700,000,000 leaves 80,000 over, so this is
 * 1,699,920,000, the start of day 19,675. TinyBase's slices by day rely on it.
 */
export const START = 1_700_000_000 - (1_700_000_000 % DAY);
export const VEHICLES = 10;
export const RIDES_A_DAY = 20;

/** Always the same numbers, so that every run and every store does the same work. */
export function randomNumbers(seed = 1): (below: number) => number {
  let state = seed;
  return (below) => {
    // Math.imul keeps the low 32 bits, which a plain product would round away. The mask leaves 0
    // to 2^31 - 1, so the quotient stays below 1. Seed 1 gives 1,103,527,590, about 0.51 of the
    // range: 5 when below is 10.
    state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff;
    return Math.floor((state / 0x80000000) * below);
  };
}

/**
 * One sequence feeds all fields, so adding, dropping or moving a call of random changes the values
 * after it. Keys run upwards from first: a count of 3 from 11 gives 11, 12 and 13.
 */
export function makeRides(count: number, first = 1, seed = 1): Ride[] {
  const random = randomNumbers(seed);
  return Array.from({ length: count }, (_, i) => {
    const idx = first + i;
    // The day follows from idx, so later keys never start on an earlier day: at 20 rides a day,
    // ride 45 starts on day 2, at a random second.
    const sdt = START + Math.floor(idx / RIDES_A_DAY) * DAY + random(DAY);
    const dur = 300 + random(5_000);
    const dst = random(40_000) + random(100) / 100;
    return {
      did: 7_000 + random(VEHICLES),
      idx,
      vid: 1 + random(VEHICLES),
      app: false,
      rdy: true,
      nm: random(4) ? null : `Ride ${idx} to town`,
      sdt,
      edt: sdt + dur,
      flt: 18.5 + random(10_000) / 1e5,
      fln: 73.8 + random(10_000) / 1e5,
      tlt: 18.5 + random(10_000) / 1e5,
      tln: 73.8 + random(10_000) / 1e5,
      dst,
      avs: (dst / dur) * 3.6,
      tps: 40 + random(60),
      mang: random(45),
      dur,
      upgerr: false,
      ec: 2 + random(2_000),
      fetchCount: 1,
      isa: true,
      share: false,
      visible: random(20) > 0,
      own: true,
      _src: 0,
      state: 0,
      thumb: true,
      runningTime: dur - random(200),
      pubTransType: null,
      migrated: false,
      tag: random(10) ? null : 'work',
    };
  });
}

/**
 * A flag counts 1 when true and 0 when false or null, which matches SQLite's sum over its stored
 * 1, 0 and null.
 */
const flags = (ride: Ride): number =>
  Number(ride.app) +
  Number(ride.rdy) +
  Number(ride.upgerr) +
  Number(ride.isa) +
  Number(ride.share) +
  Number(ride.visible) +
  Number(ride.own) +
  Number(ride.thumb) +
  Number(ride.migrated);

const places = (ride: Ride): number => ride.flt! + ride.fln! + ride.tlt! + ride.tln!;

/** Adds up every field of a ride; a text counts with its length. */
export const sumOf = (ride: Ride): number =>
  ride.did! +
  ride.idx +
  ride.vid +
  (ride.nm?.length ?? 0) +
  ride.sdt! +
  ride.edt! +
  places(ride) +
  ride.dst! +
  ride.avs! +
  ride.tps! +
  ride.mang! +
  ride.dur! +
  ride.ec! +
  ride.fetchCount! +
  ride._src +
  ride.state +
  ride.runningTime! +
  (ride.pubTransType ?? 0) +
  (ride.tag?.length ?? 0) +
  flags(ride);
