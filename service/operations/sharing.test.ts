// @vitest-environment node
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '..';
import { signIn, TestSocket } from '../testing';

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

it('takes the position of a phone only while its user shares it', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  const tell = async (vid: number) => {
    const path = '/gl/users/timeline/phoneposition';
    const response = await fetch(`http://${service.hosts.glHost}${path}`, {
      method: 'POST',
      headers: { cookie: `connect.sid=${cookie}`, 'content-type': 'application/json' },
      body: JSON.stringify({ vid, lat: 26.9, lng: 75.8, hepe: 5, spd: 10 }),
    });
    return response.status;
  };
  expect(await tell(2004)).toBe(410);
  phone.send({ a: 'rideShareON', d: { vid: 2004, uh: 'aarav', rid: 0 } });
  await phone.next('rideShareON');
  expect([await tell(2004), await tell(2001)]).toEqual([200, 410]);
  phone.send({ a: 'rideShareOFF', d: { vid: 2004, rid: 0 } });
  await phone.next('rideShareOFF');
  expect(await tell(2004)).toBe(410);
});
