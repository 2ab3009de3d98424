import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { platform } from '../../host';
import { androidAskLocPermission } from '../../platform';
import { deviceKey, Realm } from '../../store';
import { getbtAddrFromMac } from '../../store/trackers';
import { BT_ACTIONS } from '../bluetooth/actions';
import type { BluetoothConnection } from '../bluetooth/BluetoothConnection';
import { connectionTo } from '../bluetooth/BluetoothTransport';
import {
  CAL_EVENTS,
  type CalibrationEvent,
  type CalibrationResult,
  driver,
  RECORDING_TYPES,
  type RecordingType,
  type Sample,
} from '../calibration';
import { isTimely } from '../isTimely';
import { BOARD_ERRORS, isFinal } from './errors';
import { openLink } from './openLink';
import type {
  BoardCallback,
  BoardError,
  ConnectCallback,
  EngineCalibrationCallback,
  TiltProgress,
  Tracker,
} from './types';

/** Chips that are reached over Bluetooth Low Energy; the others have a serial link. */
const bleSupported: readonly unknown[] = [3];

const RETRY_AFTER = 1000;
const RETRIES = 2;
/** Between two readings, in ms. */
const PAUSE = 1000;
/** After so long without a reading of the voltage the board is asked again, in ms. */
export const READING = 3000;

const ANGLES = 10;
/** So many angles in a row have to be good, and below this to be so. */
const GOOD_ANGLES = 5;
const UPRIGHT = 2;

const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE));

/** How an attempt at the link has ended: not each one that opens it makes it usable. */
export type Outcome = 'usable' | 'closed' | 'unconfirmed';

/** Tells the outcome of an operation to whoever has asked for it. */
export function answer<T>(outcome: Promise<T>, callback?: BoardCallback<T>): void {
  outcome.then(
    (result) => callback?.(undefined, result),
    (error: BoardError) => callback?.(error),
  );
}

/** Whose calibration of the engine runs: a phone has one at a time. */
let calibrating: CommonProtocols | undefined;

/** What both boards have in common. Each adds its own language. */
export abstract class CommonProtocols {
  readonly device: Tracker;
  readonly btInstance: BluetoothConnection;
  connectCounter = 0;
  connectTimeout?: ReturnType<typeof setTimeout>;
  /** Ends the wait of the last `connectBt`. */
  removeConnectListener?: () => void;
  tiltCalibStarted = false;
  /** What such a wait ends with. */
  protected readonly endOfWait: 'disconnected' | undefined;
  private dropWait = () => {};
  /** The polling of voltages that goes on; another one has taken its place when it differs. */
  private polling?: object;
  /** What is to be recorded, which may be said before the link is there. */
  private recordingType?: RecordingType;

  constructor({ idx, mac, soc, cyp, fwv, ofwv }: Tracker) {
    // A row can't be read any more once its tracker has left the vehicle.
    this.device = { idx, mac, soc, cyp, fwv, ofwv };
    const address = getbtAddrFromMac(this.addressDigits(mac)) ?? '';
    this.btInstance = connectionTo(address, bleSupported.includes(soc), idx);
  }

  protected addressDigits(mac: Tracker['mac']): string | undefined {
    return mac ?? undefined;
  }

  /** The secret of the tracker as the server sent it last. Only the board may see it. */
  protected get accessKey(): string {
    return deviceKey(Realm.objectForPrimaryKey('Device', this.device.idx) ?? this.device) ?? '';
  }

  /** Opens the link and does what the board wants to see before it obeys. */
  protected abstract handshake(): Promise<Outcome>;
  /** A reading of the ignition line. */
  protected abstract _requestVoltage(): Promise<Sample>;
  protected abstract _setEngineThreshold(result: CalibrationResult): Promise<unknown>;
  protected abstract _requestAngle(): Promise<string>;
  protected abstract _setAngleCalibRefPlane(): Promise<unknown>;
  protected abstract readCalibration(): Promise<string>;
  protected abstract _setCalibration(): Promise<string>;

  /** Opens a link that needs nothing more. */
  protected async openPlainly(): Promise<Outcome> {
    const news = await openLink(this.btInstance);
    return news === this.btInstance.EVENTS.close ? 'closed' : 'usable';
  }

  connectBt(retry: boolean, callback: ConnectCallback): void {
    this.connectBy(() => this.handshake(), { retry, callback, endOfWait: this.endOfWait });
  }

  disconnectBt(): void {
    clearTimeout(this.connectTimeout);
    // Whoever asks again later gets all attempts.
    this.connectCounter = 0;
    const isWaiting = !this.btInstance.isConnected;
    this.btInstance.leave();
    if (isWaiting) this.removeConnectListener?.();
  }

  /** Reports an attempt, and after that how the link fares, until the next attempt of this object. */
  protected async connectBy(
    way: () => Promise<Outcome>,
    wish: { retry: boolean; callback: ConnectCallback; endOfWait?: 'disconnected' },
  ): Promise<void> {
    const { retry, callback, endOfWait } = wish;
    const { btInstance } = this;
    clearTimeout(this.connectTimeout);
    this.dropWait();
    let isWaiting = true;
    let stopWatching = () => {};
    this.dropWait = () => {
      isWaiting = false;
      stopWatching();
    };
    this.removeConnectListener = () => {
      if (isWaiting) callback(undefined, endOfWait);
      this.dropWait();
      this.removeConnectListener = undefined;
    };
    const watch = () => {
      stopWatching = btInstance.attachConnectCb((error, news) => {
        const isAboutLink = error || news === undefined || news === btInstance.EVENTS.close;
        if (isAboutLink) this._connectionCb(error, retry, callback);
      });
    };

    if (btInstance.isConnected) {
      watch();
      callback(undefined, true);
      return;
    }
    try {
      await btInstance.open(way);
      if (!isWaiting) return;
      if (btInstance.isConnected) watch();
      this._connectionCb(undefined, retry, callback);
    } catch (error) {
      if (!isWaiting) return;
      const isGivenUp = error === btInstance.EVENTS.close;
      const reason = isGivenUp ? undefined : (error as BoardError);
      this._connectionCb(reason, retry && !isFinal(error), callback);
    }
  }

  /** Up to three attempts follow each other. */
  _connectionCb(error: BoardError | undefined, retry: boolean, callback: ConnectCallback): void {
    if (!error) {
      callback(undefined, this.btInstance.isConnected);
      return;
    }
    if (!retry) {
      callback(error);
      return;
    }
    if (this.connectCounter === RETRIES) {
      this.connectCounter = 0;
      callback(error, false);
      return;
    }
    const { leaves } = this.btInstance;
    this.connectTimeout = setTimeout(() => {
      this.connectCounter++;
      if (leaves === this.btInstance.leaves) this.connectBt(true, callback);
      else callback(undefined, false);
    }, RETRY_AFTER);
    callback(error, true);
  }

  /** Resolves once commands can be sent. */
  protected async _withBtConnection(): Promise<void> {
    const { btInstance } = this;
    if (btInstance.isConnected) return;
    const outcome = await btInstance.open(() => this.handshake());
    if (outcome === 'closed') throw btInstance.EVENTS.close;
    if (outcome === 'unconfirmed') throw BOARD_ERRORS.refused;
  }

  /** Has the board do something, after all that it was asked before. */
  protected inTurn<T>(task: () => Promise<T>): Promise<T> {
    return this.btInstance.inTurn(async () => {
      await this._withBtConnection();
      return task();
    });
  }

  /** The same for the engine lock, which nobody expects to move once the board can be reached again. */
  protected inTime<T>(task: () => Promise<T>): Promise<T> {
    const wishedAt = Date.now();
    return this.inTurn(async () => {
      if (!isTimely(wishedAt)) throw BOARD_ERRORS.silent;
      return task();
    });
  }

  tiltCalib(callback: BoardCallback<TiltProgress | string>): void {
    if (this.tiltCalibStarted) {
      callback(BOARD_ERRORS.calibrating);
      return;
    }
    this.tiltCalibStarted = true;
    const calibration = this.calibrateTilt((progress) => callback(undefined, progress));
    const over = calibration.finally(() => {
      this.tiltCalibStarted = false;
    });
    answer(over, callback);
  }

  /** The vehicle stands upright: the board takes that for its plane, and has to see it stay so. */
  private async calibrateTilt(tell: (progress: TiltProgress) => void): Promise<string> {
    if (Number(await this.readCalibration()) !== 0) throw BOARD_ERRORS.calibrated;
    const { ends } = this.btInstance;
    await this._setAngleCalibRefPlane().catch(() => {});
    let validCount = 0;
    for (let currCounter = 0; ; currCounter++) {
      await this.pauseOnLink(ends);
      const currAngle = await this._requestAngle();
      if (currCounter === ANGLES) break;
      tell({ currAngle, totalCounter: ANGLES, currCounter, validCount });
      const angle = Number(currAngle);
      validCount = angle >= 0 && angle < UPRIGHT ? validCount + 1 : 0;
    }
    if (validCount < GOOD_ANGLES) throw BOARD_ERRORS.moving;
    return this._setCalibration();
  }

  /** Waits a while; the end of the link ends what goes on. */
  private async pauseOnLink(ends: number): Promise<void> {
    await pause();
    if (ends !== this.btInstance.ends) throw this.btInstance.EVENTS.close;
  }

  initEngineCalibration(callback: EngineCalibrationCallback): void {
    if (calibrating !== this) calibrating?.stopEngineCalibration();
    calibrating = this;
    const polling = {};
    this.polling = polling;
    this.calibrateEngine(polling, callback).catch((error: BoardError) => {
      if (this.polling !== polling) return;
      this.stopEngineCalibration();
      callback(error);
    });
  }

  private async calibrateEngine(polling: object, tell: EngineCalibrationCallback): Promise<void> {
    const goesOn = () => this.polling === polling;
    await this.inTurn(async () => {});
    if (!goesOn()) return;
    const { ends } = this.btInstance;
    driver.startEngineCalibration((...event) => this._onCalibrationEvents(event, tell));
    if (this.recordingType !== undefined) driver.setRecordingType(this.recordingType);
    while (goesOn()) {
      const sample = await this.readVoltage();
      if (!goesOn()) return;
      driver.reportData(sample);
      await this.pauseOnLink(ends);
    }
  }

  /** A board that is busy gets the question twice. */
  private readVoltage(): Promise<Sample> {
    return this._requestVoltage().catch((error) => {
      if (error !== BOARD_ERRORS.silent) throw error;
      return this._requestVoltage();
    });
  }

  private _onCalibrationEvents(event: CalibrationEvent, tell: EngineCalibrationCallback): void {
    if (event[0] !== CAL_EVENTS.READY) {
      tell(...event);
      return;
    }
    const [name, result] = event;
    if (typeof result === 'string' || !result.calibrationPoint) {
      tell(name, result, BOARD_ERRORS.noPoint);
      return;
    }
    const written = this._setEngineThreshold(result);
    tell(name, result);
    answer(written, (error) => tell(name, result, error));
  }

  setEngineRecordingType(type: RecordingType): void {
    if (calibrating !== this || !Object.values(RECORDING_TYPES).includes(type)) return;
    this.recordingType = type;
    driver.setRecordingType(type);
  }

  stopEngineCalibration(): void {
    if (calibrating !== this) return;
    calibrating = undefined;
    this.polling = undefined;
    this.recordingType = undefined;
    driver.stopEngineCalibration();
  }

  async startDiscovery(): Promise<void> {
    if (!platform.isAndroid || (await androidAskLocPermission())) {
      this.btInstance.startDiscovery();
      return;
    }
    EE.emitEvent(EVENT_TYPES.BT_MESSAGE, { action: BT_ACTIONS.LOCATION_PERM_DENIED });
  }

  cancelDiscovery(): void {
    this.btInstance.cancelDiscovery();
  }

  isBluetoothOn(callback: (isOn: boolean) => void): void {
    this.btInstance.btNative.isBluetoothOn(callback);
  }

  requestBluetooth(): void {
    this.btInstance.btNative.requestBluetooth();
  }

  getBluetoothAdapterName(callback: (name: string) => void): void {
    this.btInstance.btNative.getAdapterName(callback);
  }

  moveAndHighlightTethering(): void {
    this.btInstance.btNative.moveAndHighlightTethering();
  }

  getBluetoothTetheringStatus(callback: (isOn: boolean) => void): void {
    this.btInstance.btNative.isBtTetheringOn(callback);
  }

  getBluetoothDiscoverableState(callback: (isVisible: boolean) => void): void {
    this.btInstance.btNative.isDeviceDiscoverable(callback);
  }

  makeBluetoothDiscoverable(callback: (isVisible: boolean) => void): void {
    this.btInstance.btNative.startDiscoverability(callback);
  }

  removeDeviceBonding(): void {
    this.btInstance.btNative.unpairDevice?.(this.btInstance.address);
  }

  isDeviceConnected(callback: (isConnected: boolean) => void): void {
    this.btInstance.btNative.isDeviceConnected(this.btInstance.address, callback);
  }
}
