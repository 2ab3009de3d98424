import type { Page } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { showTheme } from './theme';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).first();
const press = (page: Page, name: string | RegExp) => button(page, name).click();

async function logIn(page: Page): Promise<void> {
  await press(page, 'Let’s start');
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('5555500001');
  await press(page, 'Continue');
  await page.getByRole('textbox', { name: 'Your password' }).fill('pinkcity');
  await press(page, 'Log in');
  await page.getByText('RJ14AS3501').click();
}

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

async function changeOver({ open, service }: Stage, theme: 'dark' | 'light'): Promise<void> {
  const page = await open();
  await showTheme(page, theme);
  await logIn(page);
  await page.getByText('Aarav!').waitFor();
  await openGarage(page, 'Aravalli Sawai 350');
  await press(page, 'Close');
  await press(page, 'Notifications');
  await press(page, 'Back');

  await openGarage(page, 'Aravalli Sawai 350', true);
  await drag(page, 300, 60);
  await button(page, 'Add a vehicle').waitFor({ state: 'hidden' });
  await openGarage(page, 'Aravalli Sawai 350');
  await press(page, /^Marudhar/);
  await button(page, 'Add a vehicle').waitFor({ state: 'hidden' });
  await openGarage(page, 'Marudhar Kesar LX');
  await service.control.leave();
  await page.reload();
  await openGarage(page, 'Marudhar Kesar LX');
  await press(page, /^Gangaur/);
  await openGarage(page, 'Gangaur Titli E');
}

export const flows: Flow[] = (['light', 'dark'] as const).map((theme) => ({
  name: `greeted, over to another vehicle, also without a connection (${theme})`,
  run: (stage) => changeOver(stage, theme),
}));
