import type { FieldInfo, Scalar } from './fields';

export type Numbers = Float64Array | Float32Array | Int8Array;

/**
 * How one kind of value is stored. A missing number is NaN, which is unequal to every number and
 * neither above nor below one: just what a condition wants of null.
 */
export interface Kind {
  /** The array for numbers; other values lie in a plain one. */
  Numbers?: new (
    length: number,
  ) => Numbers;
  /** The stored form of null; for lists and dictionaries, the empty one. */
  null: unknown;
  /** What a field that cannot be null holds when nothing was ever given. */
  zero?: unknown;
  /** The stored form of a value; undefined when the value is of another kind. */
  store(value: unknown): unknown;
  read(stored: unknown): unknown;
}

const asIs = (stored: unknown) => stored;

const double: Kind = {
  Numbers: Float64Array,
  null: Number.NaN,
  zero: 0,
  store: (value) => (typeof value === 'number' ? value : undefined),
  read: (stored) => (Number.isNaN(stored) ? null : stored),
};

const scalars: Record<Scalar, Kind> = {
  double,
  int: { ...double, store: (value) => (typeof value === 'number' ? Math.trunc(value) : undefined) },
  float: {
    ...double,
    Numbers: Float32Array,
    store: (value) => (typeof value === 'number' ? Math.fround(value) : undefined),
  },
  bool: {
    Numbers: Int8Array,
    null: -1,
    zero: 0,
    store: (value) => (typeof value === 'boolean' ? Number(value) : undefined),
    read: (stored) => (stored === -1 ? null : stored === 1),
  },
  text: {
    null: null,
    zero: '',
    store: (value) => (typeof value === 'string' ? value : undefined),
    read: asIs,
  },
};

/** Lists and dictionaries are stored frozen, as they are handed out. */
function listOf(item: Kind, hasNulls: boolean): Kind {
  const element = (value: unknown) => {
    if (value === null) return hasNulls ? null : undefined;
    const stored = item.store(value);
    return stored === undefined ? undefined : item.read(stored);
  };
  return {
    null: Object.freeze([]),
    store(value) {
      if (!Array.isArray(value)) return undefined;
      const elements = value.map(element);
      return elements.includes(undefined) ? undefined : Object.freeze(elements);
    },
    read: asIs,
  };
}

const plainTypes = ['string', 'number', 'boolean'];
const dictionary: Kind = {
  null: Object.freeze({}),
  store(value) {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
    const isPlain = (entry: unknown) => entry === null || plainTypes.includes(typeof entry);
    return Object.values(value).every(isPlain) ? Object.freeze({ ...value }) : undefined;
  },
  read: asIs,
};

/** Whether two stored forms say the same: lists and dictionaries are made anew each time. */
export function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, i) => Object.is(item, b[i]));
  }
  const others = new Map(Object.entries(b));
  const entries = Object.entries(a);
  const isIn = ([key, value]: [string, unknown]) =>
    others.has(key) && Object.is(value, others.get(key));
  return entries.length === others.size && entries.every(isIn);
}

/** A list of rows is stored as their slots; the table turns one into the other. */
const links: Kind = { null: Object.freeze([]), store: () => undefined, read: asIs };

export function kindOf({ kind, item, optional }: FieldInfo): Kind {
  if (kind === 'dictionary') return dictionary;
  if (kind === 'links') return links;
  return kind === 'list' ? listOf(scalars[item!], optional) : scalars[kind];
}
