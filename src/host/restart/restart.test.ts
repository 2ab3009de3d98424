import { beforeEach, expect, it, vi } from 'vitest';

const reload = vi.hoisted(() => vi.fn());
vi.mock('../phone/system', () => ({ system: { reload } }));

/** A run of the application, which ends with its restart. */
async function run() {
  vi.resetModules();
  return import('./restart');
}
const stopped = () => document.querySelector('[role=alertdialog]');

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  document.body.innerHTML = '';
  reload.mockClear();
});

it('starts anew only after the last changes are written, and once for a burst of failures', async () => {
  const { restart, setBeforeRestart } = await run();
  let written = () => {};
  setBeforeRestart(() => new Promise((resolve) => (written = resolve)));
  for (let i = 0; i < 9; i++) restart('failure', 'Sorry');
  await vi.advanceTimersByTimeAsync(1000);
  expect(reload).not.toHaveBeenCalled();
  written();
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(stopped()).toBeNull();
});

it.each([
  ['fails', () => Promise.reject(new Error('disk full'))],
  ['never ends', () => new Promise<void>(() => {})],
])('starts anew although writing %s', async (_case, hook) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { restart, setBeforeRestart } = await run();
  setBeforeRestart(hook);
  restart();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(reload).toHaveBeenCalledTimes(1);
});

it('stops at the fourth failure within seconds, says why, and tries again when asked', async () => {
  for (let i = 0; i < 4; i++) {
    (await run()).restart('failure', 'Something went wrong');
    await vi.advanceTimersByTimeAsync(2000);
  }
  expect(reload).toHaveBeenCalledTimes(3);
  expect(stopped()?.textContent).toContain('Something went wrong');
  stopped()?.querySelector('button')?.click();
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(4);
  (await run()).restart('failure');
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(5);
});

it.each([
  ['wanted restarts', undefined, 1000],
  ['failures that lie far apart', 'failure', 20_000],
])('goes on after %s', async (_case, failure, pause) => {
  for (let i = 0; i < 8; i++) {
    (await run()).restart(failure);
    await vi.advanceTimersByTimeAsync(pause);
  }
  expect(reload).toHaveBeenCalledTimes(8);
});

it('starts anew when that is wanted later, though failures could not while no page was open', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { restart } = await run();
  reload.mockRejectedValue(new Error('There is no page'));
  for (let i = 0; i < 5; i++) {
    restart('failure');
    await vi.advanceTimersByTimeAsync(0);
  }
  expect(reload).toHaveBeenCalledTimes(5);
  reload.mockReset();
  restart();
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(1);

  // Nor could anybody read that they have stopped the application.
  let last = restart;
  for (let i = 0; i < 4; i++) {
    ({ restart: last } = await run());
    last('failure');
    await vi.advanceTimersByTimeAsync(0);
  }
  expect(reload).toHaveBeenCalledTimes(4);
  last();
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(5);
});
