import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { button, enter, eventually, fill, press, read } from './hands';

const BOOKING = '/?page=DealerConnect&params={"serviceBooking":true}';

interface Picked {
  idx?: number;
  type: string;
  line: string;
  pincode: string;
  cityName?: string;
  stateName?: string;
  location: { lat: number; long: number };
}

/** Moves the map so many points to the left. */
async function drag(page: Page, points: number): Promise<void> {
  await page.mouse.move(300, 300);
  await page.mouse.down();
  await page.mouse.move(300 - points, 300, { steps: 8 });
  await page.waitForTimeout(200);
  await page.mouse.up();
}

/** Where a service is booked, the site has the user choose an address on the map. */
async function chooseAddresses({ open }: Stage): Promise<void> {
  const page = await open(BOOKING);
  await enter(page);
  const site = page.frameLocator('iframe');
  const ask = (name: string) => site.getByRole('button', { name }).click();
  let heard = '';
  const answer = (action: string) =>
    eventually(`the site hears of it: ${action}`, async (): Promise<Picked | false> => {
      const said = await site.getByRole('status').innerText();
      if (said === heard || !said.startsWith(`${action} {`)) return false;
      heard = said;
      return JSON.parse(said.slice(action.length));
    });

  await ask('Pick me up in Raja Park');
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
  const work = await answer('saveAddress');
  assert.deepEqual(
    [work.line, work.type, work.cityName, work.stateName, work.idx],
    ['12 B', 'work', 'Jaipur', 'Rajasthan', undefined],
  );
  assert.match(work.pincode, /^3020\d\d$/);

  await ask('Change my address');
  await read(page, /Rajasthan 3020\d\d$/);
  await press(page, 'Save');
  const kept = await answer('editAddress');
  assert.deepEqual([kept.idx, kept.line], [41, '12, Subhash Marg']);

  await ask('Change my address');
  await read(page, /Rajasthan 3020\d\d$/);
  await page.keyboard.press('Escape');
  // While it leaves, it still takes what is meant for the map.
  await button(page, 'Save').waitFor({ state: 'detached' });
  await drag(page, 200);
  await press(page, 'Confirm and continue');
  await press(page, 'Save');
  await button(page, 'Save').waitFor({ state: 'detached' });
  const { lat, long } = (await answer('editAddress')).location;
  const from = kept.location;
  assert.ok(Math.abs(lat - from.lat) < 0.0001, `${lat} is as far north as ${from.lat}`);
  assert.ok(long > from.long && long < from.long + 0.01, `${long} is east of ${from.long}`);
}

export const flows: Flow[] = [
  { name: 'an address is found by its name, and by moving the map', run: chooseAddresses },
];
