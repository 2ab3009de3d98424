import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import { button, eventually, inBothThemes, logIn, press, read } from './hands';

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
  // A page that has just come takes no touch yet.
  await button(page, 'My Garage').click({ trial: true });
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

/** Resolves when a text has been there, however shortly a busy machine shows it. */
const appearance = (page: Page, text: string) =>
  page.evaluate(
    (wanted) =>
      new Promise<void>((resolve) => {
        new MutationObserver(() => {
          if (document.body.textContent?.includes(wanted)) resolve();
        }).observe(document, { childList: true, subtree: true });
      }),
    text,
  );

const isClosed = (page: Page) => button(page, 'Add a vehicle').waitFor({ state: 'hidden' });

async function changeOver(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  await logIn(page);
  await button(page, /^RJ14AS3501/).waitFor();
  const greeting = appearance(page, 'Aarav!');
  await press(page, /^RJ14AS3501/);
  await greeting;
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

const MOTORCYCLE = 2001;

/** The home page has come, with this vehicle above it. */
async function isSelected(page: Page, name: RegExp): Promise<void> {
  await button(page, 'My Garage').waitFor();
  await read(page, name);
}

/** The server takes the selected vehicle away, and then all others. */
async function loseVehicles(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await isSelected(page, /^Aravalli/);
  const { household } = control.account();
  const keep = (...kept: typeof household.bikes) => {
    household.bikes = kept;
    control.tell({ action: 'bikes', data: kept });
  };
  keep(...household.bikes.filter(({ idx }) => idx !== MOTORCYCLE));
  await isSelected(page, /^Marudhar/);
  await read(page, /^Distance: \d/);

  control.tell({ action: 'unmap', data: { devId: 3002 } });
  await page.getByText(/^Distance: /).waitFor({ state: 'detached' });
  await read(page, 'Buy a Tarvo tracker');
  keep();
  // Where a first vehicle is added.
  await button(page, /^Use the app without a tracker/).waitFor();
  await press(page, 'Log out');
}

/** Whether a picture is there in the place of the motorcycle's photo. */
const hasStandIn = (page: Page, within: string) =>
  eventually('the missing photo has a stand-in', () =>
    page.evaluate(
      (selector) =>
        [...document.querySelectorAll<HTMLImageElement>(`${selector} img`)].some(
          ({ src, naturalWidth }) => src.includes('photoBike') && naturalWidth > 0,
        ),
      within,
    ),
  );

/** A photo that the server no longer has; then another look, chosen without a connection. */
async function changeLook(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  const vehicle = control.account().household.bikes.find(({ idx }) => idx === MOTORCYCLE)!;
  Object.assign(vehicle, { img: 'gone.png', icon: 11 });
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await isSelected(page, /^Aravalli/);
  await hasStandIn(page, '#root');
  await press(page, 'Open the live map');
  await hasStandIn(page, '.map-marker-photo');

  await control.leave();
  await press(page, 'Change the vehicle’s map icon');
  for (const name of ['Bike', 'Red']) await page.getByRole('radio', { name, exact: true }).click();
  await page.keyboard.press('Escape');
  await control.comeBack();
  await eventually('the server knows', async () => vehicle.icon === 7 && vehicle.iconColor === 2);
}

/** Nobody is named for the motorcycle, so it can't be had yet; there is a way back all the same. */
async function thinkBetter(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  control.account().household.eCont = [];
  await logIn(page);
  await press(page, /^RJ14CK2207/);
  await isSelected(page, /^Marudhar/);
  await openGarage(page, 'Marudhar Kesar LX');
  await press(page, /^Aravalli/);
  await read(page, 'Emergency contact 1');
  await page.reload();
  await read(page, 'Emergency contact 1');
  await press(page, 'Back');
  await isSelected(page, /^Marudhar/);
}

export const flows = inBothThemes({
  'greeted, over to another vehicle, also without a connection': changeOver,
  'on without the vehicles that the server takes away': loseVehicles,
  'back from a vehicle for which nobody is named': thinkBetter,
  'another look, chosen without a connection': changeLook,
});
