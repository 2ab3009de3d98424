import { expect, test } from 'vitest';
import { standing, turnOf } from './standing';

const SIZE = { width: 40, height: 60 };

test.each([
  ['upon the place', { x: 0.5, y: 1 }, { x: 0, y: -30 }],
  ['below it', { x: 0.5, y: 0 }, { x: 0, y: 30 }],
  ['on it', { x: 0.5, y: 0.5 }, { x: 0, y: 0 }],
])('a picture %s is as large as its marker', (_where, anchor, centerOffset) => {
  const picture = { left: 0, top: 0 };
  expect(standing(SIZE, anchor, false)).toEqual({ frame: SIZE, picture, anchor, centerOffset });
});

test('a picture that turns around its anchor is never cut off', () => {
  const { frame, picture, anchor } = standing(SIZE, { x: 0.5, y: 0.7 }, true);
  const middle = frame.width / 2;
  expect([frame.height, anchor]).toEqual([frame.width, { x: 0.5, y: 0.5 }]);
  expect([picture.left + 20, picture.top + 42]).toEqual([middle, middle]);
  for (const x of [picture.left, picture.left + SIZE.width])
    for (const y of [picture.top, picture.top + SIZE.height])
      expect(Math.hypot(x - middle, y - middle)).toBeLessThanOrEqual(middle);
});

test.each([
  [90, 0, 90],
  [10, 350, 20],
  [0, 90, 270],
  [359.6, 0, 0],
])('heading for %s on a map that is turned by %s it points to %s', (bearing, heading, turn) => {
  expect(turnOf(bearing, heading)).toBe(turn);
});
