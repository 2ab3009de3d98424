import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button, enter, eventually, inBothThemes, press, read, type Stories } from './hands';

const thumb = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });

/** In hundredths of the track. */
const placeOf = async (page: Page, name: string) =>
  Number(await thumb(page, name).getAttribute('aria-valuenow'));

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
    await drag(page, 'End', -60);
    assert.equal(await placeOf(page, 'End'), 100);

    await press(page, 'Stop');
    await button(page, 'Stop').waitFor({ state: 'hidden' });
    assert.equal(await placeOf(page, 'Moment shown'), 0);
    const whole = await wayOf(page);
    await drag(page, 'End', -60);
    await thumb(page, 'Start').press('PageUp');
    assert.deepEqual(
      await Promise.all([placeOf(page, 'Start'), placeOf(page, 'Moment shown')]),
      [10, 10],
    );
    assert.ok((await placeOf(page, 'End')) < 85);
    await eventually('the figures are those of the stretch', async () => {
      return (await wayOf(page)) < whole * 0.9;
    });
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

export const flows = inBothThemes(stories, enter);
