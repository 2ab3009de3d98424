import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { useNavigation } from '../ui/navigation';

/**
 * Ends a step: what comes next is decided anew. Some steps also belong to the main pages; from there
 * the first steps take over.
 */
export function useGoOn(from: string) {
  const { has, reset } = useNavigation();
  return () => {
    if (has('LoadVehicle')) reset('LoadVehicle');
    else EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, from);
  };
}
