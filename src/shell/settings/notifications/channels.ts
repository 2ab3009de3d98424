import type { LabelKey } from '../../../store';
import { NOTIF_TYPE } from '../../../store/constants';

/**
 * The kinds of alerts: the id under which the phone keeps the sound of each, and the notifications that
 * belong to it. All others are news.
 */
export const CHANNELS: readonly (readonly [LabelKey, string, ...number[]])[] = [
  ['VIBRATION_ALERTS', 'TARVO_NOTIF_DEFAULT_SOUND', NOTIF_TYPE.VIBRATION],
  ['MOTION_ALERTS', 'TARVO_MOTION_CHANNEL', NOTIF_TYPE.MOTION, NOTIF_TYPE.SAFE_PARK],
  ['IGNITION_ALERTS', 'TARVO_IGNITION_CHANNEL', NOTIF_TYPE.IGNITION_ON, NOTIF_TYPE.IGNITION_OFF],
  [
    'FALL_ALERTS',
    'TARVO_FALL_CHANNEL',
    NOTIF_TYPE.FALL_IG_ON,
    NOTIF_TYPE.FALL_IG_OFF,
    NOTIF_TYPE.SOS_NOTIF,
  ],
  [
    'BATTERY_ALERTS',
    'TARVO_BATTERY_CHANNEL',
    NOTIF_TYPE.POWER_ON,
    NOTIF_TYPE.POWER_OFF,
    NOTIF_TYPE.WL_BATTERY_LEV,
  ],
  ['GEOFENCE_ALERTS', 'TARVO_GEOFENCE_CHANNEL', NOTIF_TYPE.GEO_FENCE],
  ['SPEED_ALERTS', 'TARVO_SPEEDALERT_CHANNEL', NOTIF_TYPE.SPEED_ALERT, NOTIF_TYPE.OVERSPEED],
  ['TARVO_ALERTS', 'TARVO_NOTIF_NEW_2'],
];
