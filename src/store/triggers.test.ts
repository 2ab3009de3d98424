/*
 * Exercises the marks kept under a key, from setting and reading to removal and the refusal of an
 * empty name, with a new store before each test so that no mark carries over.
 */
import { beforeEach, expect, it } from 'vitest';
import { Realm } from '.';
import { REALM_KEY_VALUE_KEYS } from './keys';
import { startTestStore } from './testing';
import { hasTriggered, markTriggered, resetTriggered, triggerValue } from './triggers';

const SEEN = REALM_KEY_VALUE_KEYS.STATIC_LINK('seen');

beforeEach(() => {
  startTestStore();
});

/** These functions throw texts. */
function thrownBy(action: () => void): unknown {
  try {
    action();
    return undefined;
  } catch (text) {
    return text;
  }
}

it('marks, tells and forgets', () => {
  markTriggered(SEEN);
  expect(hasTriggered(SEEN)).toBe(true);
  // A mark made without a value holds the time in ms, here less than a second old.
  expect(Date.now() - Number(triggerValue(SEEN))).toBeLessThan(1000);
  markTriggered(SEEN, 'true');
  expect(triggerValue(SEEN)).toBe('true');
  // The same entry read as JSON gives a boolean, where `triggerValue` gives the text.
  expect(Realm.getValueFromKeyValue(SEEN)).toBe(true);
  resetTriggered(SEEN);
  // Forgetting a name that was never marked must pass without a throw.
  resetTriggered(REALM_KEY_VALUE_KEYS.STATIC_LINK('never seen'));
  expect(hasTriggered(SEEN)).toBe(false);
  expect(thrownBy(() => triggerValue(SEEN))).toBe("seen wasn't written, but value being accessed");
});

it('insists on a name', () => {
  const actions = [markTriggered, resetTriggered, hasTriggered, triggerValue];
  expect(
    actions.map((action) => thrownBy(() => action(REALM_KEY_VALUE_KEYS.STATIC_LINK('')))),
  ).toEqual(actions.map(() => 'Invalid or missing key'));
});
