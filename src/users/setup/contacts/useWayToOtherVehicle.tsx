import { useEffect, useState } from 'react';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { Realm } from '../../../store';
import { currentUser, ownVehicles, vehicleBefore } from '../../../store/selected';
import { BackButton, useNavigation } from '../../../ui/navigation';
import { useBackKey } from '../../../ui/overlay';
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
 * would lead here as well, or else to the choice. With a single vehicle there is no way back, and the
 * answer is false.
 */
export function useWayToOtherVehicle(vid: number, goOn: () => void): boolean {
  const { setOptions } = useNavigation();
  const [{ fallback, hasWay }] = useState(() => {
    const before = vehicleBefore();
    const free = before && !needsEmergencyContacts(before.idx) ? before : undefined;
    return { fallback: free, hasWay: !!free || ownVehicles().some(({ idx }) => idx !== vid) };
  });
  const leave = () => {
    if (fallback?.isValid()) {
      EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, fallback, 'SelectDevice', null, goOn);
      return;
    }
    unselect();
    goOn();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is so from the start or never
  useEffect(() => {
    if (hasWay) setOptions({ headerLeft: () => <BackButton onPress={leave} /> });
  }, []);
  useBackKey(() => {
    leave();
    return true;
  }, hasWay);
  return hasWay;
}
