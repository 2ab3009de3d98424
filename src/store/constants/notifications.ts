/**
 * The `t` of a notification, in the order of the notification filter; the label of each is
 * "NOTIF_TYPE_" and its code.
 */
export const NOTIF_TYPE = {
  MOTION: 1,
  IGNITION_OFF: 2,
  IGNITION_ON: 3,
  FALL_IG_ON: 4,
  FALL_IG_OFF: 5,
  POWER_OFF: 6,
  RELAY_OFF: 7,
  RELAY_ON: 8,
  POWER_ON: 9,
  VIBRATION: 14,
  SUDDEN_BRAKING: 251,
  HARSH_ACCELERATION: 252,
  SHARP_TURN: 253,
  OVERSPEED: 254,
  SPEED_ALERT: 201,
  GEO_FENCE: 202,
  SOS_NOTIF: 911,
  WL_BATTERY_LEV: 2001,
  SAFE_PARK: 204,
} as const;

/** What the filter offers for a vehicle with a wireless tracker. */
export const NOTIF_TYPE_WL = { SPEED_ALERT: 201, GEO_FENCE: 202, BATTERY_LEVEL: 2001 } as const;

/** The time ranges of the filter. */
export const D_PICKER_OPT_KEYS = {
  TODAY: 'today',
  MONTH: 'month',
  YEAR: 'year',
  ALL: 'all',
  CUSTOM: 'custom',
} as const;
