/**
 * Tells whether a value that has come from outside, for the bus, is what its type says. Optional
 * members and entries of lists that are not are taken out of it, so that one of them does not cost the
 * rest.
 */
export type Shape<T> = (value: unknown) => value is T;

type Members = Readonly<Record<string, Shape<unknown>>>;
type Shaped<M extends Members> = { [Name in keyof M]: M[Name] extends Shape<infer T> ? T : never };
type RecordOf<Required extends Members, Optional extends Members> = Record<string, unknown> &
  Shaped<Required> &
  Partial<Shaped<Optional>>;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const anything: Shape<unknown> = (_value): _value is unknown => true;
export const number: Shape<number> = (value) => typeof value === 'number';
export const text: Shape<string> = (value) => typeof value === 'string';
export const flag: Shape<boolean> = (value) => typeof value === 'boolean';

export const record =
  <Required extends Members, Optional extends Members>(
    required: Required,
    optional?: Optional,
  ): Shape<RecordOf<Required, Optional>> =>
  (value): value is RecordOf<Required, Optional> => {
    if (!isRecord(value)) return false;
    for (const name in required) if (!required[name]!(value[name])) return false;
    for (const name in optional) {
      if (value[name] !== undefined && !optional[name]!(value[name])) delete value[name];
    }
    return true;
  };

export const list =
  <T>(entry: Shape<T>): Shape<T[]> =>
  (value): value is T[] => {
    if (!Array.isArray(value)) return false;
    const good = value.filter(entry);
    if (good.length < value.length) {
      value.length = 0;
      for (const one of good) value.push(one);
    }
    return true;
  };

/** A record whose names come from the server. */
export const map =
  <T>(entry: Shape<T>): Shape<Record<string, T>> =>
  (value): value is Record<string, T> => {
    if (!isRecord(value)) return false;
    for (const name in value) if (!entry(value[name])) delete value[name];
    return true;
  };

export const maybe =
  <T>(shape: Shape<T>): Shape<T | null | undefined> =>
  (value): value is T =>
    value == null || shape(value);

export const either =
  <A, B>(one: Shape<A>, other: Shape<B>): Shape<A | B> =>
  (value): value is A | B =>
    one(value) || other(value);

const measured = maybe(number);
const switched = maybe(flag);

/** The members of a `VehiclePing`. */
export const vehiclePing = record(
  { vid: number, ts: number },
  {
    lat: measured,
    lng: measured,
    alt: measured,
    hepe: measured,
    vepe: measured,
    spd: measured,
    brg: measured,
    ang: measured,
    temp: measured,
    ignition: switched,
    motion: switched,
    mainPower: switched,
    relayState: switched,
    rideid: measured,
    devid: measured,
    hbtTs: measured,
  },
);
