/*
 * Joins the payload tables of the themes into one type and offers it by event name and by event
 * string, so that the bus can check arguments at compile time.
 */
import type { EVENT_TYPES, EventName, EventType } from '../events';
import type { DevicePayloads } from './devicePayloads';
import type { LinkPayloads } from './linkPayloads';
import type { RidePayloads } from './ridePayloads';
import type { SafetyPayloads } from './safetyPayloads';
import type { ShellPayloads } from './shellPayloads';
import type { SupportPayloads } from './supportPayloads';
import type { UserPayloads } from './userPayloads';
import type { VehiclePayloads } from './vehiclePayloads';

type ListedPayloads = LinkPayloads &
  ShellPayloads &
  UserPayloads &
  VehiclePayloads &
  RidePayloads &
  DevicePayloads &
  SafetyPayloads &
  SupportPayloads;

/** What each event hands to its listeners; an event that no theme lists carries nothing. */
export type EventPayloads = {
  /**
   * The tuples become rest parameters: with `[]`, `emitEvent` accepts nothing after the event.
   */
  [Name in EventName]: Name extends keyof ListedPayloads ? ListedPayloads[Name] : [];
};

/**
 * Callers pass the value from `EVENT_TYPES`, not its name, so the keys are turned into those
 * values.
 */
type PayloadsByType = {
  [Name in EventName as (typeof EVENT_TYPES)[Name]]: EventPayloads[Name];
};
export type PayloadOf<Type extends EventType> = PayloadsByType[Type];
