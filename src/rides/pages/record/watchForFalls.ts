import { EB } from '../../../host';
import { watchPhoneFor } from '../../../platform/phonePositions';
import { Realm } from '../../../store';
import { FALL_FEATURE_PREF, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { selectedVehicle } from '../../../store/selected';

/** The user wants the phone to notice falls. */
export const wantsFallDetection = (): boolean =>
  Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.FALL_PREF) === FALL_FEATURE_PREF.ON;

/** Has the phone watch for falls with a vehicle. */
export function watchForFalls(vid: number): void {
  EB.sendMessage({ action: 'startFd', data: { vid } });
  watchPhoneFor('falls');
}

/** The phone was told to stop, though its user stays. */
export function watchOn(): void {
  const vid = selectedVehicle()?.idx;
  if (vid !== undefined && wantsFallDetection()) watchForFalls(vid);
}
