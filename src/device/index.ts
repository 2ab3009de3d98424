/** The front door of the link to the tracker. */
import './connect';
import './routes';

export { BluetoothNetwork } from './BluetoothNetwork';
export { BT_ACTIONS } from './bluetooth/actions';
export type { BluetoothConnection } from './bluetooth/BluetoothConnection';
export { BOARD_ERRORS } from './boards/errors';
export { getProtocols } from './boards/getProtocols';
export { PCB3Protocols } from './boards/PCB3Protocols';
export { PCB4Protocols } from './boards/PCB4Protocols';
export { reasonOf } from './boards/reasonOf';
export type { Board, BoardError } from './boards/types';
export * as engineCalib from './calibration';
export { CAL_EVENTS, ENGINE_STATES, LIST_SIZE_FOR_STDDEV, RECORDING_TYPES } from './calibration';
export { type LinkState, stateAfter } from './link/useLink';
export { showDeviceSleepModal } from './relay/deviceSleep';
export { EngineLocks } from './relay/EngineLocks';
export { openRelayEnableModal, openRelayModal, showCongratulationsModal } from './relay/modals';
export { Relay } from './relay/Relay';
export * as engineGuide from './tiles/engine';
