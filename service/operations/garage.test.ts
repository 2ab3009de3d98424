/*
 * Plays one user's first minutes against a service started in this process: sign-up, a new
 * tracker, a parking alert and the first ride. Requests go through post, which carries the session
 * cookie from one call to the next, while two sockets receive what the service tells unasked. The
 * steps lean on one another, so their order matters: the sockets need the cookie of the signed-up
 * user, and the trigger needs the vehicle that mapdevice creates.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '..';
import { TestSocket } from '../testing';

/** So much faster than the machine's clock runs that of the servers. */
const HURRY = 40;
const begin = Date.now();
/**
 * Multiplies just the time since begin, so the clock starts at the real time: one real second
 * later it reads begin plus 40 seconds.
 */
const clock = () => begin + (Date.now() - begin) * HURRY;

const cmob = '+915555567890';
let service: Service;
let cookie = '';
beforeAll(async () => {
  service = await startService({ ports: 0, clock, quiet: true });
});
afterAll(() => service.stop());

async function post(path: string, body: object) {
  const { glHost, qemHost } = service.hosts;
  const response = await fetch(`http://${path.startsWith('/crm') ? qemHost : glHost}${path}`, {
    method: 'POST',
    headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  // Takes the value up to the first semicolon, without the cookie's attributes. A response that
  // sets no cookie leaves the old one in place.
  cookie = /connect\.sid=([^;]+)/.exec(response.headers.get('set-cookie') ?? '')?.[1] ?? cookie;
  return (await response.json()).data;
}

it('shows a new user the first ride with a new tracker, and guards the vehicle', async () => {
  const number = { cmob, isd: '+91' };
  const users = '/crm/users/users';
  await post(`${users}/createUnverifiedUser`, { ...number, iso: 'IN', ctrid: 1, ctrName: 'India' });
  // The code stands in the newest message, so it has to be read before anything else sends one.
  const otp = /\d{6}/.exec(service.control.messages.at(-1)!.text)![0];
  await post(`${users}/verifyotpwithmob`, { ...number, otp, p: 0 });
  const city = { cid: 290, cName: 'Jaipur', sid: 29, sName: 'Rajasthan' };
  const person = { nm: 'Neha Rao', uh: 'neha_r', eml: 'neha@mail.example', emlChk: true };
  await post(`${users}/signup`, { ...number, ...person, ...city, pwd: 'pinkcity' });
  const phone = TestSocket.main(service, cookie);
  const host = new TestSocket(`ws://${service.hosts.glHost}/wssNotif?cookie=${cookie}`);
  await Promise.all([phone.next('ready'), host.next('ready')]);

  const box = { imei: '359000000005005', uuid: 'tarvo00000000000005005ab' };
  const { idx: vid } = await post('/gl/users/devices/mapdevice/', { ...box, mo: 'Banas 125' });
  phone.send({ a: 'subVeh', d: { veh: [vid] } });
  const parking = { typ: 4, spTyp: 1, notifTypes: [3], title: 'Parked', vehIdArr: [vid] };
  await post('/gl/users/triggers/insertTrigger', parking);
  // Stage 1 alone never completes a fitting, as lastStageOf gives at least 2.
  for (const stage of [1, 2]) {
    await post('/gl/users/vehicles/updateInstStage', { vid, stage, status: 1 });
  }
  expect(await phone.next('rtEvent')).toMatchObject({ vid, ignition: false });
  expect(await host.next('spa')).toMatchObject({ vid, t: 3 });
  expect(await phone.next('fetchTimelineEvt')).toEqual({ vid });
  // The track is asked for in seconds of the hurried clock, because the machine's own time lags
  // behind the service's.
  const to = Math.floor(clock() / 1000);
  const path = `/gl/users/timeline/track?vid=${vid}&from=${to - 86_400}&to=${to}`;
  const headers = { cookie: `connect.sid=${cookie}` };
  const { data } = await (await fetch(`http://${service.hosts.glHost}${path}`, { headers })).json();
  expect(data.length).toBeGreaterThan(20);
}, 30_000);
