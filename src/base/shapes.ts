/**
 * Tells whether a value that has come from outside, for the bus, is what its type says. Optional
 * members and entries of lists that are not are taken out of it, so that one of them does not cost the
 * rest; numbers that have come as text are read.
 */
export type Shape<T> = (value: unknown) => value is T;
/** What a value is that has passed such a check. */
export type TypeOf<Check> = Check extends Shape<infer T> ? T : never;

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

const IS_NUMBER = /^-?\d+(\.\d+)?$/;

/** The number that has come as text. */
export const numberIn = (value: unknown): number | undefined =>
  typeof value === 'string' && IS_NUMBER.test(value) ? Number(value) : undefined;

/** Checks a member of a record or list. Where a text won't do but its number does, that is put there. */
function fits<M, Name extends keyof M>(shape: Shape<unknown>, members: M, name: Name): boolean {
  if (shape(members[name])) return true;
  const read = numberIn(members[name]);
  if (read === undefined || !shape(read)) return false;
  members[name] = read as M[Name];
  return true;
}

export const record =
  <Required extends Members, Optional extends Members>(
    required: Required,
    optional?: Optional,
  ): Shape<RecordOf<Required, Optional>> =>
  (value): value is RecordOf<Required, Optional> => {
    if (!isRecord(value)) return false;
    for (const name in required) if (!fits(required[name]!, value, name)) return false;
    for (const name in optional) {
      if (value[name] !== undefined && !fits(optional[name]!, value, name)) delete value[name];
    }
    return true;
  };

export const list =
  <T>(entry: Shape<T>): Shape<T[]> =>
  (value): value is T[] => {
    if (!Array.isArray(value)) return false;
    for (let i = value.length - 1; i >= 0; i--) if (!fits(entry, value, i)) value.splice(i, 1);
    return true;
  };

/** A record whose names come from the server. */
export const map =
  <T>(entry: Shape<T>): Shape<Record<string, T>> =>
  (value): value is Record<string, T> => {
    if (!isRecord(value)) return false;
    for (const name in value) if (!fits(entry, value, name)) delete value[name];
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
