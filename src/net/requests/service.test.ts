import { afterAll, beforeAll, expect, it } from 'vitest';
import { connectToService } from '../testing';
import { request } from './request';

let connection: Awaited<ReturnType<typeof connectToService>>;
beforeAll(async () => {
  connection = await connectToService();
});
afterAll(() => connection.stop());

const COUNT = 200;

it(`matches the answers to ${COUNT} requests at once, in whatever order they come`, async () => {
  const { control } = connection.service;
  for (const late of [90, 60, 30]) control.fault({ late, times: COUNT / 4 });
  const begin = Date.now();
  const order: number[] = [];
  const answers = await Promise.all(
    Array.from({ length: COUNT }, async (_, i) => {
      const answer = await request<{ fdt: number }>({
        method: 'POST',
        path: '/gl/users/fuelLogv2/addfuellog',
        body: { vid: 2001, fcost: 500, frate: 100, fdt: begin - i },
        context: 'many requests',
      });
      order.push(i);
      return answer.ok && begin - answer.data.fdt;
    }),
  );
  expect(answers).toEqual(answers.map((_, i) => i));
  expect(order).not.toEqual(answers);
});

it('signs in plainly, and then gets the same answers over both roads', async () => {
  const signIn = { cmob: '+915555500001', pwd: 'pinkcity' };
  const ask = (path: string, body: object, road: 'tunnel' | 'plain') =>
    request({
      role: path.startsWith('/crm') ? 'qemHost' : 'glHost',
      method: 'POST',
      path,
      body,
      road,
      context: road,
    });
  const edit = '/gl/users/fuelLogv2/editfuellog';
  expect(await ask(edit, {}, 'plain')).toMatchObject({ ok: false, status: 401 });
  expect(await ask('/crm/users/login/', signIn, 'plain')).toMatchObject({ ok: true });
  const refusal = await ask(edit, { idx: 'none' }, 'tunnel');
  expect(refusal).toMatchObject({ ok: false, status: 400 });
  expect(await ask(edit, { idx: 'none' }, 'plain')).toEqual(refusal);
});
