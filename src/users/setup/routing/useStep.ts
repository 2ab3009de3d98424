import { useState } from 'react';
import { useEvents } from '../../../base/bus';
import { currentUser } from '../../../store/selected';
import { useNavigation, useReturn } from '../../../ui/navigation';
import { nextStep, type Step } from './rules';

/** Whether the first steps lead here, for this vehicle if the step is about one. */
function isDue(to: Step['to'], vid?: number): boolean {
  const user = currentUser();
  const step = user && nextStep(user, vid);
  return step?.to === to && (!vid || ('vehicle' in step && step.vehicle.idx === vid));
}

/**
 * Leaves a page of the first steps as soon as what it asks for is done: on another phone, or by a
 * request whose answer never came. A page that was opened for another reason stays.
 */
export function useStep(to: Step['to'], vid?: number): void {
  const { has, isFocused, reset } = useNavigation();
  const [isStep] = useState(() => has('LoadVehicle') && isDue(to, vid));
  const leaveWhenDone = () => {
    if (isStep && isFocused() && currentUser() && !isDue(to, vid)) reset('LoadVehicle');
  };
  useEvents({ STATIC_DATA_FETCHED: leaveWhenDone });
  useReturn(leaveWhenDone);
}
