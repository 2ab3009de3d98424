/*
 * Holds the made-up routes along which the phone can travel, each with one address for all its
 * places. `fixAt` joins the points by straight legs and turns back at the last one.
 */
import type { Address } from '../types';

/**
 * A route needs at least two points, and neighbours must differ, because `fixAt` divides by the
 * length of a leg.
 */
export interface Route {
  name: string;
  /** What is told about every place on the route. */
  address: Address;
  /** Latitude and longitude. */
  points: readonly (readonly [number, number])[];
}

const addressIn = (sublocality: string, postalCode: string): Address => ({
  sublocality,
  city: 'Jaipur',
  state: 'Rajasthan',
  country: 'India',
  postalCode,
  address: `${sublocality}, Jaipur, Rajasthan ${postalCode}`,
});

/** Ways through Jaipur along which the panel lets the phone move. */
export const ROUTES = {
  oldCity: {
    name: 'Old city',
    address: addressIn('Pink City', '302002'),
    points: [
      [26.9157, 75.8187],
      [26.9196, 75.8203],
      [26.9239, 75.8267],
      [26.9258, 75.8237],
      [26.9246, 75.8156],
      [26.9222, 75.8098],
      [26.9186, 75.8083],
    ],
  },
  airport: {
    name: 'To the airport',
    address: addressIn('Tonk Road', '302018'),
    points: [
      [26.9157, 75.8187],
      [26.9043, 75.8138],
      [26.8905, 75.8085],
      [26.8719, 75.8034],
      [26.8535, 75.8012],
      [26.8372, 75.7975],
      [26.8289, 75.8056],
    ],
  },
  amber: {
    name: 'Up to Amber Fort',
    address: addressIn('Amer', '302028'),
    points: [
      [26.9286, 75.8268],
      [26.9422, 75.8367],
      [26.9534, 75.8462],
      [26.9668, 75.8531],
      [26.9783, 75.8529],
      [26.9855, 75.8507],
    ],
  },
} satisfies Record<string, Route>;

/**
 * `satisfies` keeps the exact keys, so this is a union of them and not just string. The ids are
 * stored with a journey: renaming one leaves a kept journey without its route.
 */
export type RouteId = keyof typeof ROUTES;
