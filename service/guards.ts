import { sphericalCosinus } from '../src/base/geo';
import type { Account } from './accounts';
import type { Trigger, Vehicle } from './data/records';
import type { Fleet, Report } from './fleet';
import type { Notification, Notifications } from './notifications';

const SPEED = 1;
const FENCE = 2;
const INSTANT = 1;

/** The kinds of notices, and of what parked vehicles are guarded against. */
const KINDS = { moved: 1, started: 3, tooFast: 201, fence: 202, parking: 204 } as const;

/** After so many ms the user is called about a parked vehicle. */
const GRACE = 30_000;

interface Surroundings {
  now(): number;
  fleet: Fleet;
  notifications: Pick<Notifications, 'add'>;
  tellHosts(account: Account, event: string, data: unknown): void;
  message(to: string, text: string): void;
}

/** What was known of a vehicle when an alert looked at it last. */
interface Memory {
  /** It was in the fence, or stood still. */
  before?: boolean;
  /** Since this second it has been too fast; the user knows from the moment that this is infinite. */
  fastSince?: number;
}

const isIn = ({ lat, lng }: Report, { clat = 0, clong = 0, r = 0 }: Trigger) =>
  sphericalCosinus(lat, lng, clat, clong) <= r;

/** A schedule guards from its start to its end, in ms after midnight, also of a turn that began yesterday. */
function isGuardingNow({ sts = 0, ets = 0, skipTill = 0 }: Trigger, now: number): boolean {
  return [0, 1].some((daysAgo) => {
    const midnight = new Date(now).setHours(-24 * daysAgo, 0, 0, 0);
    const start = midnight + sts;
    return start < now && now < midnight + ets && start > skipTill;
  });
}

/** Watches the vehicles for what their users want to be told of. */
export class Guards {
  readonly #memories = new Map<string, Memory>();
  readonly #calls = new Map<string, NodeJS.Timeout>();
  #lastNotice = 0;

  constructor(private readonly world: Surroundings) {}

  /** Compares what a tracker has just reported with what the user wants to be told of. */
  look(account: Account, vehicle: Vehicle, report: Report) {
    for (const trigger of account.household.triggersData) {
      if (trigger.vehIdArr.includes(vehicle.idx)) this.#judge(account, vehicle, report, trigger);
    }
  }

  /** To be called when an alert is new or has changed: it starts from how things are now. */
  begin(account: Account, trigger: Trigger) {
    this.forget(trigger.idx);
    for (const vehicle of account.household.bikes) {
      const report = this.world.fleet.reportOf(vehicle.idx);
      if (report && trigger.vehIdArr.includes(vehicle.idx)) {
        this.#judge(account, vehicle, report, trigger);
      }
    }
  }

  forget(idx: number) {
    for (const key of this.#memories.keys()) {
      if (key.startsWith(`${idx} `)) this.#memories.delete(key);
    }
  }

  /** The user knows already. False when there is no call to spare them. */
  cancelCall(vid: number, ts: number): boolean {
    const key = `${vid} ${ts}`;
    clearTimeout(this.#calls.get(key));
    return this.#calls.delete(key);
  }

  stop() {
    for (const call of this.#calls.values()) clearTimeout(call);
  }

  #judge(account: Account, vehicle: Vehicle, report: Report, trigger: Trigger) {
    const key = `${trigger.idx} ${vehicle.idx}`;
    const memory = this.#memories.get(key) ?? {};
    this.#memories.set(key, memory);
    if (trigger.typ === SPEED) this.#judgeSpeed(account, vehicle, report, trigger, memory);
    else if (trigger.typ === FENCE) this.#judgeFence(account, vehicle, report, trigger, memory);
    else this.#judgeParking(account, vehicle, report, trigger, memory);
  }

  #judgeSpeed(
    account: Account,
    vehicle: Vehicle,
    { ts, spd }: Report,
    { title, spdLmt = 0, thrshld = 0 }: Trigger,
    memory: Memory,
  ) {
    if (spd <= spdLmt) memory.fastSince = undefined;
    else memory.fastSince ??= ts;
    if (memory.fastSince === undefined || (ts - memory.fastSince) * 1000 < thrshld) return;
    memory.fastSince = Number.POSITIVE_INFINITY;
    const text = `${vehicle.mo} is faster than ${spdLmt} km/h.`;
    this.#notify(account, { vid: vehicle.idx, typeList: [KINDS.tooFast], text }, title);
  }

  #judgeFence(
    account: Account,
    vehicle: Vehicle,
    report: Report,
    trigger: Trigger,
    memory: Memory,
  ) {
    const { before } = memory;
    memory.before = isIn(report, trigger);
    if (!trigger.isEnabled || before === undefined || before === memory.before) return;
    const text = `${vehicle.mo} has ${before ? 'left' : 'reached'} “${trigger.title}”.`;
    this.#notify(account, { vid: vehicle.idx, typeList: [KINDS.fence], text }, trigger.title);
    for (const { mob } of trigger.gfCts ?? []) this.world.message(`+91${mob}`, text);
  }

  #judgeParking(
    account: Account,
    vehicle: Vehicle,
    report: Report,
    trigger: Trigger,
    memory: Memory,
  ) {
    const { before: stood } = memory;
    const { ts, ignition, motion } = report;
    memory.before = !ignition && !motion;
    if (!stood || memory.before || !this.#guards(account, report, trigger)) return;
    const events = [ignition && KINDS.started, motion && KINDS.moved];
    const t = events.find((event) => event && trigger.notifTypes?.includes(event));
    if (!t) {
      // What the user wants to know may follow: first the engine runs, then the vehicle is gone.
      memory.before = true;
      return;
    }
    this.world.tellHosts(account, 'spa', { vid: vehicle.idx, ignition, ts, t });
    this.#call(account, vehicle, { ts, t }, trigger);
  }

  #guards({ household }: Account, report: Report, trigger: Trigger): boolean {
    const isOn = trigger.spTyp === INSTANT || isGuardingNow(trigger, this.world.now());
    if (!trigger.isEnabled || !isOn) return false;
    const fences = household.triggersData.filter(({ idx }) => trigger.gfIds?.includes(idx));
    return !fences.length || fences.some((fence) => isIn(report, fence));
  }

  #call(
    account: Account,
    vehicle: Vehicle,
    { ts, t }: { ts: number; t: number },
    { title, ts: created }: Trigger,
  ) {
    const text = `${vehicle.mo} is safely parked, but somebody has started or moved it.`;
    const call = () => {
      this.cancelCall(vehicle.idx, ts);
      this.world.message(account.household.userDetails[0].cmob, `Call: ${text}`);
      const about = { vid: vehicle.idx, typeList: [KINDS.parking, t], text, fromTs: ts };
      this.#notify(account, about, title, Math.floor(created / 1000));
    };
    this.#calls.set(`${vehicle.idx} ${ts}`, setTimeout(call, GRACE));
  }

  /** Has the phones show something, and list it; by its number the first can be taken back. */
  #notify(
    account: Account,
    about: Pick<Notification, 'vid' | 'typeList' | 'text'> & { fromTs?: number },
    title: string,
    id = ++this.#lastNotice,
  ) {
    const { vid, typeList, text } = about;
    this.world.tellHosts(account, 'notice', { id, title, text, notif: { vid, t: typeList[0] } });
    this.world.notifications.add(account, about);
  }
}
