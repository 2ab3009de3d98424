/*
 * Tests the notification filter from the counts beside each range to the criteria handed back when
 * Apply is pressed. Each test starts from the same six notifications and a clock set to 20 May
 * 2026, 15:00. The page is rendered with a mocked navigation, so what it passes on can be read
 * from the spies. The rules behind it are also called directly, to check ranges and stored
 * choices.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { startWithoutServers } from '../../testing';
import { NotifFilter } from './NotifFilter';
import { Notifications } from './Notifications';
import { rangeOptions } from './rangeOptions';
import { keepNotifs, notifsOf } from './rows';
import { type Criteria, countFilters, filtersOf, NO_CRITERIA, withRange } from './rules';

const onFiltersApplied = vi.fn<(criteria: Criteria) => void>();
const goBack = vi.fn();
// Vitest moves this call above the imports. That works because the spies are read only inside the
// returned functions, which run once a component is rendered.
vi.mock('../../ui/navigation', async (original) => ({
  ...(await original<object>()),
  useNavigation: () => ({ goBack, setOptions() {} }),
  useParams: () => ({ onFiltersApplied }),
}));

/**
 * Takes months from 1, unlike Date: at(5, 20) is the start of 20 May in local time.
 */
const at = (month: number, day: number, ...time: number[]) =>
  new Date(2026, month - 1, day, ...time).getTime();

/**
 * The same moment in two units: wts in milliseconds, fromTs in seconds.
 */
const notif = (time: number, typeList: number[], vid = 7) => ({
  vid,
  wts: time,
  fromTs: time / 1000,
  typeList,
});

const open = () =>
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <NotifFilter />
    </SafeAreaProvider>,
  );

beforeEach(() => {
  // Only Date is replaced, so real timers keep running for whatever else waits on them.
  vi.useFakeTimers({ now: at(5, 20, 15), toFake: ['Date'] });
  startWithoutServers();
  Notifications.startInstance();
  // The times lie close to the borders of the ranges: the second is one second before today, the
  // last in the final minute of the year before. One belongs to vehicle 8 and must not be counted
  // for 7.
  keepNotifs([
    notif(at(5, 20), [204, 3]),
    notif(at(5, 20) - 1000, [201]),
    notif(at(5, 3, 12), [202]),
    notif(at(2, 1), [3]),
    notif(at(5, 20), [201], 8),
    notif(new Date(2025, 11, 31, 23, 59).getTime(), [201]),
  ]);
});

it('counts what each range has of the ticked kinds', () => {
  const counts = (...notifTypes: number[]) =>
    Object.values(rangeOptions(7, { ...NO_CRITERIA, notifTypes }, Date.now())).map(
      ({ listLabel }) => listLabel,
    );
  expect(counts()).toEqual([
    'Today (1)',
    'This month (3)',
    'This year (4)',
    'All (5)',
    expect.any(String),
  ]);
  // Only the one of 3 May has neither kind, so each range from the month upwards loses one, while
  // today's stays because its second kind is 3.
  expect(counts(201, 3).slice(0, 4)).toEqual([
    'Today (1)',
    'This month (2)',
    'This year (3)',
    'All (4)',
  ]);
});

it('hands on what is chosen, and begins with that the next time, also on another day', () => {
  const first = open();
  fireEvent.click(screen.getByRole('checkbox', { name: 'Safe parking' }));
  fireEvent.click(screen.getByRole('checkbox', { name: 'Engine on' }));
  // The second click unticks Safe parking again, which leaves Engine on alone, type 3.
  fireEvent.click(screen.getByRole('checkbox', { name: 'Safe parking' }));
  fireEvent.click(screen.getByRole('button', { name: 'Apply' }));
  const filters = filtersOf(onFiltersApplied.mock.lastCall![0], Date.now());
  expect(filters).toEqual({ notifTypes: [3] });
  expect(notifsOf(7, filters).map(({ typeList }) => typeList)).toEqual([[3], [204, 3]]);
  expect(goBack).toHaveBeenCalledOnce();
  first.unmount();

  const { appliedFilters } = Notifications.instance;
  // Stores today by its key. Once the clock has moved to 21 May, the range has to begin at that
  // day's midnight and not at the one it was saved with.
  appliedFilters.set(7, withRange(appliedFilters.get(7)!, { key: 'today' }, Date.now()));
  vi.setSystemTime(at(5, 21, 9));
  const second = open();
  expect(screen.getByRole('combobox', { name: 'Today' })).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Apply' }));
  const renewed = filtersOf(onFiltersApplied.mock.lastCall![0], Date.now());
  expect(renewed).toEqual({ notifTypes: [3], range: { from: at(5, 21) / 1000 } });
  // One kind and one range make two.
  expect(countFilters(renewed)).toBe(2);
  second.unmount();

  // Another vehicle has its own.
  Realm.write(() => {
    // Vehicle 8 becomes the selected one; the kind ticked for vehicle 7 must not show up for it.
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80, hwtyp: 2 });
    Realm.objects('User').at(0)!.selVeh = 8;
  });
  open();
  const kinds = screen.getAllByRole('checkbox');
  expect(kinds.map(({ textContent }) => textContent)).toHaveLength(3);
  expect(kinds.some((kind) => kind.getAttribute('aria-checked') === 'true')).toBe(false);
});

it('takes days of one’s own as a whole', () => {
  // Starts at 15:00 and ends at 01:00, yet the range has to run from the start of 3 May to the
  // last millisecond of 5 May. The single match is from noon on 3 May, which the unrounded start
  // would miss.
  const choice = { key: 'custom', fromDate: at(5, 3, 15), toDate: at(5, 5, 1) };
  const criteria = withRange(NO_CRITERIA, choice, Date.now());
  expect(criteria.range).toEqual({ from: at(5, 3), to: at(5, 6) - 1 });
  expect(rangeOptions(7, criteria, Date.now()).custom!.label).toBe('3 May 2026  ➔  5 May 2026');
  const filters = filtersOf(criteria, Date.now());
  expect(notifsOf(7, filters)).toHaveLength(1);
});
