import { EB } from '../../../host';
import { watchPhoneFor } from '../../../platform/phonePositions';
import { Realm } from '../../../store';
import { FALL_FEATURE_PREF, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { selectedVehicle } from '../../../store/selected';

/** The user wants the phone to notice falls. */
export const wantsFallDetection = (): boolean =>
  Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.FALL_PREF) === FALL_FEATURE_PREF.ON;

/** The vehicle that the phone was told of last. */
let told: number | undefined;

/** Has the phone watch for falls with a vehicle, whose contacts it then calls. */
export function watchForFalls(vid: number): void {
  told = vid;
  EB.sendMessage({ action: 'startFd', data: { vid } });
  watchPhoneFor('falls');
}

/** The phone was told to stop, though its user stays. */
export function watchOn(): void {
  const vid = selectedVehicle()?.idx;
  if (vid !== undefined && wantsFallDetection()) watchForFalls(vid);
}

/** The selected vehicle, if there is somebody to call after a fall with it. */
function callableVehicle(): number | undefined {
  const vid = selectedVehicle()?.idx;
  const contacts = Realm.objects('EmergencyContact').filtered('vid == $0', vid ?? 0);
  return contacts.length ? vid : undefined;
}

/**
 * Tells the phone of each other vehicle that is selected, until the returned function is called: it would
 * go on to call the contacts of the one before. Those are still better than nobody.
 */
export function followSelectedForFalls(): () => void {
  // The phone has gone on watching while the application was closed.
  told = callableVehicle();
  return Realm.onCommit((tables) => {
    if (!['User', 'Bikes', 'EmergencyContact'].some((table) => tables.has(table))) return;
    const vid = callableVehicle();
    if (vid !== undefined && vid !== told && wantsFallDetection()) watchForFalls(vid);
  });
}
