import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EB } from '..';
import { onHostEvent } from '../events';
import { changeSurroundings } from '../panel/surroundings';

class FakeSocket {
  static all: FakeSocket[] = [];
  onmessage?: (message: { data: unknown }) => void;
  onclose?: () => void;
  isOpen = true;
  constructor(readonly address: string) {
    FakeSocket.all.push(this);
  }
  close() {
    this.isOpen = false;
    this.onclose?.();
  }
}
const open = () => FakeSocket.all.filter(({ isOpen }) => isOpen).map(({ address }) => address);
const connect = (notificationHost: string) =>
  EB.sendMessage({ action: 'connectNotif', retryDuration: 2000, notificationHost });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
});
afterEach(() => EB.sendMessage({ action: 'logoutCleanData' }));

it('holds one connection for each purpose until the logout', () => {
  EB.sendMessage({ action: 'saveAppEPHost', retryDuration: 2000, host: 'ws://endpoint' });
  connect('ws://old');
  connect('ws://old');
  expect(FakeSocket.all).toHaveLength(2);
  connect('ws://new');
  expect(open()).toEqual(['ws://endpoint', 'ws://new']);

  FakeSocket.all.at(-1)?.close();
  vi.advanceTimersByTime(1999);
  expect(open()).toEqual(['ws://endpoint']);
  vi.advanceTimersByTime(1);
  expect(open()).toEqual(['ws://endpoint', 'ws://new']);

  // What was open over the old network is open no more.
  changeSurroundings({ offline: true });
  expect(open()).toEqual([]);
  vi.advanceTimersByTime(2000);
  expect(open()).toEqual(['ws://offline.invalid', 'ws://offline.invalid']);
  changeSurroundings({ offline: false });
  vi.advanceTimersByTime(2000);
  expect(open()).toEqual(['ws://endpoint', 'ws://new']);

  FakeSocket.all.at(-1)?.close();
  EB.sendMessage({ action: 'logoutCleanData' });
  vi.advanceTimersByTime(5000);
  expect(open()).toEqual([]);
});

it('passes on only what the phone itself may say', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const heard: unknown[] = [];
  onHostEvent((event, ...payload) => {
    heard.push([event, ...payload]);
  });
  connect('ws://notifications');
  const notifications = JSON.stringify([{ wts: 5 }]);
  const frames = ['p', '{"a":"ready"}', '{"a":"logout"}', 'null', new ArrayBuffer(3)];
  for (const data of [...frames, JSON.stringify({ a: 'newnotif', d: notifications })]) {
    FakeSocket.all.at(-1)?.onmessage?.({ data });
  }
  await vi.runAllTimersAsync();
  expect(heard).toEqual([['newnotif', notifications]]);
});
