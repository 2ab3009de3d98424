/** Ends an operation with another status than 200; the data is mostly a text for the user. */
export class Refusal extends Error {
  constructor(
    readonly data: unknown,
    readonly status: number,
  ) {
    super(typeof data === 'string' ? data : JSON.stringify(data));
  }
}

export function refuse(data: unknown, status = 400): never {
  throw new Refusal(data, status);
}
