import { useEffect, useRef } from 'react';
import { useEvents } from '../../../base/bus';
import { EB, NativeBL, showToast } from '../../../host';
import { checkLocationServicePerm } from '../../../platform';
import { getLabel } from '../../../store/labels';

/** Finds out on demand in which city the phone is; what is still asked ends with the component. */
export function useCityHere(onCity: (name: string) => void): () => Promise<void> {
  const isAsking = useRef(false);
  const stop = () => {
    if (!isAsking.current) return;
    isAsking.current = false;
    EB.sendMessageToNative({ action: 'stopLocUpdates' });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only at the end
  useEffect(() => stop, []);
  useEvents({
    USER_LOC: (position) => {
      if (!isAsking.current || typeof position === 'number') return;
      const { lat, lng } = position;
      NativeBL.getAddressForLatLng({ lat, lng }, ({ city }) => {
        if (city) onCity(city);
        else showToast(getLabel('NO_CITY_HERE'), true);
      });
      stop();
    },
  });
  return async () => {
    if (!(await checkLocationServicePerm())) return;
    isAsking.current = true;
    EB.sendMessageToNative({ action: 'startLocUpdates' });
  };
}
