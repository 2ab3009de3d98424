import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../service';
import { signIn } from '../../../service/testing';
import { EVENT_TYPES, EventEmitter } from '../../app/bus';
import { AppConfig } from '../../app/config';
import { Fabric } from '../../app/log';
import { EE, provide, WS_ONLINE } from '../../app/services';
import { Firebase, NativeBL } from '../../host';
import { startTestStore } from '../../store/testing';
import { NetInfo } from '../connectivity';
import { WS } from './WS';

const VEHICLE = 2001;
let service: Service;
let ws: WS;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  Object.assign(AppConfig, { ...service.hosts, useSecure: false });
  const cookie = await signIn(service);
  vi.spyOn(NativeBL, 'getCookie').mockImplementation((_, cb) => cb({ 'connect.sid': cookie }));
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
});
afterAll(() => service.stop());

beforeEach(async () => {
  ws?.dispose();
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  ws = new WS();
  NetInfo.startInstance();
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  await vi.waitUntil(() => WS_ONLINE);
});

it('handles 5,000 live frames a second without a lost or reordered one', async () => {
  const received: number[] = [];
  EE.addEventListener(EVENT_TYPES.RT_RIDE_DETAILS, (ping) => {
    const { seq } = ping as typeof ping & { seq?: number };
    if (seq) received.push(seq);
  });
  const begin = performance.now();
  const sent = await service.control.flood({ vid: VEHICLE, perSecond: 5000, seconds: 2 });
  await vi.waitUntil(() => received.length >= sent, 5000);
  const elapsed = (performance.now() - begin) / 1000;
  console.info(`${received.length} live frames in ${elapsed.toFixed(2)} s`);
  expect(received).toEqual(Array.from({ length: sent }, (_, i) => i + 1));
});

it('stands 10,000 malformed frames and handles the next good one', async () => {
  const victims: unknown[] = [];
  EE.addEventListener(EVENT_TYPES.EMERGENCY_VICTIM, ({ uid }) => victims.push(uid));
  service.control.garble({ count: 10_000 });
  service.control.tell({ action: 'emergencyVictim', data: { uid: 5 } });
  await vi.waitUntil(() => victims.length, 20_000);
  expect([victims, WS_ONLINE]).toEqual([[5], true]);
}, 30_000);
