import { Realm, type Row, type Values } from '../../../store';
import {
  dualAuthCountries,
  IAI_NIMBO_WISP_STEPS,
  REALM_KEY_VALUE_KEYS,
} from '../../../store/constants';
import { splitNumber } from '../../../store/constants/callingCodes';
import { currentUser, ownVehicles, selectedVehicle } from '../../../store/selected';
import {
  type FirstPage,
  fittingOf,
  hasPlug,
  isUnfinished,
  trackerOf,
  wayOf,
} from '../../../store/trackers';
import { pageOf } from '../../../ui/navigation';

export type Vehicle = Values<'Bikes'>;

type InstallationRoute = 'SimActivation' | FirstPage;

export type Step =
  | { to: 'verify number' }
  | { to: 'add vehicle' }
  | { to: 'choose vehicle' }
  | { to: 'resume installation'; vehicle: Vehicle; route: InstallationRoute }
  | { to: 'add contacts'; vehicle: Vehicle }
  | { to: 'take tour'; vehicle: Vehicle }
  | { to: 'enter'; vehicle: Vehicle };

/** The page on which the installation of the vehicle's tracker goes on, if it is half done. */
export function installationRoute(vehicle: Vehicle): InstallationRoute | undefined {
  const route = unfinishedRoute(vehicle);
  return route && pageOf(route) ? route : undefined;
}

function unfinishedRoute(vehicle: Vehicle): InstallationRoute | undefined {
  const device = Realm.objectForPrimaryKey('Device', vehicle.did);
  if (!vehicle.did || device?.clbd || vehicle.clbdByCrm) return undefined;
  const step = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vehicle.idx));
  const fitting = fittingOf(vehicle);
  if (!isUnfinished(step, fitting)) return undefined;
  return step === IAI_NIMBO_WISP_STEPS.ACTIVATION ? 'SimActivation' : wayOf(fitting)?.first;
}

/** A tracker that is wired to the ignition can tell of a fall, so somebody must be there to hear it. */
export function needsEmergencyContacts(vehicleId: number): boolean {
  const vehicle = Realm.objectForPrimaryKey('Bikes', vehicleId);
  if (!vehicle?.did || !trackerOf(vehicle).feelsFalls) return false;
  const harness = Realm.objects('Device').filtered('vid == $0', vehicleId).at(0)?.wiredConf;
  if (!harness || hasPlug(harness)) return false;
  return Realm.objects('EmergencyContact').filtered('vid == $0', vehicleId).length === 0;
}

/** Numbers are verified only in some countries; one without a known calling code counts as Indian. */
const needsMobileVerification = ({ mbv, cmob }: Row<'User'>): boolean =>
  !mbv && dualAuthCountries.includes(splitNumber(cmob).country.ctrc);

/**
 * All that a signed-in user passes with a vehicle on the way to the main pages, in this order; the
 * last step is to enter them. Without a vehicle the way ends where one is found.
 */
function stepsWith(vehicle: Vehicle | undefined, user: Row<'User'>): Step[] {
  const steps: Step[] = needsMobileVerification(user) ? [{ to: 'verify number' }] : [];
  if (!vehicle) {
    return [...steps, { to: ownVehicles().length ? 'choose vehicle' : 'add vehicle' }];
  }
  const route = installationRoute(vehicle);
  if (route) steps.push({ to: 'resume installation', vehicle, route });
  if (needsEmergencyContacts(vehicle.idx)) steps.push({ to: 'add contacts', vehicle });
  if (Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG)) {
    steps.push({ to: 'take tour', vehicle });
  }
  return [...steps, { to: 'enter', vehicle }];
}

/**
 * What a signed-in user has to do next. An only vehicle is taken without a question, public transport
 * only when the user has just `chosen` it.
 */
export function nextStep(user: Row<'User'>, chosen?: number): Step {
  const vehicles = ownVehicles();
  const selected =
    Realm.objectForPrimaryKey('Bikes', chosen) ?? vehicles.find(({ idx }) => idx === user.selVeh);
  const vehicle = selected ?? (vehicles.length === 1 ? vehicles.at(0) : undefined);
  return stepsWith(vehicle?.toJSON(), user)[0]!;
}

/** What still stands between a signed-in user and the main pages; above 0 something does. */
export const SETUP_STAGE = {
  READY: -1,
  SETTINGS_MISSING: 1,
  VEHICLE_UNFINISHED: 2,
  VEHICLE_NOT_CHOSEN: 3,
} as const;
type SetupStage = (typeof SETUP_STAGE)[keyof typeof SETUP_STAGE];

/** How far the signed-in user has come; whoever chooses between set-up and main pages asks here. */
export function setupStage(): SetupStage {
  const user = currentUser();
  if (!user || !Realm.objectForPrimaryKey('UserSettings', user.idx)) {
    return SETUP_STAGE.SETTINGS_MISSING;
  }
  if (!user.selVeh || user.selVeh < 0) return SETUP_STAGE.VEHICLE_NOT_CHOSEN;
  // An installation can be taken up again from the main pages, too.
  const next = stepsWith(selectedVehicle()?.toJSON(), user).find(
    ({ to }) => to !== 'resume installation',
  );
  return next?.to === 'enter' ? SETUP_STAGE.READY : SETUP_STAGE.VEHICLE_UNFINISHED;
}
