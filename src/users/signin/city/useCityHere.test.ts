/*
 * Checks what happens to the address found for the phone's position: the city is passed on, a
 * toast says there is none, or nothing happens after unmounting. The position is found at once,
 * but the address is held back until the test tells it.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { NativeBL } from '../../../host';
import { toast } from '../../../host/toast/toast';
import type { Address } from '../../../host/types';
import * as platform from '../../../platform';
import { getLabel } from '../../../store/labels';
import { useCityHere } from './useCityHere';

const onCity = vi.fn();
let tellAddress: (address: Address) => void;

beforeEach(() => {
  vi.clearAllMocks();
  // The toast's text outlives a test, and clearing mocks does not reset it.
  toast.set('');
  vi.spyOn(platform, 'usePhonePlace').mockImplementation((_watcher, { onFound }) => ({
    isLooking: false,
    find: async () => onFound({ lat: 26.9, lng: 75.8 }, 5),
    stop: () => {},
  }));
  vi.spyOn(NativeBL, 'getAddressForLatLng').mockImplementation((_place, answer) => {
    tellAddress = answer;
  });
});

// The columns are the case's name, whether the hook is unmounted before the address comes, the
// address, the expected calls of onCity and the expected toast.
it.each<[string, boolean, Address, unknown[][], string]>([
  ['tells the city', false, { city: 'Jaipur', state: 'Rajasthan' }, [['Jaipur', 'Rajasthan']], ''],
  ['says that there is none', false, {}, [], getLabel('NO_CITY_HERE')],
  ['is silent once the page is left', true, {}, [], ''],
])('%s', async (_case, isLeft, address, cities, text) => {
  const { result, unmount } = renderHook(() => useCityHere(onCity));
  await act(() => result.current.look());
  if (isLeft) unmount();
  act(() => tellAddress(address));
  expect([onCity.mock.calls, toast.get()]).toEqual([cities, text]);
});
