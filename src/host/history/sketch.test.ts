import { expect, it } from 'vitest';
import { sketch } from './sketch';
import type { TrackPoint } from './timeline';

const point = (lng: number, lat: number, spd = 20, ignition = true): TrackPoint => ({
  ts: 0,
  lat,
  lng,
  spd,
  ang: 0,
  ignition,
});
const LOOK = { mapStyle: '[]', color: 'blue', windows: [{ value: 60, color: 'red' }] };

it('draws a track within its frame, in the colours of its speeds, and nothing between two rides', () => {
  const track = [
    point(75, 26),
    point(75.1, 26),
    point(75.2, 26, 120),
    point(75.3, 26, 0, false),
    point(75.4, 26.1),
    point(75.5, 26.1),
  ];
  const { lines, ends } = sketch(track, LOOK);
  expect(lines.map(({ color, d }) => [color, d.match(/[ML]/g)?.length])).toEqual([
    ['blue', 2],
    ['red', 3],
    ['blue', 2],
  ]);
  // The frame leaves 40 points free on both sides; north is up.
  expect(ends.map(({ x }) => x)).toEqual([40, 360]);
  expect(ends[0]!.y).toBeGreaterThan(ends[1]!.y);
});

it('keeps a ride that has hardly moved small', () => {
  const { ends } = sketch([point(75, 26), point(75.0001, 26)], LOOK);
  expect(ends[1]!.x - ends[0]!.x).toBeLessThan(20);
});
