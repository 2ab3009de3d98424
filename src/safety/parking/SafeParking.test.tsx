/*
 * Runs the whole parking screen on a fake clock set to noon, with the two server calls replaced by
 * mocks. The tests play the outside world through helpers: one reports how the vehicle moves, one
 * writes a parking into the store, and one lets time pass. What the user would read on the screen
 * is then checked, along with the calls that were made.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type ComputedRealtimeData, EVENT_TYPES } from '../../base/bus';
import { EE, provide, type RealTimeData } from '../../base/services';
import { getDayStartTS } from '../../base/time/boundaries';
import { toast } from '../../host/toast/toast';
import { Realm } from '../../store';
import { startWithoutServers } from '../../testing';
import { Stack } from '../../ui/navigation';
import { AlertsBL } from '../triggers/customAlert';
import { SafeParking } from './SafeParking';

const MOVING = 'The vehicle is on the road. Park it first.';
/**
 * Twelve hours after the start of the day, so schedules given as milliseconds since midnight can
 * be compared with it.
 */
const NOON = getDayStartTS() + 12 * 3_600_000;

const insert = vi.spyOn(AlertsBL, 'insertTrigger');
const update = vi.spyOn(AlertsBL, 'updateSafeParking');
const done = { ok: true, data: {} } as const;

/**
 * One object shared by all the tests; the helper below changes its ignition in place, and the
 * reset before each test sets it back to false.
 */
const latestEvt = { vid: 7, ts: 1, ignition: false };
/** What the phone knows of the vehicle. */
function drive(isRideOngoing: boolean, ignition = isRideOngoing): void {
  // Ignition follows the ride unless it is given. A ride that is over with the ignition still on
  // is how the tests describe a vehicle that fell silent on the road.
  latestEvt.ignition = ignition;
  const known = {
    isRideOngoingMap: { 7: isRideOngoing },
    computedDataMap: { 7: { ride: { latestEvt } } },
  };
  provide({ RDH: known as unknown as RealTimeData });
  // The new data alone redraws nothing; the event tells the screen to read it again.
  act(() => EE.emitEvent(EVENT_TYPES.COMPUTED_REALTIME_DATA, { vid: 7 } as ComputedRealtimeData));
}
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));
/** Draws what has changed every half second. */
async function wait(ms: number) {
  // Small steps, each in its own act, let React render and start new timers between them. A wait
  // of 3500 takes seven steps.
  for (let t = 0; t < ms; t += 500) await act(() => vi.advanceTimersByTimeAsync(500));
}
const isSeen = (text: string) => screen.queryByText(text) !== null;

function store(parking: object): void {
  // The parking's own fields come last, so a test could also switch it off.
  const meta = JSON.stringify({ isEnabled: true, ...parking });
  Realm.write(() =>
    Realm.create('Triggers', { idx: 5, nm: 'P', vids: [7], ts: 5000, typ: 4, meta }, true),
  );
}

beforeEach(() => {
  vi.useFakeTimers({ now: NOON });
  startWithoutServers();
  drive(false);
  toast.set('');
  // A reset also drops recorded calls and answers queued for a single call, so no test inherits
  // them from the one before.
  insert.mockReset().mockResolvedValue(done);
  update.mockReset().mockResolvedValue(done);
});
afterEach(() => {
  // Unmounts while the fake clock still runs, so that timers of the screen are cleared on the
  // clock that made them.
  cleanup();
  vi.useRealTimers();
});

async function open() {
  render(
    <NavigationContainer>
      <Stack table={{ SafeParking: { component: SafeParking } }} />
    </NavigationContainer>,
  );
  await wait(1000);
}

it('guards a parked vehicle after the count, once, and none that drives or was not heard of', async () => {
  await open();
  drive(true);
  await press('Start');
  expect([isSeen(MOVING), insert.mock.calls.length]).toEqual([true, 0]);

  drive(false);
  // Only the next call fails; later ones get the answer set before each test.
  insert.mockResolvedValueOnce({ ok: false, text: 'No connection.' });
  await press('Start');
  expect([toast.get(), isSeen('Safely parked')]).toEqual(['No connection.', false]);

  await press('Start');
  await press('Start');
  // Two calls in all: the one that failed and one for the two presses since. The call goes out at
  // the press, not when the count ends.
  expect([isSeen(MOVING), insert.mock.calls.length]).toEqual([false, 2]);
  await wait(3500);
  expect([isSeen('1'), isSeen('Safely parked')]).toEqual([true, false]);
  // The row arrives after the count has begun, as it would from the servers, and brings the time
  // shown below.
  store({ spTyp: 1, sts: NOON });
  await wait(1000);
  expect([isSeen('Safely parked'), isSeen('Since: 12:00 PM')]).toEqual([true, true]);
});

it('never says that a vehicle is guarded when the servers know of no guard', async () => {
  await open();
  await press('Start');
  // Nothing was written to the store, so after the count the screen relies on the successful
  // answer alone.
  await wait(5000);
  expect(isSeen('Safely parked')).toBe(true);
  // Fresh data without a row for the guard outweighs that answer.
  act(() => EE.emitEvent(EVENT_TYPES.STATIC_DATA_FETCHED));
  await wait(1000);
  expect(isSeen('Safely parked')).toBe(false);
});

it('lulls nobody whose guarded vehicle is on the road, or was when it was last heard', async () => {
  // From 9:00 to 18:00 in milliseconds since midnight, so at noon the guard is active.
  store({ spTyp: 2, sts: 9 * 3_600_000, ets: 18 * 3_600_000 });
  await open();
  drive(true);
  expect([isSeen('Safely parked'), isSeen('Safe parking is on')]).toEqual([false, true]);
  expect(isSeen('The vehicle is on the road.')).toBe(true);
  // Without a connection nothing more is heard.
  drive(false, true);
  expect(isSeen('The vehicle was last seen on the road.')).toBe(true);
  drive(false);
  expect(isSeen('Safely parked')).toBe(true);
});

it('skips a schedule for today before the list says so', async () => {
  store({ spTyp: 2, sts: 9 * 3_600_000, ets: 18 * 3_600_000 });
  await open();
  expect(isSeen('09:00 AM - 06:00 PM')).toBe(true);
  await press('Turn off for today');
  await wait(1000);
  // Noon plus twelve hours is the coming midnight, which leaves tomorrow's guard in place. The
  // stored row is unchanged here, yet the screen must already stop showing it as active.
  expect(update.mock.lastCall?.[0]).toMatchObject({ idx: 5, skipTill: NOON + 12 * 3_600_000 });
  expect(isSeen('Safely parked')).toBe(false);
});
