import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { useFetched } from './useFetched';

afterEach(cleanup);

it('asks again for a list that did not come, and never takes it for an empty one', async () => {
  provide({ EE: new EventEmitter() });
  const goa = { idx: 1, nm: 'Goa' };
  const fetch = vi.fn().mockResolvedValueOnce({ ok: false });
  const { result, rerender } = renderHook(({ chosen }) => useFetched(chosen, fetch), {
    initialProps: { chosen: 1 },
  });
  await act(async () => {});
  expect(result.current).toBeUndefined();

  fetch.mockResolvedValue({ ok: true, data: [goa] });
  await act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true));
  expect(result.current).toEqual([goa]);
  await act(async () => rerender({ chosen: 2 }));
  // Only the repeated question comes while the user may be typing.
  expect(fetch.mock.calls).toEqual([
    [1, false],
    [1, true],
    [2, false],
  ]);
});
