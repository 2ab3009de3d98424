import type { Account } from './accounts';
import { chance } from './data/outings';
import type { Vehicle } from './data/records';
import type { Journal } from './journal';

/** What a user was told about a vehicle. */
export interface Notification {
  vid: number;
  /** Grows with each one, in ms: by this phones say what they have. */
  wts: number;
  /** When it has happened, and when the user was told, in epoch seconds. */
  fromTs: number;
  ts: number;
  /** What it is about, then what has led to it. */
  typeList: number[];
  text: string;
}

interface Surroundings {
  now(): number;
  started: number;
  journal: Journal;
  tellHosts(account: Account, event: string, data: unknown): void;
}

const DAY = 86_400_000;
/** Before this service was started, so many days back. */
const DAYS_KEPT = 60;

const STARTED = 3;
const TOO_FAST = 201;
const BATTERY = 2001;
/** By how the journal calls what has happened on the road. */
const MISHAPS: Readonly<Record<number, readonly [type: number, text: string]>> = {
  1: [252, 'has gone off like a rocket'],
  2: [251, 'has braked hard'],
  3: [253, 'has taken a sharp turn'],
  4: [254, 'was too fast'],
};

const WIRELESS = 2;
/** km/h. */
const LIMIT = 50;

/** Knows what users were told about their vehicles, and tells them more. */
export class Notifications {
  readonly #told: Notification[] = [];
  readonly #past = new Map<number, Notification[]>();
  #last = 0;

  constructor(private readonly world: Surroundings) {}

  /** Tells all phones of an account; those that are off ask for it later. */
  add(
    account: Account,
    about: Pick<Notification, 'vid' | 'typeList' | 'text'> & { fromTs?: number },
  ) {
    const now = this.world.now();
    this.#last = Math.max(this.#last + 1, now);
    const ts = Math.floor(now / 1000);
    const notification = { fromTs: ts, ...about, wts: this.#last, ts };
    this.#told.push(notification);
    this.tell(account, [notification]);
  }

  /** Phones take them as text. */
  tell(account: Account, notifications: readonly Notification[]) {
    this.world.tellHosts(account, 'newnotif', JSON.stringify(notifications));
  }

  /** All about a vehicle that came after another one, the oldest first. */
  of(vehicle: Vehicle, after = 0): Notification[] {
    const past = this.#past.get(vehicle.idx) ?? this.#pastOf(vehicle);
    this.#past.set(vehicle.idx, past);
    const told = this.#told.filter(({ vid }) => vid === vehicle.idx);
    return [...past, ...told].filter(({ wts }) => wts > after);
  }

  /** What no phone of the account has heard of. */
  missedBy({ household, noticedUntil }: Account): Notification[] {
    return this.#told.filter(
      ({ vid, wts }) => wts > noticedUntil && household.bikes.some(({ idx }) => idx === vid),
    );
  }

  #pastOf({ idx: vid, mo, hwtyp }: Vehicle): Notification[] {
    const { started, journal } = this.world;
    const news = journal.daysOf(vid, started - DAYS_KEPT * DAY, started).flatMap((day) => {
      const [first] = day.rides;
      if (hwtyp === WIRELESS) {
        const left = Math.round(chance(vid, day.ts) * 100);
        const text = `The tracker’s battery is at ${left}%.`;
        return first && left < 20 ? [{ ts: first.fromTs, type: BATTERY, text }] : [];
      }
      return [
        ...day.rides.flatMap(({ fromTs, toTs, tps }) => [
          { ts: fromTs, type: STARTED, text: `${mo} was started.` },
          ...(tps > LIMIT
            ? [{ ts: toTs, type: TOO_FAST, text: `${mo} was faster than ${LIMIT} km/h.` }]
            : []),
        ]),
        ...day.events.map(({ ts, typ }) => {
          const [type, text] = MISHAPS[typ]!;
          return { ts, type, text: `${mo} ${text}.` };
        }),
      ];
    });
    return news
      .filter(({ ts }) => ts * 1000 < started)
      .sort((a, b) => a.ts - b.ts)
      .map(({ ts, type, text }, i) => {
        return { vid, wts: ts * 1000 + (i % 1000), fromTs: ts, ts, typeList: [type], text };
      });
  }
}
