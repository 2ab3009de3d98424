import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EB } from '../ownModules/EB';
import { changeSurroundings, surroundings } from '../panel/surroundings';
import { tarvoHost } from '../panel/tarvoHost';
import { acknowledgeAt } from '../servers';
import { LOCATION } from './locationStates';
import { onTheWay } from './onTheWay';

let told: { vid: number; lat: number }[];
let answer: () => Promise<{ status: number }>;

beforeEach(() => {
  vi.useFakeTimers();
  tarvoHost.travel('airport', 36);
  acknowledgeAt('http://server/gl/users/timeline/setlatestreceivedwts');
  told = [];
  answer = async () => ({ status: 200 });
  vi.stubGlobal('fetch', (address: string, { body }: { body: string }) => {
    expect(address).toBe('http://server/gl/users/timeline/phoneposition');
    told.push(JSON.parse(body));
    return answer();
  });
});
afterEach(() => {
  EB.sendMessage({ action: 'stopLocShare' });
  surroundings.set({});
});

/** How many positions the servers hear of in half a minute. */
async function count(): Promise<number> {
  told = [];
  await vi.advanceTimersByTimeAsync(30_000);
  return told.length;
}

it('tells the servers where the phone is until the share is stopped, also after a restart', async () => {
  EB.sendMessage({ action: 'startLocShare', data: { vid: 8 } });
  expect(await count()).toBeGreaterThan(5);
  expect(told[0]).toMatchObject({ vid: 8, spd: 10 });
  expect(told.at(-1)!.lat).not.toBe(told[0]!.lat);

  changeSurroundings({ locationState: LOCATION.switchedOff });
  expect(await count()).toBe(0);
  changeSurroundings({ locationState: undefined });
  for (const refuse of [
    () => Promise.reject(new Error('offline')),
    async () => ({ status: 401 }),
    // A proxy's word.
    async () => ({ status: 403 }),
  ]) {
    answer = refuse;
    expect(await count()).toBeGreaterThan(5);
  }

  answer = async () => ({ status: 200 });
  const kept = { ...localStorage };
  EB.sendMessageToNative({ action: 'stopLocShare' });
  EB.sendMessageToNative({ action: 'ready' });
  expect(await count()).toBe(0);
  Object.assign(localStorage, kept);
  EB.sendMessageToNative({ action: 'ready' });
  expect(await count()).toBeGreaterThan(5);
});

it('goes on when the clock was wrong', async () => {
  EB.sendMessage({ action: 'startLocShare', data: { vid: 8 } });
  await count();
  for (const hours of [-1, 2]) {
    vi.setSystemTime(Date.now() + hours * 3_600_000);
    expect(await count()).toBeGreaterThan(5);
  }
  vi.setSystemTime(Date.now() - 3_600_000);
  expect(await count()).toBeGreaterThan(5);
});

it('ends when the servers know of no share, and waits while they are slow', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  changeSurroundings({ locationState: LOCATION.switchedOff });
  EB.sendMessage({ action: 'startLocShare', data: { vid: 8 } });
  let end = (_: { status: number }) => {};
  answer = () =>
    new Promise((resolve) => {
      end = resolve;
    });
  // Whoever hears the same positions does not wait for the servers.
  await onTheWay.tell([{ at: Date.now(), lat: 26.9, lng: 75.8, hepe: 5, spd: 10 }]);
  changeSurroundings({ locationState: undefined });
  expect(await count()).toBe(0);
  end({ status: 410 });
  expect(await count()).toBe(0);
  answer = async () => ({ status: 200 });
  EB.sendMessageToNative({ action: 'ready' });
  expect(await count()).toBe(0);
});
