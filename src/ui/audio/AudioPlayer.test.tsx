import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AudioPlayer } from './AudioPlayer';
import type { SoundEvents } from './sound';

const phone = vi.hoisted(() => ({ events: {} as SoundEvents }));
vi.mock('./sound', () => ({
  createSound(_address: string, events: SoundEvents) {
    phone.events = events;
    return { position: 1.9, release() {} };
  },
}));

afterEach(cleanup);

it('is back at its beginning once it has ended, however busy the phone is', () => {
  vi.useFakeTimers();
  render(<AudioPlayer msgObj={{ idx: 1, atchmnts: [{ uri: 'note.m4a', dur: 2000 }] }} />);
  const position = () => Number((screen.getByRole('slider') as HTMLInputElement).value);
  act(() => phone.events.onPlay?.());
  act(() => vi.advanceTimersByTime(100));
  expect(position()).toBe(95);
  act(() => {
    phone.events.onEnd?.();
    // It is looked at once more before the page is drawn.
    vi.advanceTimersByTime(100);
  });
  expect(position()).toBe(0);
  vi.useRealTimers();
});
