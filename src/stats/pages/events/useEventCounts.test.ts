/*
 * Follows the hook through three moments: a first answer of zeros, a connection that brings a
 * count, and a further connection that must not ask again.
 */
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { noEvents } from '../../days/events';
import type { Vehicle } from '../../figures/sources';
import { Stats } from '../../Stats';
import { useEventCounts } from './useEventCounts';

afterEach(cleanup);

it('asks again on the next connection when nobody has told of any event', async () => {
  provide({ EE: new EventEmitter() });
  let brakes = 0;
  // Reads brakes at the time of each call, so raising it later changes the next answer.
  const eventCounts = vi.fn(async () => [
    { x: 0, fromTs: 1, toTs: 2, y: { ...noEvents(), SUDDEN_BRAKE: brakes } },
  ]);
  Stats.instance = { eventCounts } as never;
  // Made once, outside the rendered callback: the effect depends on its identity, and a new object
  // per render would fetch again.
  const vehicle = { idx: 7 } as Vehicle;
  const { result } = renderHook(() =>
    useEventCounts('SUDDEN_BRAKE', vehicle, { frTs: 1, toTs: 3 }, 'day'),
  );
  const connect = () => act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true));
  // Lets the first promise settle before the result is read.
  await act(async () => {});
  expect(result.current?.[0]?.y.SUDDEN_BRAKE).toBe(0);
  brakes = 3;
  await connect();
  expect(result.current?.[0]?.y.SUDDEN_BRAKE).toBe(3);
  await connect();
  expect(eventCounts).toHaveBeenCalledTimes(2);
});
