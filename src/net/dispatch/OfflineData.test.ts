import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, type MainSocket, provide } from '../../base/services';
import type { Fabric } from '../../log';
import { Realm } from '../../store';
import { startTestStore } from '../../store/testing';
import { OfflineData, type Replay, replayers } from './OfflineData';

const ADD = '/fuel/add';
const logException = vi.fn();
let replays: Replay[];

const save = (data: unknown, handler = ADD) => {
  let row: unknown;
  EE.emitEventWithCallback(
    EVENT_TYPES.SAVE_OFFLINE_DATA,
    (saved) => {
      row = saved;
    },
    handler,
    data,
  );
  return row as { id: number } | undefined;
};
let ws: WebSocket | undefined;
const open = (isReady = true) => {
  ws = isReady ? (ws ?? ({} as WebSocket)) : undefined;
  provide({ WS: { ws, isReady } as MainSocket });
};
/** Says that the connection is up or not; its socket may know better. */
const report = (isOnline: boolean, isOpen = isOnline) => {
  open(isOpen);
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, isOnline);
};
const connect = () => {
  report(false);
  report(true);
};
const answered = (id: number) => EE.emitEvent(EVENT_TYPES.DELETE_OFFLINE_DATA, id, true);
const replayed = () => replays.map(({ offlineId }) => offlineId);

beforeEach(() => {
  vi.useFakeTimers();
  logException.mockClear();
  provide({ EE: new EventEmitter(), CL: { logException } as unknown as Fabric });
  startTestStore();
  open(false);
  replays = [];
  replayers.plug({ [ADD]: (replay) => replays.push(replay) });
  OfflineData.startInstance();
});
afterEach(() => {
  OfflineData.instance.deinit();
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

it('keeps requests in their order, each as text', () => {
  expect(save({ vid: 7 })?.id).toBe(1);
  expect(save('{"vid":8}')?.id).toBe(2);
  expect(save({}, '/nobody')).toBeUndefined();
  expect(logException).toHaveBeenCalledWith(
    'Unable to save offline data due to missing handler (/nobody) in saveOfflineData',
  );
  EE.emitEvent(EVENT_TYPES.UPDATE_OFFLINE_DATA, 2, '{"vid":9}');
  EE.emitEvent(EVENT_TYPES.UPDATE_OFFLINE_DATA, 1, '');
  EE.emitEvent(EVENT_TYPES.UPDATE_OFFLINE_DATA, 5, '{}');
  expect(Realm.objects('OfflineData').map(({ data }) => data)).toEqual(['{"vid":7}', '{"vid":9}']);
});

it('hands them back one after the other, as they are answered', () => {
  connect();
  report(false);
  for (const vid of [7, 8, 9]) save({ vid });
  connect();
  expect(replays).toEqual([{ handler: ADD, offlineId: 1, data: { vid: 7 } }]);
  answered(1);
  expect(replayed()).toEqual([1, 2]);
  EE.emitEvent(EVENT_TYPES.DELETE_OFFLINE_DATA, 2);
  expect(replayed()).toEqual([1, 2]);
  connect();
  expect(replayed()).toEqual([1, 2, 3]);
});

it('sends none a second time over the same connection, also when the host saw no internet', () => {
  report(false);
  save({ vid: 7 });
  connect();
  // Its sender sends this one at once, and its answer comes first.
  const { id } = save({ vid: 8 })!;
  answered(id);
  report(false, true);
  save({ vid: 9 });
  report(true);
  expect(replayed()).toEqual([1]);
  connect();
  expect(replayed()).toEqual([1, 1]);
});

it('sends again what went out before the connection was ready', () => {
  report(false);
  open();
  save({ vid: 7 });
  report(true);
  expect(replayed()).toEqual([1]);
});

it('loses nothing to an answer that is still on its way', () => {
  connect();
  save({ vid: 7 });
  EE.emitEventWithCallback(
    EVENT_TYPES.UPDATE_OFFLINE_DATA,
    (changed) => expect(changed).toBeUndefined(),
    1,
    '{"vid":8}',
  );
  EE.emitEvent(EVENT_TYPES.DELETE_OFFLINE_DATA, 1);
  expect(save({ vid: 9 })?.id).toBe(2);
});

it('sends everything once more before its user leaves, each after the one before', async () => {
  const log: string[] = [];
  replayers.plug({
    [ADD]: async ({ offlineId }) => {
      log.push(`${offlineId} begins`);
      await null;
      if (offlineId === 2) throw new Error('broken');
      if (offlineId === 4) answered(4);
      log.push(`${offlineId} ends`);
    },
  });
  connect();
  for (const idx of [5, 6, 5, 7]) save({ idx });
  await OfflineData.instance.settle();
  expect(log).toEqual(['1 begins', '1 ends', '2 begins', '4 begins', '4 ends']);
  expect(Realm.objects('OfflineData').map(({ id }) => id)).toEqual([1, 2, 3]);
  report(false);
  await OfflineData.instance.settle();
  expect(log).toHaveLength(5);
});

describe('a request that gets no usable answer', () => {
  it('lets the others pass, except later changes of the same thing', () => {
    report(false);
    save({ idx: 5, odo: 100 });
    save({ idx: 5, odo: 200 });
    save({ idx: 6 });
    connect();
    vi.advanceTimersByTime(30_000);
    expect(replayed()).toEqual([1, 3]);
    answered(3);
    vi.advanceTimersByTime(60_000);
    expect(replayed()).toEqual([1, 3]);
    connect();
    answered(1);
    expect(replayed()).toEqual([1, 3, 1, 2]);
  });

  it('lets the others pass at once when its sender fails on it', () => {
    replayers.plug({
      [ADD]: (replay) => {
        if (replay.offlineId === 1) throw new Error('broken');
        replays.push(replay);
      },
    });
    report(false);
    save('no JSON');
    save({ vid: 8 });
    connect();
    expect(replayed()).toEqual([2]);
    expect(logException).toHaveBeenCalledOnce();
  });
});
