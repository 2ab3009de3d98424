import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, it, vi } from 'vitest';
import { getSDTfromTS } from '../../base/time/dates';
import { notedDays } from '../rideStore/notedDays';
import { DayListView } from './DayListView';
import { rideLists } from './index';

afterEach(cleanup);

const DAYS = 1;
const texts = {
  months: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun'],
  days: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  today: 'Today',
  pubTransTypes: {},
};

it('no longer calls a day today once it is over, though the list stays open', async () => {
  vi.useFakeTimers({ now: new Date(2026, 5, 10, 23) });
  const start = getSDTfromTS(Date.now() / 1000);
  await notedDays.keep(7, { start, dst: 1000, dur: 60, rideCount: 1, fuel: {}, color: '' });
  rideLists.setLangRes(DAYS, JSON.stringify(texts));
  let list = 0;
  render(<DayListView onHandle={(handle) => (list = handle)} onTapCallback={() => {}} />);
  await act(async () => rideLists.configure(list, DAYS, { vid: 7 }));
  screen.getByText('Today');
  await act(() => vi.advanceTimersByTimeAsync(3_600_000));
  screen.getByText('10 Jun');
  vi.useRealTimers();
});
