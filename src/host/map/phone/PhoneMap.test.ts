import { expect, test } from 'vitest';
import { DRAWN_FENCE } from '../types';
import { PhoneMap } from './PhoneMap';

test('the fence that the user draws stays around the middle, and never gets too small', async () => {
  const middle = { latitude: 26.9, longitude: 75.8 };
  const edge = { ...middle, longitude: 75.801 };
  const map = new PhoneMap();
  map.view = { coordinateForPoint: async () => edge } as never;
  expect(await map.drawAround(middle)).toBeUndefined();

  map.configure({ isGeofence: true, circumferenceCoords: { x: 70, y: 300 }, minGfRadius: 50 });
  map.createFence(DRAWN_FENCE, edge, 0, '#3300a8e2', '#00a8e2', 7, 999);
  expect(await map.drawAround(middle)).toBeCloseTo(99.2, 0);
  edge.longitude = 75.8001;
  expect(await map.drawAround(middle)).toBe(50);
  expect(map.drawn.fences.get(DRAWN_FENCE)).toMatchObject({ centre: middle, radius: 50 });
});
