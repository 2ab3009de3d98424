import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { proofOfPayment } from '../service/operations/purchases';
import { settings } from '../src/base/settings';
import type { Stage } from './flow';
import {
  answerGateway,
  button,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  press,
  read,
} from './hands';
import { setPlan } from './home';

const DAY = 86_400_000;
const [MOTORCYCLE, CYCLE] = [2001, 2004];

const pressBack = (page: Page) => page.evaluate(() => window.tarvoHost?.pressBack());
const planOf = ({ control }: Service) =>
  control.account().household.glSubs.find(({ vid }) => vid === MOTORCYCLE)!;

/** The gateway says that somebody has paid, and the servers know nothing of it. */
export async function readUnconfirmed(page: Page): Promise<void> {
  const alert = page.getByRole('dialog').filter({ hasText: 'the payment number is' });
  await press(alert, 'Close');
  await alert.waitFor({ state: 'detached' });
}

async function renewPlan(page: Page, { service }: Stage): Promise<void> {
  const plan = planOf(service);
  plan.sed = Date.now() - 3 * DAY;
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  const notice = page.getByRole('dialog').filter({ hasText: 'The data plan for' });
  await read(notice, /37 people chose the 13-month plan/);
  await pressBack(page);
  await press(notice, 'RENEW');
  await page.getByRole('dialog').filter({ hasText: 'Test payment' }).waitFor();
  // Nobody knows what becomes of a payment when the application is ended meanwhile.
  await page.reload();
  await press(notice, 'RENEW');
  const question = page.getByRole('dialog').filter({ hasText: 'Pay again?' });
  await press(question, 'No');
  await press(notice, 'RENEW');
  await question.waitFor();
  await press(question, 'Yes');
  await answerGateway(page, 'Break off');

  await notice.getByRole('radio', { name: /7|6\+1/ }).click();
  await press(notice, 'RENEW');
  await answerGateway(page, 'Pay, to be confirmed later');
  await readUnconfirmed(page);
  assert.ok(plan.sed < Date.now(), 'the plan runs without its money');
  await press(notice, 'Check my payment');
  await notice.waitFor({ state: 'detached' });
  assert.deepEqual([plan.subsAmt, plan.subs_months, plan.sed > Date.now()], [999, 6, true]);
  await button(page, /^Your data plan/).waitFor({ state: 'hidden' });
}

/** A page like the gateway's own, which tells of each press what that tells. */
const GATEWAY = `globalThis.Razorpay = class {
  constructor(options) { this.options = options; }
  open() {
    const { handler, modal, order_id } = this.options;
    const page = document.createElement('div');
    page.style = 'position: fixed; inset: 0; z-index: 2147483647; background: white';
    const offer = (name, act) => {
      const button = document.createElement('button');
      button.textContent = name;
      button.onclick = async () => { page.remove(); act(await prove(order_id)); };
      page.append(button);
    };
    offer('Pay ' + this.options.amount, handler);
    offer('Leave the gateway', () => modal.ondismiss());
    document.body.append(page);
  }
}`;

async function payAtGateway(page: Page, { service }: Stage): Promise<void> {
  const plan = planOf(service);
  plan.sed = Date.now() - 3 * DAY;
  await page.exposeFunction('prove', proofOfPayment);
  const { paymentScript } = settings;
  await page.route(paymentScript, (route) => route.abort(), { times: 1 });
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  const notice = page.getByRole('dialog').filter({ hasText: 'The data plan for' });
  await read(notice, /13-month plan/);
  const renew = async () => {
    await press(notice, 'RENEW');
    await answerGateway(page, 'To the real gateway');
  };
  await renew();
  await read(page, /can’t reach the payment page/);
  await page.route(paymentScript, (route) =>
    route.fulfill({ contentType: 'text/javascript', body: GATEWAY }),
  );
  await renew();
  await press(page, 'Leave the gateway');
  await eventually('it is called off', async () => !service.control.account().payments.size);
  await renew();
  await press(page, 'Pay 199900');
  await notice.waitFor({ state: 'detached' });
  assert.ok(plan.sed > Date.now());
}

/** Another vehicle can be used while one has a SIM card that no longer works. */
async function leaveBlockedSim(page: Page, { service }: Stage): Promise<void> {
  planOf(service).sed = Date.now() - 100 * DAY;
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  const notice = page.getByRole('dialog', { name: 'SIM blocked' });
  await button(notice, 'CALL NOW').waitFor();
  await pressBack(page);
  await press(notice, 'Choose another vehicle');
  await page
    .getByRole('dialog')
    .getByRole('radio', { name: /RJ14CK2207/ })
    .click();
  await notice.waitFor({ state: 'detached' });
  await button(page, 'Account').waitFor();
}

/** The data-plan page tells of the SIM card before it lets anybody go. */
async function seeSimWarning(page: Page, { service }: Stage): Promise<void> {
  await enterFromStart(page);
  await connected(service);
  setPlan(service, -5);
  await press(page, /^Your data plan/);
  const shown = page.frameLocator('[role=dialog] iframe');
  await shown.getByText(/Ended on/).waitFor();
  // The page has told of the SIM card once it is whole.
  await page.getByRole('dialog').getByRole('progressbar').waitFor({ state: 'detached' });
  const sheet = page.getByRole('dialog').filter({ hasText: 'Your SIM card will be' });
  await pressBack(page);
  await read(sheet, /blocked in 85 days/);
  await press(sheet, 'Renew');
  await sheet.waitFor({ state: 'detached' });
  await shown.getByText(/Ended on/).waitFor();
  await pressBack(page);
  await press(sheet, 'No, thanks');
  await page.getByRole('dialog').first().waitFor({ state: 'detached' });
}

/** From the page that asks for the number. */
async function enterFromStart(page: Page): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await button(page, 'Account').waitFor();
}

/** Opens the checkout with a tracker for the motorcycle. */
async function openCheckout(page: Page): Promise<void> {
  const details = {
    cardId: 1,
    planId: 'year',
    hwtyp: 1,
    planName: 'Tarvo Brask',
    months: 12,
    price: 3499,
  };
  const params = encodeURIComponent(JSON.stringify(details));
  await page.goto(new URL(`/?page=Checkout&params=${params}`, page.url()).href);
}

async function fillAddress(page: Page): Promise<void> {
  await fill(page, 'Full Name', 'Aarav');
  await fill(page, 'Mobile Number', '55555 00001');
  await fill(page, 'House, Floor, Line', '12, Gol Bagh');
  await press(page, 'PROCEED');
  await read(page, 'Please enter a landmark nearby.');
  await fill(page, 'Landmark', 'Clock tower');
  await choosePlace(page, 'State', 'Rajasthan');
  await choosePlace(page, 'City', 'Jaipur');
  await fill(page, 'Pin Code', '302001');
  await press(page, 'PROCEED');
}

async function choosePlace(page: Page, field: string, name: string): Promise<void> {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('dialog').getByText(name, { exact: true }).click();
}

/** First to a new address, which is then there to be chosen. */
async function buyTracker(page: Page, { service }: Stage): Promise<void> {
  const { addresses, orders } = service.control.account();
  await enterFromStart(page);
  await openCheckout(page);
  await fillAddress(page);
  await read(page, 'Tarvo Brask + 12 months of data');
  await read(page, '₹3149');
  await press(page, 'PROCEED');
  await answerGateway(page, 'Break off');
  await pressBack(page);

  await press(page, 'Deliver to this address');
  await read(page, 'Please Select an Address');
  await page.getByRole('radio', { name: /12, Gol Bagh/ }).click();
  await press(page, 'Deliver to this address');
  await press(page, 'PROCEED');
  await answerGateway(page, 'Pay');
  await read(page, 'Your payment has arrived.');
  await read(page, 'Notifications');
  assert.deepEqual([addresses.length, orders.length], [1, 1]);
  // What is paid for is not to be paid again.
  await pressBack(page);
  await button(page, 'Account').waitFor();
}

const saveAddress = ({ control }: Service, number?: string) =>
  control.account(number).addresses.push({
    ...{ idx: 1, name: 'Aarav', mobile: '5555500001' },
    ...{ line: '12, Gol Bagh', pin: '302001' },
  });

async function shipToSaved(page: Page): Promise<void> {
  await page.getByRole('radio', { name: /12, Gol Bagh/ }).click();
  await press(page, 'Deliver to this address');
}

/** It is for the vehicle on whose card it was offered, and the selected one stays selected. */
async function buyFromGarage(page: Page, { service }: Stage): Promise<void> {
  saveAddress(service);
  await enterFromStart(page);
  await press(page, 'Account');
  await press(page, /^My Garage/);
  await press(page, /^Keep your vehicle safe/);
  await press(page, /^Buy now: Tarvo Brask/);
  await shipToSaved(page);
  await press(page, 'PROCEED');
  await answerGateway(page, 'Pay');
  await read(page, 'Your payment has arrived.');
  await read(page, 'On its way');
  const [order] = service.control.account().orders as { vehId?: number }[];
  assert.equal(order?.vehId, CYCLE);

  // Instead of the trackers its order is there now, from which Back leads to the garage.
  await pressBack(page);
  await press(page, /^Keep your vehicle safe/);
  await read(page, 'On its way');
  await pressBack(page);
  await page.getByRole('heading', { name: 'My Garage' }).waitFor();
  await pressBack(page);
  await press(page, 'Home');
  await read(page, 'RJ14AS3501');
}

/** The servers break at a payment; once they may never judge it, the user can go on. */
async function payWithoutJudgement(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  const plan = planOf(service);
  plan.sed = Date.now() - 3 * DAY;
  control.fault({ at: '/payments/razorpay/verifyTransaction', how: 'refuse', status: 500 });
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  const notice = page.getByRole('dialog').filter({ hasText: 'The data plan for' });
  await press(notice, 'RENEW');
  await answerGateway(page, 'Pay');
  await readUnconfirmed(page);
  await press(notice, 'Check my payment');
  await readUnconfirmed(page);

  await page.clock.setSystemTime(Date.now() + 1.1 * DAY);
  await press(notice, 'Check my payment');
  const question = page.getByRole('dialog').filter({ hasText: 'Pay again?' });
  await press(question, 'No');
  await press(notice, 'Check my payment');
  await press(question, 'Yes');
  control.clear();
  await answerGateway(page, 'Pay');
  await read(page, 'Your payment has arrived.');
  await notice.waitFor({ state: 'detached' });
  control.cut();
  // The first one was not forgotten.
  await eventually('the servers have both proofs', async () => {
    const payments = [...control.account().payments.values()];
    return payments.filter(({ isPaid }) => isPaid).length === 2;
  });
}

/** Pays for a tracker, and the proof waits for the next connection. */
export async function payUnheard(page: Page, service: Service, number?: string): Promise<void> {
  saveAddress(service, number);
  await openCheckout(page);
  await shipToSaved(page);
  service.control.fault({ at: '/payments/razorpay/verifyTransaction', how: 'cut' });
  await press(page, 'PROCEED');
  await answerGateway(page, 'Pay');
  await readUnconfirmed(page);
}

async function loseConnection(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  const account = control.account();
  await enterFromStart(page);
  await payUnheard(page, service);
  // Whoever starts the application anew does not pay anew.
  await page.reload();
  await shipToSaved(page);
  await button(page, 'Check my payment').waitFor();
  assert.equal(account.orders.length, 0);
  control.clear();
  control.cut();
  await eventually('the order is there', async () => account.orders.length === 1);
  await read(page, 'Notifications');
}

export const flows = inBothThemes({
  'checkout: renew a data plan that has ended': renewPlan,
  'checkout: at the payment gateway itself': payAtGateway,
  'checkout: a SIM card that is blocked': leaveBlockedSim,
  'checkout: a SIM card that will be blocked': seeSimWarning,
  'checkout: a tracker to a new address, and to a stored one': buyTracker,
  'checkout: a tracker for the vehicle of a card': buyFromGarage,
  'checkout: a payment that the servers can’t judge': payWithoutJudgement,
  'checkout: a connection that is lost after the payment': loseConnection,
});
