import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { useFetched } from './useFetched';

afterEach(cleanup);

it('tells a list that is on its way from one that did not come, which it asks for again', async () => {
  provide({ EE: new EventEmitter() });
  const goa = { idx: 1, nm: 'Goa' };
  const fetch = vi.fn().mockResolvedValueOnce({ ok: false });
  const { result, rerender } = renderHook(({ chosen }) => useFetched(chosen, fetch), {
    initialProps: { chosen: 1 },
  });
  expect(result.current).toBeUndefined();
  await act(async () => {});
  expect(result.current).toEqual([]);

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
