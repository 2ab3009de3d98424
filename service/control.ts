import type { Account } from './accounts';
import { type DealerDeed, speakAsDealer } from './chats';
import type { Fault } from './faults';
import type { Fleet } from './fleet';
import { GARBAGE } from './garbage';
import type { Script } from './scripts';
import type { Servers } from './servers';
import type { Handling } from './trackers/Tracker';
import type { World } from './world';

/** What a phone may be sent. Without a number in `to` it goes to the demonstration's user. */
interface Event {
  action: string;
  data?: unknown;
  to?: string;
}

/** What tests and people can make the service do beside its normal work. */
export class Control {
  constructor(
    private readonly world: World,
    private readonly servers: Servers,
  ) {}

  /** Lets something go wrong until the returned function is called. */
  fault(fault: Fault): () => void {
    return this.world.faults.add(fault);
  }

  clear() {
    this.world.faults.clear();
  }

  /** Cuts all sockets, as a lost network does. */
  cut() {
    this.servers.cut();
  }

  /** Lets nothing more through the sockets that are open, without a word. */
  forget() {
    this.servers.forget();
  }

  /** Disappears from the network … */
  leave() {
    return this.servers.shut();
  }

  /** … and is there again, on the same ports. */
  comeBack() {
    return this.servers.open();
  }

  /** The account with this mobile number; the demonstration's when none is named. */
  account(cmob = '+915555500001'): Account {
    for (const account of this.world.accounts.values()) {
      if (account.household.userDetails[0].cmob === cmob) return account;
    }
    throw new Error(`Nobody has the number ${cmob}.`);
  }

  /** Sends an event to all phones of an account. */
  tell({ action, data, to }: Event) {
    this.world.tell(this.account(to), action, data);
  }

  /** Tells the phones' own services, which hand it on as an event of the host. */
  tellHosts({ action, data, to }: Event) {
    const frame = JSON.stringify({ a: action, d: data });
    for (const socket of this.account(to).hosts) socket.send(frame);
  }

  /**
   * Parks a vehicle where it is, and holds it there; with its ignition on, a speed or another place it
   * is started, moved or carried off.
   */
  hold({ vid, ...wish }: { vid: number } & Parameters<Fleet['hold']>[1]) {
    this.world.fleet.hold(vid, wish);
  }

  /** Switches the engine of a vehicle, leans it over, or takes its tracker out of reach. */
  handle({ did, ...handling }: { did: number } & Handling) {
    this.world.trackers.handle(did, handling);
  }

  /** Speaks for a dealer, to the user with the number in `to`. */
  dealer({ to, ...deed }: DealerDeed & { to?: string }) {
    speakAsDealer(this.world, this.account(to), deed);
  }

  /** What phones have told our staff of their Bluetooth, newest last. */
  get bluetoothReports() {
    return this.world.trackers.told;
  }

  /** Sends malformed frames. */
  garble({ count, to }: { count: number; to?: string }) {
    for (let i = 0; i < count; i++) {
      for (const { socket } of this.account(to).phones) socket.send(GARBAGE[i % GARBAGE.length]!);
    }
  }

  /**
   * Sends live reports of one vehicle, each with its number as `seq`, from 1, and resolves with how
   * many went out.
   */
  async flood(wish: { vid: number; perSecond: number; seconds: number; to?: string }) {
    const { vid, perSecond, seconds, to } = wish;
    const begin = performance.now();
    const start = this.world.now() / 1000;
    const total = Math.round(perSecond * seconds);
    let seq = 0;
    while (seq < total) {
      await new Promise((resolve) => setTimeout(resolve, 5));
      const due = Math.min(total, ((performance.now() - begin) / 1000) * perSecond);
      while (seq < Math.floor(due)) {
        seq++;
        const report = this.world.fleet.reportOf(vid, start + seq / perSecond);
        this.tell({ action: 'rtEvent', data: { ...report, seq }, to });
      }
    }
    return total;
  }

  /** Offers a newer script from now on. */
  publish(script: Partial<Script> & { jsver: number }) {
    this.world.script = { prodId: 1, appver: 371, text: '', ...script };
  }

  /** The text messages that would have gone out, one-time codes among them. */
  get messages() {
    return this.world.messages;
  }

  /** What clients asked for in vain. */
  get complaints() {
    return this.world.complaints;
  }

  /** What a person wants to see at a glance. */
  get state() {
    const phones = [...this.world.accounts.values()].flatMap((account) =>
      [...account.phones].map(({ uuid, pushToken }) => ({
        user: account.household.userDetails[0].fn,
        uuid,
        hasPushToken: !!pushToken,
      })),
    );
    const { messages, complaints } = this;
    return { phones, faults: this.world.faults.active, messages, complaints };
  }
}
