import { useState } from 'react';
import { useEvents, type VehiclePing } from '../../base/bus';
import { RDH } from '../../base/services';
import { selectedVehicle } from '../../store/selected';

const isPlaced = (ping?: Partial<VehiclePing>): boolean => !!ping?.lat && !!ping.lng;

/** Whether a position of the selected vehicle is known; one that is found is not lost again. */
export function useFix(): boolean {
  const [vid] = useState(() => selectedVehicle()?.idx ?? 0);
  const isKnown = () =>
    isPlaced(RDH.lastSeenMap[vid]) || isPlaced(RDH.computedDataMap[vid]?.ride.latestEvt);
  const [isFixed, setFixed] = useState(isKnown);
  useEvents({
    LAST_SEEN: () => isKnown() && setFixed(true),
    RT_RIDE_DETAILS: (ping) =>
      (isKnown() || (ping.vid === vid && isPlaced(ping))) && setFixed(true),
  });
  return isFixed;
}
