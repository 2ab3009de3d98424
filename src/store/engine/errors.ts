/** What can go wrong with a database's file, as far as a person is told different things about it. */
export type StoreFault =
  /** It is no database, or parts of it cannot be read. */
  | 'damaged'
  /** A newer version of the application wrote it. */
  | 'newer'
  /** The device has no room left. */
  | 'full'
  /** The data could not be brought to this version. */
  | 'upgrade'
  /** Another page of the same browser holds it. */
  | 'elsewhere'
  /** Nothing can be stored here, as in some private windows; or something unforeseen. */
  | 'unavailable';

export class StoreError extends Error {
  override readonly name = 'StoreError';

  constructor(
    readonly fault: StoreFault,
    cause: unknown,
  ) {
    super(`${fault}: ${cause instanceof Error ? cause.message : cause}`, { cause });
  }
}

const signs: [RegExp, StoreFault][] = [
  [/not a database|malformed|no such (table|column)/i, 'damaged'],
  [/disk is full|quota/i, 'full'],
  [/NoModificationAllowed/, 'elsewhere'],
];

/** Tells by its words what an error of the file's engine means. */
export function storeError(error: unknown): StoreError {
  if (error instanceof StoreError) return error;
  const fault = signs.find(([words]) => words.test(String(error)))?.[1];
  return new StoreError(fault ?? 'unavailable', error);
}
