import { table } from '../engine/schema';

/** Every vehicle of the user, with or without a tracker. */
export const Bikes = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    /** Make and model, by their ids. */
    mk: 'int?',
    md: 'int?',
    /** The tracker; null when there is none. */
    did: 'int?',
    uid: 'int',
    /** Registration number. */
    reg: 'text?',
    /** Model name. */
    mo: 'text?',
    /** `reg` is a temporary one. */
    tempReg: 'bool?',
    /** Fuel tank, in litres. */
    tcap: 'double?',
    /** Make name. */
    vmk: 'text?',
    /** One of `vehConventions`. */
    typ: 'int',
    ctrName: 'text?',
    /** The tracker can lock the engine. */
    rly: 'bool?',
    /** Mileage, in km per litre. */
    mlg: 'double?',
    /** One of `PRODUCTS`. */
    prod: 'int',
    /** When the odometer was last read, and what it said in km. */
    odots: 'int?',
    odo: 'int?',
    /** One of `TARVO_PRODUCT_TYPES`. */
    fs: 'int?',
    /** Estimated fuel left, in litres, and when that was worked out. */
    remFuelTs: 'int?',
    remFuel: 'double?',
    notifRts: { type: 'int', default: 0 },
    dealerId: 'int?',
    /** One of `FUEL_TYPES`. */
    ftyp: 'int?',
    /** The service team has calibrated the tracker. */
    clbdByCrm: 'bool?',
    /** One of `HW_TYPE`; null means wired. */
    hwtyp: 'int?',
    /** Photo, as a path on the image server. */
    img: 'text?',
    /** When the daily statistics were last fetched, in ms. */
    statsMDt: 'int?',
    /** Place in the marker list of the vehicle's type. */
    icon: 'int?',
    /** Place in the colour list, from 1. */
    iconColor: 'int?',
  },
});

/** Where each vehicle was last, and in which state. */
export const LastSeen = table({
  primaryKey: 'vid',
  fields: {
    vid: 'int',
    lat: 'float',
    lng: 'float',
    alt: 'float?',
    /** Speed, in km/h. */
    spd: 'float',
    /** Bearing, in degrees. */
    brg: 'float?',
    /** Lean angle, in degrees. */
    ang: 'float?',
    /** Metres that the position and the altitude may be off. */
    hepe: 'float',
    vepe: 'float?',
    temp: 'float?',
    motion: 'bool?',
    ignition: 'bool?',
    mainPower: 'bool?',
    relayState: 'bool?',
    ts: { type: 'int', indexed: true },
    /** When it last gave a sign of life without a position. */
    hbtTs: 'int?',
  },
});

/** What the last ping of each vehicle said. */
export const LastPing = table({
  primaryKey: 'vid',
  fields: {
    vid: 'int',
    ts: { type: 'int', indexed: true },
    /** Lean angle, in degrees. */
    ang: 'float?',
    temp: 'float?',
    motion: 'bool?',
    ignition: 'bool?',
    mainPower: 'bool?',
    relayState: 'bool?',
  },
});
