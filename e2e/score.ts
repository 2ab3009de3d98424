/*
 * Follows numbers in the statistics from a whole month down to a single ride, and checks that they
 * agree on each level. The stories start on the statistics page and choose a range in the past, so
 * a ride of today can't change the sums while they are compared. Rows are found by the form of
 * their labels, and the last number in a row is taken as its count. What is read on one level is
 * kept and compared with the sum of the rows on the next.
 */
import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { button, eventually, inBothThemes, press, read, type Stories } from './hands';
import { chooseRange, figure, openStatistics } from './stats';

const isTitled = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).filter({ visible: true }).waitFor();

/** The rows of the list that is seen, by what they are about. */
const rows = (page: Page, name: RegExp): Locator =>
  page.getByRole('button', { name }).filter({ visible: true });

/** The last number in each row. */
const countsIn = async (list: Locator): Promise<number[]> =>
  (await list.allInnerTexts()).map((text) => Number(/(\d+)\D*$/.exec(text)?.[1]));

/**
 * A row without a number counts as NaN, which makes the whole sum NaN. A comparison with a real
 * count then fails, and the row isn't passed over in silence.
 */
const sum = (counts: readonly number[]) => counts.reduce((total, count) => total + count, 0);

const DAY = /^\w{3}, \w+ \d+/;
/**
 * Disabled rows belong to the sums but can't be opened, so they are left out only where a row is
 * to be clicked.
 */
const ENABLED = ':not([aria-disabled=true])';
const RIDE = /^\d+:\d\d [ap]m - /;

const stories: Stories = {
  async 'find out when the brakes were pulled'(page) {
    await chooseRange(page, 'Month', 'Last month');
    await press(page, /^How you ride/);
    await isTitled(page, 'Riding score');
    const event = rows(page, /^Sudden braking/);
    // An empty list gives 0 here, which the next line refuses with a clear message. More than one
    // is needed also because the next page is expected to say "times".
    const [count = 0] = await countsIn(event);
    assert(count > 1, 'nothing has happened in a month');

    await press(page, /^Sudden braking/);
    await read(page, new RegExp(`you braked suddenly ${count} times`));
    await press(page, 'What is sudden braking?');
    await read(page, /^The vehicle loses a lot of speed/);
    await press(page, 'Show all');
    const days = rows(page, DAY);
    // Valid only after "Show all": with some of the days hidden the sum would be too small.
    assert.equal(sum(await countsIn(days)), count);

    const day = days.and(page.locator(ENABLED)).first();
    const [ofDay = 0] = await countsIn(day);
    await day.click();
    await read(page, 'Ride wise');
    // A day with many rides shows some of them first.
    const rest = button(page, 'Show all');
    if (await rest.isVisible()) await rest.click();
    const rides = rows(page, RIDE);
    assert.equal(sum(await countsIn(rides)), ofDay);

    const ride = rides.and(page.locator(ENABLED)).first();
    // Takes the time at which the ride begins from its row, such as 9:05 from "9:05 am - ". The
    // page of the ride may write it as 09:05, so a leading zero is allowed there.
    const [, begins] = /^(\d+:\d\d)/.exec(await ride.innerText()) ?? [];
    await ride.click();
    await button(page, 'Play').waitFor();
    await read(page, new RegExp(`^0?${begins}$`));
  },

  async 'go from the score of a week to that of a day, and back'(page) {
    await chooseRange(page, 'Month', 'Last month');
    await press(page, /^How you ride/);
    await read(page, 'Week wise');
    const week = rows(page, /Riding score - \d+%$/).first();
    // Kept in full, with the dates and the score, so that after two steps back this very week is
    // looked for and not just some week.
    const name = (await week.getAttribute('aria-label')) ?? '';
    await week.click();
    await press(page, /^Riding score - \d+%/);
    await read(page, 'Day wise');
    await rows(page, /^\w{3}, \w+ \d+ \d+%$/)
      .first()
      .click();
    await read(page, 'Ride wise');
    await press(page, 'Back');
    await press(page, 'Back');
    await page.getByRole('button', { name }).filter({ visible: true }).waitFor();
    await chooseRange(page, 'Other', 'All time');
    await read(page, /^Riding scores start on /);
  },

  async 'look at a month day by day'(page) {
    await chooseRange(page, 'Month', 'Last month');
    await press(page, /^Journey/);
    await press(page, 'Graph: Week wise');
    await page.getByRole('menuitem', { name: 'Day wise' }).click();
    const bars = rows(page, /: Distance [\d.]+ km, Time on the road /);
    // Day 0 of this month is the last day of the one before, and its number is how many days that
    // month had: 30 when this is played in May.
    const last = new Date(new Date().setDate(0)).getDate();
    await eventually('each day has its bars', async () => (await bars.count()) === last);
    const names = await bars.evaluateAll((all) => all.map((bar) => bar.getAttribute('aria-label')));
    const km = names.map((name) => Number(/Distance ([\d.]+)/.exec(name ?? '')?.[1]));
    // The bars carry rounded kilometres, so their sum may differ a little from the rounded total.
    // Less than 0.3 km is let pass.
    assert(Math.abs(sum(km) - (await figure(page, 'Distance'))) < 0.3);

    // The graph opens at its beginning, so there is nothing to scroll back to. The arrow back
    // appears only after a step forward.
    assert.equal(await button(page, 'Scroll the graph back').count(), 0);
    await press(page, 'Scroll the graph forward');
    await press(page, 'Scroll the graph back');
  },
};

export const flows = inBothThemes(stories, openStatistics);
