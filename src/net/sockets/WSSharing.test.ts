import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { AppConfig } from '../../host/config';
import { FakeSocket } from '../../host/connectivity/FakeSocket';
import { WSSharing } from './WSSharing';

let sharing: WSSharing;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.opened.length = 0;
  provide({ EE: new EventEmitter() });
  sharing = new WSSharing();
});
afterEach(() => {
  sharing.dispose();
  vi.useRealTimers();
});

it('keeps messages until the next "ready", also over a sign-out', () => {
  expect(sharing.sendJson('subscribe', { tkn: 'a' })).toBe(false);
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  const socket = FakeSocket.last.accept(false);
  expect(socket.url).toBe(`wss://${AppConfig.glHost}/wssSharing`);
  expect(sharing.sendJson('subscribe', { tkn: 'b' })).toBe(true);
  socket.receive({ a: 'ready' });
  expect(socket.messages()).toEqual([
    { a: 'subscribe', d: { tkn: 'b' } },
    { a: 'subscribe', d: { tkn: 'a' } },
  ]);

  sharing.dispose();
  sharing.sendJson('plain', 0);
  sharing.init();
  expect(FakeSocket.last.accept().messages()).toEqual([{ a: 'plain' }]);
});

it('reports what happens to shares, and nothing without data', () => {
  const heard: unknown[] = [];
  for (const type of [
    'WS_SHARING_READY',
    'LAST_SEEN_SHARED',
    'SHARE_STOPPED',
    'SHARING_WS_ERR',
    'SHARED_RIDE_FETCH_DONE',
  ] as const) {
    EE.addEventListener(EVENT_TYPES[type], (...payload: unknown[]) =>
      heard.push([type, ...payload]),
    );
  }
  const ping = { vid: 1, ts: 2, lat: 26.9, lng: 75.8 };
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  const socket = FakeSocket.last.accept();
  socket.receive({ a: 'sharedLastSeen', d: ping });
  socket.receive({ a: 'sharingStopped', d: { vid: 1, rid: [4, 5] } });
  socket.receive({ a: 'invalidToken', d: 'over' });
  socket.receive({ a: 'ridesFetchDone' });
  socket.receive({ a: 'ridesFetchDone', d: {} });
  expect(heard).toEqual([
    ['WS_SHARING_READY'],
    ['LAST_SEEN_SHARED', ping],
    ['SHARE_STOPPED', { vid: 1, rid: [4, 5] }],
    ['SHARING_WS_ERR', 'over'],
    ['SHARED_RIDE_FETCH_DONE'],
  ]);
});
