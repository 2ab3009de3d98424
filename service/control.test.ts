/*
 * Starts one service and checks, from a client's side, what its control can make go wrong. The
 * same request travels two roads, as plain HTTP and as a frame through a phone's socket, so a
 * fault can be compared on both. The tests share the service and one signed-in cookie; faults are
 * cleared after each test, so none leaks into the next.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { type Service, startService } from '.';
import type { Fault } from './faults';
import { signIn, TestSocket } from './testing';

const PATH = '/gl/app/app/chkjsup?os=android&app=371&js=306&prodId=1';

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());
afterEach(() => service.control.clear());

/**
 * Gives up after 300 ms, so that a silent service ends in a rejection and not in a test that
 * hangs.
 */
async function plainly() {
  const signal = AbortSignal.timeout(300);
  const answer = await fetch(`http://${service.hosts.glHost}${PATH}`, { signal });
  return `${answer.status} ${await answer.text()}`;
}

async function tunnelled() {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  phone.send({ a: 'exapireq', r: 1, d: { req: { url: PATH, method: 'GET' } } });
  const answer = phone.next<{ s: number; d: string }>(({ r }) => r === 1);
  // Silence and a cut both reject with a bare string, not an Error, so the tests compare them with
  // toBe where the plain road needs toThrow.
  const silence = new Promise<never>((_resolve, reject) => setTimeout(reject, 300, 'silence'));
  const cut = phone.closed.then(() => Promise.reject('cut'));
  const { s, d } = await Promise.race([answer, silence, cut]);
  return `${s} ${d}`;
}

test.each<[Fault, string]>([
  [{ how: 'refuse', status: 503, data: 'Closed.' }, '503 {"data":"Closed."}'],
  [{ how: 'garbage' }, '200 {"data": {"idx": 17, "fco'],
])('answers wrongly on both roads: %o', async (fault, expected) => {
  service.control.fault({ at: '/gl/app', ...fault });
  expect(await plainly()).toBe(expected);
  expect(await tunnelled()).toBe(expected);
});

test('answers late, cuts the connection or stays silent, and only as often as it is told', async () => {
  service.control.fault({ at: '/gl/app', late: 100, times: 1 });
  const asked = performance.now();
  await plainly();
  // The margin of 5 ms below the 100 asked for leaves room for timers that fire a little early.
  expect(performance.now() - asked).toBeGreaterThan(95);

  // Each of the two calls below uses up one time, so nothing is left over for the last request of
  // this test.
  service.control.fault({ at: '/gl/app', how: 'cut', times: 2 });
  await expect(plainly()).rejects.toThrow('fetch failed');
  await expect(tunnelled()).rejects.toBe('cut');

  service.control.fault({ at: '/gl/app', how: 'silence', times: 2 });
  await expect(plainly()).rejects.toThrow('timeout');
  await expect(tunnelled()).rejects.toBe('silence');

  expect(await plainly()).toContain('"jsver":306');
});

test('does what it is asked, and loses the answer', async () => {
  const path = '/gl/users/devices/updateusersettings';
  service.control.fault({ at: path, how: 'loss', times: 1 });
  const asked = fetch(`http://${service.hosts.glHost}${path}`, {
    method: 'PATCH',
    headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
    body: JSON.stringify({ lang: 2 }),
    signal: AbortSignal.timeout(300),
  });
  await expect(asked).rejects.toThrow('timeout');
  // The client has seen only a timeout, yet the change was made.
  expect(service.control.account().household.userSett[0]?.lang).toBe(2);
});

test('goes away and comes back on the same ports', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  await service.control.leave();
  // 1006 is what a WebSocket reports when the connection ended without a close frame.
  expect(await phone.closed).toBe(1006);
  await expect(plainly()).rejects.toThrow('fetch failed');
  await service.control.comeBack();
  await TestSocket.main(service, cookie).next('ready');
  expect(await plainly()).toContain('"jsver":306');
});

test('obeys people on this machine, and no page of another site', async () => {
  const refuse = (headers: Record<string, string>) =>
    fetch(`${service.controlPage}/fault`, {
      method: 'POST',
      headers,
      body: JSON.stringify({ at: '/gl/app', how: 'refuse', status: 500 }),
    });
  expect((await refuse({ origin: 'https://elsewhere.example' })).status).toBe(403);
  expect(await plainly()).toContain('200');
  expect((await refuse({})).status).toBe(200);
  expect(await plainly()).toContain('500');
  const page = await (await fetch(service.controlPage)).text();
  // The space after the colon matters: the examples in the input fields are written without one,
  // so only the indented state can match.
  expect(page).toContain('"how": "refuse"');
});
