import { definePages } from '../ui/navigation';
import { AddVehicle } from './edit/AddVehicle';
import type { Opening } from './edit/rules';
import { Garage } from './garage/Garage';
import { VehSettings } from './garage/VehSettings';
import { VehicleProfile } from './profile/VehicleProfile';

declare module '../ui/navigation/routes' {
  interface Routes {
    /** Adds a vehicle, or changes the one that it is given. */
    AddVehicle: Opening | undefined;
    /** A vehicle's profile, by the vehicle's id. */
    EditVehicle: { selVeh: number | string };
    Garage: undefined;
    VehSettings: undefined;
  }
}

definePages({ AddVehicle, EditVehicle: VehicleProfile, Garage, VehSettings });
