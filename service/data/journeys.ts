import type { RouteName } from './routes';

/** How a vehicle spends its time: it drives the route there and back, and rests at both ends. */
export interface Journey {
  vid: number;
  route: RouteName;
  /** It turns round at this bend of the route already. */
  until?: number;
  /** km/h on a free road. */
  cruise: number;
  /** Seconds at a red light, by the bend of the route where it stands. */
  lights: Readonly<Record<number, number>>;
  /** Seconds of rest at each end. */
  rest: number;
  /** Seconds between two reports while it drives. */
  every: number;
  /** A two-wheeler leans into a bend. */
  leans: boolean;
}

export const JOURNEYS: readonly Journey[] = [
  {
    vid: 2001,
    route: 'Raja Park – Jawahar Circle',
    cruise: 52,
    lights: { 4: 25, 9: 40, 13: 15 },
    rest: 90,
    every: 1,
    leans: true,
  },
  {
    vid: 2002,
    route: 'Vaishali Nagar – Jal Mahal',
    cruise: 44,
    lights: { 5: 35, 10: 50, 14: 30, 16: 20 },
    rest: 180,
    every: 5,
    leans: false,
  },
  {
    vid: 2003,
    route: 'C-Scheme round',
    cruise: 34,
    lights: { 3: 20, 8: 15 },
    rest: 240,
    every: 10,
    leans: true,
  },
  {
    vid: 2101,
    route: 'Rambagh Circle – Sanganer',
    cruise: 48,
    lights: { 3: 30, 7: 45, 11: 20 },
    rest: 120,
    every: 2,
    leans: false,
  },
];

/** How a vehicle with a new tracker does: a short way, so that its first ride is soon there to be seen. */
export const FIRST_JOURNEY: Omit<Journey, 'vid'> = {
  route: 'C-Scheme round',
  until: 5,
  cruise: 42,
  lights: { 3: 10 },
  rest: 90,
  every: 1,
  leans: true,
};
