/*
 * Pins down the delivery rules of the event bus: order, identity of payloads, changes during an
 * emission, nesting, exceptions, answers and misuse. Most tests let listeners write their names
 * into `calls` and compare that list with the expected order. The last one drives the same bus
 * through `useEvents` in a rendered hook.
 */
import { renderHook } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EE, provide } from '../services';
import { EVENT_TYPES, EventEmitter, useEvents } from '.';

const { WS_INIT, SHARED_URL, SHARE_TOKEN, REFRESH_BIKES } = EVENT_TYPES;

/** Listeners that write down who was called. */
let calls: string[];
/**
 * The name is written before `then` runs, so whatever `then` sets off shows up after it in
 * `calls`.
 */
const writes = (name: string, then?: () => void) => () => {
  calls.push(name);
  then?.();
};

// A new emitter for each test, as listeners left over from the one before would write into `calls`
// too.
beforeEach(() => {
  calls = [];
  provide({ EE: new EventEmitter() });
});

it('keeps every event apart from the others', () => {
  // Listeners are kept by the event's string, so two names with the same string would share one
  // list.
  const types = Object.values(EVENT_TYPES);
  expect(new Set(types).size).toBe(types.length);
  expect(types.filter((type) => type.length < 2 || type.length > 19)).toEqual([]);
});

it('hands each listener the very payload, once, in the order of registration', () => {
  const link = { tkn: 'abc' };
  const listener = vi.fn();
  EE.addEventListener(SHARE_TOKEN, listener);
  EE.addEventListener(SHARE_TOKEN, writes('second'));
  // A listener that is on the list already is not added again and keeps its first place.
  EE.addEventListener(SHARE_TOKEN, listener);
  EE.emitEvent(SHARE_TOKEN, link);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(listener.mock.calls[0]?.[0]).toBe(link);
  // @ts-expect-error A wrong payload does not compile.
  EE.emitEvent(SHARE_TOKEN, 'abc');

  EE.removeEventListener(SHARE_TOKEN, listener);
  EE.emitEvent(SHARE_TOKEN, link);
  // Two calls come from the emissions before the removal, the one with 'abc' included, since the
  // type error does not stop it at run time. `second` hears all three.
  expect(listener).toHaveBeenCalledTimes(2);
  expect(calls).toEqual(['second', 'second', 'second']);
});

describe('listeners that change the list while it is being called', () => {
  // `change` is looked up only when `a` runs, so each case can set its own.
  const a = writes('a', () => change());
  const b = writes('b');
  const c = writes('c');
  const late = writes('late');
  let change: () => void;

  // In the expected text the first emission stands before the bar and the second after it. An
  // emission walks the list it began with and skips whoever has been removed meanwhile: without
  // `b` it gives 'a c', while `late` has to wait for the next one.
  it.each([
    ['remove themselves', () => EE.removeEventListener(WS_INIT, a), 'a b c | b c'],
    ['remove a later one', () => EE.removeEventListener(WS_INIT, b), 'a c | a c'],
    ['remove all', () => EE.removeAllListeners(WS_INIT), 'a | '],
    ['add another', () => EE.addEventListener(WS_INIT, late), 'a b c | a b c late'],
    [
      'register anew',
      () => {
        // Coming back puts `a` at the end of a new list. The running emission has passed it
        // already, so only the next one shows the order 'b c a'.
        EE.removeEventListener(WS_INIT, a);
        EE.addEventListener(WS_INIT, a);
      },
      'a b c | b c a',
    ],
  ])('%s', (_, itsChange, expected) => {
    change = itsChange;
    for (const listener of [a, b, c]) EE.addEventListener(WS_INIT, listener);
    EE.emitEvent(WS_INIT);
    calls.push('|');
    // The second emission has to show the list as the first one left it, without another change.
    change = () => {};
    EE.emitEvent(WS_INIT);
    expect(calls.join(' ').trim()).toBe(expected.trim());
  });
});

it('finishes an emission inside an emission first', () => {
  // Without this flag `a` would emit without end. The inner emission runs 'a' and 'b' to the end
  // before the outer one gets to its own 'b', hence a, a, b, b.
  let isNested = false;
  const nest = () => {
    if (isNested) return;
    isNested = true;
    EE.emitEvent(WS_INIT);
  };
  EE.addEventListener(WS_INIT, writes('a', nest));
  EE.addEventListener(WS_INIT, writes('b'));
  EE.emitEvent(WS_INIT);
  expect(calls).toEqual(['a', 'a', 'b', 'b']);
});

it('lets an exception through to the emitter and works on', () => {
  let fails = true;
  EE.addEventListener(WS_INIT, () => {
    if (fails) throw new Error('no');
  });
  EE.addEventListener(WS_INIT, writes('after'));
  expect(() => EE.emitEvent(WS_INIT)).toThrow('no');
  // The exception ends the loop, so the listener behind the failing one is not reached. Both stay
  // registered for the next emission.
  expect(calls).toEqual([]);
  fails = false;
  EE.emitEvent(WS_INIT);
  expect(calls).toEqual(['after']);
});

it('asks the listeners and hears each answer before the next is asked', () => {
  const hear = (answer: unknown) => calls.push(`heard ${answer}`);
  // Nobody listens yet, so `hear` is not called at all, not even with undefined.
  EE.emitEventWithCallback(SHARED_URL, hear, 'x');
  EE.addEventListener(SHARED_URL, (address) => `${address}1`);
  EE.addEventListener(SHARED_URL, writes('second'));
  EE.emitEventWithCallback(SHARED_URL, hear, 'x');
  expect(calls).toEqual(['heard x1', 'second', 'heard undefined']);
});

it('reports misuse and registers nothing', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const absent = undefined as unknown as typeof WS_INIT;
  EE.addEventListener(WS_INIT, undefined as never);
  EE.addEventListener(absent, () => {});
  EE.emitEvent(absent);
  // A value that is neither undefined nor a function is dropped without a report. That is why
  // three texts are expected, and why the emission below has nothing to call.
  EE.addEventListener(WS_INIT, 'no function' as never);
  EE.emitEvent(WS_INIT);
  expect(report.mock.calls.map(([text]) => text)).toEqual([
    'Received undefined function in addEventListener ',
    'Trying to listen on undefined event in addEventListener',
    'Trying to emit undefined event',
  ]);
  report.mockRestore();
});

it('calls the listeners of a screen as last drawn, and none after it has gone', () => {
  const screen = renderHook(
    ({ name, listens }) =>
      useEvents({
        WS_INIT: writes(name),
        ...(listens && { REFRESH_BIKES: (isReload) => calls.push(`${name} ${isReload}`) }),
      }),
    { initialProps: { name: 'first', listens: false } },
  );
  const emitBoth = () => {
    EE.emitEvent(WS_INIT);
    EE.emitEvent(REFRESH_BIKES, true);
  };
  emitBoth();
  screen.rerender({ name: 'second', listens: true });
  emitBoth();
  screen.unmount();
  emitBoth();
  // The first round has no REFRESH_BIKES listener and gives only 'first'. After the new drawing
  // both events are heard under the new name, and the round after `unmount` adds nothing.
  expect(calls).toEqual(['first', 'second', 'second true']);
});
