/*
 * Checks `useFetched` against answers that come late, fail or come out of order. `open` renders
 * the hook with a fetch whose promises stay pending until the test settles them by name. The bus
 * is replaced before each test, and `connect` plays the part of a returning network.
 */
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { toast } from '../../host/toast/toast';
import type { Answer } from '../../net';
import { useFetched } from './useFetched';

const REFUSED: Answer<string> = { ok: false, text: 'Not now.' };

/** Asks about a state; the test answers, in the order that it likes. */
function open(state?: number) {
  // Resolvers by question, named by what was asked and the number of the call: "2.2" asks about 2
  // and is the second call in all, not the second about 2.
  const answers = new Map<string, (answer: Answer<string>) => Promise<void>>();
  const fetch = vi.fn(
    (about: number) =>
      new Promise<Answer<string>>((resolve) => {
        // The mock has already counted the running call here, so the first question ends in 1.
        // `act` lets React handle the answer before the test goes on.
        answers.set(`${about}.${fetch.mock.calls.length}`, (answer) =>
          act(async () => resolve(answer)),
        );
      }),
  );
  const { result, rerender } = renderHook(({ about }) => useFetched(fetch, about), {
    initialProps: { about: state },
  });
  const answer = (question: string, data: string) => answers.get(question)!({ ok: true, data });
  const refuse = (question: string) => answers.get(question)!(REFUSED);
  // Without an argument the value is undefined, and then the hook asks nothing.
  const choose = (about?: number) => act(async () => rerender({ about }));
  const known = () => {
    const { isAsking, data, failure } = result.current;
    return [isAsking, data, failure];
  };
  return { fetch, answer, refuse, choose, known, again: () => act(() => result.current.again()) };
}

const connect = () => act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true));

// A new emitter leaves no listeners from the test before.
beforeEach(() => provide({ EE: new EventEmitter() }));
afterEach(cleanup);

// The answer about 1 comes after the one about 2 and must be dropped. At choice 3 "Goa" must
// vanish at once, before any answer, as it belongs to 2.
it('knows only what belongs to the latest choice, whichever answer comes last', async () => {
  const { fetch, answer, choose, known } = open();
  expect([fetch.mock.calls.length, ...known()]).toEqual([0, false, undefined, undefined]);
  await choose(1);
  await choose(2);
  await answer('2.2', 'Goa');
  await answer('1.1', 'Bihar');
  expect(known()).toEqual([false, 'Goa', undefined]);
  await choose(3);
  expect(known()).toEqual([true, undefined, undefined]);
  await choose();
  expect(known()).toEqual([false, undefined, undefined]);
});

// The first connection follows a refusal and causes the second call. The next one finds data and
// causes none, so the count stays at 2.
it('says why nothing came, and asks again on the next connection, but not for what is there', async () => {
  const { fetch, answer, refuse, known } = open(1);
  await refuse('1.1');
  expect(known()).toEqual([false, undefined, 'Not now.']);
  await connect();
  expect(known()).toEqual([true, undefined, undefined]);
  await answer('1.2', 'Goa');
  await connect();
  expect(fetch).toHaveBeenCalledTimes(2);
});

// The refusal of the second call leaves "Goa" in place, and the reason goes to the toast.
it('keeps what it knows when that can’t be had anew, and tells the user', async () => {
  const { answer, refuse, again, known } = open(1);
  await answer('1.1', 'Goa');
  again();
  expect(known()[0]).toBe(true);
  await refuse('1.2');
  expect([known()[1], toast.get()]).toEqual(['Goa', 'Not now.']);
});
