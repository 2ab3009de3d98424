import { getLabel, type LabelKey } from '../../store';
import type { EngineCalibrationEvent } from '../boards/types';
import {
  CAL_EVENTS,
  type CalibrationResult,
  type CalibrationStatus,
  ENGINE_STATES,
  LIST_SIZE_FOR_STDDEV,
  type Sample,
} from '../calibration';

export const STEPS = {
  goNear: 1,
  connect: 2,
  engineOn: 3,
  engineOff: 4,
  ready: 5,
  lost: 6,
  failed: 7,
} as const;
type Step = (typeof STEPS)[keyof typeof STEPS];

/** How far the guide through the calibration of the engine is. */
export interface Guide {
  step: Step;
  /** The user has said that the engine is as this step wants it. */
  isConfirmed: boolean;
  engine: (typeof ENGINE_STATES)[keyof typeof ENGINE_STATES];
  /** The voltage has stopped changing. */
  isSteady: boolean;
  /** Readings since the expected state of the engine has been waited for. */
  waited: number;
  status?: CalibrationStatus;
  reading?: Sample;
  result?: CalibrationResult;
}

export const beginAt = (step: Step): Guide => ({
  step,
  isConfirmed: false,
  engine: ENGINE_STATES.OFF,
  isSteady: false,
  waited: 0,
});

/** Each recording begins with the question whether the engine is on, or off. */
export const goTo = (guide: Guide, step: Step): Guide => ({
  ...guide,
  step,
  isConfirmed: false,
  isSteady: false,
});

/** The link has ended, which takes nothing from a calibration that the tracker has confirmed. */
export const lose = (guide: Guide): Guide =>
  thresholdOf(guide) === undefined ? goTo(guide, STEPS.lost) : guide;

const isRecording = ({ step }: Guide) => step === STEPS.engineOn || step === STEPS.engineOff;
const expected = ({ step }: Guide) =>
  step === STEPS.engineOn ? ENGINE_STATES.ON : ENGINE_STATES.OFF;
const isWaiting = (guide: Guide) =>
  isRecording(guide) && guide.isConfirmed && guide.engine !== expected(guide);

function after(guide: Guide, [event, data, error]: EngineCalibrationEvent): Guide {
  if (event === CAL_EVENTS.UPDATES && data) {
    const { calibrationData: status, ignitionPingObj: reading } = data;
    return { ...guide, status, reading, isSteady: false };
  }
  if (event === CAL_EVENTS.ENGINE_STATE_CHANGE && data !== undefined) {
    return { ...guide, engine: data, waited: 0 };
  }
  if (event === CAL_EVENTS.INVARIABLE_VOLTAGE) return { ...guide, isSteady: isRecording(guide) };
  if (event === CAL_EVENTS.READY) {
    if (error || typeof data !== 'object') return { ...guide, step: STEPS.failed };
    return { ...guide, step: STEPS.ready, result: data };
  }
  // An error has ended the calibration: the tracker no longer answers.
  return lose(guide);
}

/** Takes the guide on by what the calibration has told. */
export const told =
  (...event: EngineCalibrationEvent) =>
  (guide: Guide): Guide => {
    const next = after(guide, event);
    const counts = isWaiting(next) && (next.status?.dataCount ?? 0) > LIST_SIZE_FOR_STDDEV;
    return counts ? { ...next, waited: next.waited + 1 } : next;
  };

const MANY = 5;

/** What a recording says under its spinner, and the step that it leads to once it has enough. */
interface Progress {
  texts: readonly string[];
  leadsTo?: { step: Step; title: string };
}

const filling = ({ status }: Guide) =>
  status && status.dataCount < LIST_SIZE_FOR_STDDEV && LIST_SIZE_FOR_STDDEV - status.dataCount;

const percentOf = (part: number | undefined) => (part === undefined ? [] : [`${part}%`]);

/** Something that is amiss, and below it what helps. */
const advice = (...lines: LabelKey[]) => ({
  texts: [lines.map((line) => getLabel(line)).join('\n')],
});

function whileOn(guide: Guide): Progress {
  const { status, isSteady, waited } = guide;
  if (isSteady) return advice('ENG_NOT_CHANGING', 'ENG_OFF_5_SEC', 'ENG_ON_AGAIN');
  if (!isWaiting(guide)) {
    if (status?.engineOnPercent === 100 && status.engineOffPercent < 100) {
      return {
        texts: [getLabel('ENGINE_CALIB_NEXT')],
        leadsTo: { step: STEPS.engineOff, title: getLabel('ENGINE_CALIB_TO_NEXT') },
      };
    }
    return { texts: [getLabel('ENGINE_CALIB_ON_DATA'), ...percentOf(status?.engineOnPercent)] };
  }
  if (waited > MANY) return advice('ENG_ON_NOT_SEEN', 'ENG_OFF_5_SEC', 'ENG_ON_AGAIN');
  const missing = filling(guide);
  return {
    texts: [missing ? getLabel('ENG_ON_FILLING', missing) : getLabel('ENGINE_CALIB_WAIT_ON')],
  };
}

function whileOff(guide: Guide): Progress {
  const { status, isSteady, waited } = guide;
  const shake = getLabel('ENGINE_CALIB_SHAKE');
  if (!isSteady && !isWaiting(guide)) {
    const hasOff = status?.engineOffPercent === 100;
    if (hasOff && status.engineOnPercent < 100) {
      return {
        texts: [getLabel('ENGINE_CALIB_PREVIOUS')],
        leadsTo: { step: STEPS.engineOn, title: getLabel('ENGINE_CALIB_TO_PREVIOUS') },
      };
    }
    if (hasOff && status.dataCountPercent < 100) {
      return { texts: [getLabel('ENGINE_CALIB_REMAINING', `${status.dataCountPercent}%`), shake] };
    }
    return {
      texts: [getLabel('ENGINE_CALIB_OFF_DATA'), shake, ...percentOf(status?.engineOffPercent)],
    };
  }
  if (waited > MANY) return advice('ENG_OFF_NOT_SEEN', 'ENG_ACCELERATE', 'ENG_OFF_AGAIN');
  const missing = filling(guide);
  if (missing) return { texts: [getLabel('ENG_OFF_FILLING', missing)] };
  if (isSteady) return advice('ENG_NOT_CHANGING', 'ENG_ACCELERATE', 'ENG_OFF_AGAIN');
  return { texts: [getLabel('ENGINE_CALIB_WAIT_OFF')] };
}

export const progressOf = (guide: Guide): Progress =>
  guide.step === STEPS.engineOn ? whileOn(guide) : whileOff(guide);

const whole = (value: unknown) => Number.parseInt(String(value), 10);

/** From this voltage on the engine counts as running, once the tracker itself says so. */
export function thresholdOf({ result, reading }: Guide): number | undefined {
  if (!result || !reading) return undefined;
  const threshold = result.calibrationPoint - whole(reading.IGNB);
  return whole(reading.IGNL) === threshold ? threshold : undefined;
}
