/** The front door of the user's vehicles and their trackers. */
import './connect';
import './routes';

export { type SheetConfig, showBottomSheet } from '../ui/sheet';
export { Devices } from './Devices';
export { GradientRectangle } from './look/GradientRectangle';
export { getMarkerAsset, getSelectedVehIcStyle } from './look/liveLook';
export { chosenColor } from './look/look';
export { MarkerSelector } from './look/MarkerSelector';
export { ExtendedTopTriangle } from './look/PhotoPin';
export { VehiclePicture } from './look/VehiclePicture';
export { type ParkingBreach, vehicleNeeds } from './needs';
export { openSelVehPopup } from './picker';
export { closedHeight } from './switcher/measures';
export { VehicleSwitcher } from './switcher/VehicleSwitcher';
export { Vehicles } from './Vehicles';
export { photoOf } from './vehicle/photo';
