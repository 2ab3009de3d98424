import {
  CAL_EVENTS,
  ENGINE_STATES,
  type EngineState,
  LIST_SIZE_FOR_STDDEV,
  RECORDING_TYPES,
  type RecordingType,
} from './constants';
import {
  type Extremes,
  fillHighestValues,
  fillLowestValues,
  getAvgData,
  getPercentageIncrease,
  getStdev,
} from './figures';
import type {
  CalibrationListener,
  CalibrationResult,
  CalibrationStatus,
  CalibrationUpdate,
  Sample,
} from './types';

const HIGH_VOLT_LIST_SIZE = 60;
const LOW_VOLT_LIST_SIZE = 60;
const HIKE_SD_LIST_SIZE = 30;
const FALL_SD_LIST_SIZE = 30;
/** How many readings are averaged at each end of the window. */
const LATEST_VOLT_AVG_COMPARE_LIST_SIZE = 5;
/** So many flat readings in a row are still no news. */
const INVARIABLE_VOLTAGE_COUNT_THRESHOLD = 10;

const READINGS_NEEDED = HIGH_VOLT_LIST_SIZE + LOW_VOLT_LIST_SIZE;

/** From one end of the window to the other, in per cent, the older seen from the newer. */
const ROSE = -0.7;
const FELL = 0.4;
/** A single step down by more per cent is the load of a starter, not the engine going off. */
const PLUNGE = -4;

const none = (): Extremes => ({ arr: [], avg: 0 });
const percent = (count: number, threshold: number) =>
  Math.min(100, Math.trunc((count / threshold) * 100));
const meanOf = (list: readonly number[]) => Math.trunc(getAvgData(list).mean);
const twoPlaces = (value: number) => Number(value.toFixed(2));

/** Finds the voltage between engine off and engine on while the user switches it. */
export class EngineCalibration {
  /** The latest readings, oldest first. */
  voltagePool: number[] = [];
  highVoltsObj = none();
  lowVoltsObj = none();
  /** How widely the readings spread whenever the engine started, and whenever it stopped. */
  voltHikeSdObj = none();
  voltFallSdObj = none();
  dataCount = 0;
  invariableVoltCount = 0;
  canCalculate = false;
  recordingType: RecordingType = RECORDING_TYPES.ALL;
  lastEngineState?: EngineState;

  constructor(readonly eventListner: CalibrationListener) {}

  initialise(): void {
    Object.assign(this, new EngineCalibration(this.eventListner));
  }

  onBtData(sample: Sample): void {
    const reading = Math.trunc(Number(sample.ADCV));
    this.dataCount++;
    this.voltagePool = [...this.voltagePool, reading].slice(-LIST_SIZE_FOR_STDDEV);
    fillHighestValues(this.highVoltsObj, reading, HIGH_VOLT_LIST_SIZE);
    fillLowestValues(this.lowVoltsObj, reading, LOW_VOLT_LIST_SIZE);
    if (this.voltagePool.length < LIST_SIZE_FOR_STDDEV) {
      this.eventListner(CAL_EVENTS.UPDATES, this._getUpdatesObj(sample));
      return;
    }

    const state = this.detectState();
    if (this.invariableVoltCount > INVARIABLE_VOLTAGE_COUNT_THRESHOLD) {
      this.eventListner(CAL_EVENTS.INVARIABLE_VOLTAGE);
    }
    if (!this.canCalculate && !this._isDataMissing()) {
      this.canCalculate = true;
      this.eventListner(CAL_EVENTS.READY, this.calculate());
    }
    if (this.invariableVoltCount <= INVARIABLE_VOLTAGE_COUNT_THRESHOLD) {
      this.eventListner(CAL_EVENTS.UPDATES, this._getUpdatesObj(sample));
    }
    if (state !== undefined && state !== this.lastEngineState) {
      this.lastEngineState = state;
      this.eventListner(CAL_EVENTS.ENGINE_STATE_CHANGE, state);
    }
  }

  /** What the window shows: a start, a stop, or neither. */
  private detectState(): EngineState | undefined {
    const { voltagePool: pool, recordingType } = this;
    const newest = meanOf(pool.slice(-LATEST_VOLT_AVG_COMPARE_LIST_SIZE));
    const oldest = meanOf(pool.slice(0, LATEST_VOLT_AVG_COMPARE_LIST_SIZE));
    const change = getPercentageIncrease(newest, oldest);
    const { deviation } = getStdev(pool);

    if (recordingType !== RECORDING_TYPES.ENGINE_OFF && change <= ROSE) {
      fillHighestValues(this.voltHikeSdObj, deviation, HIKE_SD_LIST_SIZE);
      this.invariableVoltCount = 0;
      return ENGINE_STATES.ON;
    }
    if (recordingType !== RECORDING_TYPES.ENGINE_ON && change > FELL) {
      if (getPercentageIncrease(pool.at(-2)!, pool.at(-1)!) < PLUNGE) return undefined;
      fillHighestValues(this.voltFallSdObj, deviation, FALL_SD_LIST_SIZE);
      this.invariableVoltCount = 0;
      return ENGINE_STATES.OFF;
    }
    this.invariableVoltCount++;
    return undefined;
  }

  /** Says what is missing for a result; nothing when there is enough. */
  _isDataMissing(): string | undefined {
    const counts = `${this.voltHikeSdObj.arr.length} ${this.voltFallSdObj.arr.length}`;
    if (this.dataCount < READINGS_NEEDED) {
      const { dataCount } = this;
      return `Insufficient data count ${dataCount} ${HIGH_VOLT_LIST_SIZE} ${LOW_VOLT_LIST_SIZE}`;
    }
    if (this.voltFallSdObj.arr.length < FALL_SD_LIST_SIZE) {
      return `Insufficient engine off data ${counts}`;
    }
    if (this.voltHikeSdObj.arr.length < HIKE_SD_LIST_SIZE) {
      return `Insufficient engine on data ${counts}`;
    }
    return undefined;
  }

  /** The result, or what is missing for one. */
  calculate(): CalibrationResult | string {
    const missing = this._isDataMissing();
    if (missing) return missing;
    const { voltHikeSdObj: hike, voltFallSdObj: fall, highVoltsObj: high, lowVoltsObj: low } = this;
    const spread = hike.avg + fall.avg;
    const highVoltWeight = twoPlaces(hike.avg / spread);
    const lowVoltWeight = twoPlaces(fall.avg / spread);
    return {
      calibrationPoint: Math.round(high.avg * highVoltWeight + low.avg * lowVoltWeight),
      highVoltWeight,
      lowVoltWeight,
      avgHighVoltage: Math.round(high.avg),
      avgLowVoltage: Math.round(low.avg),
    };
  }

  getDataStatus(): CalibrationStatus {
    const { dataCount, canCalculate } = this;
    const engineOnCount = this.voltHikeSdObj.arr.length;
    const engineOffCount = this.voltFallSdObj.arr.length;
    return {
      dataCount,
      dataCountThreshold: READINGS_NEEDED,
      dataCountPercent: percent(dataCount, READINGS_NEEDED),
      engineOnCount,
      engineOnCountThreshold: HIKE_SD_LIST_SIZE,
      engineOnPercent: percent(engineOnCount, HIKE_SD_LIST_SIZE),
      engineOffCount,
      engineOffCountThreshold: FALL_SD_LIST_SIZE,
      engineOffPercent: percent(engineOffCount, FALL_SD_LIST_SIZE),
      canCalculate,
    };
  }

  getLastEngineState(): EngineState | undefined {
    return this.lastEngineState;
  }

  setRecordingType(type: RecordingType): void {
    this.recordingType = type;
  }

  _getUpdatesObj(sample: Sample): CalibrationUpdate {
    return { calibrationData: this.getDataStatus(), ignitionPingObj: sample };
  }
}
