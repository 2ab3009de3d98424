/*
 * Drives `useHandleCheck` with a server whose answers the test releases by hand, so that they can
 * arrive in the wrong order.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { getLabel } from '../../../store/labels';
import { Services } from '..';
import { useHandleCheck } from './useHandleCheck';

it('shows what the server says about the newest handle, in whatever order it answers', async () => {
  // One resolver for each handle asked about. A handle that fails the local check never gets an
  // entry.
  const answers: Record<string, (ok: boolean) => void> = {};
  Services.startInstance();
  vi.spyOn(Services.instance, 'checkHandle').mockImplementation(
    (handle) =>
      new Promise((resolve) => {
        answers[handle] = (ok) =>
          resolve({ ok, outcome: 'answer', status: ok ? 200 : 409, data: handle } as never);
      }),
  );
  const { result } = renderHook(useHandleCheck);
  // `void` drops the promise of `check`, which stays open until the test answers; waiting for it
  // here would hang.
  const type = (handle: string) => act(async () => void result.current.check(handle));
  const answer = (handle: string, ok: boolean) => act(async () => answers[handle]?.(ok));

  await type('asha');
  await type('asha1');
  await answer('asha1', true);
  // By now "asha1" is the newest handle, so this late refusal has to change nothing.
  await answer('asha', false);
  expect(result.current.status).toEqual({ text: 'asha1', isError: false });

  // Nobody is told off while still typing, unless a handle was refused before.
  await type('asha-');
  expect(result.current.status.isError).toBe(false);
  await type('asha2');
  await answer('asha2', false);
  await type('asha2-');
  // The local remark changes the text but keeps `isError`, which the refusal of "asha2" has set.
  expect(result.current.status).toEqual({ text: getLabel('INVALID_USERNAME_MSG'), isError: true });
});
