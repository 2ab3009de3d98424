/*
 * Runs the product page, the purchase sheet and the daily hint against a catalogue written to the
 * store, with navigation and servers replaced. Arrival of data is played by a write and then an
 * event, and the tests then look at what is on screen, what was logged and what was handed to the
 * checkout.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { logged, MC, startWithoutServers } from '../../testing';
import { openPage } from '../../ui/navigation';
import { Users } from '../../users';
import { showTooltip } from './comparison/FeatureTooltip';
import { showPurchasePopup } from './comparison/PurchasePopup';
import { DemoProducts } from './DemoProducts';

// Vitest lifts this above the imports, so the openPage imported here is already the mock. The rest
// of the module stays real, apart from the hooks that would need a navigator.
vi.mock('../../ui/navigation', async (original) => ({
  ...(await original<object>()),
  openPage: vi.fn(),
  useParams: () => ({}),
  useNavigation: () => ({}),
  useLeaveWhen() {},
}));

beforeEach(() => startWithoutServers());
// Takes the rendered page away, so that queries of the next test find only its own, and gives back
// the real clock even after a failed test.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const fetchCatalogue = (price: number) =>
  act(() => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEMO_FEATURE_COMPARISON, {
      discount: 10,
      plans: [
        { idx: 1, nm: 'year', months: 12 },
        { idx: 2, nm: 'two-years', months: 24 },
      ],
      variants: [
        {
          ...{ idx: 1, nm: 'A B', prodType: 1, hwtyp: 3 },
          plans: [
            { type: 1, price: 1500, maxPrice: 2000 },
            { type: 2, price, maxPrice: 4999 },
          ],
        },
        { idx: 2, nm: 'Wisp', prodType: 5, plans: [{ type: 1, price: 1995 }] },
      ],
    });
    // Sent after the write, so whoever listens reads the new catalogue; act finishes the rendering
    // before the test goes on.
    EE.emitEvent(EVENT_TYPES.DEMO_RESOURCES_FETCHED);
  });
const press = (role: 'button' | 'radio', name: string | RegExp) =>
  fireEvent.click(screen.getByRole(role, { name }));

it('keeps the chosen plan of a tracker while the prices change', () => {
  render(<DemoProducts />);
  screen.getByText(`${getLabel('PLEASE_WAIT_MSG')}...`);
  fetchCatalogue(2499);
  screen.getByText('25% OFF');
  press('radio', '24 months');
  // 2499 of 4999 is 50 per cent off; the first plan, 1500 of 2000, gave 25.
  screen.getByText('50% OFF');
  // Brings new objects for the same plans, so the choice has to survive by more than identity.
  fetchCatalogue(2599);
  press('button', 'Buy now: Tarvo A B');
  const bought = { planId: 'two-years', hwtyp: 3, price: 2599, planName: 'Tarvo A B' };
  expect(openPage).toHaveBeenCalledWith('Checkout', expect.objectContaining(bought));
  expect(logged.mock.lastCall?.[0]).toBe('buyProduct_HomeDemo_AB_24');
});

it('asks for the trackers itself when nobody has got them, and again after a failure', async () => {
  const fetchProducts = vi.fn(async () => ({ ok: false, text: 'Not now.' }));
  Object.assign(Users.instance, { fetchProducts });
  render(<DemoProducts />);
  await screen.findByText('Not now.');
  press('button', getLabel('TRY_AGAIN'));
  expect(fetchProducts).toHaveBeenCalledTimes(2);
  fetchCatalogue(2499);
  screen.getByText('25% OFF');
  expect(screen.queryByText('Not now.')).toBeNull();
  // Still two: the arrival of the catalogue must not set off another request.
  expect(fetchProducts).toHaveBeenCalledTimes(2);
});

it('sells the trackers in a sheet, at the price that the checkout will ask', () => {
  showPurchasePopup();
  // Nothing has been fetched yet, so there is nothing to sell and no sheet.
  expect(MC.open).not.toHaveBeenCalled();
  fetchCatalogue(2499);
  showPurchasePopup();
  const { content } = MC.open.mock.lastCall![0];
  render(<SafeAreaProvider initialMetrics={initialWindowMetrics}>{content}</SafeAreaProvider>);
  press('radio', '24 months');
  press('radio', 'Tarvo Wisp');
  press('radio', 'Tarvo A B');
  // The 24 months chosen before are gone, because each change of tracker starts again at its first
  // plan.
  expect(screen.getByRole('radio', { name: '12 months' }).ariaChecked).toBe('true');
  press('radio', 'Tarvo Wisp');
  expect(screen.queryByText(getLabel('SELECT_DATA_PLAN'))).toBeNull();
  // 1995 less 10 per cent is shown as 1795, yet the checkout gets the full 1995.
  press('button', /Buy Now for ₹1795 ₹1995/);
  expect(MC.close).toHaveBeenCalledWith('showPurchasePopup');
  const bought = { cardId: 5, planId: 'year', price: 1995 };
  expect(openPage).toHaveBeenLastCalledWith('Checkout', expect.objectContaining(bought));
});

it('tells of the descriptions once a day', () => {
  // Months count from 0, so this is June. Only Date is faked; timers go on as usual.
  vi.useFakeTimers({ now: new Date(2025, 5, 15, 23, 50), toFake: ['Date'] });
  showTooltip();
  showTooltip();
  expect(MC.open).toHaveBeenCalledOnce();
  // Just twenty minutes later, but on the next day.
  vi.setSystemTime(new Date(2025, 5, 16, 0, 10));
  showTooltip();
  expect(MC.open).toHaveBeenCalledTimes(2);
});
