import type { ServerRecord } from './records';

/** Emergency contacts and alerts, and safe parking. */
export interface SafetyPayloads {
  EC_CHANGED: [];
  SHOW_EMER_CONT: [];
  /** The users who accepted the alert. */
  EMERGENCY_RESPONDERS: [responders?: ServerRecord[] | null];
  EMERGENCY_VICTIM: [
    victim: { uid: number; nm?: string; cmob?: string; coord?: readonly number[] },
  ];
  /** A frame that names nobody is about the user's own alert. */
  TERMINATE_EMERGENCY: [victimId?: number | null];
  SET_SOS_STATE: [isSosOff: boolean];
  SET_SOS_BTN_STATE: [state: 'emergencyOn' | 'emergencyOff'];
  /** `ts` in epoch seconds. */
  SAFE_PARKING_ALERT: [breach: { vid: number; ignition: boolean; ts: number; t: number }];
}
