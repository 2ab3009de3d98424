/*
 * Runs a real two-page stack in which one page throws, and follows it from the fault through the
 * report to the way back. The order matters: pages are defined before the render, because Stack
 * looks up the component of each route as it draws.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import '../labels';
import { container, declareNavigators, openPage } from './navigation';
import { definePages } from './routes';
import { Stack } from './Stack';

afterEach(cleanup);

it('leads back from a page that fails, and reports it', async () => {
  // React also writes a caught render error to the console, which would clutter the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const logException = vi.fn();
  provide({ CL: { logException } as never });
  const fault = new Error('no such day');
  definePages({
    Home: () => 'At home',
    Garage: () => {
      throw fault;
    },
  });
  declareNavigators({ Home: undefined, Garage: undefined });
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Home: {}, Garage: {} }} />
    </NavigationContainer>,
  );
  // Home comes first in the table, so the stack opens on it and Garage lands on top, which gives
  // the failed page somewhere to go back to.
  await act(async () => openPage('Garage'));
  expect(screen.getByText("This page can't be shown.")).toBeTruthy();
  expect(logException).toHaveBeenCalledWith(expect.any(String), fault);
  await act(async () => fireEvent.click(screen.getByText('Back')));
  expect(container.getCurrentRoute()?.name).toBe('Home');
  expect(screen.getByText('At home')).toBeTruthy();
});
