import { afterAll, beforeAll, expect, it } from 'vitest';
import { connectToService } from '../testing';
import { request } from './request';

let connection: Awaited<ReturnType<typeof connectToService>>;
beforeAll(async () => {
  connection = await connectToService();
});
afterAll(() => connection.stop());

const COUNT = 1000;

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
  console.info(`${COUNT} requests answered in ${Date.now() - begin} ms`);
  expect(answers).toEqual(answers.map((_, i) => i));
  expect(order).not.toEqual(answers);
});

it('hears alike over both roads that it may not ask', async () => {
  const ask = (road: 'tunnel' | 'plain') =>
    request({
      method: 'POST',
      path: '/gl/users/fuelLogv2/editfuellog',
      body: { idx: 'none' },
      road,
      context: road,
    });
  expect(await ask('tunnel')).toMatchObject({ ok: false, status: 400 });
  expect(await ask('plain')).toMatchObject({ ok: false, status: 401 });
});
