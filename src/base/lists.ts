type NumberField<T> = {
  [F in keyof T]: T[F] extends number | null | undefined ? F : never;
}[keyof T];

export const sum = <T>(list: readonly T[], field: NumberField<T>): number =>
  list.reduce((total, entry) => total + Number(entry[field] ?? 0), 0);

/** The largest value of a field, and at least 0. */
export const max = <T>(list: readonly T[], field: NumberField<T>): number =>
  list.reduce((largest, entry) => Math.max(largest, Number(entry[field] ?? 0)), 0);

/** Sorts the list itself by name. */
export const getSortedArray = <T extends { nm: string }>(
  list: T[] | null | undefined,
): T[] | undefined => list?.sort((a, b) => a.nm.toLowerCase().localeCompare(b.nm.toLowerCase()));

/** The entries whose field has the value; a number equals its text. */
export const filterObjectArray = <T>(
  list: readonly T[],
  value: string | number,
  field: keyof T,
): T[] => list.filter((entry) => String(entry[field]) === String(value));
