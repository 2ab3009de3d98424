export {
  linksTracker,
  noticesFalls,
  takesFallSensitivity,
  takesScripts,
  tellsTethering,
  updatesItself,
} from './abilities';
export { Bluetooth, onBluetoothEvent } from './bluetooth';
export type { BluetoothEvents, BluetoothModule } from './bluetooth/types';
export { wayTo } from './connectivity/connectivity';
export { KeptSocket } from './connectivity/KeptSocket';
export { numberOf } from './connectivity/openSocket';
export { renewSockets } from './connectivity/sockets';
export type { FuelPrice, RideFigures, RideHistory, RideRecord, TimelineEntry } from './history';
export { Easel } from './history/Easel';
export { pngOf } from './history/pngOf';
export { MapView, RNMap } from './map';
export {
  EB,
  EventBus,
  Firebase,
  keepsBackups,
  NativeBL,
  RV,
} from './modules';
export { NativeModulesWrapper } from './NativeModulesWrapper';
export { NoticesView } from './notices/NoticesView';
export { holdNotices, keptFree, shownVictims, takeBackCallOf } from './notices/notices';
export { HostPanel } from './panel/HostPanel';
export { permissions } from './permissions/permissions';
export { onBackPress } from './phone/backPress';
export { page } from './phone/page';
export { platform } from './phone/platform';
export { type DayNote, phoneData } from './phoneData';
export { isPrecise } from './position/isPrecise';
export type { LocationState } from './position/locationStates';
export { ping } from './position/ping';
export { DayListView } from './rideList/DayListView';
export { soleRides } from './rideStore/soleRides';
export { uploadRides } from './rideStore/upload';
export { ToastView } from './toast/ToastView';
export { showToast } from './toast/toast';
export { today } from './today';
export type * from './types';
