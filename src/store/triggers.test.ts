import { beforeEach, expect, it } from 'vitest';
import { Realm } from '.';
import { startTestStore } from './testing';
import { hasTriggered, markTriggered, resetTriggered, triggerValue } from './triggers';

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
  markTriggered('seen');
  expect(hasTriggered('seen')).toBe(true);
  expect(Date.now() - Number(triggerValue('seen'))).toBeLessThan(1000);
  markTriggered('seen', 'true');
  expect(triggerValue('seen')).toBe('true');
  expect(Realm.getValueFromKeyValue('seen')).toBe(true);
  resetTriggered('seen');
  resetTriggered('never seen');
  expect(hasTriggered('seen')).toBe(false);
  expect(thrownBy(() => triggerValue('seen'))).toBe(
    "seen wasn't written, but value being accessed",
  );
});

it('insists on a name', () => {
  const actions = [markTriggered, resetTriggered, hasTriggered, triggerValue];
  expect(actions.map((action) => thrownBy(() => action('')))).toEqual(
    actions.map(() => 'Invalid or missing key'),
  );
});
