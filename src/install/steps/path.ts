import {
  CALIBRATION_SKIP_TYPE,
  FUEL_TYPES,
  IAI_NIMBO_WISP_STEPS,
  IAI_OLD_STEPS,
} from '../../store/constants';
import {
  DUE,
  type Fitting,
  hasFourWires,
  type StepPage,
  stepDueAt,
  stepsOf,
} from '../../store/trackers';

const { CONN_WIRES, MOUNT_DEV, BT_CONNECT, ENG_CALIB } = IAI_OLD_STEPS;

/** The harness brings the ignition wire along, so the tracker needs not learn the engine's voltage. */
export const readsIgnition = ({ wiredConf }: Fitting): boolean => !!wiredConf && wiredConf !== 2;

/** Why the calibration of the engine is left out, as the server numbers it; absent when it is not. */
function calibrationSkip(fitting: Fitting): number | undefined {
  if (fitting.ftyp === FUEL_TYPES.ELECTRIC) return CALIBRATION_SKIP_TYPE.EV;
  return readsIgnition(fitting) ? CALIBRATION_SKIP_TYPE.WIRED_HARNESS_SUPPORT : undefined;
}

/** The page on which an installation goes on at a stored step; absent when there is none. */
export function pageAt(
  step: number | null,
  fitting: Fitting,
): StepPage | 'SimActivation' | undefined {
  if (step === 0) return undefined;
  if (step === IAI_NIMBO_WISP_STEPS.ACTIVATION) return 'SimActivation';
  // Whatever follows the mounting needs the link to the tracker first.
  const isNear = step !== null && step < BT_CONNECT;
  return (isNear && stepDueAt(step, fitting)) || 'BluetoothConnection';
}

/** Where a tap on a step of the header leads: back to look at one that is done, or to the one due. */
export function jumpTo(
  number: number,
  step: number,
  fitting: Fitting,
): { page: StepPage; jumped?: true } | undefined {
  const page = stepsOf(fitting)[number - 1];
  const due = step - 1;
  if (!page || number > due) return undefined;
  return number < due ? { page, jumped: true } : { page };
}

/** Where a page stands among the steps. The photo of the tracker is a step of its own only with four wires. */
function placeOf(page: StepPage, steps: readonly StepPage[]): number {
  const place = steps.indexOf(page);
  return place < 0 ? steps.findIndex((step) => DUE[step] === DUE[page]) : place;
}

/** The number of a page's step in the header; with the last page all of them are done. */
export function numberOf(page: StepPage | 'DeviceInstalled', fitting: Fitting): number {
  const steps = stepsOf(fitting);
  return 1 + (page === 'DeviceInstalled' ? steps.length : placeOf(page, steps));
}

/** What comes behind a step that is done. */
function after(page: StepPage, fitting: Fitting): StepPage | 'DeviceInstalled' {
  const steps = stepsOf(fitting);
  const place = placeOf(page, steps);
  return (place >= 0 && steps[place + 1]) || 'DeviceInstalled';
}

/** The pages that end a step of the server's. */
export type RecordingPage = Exclude<StepPage, 'MountDevice' | 'UploadImage'> | 'UploadDevImage';

interface Way {
  /** What the server is told; absent when it isn't this step's turn. */
  stage?: number;
  calibSkipTyp?: number;
  /** `end`: the first steps decide what comes now. */
  next: StepPage | 'DeviceInstalled' | 'end';
}

/** What a step records when it is done, and what follows it. */
export function wayFrom(page: RecordingPage, step: number, fitting: Fitting): Way {
  switch (page) {
    case 'ConnectWires':
      // While the SIM card is still to be activated, that stays the next step.
      return { stage: step < CONN_WIRES ? undefined : CONN_WIRES, next: after(page, fitting) };
    case 'UploadDevImage':
      return {
        stage: hasFourWires(fitting.wiredConf) ? BT_CONNECT : MOUNT_DEV,
        next: after('UploadImage', fitting),
      };
    case 'BluetoothConnection': {
      const calibSkipTyp = calibrationSkip(fitting);
      const isCalibrated = !!calibSkipTyp || step > ENG_CALIB;
      const next = after(isCalibrated ? 'EngineCalib' : page, fitting);
      return calibSkipTyp ? { stage: ENG_CALIB, calibSkipTyp, next } : { stage: BT_CONNECT, next };
    }
    case 'EngineCalib':
    case 'AngleCalib':
      return { stage: DUE[page], next: after(page, fitting) };
    default:
      return { stage: DUE[page], next: 'end' };
  }
}
