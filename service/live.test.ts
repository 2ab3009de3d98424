import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Service, startService } from '.';
import { signIn, TestSocket } from './testing';

interface Report {
  vid: number;
  ts: number;
  lat: number;
  lng: number;
  spd: number;
  ignition: boolean;
  seq?: number;
}

/** Runs five times as fast as the machine's clock, from when the motorcycle has just set off. */
const START = 1_799_998_699_000;
const begin = Date.now();
const clock = () => START + (Date.now() - begin) * 5;

let service: Service;
let cookie: string;
let phone: TestSocket;
beforeAll(async () => {
  service = await startService({ ports: 0, clock, quiet: true });
  cookie = await signIn(service);
  phone = TestSocket.main(service, cookie);
  await phone.next('ready');
});
afterAll(() => service.stop());

const metres = (a: Report, b: Report) =>
  111_195 * Math.hypot(a.lat - b.lat, (a.lng - b.lng) * Math.cos((a.lat * Math.PI) / 180));

test('vehicles drive: each second a report, as far from the last as their speed says', async () => {
  phone.send({ a: 'subVeh', d: { veh: [2001] } });
  const reports: Report[] = [];
  while (reports.length < 15) reports.push(await phone.next('rtEvent'));
  for (const [index, report] of reports.entries()) {
    const before = reports[index - 1];
    if (!before) continue;
    expect(report.ts).toBe(before.ts + 1);
    const expected = (report.spd + before.spd) / 7.2;
    expect(Math.abs(metres(before, report) - expected)).toBeLessThan(2);
  }
  expect(metres(reports[0]!, reports.at(-1)!)).toBeGreaterThan(50);
});

test('vehicles go on from where they were, on the days before, too', async () => {
  const to = Math.floor(clock() / 1000);
  const address = `${service.hosts.glHost}/gl/users/timeline/track?vid=2001&from=${to - 3 * 86_400}&to=${to}`;
  const answer = await fetch(`http://${address}`, { headers: { cookie: `connect.sid=${cookie}` } });
  const { data } = await answer.json();
  const track = data.map(([ts, lat, lng]: number[]) => ({ ts, lat, lng }) as Report);
  const ways = track.slice(1).map((report: Report, i: number) => metres(track[i], report));
  expect(track.length).toBeGreaterThan(500);
  expect(Math.max(...ways)).toBeLessThan(150);
});

test('nobody follows a vehicle of somebody else, except by a share', async () => {
  phone.send({ a: 'subVeh', d: { veh: [2101] } });
  await expect.poll(() => service.control.complaints.at(-1)).toContain('not one of yours');

  const viewer = new TestSocket(`ws://${service.hosts.glHost}/wssSharing`);
  await viewer.next('ready');
  viewer.send({ a: 'timelineSharingSubscribe', d: { tkn: 'guessed' } });
  await viewer.next('invalidToken');
  viewer.send({ a: 'timelineSharingSubscribe', d: { tkn: 'meera-live-2101' } });
  expect(await viewer.next('sharedLastSeen')).toMatchObject({ vid: 2101 });
  expect(await viewer.next('rtEvent')).toMatchObject({ vid: 2101 });
});

test('keeps up with 5,000 reports a second and 1,000 requests at once', async () => {
  const started = process.cpuUsage();
  const flood = service.control.flood({ vid: 2001, perSecond: 5000, seconds: 1 });
  const url = '/crm/geolocation/geolocation/getstatesbycountryid?idx=1269750';
  for (let r = 1; r <= 1000; r++) {
    phone.send({ a: 'exapireq', r, d: { hst: ['crm', ''], req: { url, method: 'GET' } } });
  }
  const answered = new Set<number>();
  let seq = 0;
  while (answered.size < 1000 || seq < 5000) {
    const frame = await phone.frame<{ a?: string; r?: number; d: Report }>();
    if (frame.r) answered.add(frame.r);
    if (frame.d.seq) expect(frame.d.seq).toBe(++seq);
  }
  expect(await flood).toBe(5000);
  // The time of the processor alone, whatever else it has to do.
  const { user, system } = process.cpuUsage(started);
  const took = Math.round((user + system) / 1000);
  console.log(`5000 reports and 1000 answers took ${took} ms`);
  expect(took).toBeLessThan(3000);
});
