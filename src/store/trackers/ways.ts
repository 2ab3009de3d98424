import {
  featuresMap,
  HARNESS_TYPE,
  IAI_NIMBO_WISP_STEPS,
  IAI_OLD_STEPS,
  WEB_VIEW_TYPE,
} from '../constants';
import { trackerOf } from './models';

const { CONN_WIRES, MOUNT_DEV, BT_CONNECT, ENG_CALIB, ANG_CALIB } = IAI_OLD_STEPS;
const { MECHANIC } = IAI_NIMBO_WISP_STEPS;

/** What decides the way of an installation: the tracker with its harness, and the vehicle. */
export interface Fitting {
  hwtyp?: number | null;
  wiredConf?: number | null;
  typ?: number | null;
  ftyp?: number | null;
}

/** The pages that guide through one thing each, with the stored step at which that is due. */
export const DUE = {
  ConnectWires: CONN_WIRES,
  MountDevice: MOUNT_DEV,
  UploadImage: MOUNT_DEV,
  BluetoothConnection: BT_CONNECT,
  EngineCalib: ENG_CALIB,
  AngleCalib: ANG_CALIB,
  ObdInstallation: CONN_WIRES,
  WirelessInst: MECHANIC,
  NimboInstallation: MECHANIC,
} as const;
export type StepPage = keyof typeof DUE;

/** The pages on which an installation begins, and goes on after a break. */
export type FirstPage =
  | 'DeviceInstallation'
  | 'InstallationProcess'
  | 'ObdInstallation'
  | 'WirelessInst'
  | 'NimboInstallation';

interface Way {
  first: FirstPage;
  /** What there is to do, in this order. */
  steps: readonly StepPage[];
  /** The video that comes before it: its name in analytics, and one of `WEB_VIEW_TYPE`. */
  video?: { log: string; type: number; ofTwoWheelers?: number };
}

const WAYS = {
  wires: {
    first: 'DeviceInstallation',
    steps: ['ConnectWires', 'MountDevice', 'BluetoothConnection', 'EngineCalib', 'AngleCalib'],
    video: { log: 'iai', type: WEB_VIEW_TYPE.IN_APP_INSTALLATION },
  },
  fourWires: {
    first: 'InstallationProcess',
    steps: ['ConnectWires', 'MountDevice', 'UploadImage'],
  },
  plug: { first: 'ObdInstallation', steps: ['ObdInstallation'] },
  wireless: {
    first: 'WirelessInst',
    steps: ['WirelessInst'],
    video: { log: 'wireless', type: WEB_VIEW_TYPE.WIRELESS_INSTALLATION },
  },
  sim: {
    first: 'NimboInstallation',
    steps: ['NimboInstallation'],
    video: {
      log: 'nimbo',
      type: WEB_VIEW_TYPE.NIMBO_OTHER_INSTALLATION,
      ofTwoWheelers: WEB_VIEW_TYPE.NIMBO_2WHEELER_INSTALLATION,
    },
  },
} as const satisfies Record<string, Way>;
export type WayName = keyof typeof WAYS;

type Harness = Fitting['wiredConf'];

/** Whether a tracker with this `wiredConf` is plugged into a socket of the vehicle. */
export const hasPlug = (harness: Harness): boolean => harness === HARNESS_TYPE.OBD;

/** Whether a tracker with this `wiredConf` can lock the engine; higher numbers than 4 can, too. */
export const hasFourWires = (harness: Harness): boolean =>
  (harness ?? 0) >= HARNESS_TYPE.FOUR_WIRED;

/** How a tracker is installed; absent for a model that is newer than this version. */
export function wayOf(fitting: Fitting): Way | undefined {
  if (hasPlug(fitting.wiredConf)) return WAYS.plug;
  const { way } = trackerOf(fitting);
  if (way === 'wires' && hasFourWires(fitting.wiredConf)) return WAYS.fourWires;
  return way && WAYS[way];
}

/** The steps of an installation in their order; the header numbers them from 1. */
export function stepsOf(fitting: Fitting): readonly StepPage[] {
  const steps = wayOf(fitting)?.steps ?? [];
  // Only what leans has to show how it stands.
  const leans = featuresMap.leanAngle.includes(fitting.typ ?? 0);
  return leans ? steps : steps.filter((step) => step !== 'AngleCalib');
}

/** What there is to do at a stored step. */
export const stepDueAt = (step: number, fitting: Fitting): StepPage | undefined =>
  stepsOf(fitting).find((page) => DUE[page] === step);

/** Whether an installation at this stored step can be taken up again. */
export function isUnfinished(step: number | null, fitting: Fitting): boolean {
  const last = stepsOf(fitting).at(-1);
  return !!step && !!last && step <= DUE[last];
}
