import { number, record } from '../../base/shapes';
import type { Values } from '../../store';
import { definePages } from '../../ui/navigation';
import { GetStarted } from './contacts/GetStarted';
import { AddDealer } from './dealers/AddDealer';
import { AddSubordinate } from './dealers/AddSubordinate';
import type { MappedVehicle } from './dealers/api';
import { FeatureHighlights } from './highlights/FeatureHighlights';
import { VerifAfterLogin } from './mobile/VerifAfterLogin';
import { LoadVehicle } from './routing/LoadVehicle';
import { SelectDevice } from './routing/SelectDevice';
import { WelcomeScreen } from './welcome/WelcomeScreen';

interface Installation {
  vehicle: Values<'Bikes'>;
  /** What the SIM card of its tracker costs, as the server has said it. */
  plan?: Readonly<Record<string, unknown>>;
}
interface NewVehicle {
  from: string;
  addingFirstVeh?: boolean;
  addingFreshVeh?: boolean;
  /** The vehicle that a tracker may be meant for. */
  selVeh?: Values<'Bikes'>;
}

declare module '../../ui/navigation/routes' {
  interface Routes {
    /** `chosen`: the vehicle that the user has just asked for. */
    LoadVehicle: { chosen: number } | undefined;
    SelectDevice: undefined;
    VerifAfterLogin: undefined;
    WelcomeScreen: undefined;
    GetStarted: { did: number; vid: number };
    AddSubordinate: { mappedVeh?: MappedVehicle } | undefined;
    /** `from` names the step that it follows; the user may then go on without a dealer. */
    AddDealer: { mappedVeh?: MappedVehicle; from?: string } | undefined;
    /** `revisit`: the user comes back to it, and only leaves it again. */
    FeatureHighlights: { revisit?: boolean } | undefined;

    // Pages of other rooms to which the first steps lead
    ElectOption: NewVehicle;
    SimActivation: Installation | undefined;
    NimboInstallation: Installation | undefined;
    WirelessInst: Installation | undefined;
    ObdInstallation: Installation | undefined;
    InstallationProcess: Installation | undefined;
    DeviceInstallation: Installation | undefined;
  }
}

definePages(
  {
    LoadVehicle,
    SelectDevice,
    VerifAfterLogin,
    WelcomeScreen,
    GetStarted,
    AddSubordinate,
    AddDealer,
    FeatureHighlights,
  },
  { GetStarted: record({ did: number, vid: number }) },
);
