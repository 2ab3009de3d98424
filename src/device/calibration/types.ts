import type { CAL_EVENTS, EngineState } from './constants';

/** A reading of the ignition line, with whatever else the tracker tells beside it. */
export interface Sample {
  ADCV: string | number;
  [more: string]: unknown;
}

/** How far a calibration is. */
export interface CalibrationStatus {
  dataCount: number;
  dataCountThreshold: number;
  dataCountPercent: number;
  engineOnCount: number;
  engineOnCountThreshold: number;
  engineOnPercent: number;
  engineOffCount: number;
  engineOffCountThreshold: number;
  engineOffPercent: number;
  canCalculate: boolean;
}

export interface CalibrationResult {
  /** The voltage between engine off and engine on. */
  calibrationPoint: number;
  highVoltWeight: number;
  lowVoltWeight: number;
  avgHighVoltage: number;
  avgLowVoltage: number;
}

export interface CalibrationUpdate {
  calibrationData: CalibrationStatus;
  ignitionPingObj: Sample;
}

/** Each event with what it carries. */
export type CalibrationEvent =
  | [event: typeof CAL_EVENTS.UPDATES, update: CalibrationUpdate]
  | [event: typeof CAL_EVENTS.INVARIABLE_VOLTAGE]
  | [event: typeof CAL_EVENTS.READY, result: CalibrationResult | string]
  | [event: typeof CAL_EVENTS.ENGINE_STATE_CHANGE, state: EngineState];

export type CalibrationListener = (...event: CalibrationEvent) => void;
