import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '.';
import type { Notification } from './notifications';
import { signIn, TestSocket } from './testing';

const MOTORCYCLE = 2001;
const AWAY = { vid: MOTORCYCLE, lat: 26.95, lng: 75.85 };
const HOME = { vid: MOTORCYCLE, lat: 26.8989, lng: 75.8302 };

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

const listen = () => new TestSocket(`ws://${service.hosts.glHost}/wssNotif?cookie=${cookie}`);

async function ask(operation: string, body?: object) {
  const answer = await fetch(`http://${service.hosts.glHost}/gl/users/timeline/${operation}`, {
    method: body ? 'POST' : 'GET',
    headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  const { data } = await answer.json();
  return { status: answer.status, data };
}
const listed = async (since: number): Promise<Notification[]> =>
  (await ask(`notifications?vid=${MOTORCYCLE}&since=${since}`)).data;

it('tells phones what happens, once more if none has confirmed it, and all of the past', async () => {
  const past = await listed(0);
  expect(past.length).toBeGreaterThan(20);
  expect(past).toEqual(past.toSorted((a, b) => a.wts - b.wts));

  service.control.hold(AWAY);
  const phone = listen();
  await phone.opened;
  service.control.hold(HOME);
  const text = 'Sawai 350 has reached “Home”.';
  const told: string = await phone.next('newnotif');
  const [news] = JSON.parse(told);
  expect(news).toMatchObject({ vid: MOTORCYCLE, typeList: [202], text });
  expect(await listed(past.at(-1)!.wts)).toContainEqual(news);
  expect(await listed(news.wts)).toEqual([]);

  expect(await listen().next('newnotif')).toContain(text);
  await ask('setlatestreceivedwts', { wts: news.wts });
  const third = listen();
  expect(await third.next('ready')).toBeUndefined();
  expect(third.received).toEqual([]);

  expect((await ask('notifications?vid=2101&since=0')).status).toBe(403);
});
