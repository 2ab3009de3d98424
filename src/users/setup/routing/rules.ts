import { Realm, type Row, type Values } from '../../../store';
import {
  HARNESS_TYPE,
  HW_TYPE,
  IAI_OLD_STEPS,
  LAST_NIMBO_WISP_IAI_STEP,
  REALM_KEY_VALUE_KEYS,
  vehConventions,
} from '../../../store/constants';
import { needsEmergencyContacts, needsMobileVerification } from '../../account';

export type Vehicle = Values<'Bikes'>;
type Device = Pick<Row<'Device'>, 'wiredConf' | 'clbd'>;

export type InstallationRoute =
  | 'NimboInstallation'
  | 'WirelessInst'
  | 'SimActivation'
  | 'ObdInstallation'
  | 'InstallationProcess'
  | 'DeviceInstallation';

export type Step =
  | { to: 'verify number' }
  | { to: 'add vehicle' }
  | { to: 'choose vehicle' }
  | { to: 'resume installation'; vehicle: Vehicle; route: InstallationRoute }
  | { to: 'add contacts'; vehicle: Vehicle }
  | { to: 'take tour'; vehicle: Vehicle }
  | { to: 'enter'; vehicle: Vehicle };

const isWired = ({ hwtyp }: Vehicle) => (hwtyp || HW_TYPE.TARVO_WIRED) === HW_TYPE.TARVO_WIRED;
const isObd = (device?: Device) => device?.wiredConf === HARNESS_TYPE.OBD;
const hasFourWires = (device?: Device) => (device?.wiredConf ?? 0) >= HARNESS_TYPE.FOUR_WIRED;

/** The last step at which an installation can be taken up again. */
function lastInstallationStep(vehicle: Vehicle, device?: Device): number {
  if (!isWired(vehicle)) return LAST_NIMBO_WISP_IAI_STEP;
  if (hasFourWires(device)) return IAI_OLD_STEPS.MOUNT_DEV;
  if (isObd(device)) return IAI_OLD_STEPS.CONN_WIRES;
  return vehicle.typ === vehConventions.bike ? IAI_OLD_STEPS.ANG_CALIB : IAI_OLD_STEPS.ENG_CALIB;
}

/** The page on which the installation of the vehicle's tracker goes on, if it is half done. */
function installationRoute(vehicle: Vehicle): InstallationRoute | undefined {
  const device = vehicle.did ? Realm.objectForPrimaryKey('Device', vehicle.did) : undefined;
  if (!vehicle.did || device?.clbd || vehicle.clbdByCrm) return undefined;
  const step = Realm.getValueFromKeyValue<number>(`CURRENT_INST_STEP_${vehicle.idx}`) ?? 0;
  if (step <= 0 || step > lastInstallationStep(vehicle, device)) return undefined;
  if (vehicle.hwtyp === HW_TYPE.TARVO_NIMBO) return 'NimboInstallation';
  if (vehicle.hwtyp === HW_TYPE.TARVO_WIRELESS) return 'WirelessInst';
  if (step === 1) return 'SimActivation';
  if (isObd(device)) return 'ObdInstallation';
  return hasFourWires(device) ? 'InstallationProcess' : 'DeviceInstallation';
}

/** What a signed-in user has to do next on the way to the main pages. */
export function nextStep(user: Row<'User'>): Step {
  if (needsMobileVerification(user)) return { to: 'verify number' };

  const vehicles = Realm.objects('Bikes').filtered('typ != $0', vehConventions.publicTransport);
  const [selected] = vehicles.filtered('idx == $0', user.selVeh ?? 0).toJSON();
  const vehicle = selected ?? (vehicles.length === 1 ? vehicles.toJSON()[0] : undefined);
  if (!vehicle) return { to: vehicles.length ? 'choose vehicle' : 'add vehicle' };

  const route = installationRoute(vehicle);
  if (route) return { to: 'resume installation', vehicle, route };
  if (needsEmergencyContacts(vehicle.idx)) return { to: 'add contacts', vehicle };
  const isTourDue = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG);
  return { to: isTourDue ? 'take tour' : 'enter', vehicle };
}

/** The vehicles to choose from: those with a tracker first; public transport only with one. */
export function vehiclesToChoose(): Vehicle[] {
  const vehicles = Realm.objects('Bikes');
  return [
    ...vehicles.filtered('did != null'),
    ...vehicles.filtered('did == null && typ != $0', vehConventions.publicTransport),
  ];
}
