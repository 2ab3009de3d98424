import type { Outcome } from '../../net';
import type { City, State } from '../places';
import type { KnownNumber, Proven } from './records';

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

export interface TitledCity extends City {
  /** The state's name. */
  sName?: string;
  /** Tells the city apart from all others. */
  title: string;
}

/** Gives each city its state, which is a part of the title where several cities have one name. */
export function titled(cities: readonly City[], states: readonly State[]): TitledCity[] {
  const stateNames = new Map(states.map(({ idx, nm }) => [idx, nm]));
  const counts = new Map<string, number>();
  for (const { nm } of cities) counts.set(nm, (counts.get(nm) ?? 0) + 1);
  return cities.map((city) => {
    const sName = stateNames.get(city.sid);
    const isAmbiguous = sName && counts.get(city.nm)! > 1;
    return { ...city, sName, title: isAmbiguous ? `${city.nm}, ${sName}` : city.nm };
  });
}

/** The most important cities, which have pictures; equals stay in their order. */
export const majorCities = <C extends City>(cities: readonly C[]): C[] =>
  cities.filter(({ score }) => (score ?? 0) > 0).sort((a, b) => (b.score ?? 0) - (a.score ?? 0));

/** The cities whose titles have the text in them, first those that begin with it. */
export function citiesWith<C extends Pick<TitledCity, 'title'>>(
  cities: readonly C[],
  text: string,
): C[] {
  const placeIn = ({ title }: C) => title.toLowerCase().indexOf(text.toLowerCase());
  return cities
    .filter((city) => placeIn(city) >= 0)
    .sort((a, b) => Math.sign(placeIn(a)) - Math.sign(placeIn(b)));
}
