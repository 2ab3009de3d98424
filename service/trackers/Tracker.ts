import type { Device } from '../data/records';
import { later } from '../later';

/** Another device that a tracker finds over Bluetooth. */
export interface Neighbour {
  name: string;
  /** With colons. */
  address: string;
  rssi: number;
  /** It shares its internet with whoever is paired. */
  isSharing: boolean;
}

/** What people or tests do to a tracker and its vehicle. */
export interface Handling {
  engine?: boolean;
  /** Degrees from upright. */
  lean?: number;
  /** Out of reach of the mobile network. */
  isOffline?: boolean;
}

/** A reading more or less for each second in which the engine runs or rests. */
const DRIFT = 2;

/** The board in a vehicle, with what it remembers. Its key is the one that the servers know. */
export class Tracker {
  engine = false;
  lean = 0.4;
  isOffline = false;
  voltage = 1800;
  relay: { state: number; count: number };
  #isTiltCalibrated = false;
  mode: 'ONLINE' | 'OFFLINE' = 'ONLINE';
  ignition = { mode: 'DIN_1', prof: 'BIKE', adc_val: '1790', adc_buff: '12' };
  /** The phone whose internet it uses. */
  host?: string;
  readonly #waiting: (() => void)[] = [];

  constructor(
    readonly device: Device,
    host?: string,
  ) {
    this.relay = { state: device.rls, count: device.rlc };
    this.host = host;
  }

  get isTiltCalibrated(): boolean {
    return this.#isTiltCalibrated;
  }
  /** It tells the servers of that. */
  set isTiltCalibrated(isDone: boolean) {
    this.#isTiltCalibrated = isDone;
    this.device.clbd = isDone;
  }

  get key(): string {
    return String(this.device.cyp ?? '');
  }

  /** Its Bluetooth address, with colons. */
  get address(): string {
    return (String(this.device.mac ?? '').match(/../g) ?? []).join(':');
  }

  handle({ engine = this.engine, lean = this.lean, isOffline = this.isOffline }: Handling): void {
    Object.assign(this, { engine, lean, isOffline });
    if (!isOffline) for (const task of this.#waiting.splice(0)) task();
  }

  /** Runs something after a while, or once the tracker is in reach again. */
  whenReached(task: () => void, after: number): void {
    const run = () => {
      if (this.isOffline) this.#waiting.push(task);
      else task();
    };
    later(after, run);
  }

  lock(state: number): void {
    if (state !== this.relay.state) this.relay = { state, count: this.relay.count + 1 };
  }

  /** What the ignition line reads now. */
  read(): number {
    this.voltage += this.engine ? DRIFT : -DRIFT;
    return this.voltage;
  }
}
