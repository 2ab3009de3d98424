/*
 * Renders the call-back button and the order timeline against a stubbed start, and checks the
 * sales mail as plain text. The first test holds its request open by hand, so that it decides when
 * an answer arrives, while the timeline test feeds one good and one empty order.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getLabel } from '../../store';
import { startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { HelpContact } from './HelpContact';
import { OrderTimeline } from './OrderTimeline';
import { salesMail } from './rules';

beforeEach(() => startWithoutServers());
afterEach(cleanup);

it('asks for one call at a time, and again after a failure', async () => {
  // Each call of the mock puts the resolver of its own promise here, so a request stays open until
  // the test calls answer.
  let answer = (_answer: object) => {};
  const ask = vi.fn((_body: object) => new Promise((resolve) => (answer = resolve)));
  Object.assign(Users.instance, { requestCallbackForSales: ask });
  render(<HelpContact />);
  const press = () =>
    fireEvent.click(screen.getByRole('button', { name: getLabel('REQ_FOR_CALL') }));
  press();
  press();
  expect(ask.mock.calls).toEqual([[{ vid: 7, make: 'Aravalli', model: 'Sawai 350' }]]);
  // Inside act the answer and the state updates that follow it are flushed, so the next press
  // meets a button that can ask again.
  await act(async () => answer({ ok: false, text: 'Not now.' }));
  press();
  expect(ask).toHaveBeenCalledTimes(2);
});

it('writes a mail that the number cannot break', () => {
  // A bare & would start another field of the mail, here cc, and so must arrive as %26.
  expect(salesMail('sales@tarvo.example', '+91 555&cc=x')).toBe(
    'mailto:sales@tarvo.example?subject=New%20Device%20Enquiry%20from%20%2B91%20555%26cc%3Dx',
  );
});

it('shows the stages of an order with their dates, without those that make no sense', () => {
  // Months count from 0, so this is 31 December, one minute before midnight local time, in
  // seconds. The 60 added below then lands on 1 January 2025.
  const ts = new Date(2024, 11, 31, 23, 59).getTime() / 1000;
  const states = [
    { stage: 'Ordered', status: 'done', ts },
    null,
    { stage: 'Packed', status: 'done', ts: ts + 60 },
    { stage: 'Delivered', status: 'pending', ts: 0 },
  ];
  render(<OrderTimeline orderDetail={{ states }} productImages={[]} />);
  const texts = ['Ordered', '31/12/2024', 'Packed', '1/1/2025', 'Delivered'];
  expect(texts.map((text) => screen.getByText(text).textContent)).toEqual(texts);
  expect(screen.queryByText('1/1/1970')).toBeNull();
  // Without this the heading of the first timeline would still be there, and getByText fails on
  // two matches.
  cleanup();
  render(<OrderTimeline orderDetail={{}} productImages={[]} />);
  screen.getByText(getLabel('ORDER_TIMELINE'));
});
