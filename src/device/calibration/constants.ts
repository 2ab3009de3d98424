/** What the calibration of the engine tells while it runs. */
export const CAL_EVENTS = {
  READY: 'calculation_ready',
  UPDATES: 'data_updated',
  INVARIABLE_VOLTAGE: 'invariable_voltage',
  ENGINE_STATE_CHANGE: 'engine_state_changed',
} as const;

export const ENGINE_STATES = { ON: 1, OFF: 0 } as const;
export type EngineState = (typeof ENGINE_STATES)[keyof typeof ENGINE_STATES];

/** Which changes are looked for: both, only starts of the engine, or only stops. */
export const RECORDING_TYPES = { ALL: 0, ENGINE_ON: 1, ENGINE_OFF: 2 } as const;
export type RecordingType = (typeof RECORDING_TYPES)[keyof typeof RECORDING_TYPES];

/** How many of the latest readings are looked at together. */
export const LIST_SIZE_FOR_STDDEV = 20;
