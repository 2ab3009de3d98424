/*
 * Drives the stack without drawing anything: the tests themselves report what the container would,
 * with `onDrawn` once an overlay is on the screen and `removeClosed` when its fade-out ends. The
 * handlers of the back key are shared by the whole module, so each test has to leave none behind
 * that would take a key in the next.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { onBackKey, pressBackKey } from './backKey';
import { ModalStack } from './ModalStack';

const keys = (stack: ModalStack) => stack.modals.map(({ key }) => key);
const record = (key: string, more = {}) => ({ key, content: null, ...more });

let stack: ModalStack;
/** Opens an overlay and brings it to the screen. */
const show = (key: string, more = {}) => {
  stack.open(record(key, more));
  // Without this `close` would remove the overlay at once instead of marking it as closing.
  stack.onDrawn(key);
};
beforeEach(() => {
  stack = new ModalStack(() => {});
  // Vitest runs the returned function after each test; it presses until nobody takes the key.
  return () => {
    while (pressBackKey());
  };
});

describe('the back key', () => {
  it('closes overlays from the top, then goes to the screen', () => {
    const screen = vi.fn(() => false);
    const withdraw = onBackKey(screen);
    show('A');
    show('B');
    expect(pressBackKey()).toBe(true);
    expect(stack.modals.map(({ isClosing }) => isClosing)).toEqual([false, true]);
    // `B` is still in the list but closing, so this press finds `A`.
    expect(pressBackKey()).toBe(true);
    expect(screen).not.toHaveBeenCalled();
    expect(pressBackKey()).toBe(false);
    expect(screen).toHaveBeenCalledOnce();
    withdraw();
  });

  it('is passed on by an overlay that stays, which is asked once', () => {
    const onRequestClose = vi.fn(() => ({ backPressNoDismiss: true }));
    const screen = vi.fn(() => true);
    const withdraw = onBackKey(screen);
    stack.open(record('A'));
    stack.open(record('B', { onRequestClose }));
    // Both overlays registered the same handler, which may run only once a press. It answers false
    // for `B` without trying `A` below, and the true comes from the screen.
    expect(pressBackKey()).toBe(true);
    expect(onRequestClose).toHaveBeenCalledOnce();
    expect(screen).toHaveBeenCalledOnce();
    // Escape is meant for the overlay alone.
    expect(stack.onEscape()).toBe(false);
    expect(screen).toHaveBeenCalledOnce();
    // This handler always answers true, so the loop after the test would never end with it.
    withdraw();
    expect(stack.modals.some(({ isClosing }) => isClosing)).toBe(false);
    // `B` refuses the back key, so that loop could not close it either.
    stack.closeAll();
  });
});

it('puts a key that is opened again on top, without cleaning up after the replaced one', () => {
  const cleanup = vi.fn();
  stack.open(record('A', { cleanup }));
  stack.open(record('B'));
  // The new record takes over nothing but the frame; the cleanup of the old one is dropped, not
  // called.
  stack.open(record('A'));
  expect(keys(stack)).toEqual(['B', 'A']);
  expect(cleanup).not.toHaveBeenCalled();
});

it('keeps an overlay that is opened again while it fades out', () => {
  const cleanup = vi.fn();
  show('A', { cleanup });
  stack.close('A');
  expect(cleanup).toHaveBeenCalledOnce();
  stack.open(record('A'));
  // The late end of the first fade-out finds no closing `A`, as the new record is open.
  stack.removeClosed('A');
  expect(keys(stack)).toEqual(['A']);
});

it('removes at once what was closed before it came to the screen', () => {
  const cleanup = vi.fn();
  stack.open(record('A', { cleanup }));
  // Nothing was drawn, so no fade-out would ever report its end.
  stack.close('A');
  expect(cleanup).toHaveBeenCalledOnce();
  expect(keys(stack)).toEqual([]);
});

describe('what is more urgent', () => {
  // Overlays that are fading out still count here, hence the calls of `removeClosed` before the
  // lists are compared.
  const shown = () => stack.modals.flatMap(({ key, isAside }) => (isAside ? [] : key));

  it('is shown alone, whatever comes to open meanwhile', () => {
    show('payment');
    show('count', { isUrgent: true });
    show('notice');
    expect(shown()).toEqual(['count']);
    expect(pressBackKey()).toBe(true);
    stack.removeClosed('count');
    expect(shown()).toEqual(['payment', 'notice']);
  });

  it('sets aside what was open, which neither a tap nor the back key closes', () => {
    const cleanup = vi.fn();
    show('payment', { cleanup });
    // Notes the frames open now, here that of `payment`; `news` gets a later one and is seen.
    const bringBack = stack.setAside();
    show('news');
    // `canWait` keeps it aside as long as any page has set overlays aside, whatever its frame.
    show('new version', { canWait: true });
    expect(shown()).toEqual(['news']);
    stack.closeShown();
    expect(pressBackKey()).toBe(false);
    expect(cleanup).not.toHaveBeenCalled();
    stack.removeClosed('news');
    bringBack();
    expect(shown()).toEqual(['payment', 'new version']);
  });

  it('shows what is opened anew', () => {
    show('news');
    stack.setAside();
    // The old `news` is aside, so the new one gets a fresh frame, which the page has not noted.
    show('news');
    expect(shown()).toEqual(['news']);
  });
});

it('changes only what is open', () => {
  stack.update(record('A'));
  expect(keys(stack)).toEqual([]);
  stack.open(record('A'));
  // Only the given fields change; an unknown key, as above, adds nothing.
  stack.update({ key: 'A', content: 'new' });
  expect(stack.modals[0]?.content).toBe('new');
});
