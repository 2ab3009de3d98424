import type { ComputedRealtimeData, VehiclePing } from '../../base/bus';
import { sphericalCosinus } from '../../base/geo';
import type { RideHistory } from '../../host';
import { MANG_LIMIT, SPEED_THRESHOLD } from '../../store/constants';

const emptyDay = (): ComputedRealtimeData['ride'] => ({
  sdt: 0,
  dst: 0,
  dur: 0,
  avs: 0,
  tps: 0,
  mang: 0,
  latestEvt: undefined,
  rideStartTs: undefined,
});

export const newRecord = (vid: number): ComputedRealtimeData => ({
  vid,
  ride: emptyDay(),
  fuel: { dst: 0, dstTs: undefined, remFuelFrmLastRefuel: 0, remFuel: 0, remKms: 0 },
  odoDst: 0,
});

/** The figures begin anew; where the vehicle is remains known. */
export function startDay({ ride }: ComputedRealtimeData): void {
  Object.assign(ride, emptyDay(), { latestEvt: ride.latestEvt });
}

const readingUpTo = (limit: number, value: number | null | undefined) =>
  value && value > limit ? limit : value;

/** Takes what no vehicle can do for the most that it can. */
export function limit(ping: VehiclePing): void {
  ping.spd = readingUpTo(SPEED_THRESHOLD, ping.spd);
  ping.ang = readingUpTo(MANG_LIMIT, ping.ang);
}

function setAverage(ride: ComputedRealtimeData['ride']): void {
  if (ride.dur > 0) ride.avs = (ride.dst / ride.dur) * 3.6;
}

/** The way between two messages; nothing when one of them knows no position. */
export function metresBetween(from: VehiclePing | undefined, to: VehiclePing): number {
  if (from?.lat == null || from.lng == null || to.lat == null || to.lng == null) return 0;
  return sphericalCosinus(from.lat, from.lng, to.lat, to.lng);
}

/** Adds the stretch that ends with a message to the figures of a vehicle that was under way. */
export function addStretch({ ride }: ComputedRealtimeData, ping: VehiclePing, metres: number) {
  if (ride.latestEvt) ride.dur += Math.max(0, ping.ts - ride.latestEvt.ts);
  ride.dst += metres;
  ride.tps = Math.max(ride.tps, ping.spd ?? 0);
  ride.mang = Math.max(ride.mang, ping.ang ?? 0);
  setAverage(ride);
}

/** What the phone has recorded of the day takes the place of what was counted here. */
export function setHistory({ ride }: ComputedRealtimeData, day: RideHistory): void {
  ride.sdt = day.sdt;
  ride.dst = day.dst;
  ride.dur = day.dur;
  ride.tps = Math.min(SPEED_THRESHOLD, Math.max(ride.tps, day.tps));
  ride.mang = Math.min(MANG_LIMIT, Math.max(ride.mang, day.mang));
  ride.rideStartTs = day.rideStartTs || ride.rideStartTs;
  setAverage(ride);
}
