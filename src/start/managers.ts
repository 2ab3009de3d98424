import { BluetoothNetwork, EngineLocks } from '../device';
import { Documents, Insurance } from '../documents';
import { Debug } from '../log';
import { WSManager } from '../net/connectivity';
import { DynamicData, OfflineData, StaticData } from '../net/dispatch';
import { DailyRide, Rides, TimelineHelper } from '../rides';
import { Emergency } from '../safety';
import { Backup } from '../shell';
import { Fuel, Stats } from '../stats';
import { RealmWrapper } from '../store';
import { DealerCustomer, Notifications, Ratings } from '../support';
import { Common, Sessions, Users } from '../users';
import { Devices, EmergencyContacts, Vehicles } from '../vehicles';

interface Startable {
  startInstance(): unknown;
  readonly instance?: object & { deinit?(): void };
}

/**
 * The managers of a signed-in user in the order of their start, which counts: each may use those
 * before it.
 */
const MANAGERS: readonly Startable[] = [
  Common,
  RealmWrapper,
  Fuel,
  BluetoothNetwork,
  TimelineHelper,
  DailyRide,
  Rides,
  Users,
  Stats,
  Devices,
  EngineLocks,
  Vehicles,
  Sessions,
  OfflineData,
  Notifications,
  WSManager,
  StaticData,
  DynamicData,
  EmergencyContacts,
  Emergency,
  Ratings,
  Backup,
  DealerCustomer,
  Documents,
  Debug,
  Insurance,
];

export const startManagers = (): void => {
  for (const manager of MANAGERS) manager.startInstance();
};

/** Nothing that still comes for a user who has left is taken in. */
export const stopManagers = (): void => {
  for (const manager of MANAGERS) manager.instance?.deinit?.();
};
