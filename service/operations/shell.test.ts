import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '../index';
import { signIn } from '../testing';

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

it('keeps how the owner of a tracker wants to hear of it, and nobody else’s wishes', async () => {
  const send = async (body: object) => {
    const path = '/gl/users/notifications/setnotificationssettings';
    const response = await fetch(`http://${service.hosts.glHost}${path}`, {
      method: 'POST',
      headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return response.status;
  };
  const fall = { 1: false, 2: true, 3: true, 5: false };
  expect(await send({ did: 3001, 2: fall })).toBe(200);
  const ns = service.control.account().household.bikes[0]?.dev?.ns;
  expect(ns).toMatchObject([{}, { idx: 2, opt: [{ val: false }, {}, {}, {}] }, {}, {}]);
  expect(await send({ did: 3001, 2: { 1: true } })).toBe(400);
  expect(await send({ did: 3101, 2: fall })).toBe(403);
});
