/*
 * Connects the names of the vehicle pages with their components and declares the parameters each
 * is opened with. A page's name has to be the same in `Routes` and in `definePages`.
 */
import { number, record } from '../base/shapes';
import { definePages } from '../ui/navigation';
import { AddVehicle } from './edit/AddVehicle';
import type { Opening } from './edit/rules';
import { Garage } from './garage/Garage';
import { VehSettings } from './garage/VehSettings';
import { ActivationPending } from './notices/ActivationPending';
import { WhatsNew } from './notices/WhatsNew';
import { VehicleProfile } from './profile/VehicleProfile';

/**
 * Merged into the shared `Routes` interface; `undefined` marks a page that takes no parameters.
 */
declare module '../ui/navigation/routes' {
  interface Routes {
    ActivationPending: undefined;
    /** Adds a vehicle, or changes the one that it is given. */
    AddVehicle: Opening | undefined;
    /** A vehicle's profile, by the vehicle's id. */
    EditVehicle: { selVeh: number | string };
    Garage: undefined;
    VehSettings: undefined;
    WhatsNew: undefined;
  }
}

// `EditVehicle` is the one page passed with a shape for its parameters, and its component has a
// different name.
definePages(
  {
    ActivationPending,
    AddVehicle,
    EditVehicle: VehicleProfile,
    Garage,
    VehSettings,
    WhatsNew,
  },
  { EditVehicle: record({ selVeh: number }) },
);
