/*
 * Checks that labels handed to the list before it has its handle still reach it.
 */
import { cleanup, render } from '@testing-library/react';
import { useEffect, useRef } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../../base/bus';
import { provide } from '../../../base/services';
import { RV } from '../../../host';
import { RVAdapters } from '../../../store/constants';
import { type DaysHandle, RecyclerListView } from './RecyclerListView';

// The real hook needs a navigator around it; with a plain effect the page counts as focused once
// it is mounted.
vi.mock('@react-navigation/native', async (real) => ({
  ...(await real<object>()),
  useFocusEffect: useEffect,
}));
afterEach(cleanup);

function Page() {
  const days = useRef<DaysHandle>(null);
  // Runs while this ref's methods still see no handle, so the labels can only be remembered.
  useEffect(() => days.current?.applyFilters(['Bus']), []);
  const { id } = RVAdapters.RideListType;
  return <RecyclerListView ref={days} type={id} data={{ vid: 7 }} onTap={() => {}} />;
}

it('filters by labels that were chosen before it was there', async () => {
  provide({ EE: new EventEmitter() });
  const applyFilters = vi.spyOn(RV, 'applyFilters');
  render(<Page />);
  expect(applyFilters.mock.lastCall?.[2]).toEqual({ tags: ['Bus'] });
});
