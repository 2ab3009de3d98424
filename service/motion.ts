import { calendarOf } from './data/calendar';
import type { Journey } from './data/journeys';
import { DAYS_OF_PAST, outingsOn } from './data/outings';
import { type Point, ROUTES } from './data/routes';
import { degrees, type Place, pathOf, STEP, turn } from './path';

/** Metres a second, each second: what the vehicle's brakes, its engine and its rider bear. */
const BRAKING = 1.6;
const SIDEWAYS = 2.2;
const GRAVITY = 9.81;
/** Seconds. */
const JUST_SET_OFF = 45;

/** A place on the way with the speed (m/s) there and the second at which it is reached. */
type Pass = Place & { v: number; t: number };

/** Drives a route as fast as it allows; waits as many seconds at some of its points. */
function drive(route: readonly Point[], cruise: number, waits: ReadonlyMap<number, number>) {
  const { places, at } = pathOf(route);
  const last = places.length - 1;
  const halts = new Map([...waits].map(([point, wait]) => [at[point], wait]));

  const speeds = places.map(({ bend }, i) =>
    i === 0 || i === last || halts.has(i)
      ? 0
      : Math.min(cruise / 3.6, Math.sqrt(SIDEWAYS / Math.abs(bend))),
  );
  const reach = (i: number, from: number) => {
    const fastest = Math.sqrt(speeds[from]! ** 2 + 2 * BRAKING * STEP);
    speeds[i] = Math.min(speeds[i]!, fastest);
  };
  for (let i = last - 1; i >= 0; i--) reach(i, i + 1);
  for (let i = 1; i <= last; i++) reach(i, i - 1);

  let t = 0;
  const passes = places.flatMap((place, i): Pass[] => {
    const v = speeds[i]!;
    if (i) t += (2 * STEP) / (speeds[i - 1]! + v);
    const arrival = { ...place, v, t };
    t += halts.get(i) ?? 0;
    return halts.has(i) ? [arrival, { ...arrival, t }] : [arrival];
  });
  return { passes, duration: Math.ceil(t) };
}

const between = (from: number, to: number, part: number) => from + (to - from) * part;

function along(passes: readonly Pass[], t: number) {
  let low = 0;
  let high = passes.length - 1;
  while (high - low > 1) {
    const middle = (low + high) >> 1;
    if (passes[middle]!.t <= t) low = middle;
    else high = middle;
  }
  const from = passes[low]!;
  const to = passes[high]!;
  const part = Math.min(1, (t - from.t) / (to.t - from.t || 1));
  const v = between(from.v, to.v, part);
  return {
    lat: between(from.lat, to.lat, part),
    lng: between(from.lng, to.lng, part),
    spd: v * 3.6,
    brg: (from.brg + turn(from.brg, to.brg) * part + 360) % 360,
    ang: Math.abs(degrees(Math.atan((v * v * between(from.bend, to.bend, part)) / GRAVITY))),
  };
}

const DAY = 86_400;

type Ways = Record<'there' | 'back', ReturnType<typeof drive>>;

/** By vehicle; they are the same whenever a service is started. */
const known = new Map<number, Ways>();

function waysOf({ vid, route: name, until, cruise, lights }: Omit<Journey, 'every'>): Ways {
  const route = ROUTES[name].slice(0, until && until + 1) as readonly Point[];
  const waits = Object.entries(lights).map(([point, wait]) => [Number(point), wait] as const);
  const waitsBack = waits.map(([point, wait]) => [route.length - 1 - point, wait] as const);
  const ways = known.get(vid) ?? {
    there: drive(route, cruise, new Map(waits)),
    back: drive([...route].reverse(), cruise, new Map(waitsBack)),
  };
  known.set(vid, ways);
  return ways;
}

/**
 * Tells what a vehicle does at any second. On earlier days it went to the other end of its route and
 * came back, as its outings say. When the service starts it has been there and back once more, and has
 * just set off again; from then on it drives round and round. One that gets its tracker only now has no
 * past: it stands until `setsOff`, in epoch seconds.
 */
export function motionOf(journey: Omit<Journey, 'every'>, started: number, setsOff?: number) {
  const { vid, rest, leans } = journey;
  const { there, back } = waysOf(journey);
  const turned = there.duration + rest;
  const round = turned + back.duration + rest;
  const atHome = round - 1;
  const begin = setsOff ?? Math.floor(started / 1000) - round - JUST_SET_OFF;
  const midnight = (time: number) => calendarOf(time * 1000)(0) / 1000;
  const today = setsOff ?? midnight(begin);
  const first = setsOff ?? today - DAYS_OF_PAST * DAY;

  /** The day that was last asked for; most questions are about the same one. */
  let plan = { start: 0, outings: outingsOn(vid, 0) };
  function planOf(seconds: number) {
    if (seconds < plan.start || seconds >= plan.start + DAY) {
      const start = midnight(seconds);
      plan = { start, outings: outingsOn(vid, start) };
    }
    return plan;
  }

  /** The second of its round at which the vehicle is. */
  function secondOfRound(seconds: number): number {
    if (seconds >= begin) return (seconds - begin) % round;
    if (seconds >= today || seconds < first) return atHome;
    const { start, outings } = planOf(seconds);
    const time = seconds - start;
    const outing = outings.findLast(([leaves]) => leaves <= time);
    if (!outing) return atHome;
    const [leaves, returns] = outing;
    return time < returns
      ? Math.min(time - leaves, turned - 1)
      : Math.min(turned + time - returns, atHome);
  }

  /** Until when a vehicle that rests at a second surely does so. */
  function restsUntil(seconds: number): number {
    if (seconds >= begin) {
      const second = (seconds - begin) % round;
      return seconds - second + (second < turned ? turned : round);
    }
    if (seconds >= today) return begin;
    if (seconds < first) return first;
    const { start, outings } = planOf(seconds);
    const next = outings.flat().find((time) => start + time > seconds);
    return next === undefined ? midnight(start + 1.5 * DAY) : start + next;
  }

  const at = (seconds: number) => {
    const second = secondOfRound(seconds);
    const isBack = second >= turned;
    const t = second - (isBack ? turned : 0);
    const way = isBack ? back : there;
    const ignition = t < way.duration;
    const { lat, lng, spd, brg, ang } = along(way.passes, t);
    // A year has so many of these that copying them in one go would take seconds.
    return {
      lat,
      lng,
      spd,
      brg,
      ang: leans ? ang : 0,
      motion: spd > 1,
      ignition,
      /** When this drive, or the rest after it, began. */
      since: Math.round(seconds - t) + (ignition ? 0 : way.duration),
    };
  };
  return {
    at,
    restsUntil,
    begin,
    /** The midnight before which a vehicle has done the same whenever the service was started. */
    settled: setsOff === undefined ? today : 0,
  };
}
