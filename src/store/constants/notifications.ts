import type { GlyphName } from '../../base/glyphs';
import type { ColorName } from '../../ui/theme/colors';
import type { LabelKey } from '../labels/define';
import { codesOf } from './codes';

/**
 * The kinds of alerts, each with the id under which the phone keeps its sound; an id that changes loses the
 * sound that the user has chosen. The last one takes all news that belong to no other.
 */
export const ALERT_CHANNELS = [
  ['VIBRATION_ALERTS', 'TARVO_NOTIF_DEFAULT_SOUND'],
  ['MOTION_ALERTS', 'TARVO_MOTION_CHANNEL'],
  ['IGNITION_ALERTS', 'TARVO_IGNITION_CHANNEL'],
  ['FALL_ALERTS', 'TARVO_FALL_CHANNEL'],
  ['BATTERY_ALERTS', 'TARVO_BATTERY_CHANNEL'],
  ['GEOFENCE_ALERTS', 'TARVO_GEOFENCE_CHANNEL'],
  ['SPEED_ALERTS', 'TARVO_SPEEDALERT_CHANNEL'],
  ['TARVO_ALERTS', 'TARVO_NOTIF_NEW_2'],
] as const satisfies readonly (readonly [name: LabelKey, id: string])[];

interface Kind {
  /** The `t` of a notification. */
  code: number;
  name: LabelKey;
  glyph: GlyphName;
  /** In the light themes and in the dark ones; without any it takes the theme's main colour. */
  colors: readonly [light: ColorName, dark: ColorName] | null;
  /** It sounds like these. */
  alerts: (typeof ALERT_CHANNELS)[number][0];
}

/** All that sets the kinds of notifications apart, in the order of their filter. */
const KINDS = {
  MOTION: {
    code: 1,
    name: 'NOTIF_TYPE_1',
    glyph: 'antitheft',
    colors: ['RedOrange', 'RedOrange'],
    alerts: 'MOTION_ALERTS',
  },
  IGNITION_OFF: {
    code: 2,
    name: 'NOTIF_TYPE_2',
    glyph: 'ignition',
    colors: ['SelectiveYellow', 'Yellow'],
    alerts: 'IGNITION_ALERTS',
  },
  IGNITION_ON: {
    code: 3,
    name: 'NOTIF_TYPE_3',
    glyph: 'ignition',
    colors: ['SelectiveYellow', 'Yellow'],
    alerts: 'IGNITION_ALERTS',
  },
  FALL_IG_ON: {
    code: 4,
    name: 'NOTIF_TYPE_4',
    glyph: 'fall',
    colors: ['RedOrange', 'RedOrange'],
    alerts: 'FALL_ALERTS',
  },
  FALL_IG_OFF: {
    code: 5,
    name: 'NOTIF_TYPE_5',
    glyph: 'fall',
    colors: ['RedOrange', 'RedOrange'],
    alerts: 'FALL_ALERTS',
  },
  POWER_OFF: {
    code: 6,
    name: 'NOTIF_TYPE_6',
    glyph: 'power',
    colors: ['YellowGreen', 'YellowGreen'],
    alerts: 'BATTERY_ALERTS',
  },
  RELAY_OFF: {
    code: 7,
    name: 'NOTIF_TYPE_7',
    glyph: 'relay-unlock',
    colors: ['Blue', 'Blue'],
    alerts: 'TARVO_ALERTS',
  },
  RELAY_ON: {
    code: 8,
    name: 'NOTIF_TYPE_8',
    glyph: 'relay-lock',
    colors: ['Blue', 'Blue'],
    alerts: 'TARVO_ALERTS',
  },
  POWER_ON: {
    code: 9,
    name: 'NOTIF_TYPE_9',
    glyph: 'power',
    colors: ['YellowGreen', 'YellowGreen'],
    alerts: 'BATTERY_ALERTS',
  },
  VIBRATION: {
    code: 14,
    name: 'NOTIF_TYPE_14',
    glyph: 'alarm',
    colors: ['YellowGreen', 'DarkGreen'],
    alerts: 'VIBRATION_ALERTS',
  },
  SUDDEN_BRAKING: {
    code: 251,
    name: 'NOTIF_TYPE_251',
    glyph: 'brake-bike',
    colors: null,
    alerts: 'TARVO_ALERTS',
  },
  HARSH_ACCELERATION: {
    code: 252,
    name: 'NOTIF_TYPE_252',
    glyph: 'accel-bike',
    colors: null,
    alerts: 'TARVO_ALERTS',
  },
  SHARP_TURN: {
    code: 253,
    name: 'NOTIF_TYPE_253',
    glyph: 'turn-bike',
    colors: null,
    alerts: 'TARVO_ALERTS',
  },
  OVERSPEED: {
    code: 254,
    name: 'NOTIF_TYPE_254',
    glyph: 'overspeed-bike',
    colors: null,
    alerts: 'SPEED_ALERTS',
  },
  SPEED_ALERT: {
    code: 201,
    name: 'NOTIF_TYPE_201',
    glyph: 'speed-alert',
    colors: ['Blue', 'Blue'],
    alerts: 'SPEED_ALERTS',
  },
  GEO_FENCE: {
    code: 202,
    name: 'NOTIF_TYPE_202',
    glyph: 'geo-fence-loc',
    colors: ['FlamingoPink', 'BlueMagenta'],
    alerts: 'GEOFENCE_ALERTS',
  },
  SOS_NOTIF: {
    code: 911,
    name: 'NOTIF_TYPE_911',
    glyph: 'emergency-1',
    colors: ['Blue', 'Blue'],
    alerts: 'FALL_ALERTS',
  },
  WL_BATTERY_LEV: {
    code: 2001,
    name: 'NOTIF_TYPE_2001',
    glyph: 'battery',
    colors: ['FlirtySalmon', 'FlirtySalmon'],
    alerts: 'BATTERY_ALERTS',
  },
  SAFE_PARK: {
    code: 204,
    name: 'NOTIF_TYPE_204',
    glyph: 'safe-park',
    colors: null,
    alerts: 'MOTION_ALERTS',
  },
} as const satisfies Record<string, Kind>;

export const notifKinds: readonly Kind[] = Object.values(KINDS);

/** A later version of the servers may tell of others. */
export const notifKindOf = (type: number): Kind | undefined =>
  notifKinds.find(({ code }) => code === type);

/** The codes of the kinds. */
export const NOTIF_TYPE = codesOf(KINDS);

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
