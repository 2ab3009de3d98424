import {
  CALIBRATION_SKIP_TYPE,
  FUEL_TYPES,
  HARNESS_TYPE,
  HW_TYPE,
  IAI_NIMBO_WISP_STEPS,
  IAI_OLD_STEPS,
  vehConventions,
} from '../../store/constants';
import { hasFourWires } from '../../store/trackers';

const { CONN_WIRES, MOUNT_DEV, BT_CONNECT, ENG_CALIB, ANG_CALIB } = IAI_OLD_STEPS;
const { ACTIVATION, MECHANIC } = IAI_NIMBO_WISP_STEPS;

/** What decides the way of an installation: the tracker with its harness, and the vehicle. */
export interface Fitting {
  hwtyp?: number | null;
  wiredConf?: number | null;
  typ?: number | null;
  ftyp?: number | null;
}

export type WirePage = 'ConnectWires' | 'MountDevice' | 'UploadImage';
export type StepPage =
  | WirePage
  | 'BluetoothConnection'
  | 'EngineCalib'
  | 'AngleCalib'
  | 'ObdInstallation'
  | 'WirelessInst'
  | 'NimboInstallation';

const isBike = ({ typ }: Fitting) => typ === vehConventions.bike;

/** The harness brings the ignition wire along, so the tracker needs not learn the engine's voltage. */
export const readsIgnition = ({ wiredConf }: Fitting): boolean => !!wiredConf && wiredConf !== 2;

/** Why the calibration of the engine is left out, as the server numbers it; absent when it is not. */
export function calibrationSkip(fitting: Fitting): number | undefined {
  if (fitting.ftyp === FUEL_TYPES.ELECTRIC) return CALIBRATION_SKIP_TYPE.EV;
  return readsIgnition(fitting) ? CALIBRATION_SKIP_TYPE.WIRED_HARNESS_SUPPORT : undefined;
}

const FOUR_WIRES = ['ConnectWires', 'MountDevice', 'UploadImage'] as const;
const WIRES = [
  'ConnectWires',
  'MountDevice',
  'BluetoothConnection',
  'EngineCalib',
  'AngleCalib',
] as const;

/** The pages of a wired installation in their order; the header numbers them from 1. */
export function stepsOf(fitting: Fitting): readonly StepPage[] {
  if (hasFourWires(fitting.wiredConf)) return FOUR_WIRES;
  return isBike(fitting) ? WIRES : WIRES.slice(0, -1);
}

/** The page on which an installation goes on at a stored step; absent when there is none. */
export function pageAt(
  step: number | null,
  fitting: Fitting,
): StepPage | 'SimActivation' | undefined {
  if (step === 0) return undefined;
  if (step === ACTIVATION) return 'SimActivation';
  if (fitting.hwtyp === HW_TYPE.TARVO_WIRELESS) return 'WirelessInst';
  if (fitting.hwtyp === HW_TYPE.TARVO_NIMBO) return 'NimboInstallation';
  if (fitting.wiredConf === HARNESS_TYPE.OBD) return 'ObdInstallation';
  if (step === CONN_WIRES) return 'ConnectWires';
  // Whatever follows needs the link to the tracker first.
  return step === MOUNT_DEV ? 'MountDevice' : 'BluetoothConnection';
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

/** The pages that begin anew when a stage is taken back, from stage 1. */
export const RESET_PAGES = ['ScanActivationCode', ...WIRES] as const;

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
  const calibrated = isBike(fitting) ? 'AngleCalib' : 'DeviceInstalled';
  switch (page) {
    case 'ConnectWires':
      // While the SIM card is still to be activated, that stays the next step.
      return { stage: step < CONN_WIRES ? undefined : CONN_WIRES, next: 'MountDevice' };
    case 'UploadDevImage':
      return hasFourWires(fitting.wiredConf)
        ? { stage: BT_CONNECT, next: 'DeviceInstalled' }
        : { stage: MOUNT_DEV, next: 'BluetoothConnection' };
    case 'BluetoothConnection': {
      const calibSkipTyp = calibrationSkip(fitting);
      if (calibSkipTyp) return { stage: ENG_CALIB, calibSkipTyp, next: calibrated };
      return { stage: BT_CONNECT, next: step > ENG_CALIB ? calibrated : 'EngineCalib' };
    }
    case 'EngineCalib':
      return { stage: ENG_CALIB, next: calibrated };
    case 'AngleCalib':
      return { stage: ANG_CALIB, next: 'DeviceInstalled' };
    case 'ObdInstallation':
      return { stage: CONN_WIRES, next: 'end' };
    case 'WirelessInst':
    case 'NimboInstallation':
      return { stage: MECHANIC, next: 'end' };
  }
}
