import type { VehiclePing } from '../../base/bus';
import { hasPosition } from '../../base/geo';
import { SILENCE } from '../../base/motion';
import { RDH } from '../../base/services';
import { getLabel } from '../../store';
import * as dateTime from '../../texts/dateTime';
import { metresBetween } from '../data/day';
import type { Doing } from '../data/doing';
import { corrected } from '../data/underWay';

/** What the sheet tells of a vehicle's day: whole km/h, kilometres and seconds. */
export interface Figures {
  /** Absent while nobody can know it. */
  spd?: number;
  avs: number;
  tps: number;
  dur: number;
  ignOnDist: number;
}

const NONE: Figures = { spd: 0, avs: 0, tps: 0, dur: 0, ignOnDist: 0 };

/** A vehicle that stands goes 0 km/h, whatever was said last. */
export function speedNow(doing: Doing, said: number | null | undefined): number | undefined {
  if (doing === 'lost') return undefined;
  return doing === 'underWay' ? Math.round(said ?? 0) : 0;
}

/** The day of one of the user's vehicles. */
export function ownFigures(vid: number, doing: Doing): Figures {
  const ride = RDH.computedDataMap[vid]?.ride;
  if (!ride?.latestEvt) return NONE;
  return {
    spd: speedNow(doing, ride.latestEvt.spd),
    avs: Math.round(ride.avs),
    tps: Math.round(ride.tps),
    dur: ride.dur,
    ignOnDist: ride.dst / 1000,
  };
}

/** Adds up what somebody else's vehicle does while the user watches it. */
export class WatchedRide {
  figures: Figures = NONE;
  last?: VehiclePing;
  private speeds = 0;
  private messages = 0;

  constructor(latest?: VehiclePing) {
    if (latest) this.count(latest);
  }

  /** Counts the latest message once, however often it is shown, and only while the engine runs. */
  add(latest: VehiclePing | undefined): void {
    if (!hasPosition(latest) || !latest.ignition) return;
    this.last = corrected(this.last, latest);
    if (!this.last || latest.ts > this.last.ts) this.count(latest);
  }

  private count(ping: VehiclePing): void {
    const spd = Math.round(ping.spd ?? 0);
    const { figures } = this;
    // What happened during a longer silence is not known.
    const last = this.last && ping.ts - this.last.ts <= SILENCE ? this.last : undefined;
    this.speeds += spd;
    this.messages += 1;
    this.last = ping;
    const metres = metresBetween(last, ping);
    this.figures = {
      spd,
      avs: Math.round(this.speeds / this.messages),
      tps: Math.max(figures.tps, spd),
      dur: figures.dur + (last ? ping.ts - last.ts : 0),
      ignOnDist: figures.ignOnDist + metres / 1000,
    };
  }
}

/** After so many seconds without a message a vehicle that could be heard counts as parked. */
const RECENT = 120;

/** When the vehicle was last heard, in a line. */
export function getElapsedTime(ping: VehiclePing | null | undefined, doing: Doing): string {
  if (!ping) return '';
  const now = Math.floor(Date.now() / 1000);
  // No clock that runs ahead makes a vehicle heard in the future.
  const time = Math.min(now, Math.max(ping.ts, ping.hbtTs ?? 0));
  const isParked = doing !== 'lost' && time + RECENT < now;
  const clock = dateTime.getHourMin(new Date(time * 1000));
  const day = dateTime.getDateOrDay(time, true);
  return `${getLabel(isParked ? 'PARKED_SINCE' : 'LAST_SEEN_TEXT')}: ${clock}, ${day}`;
}

export const BARS = 5;

/** How many of the gauge's bars are lit. Without a known tank there is no gauge. */
export const litBars = (litres: number, capacity: number | null | undefined): number | undefined =>
  capacity ? Math.min(BARS, Math.ceil((litres / capacity) * BARS)) : undefined;
