/*
 * Pins the spherical geometry, the position check and the ride figures of `geo` with inputs whose
 * answers can be worked out by hand. Most points lie on the equator, where a degree of longitude
 * is as long as one of latitude: 6,371,000 × π / 180, about 111,195 m. The cases cover compass
 * directions, the skipped first point of a ride and records that name no usable place.
 */
import { expect, it, test } from 'vitest';
import { DistanceAndTime, geo, hasPosition, sphericalCosinus } from './geo';

it('measures along the sphere', () => {
  // A precision of -1 allows 5 m of difference, and -2, as used for the ride below, 50 m.
  expect(sphericalCosinus(0, 0, 0, 1)).toBeCloseTo(111_195, -1);
  // Equal positions return before any trigonometry, so exactly 0 can be asked for here.
  expect(sphericalCosinus(26.9124, 75.7873, 26.9124, 75.7873)).toBe(0);
});

// West comes out of `atan2` as -90, which the added 360 and the remainder turn into 270. Two equal
// positions have no direction and give 0.
test.each([
  [1, 0, 0],
  [0, 1, 90],
  [-1, 0, 180],
  [0, -1, 270],
  [0, 0, 0],
])('the way to %d, %d lies at %d degrees', (lat, lng, degrees) => {
  expect(geo.bearing(0, 0, lat, lng)).toBeCloseTo(degrees);
});

it('sums up the points of a ride, but not the speed and angle that it began with', () => {
  // One degree of longitude takes a minute, so the point at 2 has the `ts` 120.
  const point = (lng: number, spd: number, ang: number) => ({
    lat: 0,
    lng,
    spd,
    ang,
    ts: lng * 60,
  });
  // The 90 km/h and 44.9 degrees of the first point are skipped, which leaves 60 as the top speed.
  // The angle of 50 isn't below the limit of 45, so 44 is the largest that counts.
  const ride = [point(0, 90, 44.9), point(1, 40, 30), point(2, 60, 50), point(3, 20, 44)];
  // The added point has neither speed nor angle, which count as 0, and stands where the one before
  // it stood, so it adds no distance.
  const figures = DistanceAndTime([...ride, { lat: 0, lng: 3, ts: 180 }]);
  expect(figures).toMatchObject({ tps: 60, mang: 44, sdt: 0, edt: 180, fln: 0, tln: 3 });
  expect(figures.dst).toBeCloseTo(3 * 111_195, -2);
  // A single point is both first and last: the loop has nothing to go through, the sums stay 0,
  // and both times are 2 × 60.
  expect(DistanceAndTime([point(2, 90, 30)])).toMatchObject({ dst: 0, tps: 0, sdt: 120, edt: 120 });
});

it.each([
  ['a place', { lat: 26.9, lng: 75.8 }, true],
  ['a tracker without a fix', { lat: 0, lng: 0 }, false],
  ['none', { lat: null, lng: null }, false],
  ['half of one', { lat: 26.9 }, false],
  ['beyond the pole', { lat: 91, lng: 75 }, false],
  ['no number', { lat: Number.NaN, lng: 75 }, false],
])('knows a position: %s', (_case, record, isOne) => {
  expect(hasPosition(record)).toBe(isOne);
});
