import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MC, type ModalController, provide } from '../../../base/services';
import { NativeBL, type TimelineEntry } from '../../../host';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { fillMoment } from '../entries';
import { useFill } from './useFill';

const VID = 7;
const at = (day: number, hour: number, minute = 0) => new Date(2026, 2, day, hour, minute);

/** What the phone still has to say of the way since the last reading. */
let ways: ((km: number) => void)[];

beforeEach(() => {
  vi.useFakeTimers({ now: at(10, 9, 5) });
  startWithVehicle({ odo: 900, odots: at(1, 8).getTime() });
  const fdt = at(5, 8).getTime();
  const fill = { idx: 1, vid: VID, uid: 1, created: 1, fcost: 1, frate: 1, fdt, odo: 1000 };
  Realm.write(() => Realm.create('FuelLogs', fill));
  provide({ MC: { open: vi.fn(), close: vi.fn() } as unknown as ModalController });
  ways = [];
  vi.spyOn(NativeBL, 'fetchTimelineData').mockImplementation((_vid, _from, _to, answer) => {
    ways.push((km) => answer([{ dst: km * 1000 }] as TimelineEntry[]));
  });
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const start = (latestOdo?: number) => {
  const { result } = renderHook(() => useFill(VID, { action: 'add', latestOdo }));
  /** Chooses a day or a time, as the picker hands it over. */
  const pick = (type: 'date' | 'time', picked: Date) =>
    act(async () => {
      result.current.pick(type);
      const { content } = vi.mocked(MC.open).mock.lastCall![0];
      (content as { props: { onPick(date: Date): void } }).props.onPick(picked);
    });
  return { fill: () => result.current, pick };
};
const answer = (way: number, km: number) => act(async () => ways[way]?.(km));

it('proposes what the odometer said at the moment that is chosen', async () => {
  const { fill, pick } = start(1200.6);
  expect(fill().odometer).toBe('1201');
  await pick('date', at(9, 0));
  await pick('time', at(10, 18, 30));
  expect(fill().moment).toBe(at(9, 18, 30).getTime());
  // The answer to the first choice comes after that to the second.
  await answer(1, 150.4);
  await answer(0, 90);
  expect(fill().form.odo).toBe(1150);
  await pick('date', at(3, 0));
  await answer(2, 10);
  expect(fill().form.odo).toBe(910);
});

it('leaves alone what the user has typed', async () => {
  const { fill, pick } = start();
  expect(fill().odometer).toBe('1000');
  await pick('date', at(9, 0));
  act(() => fill().setOdometer('1,234'));
  await answer(0, 90);
  await pick('time', at(10, 7));
  await answer(1, 90);
  expect(fill().form.odo).toBe(1234);
});

it('was filled up when the page was opened, also when that was in the minute before', () => {
  const opened = at(10, 9, 5).setSeconds(50);
  vi.setSystemTime(opened);
  const { fill } = start();
  vi.setSystemTime(opened + 15_000);
  expect(fillMoment(fill().form)).toBe(opened);
});
