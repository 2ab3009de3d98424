/*
 * Drives the drawn list through the operations of `rideLists` and reads the words on the screen.
 * The view hands over its handle in an effect, so `list` is set by the time `render` returns. The
 * texts have to be set as well, since the view draws nothing without them.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { getSDTfromTS } from '../../base/time/dates';
import { bringPast } from '../rideStore/days';
import { notedDays } from '../rideStore/notedDays';
import { DayListView } from './DayListView';
import { rideLists } from './index';

// All but `bringPast` stays real, as `DayRow` takes `pictureOfDay` from the same module.
vi.mock('../rideStore/days', async (real) => ({ ...(await real<object>()), bringPast: vi.fn() }));
afterEach(cleanup);

const DAYS = 1;
const texts = {
  months: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun'],
  days: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  today: 'Today',
  pubTransTypes: {},
};

it('no longer calls a day today once it is over, though the list stays open', async () => {
  // Months count from 0, so this is 10 June, 23:00 local time; the 3,600,000 ms below lead exactly
  // to midnight.
  vi.useFakeTimers({ now: new Date(2026, 5, 10, 23) });
  const start = getSDTfromTS(Date.now() / 1000);
  await notedDays.keep(7, { start, dst: 1000, dur: 60, rideCount: 1, fuel: {}, color: '' });
  rideLists.setLangRes(DAYS, JSON.stringify(texts));
  vi.mocked(bringPast).mockResolvedValue(true);
  let list = 0;
  render(<DayListView onHandle={(handle) => (list = handle)} onTapCallback={() => {}} />);
  await act(async () => rideLists.configure(list, DAYS, { vid: 7 }));
  screen.getByText('Today');
  await act(() => vi.advanceTimersByTimeAsync(3_600_000));
  screen.getByText('10 Jun');
  vi.useRealTimers();
});

it('says why there are no days, and that earlier ones may be missing until they have come', async () => {
  rideLists.setLangRes(DAYS, JSON.stringify(texts));
  const start = getSDTfromTS(Date.now() / 1000);
  const rides = [{ idx: 1, tag: 'Bus' }];
  await notedDays.keep(8, { start, dst: 1, dur: 60, rideCount: 1, fuel: {}, color: '', rides });
  vi.mocked(bringPast).mockResolvedValue(false);
  let list = 0;
  render(
    <DayListView
      onHandle={(handle) => (list = handle)}
      onTapCallback={() => {}}
      withoutMatch={<Text>No match</Text>}
      ending={<Text>Missing</Text>}
    />,
  );
  await act(async () => rideLists.configure(list, DAYS, { vid: 8 }));
  await screen.findByText('Missing');
  expect(screen.queryByText('No match')).toBeNull();

  // The ending needs at least one day above it, so it goes with the last row, though `isPartial`
  // is still true.
  act(() => rideLists.applyFilters(list, DAYS, { tags: ['Train'] }));
  screen.getByText('No match');
  expect(screen.queryByText('Missing')).toBeNull();

  act(() => rideLists.applyFilters(list, DAYS, { tags: ['Bus'] }));
  // The next refresh learns that the past is complete and sets `isPartial` to false, which takes
  // the ending away.
  vi.mocked(bringPast).mockResolvedValue(true);
  await act(async () => rideLists.refresh(list));
  screen.getByText('Today');
  await vi.waitFor(() => expect(screen.queryByText('Missing')).toBeNull());
});
