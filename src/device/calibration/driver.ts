import { parseqs2, readStamp } from '../stampedLine';
import { RECORDING_TYPES, type RecordingType } from './constants';
import { EngineCalibration } from './EngineCalibration';
import type { CalibrationListener, CalibrationResult, CalibrationStatus, Sample } from './types';

const OFF = 'Engine calibration is off';

/** The one calibration that runs, if any. */
let current: EngineCalibration | undefined;

function readLine(line: string): Record<string, unknown> | undefined {
  const { stamp: ts, fields } = readStamp(line);
  if (ts === undefined || fields === undefined) return undefined;
  try {
    return { ...parseqs2(fields), ts };
  } catch {
    return undefined;
  }
}

const isSample = (record: Record<string, unknown>): record is Sample =>
  record.ADCV !== '' && record.ADCV !== null && Number.isFinite(Number(record.ADCV));

/** What a phone can do with its calibration of the engine. Misuse is told by a text. */
export const driver = {
  /** Goes on with a calibration that was not stopped, and with its listener. */
  startEngineCalibration(listener: CalibrationListener): true {
    current ??= new EngineCalibration(listener);
    return true;
  },
  stopEngineCalibration(): void {
    current = undefined;
  },
  isEngineCalibrationRunning: (): boolean => current !== undefined,

  /** Takes a reading, as a record or as the older board's line. */
  reportData(sample?: Record<string, unknown> | string | null): string | undefined {
    if (!sample) return 'Invalid data provided';
    if (!current) return OFF;
    const record = typeof sample === 'string' ? readLine(sample) : sample;
    if (!record) return undefined;
    if (!isSample(record)) return 'ADCV not found in data';
    current.onBtData(record);
    return undefined;
  },

  calculate(): CalibrationResult | string {
    if (!current) return OFF;
    return current.canCalculate ? current.calculate() : 'Insufficient data to calculate';
  },
  getDataStatus: (): CalibrationStatus | string => current?.getDataStatus() ?? OFF,
  setRecordingType(type: RecordingType): string | undefined {
    if (!current) return OFF;
    if (!Object.values(RECORDING_TYPES).includes(type)) return 'Invalid recording type';
    current.setRecordingType(type);
    return undefined;
  },
};
