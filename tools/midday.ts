import { runInThisContext } from 'node:vm';

/** An ordinary Thursday: yesterday, last week, last month and this year have rides and fill-ups. */
const START = Date.UTC(2026, 10, 19, 12);

/**
 * Has the clock of whoever runs it begin at midday of one and the same day. What vehicles have done,
 * and what is due, depends on the day; a check that does would fail on some.
 */
export const startAtMidday = `
  globalThis.Date = new Proxy(Date, {
    construct: (Real, values, made) =>
      Reflect.construct(Real, values.length ? values : [Date.now()], made),
    get: (Real, name) =>
      name === 'now' ? () => Real.now() + ${START - Date.now()} : Reflect.get(Real, name),
  });
`;

// This process, with the servers that it starts, and its browsers; pages have to run the script.
process.env.TZ = 'UTC';
runInThisContext(startAtMidday);
