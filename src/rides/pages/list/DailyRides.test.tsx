/*
 * Tests two things about the page of days: when opening a day asks first, and that midnight starts
 * a new calculation. The page runs in a real navigation container, so the first test can read the
 * open routes from it, while dialogs are only noted in a list. Each test starts from a fresh store
 * and newly started managers.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../../base/bus';
import { type AlertRecord, EE } from '../../../base/services';
import { Realm } from '../../../store';
import { PRODUCTS } from '../../../store/constants';
import { startWithoutServers } from '../../../testing';
import { noteDialogs } from '../../../ui/dialogs/testing';
import { container, Stack } from '../../../ui/navigation';
import { DailyRide, TimelineHelper } from '../..';
import { DailyRides } from './DailyRides';

// Without the real list its ref stays empty, and the page's optional calls on it do nothing.
vi.mock('./RecyclerListView', () => ({ RecyclerListView: () => null }));

const Days = () => <DailyRides vehicle={Realm.objects('Bikes').toJSON()[0]!} isAO={false} />;
const Day = () => null;

let dialogs: AlertRecord[];
const show = () =>
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Rides: { component: Days }, RideLog: { component: Day } }} />
    </NavigationContainer>,
  );
beforeEach(() => {
  startWithoutServers({ prod: PRODUCTS.TarvoAO, did: null });
  dialogs = noteDialogs();
  for (const manager of [TimelineHelper, DailyRide]) manager.startInstance();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * Opens a day through the event instead of a tap, as the list is mocked away.
 */
const open = (vid: number, sdt: number) =>
  act(async () => EE.emitEvent(EVENT_TYPES.NAVIGATE_DAILY_RIDE, { vid, sdt }));
const opened = () => container.getRootState()?.routes.map(({ name }) => name);

it('asks before it closes a day, but not for the sake of one that is open elsewhere', async () => {
  show();
  EE.emitEvent(EVENT_TYPES.DAILY_RIDE_MOUNT_STATE, { mounted: true, sdt: 100 });
  await open(7, 200);
  expect([opened(), dialogs.length]).toEqual([['Rides', 'RideLog'], 0]);
  await open(7, 200);
  // The same day is met with a toast, so there is still no question.
  expect(dialogs).toHaveLength(0);
  // The same day of another vehicle is another one.
  await open(8, 200);
  expect(dialogs).toHaveLength(1);
});

it('has the new day worked out at midnight, though it is open all the time', () => {
  // Replaces the vehicle from beforeEach: only a TarvoHW with a device id makes the page call
  // updateToday.
  startWithoutServers({ prod: PRODUCTS.TarvoHW, did: 5 });
  // Must be in place before the page is shown, because the first focus calls it at once.
  const update = vi.spyOn(DailyRide.instance, 'updateToday').mockResolvedValue();
  vi.useFakeTimers({ now: new Date(2026, 5, 10, 23, 58) });
  show();
  const seen = [60_000, 120_000, 120_000].map((time) => {
    act(() => void vi.advanceTimersByTime(time));
    return update.mock.calls.length;
  });
  // The clock starts at 23:58. At 23:59 there is only the call from the first focus, at 00:01 the
  // new day has added one, and at 00:03 it is still two.
  expect(seen).toEqual([1, 2, 2]);
});
