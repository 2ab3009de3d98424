/*
 * Plays the renewal of one expired data plan on a single phone, through three gateway outcomes in
 * a row: left, refused and paid. Each round swaps the gateway's answer, compares the options that
 * the application opened it with, and then looks into the service's own account. The first two
 * rounds must leave no payment behind, as the next one begins from the same expired plan.
 */
import assert from 'node:assert/strict';
import { proofOfPayment } from '../../service/operations/purchases';
import type { Payer } from './gateway';
import { logIn, type Stories } from './hands';
import { Phone } from './Phone';

const MOTORCYCLE = 2001;
const DAY = 86_400_000;

/** A number that the application must not need to understand: each platform has its own. */
const left: Payer = () => ({ code: 0, description: 'Payment processing cancelled by user' });
const failed: Payer = () => ({ code: 2, description: 'The bank has refused', details: {} });
const paid: Payer = ({ order_id }) => proofOfPayment(String(order_id));

const [nm, eml, contact] = ['Aarav', 'aarav@mail.example', '+915555500001'];
/**
 * Only the two identifiers differ from try to try. The strict comparison also fails on a key too
 * many or too few.
 */
const optionsFor = (tr_id: string, order_id: string) => ({
  key: 'key_of_the_demonstration',
  name: 'Tarvo',
  order_id,
  amount: 199_900,
  amount_due: 199_900,
  currency: 'INR',
  description: 'A data plan',
  notes: { tr_id, nm, eml },
  prefill: { name: nm, email: eml, contact },
  readonly: { name: true, contact: true },
  remember_customer: true,
  send_sms_hash: true,
  theme: { color: '#00A8E2' },
  config: { display: { language: 'en' } },
});

export const payments: Stories = {
  async 'a data plan is paid for at the gateway, after two tries that come to nothing'(device) {
    const { control } = device.service;
    const account = control.account();
    const plan = account.household.glSubs.find(({ vid }) => vid === MOTORCYCLE)!;
    plan.sed = Date.now() - 3 * DAY;
    const phone = new Phone(device);
    await logIn(phone, '5555500001', 'pinkcity');
    await phone.press(/^RJ14AS3501/);
    // The prices have come.
    await phone.read(/13-month plan/);
    for (const act of [left, failed, paid]) {
      let opened: object | undefined;
      let expected: object | undefined;
      device.disk.payer.act = (options) => {
        // Read while the gateway opens, when the payment of this round is the only one expected;
        // the default keeps an empty map from throwing here.
        const [[tr_id, { order }] = ['', { order: '' }]] = account.payments;
        opened = options;
        expected = optionsFor(tr_id, order);
        return act(options);
      };
      await phone.press('RENEW');
      await phone.press('To the real gateway');
      await phone.until('the gateway is open', () => opened);
      assert.deepEqual(opened, expected);
      if (act === paid) break;
      // The next round takes the first payment in the map, so the one called off has to be gone
      // before.
      await phone.until('it is called off', () => !account.payments.size);
      assert.ok(plan.sed < Date.now());
    }
    await phone.read('Your payment has arrived.');
    await phone.until('the plan goes on', () => plan.sed > Date.now());
    await phone.until('nobody asks for money any more', () => !phone.has('RENEW'));
    phone.end();
  },
};
