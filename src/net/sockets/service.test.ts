import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, WS_ONLINE } from '../../base/services';
import { connectToService } from '../testing';

let connection: Awaited<ReturnType<typeof connectToService>>;
beforeAll(async () => {
  connection = await connectToService();
});
afterAll(() => connection.stop());

it('handles 5,000 live frames a second without a lost or reordered one', async () => {
  const received: number[] = [];
  EE.addEventListener(EVENT_TYPES.RT_RIDE_DETAILS, (ping) => {
    const { seq } = ping as typeof ping & { seq?: number };
    if (seq) received.push(seq);
  });
  const begin = performance.now();
  const { control } = connection.service;
  const sent = await control.flood({ vid: 2001, perSecond: 5000, seconds: 2 });
  await vi.waitUntil(() => received.length >= sent, 5000);
  const elapsed = (performance.now() - begin) / 1000;
  console.info(`${received.length} live frames in ${elapsed.toFixed(2)} s`);
  expect(received).toEqual(Array.from({ length: sent }, (_, i) => i + 1));
});

it('stands 10,000 malformed frames and handles the next good one', async () => {
  const victims: unknown[] = [];
  EE.addEventListener(EVENT_TYPES.EMERGENCY_VICTIM, ({ uid }) => victims.push(uid));
  const { control } = connection.service;
  control.garble({ count: 10_000 });
  control.tell({ action: 'emergencyVictim', data: { uid: 5 } });
  await vi.waitUntil(() => victims.length, 20_000);
  expect([victims, WS_ONLINE]).toEqual([[5], true]);
}, 30_000);
