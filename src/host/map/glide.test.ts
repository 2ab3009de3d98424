import { expect, test } from 'vitest';
import { Glide, type Stand } from './glide';

const from: Stand = { latitude: 26, longitude: 75, bearing: 350 };
const to: Stand = { latitude: 26.001, longitude: 75.002, bearing: 20 };

test('a marker moves evenly, and turns first and the shorter way', () => {
  const glide = new Glide(from, to, 1000, 2000);
  const at = (now: number) => Object.values(glide.at(now)).map((value) => Number(value.toFixed(5)));
  expect(at(900)).toEqual([26, 75, 350]);
  expect(at(1250)).toEqual([26.00013, 75.00025, 5]);
  expect(at(2000)).toEqual([26.0005, 75.001, 20]);
  expect(at(9000)).toEqual([26.001, 75.002, 20]);
  expect([glide.isOver(2999), glide.isOver(3000)]).toEqual([false, true]);
  // A position that comes late or twice takes no time.
  expect(new Glide(from, to, 1000, 0).at(1000)).toEqual(to);
});

test('it is drawn as often as a difference can be seen', () => {
  const straight = new Glide({ ...from, bearing: 20 }, to, 0, 1000);
  const near = straight.stepTime(1_000_000, 600);
  expect(near).toBeLessThan(1);
  expect(straight.stepTime(1000, 600)).toBeGreaterThan(50 * near);
  expect(new Glide(from, { ...from, bearing: 50 }, 0, 1000).stepTime(1000, 100)).toBeLessThan(20);
  expect(new Glide(from, from, 0, 1000).stepTime(1000, 100)).toBe(1000);
});
