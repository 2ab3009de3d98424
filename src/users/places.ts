import { list, maybe, number, record, text } from '../base/shapes';
import { ask, request } from '../net';

export interface State {
  idx: number;
  nm: string;
}

export interface City extends State {
  /** The state's id. */
  sid: number;
  img?: string | null;
  /** The more important, the higher. */
  score?: number | null;
}

const place = { idx: number, nm: text };

/** The states of a country, also for somebody who is not signed in. */
export const fetchStates = (countryId: number) =>
  request<State[]>({
    role: 'qemHost',
    path: '/crm/geolocation/geolocation/getstatesbycountryid',
    query: { idx: countryId },
    road: 'plain',
    shape: list(record(place)),
  });

export const fetchCities = (stateId: number | string) =>
  ask<State[]>({
    role: 'qemHost',
    path: '/crm/geolocation/geolocation/getcitiesbystateid',
    query: { idx: stateId },
    shape: list(record(place)),
  });

/** Every city with its state, for somebody who is still to sign in. */
export const fetchAllCities = () =>
  request<City[]>({
    role: 'qemHost',
    path: '/crm/geolocation/geolocation/getallcities',
    road: 'plain',
    shape: list(record({ ...place, sid: number }, { img: maybe(text), score: maybe(number) })),
  });
