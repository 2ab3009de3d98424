/*
 * Renders the content that openServiceReminder hands to the mocked MC.open, then presses both
 * buttons and checks what is sent, closed and emitted.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getLabel } from '../../store';
import { MC, record, startApplication } from '../../testing';
import { openServiceReminder } from './ServiceReminderModal';

beforeEach(startApplication);
afterEach(cleanup);

it('answers the dealer, or leads to the booking', () => {
  const send = vi.fn();
  const heard = record('DEALER_CONNECT');
  openServiceReminder({ dealerName: 'Johari Motors', vmk: 'Aravalli' }, send);
  render(MC.open.mock.lastCall![0].content);
  // No reg is given, so nothing follows the hyphen.
  screen.getByText('Aravalli-');
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  const closed = () => MC.close.mock.calls.flat();

  press(getLabel('BOOK_LATER'));
  expect([send.mock.calls, closed(), heard]).toEqual([[['Book Later']], ['SERVICE_REM'], []]);
  // Only the closings are wiped; heard and send go on counting, so the last line still sees the
  // one call from BOOK_LATER.
  MC.close.mockClear();
  press(getLabel('BOOK_NOW'));
  expect([closed(), heard.length]).toEqual([['SERVICE_REM', 'DEALER_CHAT'], 1]);
  expect(send).toHaveBeenCalledOnce();
});
