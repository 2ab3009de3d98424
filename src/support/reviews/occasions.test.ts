/*
 * Checks which months and weeks lead to a rating dialog, and with what words. occasionOf fakes the
 * totals and the ride counts, runs the monthly check and reads the text of the last dialog opened.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Stats } from '../../stats';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { MC, startWithoutServers } from '../../testing';
import { checkMonthlyTrigger } from './occasions';

const HOUR = 3600;
const { TIME_IN_APP_FOR_WEEK } = REALM_KEY_VALUE_KEYS;

beforeEach(() => {
  startWithoutServers();
  Stats.startInstance();
});
afterEach(() => vi.restoreAllMocks());

/** What is said of a month with so many km, hours and rides, after one with 10 km, an hour and no ride. */
async function occasionOf({ km = 10, hours = 1, rides = 0 }): Promise<string | undefined> {
  vi.spyOn(Stats.instance, 'getStats').mockImplementation((_from, to, callback) => {
    // Only the query for the previous month has an end, so that tells the two apart.
    const way = to
      ? { distance: 10_000, duration: HOUR }
      : { distance: km * 1000, duration: hours * HOUR };
    callback(null, way as never);
  });
  // Only the previous month's condition names edt; it counts 0, so the difference equals rides.
  const filtered = (condition: string) => ({ length: condition.includes('edt') ? 0 : rides });
  await checkMonthlyTrigger({ filtered });
  return MC.open.mock.lastCall?.[0].content.props.body.text;
}

// The bounds themselves are no occasion: 20 km less 10 is exactly 10, while 22.4 gives 12.4. With
// 12 hours and 22 km both differences would do, but time is tested before distance.
it.each([
  [{ km: 300 }, undefined],
  [{ km: 301 }, /more than 300 km/],
  [{ km: 350 }, undefined],
  [{ rides: 10 }, undefined],
  [{ rides: 11, hours: 12 }, /^11 more rides than last month/],
  [{ hours: 11 }, undefined],
  [{ hours: 12, km: 22 }, /^11hr more on the road than last month/],
  [{ km: 20 }, undefined],
  [{ km: 22.4 }, /12\.4 km/],
])('finds what is good about a month: %j', async (month, expected) => {
  const text = await occasionOf(month);
  if (expected) expect(text).toMatch(expected);
  else expect(text).toBeUndefined();
});

// One ms short of 60 hours is too little. The third call stays silent because the second has set
// reviewShown.
it('asks once after a long week, when the month is like any other', async () => {
  const week = { weekStartTs: 0, msSpent: 60 * HOUR * 1000 - 1, appOpenTs: 0, reviewShown: false };
  Realm.setKeyValue(TIME_IN_APP_FOR_WEEK, week);
  expect(await occasionOf({})).toBeUndefined();
  Realm.setKeyValue(TIME_IN_APP_FOR_WEEK, { ...week, msSpent: week.msSpent + 1 });
  expect(await occasionOf({})).toMatch(/Tarvo/);
  await occasionOf({});
  expect(MC.open).toHaveBeenCalledOnce();
});
