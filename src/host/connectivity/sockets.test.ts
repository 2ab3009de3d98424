import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EB } from '..';
import { onHostEvent } from '../events';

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

const fetched = vi.fn(async (..._request: Parameters<typeof fetch>) => new Response());
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.stubGlobal('fetch', fetched);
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

  FakeSocket.all.at(-1)?.close();
  EB.sendMessage({ action: 'logoutCleanData' });
  vi.advanceTimersByTime(5000);
  expect(open()).toEqual([]);
});

it('passes on what only the phone may say, and confirms the newest notification', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const heard: unknown[] = [];
  onHostEvent((event, ...payload) => {
    heard.push([event, ...payload]);
  });
  EB.sendMessageToNative({ action: 'notifAckUrl', data: 'http://api/ack' });
  connect('ws://notifications');
  const notifications = JSON.stringify([{ wts: 5 }, { wts: 7 }, { wts: 6 }]);
  const frames = ['p', '{"a":"ready"}', '{"a":"logout"}', 'null', new ArrayBuffer(3)];
  for (const data of [...frames, JSON.stringify({ a: 'newnotif', d: notifications })]) {
    FakeSocket.all.at(-1)?.onmessage?.({ data });
  }
  await vi.runAllTimersAsync();
  expect(heard).toEqual([['newnotif', notifications]]);
  expect(fetched.mock.calls.map(([address, init]) => [address, init?.body])).toEqual([
    ['http://api/ack', '{"wts":7}'],
  ]);
});
