import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EB } from '..';
import { onHostEvent } from '../events';
import { changeSurroundings } from '../panel/surroundings';
import { FakeSocket } from './FakeSocket';
import { renewSockets } from './sockets';

const open = () =>
  FakeSocket.opened.filter(({ readyState }) => readyState < 3).map(({ url }) => url);
const connect = (notificationHost: string) =>
  EB.sendMessage({ action: 'connectNotif', retryDuration: 2000, notificationHost });
const seconds = (count: number) => vi.advanceTimersByTime(count * 1000);

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.opened.length = 0;
});
afterEach(() => {
  EB.sendMessage({ action: 'logoutCleanData' });
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

it('holds one connection for each purpose until the logout', () => {
  EB.sendMessage({ action: 'saveAppEPHost', retryDuration: 2000, host: 'ws://endpoint' });
  connect('ws://old');
  connect('ws://old');
  expect(FakeSocket.opened).toHaveLength(2);
  connect('ws://new');
  expect(open()).toEqual(['ws://endpoint', 'ws://new']);

  FakeSocket.last.lose();
  seconds(1.9);
  expect(open()).toEqual(['ws://endpoint']);
  seconds(0.1);
  expect(open()).toEqual(['ws://endpoint', 'ws://new']);

  // What was open over the old network is open no more.
  changeSurroundings({ offline: true });
  expect(open()).toEqual([]);
  seconds(2);
  expect(open()).toEqual(['ws://offline.invalid', 'ws://offline.invalid']);
  changeSurroundings({ offline: false });
  seconds(2);
  expect(open()).toEqual(['ws://endpoint', 'ws://new']);

  FakeSocket.last.lose();
  EB.sendMessage({ action: 'logoutCleanData' });
  seconds(5);
  expect(open()).toEqual([]);
});

it('takes silence for a loss only where pings have been answered', () => {
  connect('ws://notifications');
  seconds(40);
  // This one never got through.
  expect(FakeSocket.opened).toHaveLength(2);

  FakeSocket.last.accept(false);
  seconds(3600);
  expect(FakeSocket.opened).toHaveLength(2);
  expect(FakeSocket.last.sent.length).toBeGreaterThan(100);

  FakeSocket.last.receive('p');
  seconds(90);
  expect(FakeSocket.opened).toHaveLength(3);
  FakeSocket.last.accept(false);
  seconds(40);
  expect(FakeSocket.opened).toHaveLength(4);
});

it('opens anew with the main connection, however often that one fails', () => {
  connect('ws://notifications');
  for (let second = 0; second < 2; second++) {
    renewSockets();
    seconds(1);
  }
  expect(FakeSocket.opened).toHaveLength(2);
});

it('passes on only what the phone itself may say', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const heard: unknown[] = [];
  onHostEvent((event, ...payload) => {
    heard.push([event, ...payload]);
  });
  connect('ws://notifications');
  const socket = FakeSocket.last.accept();
  const notifications = JSON.stringify([{ wts: 5 }]);
  for (const frame of ['p', '{"a":"logout"}', 'null', new ArrayBuffer(3)]) socket.receive(frame);
  socket.receive({ a: 'newnotif', d: notifications });
  await vi.advanceTimersByTimeAsync(10);
  expect(heard).toEqual([['newnotif', notifications]]);
});
