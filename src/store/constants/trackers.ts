/** The `hwtyp` of a tracker; one without it is wired. */
export const HW_TYPE = { TARVO_WIRED: 1, TARVO_WIRELESS: 2, TARVO_NIMBO: 3 } as const;

/** Names of the products for the wireless and the SIM tracker. */
export const WIRELESS_FS = 'Wisp';
export const NIMBO_FS = 'Nimbo';

/** The `wiredConf` of a wired tracker; higher numbers have four wires, too. */
export const HARNESS_TYPE = { OBD: 1, THREE_WIRED: 3, FOUR_WIRED: 4 } as const;

/** The first firmware version that takes commands from afar. */
export const OTA_COMMAND_FIRMWARE_VERSION = 98;

/**
 * How often a wireless tracker reports, against how long its battery lasts. The phone keeps `val`, the
 * server gets `mode` and `wakeUp`; the numbers of the two differ.
 */
export const BATTERY_MODES = {
  QUALITY: { val: 1, mode: 1, updTime: 10, unit: 'seconds', minDur: 3, maxDur: 5 },
  BALANCED: { val: 2, mode: 3, updTime: 30, unit: 'seconds', minDur: 10, maxDur: 15 },
  PERFORMANCE: {
    val: 3,
    mode: 2,
    updTime: 30,
    unit: 'minutes',
    minDur: 25,
    maxDur: 30,
    wakeUp: 30,
  },
} as const;

/** How full the battery of a wireless tracker is, by the level that it reports. */
export const BATTERY_LEVEL = [
  'Discharged',
  '0-20%',
  '0-20%',
  '20-40%',
  '40-60%',
  '60-80%',
  '80-100%',
] as const;

/** Why the calibration of the engine was left out. */
export const CALIBRATION_SKIP_TYPE = { EV: 1, WIRED_HARNESS_SUPPORT: 2 } as const;

/** Whether the log of the Bluetooth link goes to the server, by the command that switches it. */
export const BT_LOG_STATES = { SEND_LOGS: 'sendLog', RESTRICT_LOGS: 'restrictLog' } as const;

/** The info bar's entry for notices about trackers; the lowest priority shows first. */
export const DEVICE_INFOBAR_TYPES = {
  KEY: 'deviceDetails',
  PRIORITY: { SUBSCRIPTION: 1, CALIBRATION: 2 },
} as const;
