import type { Page } from 'playwright-core';
import { proofOfPayment } from '../service/operations/purchases';
import { readUnconfirmed } from './checkout';
import {
  button,
  choose,
  connected,
  fill,
  inBothThemes,
  logIn,
  press,
  read,
  type Stories,
} from './hands';

const BUY = 'Buy now for ₹399';

async function enter(page: Page): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
}

/** Writes down for whom the insurance is, as far as the last look at it. */
async function fillIn(page: Page): Promise<void> {
  await fill(page, 'Full name', 'Aarav Sharma ');
  await page.getByRole('combobox', { name: 'Date of birth' }).click();
  await page.getByRole('textbox', { name: 'Date' }).fill('1995-03-05');
  await press(page, 'Done');
  await choose(page, 'Gender', 'Male');
  await fill(page, 'Nominee’s name', 'Sunita Sharma');
  await choose(page, 'Relation to the insured', 'Mother');
  await page.getByRole('checkbox', { name: /agree to the terms/ }).click();
  await press(page, 'Send details');
  await read(page, '5/3/1995');
}

const stories: Stories = {
  async 'insurance: bought at the second go, and issued'(page, { service }) {
    const { household } = service.control.account();
    const [policy] = household.accInsurance;
    policy!.validTill = Date.now() - 2 * 86_400_000;
    await page.exposeFunction('prove', proofOfPayment);
    await page.evaluate(`globalThis.paymentGateway = { open: () => Promise.reject() }`);
    await enter(page);
    await press(page, 'Accident insurance');
    await read(page, 'Your insurance has ended');
    await press(page, 'See policy');
    await read(page, 'Who helps with a claim');
    await button(page, 'Make a claim').waitFor({ state: 'detached' });
    await press(page, 'Back');
    await press(page, BUY);
    await button(page, BUY).and(page.locator(':not([aria-disabled])')).waitFor();

    await page.evaluate(`globalThis.paymentGateway = { open: ({ order_id }) => prove(order_id) }`);
    service.control.fault({ at: '/payments/razorpay/verifyTransaction', how: 'cut' });
    await press(page, BUY);
    await readUnconfirmed(page);
    await button(page, 'Check my payment').first().waitFor();
    service.control.clear();
    service.control.fault({ at: 'fetchData', late: 3000, times: 1 });
    service.control.cut();
    // It is paid, but the phone does not have it yet.
    await read(page, 'Your payment has arrived.');
    await button(page, BUY).waitFor({ state: 'hidden' });

    await press(page, 'Add details');
    await fillIn(page);
    const at = '/gl/users/insurance/accInsurance';
    service.control.fault({ at, how: 'refuse', data: 'The insurer is closed.', times: 1 });
    await press(page, 'Send details');
    await read(page, 'The insurer is closed.');
    await press(page, 'Send details');
    await read(page, 'We have all we need.');
    await read(page, 'You are covered as soon as it is here.');

    await press(page, 'See policy');
    await press(page, 'Make a claim');
    const shown = page.getByRole('dialog', { name: 'Accident insurance' });
    await shown.frameLocator('iframe').getByText('Send us the bills').waitFor();
    await press(shown, 'Back');
    await press(page, 'Back');
    await press(page, /Health check$/);
    await shown.frameLocator('iframe').getByRole('button', { name: 'Call now' }).click();
    await shown.frameLocator('iframe').getByText('We’ll call you soon.').waitFor();
  },

  async 'insurance: another phone has told for whom it is'(page, { service }) {
    const { control } = service;
    const account = control.account();
    account.household.accInsurance = [{ idx: 1 }];
    await enter(page);
    const reminder = /^Add your details/;
    await press(page, reminder);
    await button(page, 'Send details').waitFor();
    await connected(service);
    account.household.accInsurance = [{ idx: 1, appliedTs: Date.now() }];
    account.changed += 1;
    control.tell({ action: 'msync', data: { msync: account.changed } });
    await read(page, 'Explore');
    await button(page, reminder).waitFor({ state: 'hidden' });
  },

  async 'insurance: the insurer has the details, but the answer got lost'(page, { service }) {
    const { control } = service;
    control.account().household.accInsurance = [{ idx: 1 }];
    await enter(page);
    const reminder = /^Add your details/;
    await press(page, reminder);
    await fillIn(page);
    control.fault({ at: '/gl/users/insurance/accInsurance', how: 'loss', times: 1 });
    await press(page, 'Send details');
    await read(page, 'Explore');
    await button(page, reminder).waitFor({ state: 'hidden' });
  },
};

export const flows = inBothThemes(stories);
