import { type Account, openAccounts } from './accounts';
import { Codes } from './codes';
import { calendarOf } from './data/calendar';
import type { Share, Vehicle } from './data/records';
import { Faults } from './faults';
import { Fleet, type Report } from './fleet';
import { Guards } from './guards';
import { Journal } from './journal';
import { refuse } from './kit/refusal';
import { Notifications } from './notifications';
import type { Form } from './operations/signup';
import { PhoneRides } from './phoneRides';
import { machineSecret, type Script } from './scripts';
import { Sessions } from './sessions';
import { Trackers } from './trackers/Trackers';
import { Uploads } from './uploads';

/** Phones of one user learn of changes that follow each other closely by one message. */
const ANNOUNCE_AFTER = 30;

const HOUR = 3_600_000;

/** All that the servers know. It lives in memory and is as in the beginning after each start. */
export class World {
  readonly accounts: Map<number, Account>;
  readonly sessions: Sessions;
  readonly codes = new Codes(this);
  readonly uploads = new Uploads();
  readonly faults = new Faults();
  readonly fleet: Fleet;
  readonly trackers: Trackers;
  readonly guards: Guards;
  readonly notifications = new Notifications(this);
  readonly phoneRides: PhoneRides;
  readonly journal: Journal;
  /** Those who may follow shares; each is told of every one that has ended. */
  readonly viewers = new Set<(ended: Share) => void>();
  /** How many follow a share at the moment, by its token. */
  readonly watching = new Map<string, number>();
  /** Numbers whose owner has shown a code, and forms that wait for one from an e-mail address. */
  readonly signUps = { proven: new Set<string>(), waiting: new Map<string, Form>() };
  /** Whose address each link in a mail verifies. */
  readonly mailLinks = new Map<string, { account: Account; eml: string }>();
  /** The newer script on offer. */
  script?: Script;
  /** Where pictures are served, for the links that answers carry. */
  filesPort = 0;
  /** Text messages and calls that would go out to people. */
  readonly messages: { to: string; text: string }[] = [];
  /** What clients did wrong, newest last. */
  readonly complaints: string[] = [];
  /** Everything else was last changed then. */
  readonly started: number;
  /** The vehicles that are on a ride. */
  readonly #running = new Set<number>();
  readonly #announcements = new Map<Account, NodeJS.Timeout>();
  #lastId = 0;

  constructor(
    readonly now: () => number,
    private readonly print: (line: string) => void,
  ) {
    this.started = now();
    this.accounts = openAccounts(calendarOf(this.started), this.started);
    this.sessions = new Sessions(this.accounts, machineSecret());
    const isLocked = (vid: number) => this.vehicle(vid)?.dev?.rls === 1;
    this.fleet = new Fleet(now, isLocked, (report) => this.#hear(report));
    this.trackers = new Trackers(this.accounts);
    this.guards = new Guards(this);
    this.phoneRides = new PhoneRides(this.started, () => this.newId());
    this.journal = new Journal(this.fleet, now);
  }

  /** The vehicle of this account; anybody else's is refused. */
  vehicleOf(account: Account, vid: number): Vehicle {
    return (
      account.household.bikes.find(({ idx }) => idx === vid) ??
      refuse('This vehicle is not one of yours.', 403)
    );
  }

  /** The same for what a phone records, which may be a ride by public transport. */
  recordedFor(account: Account, vid: number): Vehicle {
    const { publicTransport } = account;
    return publicTransport?.idx === vid ? publicTransport : this.vehicleOf(account, vid);
  }

  /** The vehicle with this number, whosever it is. */
  vehicle(vid: number): Vehicle | undefined {
    for (const { household, publicTransport } of this.accounts.values()) {
      const vehicle = [...household.bikes, publicTransport].find((one) => one?.idx === vid);
      if (vehicle) return vehicle;
    }
    return undefined;
  }

  /** What can be seen with a link that holds this token, until its hours have passed. */
  shareOf(tkn: string): Share | undefined {
    for (const { household, phoneShares } of this.accounts.values()) {
      const share = [...household.sharing.active, ...phoneShares].find((one) => one.tkn === tkn);
      if (!share) continue;
      const { ts, duration } = share;
      return duration && ts + duration * HOUR < this.now() ? undefined : share;
    }
    return undefined;
  }

  /** To be called when shares have ended, so that whoever follows them hears of it. */
  ended(shares: readonly Share[]) {
    for (const share of shares) for (const viewer of this.viewers) viewer(share);
  }

  /** By the clock, so that what is kept from before a restart never gets somebody else's number. */
  newId(): number {
    this.#lastId = Math.max(this.#lastId + 1, Math.floor(this.now() / 1000));
    return this.#lastId;
  }

  message(to: string, text: string) {
    this.messages.push({ to, text });
    this.print(`Message to ${to}: ${text}`);
  }

  complain(text: string) {
    this.complaints.push(text);
    if (this.complaints.length > 200) this.complaints.shift();
    this.print(text);
  }

  /** Tells each phone's own services once, which hand it on as an event of the host. */
  tellHosts(account: Account, event: string, data: unknown) {
    for (const socket of account.listeners) socket.send(JSON.stringify({ a: event, d: data }));
  }

  tell(account: Account, action: string, data?: unknown) {
    for (const phone of account.phones) phone.tell(action, data);
  }

  /** To be called after every change of a household, so that all the user's phones fetch it. */
  changed(account: Account) {
    account.changed = Math.max(this.now(), account.changed + 1);
    if (this.#announcements.has(account)) return;
    const announce = () => {
      this.#announcements.delete(account);
      this.tell(account, 'msync', { msync: account.changed });
    };
    this.#announcements.set(account, setTimeout(announce, ANNOUNCE_AFTER));
  }

  /** Guards each vehicle with a tracker, and has its user's phones fetch each ride as soon as it is over. */
  #hear(report: Report) {
    const { vid, ignition } = report;
    for (const account of this.accounts.values()) {
      const vehicle = account.household.bikes.find(({ idx, did }) => did && idx === vid);
      if (!vehicle) continue;
      this.guards.look(account, vehicle, report);
      if (!ignition && this.#running.delete(vid)) this.tell(account, 'fetchTimelineEvt', { vid });
      if (ignition) this.#running.add(vid);
    }
  }

  stop() {
    this.fleet.stop();
    this.guards.stop();
    for (const timer of this.#announcements.values()) clearTimeout(timer);
  }
}
