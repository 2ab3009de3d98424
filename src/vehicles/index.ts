/** The front door of the user's vehicles and their trackers. */
import './connect';
import './labels';

export { Devices } from './Devices';
export { GradientRectangle } from './look/GradientRectangle';
export { MarkerSelector } from './look/MarkerSelector';
export { ExtendedTopTriangle } from './look/PhotoPin';
export { VehiclePicture } from './look/VehiclePicture';
export { helpVehicles, type ParkingBreach, type VehicleNeeds } from './needs';
export { openSelVehPopup } from './picker';
export { type SheetConfig, showBottomSheet } from './sheet';
export { Vehicles } from './Vehicles';
