/*
 * Drives App through a failed opening of the data, a retry and a success. The mocked startStore
 * leaves each promise pending and puts its settler in a shared list, so the test decides when and
 * how an opening ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { StoreError } from '../store';
import { App } from './App';

/** The attempts to open the data, each with what ends it. */
const openings = vi.hoisted((): ((fault?: Error) => void)[] => []);

// As no first start, App opens the data on import, without waiting for a first page to be shown.
vi.mock('../store/open', () => ({ isFirstStart: () => false }));
vi.mock('./startStore', () => ({
  explainFault: (fault: string) => fault,
  isSignedIn: () => true,
  startStore: () =>
    new Promise<void>((resolve, reject) => {
      openings.push((fault) => (fault ? reject(fault) : resolve()));
    }),
}));
vi.mock('../store/labels', async (original) => ({
  ...(await original<object>()),
  bringChosenTexts: async () => {},
}));
vi.mock('./chosenScheme', () => ({ chosenScheme: () => 'dark' }));
vi.mock('./Running', () => ({ Running: () => 'the application' }));

it('opens the data once, however often the user asks for it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  render(<App />);
  await act(async () => openings[0]?.(new StoreError('full', 'no room')));
  screen.getByText('full');
  // The first click starts the second opening and disables the button until that settles, so the
  // other two do nothing.
  for (let i = 0; i < 3; i++) fireEvent.click(screen.getByRole('button'));
  expect(openings).toHaveLength(2);
  await act(async () => openings[1]?.());
  await screen.findByText('the application');
});
