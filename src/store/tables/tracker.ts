import { table } from '../engine/schema';

/** Every tracker that is fitted to one of the user's vehicles. */
export const Device = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    vid: 'int',
    /** Bluetooth address. */
    mac: 'text?',
    leaddr: 'text?',
    /** State last set over Bluetooth: 1 online, 0 offline. */
    ds: 'int?',
    imei: 'int',
    /** The device's secret key, encrypted: `deviceKey` reads it. */
    cyp: 'text?',
    isd: 'bool?',
    /** It is being taken off the vehicle. */
    unmap: 'bool?',
    /** It was switched online from the application. */
    isInit: 'bool?',
    /** A relay change is pending. */
    rlp: 'bool?',
    /** Relay state: 1 locked, 0 unlocked. */
    rls: 'int?',
    /** Counts relay changes, as the device does. */
    rlc: 'int?',
    /** Notification settings. */
    ns: 'NS[]',
    /** Chip type; Bluetooth needs 2 or 3. */
    soc: { type: 'int?', default: 0 },
    /** Product; -3 is the 4G variant of the SIM tracker. */
    pid: 'int?',
    /** Calibrated. */
    clbd: 'bool?',
    /** Firmware versions; either above 60 means the newer board protocol. */
    fwv: 'int?',
    ofwv: 'int?',
    /** One of `HARNESS_TYPE`. */
    wiredConf: 'int?',
    /** One of `HW_TYPE`. */
    hwtyp: 'int?',
    /** Battery level of a wireless device; below 2 is low. */
    voltLvl: 'int?',
    /** When it was fitted, in ms. */
    dm: 'int?',
    variant: 'text?',
    /** Battery mode of a wireless device. */
    powerMode: 'int?',
  },
});

/** A notification setting of a device. */
export const NS = table({
  fields: { idx: 'int', nm: 'text', typ: 'text', desc: 'text', opt: 'NSopt[]' },
});

/** An option of a notification setting, which may be on. */
export const NSopt = table({
  fields: { idx: 'int', nm: 'text', val: 'bool' },
});

/** Data plans; times in ms, amounts in rupees. */
export const DevSubscriptions = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    uid: 'int',
    did: 'int?',
    /** The plan: its period, start and end. */
    spd: 'int',
    sst: 'int',
    sed: 'int',
    /** When the user was last asked to renew. */
    promtTs: { type: 'int', default: 0 },
    monthAmt: 'int?',
    /** Months of the plan, and those offered next. */
    subs_months: 'int?',
    months: 'int?',
    subsAmt: 'int?',
    /** The plan of the SIM card. */
    simSpd: 'int?',
    simSst: 'int?',
    simSed: 'int?',
  },
});

export const DevWarranties = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    uid: 'int',
    did: 'int?',
    /** The warranty: its period, and its start and end in ms. */
    spd: 'int',
    sst: 'int',
    sed: 'int',
    mappingOfferClaimed: 'int?',
  },
});

/** Phones that share their internet with a device. */
export const PairedDevices = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    uid: 'int',
    did: 'int',
    pairTs: 'int',
    /** The phone's Bluetooth name and address. */
    nm: 'text',
    mac: 'text',
    /** The phone's installation. */
    uuid: 'text',
  },
});
