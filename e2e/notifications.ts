import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { button, enter, eventually, inBothThemes, press, read, type Stories } from './hands';

const MOTORCYCLE = 2001;
const CAR = 2002;
const HOME = { lat: 26.8989, lng: 75.8302 };

/** Takes a vehicle home and away again, which its user wants to be told of. */
async function leaveHome({ control }: Service, vid: number): Promise<void> {
  await eventually('notices arrive', async () => control.account().listeners.size > 0);
  control.hold({ vid, ...HOME });
  control.hold({ vid, ...HOME, lat: HOME.lat + 0.02 });
}

const isGone = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor({ state: 'hidden' });

const stories: Stories = {
  async 'notifications arrive, are read, and filtered by kind and date'(page, { service }) {
    await press(page, 'Account');
    await button(page, 'Notifications').waitFor();
    await leaveHome(service, MOTORCYCLE);
    await press(page, /^\d new notifications?$/);
    await read(page, 'Today');
    await read(page, 'Sawai 350 has left “Home”.');
    await read(page, 'Sawai 350 was started.');

    await press(page, 'Filter');
    await page.getByRole('checkbox', { name: 'Geofence alert' }).click();
    await page.getByRole('combobox', { name: 'All' }).click();
    await page.getByRole('menuitem', { name: /^Today \(\d\)$/ }).click();
    await press(page, 'Apply');
    await button(page, 'Filter: 2').waitFor();
    await read(page, 'Sawai 350 has left “Home”.');
    await isGone(page, 'Sawai 350 was started.');

    await press(page, 'Filter: 2');
    await page.getByRole('checkbox', { name: 'Geofence alert' }).click();
    await page.getByRole('checkbox', { name: 'Battery level' }).click();
    await press(page, 'Apply');
    await read(page, 'There are no notifications here.');
    await press(page, 'Filter: 2');
    await press(page, 'Clear');
    await read(page, 'Sawai 350 was started.');
    await press(page, 'Back');
    await button(page, 'Notifications').waitFor();
  },

  async 'a notice leads to the notifications of another vehicle'(page, { service }) {
    await press(page, 'Account');
    await press(page, 'Notifications');
    await read(page, 'Sawai 350 was started.');
    await leaveHome(service, CAR);
    await press(page, /Kesar LX has left “Home”\.$/);
    await read(page, 'Kesar LX was started.');
    await isGone(page, 'Sawai 350 was started.');
    await press(page, 'Back');
    await press(page, 'Account');
    await button(page, /^Marudhar Kesar LX/).waitFor();
  },
};

export const flows = inBothThemes(stories, enter);
