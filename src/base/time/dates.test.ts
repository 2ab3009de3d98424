import { afterEach, expect, it, vi } from 'vitest';
import { dayKeptAs, getSDTfromTS } from './dates';

afterEach(() => vi.unstubAllEnvs());

const noonInIndia = Date.UTC(2026, 5, 10, 6, 30) / 1000;

/** New York had changed its clocks on the day before that other one. */
it.each([
  ['Asia/Kolkata', noonInIndia, '10 0:00'],
  ['Asia/Dubai', noonInIndia, '10 0:00'],
  ['America/New_York', noonInIndia, '10 0:00'],
  ['Pacific/Auckland', noonInIndia, '10 0:00'],
  ['Pacific/Honolulu', noonInIndia, '9 0:00'],
  ['America/New_York', Date.UTC(2024, 2, 10, 16) / 1000, '10 0:00'],
])('in %s a day that was kept elsewhere is the one that holds its noon', (zone, noon, expected) => {
  vi.stubEnv('TZ', zone);
  const day = new Date(dayKeptAs(noon - 43_200) * 1000);
  expect(`${day.getDate()} ${day.getHours()}:${day.getMinutes()}0`).toBe(expected);
  const own = getSDTfromTS(noon);
  expect(dayKeptAs(own)).toBe(own);
});
