/*
 * Drives the chooser from typing to Continue with two cities that share name and state, and checks
 * that the pressed row decides which one is taken. Opening it hands its content to a mocked MC, so
 * the test renders that content by itself.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, expect, it, vi } from 'vitest';
import { MC, startApplication } from '../../../testing';
import { fetchAllCities, fetchStates } from '../../places';
import { Services } from '../Services';
import { openSelectCity } from './SelectCity';

vi.mock('../../places', () => ({
  fetchStates: vi.fn(),
  fetchCities: vi.fn(),
  fetchAllCities: vi.fn(),
}));
afterEach(cleanup);

it('takes the city that was picked, though its state has another of that name', async () => {
  startApplication();
  Services.startInstance();
  const answer = (data: object[]) => ({ ok: true, data }) as never;
  vi.mocked(fetchStates).mockResolvedValue(answer([{ idx: 5, nm: 'Bihar' }]));
  vi.mocked(fetchAllCities).mockResolvedValue(
    answer([1, 2].map((idx) => ({ idx, nm: 'Aurangabad', sid: 5 }))),
  );
  const takeCity = vi.fn(() => true);
  openSelectCity(takeCity);
  // The async act lets both mocked fetches settle, so that the text field is there for the next
  // step.
  await act(async () =>
    render(
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        {MC.open.mock.lastCall![0].content}
      </SafeAreaProvider>,
    ),
  );
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Aur' } });
  // The second row is idx 2; a lookup by name would stop at idx 1.
  fireEvent.click(screen.getAllByRole('menuitem')[1]!);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Continue' })));
  expect(takeCity).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ idx: 2 }));
});
