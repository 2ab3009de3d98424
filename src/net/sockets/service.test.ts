import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, WS_ONLINE } from '../../base/services';
import { connectToService, PATIENCE } from '../testing';

let connection: Awaited<ReturnType<typeof connectToService>>;
beforeAll(async () => {
  connection = await connectToService();
});
afterAll(() => connection.stop());

it('takes live frames in their order, however fast they come', async () => {
  const received: number[] = [];
  EE.addEventListener(EVENT_TYPES.RT_RIDE_DETAILS, (ping) => {
    const { seq } = ping as typeof ping & { seq?: number };
    if (seq) received.push(seq);
  });
  const { control } = connection.service;
  const sent = await control.flood({ vid: 2001, perSecond: 5000, seconds: 1 });
  await vi.waitUntil(() => received.length >= sent, PATIENCE);
  expect(received).toEqual(Array.from({ length: sent }, (_, i) => i + 1));
});

it('stands malformed frames and handles the next good one', async () => {
  const victims: unknown[] = [];
  EE.addEventListener(EVENT_TYPES.EMERGENCY_VICTIM, ({ uid }) => victims.push(uid));
  const { control } = connection.service;
  control.garble({ count: 500 });
  control.tell({ action: 'emergencyVictim', data: { uid: 5 } });
  await vi.waitUntil(() => victims.length, PATIENCE);
  expect([victims, WS_ONLINE]).toEqual([[5], true]);
});
