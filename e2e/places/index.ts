import assert from 'node:assert/strict';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { build } from '../../tools/build';
import { DEVELOPMENT } from '../../tools/development';
import { serve } from '../../tools/serve';
import type { Flow, Stage } from '../flow';
import { button, enter, eventually, fill, press, read } from '../hands';
import type { Commands } from './page';

const BUILT = '.cache/places-page';

const pick = (page: Page, wishes?: Parameters<Commands['pickAddress']>[0]) =>
  page.evaluate((given) => (window as unknown as Commands).pickAddress(given), wishes);

const picked = (page: Page) =>
  eventually('an address is chosen', () =>
    page.evaluate(() => (window as unknown as Commands).picked() ?? false),
  );

/** Moves the map so many points to the left. */
async function drag(page: Page, points: number): Promise<void> {
  await page.mouse.move(300, 300);
  await page.mouse.down();
  await page.mouse.move(300 - points, 300, { steps: 8 });
  await page.waitForTimeout(200);
  await page.mouse.up();
}

async function chooseAddresses({ open }: Stage): Promise<void> {
  await build('web', BUILT, DEVELOPMENT, 'e2e/places/page');
  const server = await serve(BUILT, 0);
  const page = await open();
  try {
    await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`);
    await enter(page);
    await page.getByText('Aarav!').waitFor();

    await pick(page, { getLocationBy: 'Opposite Albert Hall, Jaipur' });
    await read(page, 'Opposite Albert Hall, Jaipur');
    await read(page, /Rajasthan 3020\d\d$/);
    await press(page, 'Confirm and continue');
    const sheet = page.getByRole('dialog').last();
    await press(sheet, 'Book service');
    await read(page, 'Enter your house, flat or block.');
    await fill(sheet, 'House, flat or block', '12 B');
    await press(sheet, 'Book service');
    await read(page, 'Choose Home or Work.');
    await sheet.getByRole('radio', { name: 'Work' }).click();
    await press(sheet, 'Book service');
    const work = await picked(page);
    assert.deepEqual(
      [work.address, work.type, work.coordinates, work.cityName, work.stateName, work.idx],
      ['12 B', 'work', { lat: 26.9117, long: 75.8195 }, 'Jaipur', 'Rajasthan', undefined],
    );
    assert.match(work.pinCode, /^3020\d\d$/);

    const data = {
      idx: 5,
      type: 'home',
      line: 'Plot 4',
      location: { lat: 26.8525, long: 75.8195 },
    };
    await pick(page, { editAddress: true, data });
    await read(page, /Malviya Nagar/);
    await press(page, 'Save');
    const kept = await picked(page);
    assert.deepEqual([kept.idx, kept.address, kept.coordinates], [5, 'Plot 4', data.location]);

    await pick(page, { editAddress: true, data });
    await read(page, /Malviya Nagar/);
    await page.keyboard.press('Escape');
    // While it leaves, it still takes what is meant for the map.
    await button(page, 'Save').waitFor({ state: 'detached' });
    await drag(page, 200);
    await press(page, 'Confirm and continue');
    await press(page, 'Save');
    const { lat, long } = (await picked(page)).coordinates!;
    assert.ok(Math.abs(lat - 26.8525) < 0.0001 && long > 75.82 && long < 75.83, `${lat}, ${long}`);
  } finally {
    server.close();
  }
}

export const flows: Flow[] = [
  { name: 'an address is found by its name, and by moving the map', run: chooseAddresses },
];
