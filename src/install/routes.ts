import { anything, number, record } from '../base/shapes';
import type { Values } from '../store';
import { definePages } from '../ui/navigation';
import { ScanActivationCode } from './box/ScanActivationCode';
import { EngineCalib } from './calibration/EngineCalib';
import { DeviceInstalled } from './done/DeviceInstalled';
import { FixGps } from './done/FixGps';
import { ElectOption } from './entry/ElectOption';
import { ConnectWires } from './fitting/ConnectWires';
import { MountDevice } from './fitting/MountDevice';
import { UploadDevImage } from './fitting/UploadDevImage';
import { ScheduleInstallation } from './help/ScheduleInstallation';
import { InAppVideo } from './InAppVideo';
import { BluetoothConnection } from './link/BluetoothConnection';
import { InstallationProcess } from './mechanic/InstallationProcess';
import { InstallWithMech } from './mechanic/InstallWithMech';
import { NewDevice } from './newDevice/NewDevice';
import { NimboMechanic } from './nimbo/NimboMechanic';
import { NimboSubscription } from './nimbo/NimboSubscription';
import { ObdInstallation } from './obd/ObdInstallation';
import { DeviceInstallation } from './overview/DeviceInstallation';
import { UploadImage } from './photo/UploadImage';
import { SimActivation } from './sim/SimActivation';
import { AngleCalibration } from './tilt/AngleCalibration';
import { WirelessInst } from './wireless/WirelessInst';

/** `jumped`: the step was done before, and is looked at again. */
type Step = { jumped?: boolean } | undefined;

declare module '../ui/navigation/routes' {
  interface Routes {
    InAppVideo: {
      /** One of `WEB_VIEW_TYPE`: what the guide is about. */
      webViewType: number;
      /** The analytics events of the video's beginning, and of leaving it by the back key. */
      startFBKey?: string;
      stopFBKey?: string;
      /** Where the guide leads in the end, in place of the installation. */
      continueNavigation?: {
        route: string;
        method?: 'navigate' | 'replace';
        params?: Readonly<Record<string, unknown>>;
      };
      /** The guide to voice monitoring; home then no longer offers it first. */
      voiceMonitor?: boolean;
      /** The page may lead back. */
      go_back?: boolean;
    };
    /** `addingFreshVeh`: the tracker goes into a vehicle that is still to be described. */
    ScanActivationCode: { addingFreshVeh?: boolean } | undefined;
    ConnectWires: Step;
    MountDevice: Step;
    /** `hideStepHeader`: a mechanic has fitted the tracker. */
    UploadImage: { jumped?: boolean; hideStepHeader?: boolean } | undefined;
    UploadDevImage: undefined;
    /** `from`: the calibration that waits for the link below this page. */
    BluetoothConnection: { jumped?: boolean; from?: 'EngineCalib' | 'AngleCalib' } | undefined;
    EngineCalib: Step;
    AngleCalib: Step;
    DeviceInstalled: undefined;
    FixGps: undefined;
    /** `currStep` names the step that the user asks for help with. */
    ScheduleInstallation: { currStep?: string } | undefined;
    /** `fromProfile`: only the engine lock is still to be wired. */
    InstallWithMech: { fromProfile?: boolean } | undefined;
    NimboMechanic: undefined;
    NimboSubscription: undefined;
    /** The vehicle that the tracker goes into; the user chooses one when there is none. */
    NewDevice: { veh?: Values<'Bikes'> } | undefined;
  }
}

definePages(
  {
    NimboInstallation: NimboMechanic,
    NimboMechanic,
    NimboSubscription,
    SimActivation,
    WirelessInst,
    BluetoothConnection,
    EngineCalib,
    ConnectWires,
    MountDevice,
    UploadDevImage,
    DeviceInstallation,
    ElectOption,
    InAppVideo,
    ScanActivationCode,
    ObdInstallation,
    InstallationProcess,
    InstallWithMech,
    UploadImage,
    AngleCalib: AngleCalibration,
    DeviceInstalled,
    FixGps,
    ScheduleInstallation,
    NewDevice,
  },
  {
    InAppVideo: record({ webViewType: number }),
    ElectOption: anything,
  },
);
