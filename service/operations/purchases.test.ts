/*
 * Runs purchases against a real service over HTTP and a socket, from the opened order to what the
 * buyer gets. One service and one session serve the whole run, and the steps of the test build on
 * each other's state, so their order matters.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '..';
import { signIn, TestSocket } from '../testing';
import { proofOfPayment } from './purchases';

const CAR = 2002;
const SCOOTER = 2003;
const DAY = 86_400_000;

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

async function ask(path: string, body?: object) {
  const response = await fetch(`http://${service.hosts.qemHost}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  // Hands back only the data part of the answer, beside the status.
  return { status: response.status, data: (await response.json()).data };
}

/** Buys something, with the gateway's proof or a forged one, and gives how that ends. */
async function pay(wish: object, proof = proofOfPayment): Promise<number> {
  // Opens the order, makes a proof for its id, then asks for verification; only the status of that
  // last step is returned.
  const { data } = await ask('/payments/razorPay/initiateMobileTransaction', wish);
  const { order, tr } = data;
  const path = `/payments/razorpay/verifyTransaction?tr_id=${tr.tr_id}`;
  return (await ask(path, { resp: proof(order.id), tr })).status;
}

it('gives the buyer what was paid for, and nothing before', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  const plan = service.control.account().household.glSubs.find(({ vid }) => vid === SCOOTER)!;
  // The date is copied because a renewal alters this same plan object in place.
  const end = plan.sed;
  // Order and payment ids stay genuine, so the signature alone causes the 402.
  const forged = (order: string) => ({ ...proofOfPayment(order), razorpay_signature: 'paid' });
  expect(await pay({ veh: SCOOTER }, forged)).toBe(402);
  expect(plan.sed).toBe(end);

  expect(await pay({ veh: SCOOTER })).toBe(200);
  await phone.next('msync');
  // Three calendar months last 89 to 92 days, depending on the season, hence the bounds of 88 and
  // 93.
  const days = (plan.sed - end) / DAY;
  expect(days > 88 && days < 93).toBe(true);

  const { household } = service.control.account();
  // Emptied first, so that the list must hold exactly the warranty that the combo brings.
  household.glWarranties = [];
  const combo = { veh: CAR, simRecharge: true, simWarrantyCombo: true };
  expect(await pay(combo)).toBe(200);
  expect(household.glWarranties).toMatchObject([{ did: 3002, spd: 24 }]);

  expect(await pay({ prodId: 1, planId: 'year', vehId: SCOOTER })).toBe(200);
  const order = { vehId: SCOOTER, status: 'confirmed' };
  expect(await phone.next('getOrders')).toMatchObject(order);
  // One order is expected after three purchases, since renewals and the combo add none.
  expect((await ask('/crm/users/users/getOrders')).data).toMatchObject([order]);
});
