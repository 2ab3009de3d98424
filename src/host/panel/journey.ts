import { sphericalCosinus } from '../../base/geo';
import type { Fix } from '../types';
import { ROUTES, type Route, type RouteId } from './routes';

/** The phone on its way along a route: where it was at a time, and how fast it goes. */
export interface Journey {
  route: RouteId;
  /** km/h */
  speed: number;
  /** Metres from the route's start at the time `since`. */
  metres: number;
  since: number;
}

export const routeOf = (journey: Journey): Route => ROUTES[journey.route];

const metresAt = ({ metres, speed, since }: Journey, time: number) =>
  metres + (speed / 3.6) * ((time - since) / 1000);

/** Another speed from here on, or another route from its start. */
export function travel(route: RouteId, speed: number, now: number, before?: Journey): Journey {
  const metres = before?.route === route ? metresAt(before, now) : 0;
  return { route, speed, metres, since: now };
}

/** Where the phone is at a time; at the end of the route it turns and comes back. */
export function fixAt(journey: Journey, now: number): Fix {
  const { points } = routeOf(journey);
  const legs = points.slice(1).map((to, index) => sphericalCosinus(...points[index]!, ...to));
  const length = legs.reduce((sum, leg) => sum + leg, 0);
  const travelled = metresAt(journey, now) % (2 * length);
  let rest = travelled > length ? 2 * length - travelled : travelled;
  let leg = 0;
  while (leg < legs.length - 1 && rest > legs[leg]!) rest -= legs[leg++]!;
  const [from, to] = [points[leg]!, points[leg + 1]!];
  const part = rest / legs[leg]!;
  return {
    lat: from[0] + (to[0] - from[0]) * part,
    lng: from[1] + (to[1] - from[1]) * part,
    hepe: 5,
    spd: journey.speed / 3.6,
  };
}
