/*
 * Checks when listeners of `today` are called, with a faked clock that can jump without its timers
 * running. Each case moves the clock or brings the application to the front, then compares the
 * days noted at each call.
 */
import { AppState } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { today } from './today';

/**
 * Months count from 0, so this is 10 June, two hours before midnight in UTC.
 */
const EVENING = Date.UTC(2026, 5, 10, 22);
const HOUR = 3_600_000;
const date = () => new Date(today.get() * 1000).toISOString();

/** The phone sleeps: its timers and the time that the application runs stand still. */
const sleep = (ms: number) => vi.setSystemTime(Date.now() + ms);
const open = vi.spyOn(AppState, 'addEventListener');
const comeToFront = () => open.mock.lastCall![1]('active');

let heard: string[];
let stop: () => void;
beforeEach(() => {
  vi.useFakeTimers({ now: EVENING });
  heard = [];
  stop = today.subscribe(() => heard.push(date()));
});
afterEach(() => {
  stop();
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

const [TENTH, ELEVENTH] = ['2026-06-10T00:00:00.000Z', '2026-06-11T00:00:00.000Z'];

it.each<[string, () => void, string[]]>([
  ['at midnight, once', () => vi.advanceTimersByTime(5 * HOUR), [ELEVENTH]],
  ['not before', () => vi.advanceTimersByTime(2 * HOUR - 1), []],
  [
    'when the phone has slept over midnight',
    () => {
      sleep(9 * HOUR);
      comeToFront();
    },
    [ELEVENTH],
  ],
  [
    'when a clock that was a day ahead is set right while somebody looks',
    () => {
      // One look a minute: the first finds the 11th, the second the 10th again.
      sleep(24 * HOUR);
      vi.advanceTimersByTime(60_000);
      sleep(-24 * HOUR);
      vi.advanceTimersByTime(60_000);
    },
    [ELEVENTH, TENTH],
  ],
  [
    'when only the hour is set',
    () => {
      // Ten minutes exceed the tolerated 10 seconds, so the first look tells it; the second finds
      // nothing new.
      sleep(-600_000);
      comeToFront();
      comeToFront();
    },
    [TENTH],
  ],
  [
    'in another time zone',
    () => {
      // There it is 03:30 on the 11th, a day that began at 18:30 UTC on the 10th.
      vi.stubEnv('TZ', 'Asia/Kolkata');
      comeToFront();
    },
    ['2026-06-10T18:30:00.000Z'],
  ],
])('tells %s what day it is', (_case, happen, days) => {
  happen();
  expect(heard).toEqual(days);
});
