/*
 * Writes the value of a statistic as text with its unit, in a long or a short form. `getStatLabel`
 * looks up the writers for the statistic in `WRITERS`, settles missing values and calls one of
 * them; a statistic without an entry falls back to `plain`. The sample axis functions supply marks
 * for graphs without data, and the y-axis takes its texts from `getStatLabel` too.
 */
import { DUMMY_X_VALUES, DUMMY_Y_VALUES } from '../store/constants';
import { getLabel } from '../store/labels';
import { durationText, formatAMPM, secondsToHm } from './dateTime';
import { distance, inWords, price, speed } from './units';

const LAKH = 100_000;

/** Writes a large amount in lakhs. */
function shorten(amount: string): string {
  // Takes a figure that is already rounded and, below a lakh, returns it untouched with its
  // decimals. `150000.00` becomes `1.5L`, and `200000` becomes `2L`, as a final `.0` is cut.
  const value = Number(amount);
  return value < LAKH ? amount : `${(value / LAKH).toFixed(1).replace(/\.0$/, '')}L`;
}

/** Writes a value; `decimals` overrides the number of decimals that the statistic has by itself. */
type Writer = (value: number, decimals?: number) => string;

/**
 * `speed` caps the figure at its threshold and then ignores `decimals`, so 260 is written as 250.
 */
const wholeSpeed: Writer = (value, decimals = 0) => inWords(speed(value, decimals));

const percent: Writer = (value, decimals = 0) => `${value.toFixed(decimals)}%`;

const plain: Writer = (value, decimals = 0) => value.toFixed(decimals);

/**
 * `ownDecimals` applies when the caller passes undefined; an explicit 0 still counts.
 */
const amount =
  (ownDecimals: number): Writer =>
  (value, decimals = ownDecimals) =>
    price(value.toFixed(decimals));

/**
 * Shortening must come before `price`, because `Number` could not read a text with the currency
 * sign.
 */
const shortAmount: Writer = (value, decimals = 0) => price(shorten(value.toFixed(decimals)));

const kilograms =
  (ownDecimals: number): Writer =>
  (value, decimals = ownDecimals) =>
    `${value.toFixed(decimals)} ${getLabel('KILOGRAMS_TEXT')}`;

function litres(value: number, decimals = 2): string {
  const volume = value.toFixed(decimals);
  // Singular or plural follows the rounded figure, so 1.004 is written as `1.00` with the
  // singular.
  return `${volume} ${getLabel(Number(volume) === 1 ? 'LITRE' : 'LITRES')}`;
}

const shortLitres: Writer = (value, decimals = 2) =>
  `${shorten(value.toFixed(decimals))} ${getLabel('L')}`;

const kilometres: Writer = (value, decimals = 2) => inWords(distance(value, decimals));

const shortKilometres: Writer = (value, decimals = 0) => {
  const [figure, unit] = distance(value, decimals);
  return inWords([shorten(figure), unit]);
};

/**
 * The flags ask for zero as minutes, a text and no padding. Seconds are dropped, so 45 reads as
 * zero minutes.
 */
const duration: Writer = (value) => secondsToHm(value, true, false, true);

/** How each statistic is written, and how where room is short. */
const WRITERS: Readonly<Record<string, { long: Writer; short?: Writer }>> = {
  distance: { long: kilometres, short: shortKilometres },
  duration: { long: duration, short: durationText },
  topSpeed: { long: wholeSpeed },
  avgSpeed: { long: wholeSpeed },
  fuelConsumption: { long: litres, short: shortLitres },
  fuelConsumptionInLts: { long: litres, short: shortLitres },
  fuelConsumptionInRs: { long: amount(0), short: shortAmount },
  fuelSpending: { long: amount(0), short: shortAmount },
  fcSaving: { long: amount(0), short: shortAmount },
  fCostPerKM: { long: amount(2), short: amount(1) },
  emissionSaved: { long: kilograms(1), short: kilograms(0) },
  batteryStatus: { long: percent },
  rideScore: { long: percent },
};

/** A vehicle without a ride score has lost no points yet. */
const FULL_SCORE = 100;

export function getStatLabel(
  value: number | string | null | undefined,
  statType: string,
  decimals?: number,
  emptyWhenZero = false,
  short = false,
): string {
  // Catches null, undefined and an empty text as well as 0. It comes before the default score, so
  // a missing ride score gives an empty text here, not 100%.
  if (emptyWhenZero && !value) return '';
  // A score may be a word such as `New`, which `Number` would turn into NaN.
  if (statType === 'rideScore' && typeof value === 'string') return value;
  // A statistic without a short writer uses its long one for both forms.
  const { long, short: shortWriter = long } = WRITERS[statType] ?? { long: plain };
  const missing = statType === 'rideScore' ? FULL_SCORE : 0;
  return (short ? shortWriter : long)(Number(value ?? missing), decimals);
}

/** The distance between the marks on the y-axis of a graph that has no values yet. */
const SAMPLE_STEPS: Readonly<Record<string, number>> = {
  distance: 10_000,
  duration: 1800,
  avgSpeed: 15,
  topSpeed: 15,
  fuelConsumption: 1,
  fuelSpending: 100,
  batteryStatus: 20,
};

export function getDummyYAxisPoints(statType: string): Record<number, string> {
  const step = SAMPLE_STEPS[statType];
  // An unlisted statistic gets no marks, so the result is an empty object.
  if (!step) return {};
  // Counting from `i + 1` keeps the first mark above zero, which would be written as an empty text
  // because `emptyWhenZero` is set.
  return Object.fromEntries(
    DUMMY_Y_VALUES.map((position, i) => [
      position,
      getStatLabel(step * (i + 1), statType, undefined, true, true),
    ]),
  );
}

/**
 * Paired by index with `DUMMY_X_VALUES`, so that list needs a position for each hour here.
 */
const SAMPLE_HOURS = [9, 11, 13];

export const getDummyXAxisPoints = (): Record<number, string> =>
  Object.fromEntries(SAMPLE_HOURS.map((hour, i) => [DUMMY_X_VALUES[i], formatAMPM(hour)]));
