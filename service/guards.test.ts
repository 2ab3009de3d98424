import { afterEach, beforeEach, expect, it } from 'vitest';
import { type Service, startService } from '.';
import { signIn, TestSocket } from './testing';

const HOUR = 3_600_000;
const MOTORCYCLE = 2001;

let service: Service;
let cookie: string;
let phone: TestSocket;

const post = async (operation: string, body: object) => {
  const answer = await fetch(`http://${service.hosts.glHost}/gl/users/triggers/${operation}`, {
    method: 'POST',
    headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  const { data } = await answer.json();
  return { status: answer.status, data };
};

const told = async () => {
  const { text } = await phone.next<{ text: string }>('notice');
  return text;
};

beforeEach(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
  phone = new TestSocket(`ws://${service.hosts.glHost}/wssNotif?cookie=${cookie}`);
  await phone.opened;
  service.control.hold({ vid: MOTORCYCLE, lat: 26.95, lng: 75.85 });
});
afterEach(() => service.stop());

const fence = { title: 'Shop', typ: 2, gfTyp: 5, r: 100, clat: 26.95, clong: 75.85 };

it('tells when a vehicle leaves a geofence and reaches it, as long as that is on', async () => {
  const gfCts = [{ nm: 'Asha', mob: 5555510021 }];
  const { data } = await post('insertTrigger', {
    ...fence,
    gfCts,
    isEnabled: true,
    vehIdArr: [MOTORCYCLE],
  });
  const go = (lat: number) => service.control.hold({ vid: MOTORCYCLE, lat, lng: 75.85 });
  go(26.96);
  expect(await told()).toBe('Sawai 350 has left “Shop”.');
  expect(service.control.messages.at(-1)?.to).toBe('+915555510021');
  await post('updatetrigger', { idx: data.idx, isEnabled: false });
  go(26.95);
  go(26.96);
  await post('updatetrigger', { idx: data.idx, isEnabled: true });
  go(26.95);
  expect(await told()).toBe('Sawai 350 has reached “Shop”.');
});

it('tells once of a vehicle that is too fast for too long', async () => {
  const vehIdArr = [MOTORCYCLE];
  const alert = { title: 'Slow', typ: 1, spdLmt: 60, thrshld: 1000, vehIdArr };
  await post('insertTrigger', alert);
  service.control.hold({ vid: MOTORCYCLE, ignition: true, spd: 70 });
  expect(await told()).toBe('Sawai 350 is faster than 60 km/h.');
});

it.each([
  ['an instant parking', { spTyp: 1 }, true],
  ['a window that is running', { spTyp: 2, sts: 0, ets: 24 * HOUR }, true],
  ['a window of no length', { spTyp: 2, sts: 0, ets: 0 }, false],
  ['a window elsewhere', { spTyp: 2, sts: 0, ets: 24 * HOUR, gfIds: [5202] }, false],
])('guards a parked vehicle by %s', async (_how, parking, isGuarded) => {
  const vehIdArr = [MOTORCYCLE];
  await post('insertTrigger', { title: 'P', typ: 4, notifTypes: [3], vehIdArr, ...parking });
  service.control.hold({ vid: MOTORCYCLE, spd: 6 });
  service.control.hold({ vid: MOTORCYCLE });
  service.control.hold({ vid: MOTORCYCLE, ignition: true });
  service.control.tellHosts({ action: 'spa', data: 'the end' });
  const first = await phone.next<object>('spa');
  expect(first).toEqual(
    isGuarded ? { vid: MOTORCYCLE, ignition: true, ts: expect.any(Number), t: 3 } : 'the end',
  );
});

it('tells that a vehicle is driven away, also when the engine ran before and nobody asked', async () => {
  const vehIdArr = [MOTORCYCLE];
  await post('insertTrigger', { title: 'P', typ: 4, notifTypes: [1], vehIdArr, spTyp: 1 });
  service.control.hold({ vid: MOTORCYCLE, ignition: true });
  service.control.hold({ vid: MOTORCYCLE, ignition: true, spd: 9 });
  expect(await phone.next('spa')).toMatchObject({ vid: MOTORCYCLE, t: 1 });
});

it('refuses alerts for vehicles of others, and such as could never come', async () => {
  const answers = await Promise.all([
    post('insertTrigger', { ...fence, vehIdArr: [2101] }),
    post('insertTrigger', { ...fence, r: 20, vehIdArr: [MOTORCYCLE] }),
    post('deletetrigger', { idx: 1, vehIdArr: [] }),
  ]);
  expect(answers.map(({ status }) => status)).toEqual([403, 400, 404]);
});
