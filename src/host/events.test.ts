import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../base/bus';
import { onHostEvent, sendHostEvent, takeHostEvent } from './events';
import { NativeModulesWrapper } from './NativeModulesWrapper';
import { acknowledgeAt } from './servers';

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

it('takes from elsewhere only what the phone sends, with what belongs to it', () => {
  const heard: unknown[] = [];
  onHostEvent((...event: unknown[]) => {
    heard.push(event);
  });
  const place = { lat: 26.9, lng: 75.8 };
  const cases: [event: unknown, payload: unknown, isTaken: boolean][] = [
    ['loc', place, true],
    ['loc', 2, true],
    ['loc', { lat: 'x' }, false],
    ['loc', undefined, false],
    ['hist', { vid: 1, ts: 2, lat: 91, lng: 75 }, true],
    ['tljc', 'whatever', true],
    ['statd', undefined, true],
    ['logout', undefined, false],
    ['constructor', undefined, false],
    [undefined, undefined, false],
  ];
  expect(cases.map(([event, payload]) => takeHostEvent(event, payload))).toEqual(
    cases.map(([, , isTaken]) => isTaken),
  );
  vi.runAllTimers();
  const nowhere = { vid: 1, ts: 2, lat: null, lng: null };
  expect(heard).toEqual([
    ['loc', place],
    ['loc', 2],
    ['hist', nowhere],
    ['tljc'],
    ['statd', undefined],
  ]);
});

it('confirms notifications only when somebody has taken them', () => {
  const confirmed = vi.fn(async (..._request: Parameters<typeof fetch>) => new Response());
  vi.stubGlobal('fetch', confirmed);
  acknowledgeAt('http://api/ack');
  const bus = new EventEmitter();
  new NativeModulesWrapper(() => bus);
  const send = () => {
    sendHostEvent('newnotif', JSON.stringify([{ wts: 5 }, { wts: 7 }, { wts: 6 }]));
    vi.runAllTimers();
  };
  send();
  expect(confirmed).not.toHaveBeenCalled();
  bus.addEventListener(EVENT_TYPES.NEW_UNREAD_NOTIFS, () => {});
  send();
  expect(confirmed.mock.calls.map(([address, init]) => [address, init?.body])).toEqual([
    ['http://api/ack', '{"wts":7}'],
  ]);
});
