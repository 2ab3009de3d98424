import { Stack, type StackTable } from '../../ui/navigation';

/** The pages on which a tracker is installed: of a first vehicle here, of later ones over the tabs. */
export const INSTALLATION = {
  SimActivation: { label: 'SIM_ACT' },
  ElectOption: {},
  InAppVideo: {},
  DeviceInstallation: {},
  ScanActivationCode: {},
  ConnectWires: {},
  MountDevice: {},
  UploadDevImage: {},
  BluetoothConnection: {},
  WirelessInst: {},
  NimboInstallation: {},
  NimboMechanic: {},
  NimboSubscription: {},
  EngineCalib: {},
  AngleCalib: {},
  ScheduleInstallation: {},
  DeviceInstalled: {},
  FixGps: {},
  InstallationProcess: {},
  ObdInstallation: {},
  InstallWithMech: {},
  UploadImage: {},
} satisfies StackTable;

/** What a signed-in user passes before the main pages; it opens on the one that finds the next step. */
export const INTERMEDIATE: StackTable = {
  LoadVehicle: {},
  AddVehicle: {},
  WelcomeScreen: {},
  SelectDevice: {},
  GetStarted: { label: 'EMERG_CONT' },
  VerifAfterLogin: {},
  AddDealer: { label: 'ADD_DEALER' },
  AddSubordinate: { label: 'ADD_REFCODE' },
  Profile: { label: 'PROFILE_SETTINGS_HEADER' },
  EditProfile: { label: 'PERSONAL_DETAILS' },
  EditHealthInsurance: { label: 'HEALTH_INS' },
  InitCarousel: {},
  WebWindow: {},
  FeatureHighlights: {},
  ...INSTALLATION,
};

export const Intermediate = () => <Stack table={INTERMEDIATE} />;
