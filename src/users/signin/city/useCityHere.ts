import { useEffect, useRef, useState } from 'react';
import { useEvents } from '../../../base/bus';
import { NativeBL, showToast } from '../../../host';
import { checkLocationServicePerm, showLMAlert } from '../../../platform';
import { unwatchPhone, watchPhone } from '../../../platform/phonePositions';
import { LM_STATUS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';

/** In a building a phone may look for its position without end; in ms. */
const PATIENCE = 15_000;

/**
 * Finds out on demand in which city the phone is, or tells the user why that can't be; what is still
 * asked ends with the component.
 */
export function useCityHere(onCity: (name: string, state?: string) => void) {
  const [isLooking, setLooking] = useState(false);
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => {
    if (!patience.current) return;
    clearTimeout(patience.current);
    patience.current = undefined;
    setLooking(false);
    unwatchPhone('city');
  };
  const giveUp = (reason: number) => {
    stop();
    showLMAlert(reason);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only at the end
  useEffect(() => stop, []);
  useEvents({
    USER_LOC: (position) => {
      if (!patience.current) return;
      if (typeof position === 'number') {
        // The lower states say that the search goes on.
        if (position >= LM_STATUS.PERM_DENIED) giveUp(position);
        return;
      }
      const { lat, lng } = position;
      NativeBL.getAddressForLatLng({ lat, lng }, ({ city, state }) => {
        if (city) onCity(city, state);
        else showToast(getLabel('NO_CITY_HERE'), true);
      });
      stop();
    },
  });
  const look = async () => {
    if (patience.current || !(await checkLocationServicePerm())) return;
    patience.current = setTimeout(() => giveUp(LM_STATUS.UNAVAILABLE), PATIENCE);
    setLooking(true);
    watchPhone('city');
  };
  return { isLooking, look };
}
