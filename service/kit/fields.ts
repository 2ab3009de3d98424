import { refuse } from './refusal';

/** What a member of a request has to be: `read` gives its value, or nothing when it is unfit. */
export interface Field<T> {
  is: string;
  read(value: unknown): T | undefined;
  optional?: true;
}
export type Fields = Readonly<Record<string, Field<unknown>>>;

type OptionalNames<F extends Fields> = {
  [N in keyof F]: F[N] extends { optional: true } ? N : never;
}[keyof F];
type ValueOf<F> = F extends Field<infer T> ? T : never;
export type Values<F extends Fields> = {
  [N in Exclude<keyof F, OptionalNames<F>>]: ValueOf<F[N]>;
} & {
  [N in OptionalNames<F>]?: ValueOf<F[N]>;
};

const field = <T>(is: string, read: (value: unknown) => T | undefined): Field<T> => ({ is, read });

export const text = field('a text', (value) => (typeof value === 'string' ? value : undefined));
export const flag = field('true or false', (value) =>
  typeof value === 'boolean' ? value : undefined,
);
export const number = field('a number', (value) =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined,
);
export const integer = field('a whole number', (value) =>
  Number.isSafeInteger(value) ? (value as number) : undefined,
);
/** An id that may come as a number, too. */
export const id = field('an id', (value) =>
  typeof value === 'string' || Number.isSafeInteger(value) ? String(value) : undefined,
);
/** A whole number in a query or a form, where everything is text. */
export const digits = field('a whole number', (value) =>
  typeof value === 'string' && /^-?\d{1,15}$/.test(value) ? Number(value) : undefined,
);
/** How much of something, in a query. */
export const amount = field('a number that is not negative', (value) =>
  typeof value === 'string' && /^\d{1,15}(\.\d+)?$/.test(value) ? Number(value) : undefined,
);
/** A latitude or longitude in a query. */
export const degrees = field('a number of degrees', (value) =>
  typeof value === 'string' && /^-?\d{1,3}(\.\d+)?$/.test(value) ? Number(value) : undefined,
);
export const oneOf = <const T extends string>(...texts: readonly T[]) =>
  field(`one of ${texts.join(', ')}`, (value) => texts.find((text) => text === value));
export const listOf = <T>(item: Field<T>) =>
  field(`a list, each item ${item.is}`, (value) => {
    if (!Array.isArray(value)) return undefined;
    const items = value.map(item.read);
    return items.includes(undefined) ? undefined : (items as T[]);
  });
export const record = <F extends Fields>(fields: F) =>
  field('a record', (value) =>
    typeof value === 'object' && value && !Array.isArray(value)
      ? readFields(fields, value as Record<string, unknown>)
      : undefined,
  );
export const optional = <T>(wanted: Field<T>): Field<T> & { optional: true } => ({
  ...wanted,
  optional: true,
});

/** Takes the wanted members out of a record from outside, and refuses it when one is unfit. */
export function readFields<F extends Fields>(
  fields: F,
  source: Readonly<Record<string, unknown>>,
): Values<F> {
  const values: Record<string, unknown> = {};
  for (const [name, wanted] of Object.entries(fields)) {
    const given = source[name];
    if (wanted.optional && (given === undefined || given === null)) continue;
    values[name] = wanted.read(given);
    if (values[name] === undefined) refuse(`${name} has to be ${wanted.is}.`);
  }
  return values as Values<F>;
}
