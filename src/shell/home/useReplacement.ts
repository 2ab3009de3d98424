import { useEffect } from 'react';
import { listen } from '../../base/bus';
import { currentUser, selectedVehicle } from '../../store/selected';
import { container, useNavigation } from '../../ui/navigation';
import { covered } from '../../ui/overlay/covered';
import { replaceSelected, vehicleNeeds } from '../../vehicles';

/** Has another vehicle selected once the selected one has gone, though never under a call for help. */
export function useReplacement(isGone: boolean): void {
  const { reset } = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page's navigation does not change
  useEffect(() => {
    if (!isGone) return undefined;
    const replace = () => {
      if (selectedVehicle() || !currentUser() || vehicleNeeds.get('isInEmergency')?.()) return;
      replaceSelected(() => reset('Bike'));
    };
    replace();
    // Whoever needs help returns from a page, to whichever lies below, or from the seconds before the call.
    const stops = [
      container.addListener('state', replace),
      covered.subscribe(replace),
      listen({ SET_SOS_BTN_STATE: replace }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [isGone]);
}
