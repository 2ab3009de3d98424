import { expect, it, vi } from 'vitest';
import { onBackPress } from './backPress';

const pressBrowserButton = () =>
  new Promise((resolve) => {
    window.addEventListener('popstate', resolve, { once: true });
    window.history.back();
  });

it("hears every press of the browser's back button and stays on the page", async () => {
  const address = window.location.href;
  const listener = vi.fn(() => true);
  const withdraw = onBackPress(listener);
  for (let i = 0; i < 3; i++) await pressBrowserButton();
  expect(listener).toHaveBeenCalledTimes(3);
  expect(window.location.href).toBe(address);
  withdraw();
  await pressBrowserButton();
  expect(listener).toHaveBeenCalledTimes(3);
});
