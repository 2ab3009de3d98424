import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { type Service, startService } from '.';
import { signIn, TestSocket } from './testing';

let service: Service;
let cookie: string;
let phone: TestSocket;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
  phone = TestSocket.main(service, cookie);
  await phone.next('ready');
});
afterAll(() => service.stop());

const fill = {
  vid: 2001,
  fcost: 1000,
  frate: 100,
  fdt: Date.now() - 3_600_000,
  odo: 19_900,
  tfull: true,
  isValidFl: true,
};
const ADD = '/gl/users/fuelLogv2/addfuellog';
const EDIT = '/gl/users/fuelLogv2/editfuellog';
const STATES = '/crm/geolocation/geolocation/getstatesbycountryid';

async function plainly(method: string, path: string, body?: object, session = cookie) {
  const { glHost, qemHost } = service.hosts;
  const response = await fetch(`http://${path.startsWith('/crm') ? qemHost : glHost}${path}`, {
    method,
    headers: { cookie: `connect.sid=${session}`, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  return { s: response.status, d: await response.text() };
}

let requests = 0;
function tunnelled(method: string, path: string, body?: object) {
  const r = ++requests;
  const hst = path.startsWith('/crm') ? ['crm', 'http://crm.example'] : undefined;
  const jsonBody = body && JSON.stringify(body);
  phone.send({ a: 'exapireq', r, d: { hst, req: { url: path, method, jsonBody } } });
  return phone.next<{ s: number; d: string }>((frame) => frame.r === r);
}

test.each([
  ['a list', 'GET', `${STATES}?idx=1269750`, undefined, 200, 'Rajasthan'],
  ['a number that is none', 'GET', `${STATES}?idx=India`, undefined, 400, 'idx has to be a whole'],
  ['a changed record', 'POST', EDIT, { ...fill, idx: 200_104 }, 200, '"odo":19900'],
  ['a record that is gone', 'POST', EDIT, { ...fill, idx: 1 }, 404, 'deleted meanwhile'],
  ['a wrong type', 'POST', ADD, { ...fill, fcost: '1000' }, 400, 'fcost has to be a number'],
  ['somebody else’s vehicle', 'POST', ADD, { ...fill, vid: 2101 }, 403, 'not one of yours'],
  ['an odometer running back', 'POST', ADD, { ...fill, odo: 18_000 }, 400, 'doesn’t fit'],
  ['an unknown operation', 'POST', '/gl/users/fuelLog/add', fill, 404, 'doesn’t know'],
])('answers alike over both roads: %s', async (_case, method, path, body, status, text) => {
  const plain = await plainly(method, path, body);
  expect(plain).toEqual({ s: status, d: expect.stringContaining(text) });
  const tunnel = await tunnelled(method, path, body);
  // The moment of an edit is the only thing that may differ.
  const timeless = ({ s, d }: typeof plain) => ({ s, d: d.replace(/"edited":\d+/, '') });
  expect(timeless(tunnel)).toEqual(timeless(plain));
});

test('stores a log that is sent twice only once, and tells every phone of the user', async () => {
  const others = [1, 2].map(() => TestSocket.main(service, cookie));
  for (const other of others) await other.next('ready');

  const later = { ...fill, odo: 20_100, fdt: fill.fdt + 60_000 };
  const first = await tunnelled('POST', ADD, later);
  const { idx } = JSON.parse(first.d).data;
  const { changed } = service.control.account();
  // Changes of the tests before may still be announced.
  for (const other of others) await other.next(({ d }) => d?.msync === changed);
  expect(await tunnelled('POST', ADD, later)).toEqual(first);

  const [other] = others as [TestSocket, TestSocket];
  other.send({ a: 'fetchData' });
  const data = await other.next<{ fuellogs: { idx: number }[]; msync: object }>('sData');
  expect(data.fuellogs.filter((log) => log.idx === idx)).toHaveLength(1);
  expect(data.msync).toEqual({ msync: changed });
});

describe('a session', () => {
  test('is needed for everything of a user', async () => {
    expect(await plainly('POST', ADD, fill, cookie.replace(/^\d+/, '1013'))).toMatchObject({
      s: 401,
    });
    const stranger = TestSocket.main(service, '');
    await stranger.next('kick');
    expect(await stranger.closed).toBe(4401);
    await expect(signIn(service, '+915555500001', 'wrong password')).rejects.toThrow('wrong');
    // A password is taken as it was set, with its outer blanks.
    await expect(signIn(service, '+915555500003', 'hawa mahal')).rejects.toThrow('wrong');
    await expect(signIn(service, '+915555500003', ' hawa mahal ')).resolves.toBeTruthy();
  });

  test('of a new account opens nobody else’s after a restart', async () => {
    const signUp = async (time: number) => {
      const server = await startService({ ports: 0, quiet: true, clock: () => time });
      const cmob = '+915555577777';
      await fetch(`http://${server.hosts.qemHost}/crm/users/users/createUnverifiedUser`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ cmob, isd: '+91', iso: 'IN', ctrid: 1269750, ctrName: 'India' }),
      });
      const { idx } = server.control.account(cmob);
      await server.stop();
      return idx;
    };
    const now = Date.now();
    expect(await signUp(now)).not.toBe(await signUp(now + 2000));
  });

  test('outlives a restart of the service, and ends with the logout', async () => {
    const restarted = await startService({ ports: 0, quiet: true });
    const reconnected = TestSocket.main(restarted, cookie);
    await reconnected.next('ready');
    await restarted.stop();

    const leaving = await signIn(service);
    const socket = TestSocket.main(service, leaving);
    await socket.next('ready');
    expect(await plainly('GET', '/crm/users/isloggedin', undefined, leaving)).toMatchObject({
      s: 200,
    });
    await plainly('POST', '/crm/users/logout', { uuid: 't1' }, leaving);
    expect(await socket.closed).toBe(4401);
    expect(await plainly('GET', '/crm/users/isloggedin', undefined, leaving)).toMatchObject({
      s: 401,
    });
  });
});
