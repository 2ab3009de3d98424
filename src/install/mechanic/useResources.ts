import { useEffect, useState } from 'react';
import { selectedVehicle } from '../../store/selected';
import { Devices } from '../../vehicles';

const known = () => ({
  video: Devices.instance.getInstallationVideoLink(),
  manual: Devices.instance.getUserManualLink(),
});

/** What explains the tracker in the selected vehicle to a mechanic, as soon as it is known. */
export function useResources() {
  const [resources, setResources] = useState(known);
  useEffect(() => {
    const vehicle = selectedVehicle()?.toJSON();
    Devices.instance.getInstallationResources(vehicle).then(() => setResources(known()));
  }, []);
  return resources;
}
