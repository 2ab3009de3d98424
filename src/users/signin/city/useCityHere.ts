import { useEffect, useRef } from 'react';
import { NativeBL, showToast } from '../../../host';
import { usePhonePlace } from '../../../platform';
import { getLabel } from '../../../store/labels';

/** Finds out on demand in which city the phone is, or tells the user why that can't be. */
export function useCityHere(onCity: (name: string, state?: string) => void) {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const { isLooking, find } = usePhonePlace('city', {
    onFound: (place) =>
      NativeBL.getAddressForLatLng(place, ({ city, state }) => {
        if (!isOpen.current) return;
        if (city) onCity(city, state);
        else showToast(getLabel('NO_CITY_HERE'), true);
      }),
  });
  return { isLooking, look: find };
}
