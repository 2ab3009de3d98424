import type { Values } from '../../store';
import type { BluetoothConnection } from '../bluetooth/BluetoothConnection';
import type {
  CAL_EVENTS,
  CalibrationEvent,
  CalibrationResult,
  RecordingType,
} from '../calibration';

/** What the boards need to know of a tracker; a row of `Device` will do. */
export type Tracker = Pick<Values<'Device'>, 'idx' | 'mac' | 'soc' | 'cyp' | 'fwv' | 'ofwv'>;

/** A short text, or what the phone says of a broken link. */
export type BoardError = string | Readonly<Record<string, unknown>>;

/** Without an error the operation has succeeded. It is called in any case, also without an answer. */
export type BoardCallback<T> = (error?: BoardError, result?: T) => void;

/**
 * How the link fares: (no error, true) once it is usable, (no error, false) when it is not or was lost,
 * (error, whether another attempt follows) on a failure. "disconnected" ends a wait: test for `true`.
 */
export type ConnectCallback = (error?: BoardError, state?: boolean | 'disconnected') => void;

/** The lock of the engine: "1" is locked; and how often it was switched. The board's own digits. */
export interface RelayState {
  rlys: string;
  /** The older board leaves it out of its answer to a change. */
  rlyc?: string;
}

/** How far the calibration of the lean angle is. */
export interface TiltProgress {
  currAngle: string;
  totalCounter: number;
  /** Angles taken before this one, and how many of the last ones in a row were good. */
  currCounter: number;
  validCount: number;
}

/** What a calibration of the engine tells; an error alone ends it. */
export type EngineCalibrationEvent =
  | Exclude<CalibrationEvent, [typeof CAL_EVENTS.READY, ...unknown[]]>
  | [
      event: typeof CAL_EVENTS.READY,
      /** First when it is known, then once more when the board has taken it or failed to. */
      result: CalibrationResult | string,
      error?: BoardError,
    ]
  | [error: BoardError];
export type EngineCalibrationCallback = (...event: EngineCalibrationEvent) => void;

/** What a line of a board says, by key. */
export type NewerRecord = Record<string, string[]>;
export type OlderRecord = Record<string, string | true>;

/** What every board can do. */
export interface BoardProtocols {
  readonly device: Tracker;
  /** The connection that all objects for this tracker share; `isConnected` says whether it is usable. */
  readonly btInstance: BluetoothConnection;

  connectBt(retry: boolean, callback: ConnectCallback): void;
  /** Closes the link and ends a wait for it. */
  disconnectBt(): void;
  /** "1" when the lean angle is calibrated. */
  getCalibration(callback: BoardCallback<string>): void;
  removeCalibration(callback: BoardCallback<string>): void;
  /** Progress, and at the end the flag, "1". */
  tiltCalib(callback: BoardCallback<TiltProgress | string>): void;
  /** 1 locks the engine, 0 unlocks it. An error with a state: it is so, but not saved on the board. */
  changeRelay(state: number | boolean, callback: BoardCallback<RelayState>): void;
  getRelaySettings(callback: BoardCallback<Required<RelayState>>): void;
  /** 1 is online; the older board says it as a text. */
  getDeviceState(callback: BoardCallback<{ dstate: number | string }>): void;
  /** The newer board answers "ONLINE" or "OFFLINE", the older one a record. */
  changeDeviceState(state: number, callback: BoardCallback<string | { dstate: string }>): void;
  initEngineCalibration(callback: EngineCalibrationCallback): void;
  setEngineRecordingType(type: RecordingType): void;
  stopEngineCalibration(): void;
  /** Sends a command at once, without waiting for an answer. */
  sendCommand(text: string): void;
  parseData(line: string): NewerRecord | OlderRecord;

  /** Looks for devices nearby; each comes as `BT_MESSAGE`. */
  startDiscovery(): void;
  cancelDiscovery(): void;
  isBluetoothOn(callback: (isOn: boolean) => void): void;
  requestBluetooth(): void;
  /** The name by which others see this phone. */
  getBluetoothAdapterName(callback: (name: string) => void): void;
  moveAndHighlightTethering(): void;
  getBluetoothTetheringStatus(callback: (isOn: boolean) => void): void;
  getBluetoothDiscoverableState(callback: (isVisible: boolean) => void): void;
  makeBluetoothDiscoverable(callback: (isVisible: boolean) => void): void;
  /** The phone forgets that it is paired with the tracker. */
  removeDeviceBonding(): void;
  isDeviceConnected(callback: (isConnected: boolean) => void): void;
}

/** What only the newer board can do. */
export interface NewerBoardProtocols {
  /** `connectBt` without the challenge. */
  connectDirectly(retry: boolean, callback: ConnectCallback): void;
  /** Has the board tell the engine by its digital input, or by the voltage. */
  checkAndUpdateIGNConf(useDigitalInput: boolean): void;
  sendCommandOnExtraChar(command: string, channel: string): void;
  subscribeExtra(channel: string): void;
  unsubscribeExtra(channel: string): void;
  /** The command that a line answers. */
  parseCmd(line: string): string | undefined;
  /** `bd_addr` when the tracker shares a phone's internet. */
  getTetheringInfo(callback: BoardCallback<NewerRecord>): void;
  /** A record for each device found (third argument), and at the end true with the board's line. */
  startNearbyScan(
    seconds: number,
    callback: (error?: BoardError, isDone?: true, found?: NewerRecord | string) => void,
  ): void;
  stopNearbyScan(callback: BoardCallback<NewerRecord>): void;
  /** Has the tracker use the internet of the phone with this address; called for each report. */
  pairDevice(address: string, callback: BoardCallback<NewerRecord>): void;
  unpairDevice(callback: BoardCallback<NewerRecord>): void;
}

/** A tracker's board; what only the newer one can do is to be looked for first. */
export type Board = BoardProtocols & Partial<NewerBoardProtocols>;
