import type { Outcome } from '../../net';
import type { City, KnownNumber, Proven } from './records';

type NextStep =
  'logIn' | 'enterCode' | 'signUp' | 'awaitCode' | 'noMoreCodes' | { refusal: string };

/** Where a mobile number leads, by what the server knows about it. */
export function nextStep(known: KnownNumber | null | undefined): NextStep {
  if (!known) return 'signUp';
  if (known.otpwait) return 'awaitCode';
  if (known.limitexhaust) return 'noMoreCodes';
  if (known.pwd && known.mbv) return 'logIn';
  return known.msg ? { refusal: known.msg } : 'enterCode';
}

/** Whether the server sends no more codes to this person. */
export const isUsedUp = ({ ok, data }: Outcome<unknown>): boolean =>
  !ok && !!(data as KnownNumber | undefined)?.limitexhaust;

export const fullNameOf = ({ fn, mn, ln }: Proven): string =>
  [fn, mn, ln].filter(Boolean).join(' ').trim();

/** The most important cities, which have pictures; equals stay in their order. */
export const majorCities = (cities: readonly City[]): City[] =>
  cities.filter(({ score }) => (score ?? 0) > 0).sort((a, b) => (b.score ?? 0) - (a.score ?? 0));

/** The cities whose names have the text in them, first those that begin with it. */
export function citiesWith(cities: readonly City[], text: string): City[] {
  const placeIn = ({ nm }: City) => nm.toLowerCase().indexOf(text.toLowerCase());
  return cities
    .filter((city) => placeIn(city) >= 0)
    .sort((a, b) => Math.sign(placeIn(a)) - Math.sign(placeIn(b)));
}
