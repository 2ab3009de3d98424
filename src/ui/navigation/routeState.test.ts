/*
 * Follows the active index through a nested state built by hand, without any navigator.
 */
import { expect, test } from 'vitest';
import { checkIfPartOfRoute, getCurrentRouteName } from './routeState';

test('the active route is the innermost one', () => {
  const map = { name: 'Map' };
  const tabs = { name: 'Tabs', state: { index: 1, routes: [{ name: 'Home' }, map] } };
  // Index 0 picks `Tabs`, whose index 1 picks `Map`; `Home` and `Profile` lie beside that path.
  const state = { index: 0, routes: [tabs, { name: 'Profile' }] };
  expect(getCurrentRouteName(state)).toBe('Map');
  expect(['Tabs', 'Map', 'Home', 'Profile'].map((name) => checkIfPartOfRoute(state, name))).toEqual(
    [true, true, false, false],
  );
  expect(getCurrentRouteName(undefined)).toBeUndefined();
  expect(checkIfPartOfRoute(undefined, 'Map')).toBe(false);
});
