import { table } from '../engine/schema';

/** Refuellings; times in ms, amounts in rupees, volumes in litres. */
export const FuelLogs = table({
  primaryKey: 'idx',
  fields: {
    /** Negative until the server has given an id. */
    idx: 'int',
    /** Deleted, which the server does not know yet. */
    deleted: { type: 'bool?', indexed: true },
    vid: { type: 'int', indexed: true },
    uid: { type: 'int', indexed: true },
    /** What the odometer said, in km. */
    odo: 'double?',
    /** Amount, volume and price per litre. */
    fcost: 'double',
    fvol: 'double?',
    frate: 'double',
    /** When the tank was filled. */
    fdt: { type: 'int', indexed: true },
    cvol: 'double?',
    created: 'int',
    tvol: 'double?',
    /** Mileage worked out here, in km per litre. */
    mlg: 'double?',
    edited: 'int?',
    /** Its request in the offline queue, while that waits. */
    offlineId: { type: 'int?', indexed: true },
    /** The tank was filled up. */
    tfull: { type: 'bool', default: false },
    /** It counts for the mileage. */
    isValidFl: 'bool?',
  },
});

/** What a vehicle's mileage was from a time on, in km per litre. */
export const Mileages = table({
  primaryKey: 'ts',
  fields: { ts: 'int', vid: 'int', mlg: 'double' },
});

export const CityFuelPrices = table({
  primaryKey: 'fdt',
  fields: {
    /** Price per litre. */
    frate: 'float',
    /** The date of the price. */
    fdt: 'int',
    cname: 'text?',
    cid: 'int?',
    /** When it was asked for, in ms. */
    requestedTs: 'int',
  },
});
