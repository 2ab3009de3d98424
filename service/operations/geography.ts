/*
 * Answers the lists of countries, states and cities from fixed data, through open operations whose
 * handlers use no account. An id without entries gives an empty list rather than a refusal.
 */
import { CITIES } from '../data/cities';
import { STATES } from '../data/places';
import type { Feature } from '../kit/feature';
import { digits, type Field } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { picturesFor } from './tour';

const COUNTRIES = ['India', 'Nepal', 'Bangladesh', 'Sri Lanka', 'Bhutan'].map((nm) => ({ nm }));

/** A state may come with its name behind the id. */
const stateId: Field<number> = {
  is: digits.is,
  // Keeps what stands before the first comma: "29,Rajasthan" is read as 29, and a plain "29" works
  // too.
  read: (value) => digits.read(String(value).split(',')[0]),
};

export const geography: Feature = {
  operations: [
    openOperation({
      method: 'GET',
      path: '/crm/geolocation/geolocation/getstatesbycountryid',
      query: { idx: digits },
      answer: ({ query }) => STATES[query.idx] ?? [],
    }),
    openOperation({
      method: 'GET',
      path: '/crm/geolocation/geolocation/getcitiesbystateid',
      query: { idx: stateId },
      answer: ({ query }) =>
        CITIES.filter(({ sid }) => sid === query.idx).map(({ idx, nm }) => ({ idx, nm })),
    }),
    openOperation({
      method: 'GET',
      path: '/crm/geolocation/geolocation/getallcountries',
      answer: () => COUNTRIES,
    }),
    openOperation({
      method: 'GET',
      path: '/crm/geolocation/geolocation/getallcities',
      // Just cities with a score have a picture, and its name comes from the city's: New Delhi
      // leads to city-new-delhi.png. Others get null.
      answer: ({ world, request }) =>
        CITIES.map((city) => ({
          ...city,
          img: city.score
            ? `${picturesFor(world, request)}/city-${city.nm.toLowerCase().replace(' ', '-')}.png`
            : null,
        })),
    }),
  ],
};
