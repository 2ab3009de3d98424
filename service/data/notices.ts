/** What the servers tell every user alike. */

const slot = (from: number, to: number) => [
  { from: { h: from, m: 0, s: 0 }, to: { h: to, m: 0, s: 0 } },
];
/**
 * Greetings differ in their text and hours alone; the rest is the same for each. The type of
 * `hours` is taken from `slot`, so a change of its shape carries over to here.
 */
const hello = (text: string, hours: ReturnType<typeof slot>) => ({
  message: { en: [text, '!'] },
  keys: ['fn'],
  date: [],
  hours,
  priority: 0,
  typ: [],
  ftyp: [],
  hwtyp: [],
});

/**
 * The slots do not overlap, so no moment belongs to two greetings. `slot(5, 11)` runs from 5:00:00
 * to 11:00:00.
 */
export const GREETINGS = [
  hello('Good morning', slot(5, 11)),
  hello('Good afternoon', slot(12, 16)),
  hello('Good evening', slot(17, 22)),
];

/** Longer warranties: the plain one, and what is offered around the dates that `key` names. */
export const WARRANTY_PLANS = [
  { OfferID: 0, pid: 4, amt: 1499 },
  {
    OfferID: 1,
    pid: 1,
    schema: 'device',
    key: 'dm',
    period: [{ start: 0, end: 15 }],
    amt: 1499,
    offer: { amt: 899, duration: '1 year', percentOff: '40%' },
  },
  {
    OfferID: 2,
    pid: 2,
    schema: 'warranty',
    key: 'sed',
    period: [{ start: -60, end: 0 }],
    amt: 1499,
    offer: { amt: 1199, duration: '1 year', percentOff: '20%' },
  },
  {
    OfferID: 3,
    pid: 3,
    schema: 'warranty',
    key: 'sed',
    period: [{ start: 0, end: 30 }],
    amt: 1499,
    offer: { amt: 1399, duration: '1 year', percentOff: '7%' },
  },
];
