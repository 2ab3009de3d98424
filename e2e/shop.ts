/*
 * Goes the ways that lead to a purchase: comparing the trackers, following an order, and taking an
 * offer that comes up after the login. The first two start from the same vehicle, while the third
 * logs in with a number of its own. The comparison and the offer both stop at the question for the
 * delivery address, so the order that followOrder needs is put straight into the service.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import { connected, eventually, inBothThemes, logIn, press, read } from './hands';
import { showTheme } from './theme';

const CYCLE = 2004;

/** Nothing is fitted to the cycle, so that its owner sees what could be. */
async function enterWithCycle(page: Page): Promise<void> {
  await logIn(page);
  await press(page, /Nahargarh 21/);
}

/** Whoever comes past the comparison is called back to it, and told how to read it. */
async function compareProducts(page: Page): Promise<void> {
  await enterWithCycle(page);
  await press(page, 'Products');
  await page.getByText('Choose a tracker').scrollIntoViewIfNeeded();
  const tip = page.getByRole('dialog').filter({ hasText: 'Tap a feature' });
  await press(tip, 'Close');
  await tip.waitFor({ state: 'detached' });

  // The description has to be gone before the next round, or its dialog could still be found there
  // under the other theme.
  for (const theme of ['light', 'dark'] as const) {
    await showTheme(page, theme);
    await press(page, 'Against theft');
    const description = page.getByRole('dialog').filter({ hasText: 'Your phone rings' });
    await press(description, 'Close');
    await description.waitFor({ state: 'detached' });
  }
  // A count does not wait; it is taken once, of what is visible at that moment.
  assert.equal(await page.getByLabel('Not included').filter({ visible: true }).count(), 3);

  await press(page, 'Choose a tracker');
  const sheet = page.getByRole('dialog').filter({ hasText: 'Select Product' });
  await sheet.getByRole('radio', { name: '24 months' }).click();
  // The price belongs to the 24 months chosen just before, so a choice that has no effect leaves
  // this button unfound.
  await press(sheet, /^Buy Now for ₹3869/);
  await read(page, 'Where shall we deliver your order?');
}

/** The news of an order comes while its buyer still looks at what a tracker does. */
async function followOrder(page: Page, { service }: Stage): Promise<void> {
  await enterWithCycle(page);
  await connected(service);
  // The leading slash replaces path and query but keeps the origin of the page.
  await page.goto(new URL('/?page=Notifications', page.url()).href);
  await press(page, 'Live location');
  await read(page, 'Share a ride with your family by a link.');
  await press(page, 'Ask for a call');
  await eventually('sales has heard of it', async () =>
    service.control.messages.some(({ to }) => to === 'sales'),
  );

  // One moment serves both the order and the text looked for below; the service gets it in
  // seconds, not milliseconds.
  const date = new Date();
  const ts = date.getTime() / 1000;
  const order = {
    ...{ idx: 1, vehId: CYCLE, status: 'confirmed' },
    states: [
      { stage: 'Ordered', status: 'done', ts },
      { stage: 'On its way', status: 'pending' },
    ],
  };
  // The order is in the account before the page is told of it, so both sources agree.
  service.control.account().orders.push(order);
  service.control.tell({ action: 'getOrders', data: order });
  // Day and month have no leading zeros: the 5th of March 2025 reads 5/3/2025.
  await read(page, [date.getDate(), date.getMonth() + 1, date.getFullYear()].join('/'));
  await read(page, 'On its way');
  await press(page, 'Back');
  await press(page, 'Products');
  await read(page, 'On its way');
}

const ISHAAN = '5555500015';

/** Offers come by themselves, and each waits for the one before it. */
async function takeOffer(page: Page): Promise<void> {
  await logIn(page, ISHAAN);
  const offer = (text: string) => page.getByRole('dialog').filter({ hasText: text });
  await press(offer('Extend your warranty'), 'Close');
  await press(offer('See Tarvo Plus'), 'Not now');
  await press(offer('Compare our plans'), 'Compare our plans');
  await read(page, 'People who can follow you');
  await press(page, 'Buy Plus');
  await read(page, 'Where shall we deliver your order?');
}

export const flows = inBothThemes({
  'shop: compare the trackers': compareProducts,
  'shop: follow an order': followOrder,
  'shop: an offer that leads to a plan': takeOffer,
});
