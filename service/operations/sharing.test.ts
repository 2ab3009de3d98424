import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '..';
import { signIn, TestSocket } from '../testing';

let service: Service;
let cookie: string;
/** By so much the servers' clock is ahead, in ms. */
let ahead = 0;
beforeAll(async () => {
  service = await startService({ ports: 0, clock: () => Date.now() + ahead, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

const removeTracker = (did: number) =>
  fetch(`http://${service.hosts.glHost}/gl/users/devices/unmapdevice/`, {
    method: 'POST',
    headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
    body: JSON.stringify({ did }),
  });

it('shows where a phone is to whoever has the link, only while its user shares that', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  const tell = async (vid: number, lat = 26.9) => {
    const path = '/gl/users/timeline/phoneposition';
    const response = await fetch(`http://${service.hosts.glHost}${path}`, {
      method: 'POST',
      headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
      body: JSON.stringify({ vid, lat, lng: 75.8, hepe: 5, spd: 10 }),
    });
    return response.status;
  };
  expect(await tell(2004)).toBe(410);
  phone.send({ a: 'rideShareON', d: { vid: 2004, uh: 'aarav', rid: 0 } });
  const { tkn } = await phone.next<{ tkn: string }>('rideShareON');
  expect([await tell(2004), await tell(2001)]).toEqual([200, 410]);

  const viewer = new TestSocket(`ws://${service.hosts.glHost}/wssSharing`);
  await viewer.next('ready');
  viewer.send({ a: 'subscribe', d: { tkn } });
  expect(await viewer.next('sharedLastSeen')).toMatchObject({ vid: 2004, lat: 26.9, spd: 36 });
  await tell(2004, 27);
  expect(await viewer.next('rtEvent')).toMatchObject({ vid: 2004, lat: 27 });

  phone.send({ a: 'rideShareOFF', d: { vid: 2004, rid: 0 } });
  expect(await viewer.next('sharingStopped')).toEqual({ vid: 2004, rid: [0] });
  expect(await tell(2004)).toBe(410);
  viewer.send({ a: 'subscribe', d: { tkn } });
  await viewer.next('rideNotFound');
});

it('tells what a link leads to, also on a ride by public transport', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  phone.send({ a: 'insertPubVehicle' });
  const { idx: vid } = await phone.next<{ idx: number }>('insertPublicVehicle');
  phone.send({ a: 'rideShareON', d: { vid, uh: 'aarav', rid: 0 } });
  const { tkn } = await phone.next<{ tkn: string }>('rideShareON');
  const path = `/gl/users/timeline/getShareTlInfoByToken/?tkn=${tkn}`;
  const response = await fetch(`http://${service.hosts.glHost}${path}`, {
    headers: { cookie: `connect.sid=${cookie}` },
  });
  expect(await response.json()).toMatchObject({ data: { tkn, vid, liveSharing: true } });
});

it.each([
  ['its tracker is taken off', 2003, () => removeTracker(3003)],
  ['its hours have passed', 2001, () => (ahead = 2 * 3_600_000)],
])('ends the share of a vehicle when %s', async (_when, vid, end) => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  const wish = { vid, uh: 'aarav', liveSharing: true, duration: 1 };
  phone.send({ a: 'tlStartSharing', d: wish });
  const { tkn } = await phone.next<{ tkn: string }>('tlStartSharing');
  const viewer = new TestSocket(`ws://${service.hosts.glHost}/wssSharing`);
  await viewer.next('ready');
  viewer.send({ a: 'timelineSharingSubscribe', d: { tkn } });
  await viewer.next('sharedLastSeen');
  end();
  expect(await viewer.next('sharingStopped')).toMatchObject({ vid });
});

it('counts whoever has opened a link among the viewers, until they want to see it no more', async () => {
  const { control, hosts } = service;
  const owner = control.account();
  const viewer = control.account('+915555500003');
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  phone.send({ a: 'tlStartSharing', d: { vid: 2002, uh: 'aarav', liveSharing: true } });
  const { tkn } = await phone.next<{ tkn: string }>('tlStartSharing');

  const cookies = { owner: cookie, viewer: await signIn(service, '+915555500003', ' hawa mahal ') };
  const ask = async (who: keyof typeof cookies, path: string, body?: object) => {
    const response = await fetch(`http://${hosts.glHost}/gl/users/timeline/${path}`, {
      headers: { cookie: `connect.sid=${cookies[who]}`, 'content-type': 'application/json' },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    });
    return response.status;
  };
  const names = () =>
    owner.household.sharing.active
      .filter((share) => share.tkn === tkn)
      .flatMap(({ sharedUsers = [] }) => (sharedUsers as { nm: string }[]).map(({ nm }) => nm));
  const isSeen = () => viewer.household.sharing.active.some((share) => share.tkn === tkn);

  for (const who of ['owner', 'viewer', 'viewer'] as const) {
    await ask(who, `getShareTlInfoByToken/?tkn=${tkn}`);
  }
  expect([names(), isSeen()]).toEqual([['Kabir Rathore'], true]);
  const leave = () => ask('viewer', 'deleteSharedViews', { tkn });
  expect([await leave(), names(), isSeen(), await leave()]).toEqual([200, [], false, 404]);
});
