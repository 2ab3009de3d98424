/*
 * Plays back days and single rides, and compares what the list, the map and the statistics say of
 * them. The stories come in two groups with their own preparation: one enters in the usual way and
 * opens the rides itself, the other logs in as a user whose phone records rides and begins in the
 * list of past rides. Rows are found by the shape of their labels, since the dates change with the
 * day of the run. Sliders are read through their accessible values, so no pixels need to be
 * compared.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  button,
  enter,
  eventually,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';
import { wasNoticed } from './notices';
import { figure } from './stats';

/** The rows of earlier days, the latest first. */
const days = (page: Page) =>
  page.getByRole('button', { name: /^\d+ [A-Z][a-z]+ .* km/ }).filter({ visible: true });

/**
 * The name has to match in full, so that "Start" or "End" can't find another slider whose name
 * merely contains the word.
 */
const thumb = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });

/** In hundredths of the track. */
const placeOf = async (page: Page, name: string) =>
  Number(await thumb(page, name).getAttribute('aria-valuenow'));

/**
 * Drags from the middle of the thumb, to the left when points is negative. On the way it makes
 * sure that the thumb is at least 44 by 44, large enough for a finger. The move is made in five
 * steps, so the page gets moves in between and not one jump. How many hundredths of the track this
 * makes depends on the width of the track.
 */
async function drag(page: Page, name: string, points: number): Promise<void> {
  const { x, y, width, height } = (await thumb(page, name).boundingBox())!;
  const [from, at] = [x + width / 2, y + height / 2];
  assert.ok(width >= 44 && height >= 44);
  await page.mouse.move(from, at);
  await page.mouse.down();
  await page.mouse.move(from + points, at, { steps: 5 });
  await page.mouse.up();
}

/** The kilometres of the chosen stretch. */
const wayOf = async (page: Page) =>
  Number.parseFloat(
    await page
      .getByText(/^\d+\.\d km$/)
      .last()
      .innerText(),
  );

const stories: Stories = {
  async 'rides: a day is played back, and a stretch of it chosen'(page) {
    await press(page, 'Rides');
    // Yesterday.
    await press(page, /^\d+ [A-Z][a-z]+ /);
    await button(page, 'Play').waitFor();
    await press(page, 'Play');
    await eventually('it plays', async () => (await placeOf(page, 'Moment shown')) > 2);
    await press(page, 'Pause');
    await button(page, 'Play').waitFor();
    // While the playback is only paused, the end can't be moved: it stays at 100. After "Stop" the
    // same drag does move it.
    await drag(page, 'End', -60);
    assert.equal(await placeOf(page, 'End'), 100);

    await press(page, 'Stop');
    await button(page, 'Stop').waitFor({ state: 'hidden' });
    assert.equal(await placeOf(page, 'Moment shown'), 0);
    // Read before the stretch is cut, as the measure for the shorter way at the end.
    const whole = await wayOf(page);
    await drag(page, 'End', -60);
    // One PageUp moves the start from 0 to 10. The moment shown was at 0, outside the new stretch,
    // so it has to come along to 10.
    await thumb(page, 'Start').press('PageUp');
    assert.deepEqual(
      await Promise.all([placeOf(page, 'Start'), placeOf(page, 'Moment shown')]),
      [10, 10],
    );
    assert.ok((await placeOf(page, 'End')) < 85);
    // The start is at 10 and the end below 85, so less than 75 hundredths of the track are left.
    // The limit of nine tenths leaves room for a way that is not spread evenly over it.
    await eventually('the figures are those of the stretch', async () => {
      return (await wayOf(page)) < whole * 0.9;
    });
  },

  async 'rides: a day says the same in the list, on the map and in the statistics'(page) {
    await press(page, 'Rides');
    const name = await days(page).first().getAttribute('aria-label');
    const km = /\d+\.\d km/.exec(name ?? '')![0];
    await days(page).first().click();
    await button(page, 'Play').waitFor();
    assert.equal(`${await wayOf(page)} km`, km);
    await press(page, 'Statistics');
    await press(page, 'Earlier');
    await eventually('the statistics agree', async () => {
      return `${await figure(page, 'Distance')} km` === km;
    });
  },

  async 'rides: a day that nobody knows without a network comes with it'(page) {
    await press(page, 'Rides');
    // Waits until more than eight days are there, so that the last row is an old one when the
    // network goes.
    await eventually('older days are listed', async () => (await days(page).count()) > 8);
    await setOffline(page, true);
    // Nobody has looked at its picture yet.
    await days(page).last().click();
    await read(page, new RegExp(`^${OFFLINE}`));
    await setOffline(page, false);
    await button(page, 'Play').waitFor();
  },

  async 'rides: the list is pulled down to ask for news'(page) {
    await press(page, 'Rides');
    const { x, y } = (await days(page).first().boundingBox())!;
    // With a network the news are there before anybody could read that they are fetched.
    await setOffline(page, true);
    // Each try is a whole pull, 120 points down from within the first row, because a single one
    // may come before the list is ready for it. The place of the row is measured once, before the
    // first pull.
    await eventually('it says that it can’t ask', async () => {
      await page.mouse.move(x + 40, y + 40);
      await page.mouse.down();
      await page.mouse.move(x + 40, y + 160, { steps: 5 });
      await page.mouse.up();
      return wasNoticed(page, OFFLINE);
    });
    // It has pressed none of the days.
    assert.equal(await button(page, 'Play').count(), 0);
  },

  async 'rides: the single rides of a day, each of which opens by itself'(page) {
    await press(page, 'Rides');
    await page
      .getByRole('button', { name: /rides: 2/i })
      .first()
      .click();
    await read(page, /^\d{2}:\d{2} [AP]M$/);
    await page
      .getByRole('button', { name: /km.*m\s+\d+s/ })
      .filter({ visible: true })
      .first()
      .click();
    await button(page, 'Play').waitFor();
  },
};

const ofPhone: Stories = {
  async 'rides by phone: one of a day is looked at and another deleted'(page) {
    await page
      .getByRole('button', { name: /rides: 2/i })
      .first()
      .click();
    // A locator looks anew each time it is used. Here it finds the second ride to open, and later
    // counts what is left.
    const rides = page
      .getByRole('button', { name: /^\d+ [A-Z][a-z]+ \d+/ })
      .filter({ visible: true });
    await rides.nth(1).click();
    await button(page, 'Play').waitFor();
    await press(page, 'Back');
    await press(page, 'Delete');
    await press(page, 'Yes');
    // The last one goes with its day.
    await button(page, 'Delete').waitFor({ state: 'hidden' });
    // Of two rides one is gone. The count does not wait, so it is taken only after the delete
    // button has disappeared.
    assert.equal(await rides.count(), 1);
  },

  async 'rides by phone: a whole day is deleted'(page) {
    // The label is kept because the first row may be another day once this one is gone. Only by
    // its full name can the deleted day be told from the next.
    const name = (await days(page).first().getAttribute('aria-label')) ?? '';
    const day = page.getByRole('button', { name, exact: true });
    // A later day may still come above this one.
    await press(day.locator('..'), 'Delete rides');
    await press(page, 'Yes');
    await day.waitFor({ state: 'detached' });
  },
};

export const flows = [
  ...inBothThemes(stories, enter),
  ...inBothThemes(ofPhone, async (page) => {
    await press(page, 'Let’s start');
    await logIn(page, '5555500003', ' hawa mahal ');
    await press(page, /^To your rides/);
    await press(page, 'Past rides');
  }),
];
