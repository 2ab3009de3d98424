import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { COOKIE, EE, provide, WS_ONLINE } from '../../base/services';
import { EB, Firebase, NativeBL } from '../../host';
import { AppConfig } from '../../host/config';
import { FakeSocket } from '../../host/connectivity/FakeSocket';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { getLabel } from '../../store/labels';
import { startTestStore } from '../../store/testing';
import { connectionChores, NetInfo } from '../connectivity';
import { WS } from './WS';

const { WS_INIT, CHECK_INTERNET, FCM_TOKEN, SAVE_TOKENS, WS_REQ } = EVENT_TYPES;

let cookies: Record<string, string> | null;
let ws: WS;
/** Each report of the connection's state. */
let states: boolean[];
let bars: unknown[];
const toHost = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
const toServices = vi.spyOn(EB, 'sendMessage').mockImplementation(() => {});
const preferences = vi.spyOn(NativeBL, 'initFallPrefs').mockImplementation(() => {});
vi.spyOn(NativeBL, 'getCookie').mockImplementation((_, answer) => answer(cookies));
const log = vi.spyOn(Firebase, 'log').mockImplementation(() => {});
vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.opened.length = 0;
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  cookies = { 'connect.sid': 's%3Aabc+' };
  ws = new WS();
  NetInfo.startInstance();
  states = [];
  bars = [];
  EE.addEventListener(EVENT_TYPES.WS_ONLINE_STATE, (isOnline) => states.push(isOnline));
  EE.addEventListener(EVENT_TYPES.TOGGLE_INFOBAR, ({ show, title }) =>
    bars.push(show && title?.text),
  );
});
afterEach(() => {
  ws.dispose();
  vi.useRealTimers();
});

/** Signs in, and has the server accept the connection. */
function connect(): FakeSocket {
  EE.emitEvent(WS_INIT);
  return FakeSocket.last.accept();
}
const seconds = (count: number) => vi.advanceTimersByTime(count * 1000);

describe('the address', () => {
  it('tells the servers who connects', () => {
    EE.emitEvent(SAVE_TOKENS, { apn: 'push', voip: 'other' });
    EE.emitEvent(WS_INIT);
    const { host, pathname, searchParams } = new URL(FakeSocket.last.url);
    expect(`${host}${pathname}`).toBe(`${AppConfig.wsHost}/wss`);
    expect([...searchParams.keys()].join()).toBe(
      'cookie,reqver,reqsrc,reqdev,prodId,uuid,mod,brand,osver,jsver,theme,reqvernm,apntkn',
    );
    expect(Object.fromEntries(searchParams)).toMatchObject({
      cookie: 's%3Aabc+',
      reqdev: AppConfig.userAgent,
      theme: 'light',
      apntkn: 'push',
    });
    expect(COOKIE).toBe('s%3Aabc+');
  });

  it.each([
    ['is missing, and says so', { other: 'x' }, 1],
    ['could not be read', null, 0],
  ])('waits for a cookie that %s', (_, found, questions) => {
    const known = cookies;
    const askToLogIn = vi.fn();
    connectionChores.plug({ askToLogIn });
    cookies = found;
    EE.emitEvent(WS_INIT);
    seconds(5);
    expect([FakeSocket.opened.length, states.length]).toEqual([0, 6]);
    expect(askToLogIn).not.toHaveBeenCalled();
    seconds(20);
    expect(askToLogIn).toHaveBeenCalledTimes(questions);
    cookies = known;
    seconds(30);
    expect(FakeSocket.last.url).toContain('/wss?cookie=s%253Aabc');
    expect(FakeSocket.opened).toHaveLength(1);
  });

  it('is not used when the user signs out before the cookie is known', () => {
    let answer = (_cookies: typeof cookies) => {};
    vi.mocked(NativeBL.getCookie).mockImplementationOnce((_, cb) => {
      answer = cb;
    });
    EE.emitEvent(WS_INIT);
    ws.dispose();
    answer(cookies);
    expect(FakeSocket.opened).toEqual([]);
  });
});

it('gives the host its own connections, the authenticated ones only to a known user', () => {
  ws.initBS('too early');
  expect(toServices).not.toHaveBeenCalled();
  EE.emitEvent(WS_INIT);
  expect(toServices.mock.calls).toEqual([
    [
      {
        action: 'saveAppEPHost',
        retryDuration: 2000,
        host: `wss://${AppConfig.appEPHost}/wss?cookie=s%3Aabc+`,
      },
    ],
  ]);
  Realm.write(() => Realm.create('UserSettings', { uid: 1, alang: 1, lang: 1 }));
  ws.initBS('again');
  expect(toServices.mock.lastCall?.[0]).toMatchObject({
    action: 'connectNotif',
    notificationHost: expect.stringContaining(`wss://${AppConfig.glHost}/wssNotif?cookie=`),
  });
  expect(preferences).toHaveBeenLastCalledWith('AUTH_COOKIE', 's%3Aabc+');
});

it('is online from "ready" until the connection is lost, and comes back a second later', () => {
  EE.emitEvent(WS_INIT);
  const socket = FakeSocket.last.accept(false);
  socket.receive('no JSON');
  socket.receive({ a: 'rtEvent', d: { vid: 1, ts: 2 } });
  expect([WS_ONLINE, states, ws.sendJson('early')]).toEqual([false, [false], false]);

  socket.receive({ a: 'ready' });
  expect([WS_ONLINE, states.at(-1)]).toEqual([true, true]);
  expect(socket.messages()).toEqual([{ a: 'chkjsup' }]);
  expect(toHost).toHaveBeenLastCalledWith({ action: 'getFCMToken' });

  socket.onclose?.();
  expect([WS_ONLINE, states.at(-1)]).toEqual([false, false]);
  expect(toHost).toHaveBeenLastCalledWith({ action: 'chkNet', data: AppConfig.glHost });
  expect(ws.sendJson('late')).toBe(false);
  seconds(0.9);
  expect(FakeSocket.opened).toHaveLength(1);
  seconds(0.1);
  expect(FakeSocket.opened).toHaveLength(2);
  expect(FakeSocket.last.url).toBe(socket.url);

  ws.dispose();
  seconds(100);
  expect(FakeSocket.opened).toHaveLength(2);
});

it('ends and comes back although those fail who are told of it', () => {
  EE.addEventListener(EVENT_TYPES.WS_ONLINE_STATE, (isOnline) => {
    if (!isOnline) throw new Error('a screen');
  });
  const socket = connect();
  const answers: unknown[] = [];
  ws.sendJson('ask', 1, () => {
    throw new Error('a caller');
  });
  ws.sendJson('ask', 2, ({ status }) => answers.push(status));
  socket.onclose?.();
  seconds(1);
  expect([answers, FakeSocket.opened.length]).toEqual([[0], 2]);
  FakeSocket.last.accept();
  expect(WS_ONLINE).toBe(true);
  ws.dispose();
  expect(WS_ONLINE).toBe(false);
});

describe('pings', () => {
  /** The seconds at which something happens, counted from now. */
  function timeline(socket: FakeSocket, until: number): string {
    const happened = [];
    const { length } = FakeSocket.opened;
    socket.sent.length = 0;
    for (let second = 1; second <= until; second++) {
      seconds(1);
      if (socket.sent.splice(0).includes('p')) happened.push(second);
      if (FakeSocket.opened.length > length) return `${happened.join()} again ${second - 1}`;
    }
    return happened.join();
  }

  it('give up after 35 s without "ready"', () => {
    EE.emitEvent(WS_INIT);
    expect(timeline(FakeSocket.last.accept(false), 60)).toBe('5,10,15,20,25,30 again 35');
  });

  it('give up 85 s after the last answer', () => {
    const socket = connect();
    socket.receive('p');
    expect(timeline(socket, 100)).toBe('30,60,65,70,75,80 again 85');
  });

  it('come at once for whoever waits, but end no two connections in a row', () => {
    const socket = connect();
    socket.receive('p');
    ws.sendJson('help', 1, () => {});
    seconds(1);
    // Other news are no answer.
    socket.receive({ a: 'unknown' });
    expect(timeline(socket, 20)).toBe('4 again 8');

    // Nobody answers in time here, either.
    const slow = FakeSocket.last.accept();
    ws.sendJson('help', 1, () => {});
    expect(timeline(slow, 12)).toBe('4,5,10');
    // A small frame that comes in time proves nothing of a large one behind it.
    ws.sendJson('help', 1, () => {});
    slow.receive({ a: 'unknown' });
    ws.sendJson('help', 1, () => {});
    expect(timeline(slow, 12)).not.toContain('again');
    slow.receive('p');
    // That answer was late, so the next one is waited for longer.
    ws.sendJson('help', 1, () => {});
    expect(timeline(slow, 20)).toBe('4 again 12');
  });

  it('come at once for whoever wants to be sure that the server is there', () => {
    expect(ws.isHeard()).toBe(false);
    const socket = connect();
    expect(ws.isHeard()).toBe(true);
    seconds(4);
    socket.sent.length = 0;
    expect([ws.isHeard(), socket.sent.splice(0)]).toEqual([false, ['p']]);
    socket.receive('p');
    expect([ws.isHeard(), socket.sent]).toEqual([true, []]);
    seconds(2);
    // Neither somebody who is waiting already nor asking again puts off the end of a dead connection.
    ws.sendJson('help', 1, () => {});
    seconds(2);
    for (let second = 0; second < 4; second++) {
      expect(ws.isHeard()).toBe(false);
      seconds(1);
    }
    expect(FakeSocket.opened).toHaveLength(1);
    seconds(1);
    expect(FakeSocket.opened).toHaveLength(2);
    FakeSocket.last.accept();
    expect(ws.isHeard()).toBe(true);
  });

  it('come at once when the application comes to the front', () => {
    const socket = connect();
    socket.receive('p');
    const look = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
    const comeToFront = () => document.dispatchEvent(new Event('visibilitychange'));
    comeToFront();
    expect(socket.sent.splice(0)).toContain('p');
    socket.receive('p');
    expect(timeline(socket, 10)).toBe('');
    comeToFront();
    expect(timeline(socket, 10)).toBe(' again 4');
    look.mockRestore();
  });

  it('go on while frames arrive', () => {
    const socket = connect();
    for (let minute = 0; minute < 10; minute++) {
      seconds(30);
      socket.receive({ a: 'unknown' });
    }
    expect(FakeSocket.opened).toHaveLength(1);
  });
});

it('believes a frame more than the host’s check of the internet', () => {
  const socket = connect();
  EE.emitEvent(CHECK_INTERNET, false);
  expect([WS_ONLINE, states.at(-1)]).toEqual([false, false]);
  socket.receive('p');
  expect([WS_ONLINE, states.at(-1)]).toEqual([true, true]);
  expect(bars).toEqual([false, expect.stringMatching(/./), false]);
});

it('heeds no answer about the internet that comes after the connection is back', () => {
  connect().onclose?.();
  seconds(1.5);
  FakeSocket.last.accept();
  bars.length = 0;
  EE.emitEvent(CHECK_INTERNET, false);
  expect([WS_ONLINE, bars]).toEqual([true, []]);
});

it('blames the servers once when the internet works eight times without them', () => {
  const socket = connect();
  const blamed = () => {
    bars.length = 0;
    for (let i = 0; i < 20; i++) EE.emitEvent(CHECK_INTERNET, true);
    return bars;
  };
  expect(blamed()).toEqual([]);
  socket.onerror?.();
  expect(blamed()).toEqual([getLabel('UNABLE_TO_CONNECT')]);
  seconds(1);
  FakeSocket.last.accept().onerror?.();
  expect(blamed()).toHaveLength(1);
});

describe('requests', () => {
  it('go out only while the connection is open', () => {
    const cb = vi.fn();
    expect(ws.sendJson('a', {}, cb)).toBe(false);
    const socket = connect();
    socket.messages();
    EE.emitEvent(WS_REQ, { action: 'getLiveViewCount' });
    expect(ws.sendJson('b', 0)).toBe(true);
    expect(ws.sendJson('c', { x: 1 }, cb, 7)).toBe(true);
    expect(socket.messages()).toEqual([
      { a: 'getLiveViewCount' },
      { a: 'b', d: 0 },
      { a: 'c', d: { x: 1 }, r: 1 },
    ]);
    EE.emitEvent(CHECK_INTERNET, false);
    EE.emitEvent(WS_REQ, { action: 'dropped' });
    expect(socket.messages()).toEqual([]);
  });

  it('get their own answers, also unreadable ones', () => {
    const socket = connect();
    const answers: unknown[] = [];
    for (let i = 1; i <= 4; i++) {
      ws.sendJson('ask', i, ({ status, response }, lId) =>
        answers.push([i, status, response, lId]),
      );
    }
    socket.receive({ r: 3, d: { s: 200, d: '{"data":3}' } });
    socket.receive({ r: 1, d: { s: 404 } });
    socket.receive({ r: 2, d: 'nonsense' });
    socket.receive({ r: 4, d: { s: 200, d: { data: 'no text' } } });
    socket.receive({ r: 3, d: { s: 200, d: 'again' } });
    expect(answers).toEqual([
      [3, 200, '{"data":3}', undefined],
      [1, 404, '', undefined],
      [2, 0, '', undefined],
      [4, 0, '', undefined],
    ]);
  });

  it('fail at once when the connection is lost', () => {
    const socket = connect();
    const answers: unknown[] = [];
    for (const lId of [1, 2, 3]) {
      ws.sendJson('ask', 0, ({ status }, loader) => answers.push([status, loader, WS_ONLINE]), lId);
    }
    socket.receive({ r: 2, d: { s: 200, d: '' } });
    socket.onclose?.();
    seconds(1);
    FakeSocket.last.accept().receive({ r: 3, d: { s: 200, d: 'late' } });
    expect(answers).toEqual([
      [200, 2, true],
      [0, 1, false],
      [0, 3, false],
    ]);
  });
});

it('tells each new connection the push token', () => {
  const socket = connect();
  socket.messages();
  EE.emitEvent(FCM_TOKEN, 'first');
  expect(socket.messages()).toEqual([{ a: 'mtkn', d: 'first' }]);
  toHost.mockClear();
  socket.onclose?.();
  seconds(1);
  FakeSocket.last.accept();
  expect(toHost).toHaveBeenLastCalledWith({ action: 'getFCMToken' });
});

describe('frames', () => {
  let heard: unknown[];
  beforeEach(() => {
    heard = [];
  });
  const hear = (...types: (keyof typeof EVENT_TYPES)[]) => {
    for (const type of types) {
      EE.addEventListener(EVENT_TYPES[type], (...payload: unknown[]) =>
        heard.push([type, ...payload]),
      );
    }
  };

  it('become events', () => {
    hear('RT_RIDE_DETAILS', 'EMERGENCY_VICTIM', 'RIDE_NOT_FOUND', 'UPDATE_DAILY_RIDE_SERVER');
    hear('KICK', 'OTA_COMMAND_RESPONSE');
    const socket = connect();
    const ping = { vid: 1, ts: 2, lat: null, lng: null, extra: 'kept' };
    socket.receive({ a: 'rtEvent', d: ping });
    socket.receive({ a: 'emergencyVictim', d: { uid: 4 } });
    socket.receive({ a: 'rideNotFound', d: 5 });
    socket.receive({ a: 'updateDailyRide' });
    socket.receive({ a: 'kick', d: 'over' });
    socket.receive('> AT+OK');
    socket.receive('>');
    socket.receive(new TextEncoder().encode('{"a":"kick","d":{"uuid":"x"}}').buffer as ArrayBuffer);
    expect(heard).toEqual([
      ['RT_RIDE_DETAILS', ping],
      ['EMERGENCY_VICTIM', { uid: 4 }],
      ['RIDE_NOT_FOUND'],
      ['UPDATE_DAILY_RIDE_SERVER', {}],
      ['KICK', undefined],
      ['OTA_COMMAND_RESPONSE', 'AT+OK'],
      ['KICK', { uuid: 'x' }],
    ]);
  });

  it('lose their unsound members, not the sound ones', () => {
    hear('STATIC_DATA', 'DYNAMIC_DATA');
    const socket = connect();
    const ping = { vid: 1, ts: 2, lat: 26.9, lng: 75.8 };
    const nowhere = { ...ping, lat: 91 };
    socket.receive({ a: 'sData', d: { bikes: 7, mileages: [{ ts: 1 }, null, 3], greetings: 5 } });
    socket.receive({
      a: 'dynamicData',
      d: { lastSeen: [ping, { vid: 'x' }, nowhere], isrMap: [] },
    });
    expect(heard).toEqual([
      ['STATIC_DATA', { mileages: [{ ts: 1 }], greetings: 5 }],
      ['DYNAMIC_DATA', { lastSeen: [ping, { ...ping, lat: null, lng: null }] }],
    ]);
  });

  it('that make no sense are logged without what they say', () => {
    const socket = connect();
    log.mockClear();
    socket.receive('{"a":"emergencyVictim","d":{"nm":"Asha","cmob":"+91');
    socket.receive({ a: 'unmap', d: { devId: 'x', cyp: 'secret' } });
    expect(log.mock.calls.map(([line]) => line)).toEqual([
      'ws onString json parse failed, msg: emergencyVictim, 51 characters with a,d,nm,cmob',
      'ws refused unmap, 46 characters with a,d,devId,cyp',
    ]);
  });
});
