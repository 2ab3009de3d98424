import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EB } from '..';
import { ROUTES } from '../browser/routes';
import { changeSurroundings, surroundings } from '../browser/surroundings';
import { tarvoHost } from '../browser/tarvoHost';
import { onHostEvent } from '../events';
import type { Fix } from '../types';
import { LOCATION } from './locationStates';

let heard: (Fix | number)[];
beforeEach(() => {
  vi.useFakeTimers();
  heard = [];
  onHostEvent((event, ...payload) => event === 'loc' && heard.push(payload[0] as Fix));
});
afterEach(() => surroundings.set({}));

it('tells the way along a route, or why there is none, until it is told to stop', async () => {
  changeSurroundings({ locationState: LOCATION.switchedOff });
  EB.sendMessageToNative({ action: 'startLocUpdates', data: 1000 });
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual([LOCATION.switchedOff]);

  tarvoHost.travel('airport', 36);
  heard = [];
  tarvoHost.change({ locationState: undefined });
  vi.advanceTimersByTime(3500);
  const [lat, lng] = ROUTES.airport.points[0]!;
  expect(heard).toHaveLength(4);
  expect(heard[0]).toMatchObject({ lat, lng, spd: 10 });
  // 30 m to the south in three seconds; a degree is 111 km.
  expect((lat - (heard[3] as Fix).lat) * 111_195).toBeCloseTo(28, -1);

  EB.sendMessageToNative({ action: 'stopLocUpdates' });
  vi.advanceTimersByTime(5000);
  expect(heard).toHaveLength(4);
});
