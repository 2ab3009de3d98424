import { isRecord, list, number, record, type Shape, text } from '../../base/shapes';

/** Latitude and longitude. */
export type Place = readonly [latitude: number, longitude: number];

/** Somebody who needs help. */
export interface Victim {
  uid: number;
  nm: string;
  cmob: string;
  coord?: Place;
}

/** Somebody who comes to help. */
export interface Helper {
  uid: number;
  fn?: string;
  ln?: string;
  cmob: string;
  coord?: Place;
}

const coordinates = list(number);
const isVictim = record({ uid: number, nm: text, cmob: text }, { coord: coordinates });
const isHelper = record({ uid: number, cmob: text }, { fn: text, ln: text, coord: coordinates });

/** A place at 0, 0 lies in the ocean: it is not known. */
const placeIn = (coord: readonly number[] = []): Place | undefined => {
  const [latitude, longitude] = coord;
  return latitude && longitude ? [latitude, longitude] : undefined;
};

/** What was received is checked on a copy: others may read it, too. */
const read = <Checked extends { coord?: readonly number[] }>(
  value: unknown,
  isSound: Shape<Checked>,
) => {
  const copy: unknown = isRecord(value) ? { ...value } : value;
  return isSound(copy) ? { ...copy, coord: placeIn(copy.coord) } : undefined;
};

export function victimIn(value: unknown): Victim | undefined {
  const victim = read(value, isVictim);
  return victim && { uid: victim.uid, nm: victim.nm, cmob: victim.cmob, coord: victim.coord };
}

export const helpersIn = (value: unknown): Helper[] =>
  Array.isArray(value) ? value.flatMap((one) => read(one, isHelper) ?? []) : [];

export const nameOf = ({ fn = '', ln = '' }: Helper): string => `${fn} ${ln}`.trim();

/** A marker for the map. */
export const pointAt = (key: string, title: string, [latitude, longitude]: Place) => ({
  key,
  title,
  coord: { latitude, longitude },
});
