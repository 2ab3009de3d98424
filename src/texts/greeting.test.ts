/*
 * Checks which greeting `getHomeGreeting` chooses, and the edges of `slotInRange`, with the clock
 * held at 10:00 on 3 May 2024. Tests write greetings to the store and read the choice back. Those
 * about turns go through `greet`, which records what was shown; the one about conditions calls
 * `getHomeGreeting` directly, so that no earlier choice affects the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { startWithVehicle } from '../store/testing';
import { type Greeting, getHomeGreeting, slotInRange } from './greeting';

const user = { fn: 'Asha' };
/**
 * `rest` is spread last, so a test can override any default.
 */
const greeting = (priority: number, rest: Partial<Greeting> = {}): Greeting => ({
  message: { en: [`Greeting ${priority}`] },
  priority,
  ...rest,
});

beforeEach(() => {
  startWithVehicle();
  // Months count from 0 in `Date`, so 4 is May. The time stands still until a test moves it.
  vi.useFakeTimers({ now: new Date(2024, 4, 3, 10) });
});
afterEach(() => vi.useRealTimers());

/** Greets as the home screen does, which keeps the greeting that it has shown. */
function greet(vehicle?: { typ: number }): string {
  const chosen = getHomeGreeting(user, vehicle);
  // Without this record, with its time, each call would begin again at the lowest priority.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.LAST_GREETING, { ...chosen.greeting, ts: Date.now() });
  return chosen.message;
}

it('welcomes the user by name when the server has no greetings', () => {
  expect([greet(), greet()]).toEqual(['Welcome Asha! 🙏🏻', 'Welcome Asha! 🙏🏻']);
});

it('passes over greetings that cannot be read', () => {
  const wrong = ['Hi', null, { priority: 0 }, { message: { en: 'Hi' }, priority: 0 }];
  const slots = { hours: [{ from: null, to: null }], keys: [null, 'fn'] };
  for (const stored of [wrong, { message: 'Hi' }]) {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS, stored);
    expect(greet()).toBe('Welcome Asha! 🙏🏻');
  }
  // The greeting is chosen although its slot has null times. Keys pair with pieces by place: null
  // adds nothing after `Good`, and `fn` puts the name after `day,`.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS, [
    { message: { en: ['Good', 'day,'] }, priority: 0, ...slots },
  ]);
  expect(greet()).toBe('Good day, Asha');
});

it('takes turns in the order of priorities, and starts anew every day', () => {
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS, [greeting(5), greeting(0), greeting(2)]);
  // No priority is above 5, so the fifth call wraps round to the lowest.
  const turns = ['Greeting 0', 'Welcome Asha! 🙏🏻', 'Greeting 2', 'Greeting 5', 'Greeting 0'];
  expect(turns.map(() => greet())).toEqual(turns);
  // Priority 0 was shown last, so without the new day the welcome would be next.
  vi.setSystemTime(new Date(2024, 4, 4, 10));
  expect(greet()).toBe('Greeting 0');
});

it('leaves out what does not suit the day, the hour or the vehicle', () => {
  const slot = (from: number, to: number) => ({
    from: { h: from, m: 0, s: 0 },
    to: { h: to, m: 0, s: 0 },
  });
  // An unsuitable greeting leaves the fixed one, whose priority is not 0, so the comparison tells
  // whether the condition held.
  const first = (rest: Partial<Greeting>, vehicle?: { typ: number }) => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS, [greeting(0, rest)]);
    return getHomeGreeting(user, vehicle).greeting.priority === 0;
  };
  // Stored months count from 1, so 5 matches the May of the clock.
  expect(first({ date: [{ day: 3, month: 5, year: 2024 }] })).toBe(true);
  expect(first({ date: [{ day: 3, month: 4, year: 2024 }] })).toBe(false);
  expect(first({ hours: [slot(11, 12), slot(9, 11)] })).toBe(true);
  // A slot that ends before it starts holds no time at all.
  expect(first({ hours: [slot(11, 9)] })).toBe(false);
  expect(first({ typ: [2] }, { typ: 2 })).toBe(true);
  expect(first({ typ: [2] }, { typ: 1 })).toBe(false);
  // Without a vehicle, a condition on its type cannot be met.
  expect(first({ typ: [2] })).toBe(false);
  expect(slotInRange(slot(10, 12), Date.now())).toBe(false);
  expect(slotInRange(slot(9, 10), Date.now())).toBe(true);
});
