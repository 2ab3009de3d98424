/*
 * Checks that the statistics show the right range of time and that their figures agree with each
 * other. The stories start on the statistics page with today chosen, which openStatistics sees to.
 * They move by the strip's menu, by its Earlier and Later, or by the rows below a graph, and wait
 * for the strip to name the new range before they go on. Figures are read out of the visible texts
 * and compared with some tolerance, as rows and cards are rounded and the vehicle may be driving.
 */
import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { button, enter, eventually, inBothThemes, press, read, type Stories } from './hands';

/**
 * Takes the first number, so "Distance: 12.5 km" gives 12.5; a text without digits gives NaN.
 */
const numberIn = (text: string): number => Number(/\d+(\.\d+)?/.exec(text)?.[0]);

/** The figure below its name on a card. The legend of a graph, which may have it too, stands above. */
export async function figure(page: Page, name: string): Promise<number> {
  const title = page.getByText(name, { exact: true }).filter({ visible: true }).last();
  const text = await title.locator('../..').innerText();
  // Cuts off what stands before the name, so that a number further up in the card is not taken for
  // the figure.
  return numberIn(text.slice(text.indexOf(name)));
}

/** Which range the strip above the figures names. */
const range = (page: Page, text: string | RegExp): Promise<void> =>
  page.getByRole('button', { name: text }).filter({ visible: true }).first().waitFor();

export async function chooseRange(page: Page, group: string, option: string): Promise<void> {
  // Finds the strip only while it ends in a name in brackets, such as "(Today)". From a range
  // without one, step to a named range first.
  await press(page, /^[A-Z][a-z]+ \d+.*\)$/);
  await press(page, group);
  await page.getByRole('radio', { name: new RegExp(`^${option}`) }).click();
  await press(page, 'Save');
}

/**
 * The order matters: the last choice has to be this year, because the story goes on from there
 * with Earlier and expects last year.
 */
const RANGES = {
  Day: ['Yesterday', 'Day before yesterday', 'Today'],
  Week: ['Last week', 'Last 7 days', 'This week'],
  Month: ['Last month', 'Last 30 days', 'This month'],
  Other: ['Last year', 'All time', 'This year'],
};

const named = (date: Date, month: 'short' | 'long') => date.toLocaleDateString('en-US', { month });

/** The name that the strip has for a month without one of its own. */
const wholeMonth = (date: Date): RegExp => {
  // Matches "Mar 1 - Mar 31", with or without years. Any last day from 28 to 31 will do, so the
  // length of the month is not checked.
  const month = named(date, 'short');
  return new RegExp(`^${month} 1( \\d{4})? - ${month} (28|29|30|31)( \\d{4})?$`);
};

/** A month that is over, among the first seven of its year, which a list shows at once. */
function pastMonth() {
  const now = new Date();
  // Months count from 0. In September 2025 this gives March 2025, followed by April; in February
  // 2025 it gives July 2024, followed by August. The following month is over as well in either
  // case.
  const isThisYear = now.getMonth() >= 6;
  const year = now.getFullYear() - (isThisYear ? 0 : 1);
  const month = isThisYear ? 2 : 6;
  return {
    year: isThisYear ? 'This year' : 'Last year',
    month: new Date(year, month),
    next: new Date(year, month + 1),
  };
}

/** The rows below a graph; its bars have the same names, but no texts. */
const rowsOf = (page: Page, text: RegExp): Locator =>
  page.getByRole('button').filter({ hasText: text, visible: true });

/**
 * Rows begin with a date or a time, so only the number right before "km" counts; without one the
 * result is NaN.
 */
const kmIn = (text: string): number => Number(/([\d.]+) km/.exec(text)?.[1]);
/**
 * NaN is near to nothing, so a figure that is not there yet keeps a waiting check waiting.
 */
const near = (one: number, other: number) => Math.abs(one - other) < 0.1;

const stories: Stories = {
  async 'choose what time the statistics are about, and step on from there'(page) {
    for (const [group, options] of Object.entries(RANGES)) {
      for (const option of options) {
        await chooseRange(page, group, option);
        await range(page, new RegExp(`\\(${option}\\)$`));
      }
    }
    await press(page, 'Earlier');
    await range(page, /\(Last year\)$/);
    await press(page, 'Later');
    await chooseRange(page, 'Month', 'This month');
    await press(page, 'Earlier');
    await press(page, 'Earlier');
    const now = new Date();
    // A month below 0 runs into the year before: in January 2025 this is November 2024.
    await range(page, wholeMonth(new Date(now.getFullYear(), now.getMonth() - 2)));
    for (const name of [/\(Last month\)$/, /\(This month\)$/]) {
      await press(page, 'Later');
      await range(page, name);
    }
    assert(await button(page, 'Later').isDisabled(), 'the future can be looked at');
  },

  async 'go from a year to a single day, and back'(page) {
    const { year, month, next } = pastMonth();
    await chooseRange(page, 'Other', year);
    await press(page, /^Journey/);
    await read(page, 'Month wise');
    const name = named(month, 'long');
    const openMonth = async () => {
      const row = rowsOf(page, new RegExp(`^${name} \\d{4}`)).first();
      // The length is read before the click, which leaves the list that shows it.
      const km = kmIn(await row.innerText());
      await row.click();
      await range(page, wholeMonth(month));
      return km;
    };
    const km = await openMonth();
    await eventually('the month is as long as in its year', async () =>
      near(await figure(page, 'Distance'), km),
    );

    await press(page, 'Graph: Week wise');
    await page.getByRole('menuitem', { name: 'Day wise' }).click();
    const days = rowsOf(page, new RegExp(`^\\w+, ${name} \\d`));
    // Reading all texts does not wait for rows, so the first one has to be there already.
    await days.first().waitFor();
    const ways = (await days.allInnerTexts()).map(kmIn);
    // Looks for the first day with more than 1 km. The list has to hold a row for each day from
    // the 1st on, since the place gives the date: for 0, 0.4 and 12.3 km it is 2, and the strip
    // must name the 3rd.
    const ridden = ways.findIndex((way) => way > 1);
    await days.nth(ridden).click();
    await range(page, new RegExp(`^${name} ${ridden + 1}( \\d{4})?$`));
    await read(page, 'Ride wise');
    assert(near(await figure(page, 'Distance'), ways[ridden]!));

    // The way back goes one step at a time, from the day to its month and then to the year.
    await press(page, 'Back');
    await range(page, wholeMonth(month));
    await press(page, 'Back');
    const isYear = new RegExp(`\\(${year}\\)$`);
    await range(page, isYear);

    // Another month is no part of what was looked at, so that the way back leads to the cards.
    await openMonth();
    await press(page, 'Later');
    await range(page, wholeMonth(next));
    await press(page, 'Back');
    await press(page, /^Fuel /);
    const short = named(next, 'short');
    await rowsOf(page, new RegExp(`^\\d+\\w\\w ${short} - `))
      .first()
      .click();
    // The first row is the week from the 1st to the 7th, whatever weekday the month begins with.
    const week = new RegExp(`^${short} 1( \\d{4})? - ${short} 7( \\d{4})?$`);
    await range(page, week);
    // The tab leads back to the cards but must keep the week, which the next card is then opened
    // with.
    await press(page, 'Statistics');
    await press(page, /^How you ride/);
    await range(page, week);
    await press(page, 'Back');
    assert(await button(page, /^Speed /).isVisible());
  },

  async 'look at a month without a network, after a restart'(page, { service }) {
    await chooseRange(page, 'Month', 'Last month');
    // A distance of 0 or NaN counts as not known yet, so the waiting goes on until there is a real
    // length to remember.
    const km = await eventually(
      'it is known',
      async () => (await figure(page, 'Distance')) || false,
    );
    // The service has to be gone before the reload, or the page could simply ask for the month
    // again.
    await service.control.leave();
    await page.reload();
    await press(page, 'Statistics');
    await chooseRange(page, 'Month', 'Last month');
    await eventually('it is still known', async () => near(await figure(page, 'Distance'), km));
    await service.control.comeBack();
  },

  async 'see the same figures for today wherever they are shown'(page) {
    await press(page, 'Home');
    const shown = page.getByText(/Distance: \d/).filter({ visible: true });
    const live = numberIn(await shown.first().innerText());
    await press(page, 'Statistics');
    // It drives on meanwhile.
    await eventually('both say the same', async () => {
      // Up to 1 km may be added after the first look: 12.4 on the home page and 13.1 here still
      // agree.
      return Math.abs((await figure(page, 'Distance')) - live) < 1;
    });
    await press(page, /^Journey/);
    await read(page, 'Ride wise');
    await eventually('the rides are as long as the day', async () => {
      // It drives on between two looks.
      const rides = await rowsOf(page, /^\d+:\d\d [ap]m - .* km/).allInnerTexts();
      // Rides and total are both read anew in each attempt, so a pair taken at different moments
      // is not held against the page for good.
      const sum = rides.reduce((total, text) => total + kmIn(text), 0);
      return near(sum, await figure(page, 'Distance'));
    });
  },
};

export async function openStatistics(page: Page): Promise<void> {
  await enter(page);
  // Waits for a distance on the home page, so that the stories start with data at hand.
  await read(page, /Distance: \d/);
  await press(page, 'Statistics');
  await range(page, /\(Today\)$/);
}

export const flows = inBothThemes(stories, openStatistics);
