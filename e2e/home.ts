import type { Page } from 'playwright-core';
import { button, enter, inBothThemes, logIn, press, read, type Stories } from './hands';

const back = (page: Page) => press(page, 'Back');

const withTracker: Stories = {
  async 'home: what is on offer, and what can be done with the vehicle'(page) {
    await read(page, 'Explore');
    await press(page, 'New offer');
    await button(page, 'insurance').waitFor();
    await press(page, '4 offers');
    await button(page, 'insurance').waitFor({ state: 'hidden' });
    await press(page, 'Fuel log');
    await back(page);
  },
};

const withoutTracker: Stories = {
  async 'home without a tracker: what needs one leads to the products'(page) {
    await press(page, 'View more');
    await press(page, 'Geofence');
    await read(page, 'Geofence comes with a tracker in your vehicle.');
    await press(page, 'Get Geofence');
    await read(page, 'Products');
  },
};

export const flows = [
  ...inBothThemes(withTracker, enter),
  ...inBothThemes(withoutTracker, async (page) => {
    await press(page, 'Let’s start');
    await logIn(page, '5555500003', ' hawa mahal ');
  }),
];
