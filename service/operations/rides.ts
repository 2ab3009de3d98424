import type { Account } from '../accounts';
import type { Point } from '../data/recordedRides';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { digits, flag, integer, listOf, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { figuresOf, type PhoneRide } from '../phoneRides';
import { seenBy } from '../shares';
import type { World } from '../world';

/** How a ride stands in lists, without its way. */
const listed = (ride: PhoneRide) => {
  const { idx, vid, sdt, tag, pubTransType } = ride;
  const runningTime = figuresOf(ride)?.dur;
  return { idx, vid, sdt, app: true, tag, pubTransType, runningTime };
};

/** A number, or several of the same name in a query. */
const numbers = {
  is: 'one or several whole numbers',
  read(value: unknown): number[] | undefined {
    const found = [value].flat().map(digits.read);
    return found.includes(undefined) ? undefined : (found as number[]);
  },
};

const point = {
  is: 'a point of a track',
  read(value: unknown): Point | undefined {
    const [ts, lat, lng, spd, ang, goesOn] = Array.isArray(value) ? value : [];
    const areNumbers = [ts, lat, lng, spd, ang].every(Number.isFinite);
    return areNumbers && typeof goesOn === 'boolean' ? [ts, lat, lng, spd, ang, goesOn] : undefined;
  },
};

const vehicleMap = {
  is: 'the newest ride of each vehicle',
  read(value: unknown): Map<number, number> | undefined {
    if (typeof value !== 'object' || !value) return undefined;
    const entries = Object.entries(value).map(([vid, ride]) => [Number(vid), ride] as const);
    const areNumbers = entries.flat().every(Number.isSafeInteger);
    return areNumbers ? new Map(entries as [number, number][]) : undefined;
  },
};

const ownRide = (world: World, account: Account, idx: number): PhoneRide => {
  const ride = world.phoneRides.find(idx);
  return ride?.uid === account.idx ? ride : refuse('This ride is not one of yours.', 403);
};

/** The rides that phones record where there is no tracker. */
export const rides: Feature = {
  operations: [
    operation({
      method: 'POST',
      path: '/gl/users/rides/getridesforalluservehicle',
      body: {
        vidMap: vehicleMap,
        oldestRidWithRunningTime: optional(flag),
        ridsWithoutRunningTime: optional(listOf(integer)),
      },
      answer({ world, account, body }) {
        const { vidMap, oldestRidWithRunningTime, ridsWithoutRunningTime = [] } = body;
        const all = world.phoneRides.of({ uid: account.idx });
        const [oldest] = all.map(({ idx }) => idx).sort((a, b) => a - b);
        return {
          rides: all
            .filter(({ idx, vid }) => vidMap.has(vid) && idx > vidMap.get(vid)!)
            .map(listed),
          rideWithRunningTime: all
            .filter(({ idx }) => ridsWithoutRunningTime.includes(idx))
            .map(listed)
            .filter(({ runningTime }) => runningTime !== undefined),
          sharedRides: account.phoneShares.map(({ tkn, vid, uid, rid, ts, rTitle }) => {
            return { tkn, vid, uid, rid, ts, rTitle };
          }),
          ...(oldestRidWithRunningTime && oldest && { oldestRidWithRunningTime: { rid: oldest } }),
        };
      },
    }),
    operation({
      method: 'GET',
      path: '/gl/users/rides/findsharedridesbyrideid/',
      query: { rid: numbers },
      answer({ world, account, query: { rid } }) {
        const isShared = (idx: number) =>
          seenBy(account).some(({ rid: shared }) => Array.isArray(shared) && shared.includes(idx));
        return rid.flatMap((idx) => {
          const ride = world.phoneRides.find(idx);
          return ride && (ride.uid === account.idx || isShared(idx)) ? listed(ride) : [];
        });
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/rides/deleteride/',
      body: { idx: listOf(integer) },
      answer({ world, account, body: { idx } }) {
        // Another phone of the user, or an earlier try, may have deleted some.
        const known = idx.filter(world.phoneRides.find);
        for (const one of known) ownRide(world, account, one);
        for (const one of known) world.phoneRides.remove(one);
        return 'Deleted.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/rides/upgraderide',
      body: {
        rides: listOf(
          record({
            idx: integer,
            vid: integer,
            sdt: integer,
            edt: optional(integer),
            isApp: flag,
            pubTransType: optional(integer),
            typ: integer,
            tag: optional(text),
          }),
        ),
      },
      answer({ world, account, body }) {
        const known = [account.publicTransport, ...account.household.bikes].map((one) => one?.idx);
        return body.rides.map(({ idx: appidx, vid, sdt, edt, tag, pubTransType }) => {
          if (!known.includes(vid)) return { idx: appidx };
          const details = { uid: account.idx, vid, sdt, edt, tag, pubTransType };
          return { idx: world.phoneRides.add(details).idx, appidx };
        });
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/rides/stopride',
      body: { vid: integer, tag: optional(text) },
      answer({ world, account, body: { vid, tag } }) {
        world.recordedFor(account, vid);
        const running = world.phoneRides.of({ uid: account.idx, vid }).findLast(({ edt }) => !edt);
        if (!running) return 'No rides active.';
        world.phoneRides.change(running.idx, { edt: Math.floor(world.now() / 1000), tag });
        return 'Stopped.';
      },
    }),
    /** For the phone itself, which brings the way of a ride once it is over. */
    operation({
      method: 'POST',
      path: '/gl/users/timeline/phoneride',
      body: { idx: integer, sdt: integer, edt: integer, tag: optional(text), track: listOf(point) },
      answer({ world, account, body: { idx, ...changes } }) {
        ownRide(world, account, idx);
        world.phoneRides.change(idx, changes);
        const stats = figuresOf(world.phoneRides.find(idx)!);
        world.tell(account, 'rideProcessed', { stats: { idx, runningTime: stats?.dur } });
        return 'Thank you.';
      },
    }),
  ],
  actions: {
    /** The figures of a ride go to the phone itself, which hands them on. */
    getride: action({
      data: record({ rideid: integer }),
      receive({ world, account, phone, data: { rideid } }) {
        const ride = world.phoneRides.find(rideid);
        const figures = ride?.uid === account.idx && figuresOf(ride);
        if (figures) world.tellHosts(account, 'statd', figures);
        else phone.tell('rideNotFound');
      },
    }),
  },
};
