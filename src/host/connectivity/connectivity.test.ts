import { expect, it, vi } from 'vitest';
import type * as Connectivity from './connectivity';

const wifi = { type: 'WIFI', isConnected: true, isInternetReachable: true };
let report = (_state: object) => {};
vi.mock('expo-network', () => ({
  getNetworkStateAsync: async () => wifi,
  addNetworkStateListener(listener: typeof report) {
    report = listener;
    return { remove() {} };
  },
}));

/** The phone's own file, where tests otherwise get the browser's. */
const PHONE = './connectivity.ts';

it('tells of another connection, not of the same one getting better or worse', async () => {
  const { onConnectivity }: typeof Connectivity = await import(PHONE);
  const told: boolean[] = [];
  onConnectivity((isConnected) => told.push(isConnected));
  await Promise.resolve();
  for (const state of [wifi, { ...wifi, isInternetReachable: false }, wifi]) report(state);
  expect(told).toEqual([]);
  for (const type of ['CELLULAR', 'CELLULAR']) report({ ...wifi, type });
  report({ type: 'NONE', isConnected: false });
  expect(told).toEqual([true, false]);
});
