import { CL } from '../../../base/services';
import { getLabel, type Values } from '../../../store';
import { PRODUCTS } from '../../../store/constants';
import { openPage } from '../../../ui/navigation';
import { BraskInstall } from '../../../ui/pictures';
import { Devices, OfferCard } from '../../../vehicles';

export const lacksTracker = ({ prod, did }: Values<'Bikes'>): boolean =>
  prod !== PRODUCTS.TarvoHW || !did;

/** Begins with the code on the tracker's box; what explains the rest comes meanwhile. */
export function activateTracker(vehicle: Values<'Bikes'>): void {
  Devices.instance.getInstallationResources(vehicle);
  openPage('ScanActivationCode');
}

/** Offers to fit a tracker to a vehicle that has none. */
export function InstallDeviceCard({ vehicle }: { vehicle: Values<'Bikes'> }) {
  if (!lacksTracker(vehicle)) return null;
  const start = () => {
    CL.logCustom(CL.analyticsEvents.button_click.homeCard_install);
    activateTracker(vehicle);
  };
  return (
    <OfferCard
      picture={<BraskInstall />}
      title={getLabel('INSTALL_GPS_NOW')}
      text={getLabel('SECURE_VEHICLE_INSTALL')}
      onPress={start}
    />
  );
}
