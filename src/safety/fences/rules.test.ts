/*
 * Checks the fence rules without a screen: the way from a stored row to a draft and back, the
 * naming by kind, and the zoom.
 */
import { beforeEach, expect, it } from 'vitest';
import { sphericalCosinus } from '../../base/geo';
import { startTestStore } from '../../store/testing';
import { draftOf, isComplete, pointOnCircle, recordOf, withKind, zoomFor } from './rules';

// With void the hook returns nothing, so Vitest doesn't take a returned function for a cleanup.
beforeEach(() => void startTestStore());

const details = { gfTyp: 9, r: 250, clat: 26.9, clong: 75.8, isEnabled: false };
const row = {
  idx: 5,
  nm: 'Shop',
  vids: [7, 8],
  ts: 1,
  typ: 2,
  meta: JSON.stringify({ ...details, gfCts: [{ nm: 'Asha', mob: 5555510021 }] }),
};

// Kind 9 is unknown, so it comes back as 5.
it('keeps a stored fence as it was, and switches it on', () => {
  // toMatchObject ignores other fields, such as ts, which is the current time.
  expect(recordOf(draftOf(row, undefined))).toMatchObject({
    idx: 5,
    title: 'Shop',
    vehIdArr: [7, 8],
    r: 250,
    clat: 26.9,
    clong: 75.8,
    gfTyp: 5,
    gfCts: [{ nm: 'Asha', mob: 5555510021 }],
    isEnabled: true,
  });
});

// "Other" is never filled in as a name, so "Office" stays.
it('names a new fence by its kind until the user does', () => {
  const fresh = draftOf(undefined, 7);
  const home = withKind(fresh, 1);
  const office = withKind(home, 2);
  const other = withKind(office, 5);
  const own = withKind({ ...office, title: 'My place' }, 1);
  expect([home, office, other, own].map(({ title }) => title)).toEqual([
    'Home',
    'Office',
    'Office',
    'My place',
  ]);
  // The first has no kind, and the last has only a space for a name.
  expect([fresh, home, { ...home, title: ' ' }].map(isComplete)).toEqual([false, true, false]);
});

it('looks at a stored fence so that the circle on the screen has its size', () => {
  const size = { width: 390, height: 600 };
  const centre = { lat: 26.9, lng: 75.8 };
  const { x } = pointOnCircle(size);
  // Degrees that a point of the screen covers on a world of 256 points.
  const degrees = 360 / (256 * 2 ** zoomFor(250, centre, size));
  // With x at 70 the radius is 125 points and the zoom about 16.09.
  const edge = centre.lng - (size.width / 2 - x) * degrees;
  expect(sphericalCosinus(centre.lat, centre.lng, centre.lat, edge)).toBeCloseTo(250, 0);
});
