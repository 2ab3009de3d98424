import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../app/bus';
import { isHostEvent, sendHostEvent } from './events';
import { NativeModulesWrapper } from './NativeModulesWrapper';

beforeEach(() => {
  vi.useFakeTimers();
});

it('reaches the bus one after the other, later than the call, also when nobody listened yet', () => {
  let bus: EventEmitter;
  sendHostEvent('fcmt', 'early');
  const wrapper = new NativeModulesWrapper(() => bus);
  bus = new EventEmitter();
  const heard: string[] = [];
  bus.addEventListener(EVENT_TYPES.FCM_TOKEN, (token) => {
    if (token === 'early') sendHostEvent('fcmt', 'answer');
    heard.push(token);
  });
  sendHostEvent('fcmt', 'second');
  expect(heard).toEqual([]);
  vi.runAllTimers();
  expect(heard).toEqual(['early', 'second', 'answer']);

  wrapper.removeListeners();
  sendHostEvent('fcmt', 'after the end');
  vi.runAllTimers();
  expect(heard).toHaveLength(3);
});

it('loses no event when a listener fails', () => {
  const bus = new EventEmitter();
  const ended = vi.fn();
  bus.addEventListener(EVENT_TYPES.ASK_TO_RESTART, () => {
    throw new Error('listener');
  });
  bus.addEventListener(EVENT_TYPES.TIMELINE_JOB_COMPLETED, ended);
  new NativeModulesWrapper(() => bus);
  sendHostEvent('atr');
  sendHostEvent('tljc');
  expect(() => vi.runAllTimers()).toThrow('listener');
  vi.runAllTimers();
  expect(ended).toHaveBeenCalledTimes(1);
});

it('knows the events of the phone from those of the application', () => {
  expect(
    [EVENT_TYPES.USER_LOC, EVENT_TYPES.LOGOUT, 'constructor', undefined].map(isHostEvent),
  ).toEqual([true, false, false, false]);
});
