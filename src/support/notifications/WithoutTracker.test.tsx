/*
 * Renders WithoutTracker for vehicle 7, with the server calls on Users.instance replaced by canned
 * answers, and checks whether the order timeline or the presentation of a tracker appears. Each
 * test sets getOrderDetail before it renders, because the component hands that method to
 * useFetched while rendering. Orders that come later are sent over the event bus.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel } from '../../store';
import { startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { WithoutTracker } from './WithoutTracker';

const answer = (data: unknown) => async () => ({ ok: true, data });
/**
 * With vehId undefined this is an order that names no vehicle, which the component counts for
 * whichever vehicle it shows.
 */
const order = (vehId: number | undefined, status: string) => ({
  idx: 1,
  vehId,
  status,
  states: [],
});

beforeEach(() => {
  startWithoutServers();
  Object.assign(Users.instance, {
    getTarvoImages: answer(['/brask.png']),
    getTarvoBraskTestimonials: answer([]),
  });
});
// Without this, the page of one test would still be in the document during the next, and getByText
// throws when it finds a text twice.
afterEach(cleanup);

// In the second row no order is left once those of other vehicles are filtered out; in the third
// one is left, but its status does not count. Both lead to the presentation.
it.each([
  ['its own confirmed order', [order(8, 'confirmed'), order(7, 'confirmed')], 'ORDER_TIMELINE'],
  ['an order for another vehicle', [order(8, 'confirmed')], 'TARVO_TITLE'],
  ['an order that was cancelled', [order(7, 'cancelled')], 'TARVO_TITLE'],
] as const)('shows for a vehicle with %s what belongs to it', async (_case, orders, text) => {
  Object.assign(Users.instance, { getOrderDetail: answer(orders) });
  // The awaited act lets the answers, which are promises, reach the state before getByText looks,
  // as that does not wait.
  await act(async () => render(<WithoutTracker vid={7} />));
  screen.getByText(getLabel(text));
  // An order for vehicle 8 must change nothing on the page of vehicle 7.
  act(() => EE.emitEvent(EVENT_TYPES.GET_TARVO_ORDER, order(8, 'confirmed')));
  screen.getByText(getLabel(text));
  // An order heard for vehicle 7 goes before the fetched ones, so even the cancelled case turns to
  // the timeline.
  act(() => EE.emitEvent(EVENT_TYPES.GET_TARVO_ORDER, order(7, 'confirmed')));
  screen.getByText(getLabel('ORDER_TIMELINE'));
});

it('shows the order that somebody is led to, whatever the servers’ list tells of it', async () => {
  Object.assign(Users.instance, { getOrderDetail: answer([]) });
  // The list is empty here, so the timeline can only come from the known order, with which the
  // component's state begins.
  await act(async () => render(<WithoutTracker vid={7} known={order(undefined, 'confirmed')} />));
  screen.getByText(getLabel('ORDER_TIMELINE'));
});

it('does without pictures where the servers have none', async () => {
  Object.assign(Users.instance, { getTarvoImages: answer(undefined), getOrderDetail: answer([]) });
  await act(async () => render(<WithoutTracker vid={7} />));
  screen.getByText(getLabel('TARVO_TITLE'));
});

it('offers no tracker as long as nobody knows whether one was bought', async () => {
  // Only the first call fails. The implementation set further down answers the second, which the
  // press on the retry button causes.
  const fetchOrders = vi.fn().mockResolvedValueOnce({ ok: false, text: 'Not now.' });
  Object.assign(Users.instance, { getOrderDetail: fetchOrders });
  await act(async () => render(<WithoutTracker vid={7} />));
  screen.getByText('Not now.');
  // queryByText gives null for a missing text, where getByText would throw.
  expect(screen.queryByText(getLabel('TARVO_TITLE'))).toBeNull();
  fetchOrders.mockImplementation(answer([order(7, 'confirmed')]));
  await act(async () => fireEvent.click(screen.getByText(getLabel('TRY_AGAIN'))));
  screen.getByText(getLabel('ORDER_TIMELINE'));
});
