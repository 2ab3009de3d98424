/*
 * Pins down the texts and boundaries that the date and time functions give, with most of the cases
 * at the edges where a unit, a day or a clock changes. Inputs differ in their unit: durations and
 * some stamps are in seconds, others in milliseconds. Tests that depend on the present fake the
 * clock, and those on calendar boundaries also set the time zone; both are undone after each test.
 */
import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest';
import * as dateTime from '.';

const HOUR = 3600;
/**
 * Months count from 0, so local(2024, 1, 22) is 22 February. The zone is the one in force at the
 * call, which is why it has to be stubbed before.
 */
const local = (...parts: [number, number, ...number[]]) => new Date(...parts).getTime();

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

describe('durations', () => {
  // Fractions of a second are cut off: 3725.9 is 3600 + 2 × 60 + 5. With letters, minutes of zero
  // are written with one digit.
  test.each([
    [0, '00s', '00s'],
    [5, '05s', '00:00:05'],
    [65, '01m 05s', '00:01:05'],
    [3605, '01h 0m 05s', '01:00:05'],
    [3725.9, '01h 02m 05s', '01:02:05'],
  ])('%d s with letters and with colons', (seconds, letters, colons) => {
    expect(dateTime.secondsToHms(seconds)).toBe(letters);
    expect(dateTime.secondsToHms(seconds, true)).toBe(colons);
  });

  it('writes hours and minutes, and days', () => {
    // Less than a minute gives an empty text unless the second argument asks for the zero.
    expect(dateTime.secondsToHm(59)).toBe('');
    expect(dateTime.secondsToHm(59, true)).toBe('0 min');
    expect(dateTime.secondsToHm(HOUR, false, false, true)).toBe('1 hr 0 min');
    expect(dateTime.secondsToHm(3725)).toBe('01 hr 02 min');
    expect(dateTime.secondsToDhm(25 * HOUR + 60)).toBe('1 day 1 hr 1 min');
    expect(dateTime.secondsToDhm(48 * HOUR + 65, false, true)).toMatchObject({
      d: 2,
      h: 0,
      m: 1,
      s: 5,
      dTxt: 'days',
    });
  });

  it('says the two greatest units', () => {
    // The third unit is cut, not rounded: 3725 s loses its 5 s. As map also passes the index, a
    // second parameter added to these functions would be filled by it.
    expect([3725, 125, 0].map(dateTime.durationText)).toEqual(['1h 2m', '2m 5s', '0m 0s']);
    expect([3725, 5].map(dateTime.shortDuration)).toEqual(['01h  02m', '00m  05s']);
  });

  it('leaves out leading parts that are zero', () => {
    expect(dateTime.getHmsObj(45)).toEqual({ s: '45', sTxt: 'sec' });
    expect(dateTime.getHmsObj(45, true)).toMatchObject({ h: '00', m: '00', s: '45' });
    expect(dateTime.getHrMinSecDur(dateTime.getHmsObj(HOUR))).toBe('01hr 00min 00sec');
    expect(dateTime.getHrMinSecDur({ h: '2', hTxt: 'hr', mTxt: 'min', sTxt: 'sec' })).toBe(
      '2hr 00min 00sec',
    );
  });

  // 1.05 hours are 63 minutes, and the 3 is not padded. Of 0.01 hours the figures show 0, while
  // the words go down to 36 seconds.
  test.each([
    [2, '2:0', '2 hr 0 min'],
    [1.05, '1:3', '1 hr 3 min'],
    [0.5, '0:30', ' 30 min'],
    [0.01, '0', ' 36 sec'],
  ])('%d decimal hours', (hours, figures, words) => {
    expect(dateTime.convertDecimalTimeToHrsMins(hours)).toBe(figures);
    expect(dateTime.convertDecimalTimeToHrsMins(hours, true)).toBe(words);
  });
});

describe('clock times and dates', () => {
  test.each([
    [0, 5, '12:05 AM'],
    [9, 30, '09:30 AM'],
    [12, 0, '12:00 PM'],
    [13, 7, '01:07 PM'],
  ])('%d:%d', (hour, minute, text) => {
    expect(dateTime.getHourMin(new Date(2024, 0, 1, hour, minute))).toBe(text);
  });

  it('writes a date in each of its forms', () => {
    const ts = local(2024, 1, 22);
    expect(dateTime.stampToDate(ts)).toBe('22 Feb 2024');
    expect(dateTime.stampToDate(ts, true, false, true, true)).toBe('22nd February');
    expect(dateTime.stampToDate(ts, false, true, false, false, true)).toBe("22 Feb '24");
    expect(dateTime.tsToDate(ts, '-')).toBe('22-2-2024');
    expect(dateTime.getDateOrDay(ts / 1000)).toBe('22 Feb Thursday');
    // Holds in the last hour of the day too, since a time after today also gives this word.
    expect(dateTime.getDateOrDay(Date.now() / 1000 + HOUR)).toBe('Today');
  });

  it('gives each day its ordinal', () => {
    const days = [1, 2, 3, 4, 11, 12, 13, 20, 21, 22, 23, 30, 31];
    expect(days.map(dateTime.getDateOrdinal).join(' ')).toBe(
      '1st 2nd 3rd 4th 11th 12th 13th 20th 21st 22nd 23rd 30th 31st',
    );
  });
});

describe('relative times', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: 1_700_000_000_000 });
  });

  // A time still to come counts as now. Below 300 s both forms agree; after that the short one
  // stays with minutes, and the long one goes on to hours and, past 24 of them, to started days.
  test.each([
    [-60, 'Just now', 'Just now'],
    [4, 'Just now', 'Just now'],
    [59, '59 sec ago', '59 sec ago'],
    [61, '1 minute ago', '1 minute ago'],
    [299, '4 minutes ago', '4 minutes ago'],
    [300, '5 min ago', '5 minutes ago'],
    [HOUR, '60 min ago', '1 hour ago'],
    [24 * HOUR, '1440 min ago', '24 hours ago'],
    [25 * HOUR, '1500 min ago', '2 days'],
  ])('%d s ago', (passed, short, long) => {
    const then = Date.now() / 1000 - passed;
    expect(dateTime.returnConventionalTime(then)).toBe(short);
    expect(dateTime.returnConventionalTime(then, true)).toBe(long);
  });

  // 25 hours are two started days but one that has passed. The order of the arguments matters:
  // turned round, the same two times give 1.
  it('counts started days, or passed ones', () => {
    const now = Date.now();
    const then = now - 25 * HOUR * 1000;
    expect(dateTime.timeDiffInDays(now, then)).toBe(1);
    expect(dateTime.timeDiffInDays(then, now)).toBe(2);
    expect(dateTime.timeDiffInDays(then, now, true)).toBe(1);
    expect(dateTime.timeDiffInDays(now, now)).toBe(0);
  });

  // A month counts as 30 days: 59 days hold one whole month, 359 hold 11, and 360 make the year.
  test.each([
    [0.9, 'Today'],
    [1, '1 day'],
    [59, '1 month'],
    [359, '11 months'],
    [360, '1 year'],
  ])('%d days elapsed', (days, text) => {
    expect(dateTime.getTimeElapsed(0, days * dateTime.ONE_DAY_MS)).toBe(text);
  });
});

/** India has half an hour more than others; New York changes its clocks on 10 March and 3 November. */
describe.each(['Asia/Kolkata', 'America/New_York'])('calendar boundaries in %s', (zone) => {
  // The zone is set first, because the faked time is built from local parts. The 31st is chosen so
  // that a step to a shorter month overflows.
  beforeEach(() => {
    vi.stubEnv('TZ', zone);
    vi.useFakeTimers({ now: new Date(2024, 2, 31, 15, 20) });
  });

  it('finds the day, week, month and year of a time', () => {
    // 10 March 2024 is a Sunday, so a week from Sunday starts on that very day, and one from
    // Monday on the 4th. In New York this day has 23 hours, so its end is not its start plus 24.
    const sunday = local(2024, 2, 10, 15);
    expect(dateTime.getDayStartTS(sunday)).toBe(local(2024, 2, 10));
    expect(dateTime.getDayEndTS(sunday)).toBe(local(2024, 2, 11) - 1);
    expect(dateTime.getFirstTsOfWeek(sunday)).toBe(local(2024, 2, 10));
    expect(dateTime.getFirstTsOfWeek(sunday, true)).toBe(local(2024, 2, 4));
    expect(dateTime.getFirstTsOfMonth(sunday)).toBe(local(2024, 2, 1));
    expect(dateTime.getEndTsOfMonth(local(2024, 1, 3))).toBe(local(2024, 1, 29, 23, 59, 59, 999));
    expect(dateTime.getEndTsOfYear(sunday)).toBe(local(2025, 0, 1) - 1);
  });

  it('finds the day, month and year before', () => {
    expect(dateTime.getPreviousDays(31, 1)).toEqual({
      fromTs: local(2024, 1, 29),
      toTs: local(2024, 2, 31) - 1,
    });
    expect(dateTime.getPreviousMonth()).toEqual({
      fromTs: local(2024, 1, 1),
      toTs: local(2024, 2, 1) - 1,
    });
    expect(dateTime.getPreviousYear()).toEqual({
      fromTs: local(2023, 0, 1),
      toTs: local(2024, 0, 1) - 1,
    });
    // Counts the months touched, not the time between: December, January, February and March.
    expect(dateTime.getUniqueMonths(local(2023, 11, 31), Date.now())).toBe(4);
  });

  it('moves a date by calendar steps', () => {
    // 31 February does not exist; in a leap year it runs on by two days to 2 March.
    expect(dateTime.manipulateDate({ months: -1 })).toBe(local(2024, 2, 2, 15, 20));
    expect(dateTime.manipulateDate({ years: 1, days: 1 })).toBe(local(2025, 3, 1, 15, 20));
    // The clock time is kept across the change: in New York these two noons are 23 hours apart,
    // and adding 24 would give 13:00.
    expect(dateTime.manipulateDate({ days: 1 }, local(2024, 2, 9, 12))).toBe(
      local(2024, 2, 10, 12),
    );
    expect(dateTime.manipulateDate(null)).toBeNull();
  });
});

it('keeps apart the two hours that bear one name when clocks go back', () => {
  vi.stubEnv('TZ', 'America/New_York');
  // 06:30 UTC is the second 01:30 of that night; the first was at 05:30 UTC. Going through local
  // parts would land in the earlier hour.
  const secondHalfPastOne = Date.UTC(2024, 10, 3, 6, 30);
  expect(dateTime.getFirstTsOfCurrentHour(secondHalfPastOne)).toBe(Date.UTC(2024, 10, 3, 6));
  expect(dateTime.manipulateDate({ minutes: 15 }, secondHalfPastOne)).toBe(
    Date.UTC(2024, 10, 3, 6, 45),
  );
});
