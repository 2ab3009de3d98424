import { number, record } from '../../../base/shapes';
import type { Values } from '../../../store';
import { definePages } from '../../../ui/navigation';
import { OneDayRides } from './OneDayRides';
import { RidesCommon } from './RidesCommon';
import { UnSyncedRides } from './UnSyncedRides';

declare module '../../../ui/navigation/routes' {
  interface Routes {
    /** `isAO`: the rides that the phone records. */
    Rides: { isAO?: boolean } | undefined;
    DemoRides: { isAO?: boolean } | undefined;
    /** The rides of a day, which is named by its first second. */
    OneDayRides: { vid: number; sdt: number; isAO?: boolean };
    UnSyncedRides: undefined;
    /** A day, or a part of it until `edt`; times in epoch seconds. */
    RideLog: {
      vid: number;
      sdt: number;
      edt?: number;
      /** A ride that the phone has recorded, and whether that was without an account's knowledge. */
      rid?: number;
      isOffline?: boolean;
      isSplitRide?: boolean;
      /** Called with true when the page closes. */
      backPressed?: (canOpen: boolean) => void;
      rideAbsent?: boolean;
      drivingEvents?: Values<'DrivingEvents'>[];
    };
  }
}

definePages(
  { Rides: RidesCommon, DemoRides: RidesCommon, OneDayRides, UnSyncedRides },
  { OneDayRides: record({ vid: number, sdt: number }) },
);
