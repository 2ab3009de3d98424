import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EB } from '..';
import { onHostEvent } from '../events';
import { ROUTES } from '../panel/routes';
import { changeSurroundings, surroundings } from '../panel/surroundings';
import { tarvoHost } from '../panel/tarvoHost';
import type { Fix } from '../types';
import { LOCATION } from './locationStates';
import { position } from './position';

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

it('gives up after a while when there is no position to be had, and ends with the logout', () => {
  const stop = vi.fn();
  const watch = vi.spyOn(position, 'watch').mockReturnValue(stop);
  EB.sendMessageToNative({ action: 'startLocUpdates' });
  vi.advanceTimersByTime(60_000);
  expect(heard).toEqual([LOCATION.unavailable]);
  EB.sendMessage({ action: 'logoutCleanData' });
  expect(stop).toHaveBeenCalled();
  watch.mockRestore();
});
