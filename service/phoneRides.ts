import { finalRide } from '../src/host/rideStore/finalRide';
import { type Point, recordedRides } from './data/recordedRides';

/** A ride that a phone has recorded, or is just recording. */
export interface PhoneRide {
  idx: number;
  uid: number;
  vid: number;
  sdt: number;
  edt?: number;
  tag?: string;
  pubTransType?: number;
  track: readonly Point[];
}

/** The numbers of the rides that are there in the beginning come before all others. */
const FIRST = 70_001;

/** What the application shows of a ride; nothing while its way has not come. */
export function figuresOf({ idx, vid, tag, track }: PhoneRide) {
  if (!track.length) return undefined;
  const points = track.map(([ts, lat, lng, spd, ang, ignition]) => {
    return { ts, lat, lng, spd, ang, ignition };
  });
  return finalRide({ no: 0, rid: idx, typ: 0, vid, tag }, points);
}

/** The rides that phones have recorded, of all users. */
export class PhoneRides {
  readonly #rides: Map<number, PhoneRide>;

  constructor(
    started: number,
    private readonly newId: () => number,
  ) {
    const rides = recordedRides(started).map(
      ({ track, ...ride }, i): PhoneRide => ({
        ...ride,
        idx: FIRST + i,
        sdt: track[0]![0],
        edt: track.at(-1)![0],
        track,
      }),
    );
    this.#rides = new Map(rides.map((ride) => [ride.idx, ride]));
  }

  /** Of a user, or of one vehicle, the earliest first. */
  of({ uid, vid }: { uid?: number; vid?: number }): PhoneRide[] {
    const all = [...this.#rides.values()].sort((a, b) => a.sdt - b.sdt);
    return all.filter(
      (ride) => (uid === undefined || ride.uid === uid) && (vid === undefined || ride.vid === vid),
    );
  }

  find = (idx: number): PhoneRide | undefined => this.#rides.get(idx);

  /** A ride that comes once more is the one that it was. */
  add(ride: Omit<PhoneRide, 'idx' | 'track'>): PhoneRide {
    const known = this.of(ride).find(({ sdt }) => sdt === ride.sdt);
    // It may have been stopped and labelled since the phone first told of it.
    const { edt = known?.edt, tag = known?.tag } = ride;
    const kept: PhoneRide = { idx: this.newId(), track: [], ...known, ...ride, edt, tag };
    this.#rides.set(kept.idx, kept);
    return kept;
  }

  change(idx: number, changes: Partial<PhoneRide>) {
    const ride = this.#rides.get(idx);
    if (ride) Object.assign(ride, changes);
  }

  remove = (idx: number) => this.#rides.delete(idx);

  trackOf(vid: number, from: number, to: number): Point[] {
    return this.of({ vid }).flatMap(({ track }) => track.filter(([ts]) => ts >= from && ts < to));
  }
}
