export { EventEmitter } from './EventEmitter';
export { EVENT_TYPES, type EventName, type EventType } from './events';
export { type EventTable, listen } from './listen';
export type { EventPayloads, PayloadOf } from './payloads';
export type {
  AppVersionNotice,
  DynamicDataMessage,
  SocketMessage,
  StaticDataBundle,
  SyncRecord,
} from './payloads/linkPayloads';
export type * from './payloads/records';
export type {
  InfoBar,
  LinkRecord,
  RouteParams,
  VehicleSelectionSource,
} from './payloads/shellPayloads';
export type {
  ComputedRealtimeData,
  PhoneLocation,
  VehicleMarkerChange,
} from './payloads/vehiclePayloads';
export { useEvents } from './useEvents';
