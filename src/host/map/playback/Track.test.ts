/*
 * Checks that the running sums kept in a track agree with the rides of the history, and that any
 * place between two moments can be worked out from them. Tests build points with the helpers for a
 * steady drive, make a track of them, and compare its figures, sections, box and interpolated
 * places. The last test passes the moments on to the line drawing, which depends on their sections
 * and speeds.
 */
import { describe, expect, it } from 'vitest';
import { ridesOf, type TrackPoint } from '../../history/timeline';
import { linesOf } from './lines';
import { Track } from './Track';
import { drive, pointAt } from './testing';

const trackOf = (...rides: TrackPoint[][]) => new Track(rides, { pause: 120, byDistance: false });

/** Two drives of a minute each with a long pause between them. */
const DAY = [...drive(0, 60), ...drive(1000, 1060)];

it.each([
  ['a day with a pause', DAY],
  [
    'a tracker without a network for a while',
    [pointAt(0), pointAt(10), pointAt(100), pointAt(110)],
  ],
  [
    'a parked vehicle that is heard of',
    [...drive(0, 60), pointAt(90, { ignition: false, spd: 0 }), ...drive(100, 160)],
  ],
])('has the figures that the history has: %s', (_case, points) => {
  const track = trackOf(points);
  const rides = ridesOf(points);
  const total = (field: 'dst' | 'dur') => rides.reduce((sum, ride) => sum + ride[field], 0);
  // The sums don't grow from one section to the next, so the day with a pause lasts 120 seconds
  // here, not 1060.
  const { dst, dur, sdt, edt } = track.figures(0, track.last);
  expect([dst, dur, sdt, edt].map(Math.round)).toEqual(
    [total('dst'), total('dur'), rides[0]!.fromTs, rides.at(-1)!.toTs].map(Math.round),
  );
  expect(track.ends).toHaveLength(rides.length);
});

it('knows any stretch: its figures, its sections, its box', () => {
  const fast = pointAt(1030, { spd: 70, ang: 12 });
  const waits = [pointAt(1060, { spd: 0 }), pointAt(1100, { spd: 0, lat: pointAt(1060).lat })];
  const track = trackOf([
    ...drive(0, 60),
    ...drive(1000, 1060).with(3, fast).slice(0, -1),
    ...waits,
  ]);
  expect(track.sections).toEqual({ ecArr: [7, 15], ec: 15, timelineEc: 15 });
  const figures = track.figures(4, track.last);
  // From 40 to 60 and from 1000 to 1100 make 120 seconds. The last 40 count as standing, since
  // both their ends have speed 0.
  expect(figures).toMatchObject({
    dur: 120,
    runningTime: 80,
    tps: 70,
    mang: 12,
    sdt: 40,
    edt: 1100,
  });
  expect(figures.dst).toBeCloseTo(800, 1);
  // Equal speeds keep the first place.
  expect(track.topOf('spd', 0, 5)).toBe(0);
  // The two points lie 100 m apart on one meridian, so both sides are widened to the least view.
  const [south, west, north, east] = track.bounds(0, 1);
  expect([north - south, east - west]).toEqual([
    expect.closeTo(0.002, 6),
    expect.closeTo(0.002, 6),
  ]);
});

describe('what playback passes', () => {
  const stands = pointAt(70, { lat: pointAt(60).lat, spd: 0, ignition: false });
  const points = [pointAt(40), pointAt(50), pointAt(60), stands, pointAt(1000), pointAt(1010)];
  const at = (byDistance: boolean, passed: number) => {
    const track = new Track([points], { pause: 120, byDistance });
    const { ts, bearing } = track.at(track.placeAt(passed));
    return [Math.round(ts), bearing];
  };
  // After 30 seconds the end of the first section and the start of the next have the same sum; the
  // later one wins, so the pause is skipped.
  it.each([
    [0, 40],
    [5, 45],
    [25, 65],
    [30, 1000],
    [36, 1006],
  ])('by time, after %i seconds', (passed, ts) => expect(at(false, passed)).toEqual([ts, 0]));
  it.each([
    [150, 55],
    [201, 1000],
    [250, 1005],
  ])('by distance, after %i metres', (passed, ts) => expect(at(true, passed)).toEqual([ts, 0]));

  it('turns the vehicle where it goes, also while it stands', () => {
    const east = pointAt(50, { lat: pointAt(40).lat, lng: 75.01 });
    const track = trackOf([pointAt(40), east, { ...east, ts: 60 }, { ...east, ts: 70 }]);
    // The first moment has no bearing of its own and takes that of the next.
    for (const place of [0, 0.5, 1.5, 3]) expect(track.at(place).bearing).toBeCloseTo(90, 1);
  });
});

it('is drawn in the colours of its speeds, and faintly beside the chosen stretch', () => {
  const speeds = [30, 30, 80, 80, 80, 30];
  const points = speeds.map((spd, i) => pointAt(i * 10, { spd }));
  // These start where the first section ends, so only the section keeps the lines apart.
  const later = [1000, 1010].map((ts) => pointAt(ts, { lat: pointAt(ts - 950).lat }));
  const { moments } = trackOf([...points, ...later]);
  const look = {
    polylineColor: '#00a8e2',
    strokeWidth: 4,
    isHeatMap: true,
    windowArr: [
      { value: 0, color: '#00a8e2' },
      { value: 65, color: '#ff0000' },
    ],
  };
  const drawn = (isHeatMap: boolean) =>
    linesOf(moments, 3, 5, { ...look, isHeatMap }).map(({ color, points: line }) => [
      color,
      line.length,
    ]);
  // The step from 80 to 30 averages 55, below 65, and so stays blue.
  expect(drawn(true)).toEqual([
    ['#00a8e255', 3],
    ['#ff000055', 2],
    ['#00a8e255', 2],
    ['#ff0000', 2],
    ['#00a8e2', 2],
  ]);
  expect(drawn(false)).toEqual([
    ['#00a8e255', 4],
    ['#00a8e255', 2],
    ['#00a8e2', 3],
  ]);
});
