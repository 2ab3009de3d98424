/*
 * Runs the `useStatistics` hook against a test store, with the request for missing days under the
 * tests' control. `Stats.instance.bring` is replaced by promises that stay open in `ends` until a
 * test settles them, so each state before, between and after answers can be examined. Ranges are
 * chosen through `choose`, stored days are written with `day`, and a return to the page is played
 * by calling `comeBack`.
 */
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../base/bus';
import { provide } from '../../base/services';
import { Firebase } from '../../host';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { Stats } from '../Stats';
import { useStatistics } from './useStatistics';

/**
 * The listener that was registered last, whatever the event. The hook registers it for 'focus', so
 * calling it stands for the user's return.
 */
let comeBack: () => void;
const addListener = (_focus: string, listener: () => void) => {
  comeBack = listener;
  return () => {};
};
// Only the two hooks are replaced; the rest of the module stays real. `addListener` is one lasting
// function, because the effect that registers it would run again for a new one. It is read when
// the hook is called, not when the mock is set up.
vi.mock('../../ui/navigation', async (load) => ({
  ...(await load<object>()),
  useParams: () => ({}),
  useNavigation: () => ({ addListener }),
}));

/**
 * The last test finds this key in `Bikes` right after `startWithVehicle`, so the two must agree.
 */
const VID = 7;
const at = (month: number, day: number) => new Date(2026, month - 1, day).getTime();

/** How each question to the servers and to the phone's history ends, the earliest first. */
let ends: { resolve(all: boolean): void; reject(error: Error): void }[];
/**
 * Writing to `DailyRides` raises the commit count that the hook watches, so a call inside `act` is
 * enough to draw new figures.
 */
const day = (ts: number, dst: number) =>
  Realm.write(() => {
    const row = { vid: VID, ts, vid_ts: `${VID}_${ts}`, dst, dur: 60, mang: 0, tps: 40 };
    Realm.create('DailyRides', row, true);
  });

// The clock stands at one in the morning on 20 June 2026. `bring` can be replaced only after
// `startInstance`, as the spy sits on that instance. `ends` is emptied so that `ends[0]` is the
// first question of the test at hand.
beforeEach(() => {
  vi.useFakeTimers({ now: at(6, 20) + 3_600_000 });
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  startWithVehicle();
  Stats.startInstance();
  ends = [];
  vi.spyOn(Stats.instance, 'bring').mockImplementation(
    () => new Promise((resolve, reject) => void ends.push({ resolve, reject })),
  );
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * With `push`, the range is laid on top for a deeper page instead of replacing the current one.
 */
const choose = (group: string, range: string, push?: boolean) =>
  act(() => Stats.instance.updateSelectedRange(group, range, push));
// No question is answered here, so all figures come from the store. April is empty at first, hence
// Infinity; 500 on 1 April then makes the 1000 of May a rise of 100 percent.
it('shows what is stored at once, and what comes later by itself', async () => {
  day(at(5, 3), 1000);
  choose('month', 'LAST_MONTH');
  const { result } = renderHook(() => useStatistics({ graphs: ['distance'] }));
  const shown = () => [result.current.totals?.distance, result.current.isLoading];
  expect(shown()).toEqual([1000, false]);
  expect(result.current.change.distance).toBe(Infinity);
  act(() => day(at(4, 1), 500));
  expect(result.current.change.distance).toBe(100);
  act(() => day(at(5, 4), 1000));
  expect(shown()).toEqual([2000, false]);
  // The 31 days of May make five weeks counted from the 1st, and both rides fall into the first.
  expect(result.current.series.distance.map(({ y }) => y)).toEqual([2000, 0, 0, 0, 0]);
});

it('waits only while nothing is known, and not for an answer to an earlier question', async () => {
  choose('month', 'LAST_MONTH');
  const { result } = renderHook(() => useStatistics());
  expect(result.current.isLoading).toBe(true);
  choose('week', 'LAST_WEEK');
  // This answers the question about the month, while the page already asks about the week, so it
  // must go on waiting.
  await act(async () => ends[0]?.resolve(true));
  expect(result.current.isLoading).toBe(true);
  // A failure ends the waiting too, with a distance of zero rather than no totals.
  await act(async () => ends[1]?.reject(new Error('The servers are gone.')));
  expect(result.current).toMatchObject({ isLoading: false, totals: { distance: 0 } });
});

// The second question is about the same range, so the page keeps its figures and does not fall
// back to loading.
it('asks once more when the user comes back to the page', async () => {
  day(at(6, 20), 1000);
  const { result } = renderHook(() => useStatistics());
  await act(async () => ends[0]?.resolve(true));
  act(() => comeBack());
  expect(ends).toHaveLength(2);
  expect(result.current.isLoading).toBe(false);
});

// `false` from `bring` means that not all days came. The stored ones are shown meanwhile, and only
// a later `true` makes the page complete.
it('says that days are missing until another try has brought them', async () => {
  day(at(5, 3), 1000);
  choose('month', 'LAST_MONTH');
  const { result } = renderHook(() => useStatistics());
  await act(async () => ends[0]?.resolve(false));
  expect(result.current).toMatchObject({ isComplete: false, totals: { distance: 1000 } });
  act(() => result.current.tryAgain());
  await act(async () => ends[1]?.resolve(true));
  expect(result.current.isComplete).toBe(true);
});

// Thirty days start in weeks. Days are allowed from 3 to 31, so the choice survives the 31 days of
// May; this year is longer, and the default, months, takes over.
it('keeps a flavour as long as the range allows it', () => {
  choose('month', 'LAST_30_DAYS');
  const { result } = renderHook(() => useStatistics());
  const flavour = () => result.current.flavour;
  expect(flavour()).toBe('week');
  act(() => result.current.chooseFlavour('day'));
  choose('month', 'LAST_MONTH');
  expect(flavour()).toBe('day');
  choose('other', 'THIS_YEAR');
  expect(flavour()).toBe('month');
});

// The hook remembers how many ranges there were when it was mounted. A pushed range lies above
// that depth and is ignored; one chosen without `push` reaches the page again.
it('leaves a page below others at its own range', () => {
  choose('month', 'LAST_MONTH');
  const { result } = renderHook(() => useStatistics());
  choose('day', 'YESTERDAY', true);
  expect(result.current.range.label).toBe('LAST_MONTH');
  choose('day', 'TODAY');
  expect(result.current.range.label).toBe('TODAY');
});

// The first ride, at Work, is in June, the other two are in May. Last month thus holds one ride at
// Work, 100, and the year two, 200. Start times are stored in seconds, hence the division.
it('counts only rides with the chosen labels, whatever range is chosen next', () => {
  Realm.write(() => {
    Object.assign(Realm.objectForPrimaryKey('Bikes', VID)!, { prod: 2 });
    const ride = { vid: VID, ec: 5, rdy: true, dur: 60, dst: 100, tps: 30, visible: true };
    for (const [idx, tag] of ['Work', 'Home', 'Work'].entries()) {
      Realm.create('Rides', { ...ride, idx, tag, sdt: at(idx ? 5 : 6, 18) / 1000 });
    }
  });
  choose('month', 'LAST_MONTH');
  const { result } = renderHook(() => useStatistics({ tags: ['Work'] }));
  expect(result.current.totals?.distance).toBe(100);
  choose('other', 'THIS_YEAR');
  expect(result.current.totals?.distance).toBe(200);
});
