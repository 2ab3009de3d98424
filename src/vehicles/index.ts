/** The front door of the user's vehicles and their trackers. */
import './connect';
import './routes';

export { Devices } from './Devices';
export { EmergencyContacts } from './EmergencyContacts';
export { NamePicker } from './edit/NamePicker';
export type { Model, Named } from './edit/rules';
export { useModels } from './edit/useModels';
export { GarageVehicle } from './garage/GarageVehicle';
export type { Tutorial, Tutorials } from './installation/api';
export { type Connected, connectTracker } from './installation/mapDevice';
export { GradientRectangle } from './look/GradientRectangle';
export { getMarkerAsset, getSelectedVehIcStyle, stateNow } from './look/look';
export { MarkerSelector } from './look/MarkerSelector';
export { ExtendedTopTriangle } from './look/PhotoPin';
export { photoPinOf } from './look/photo';
export { VehiclePicture } from './look/VehiclePicture';
export { type ParkingBreach, vehicleNeeds } from './needs';
export { OfferCard } from './offers/OfferCard';
export { openSelVehPopup } from './picker';
export { ActivateSIMCard, lacksSim } from './plans/ActivateSIMCard';
export { DataplanCard } from './plans/DataplanCard';
export { type DuePlan, daysUntil } from './plans/rules';
export { changeOver, replaceSelected } from './selection';
export { closedHeight } from './switcher/measures';
export { VehicleSwitcher } from './switcher/VehicleSwitcher';
export { Vehicles } from './Vehicles';
