/*
 * Runs the operations of the shell against one started service over HTTP, with test sockets in the
 * place of phones. The service and a signed-in cookie are made once and shared, so what one test
 * changes is still there for the next. The tests judge status codes, the account's state in
 * memory, or the messages that a phone receives.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '../index';
import { signIn, TestSocket } from '../testing';

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

/**
 * With a body this is a POST, without one a GET. Passing a session lets a test ask with another
 * cookie than the shared one.
 */
async function send(host: string, path: string, body?: object, session = cookie) {
  const response = await fetch(`http://${host}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { cookie: `connect.sid=${session}`, 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  return { status: response.status, text: await response.text() };
}

it('keeps how the owner of a tracker wants to hear of it, and nobody else’s wishes', async () => {
  const save = async (body: object) => {
    const path = '/gl/users/notifications/setnotificationssettings';
    return (await send(service.hosts.glHost, path, body)).status;
  };
  const fall = { 1: false, 2: true, 3: true, 5: false };
  expect(await save({ did: 3001, 2: fall })).toBe(200);
  const ns = service.control.account().household.bikes[0]?.dev?.ns;
  expect(ns).toMatchObject([{}, { idx: 2, opt: [{ val: false }, {}, {}, {}] }, {}, {}]);
  // Kind 2 has four channels here, and this names one of them. The others read as undefined, which
  // is not a boolean, hence 400.
  expect(await save({ did: 3001, 2: { 1: true } })).toBe(400);
  expect(await save({ did: 3101, 2: fall })).toBe(403);
});

it('lists a phone that is lost and offline, and ends its session', async () => {
  // This session is ended below. Signing in separately leaves the shared cookie usable for the
  // next test.
  const lost = await signIn(service);
  const phone = TestSocket.main(service, lost);
  await phone.next('ready');
  phone.close();
  await phone.closed;
  const { qemHost } = service.hosts;
  const list = () => send(qemHost, '/crm/users/users/getallusersessions');
  const isLoggedIn = () => send(qemHost, '/crm/users/isloggedin', undefined, lost);
  await expect.poll(async () => (await list()).text).toContain('"t1"');
  expect(await isLoggedIn()).toMatchObject({ status: 200 });
  await send(qemHost, '/crm/users/users/deleteusersession', { uuid: 't1' });
  expect(await isLoggedIn()).toMatchObject({ status: 401 });
  expect((await list()).text).not.toContain('"t1"');
});

it('tells phones of a ride as soon as it is over', async () => {
  const phone = TestSocket.main(service, cookie);
  // The ride must not end before the phone is ready, or its event could be sent too early to be
  // received.
  await phone.next('ready');
  service.control.hold({ vid: 2001, ignition: true, spd: 20 });
  service.control.hold({ vid: 2001 });
  expect(await phone.next('fetchTimelineEvt')).toEqual({ vid: 2001 });
});
