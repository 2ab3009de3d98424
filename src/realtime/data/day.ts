import type { ComputedRealtimeData, VehiclePing } from '../../base/bus';
import { hasPosition, sphericalCosinus } from '../../base/geo';
import type { RideHistory } from '../../host';
import { MANG_LIMIT, SPEED_THRESHOLD } from '../../store/constants';

type Day = ComputedRealtimeData['ride'];

/** Metres, and the seconds that they took. */
export interface Way {
  dst: number;
  dur: number;
}

const emptyDay = (): Day => ({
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
export function startDay(day: Day): void {
  Object.assign(day, emptyDay(), { latestEvt: day.latestEvt });
}

const readingUpTo = (limit: number, value: number | null | undefined) =>
  value && value > limit ? limit : value;

/** Takes what no vehicle can do for the most that it can. */
export function limit(ping: VehiclePing): void {
  ping.spd = readingUpTo(SPEED_THRESHOLD, ping.spd);
  ping.ang = readingUpTo(MANG_LIMIT, ping.ang);
}

function setAverage(day: Day): void {
  if (day.dur > 0) day.avs = (day.dst / day.dur) * 3.6;
}

/** The way between two messages; nothing when one of them knows no position. */
export function metresBetween(from: VehiclePing | undefined, to: VehiclePing): number {
  if (!hasPosition(from) || !hasPosition(to)) return 0;
  return sphericalCosinus(from.lat, from.lng, to.lat, to.lng);
}

/** Adds what a vehicle has done up to a message. */
export function addWay(day: Day, dst: number, dur: number, ping: VehiclePing): void {
  day.dst += dst;
  day.dur += dur;
  day.tps = Math.max(day.tps, ping.spd ?? 0);
  day.mang = Math.max(day.mang, ping.ang ?? 0);
  setAverage(day);
}

/** What the phone has recorded takes the place of what was counted here, but for what it lacks. */
export function setHistory(day: Day, history: RideHistory, lacks: Way): void {
  day.sdt = history.sdt;
  day.dst = history.dst + lacks.dst;
  day.dur = history.dur + lacks.dur;
  day.tps = Math.min(SPEED_THRESHOLD, Math.max(day.tps, history.tps));
  day.mang = Math.min(MANG_LIMIT, Math.max(day.mang, history.mang));
  day.rideStartTs = history.rideStartTs || day.rideStartTs;
  setAverage(day);
}
