/*
 * Turns a number of seconds into display text, or into figures paired with unit labels. Functions
 * that take a duration break it up with `split`, then differ in the units they keep, the padding
 * and the look of zero. `convertDecimalTimeToHrsMins` first turns hours into seconds, while
 * `getHrMinSecDur` starts from finished parts such as those of `getHmsObj`. Unit labels are looked
 * up on each call, so nothing is cached here.
 */
import { getLabel } from '../../store/labels';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const plain = (value: number) => String(value);
const twoDigits = (value: number) => plain(value).padStart(2, '0');

/**
 * Hours are not capped at a day: 90061 seconds give h 25, m 1, s 1. Fractions of a second are
 * dropped.
 */
const split = (seconds: number) => ({
  h: Math.floor(seconds / HOUR),
  m: Math.floor((seconds % HOUR) / MINUTE),
  s: Math.floor(seconds % MINUTE),
});

/** A duration as texts with their units. Hours, or hours and minutes, may be left out. */
interface DurationParts {
  h?: string;
  hTxt?: string;
  m?: string;
  mTxt?: string;
  s?: string;
  sTxt?: string;
}

/**
 * Spreading `false` adds nothing, so a unit that is left out has no key at all. Minutes stay once
 * there are hours: 65 gives m `01` and s `05` without h, while 3605 gives `01`, `00`, `05`.
 * `always` keeps all three units.
 */
export function getHmsObj(seconds: number, always = false, noPad = false): DurationParts {
  const { h, m, s } = split(seconds);
  const text = noPad ? plain : twoDigits;
  return {
    ...((h > 0 || always) && { h: text(h), hTxt: getLabel('HRS_TEXT') }),
    ...((h > 0 || m > 0 || always) && { m: text(m), mTxt: getLabel('MIN_TEXT') }),
    s: text(s),
    sTxt: getLabel('SEC_TEXT'),
  };
}

export function secondsToHms(seconds: number | null | undefined, colon = false): string {
  const [hours, minutes, secs] = [
    getLabel('HOURS_UNIT'),
    getLabel('MINUTES_UNIT'),
    getLabel('SECONDS_UNIT'),
  ];
  // Zero, null, undefined and NaN all leave here, before `colon` is looked at.
  if (!seconds) return `00${secs}`;
  const { h, m, s } = split(seconds);
  if (colon) return [h, m, s].map(twoDigits).join(':');
  // A zero is written here as a single `0`. It shows just after hours, since `middle` is dropped
  // when both hours and minutes are zero.
  const middle = `${m === 0 ? 0 : twoDigits(m)}${minutes} `;
  return `${h > 0 ? `${twoDigits(h)}${hours} ` : ''}${h > 0 || m > 0 ? middle : ''}${twoDigits(s)}${secs}`;
}

const zeroMinutes = () => `0 ${getLabel('MIN_TEXT')}`;

/**
 * Returns an empty text when both figures are zero; callers rely on that with `||` to choose their
 * own form of zero.
 */
function hoursAndMinutes(h: number, m: number, text = plain): string {
  const minutes = `${text(m)} ${getLabel('MIN_TEXT')}`;
  if (h > 0) return `${text(h)} ${getLabel('HRS_TEXT')} ${minutes}`;
  return m > 0 ? minutes : '';
}

interface HoursAndMinutes {
  h: string;
  hTxt: string;
  m: string;
  mTxt: string;
}

/**
 * The literal `true` for `asObject` selects this overload, so callers get the object type without
 * a cast.
 */
export function secondsToHm(
  seconds: number,
  zeroAsMinutes: boolean | undefined,
  asObject: true,
  noPad?: boolean,
): HoursAndMinutes;
export function secondsToHm(
  seconds: number,
  zeroAsMinutes?: boolean,
  asObject?: false,
  noPad?: boolean,
): string;
export function secondsToHm(
  seconds: number,
  zeroAsMinutes = false,
  asObject = false,
  noPad = false,
): string | HoursAndMinutes {
  const { h, m } = split(seconds);
  const text = noPad ? plain : twoDigits;
  // The object has all four fields even for zero, so `zeroAsMinutes` has no effect on it.
  if (asObject) {
    return { h: text(h), hTxt: getLabel('HRS_TEXT'), m: text(m), mTxt: getLabel('MIN_TEXT') };
  }
  return hoursAndMinutes(h, m, text) || (zeroAsMinutes ? zeroMinutes() : '');
}

interface DaysToSeconds {
  d: number;
  dTxt: string;
  h: number;
  hTxt: string;
  m: number;
  mTxt: string;
  s: number;
}

export function secondsToDhm(
  seconds: number,
  zeroAsMinutes: boolean | undefined,
  asObject: true,
): DaysToSeconds;
export function secondsToDhm(seconds: number, zeroAsMinutes?: boolean, asObject?: false): string;
export function secondsToDhm(
  seconds: number,
  zeroAsMinutes = false,
  asObject = false,
): string | DaysToSeconds {
  const d = Math.floor(seconds / DAY);
  // Taking whole days off first keeps h below 24: 90061 seconds give d 1, h 1, m 1, s 1.
  const { h, m, s } = split(seconds % DAY);
  const dTxt = d > 1 ? 'days' : 'day';
  if (asObject) {
    return { d, dTxt, h, hTxt: getLabel('HRS_TEXT'), m, mTxt: getLabel('MIN_TEXT'), s };
  }
  const text = `${d > 0 ? `${d} ${dTxt} ` : ''}${hoursAndMinutes(h, m)}`;
  return text || (zeroAsMinutes ? zeroMinutes() : '');
}

/** The parts of a duration as one text, the numbers right before their units. */
export function getHrMinSecDur({ h, hTxt, m, mTxt, s, sTxt }: DurationParts): string {
  const hours = h ? `${h}${hTxt} ` : '';
  // The parts are texts, so `00` counts as present; just an absent or empty part is falsy. Once a
  // greater unit is there, a missing figure is filled with `00`.
  const minutes = m || h ? `${m || '00'}${mTxt} ` : '';
  const seconds = s || m || h ? `${s || '00'}${sTxt}` : '';
  return hours + minutes + seconds;
}

/** A duration in decimal hours, as words (`2 hr 5 min`) or as figures (`2:5`). */
export function convertDecimalTimeToHrsMins(hours: number, words = false): string {
  // Rounding to whole seconds comes before the split, which floors. 2.0833 hours are 7499.88
  // seconds: rounded to 7500 they give 2 and 5, but unrounded they would give 2 and 4.
  const { h, m, s } = split(Math.round(hours * HOUR));
  const hasMinutes = h > 0 || m > 0;
  if (!words) return hasMinutes ? `${h}:${m}` : '0';
  if (!hasMinutes) return ` ${s} ${getLabel('SEC_TEXT')}`;
  return `${h > 0 ? `${h} ${getLabel('HRS_TEXT')}` : ''} ${m} ${getLabel('MIN_TEXT')}`;
}

/** A duration in its two greatest units: hours and minutes, or minutes and seconds. */
export function durationParts(seconds: number): (readonly [figure: string, unit: string])[] {
  // The smallest unit is cut off, not rounded, once there are hours: 3725 seconds give 1 and 2.
  // Below an hour the minutes stay even when zero, so there are two pairs in either case.
  const { h, m, s } = split(seconds);
  const minutes = [plain(m), getLabel('MINUTES_UNIT')] as const;
  if (h > 0) return [[plain(h), getLabel('HOURS_UNIT')], minutes];
  return [minutes, [plain(s), getLabel('SECONDS_UNIT')]];
}

/** The same as a text: `1h 2m`. */
export const durationText = (seconds: number): string =>
  durationParts(seconds)
    .map((part) => part.join(''))
    .join(' ');

/** The same for cards, which are as wide for every ride: `01h  02m`. */
export const shortDuration = (seconds: number): string =>
  durationParts(seconds)
    .map(([figure, unit]) => figure.padStart(2, '0') + unit)
    .join('  ');
