import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type EventPayloads } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { EB, NativeBL } from '../../../host';
import { showLMAlert } from '../../../platform';
import { LM_STATUS } from '../../../store/constants';
import { useCityHere } from './useCityHere';

vi.mock('../../../platform', () => ({
  checkLocationServicePerm: async () => true,
  showLMAlert: vi.fn(),
}));
const tellHost = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
const onCity = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  provide({ EE: new EventEmitter() });
});
afterEach(() => vi.useRealTimers());

const { STARTED, SERVICE_DISBALED, UNAVAILABLE } = LM_STATUS;
const report = (position: EventPayloads['USER_LOC'][0]) => () =>
  EE.emitEvent(EVENT_TYPES.USER_LOC, position);

it.each([
  ['finds the city', report({ lat: 26.9, lng: 75.8 }), ['Jaipur', 'Rajasthan'], undefined],
  ['tells that location is off', report(SERVICE_DISBALED), undefined, SERVICE_DISBALED],
  ['tells that nothing comes', () => void vi.advanceTimersByTime(15_000), undefined, UNAVAILABLE],
])('%s, and asks no longer', async (_what, happen, city, reason) => {
  vi.spyOn(NativeBL, 'getAddressForLatLng').mockImplementation((_place, answer) =>
    answer({ city: 'Jaipur', state: 'Rajasthan' }),
  );
  const { result } = renderHook(() => useCityHere(onCity));
  await act(() => result.current.look());
  act(report(STARTED));
  expect(result.current.isLooking).toBe(true);
  act(happen);
  expect(result.current.isLooking).toBe(false);
  expect(onCity.mock.calls[0]).toEqual(city);
  expect(vi.mocked(showLMAlert).mock.calls[0]?.[0]).toBe(reason);
  expect(tellHost.mock.calls.map(([{ action }]) => action)).toEqual([
    'startLocUpdates',
    'stopLocUpdates',
  ]);
});
