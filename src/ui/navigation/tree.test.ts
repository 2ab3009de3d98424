/*
 * Checks the search for a declared route and the nested parameters that lead there, on plain
 * records.
 */
import { expect, it } from 'vitest';
import { nestedParams, wayTo } from './tree';

const rides = { Rides: undefined, RideLog: undefined };
/**
 * `RideLog` is in both stacks; `HomeStack` comes first and wins.
 */
const tabs = { HomeStack: { Home: undefined, RideLog: undefined }, RidesStack: rides };
const app = { app: { Bike: tabs, Settings: undefined } };

it('finds pages where they are declared first, also in tabs that nobody has opened', () => {
  expect(wayTo('Settings', app)).toEqual(['app', 'Settings']);
  expect(wayTo('RideLog', app)).toEqual(['app', 'Bike', 'HomeStack', 'RideLog']);
  expect(wayTo('Rides', app)).toEqual(['app', 'Bike', 'RidesStack', 'Rides']);
  expect(wayTo('Nowhere', app)).toBeUndefined();
});

it('hands the parameters to the last page only', () => {
  // `pop` is true for `HomeStack`, where the way goes on, and false for the page at its end.
  expect(nestedParams(['HomeStack', 'RideLog'], { vid: 1 })).toEqual({
    screen: 'HomeStack',
    initial: false,
    pop: true,
    params: { screen: 'RideLog', initial: false, pop: false, params: { vid: 1 } },
  });
});
