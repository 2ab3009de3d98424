import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { button, inBothThemes, logIn, press, read } from './hands';

const VEHICLES = ['Aravalli Sawai 350', 'Marudhar Kesar LX', 'Gangaur Titli E', 'Nahargarh 21'];

/** Draws a finger down or up from a place on the screen. */
async function drag(page: Page, from: number, to: number): Promise<void> {
  await page.mouse.move(200, from);
  await page.mouse.down();
  await page.mouse.move(200, to, { steps: 8 });
  await page.mouse.up();
}

/** Opens the garage, in which each vehicle is named once, the selected one above the title. */
async function openGarage(page: Page, selected: string, byDragging = false): Promise<void> {
  if (byDragging) await drag(page, 40, 300);
  else await press(page, 'My Garage');
  // The list has come to rest when something in it could be pressed.
  await button(page, 'Add a vehicle').click({ trial: true });
  for (const name of VEHICLES) {
    const count = await page.getByRole('button', { name }).count();
    if (count !== 1) throw new Error(`${name} is there ${count} times.`);
  }
  if (await page.getByText('Public transport').count()) throw new Error('A bus is no vehicle.');
  const header = page.getByRole('button', { name: selected });
  const list = page.getByRole('heading', { name: 'My Garage' });
  const [above, below] = [await header.boundingBox(), await list.boundingBox()];
  if (!above || !below || above.y > below.y) throw new Error(`${selected} is not selected.`);
}

const isClosed = (page: Page) => button(page, 'Add a vehicle').waitFor({ state: 'hidden' });

async function changeOver(page: Page, { control }: Service): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await read(page, 'Aarav!');
  await openGarage(page, 'Aravalli Sawai 350');
  await press(page, 'Close');
  await press(page, 'Notifications');
  await press(page, 'Back');

  await openGarage(page, 'Aravalli Sawai 350', true);
  await drag(page, 300, 60);
  await isClosed(page);
  await openGarage(page, 'Aravalli Sawai 350');
  await press(page, /^Marudhar/);
  await isClosed(page);
  await openGarage(page, 'Marudhar Kesar LX');
  await press(page, 'Close');
  const day = /^Distance: \d/;
  await read(page, day);
  await control.leave();
  await page.reload();
  await read(page, day);
  await openGarage(page, 'Marudhar Kesar LX');
  await press(page, /^Gangaur/);
  await openGarage(page, 'Gangaur Titli E');
}

export const flows = inBothThemes({
  'greeted, over to another vehicle, also without a connection': changeOver,
});
