import type { Account } from '../accounts';
import type { Device } from '../data/records';
import { refuse } from '../kit/refusal';
import type { Phone } from '../phones';
import { answerOf } from './newerBoard';
import { type Handling, type Neighbour, Tracker } from './Tracker';

/** What else is around with its Bluetooth on. */
const STRANGERS: readonly Neighbour[] = [
  { name: 'Earphones', address: '02:77:10:00:00:01', rssi: -71, isSharing: false },
  { name: 'Tea stall', address: '02:77:10:00:00:02', rssi: -84, isSharing: false },
];

/** A phone that is near all trackers, as it shows itself to them. */
export interface NearbyPhone extends Omit<Neighbour, 'rssi'> {
  isVisible: boolean;
  /** Tells it something of its Bluetooth. */
  tell(action: string, data: unknown): void;
}

const PHONE_SIGNAL = -48;

/** The phone of a pairing; the demonstration keeps its details apart. */
const addressOf = ({ mac, dd }: Readonly<Record<string, unknown>>) =>
  (mac ?? (dd as { mac?: unknown })?.mac) as string | undefined;

/** The trackers themselves, each as its record says; they go on when the servers leave. */
export class Trackers {
  /** What phones have told of their Bluetooth, newest last. */
  readonly told: { did: number; d: { state: string; data?: unknown } }[] = [];
  readonly phones = new Set<NearbyPhone>();
  readonly #trackers = new Map<number, Tracker>();
  /** Who wants to read what a tracker answers over the air. */
  readonly #readers = new Map<number, Set<Phone>>();

  constructor(private readonly accounts: ReadonlyMap<number, Account>) {}

  /** The tracker whose record fits. A record that was replaced has a new tracker. */
  find(fits: (device: Device) => boolean): Tracker | undefined {
    for (const { household } of this.accounts.values()) {
      const device = household.bikes.find(({ dev }) => dev && fits(dev))?.dev;
      if (!device) continue;
      const known = this.#trackers.get(device.idx);
      if (known?.device === device) return known;
      const pairing = household.pairedDevices.find(({ did }) => did === device.idx);
      const tracker = new Tracker(device, pairing && addressOf(pairing));
      this.#trackers.set(device.idx, tracker);
      return tracker;
    }
    return undefined;
  }

  /** All that can be found from a phone. */
  all(): { address: string; name: string }[] {
    const devices = [...this.accounts.values()].flatMap(({ household }) =>
      household.bikes.flatMap(({ dev }) => dev ?? []),
    );
    return devices.map(({ idx }) => ({ address: this.get(idx).address, name: `Tarvo ${idx}` }));
  }

  /** The tracker with this number, as it is to be there. */
  get(did: number): Tracker {
    return this.find(({ idx }) => idx === did) ?? refuse('There is no such tracker.', 404);
  }

  handle(did: number, handling: Handling) {
    this.get(did).handle(handling);
  }

  /** Who can be found from a tracker: one that is paired with a phone finds it in any case. */
  neighboursOf({ host }: Tracker): Neighbour[] {
    const seen = [...this.phones].filter((one) => one.isVisible || one.address === host);
    return [...seen.map((one) => ({ ...one, rssi: PHONE_SIGNAL })), ...STRANGERS];
  }

  read(did: number, phone: Phone) {
    const readers = this.#readers.get(did) ?? new Set();
    this.#readers.set(did, readers.add(phone));
  }

  stopReading(did: number, phone: Phone) {
    this.#readers.get(did)?.delete(phone);
  }

  /** Sends a command over the air; false when the tracker is out of reach. */
  command(tracker: Tracker, command: string): boolean {
    if (tracker.isOffline) return false;
    const output = `> ${answerOf(tracker, command, () => this.neighboursOf(tracker))}`;
    for (const phone of this.#readers.get(tracker.device.idx) ?? []) phone.socket.send(output);
    return true;
  }
}
