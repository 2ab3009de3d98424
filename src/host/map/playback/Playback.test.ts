import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { TrackPoint } from '../../history/timeline';
import { type Known, trackOf } from '../../history/tracks';
import { labels } from '../../slider/labels';
import { Slider, sliders } from '../../slider/Slider';
import { Playback } from './Playback';
import { drive } from './testing';
import { MARKED, type PlaybackConfiguration, type PlaybackMessage } from './types';

vi.mock('../../history/tracks', () => ({ trackOf: vi.fn() }));

const map = {
  createMWC: vi.fn(),
  moveMWC: vi.fn(),
  changeMWC: vi.fn(),
  clearMWC: vi.fn(),
  drawTrack: vi.fn(),
};
const vehicle = { key: 'rtm', uri: 'vehicle' };
const onItsWay = { uri: 'arrow' };
const written: string[] = [];
const handles = ['speed', 'distance', 'average', 'time'].map(
  (_name, i) =>
    labels.register({
      write(text) {
        written[i] = text;
      },
    }).handle,
);
const config: PlaybackConfiguration = {
  rides: [{ vid: 7, sdt: 0, edt: 2000 }],
  vehCap: 'hw',
  sectionDiffMins: 2,
  isWireless: false,
  strokeWidth: 4,
  polylineColor: '#00a8e2',
  isHeatMap: false,
  windowArr: [],
  markers: { a: { key: 'am' }, b: { key: 'bm' } },
  mwc: { mcfg: vehicle, mrcfg: onItsWay },
  tv: { handles },
  playbackStrategy: 0,
  totalDurationMS: 10_000,
};

const known = (points: TrackPoint[]): Known => ({ points, until: 5000 });

let told: PlaybackMessage[];
let slider: Slider;
let playback: Playback;
const names = () => told.splice(0).map(({ a }) => a);
const bind = (changes: Partial<PlaybackConfiguration> = {}) =>
  playback.bindSlider(sliders.register(slider).handle, { ...config, ...changes });

beforeEach(() => {
  vi.useFakeTimers({ now: 5_000_000 });
  for (const operation of Object.values(map)) operation.mockClear();
  // A kilometre, a long pause, and another kilometre.
  vi.mocked(trackOf).mockResolvedValue(known([...drive(0, 100), ...drive(1000, 1100)]));
  told = [];
  slider = new Slider();
  playback = new Playback(map, (message) => told.push(message));
});
afterEach(() => {
  playback.end();
  vi.useRealTimers();
});

it('takes another colour while a part of the track is chosen and plays', async () => {
  await bind();
  slider.move('from', 0.5, true);
  playback.startPlayback();
  map.drawTrack.mockClear();
  await bind({ polylineColor: '#ffcc00' });
  const colors = map.drawTrack.mock.lastCall?.[0].map(({ color }: { color: string }) => color);
  expect(colors).toEqual(['#ffcc0055', '#ffcc00']);
  expect(slider.state).toMatchObject({ from: 0.5, canChoose: false });
});

it('plays the chosen stretch in the given time, and answers every request', async () => {
  await bind();
  expect(names()).toEqual(['STATS', 'BOUNDS']);
  playback.startPlayback();
  expect(map.changeMWC).toHaveBeenLastCalledWith('rtm', { mcfg: onItsWay });
  await vi.advanceTimersByTimeAsync(7500);
  expect(slider.state.head).toBeCloseTo(0.76, 1);
  expect(written).toEqual(['36.0', '1.5', '36.0', '00:02']);

  playback.pausePlayback();
  const { head } = slider.state;
  await vi.advanceTimersByTimeAsync(5000);
  expect(slider.state.head).toBe(head);
  playback.startPlayback();
  await vi.advanceTimersByTimeAsync(3000);
  expect(names()).toEqual([
    'PLAYBACK_STARTED',
    'PLAYBACK_PAUSED',
    'PLAYBACK_STARTED',
    'PLAYBACK_STOPPED',
  ]);
  expect(slider.state).toEqual({ from: 0, head: 0, to: 1, canChoose: true });
  expect(map.changeMWC).toHaveBeenLastCalledWith('rtm', { mcfg: vehicle });

  // Too late, as playback had just ended.
  playback.pausePlayback();
  expect(names()).toEqual(['PLAYBACK_STOPPED']);
});

it('tells no average above the top speed, as rough positions would have it', async () => {
  const slow = drive(0, 100).map((point) => ({ ...point, spd: 20 }));
  vi.mocked(trackOf).mockResolvedValue(known(slow));
  await bind();
  slider.move('head', 0.1, true);
  expect(written[2]).toBe('20.0');
  expect(told[0]).toMatchObject({ a: 'STATS', d: { tps: 20, avs: 20 } });
});

it('waits while the user holds the playhead, and goes on from there', async () => {
  await bind();
  playback.startPlayback();
  slider.move('head', 0.5, false);
  await vi.advanceTimersByTimeAsync(5000);
  expect(slider.state.head).toBe(0.5);
  slider.move('head', 0.6, true);
  await vi.advanceTimersByTimeAsync(1000);
  expect(slider.state.head).toBeCloseTo(0.7, 1);
});

it('tells the figures of the stretch that is chosen, and frames it once it is', async () => {
  await bind();
  told = [];
  for (const part of [0.5, 0.6, 0.7]) slider.move('from', part, false);
  expect(names()).toEqual(['SELSEG', 'STATS']);
  slider.move('from', 15 / 21, true);
  expect(told).toMatchObject([
    { a: 'SELSEG', d: [15, 21] },
    { a: 'STATS', d: { dur: 60, sdt: 1040, edt: 1100, avs: expect.closeTo(36), ecArr: [11, 22] } },
    { a: 'BOUNDS' },
  ]);

  playback.startPlayback();
  await vi.advanceTimersByTimeAsync(5000);
  expect(slider.state.head).toBeCloseTo(18 / 21, 1);
});

it('marks the fastest point and the steepest one of the stretch', async () => {
  const points = drive(0, 100).map((point, i) => ({ ...point, spd: i, ang: i === 3 ? 20 : 0 }));
  vi.mocked(trackOf).mockResolvedValue(known(points));
  await bind();
  playback.markValOnMap(MARKED.TOP_SPEED);
  expect(written[0]).toBe('10.0');
  playback.markValOnMap(MARKED.LEAN_ANGLE);
  expect(slider.state.head).toBeCloseTo(0.3);
});

it('counts the rides of a phone, one to a section', async () => {
  const rides = [drive(0, 100), [], [...drive(1000, 1050), ...drive(1500, 1550)]];
  for (const ride of rides) vi.mocked(trackOf).mockResolvedValueOnce(known(ride));
  await bind({ vehCap: 'ao', rides: [0, 500, 1000].map((sdt) => ({ vid: 7, sdt })) });
  expect(told[0]?.d).not.toHaveProperty('ecArr');
  slider.move('from', 0.2, true);
  expect(told).toContainEqual({ a: 'SELSEG', d: [0, 2] });
  expect(map.drawTrack.mock.lastCall?.[0]).toHaveLength(3);
});

it.each([
  ['hw', [{ a: 'STATS', d: { dst: 0, sdt: 0, edt: 2000, ecArr: [], ec: 0 } }]],
  ['ao', [{ a: 'PLAYBACK_STOPPED' }]],
] as const)('says that there is nothing to play: %s', async (vehCap, expected) => {
  vi.mocked(trackOf).mockResolvedValue(known([]));
  await bind({ vehCap });
  expect(told).toMatchObject(expected);
  told = [];
  playback.startPlayback();
  expect(names()).toEqual(['PLAYBACK_STOPPED']);
});

it('says that nobody knows a day, and asks again as long as it is wanted', async () => {
  vi.mocked(trackOf).mockResolvedValueOnce({ points: [] });
  await bind();
  expect(names()).toEqual(['UNKNOWN']);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(names()).toEqual(['STATS', 'BOUNDS']);

  vi.mocked(trackOf).mockResolvedValueOnce({ points: [] });
  await bind();
  playback.end();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(names()).toEqual(['UNKNOWN']);
});

it('forgets a track that comes when another one is wanted, or when the map is gone', async () => {
  let arrive: (track: Known) => void = () => {};
  const late = new Promise<Known>((resolve) => {
    arrive = resolve;
  });
  vi.mocked(trackOf).mockReturnValueOnce(late);
  const first = bind();
  await bind();
  told = [];
  arrive(known(drive(0, 50)));
  await first;
  expect(told).toEqual([]);

  playback.startPlayback();
  playback.end();
  expect(map.clearMWC.mock.calls.flat()).toEqual(['am', 'bm', 'rtm']);
  expect(map.drawTrack).toHaveBeenLastCalledWith([]);
  map.moveMWC.mockClear();
  slider.move('head', 0.5, true);
  await vi.advanceTimersByTimeAsync(1000);
  expect(map.moveMWC).not.toHaveBeenCalled();
});
