import { anything } from '../base/shapes';
import type { Values } from '../store';
import { definePages } from '../ui/navigation';
import { AddGeofence } from './fences/AddGeofence';
import { Geofencing } from './fences/Geofencing';
import { AddSafeParking } from './parking/AddSafeParking';
import { SafeParking } from './parking/SafeParking';
import { ScheduledSafeParking } from './parking/ScheduledSafeParking';
import { CustomAlerts } from './speed/CustomAlerts';
import { SpeedAlertInput } from './speed/SpeedAlertInput';
import { SpeedAlerts } from './speed/SpeedAlerts';
import type { SpeedAlert } from './triggers/customAlert';
import type { SafeParkingRow } from './triggers/rows';

declare module '../ui/navigation/routes' {
  interface Routes {
    CustomAlerts: undefined;
    SpeedAlerts: undefined;
    /** Sets up a speed alert, or changes the one that it is given. */
    SpeedAlertInput: { alert?: SpeedAlert };
    Geofencing: undefined;
    /** Draws a geofence, or changes the one that it is given. */
    AddGeofence: { geofence?: Values<'Triggers'> } | undefined;
    SafeParking: undefined;
    /** `animate`: a schedule has just been saved. */
    ScheduledSafeParking: { animate?: boolean } | undefined;
    /** Sets up a schedule, or changes the one that it is given. */
    AddSafeParking: { safeParkObj?: SafeParkingRow } | undefined;
  }
}

definePages(
  {
    AddGeofence,
    AddSafeParking,
    CustomAlerts,
    Geofencing,
    SafeParking,
    ScheduledSafeParking,
    SpeedAlertInput,
    SpeedAlerts,
  },
  { SpeedAlertInput: anything },
);
