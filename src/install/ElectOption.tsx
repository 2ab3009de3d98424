import { useLayoutEffect, useRef } from 'react';
import { useNavigation, useParams } from '../ui/navigation';

/** Whether a tracker comes into the new vehicle. Until the application can guide through that, none does. */
export function ElectOption() {
  const { replace } = useNavigation();
  const params = useParams<'ElectOption'>();
  const goOn = useRef(() => replace('AddVehicle', params));
  useLayoutEffect(() => goOn.current(), []);
  return null;
}
