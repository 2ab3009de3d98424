import { expect, it, vi } from 'vitest';
import { onUncaughtFailure } from './uncaught';

it('tells exceptions of our own scripts from failed promises and from what others throw', () => {
  const [onException, onPromise] = [vi.fn(), vi.fn()];
  onUncaughtFailure({ onException, onPromise });
  const throwIn = (filename: string, error: unknown) =>
    window.dispatchEvent(new ErrorEvent('error', { filename, error, cancelable: true }));
  throwIn('chrome-extension://abc/content.js', new Error('an extension'));
  throwIn('https://other.example/widget.js', null);
  throwIn(`${window.location.origin}/_expo/static/js/Running-1.js`, 'our own');
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: 'a promise' }));
  expect(onException.mock.calls).toEqual([['our own']]);
  expect(onPromise.mock.calls).toEqual([['a promise']]);
});
