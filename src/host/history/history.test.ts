import type { Database } from 'sql.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { onHostEvent } from '../events';
import { phoneData } from '../phoneData';
import { acknowledgeAt } from '../servers';
import { forgetTracks, history, type RideRecord, type TimelineEntry } from '.';
import { drawRide } from './picture';
import { ridesOf, type TrackPoint } from './timeline';

vi.mock('./picture', () => ({ drawRide: vi.fn(), closeMap() {} }));

/** The phone's own disk, where tests otherwise get the browser's; its files outlive a restart. */
const files = vi.hoisted(() => new Map<string, Database>());
vi.mock('../storage/disk', () => vi.importActual('../storage/disk.ts'));
vi.mock('expo-sqlite', async () => (await import('../storage/testing')).sqliteInMemory(files));

const KM = 1000 / ((Math.PI / 180) * 6_371_000);

/** A point of a drive to the north at 60 km/h. */
const at = (ts: number, more: Partial<TrackPoint> = {}): TrackPoint => ({
  ts,
  lat: 26 + ((ts % 86_400) / 60) * KM,
  lng: 75,
  spd: 60,
  ang: 0,
  ignition: true,
  ...more,
});
const drive = (from: number, to: number) => {
  const points = [];
  for (let ts = from; ts < to; ts += 10) points.push(at(ts));
  return [...points, at(to, { ignition: false, spd: 0 })];
};
const summary = (rides: readonly TimelineEntry[]) =>
  rides.map(({ fromTs, toTs, dur, dst }) => [fromTs, toTs, dur, Math.round(dst)]);

it.each([
  ['one ride', drive(0, 600), [[0, 600, 600, 10_000]]],
  ['a short pause', [...drive(0, 60), ...drive(160, 220)], [[0, 220, 120, 2000]]],
  [
    'a long one',
    [...drive(0, 60), ...drive(200, 260)],
    [
      [0, 60, 60, 1000],
      [200, 260, 60, 1000],
    ],
  ],
  ['a tunnel', [at(0), at(10), at(310), at(320)], [[0, 320, 320, 5333]]],
  [
    'a night in a basement',
    [at(0), at(10), at(36_010, { lat: at(10).lat }), at(36_020, { lat: at(20).lat })],
    [
      [0, 10, 10, 167],
      [36_010, 36_020, 10, 167],
    ],
  ],
  [
    'a vehicle that is parked without a network',
    [at(0), at(10), at(100, { ignition: false, spd: 0 })],
    [[0, 10, 10, 167]],
  ],
  [
    'a vehicle that is carried away',
    [at(0, { ignition: false, spd: 6 }), at(10)],
    [[0, 10, 10, 167]],
  ],
  ['a parked vehicle', [at(0, { ignition: false, spd: 5 }), at(10, { ignition: false })], []],
])('finds the rides in a track: %s', (_case, track, expected) => {
  expect(summary(ridesOf(track))).toEqual(expected);
});

/** The spans that the server was asked for. */
let asked: string[];
let track: TrackPoint[];
beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  provide({ EE: new EventEmitter() });
  forgetTracks();
  acknowledgeAt('http://server/gl/users/timeline/setlatestreceivedwts');
  asked = [];
  track = drive(400, 700);
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, searchParams } = new URL(address);
    if (pathname.endsWith('address')) {
      return { ok: true, json: async () => ({ data: { premises: 'Marg', locality: 'Jaipur' } }) };
    }
    const [from, to] = [Number(searchParams.get('from')), Number(searchParams.get('to'))];
    asked.push(`${pathname.split('/').at(-1)} ${from}-${to}`);
    const data = track
      .filter(({ ts }) => ts >= from && ts < to)
      .map(({ ts, lat, lng, spd, ang, ignition }) => [ts, lat, lng, spd, ang, ignition]);
    return { ok: true, json: async () => ({ data }) };
  });
});
afterEach(() => vi.useRealTimers());

function loseNetwork() {
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
}

const fetchRides = (from: number, to: number) =>
  new Promise<TimelineEntry[]>((resolve) =>
    history.fetchTimelineData(7, from, to, (rides) => resolve(rides ?? [])),
  );

it('asks the server for each part of a track once, and keeps it without a network', async () => {
  await fetchRides(500, 600);
  const [whole] = await Promise.all([fetchRides(300, 800), fetchRides(300, 800)]);
  expect(asked).toEqual(['track 0-1000']);
  expect(summary(whole)).toEqual([[400, 700, 300, 5000]]);
  expect(summary(await fetchRides(500, 600))).toEqual([[500, 590, 90, 1500]]);

  // The tracker may have reported late what it saw in the last hour before.
  track.push(...drive(9000, 9060));
  vi.setSystemTime(10_000_000);
  await fetchRides(300, 10_000);
  track.push(...drive(8000, 8060));
  track.sort((a, b) => a.ts - b.ts);
  vi.setSystemTime(11_000_000);
  await fetchRides(300, 11_000);
  expect(asked.slice(1)).toEqual(['track 0-10000', `track ${9060 - 3600}-11000`]);

  loseNetwork();
  expect(summary(await fetchRides(300, 12_000))).toEqual([
    [400, 700, 300, 5000],
    [8000, 8060, 60, 1000],
    [9000, 9060, 60, 1000],
  ]);
});

it.each([
  ['without a latitude', { lat: null as never }],
  ['of a tracker that does not know where it is', { lat: 0, lng: 0 }],
])('counts no way twice, nor one to a place %s', async (_case, nowhere) => {
  const [first, ...rest] = drive(400, 700);
  track = [first!, first!, ...rest.slice(0, 5), at(455, nowhere), ...rest.slice(5), at(500)];
  expect(summary(await fetchRides(300, 800))).toEqual([[400, 700, 300, 5000]]);
});

it('sums up a day, and says of a vehicle that stood that there is nothing', async () => {
  const daysSince = (remFuelTs: number) =>
    new Promise<Record<string, unknown>>((resolve) =>
      history.fetchRideHistory([{ vid: 7, remFuelTs }], 300, resolve),
    );
  const { 7: day } = await daysSince(550);
  expect(day).toMatchObject({ vid: 7, sdt: 400, rideStartTs: 400, dur: 300, tps: 60 });
  track = [];
  forgetTracks();
  expect(await daysSince(0)).toEqual({ 7: null });

  // It may have moved since.
  loseNetwork();
  vi.advanceTimersByTime(60_000);
  expect(await daysSince(0)).toEqual({});
});

it('waits for the session after a restart', async () => {
  vi.resetModules();
  const restarted = await import('.');
  const answer = vi.fn();
  restarted.history.fetchTimelineData(7, 300, 800, answer);
  await vi.advanceTimersByTimeAsync(1000);
  expect(answer).not.toHaveBeenCalled();
  (await import('../servers')).acknowledgeAt('http://server/users/ack');
  await vi.waitFor(() => expect(answer).toHaveBeenCalled());
  expect(summary(answer.mock.calls[0]![0])).toEqual([[400, 700, 300, 5000]]);
});

it('is there without a network after a restart, and gone after a logout', async () => {
  const restart = async () => {
    vi.resetModules();
    (await import('../servers')).acknowledgeAt('http://server/users/ack');
    return import('.');
  };
  type Told = Record<string, unknown>;
  const tell = async ({ history }: typeof import('.')): Promise<Told> => ({
    ...(await new Promise<Told>((resolve) =>
      history.fetchRideHistory([{ vid: 7, remFuelTs: 0 }], 300, resolve),
    )),
    rides: await new Promise((resolve) => history.fetchTimelineData(7, 300, 1000, resolve)),
  });

  const online = await tell(await restart());
  loseNetwork();
  vi.setSystemTime(2_000_000);
  const offline = await restart();
  expect(await tell(offline)).toEqual({
    7: { ...(online[7] as object), isBehind: true },
    rides: online.rides,
  });
  await offline.forgetTracks();
  expect(await tell(offline)).toEqual({ rides: null });
  expect(await tell(await restart())).toEqual({ rides: null });
});

it('has the rides of a track that was kept just before the application ended', async () => {
  await fetchRides(300, 1000);
  const days = files.get('days.db')!;
  const [[before]] = days.exec('SELECT text FROM texts')[0]!.values as [[string]];
  track.push(...drive(1200, 1260));
  vi.setSystemTime(2_000_000);
  await fetchRides(300, 2000);
  days.run('UPDATE texts SET text = ?', [before]);

  vi.resetModules();
  (await import('../servers')).acknowledgeAt('http://server/users/ack');
  const restarted = (await import('.')).history;
  vi.setSystemTime(2_100_000);
  const rides = await new Promise<TimelineEntry[] | null>((resolve) =>
    restarted.fetchTimelineData(7, 300, 2100, resolve),
  );
  expect(rides?.map(({ fromTs }) => fromTs)).toEqual([400, 1200]);
});

describe('the days', () => {
  const midnight = new Date(1970, 0, 10).getTime() / 1000;
  const yesterday = new Date(1970, 0, 9).getTime() / 1000;
  const morning = yesterday + 8 * 3600;
  let told: unknown[];

  const dayAt = (time: number) =>
    new Promise<(RideRecord & { imgUri?: string }) | null>((resolve) =>
      history.getDailyRideBySdt(7, time, resolve),
    );
  const sectionsOf = (dayStart: number, isLatestOnly = false) =>
    new Promise<RideRecord[] | null>((resolve) =>
      history.getDailyRideSections(
        ...([7, dayStart, 2, { frate: 0 }, false, isLatestOnly, '#123456', resolve] as const),
      ),
    );
  const metres = (rides: readonly { dst: number }[]) =>
    Math.round(rides.reduce((sum, { dst }) => sum + dst, 0));

  beforeEach(() => {
    vi.setSystemTime((midnight + 12 * 3600) * 1000);
    // The second ride lasts over midnight.
    track = [...drive(morning, morning + 600), ...drive(midnight - 300, midnight + 600)];
    vi.mocked(drawRide).mockReset().mockResolvedValue('data:picture');
    told = [];
    onHostEvent((event, ...payload) => told.push([event, ...payload]));
  });

  it('bring the picture of each ride, or word that there is none', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.mocked(drawRide).mockRejectedValueOnce(new Error('no map'));
    await sectionsOf(yesterday);
    const ends = { line1: 'Marg', line2: 'Jaipur' };
    const picture = { pointA: ends, pointB: ends };
    await vi.waitFor(() =>
      expect(told).toEqual([
        ['sectionSnap', { ...picture, sdt: midnight - 300, snap: undefined }],
        ['sectionSnap', { ...picture, sdt: morning, snap: 'data:picture' }],
      ]),
    );
  });

  it('agree in their rides, their sums and their count', async () => {
    const counts: unknown[] = [];
    phoneData.plug({
      noteDay: ({ vid, sdt, rideCount }) => counts.push([vid, sdt, rideCount]),
    });
    history.startTimelineJob(undefined, [7]);
    await vi.waitFor(() => expect(told.at(-1)).toEqual(['tljc']));
    expect(told).toContainEqual(['epd', { vid: 7, fromTs: yesterday, toTs: midnight + 86_399 }]);
    expect(counts).toEqual([
      [7, yesterday, 2],
      [7, midnight, 1],
    ]);

    const sections = (await sectionsOf(yesterday))!;
    expect(sections).toMatchObject([
      { vid: 7, sdt: midnight - 300, edt: midnight - 10, dur: 290, ec: 30 },
      { vid: 7, sdt: morning, edt: morning + 600, dur: 600, tps: 60, ec: 61 },
    ]);
    const day = await dayAt(morning + 5);
    expect(day).toMatchObject({ sdt: morning, edt: midnight - 10, dur: 890, tps: 60 });
    expect(day!.avs).toBeCloseTo(60, 1);
    expect(metres([day!])).toBe(metres(sections));
    expect(metres(await fetchRides(yesterday, midnight))).toBe(metres(sections));

    expect(await sectionsOf(yesterday, true)).toEqual([sections[0]]);
    expect(await dayAt(-1)).toMatchObject({ sdt: midnight, dur: 600, imgUri: 'data:picture' });
  });

  it('are fetched as soon as they can be had, unless the user has logged out', async () => {
    const { fetch } = globalThis;
    const ends = () => told.filter((event) => String(event) === 'tljc').length;
    const workWithoutNetwork = async () => {
      told = [];
      loseNetwork();
      history.startTimelineJob(undefined, [7]);
      await vi.advanceTimersByTimeAsync(70_000);
      expect(ends()).toBe(1);
    };
    await workWithoutNetwork();
    vi.stubGlobal('fetch', fetch);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(ends()).toBe(2);

    forgetTracks();
    await workWithoutNetwork();
    forgetTracks();
    vi.stubGlobal('fetch', fetch);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(ends()).toBe(1);
  });

  it('are all there after a pause, also when somebody has looked at the first of them', async () => {
    const DAY = 86_400;
    const work = async () => {
      told = [];
      history.startTimelineJob(undefined, [7]);
      await vi.waitFor(() => expect(told).toContainEqual(['tljc']));
    };
    await work();
    track = [1, 2, 5].flatMap((day) => drive(midnight + day * DAY, midnight + day * DAY + 60));
    vi.setSystemTime((midnight + 5.5 * DAY) * 1000);
    await sectionsOf(midnight);
    await work();
    const fromTs = midnight + DAY;
    await vi.waitFor(() =>
      expect(told).toContainEqual(['epd', expect.objectContaining({ fromTs })]),
    );
    loseNetwork();
    const rides = await fetchRides(midnight + DAY, midnight + 5.5 * DAY);
    expect(rides.map(({ fromTs }) => (fromTs - midnight) / DAY)).toEqual([1, 2, 5]);
  });

  it('are no longer told to a user who logs out while they are fetched', async () => {
    const late = dayAt(morning);
    forgetTracks();
    expect(await late).toBeNull();
  });

  it('say without a network what is known, and nothing else', async () => {
    const known = await sectionsOf(yesterday);
    loseNetwork();
    history.startTimelineJob(undefined, [7]);
    await vi.waitFor(() => expect(told).toContainEqual(['tljc']));
    expect(await sectionsOf(yesterday)).toEqual(known);
    expect(await sectionsOf(yesterday - 86_400)).toBeNull();
    forgetTracks();
    expect(await dayAt(-1)).toBeNull();
  });

  it('have the rides that a tracker reports days later', async () => {
    const DAY = 86_400;
    const [monday, tuesday, wednesday] = [yesterday, midnight, midnight + DAY];
    const rideAt = (day: number, hour: number) => drive(day + hour * 3600, day + hour * 3600 + 60);
    const hours = async () =>
      (await fetchRides(monday, wednesday + DAY)).map(({ fromTs }) => (fromTs - monday) / 3600);

    track = rideAt(monday, 8);
    vi.setSystemTime((tuesday + 7 * 3600) * 1000);
    expect(await hours()).toEqual([8]);
    track.push(...rideAt(monday, 18), ...rideAt(tuesday, 8), ...rideAt(wednesday, 8));
    vi.setSystemTime((wednesday + 9 * 3600) * 1000);
    // What is known is told at once, and what is new as soon as it has come.
    expect(await hours()).toEqual([8, 32, 56]);
    const news = ['epd', { vid: 7, fromTs: monday, toTs: tuesday - 1 }];
    await vi.waitFor(() => expect(told).toContainEqual(news));
    expect(await hours()).toEqual([8, 18, 32, 56]);

    // The servers may also say which days are others now.
    history.startTimelineJob(undefined, [7]);
    await vi.waitFor(() => expect(told).toContainEqual(['tljc']));
    track.splice(0, track.length, ...rideAt(monday, 9), ...rideAt(tuesday, 9));
    [asked, told] = [[], []];
    EE.emitEvent(EVENT_TYPES.UPDATE_DAILY_RIDE_SERVER, { vid: 7, from: monday, to: tuesday });
    await vi.waitFor(() => expect(told).toContainEqual(news));
    expect(await hours()).toEqual([9, 32, 56]);
    expect(asked).toEqual([`track ${monday}-${tuesday}`]);
  });

  it('have all their rides once a clock that ran ahead is right', async () => {
    const right = (morning + 3600) * 1000;
    track = [];
    vi.setSystemTime(right + 86_400_000);
    expect(await sectionsOf(yesterday)).toEqual([]);
    vi.setSystemTime(right);
    track = drive(morning, morning + 600);
    expect(await sectionsOf(yesterday)).toHaveLength(1);
  });

  it('are asked for as far as they are needed, and no more at once than the servers tell', async () => {
    const DAY = 86_400;
    const today = midnight + 400 * DAY;
    const spans = () =>
      asked.splice(0).map((span) => {
        const [from = 0, to = 0] = span.replace('track ', '').split('-').map(Number);
        return (to - from) / DAY;
      });
    vi.setSystemTime(today * 1000);
    expect(metres((await sectionsOf(yesterday))!)).toBe(14_833);
    expect(spans()).toEqual([1]);

    const since = () => fetchRides(midnight, today);
    expect(metres(await since())).toBe(10_000);
    const asks = spans();
    expect([Math.max(...asks), asks.reduce((sum, days) => sum + days, 0)]).toEqual([30, 400]);

    // Only the track of a day long ago has to be told again.
    history.startTimelineJob(undefined, [7]);
    await vi.waitFor(() => expect(told).toContainEqual(['tljc']));
    spans();
    loseNetwork();
    expect(metres(await since())).toBe(10_000);
    expect(await sectionsOf(yesterday)).toBeNull();
  });
});
