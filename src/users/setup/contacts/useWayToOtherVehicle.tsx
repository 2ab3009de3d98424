import { useEffect } from 'react';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { Realm } from '../../../store';
import { currentUser, ownVehicles, vehicleBefore } from '../../../store/selected';
import { BackButton, useNavigation } from '../../../ui/navigation';
import { onBackKey } from '../../../ui/overlay';
import { needsEmergencyContacts } from '../routing/rules';

/** Gives the selection up, so that the user is asked for a vehicle again. */
function unselect(): void {
  const user = currentUser();
  Realm.write(() => {
    if (user) user.selVeh = null;
  });
}

/**
 * Who has chosen a vehicle may go back in place of naming people for it: to the one before, unless that
 * would lead here as well, or else to the choice. With a single vehicle there is no way back.
 */
export function useWayToOtherVehicle(vid: number, goOn: () => void): void {
  const { setOptions, isFocused } = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is so from the start or never
  useEffect(() => {
    const before = vehicleBefore();
    const fallback = before && !needsEmergencyContacts(before.idx) ? before : undefined;
    if (!fallback && !ownVehicles().some(({ idx }) => idx !== vid)) return undefined;
    const leave = () => {
      if (fallback?.isValid()) {
        EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, fallback, 'SelectDevice', null, goOn);
        return;
      }
      unselect();
      goOn();
    };
    setOptions({ headerLeft: () => <BackButton onPress={leave} /> });
    return onBackKey(() => {
      if (!isFocused()) return false;
      leave();
      return true;
    });
  }, []);
}
