import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '..';
import { signIn, TestSocket } from '../testing';

const KABIR = ['+915555500003', ' hawa mahal '] as const;
const VID = 2206;

let service: Service;
let cookie: string;
// The rides that are there in the beginning go on until midnight.
const start = Math.floor(Math.max(Date.now() - 600_000, new Date().setHours(0, 0, 0, 0)) / 1000);
const point = (ts: number) => [ts, 26.9 + (ts - start) / 20_000, 75.8, 30, 0, ts < start + 60];
const track = [0, 10, 20, 30, 40, 50, 60].map((after) => point(start + after));

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service, ...KABIR);
});
afterAll(() => service.stop());

async function ask(path: string, body?: object, by = cookie) {
  const answer = await fetch(`http://${service.hosts.glHost}/gl/users/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { cookie: `connect.sid=${by}`, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  const { data } = await answer.json();
  return { status: answer.status, data };
}
const newest = async () => {
  const { data } = await ask('rides/getridesforalluservehicle', { vidMap: { [VID]: 0 } });
  return data.rides;
};

it('takes a recorded ride once, with its way, and tells what it amounts to', async () => {
  const before = (await newest()).length;
  const ride = { idx: -1, vid: VID, sdt: start, isApp: true, typ: 1, tag: 'Bus' };
  const foreign = { ...ride, idx: -2, vid: 2001 };
  const upload = () => ask('rides/upgraderide', { rides: [ride, foreign] });
  const { data } = await upload();
  expect(data).toEqual([{ idx: expect.any(Number), appidx: -1 }, { idx: -2 }]);
  expect((await upload()).data).toEqual(data);
  expect(await newest()).toHaveLength(before + 1);

  const [{ idx }] = data;
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  phone.send({ a: 'getride', d: { rideid: idx } });
  await phone.next('rideNotFound');
  await ask('timeline/phoneride', { idx, sdt: start, edt: start + 60, track });
  const listener = new TestSocket(
    `ws://${service.hosts.glHost}/wssNotif?cookie=${encodeURIComponent(cookie)}`,
  );
  await listener.next('ready');
  phone.send({ a: 'getride', d: { rideid: idx } });
  expect(await listener.next('statd')).toMatchObject({ idx, ec: 7, dur: 60, rdy: true });
  const known = await ask(`timeline/track?vid=${VID}&from=${start}&to=${start + 100}`);
  expect(known.data).toEqual(track);

  const remove = async (rides: number[]) => (await ask('rides/deleteride/', { idx: rides })).status;
  expect(await remove([idx])).toBe(200);
  expect(await newest()).toHaveLength(before);

  // Some may be gone already; those of others stay.
  const left = (await newest())[0].idx;
  const stranger = await signIn(service);
  const theirs = await ask('rides/deleteride/', { idx: [idx, left] }, stranger);
  expect([theirs.status, (await newest()).length]).toEqual([403, before]);
});

it('shows shared rides to whoever has the link, and nothing else of the vehicle', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  const [{ idx, sdt }] = await newest();
  phone.send({ a: 'rideShareON', d: { vid: VID, uh: 'kabir_r', rid: [idx], rTitle: 'To work' } });
  const { tkn } = await phone.next<{ tkn: string }>('rideShareON');

  const viewer = await signIn(service);
  expect((await ask(`rides/findsharedridesbyrideid/?rid=${idx}`, undefined, viewer)).data).toEqual(
    [],
  );
  const found = await ask(`timeline/getShareTlInfoByToken/?tkn=${tkn}`, undefined, viewer);
  expect(found.data).toMatchObject({ tkn, vid: VID, rid: [idx], liveSharing: false });
  expect(found.data).not.toHaveProperty('sharedUsers');
  const shared = await ask(`timeline/track?tkn=${tkn}`, undefined, viewer);
  expect(shared.data[0][0]).toBe(sdt);
  const rest = await ask(`timeline/track?vid=${VID}&from=0&to=100`, undefined, viewer);
  expect(rest.status).toBe(403);

  const viewerPhone = TestSocket.main(service, viewer);
  await viewerPhone.next('ready');
  const received = async () => {
    viewerPhone.send({ a: 'fetchData' });
    const { sharedWithMe } =
      await viewerPhone.next<Record<'sharedWithMe', Record<string, object[]>>>('sData');
    return [sharedWithMe.active!.length, sharedWithMe.inactive!.length];
  };
  expect(await received()).toEqual([1, 0]);
  phone.send({ a: 'rideShareOFF', d: { vid: VID, rid: [idx] } });
  await phone.next('rideShareOFF');
  expect(await received()).toEqual([0, 1]);
  expect((await ask(`timeline/track?tkn=${tkn}`, undefined, viewer)).status).toBe(404);
});
