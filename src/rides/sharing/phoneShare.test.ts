/*
 * Checks when a phone tells its position for a live ride share, and what it sends to the servers
 * when that share ends. The tests drive the real `Rides` instance and `phoneShare` with events,
 * while the socket, the native messages and `fetchShare` are faked. Three variables carry the
 * outcome: `isTelling` follows the native messages, `sent` collects what went over an open
 * connection, and `running` decides what the faked servers answer. `reconnect` plays a lost and
 * regained connection followed by a new list of shares, which is where most of the subtle cases
 * arise.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, type MainSocket, type ModalController, provide } from '../../base/services';
import { EB } from '../../host';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { PRODUCTS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { Rides } from '..';
import { fetchShare } from './api';
import * as phoneShare from './phoneShare';

// Vitest hoists this above the imports, so modules that import `fetchShare` from here get the mock
// as well.
vi.mock('./api');

const VID = 7;
const { RIDE_SHARE_ON, RIDE_SHARE_OFF, RIDE_SHARE_ERROR, WS_ONLINE_STATE, UPDATE_LIVE_SHARES } =
  EVENT_TYPES;

/** Whether this phone tells its position, by what it was told last. */
let isTelling: boolean;
/**
 * Pairs of action and data in the order they were sent; attempts without a connection leave no
 * trace here.
 */
let sent: [string, unknown][];
/** The shares that run as far as the servers know; nothing while they do not answer. */
let running: string[] | undefined;
// Three answers are possible: a record for a running share, a text for one that has ended, and
// `ok: false` while `running` is undefined. An empty array is still an answer: every share has
// ended.
vi.mocked(fetchShare).mockImplementation(async (tkn) => {
  const data = running?.includes(tkn) ? { tkn } : 'This link is no longer valid.';
  return { ok: !!running, data } as Awaited<ReturnType<typeof fetchShare>>;
});
vi.spyOn(EB, 'sendMessage').mockImplementation(({ action }) => {
  if (action === 'startLocShare') isTelling = true;
  if (action === 'stopLocShare') isTelling = false;
});
vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});

beforeEach(() => {
  startWithVehicle({ prod: PRODUCTS.TarvoAO, did: null });
  [isTelling, sent, running] = [false, [], []];
  // A new emitter for each test drops the listeners of the one before. The services and the
  // connection have to be in place before `Rides.startInstance()`.
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    MC: { open() {}, close() {} } as unknown as ModalController,
    alertDialog: vi.fn(),
  });
  connect(true);
  Rides.startInstance();
});

/** Over another connection each time, or over none. */
const connect = (isReady: boolean) =>
  provide({
    WS: {
      // `push` returns the new length, so a sent message yields true; without a connection the
      // result is false and nothing is recorded.
      sendJson: (action: string, data: unknown) => isReady && sent.push([action, data]) > 0,
      isReady,
      ws: {},
    } as unknown as MainSocket,
    WS_ONLINE: isReady,
  });
const ask = () => Rides.instance.startRideShare({ vid: VID, rid: 0, uh: 'asha' });
/**
 * `begun` shifts the start in milliseconds: -30_000 gives a share that began half a minute ago by
 * this phone's clock.
 */
const share = (tkn: string, begun = 0) => {
  return { tkn, vid: VID, uid: 1, rid: [0], ts: Date.now() + begun };
};
const begins = (tkn: string) => EE.emitEvent(RIDE_SHARE_ON, share(tkn));
const ends = (...tkns: string[]) => EE.emitEvent(RIDE_SHARE_OFF, { vid: VID, tkns });
/** What the servers list after the phone has heard nothing for a while, or was started anew. */
const reconnect = async (...shares: ReturnType<typeof share>[]) => {
  // `&&=` leaves undefined as it is, so servers that don't answer stay silent through a
  // reconnection; an empty array is truthy and is replaced by the listed tokens.
  running &&= shares.map(({ tkn }) => tkn);
  for (const isReady of [false, true]) {
    connect(isReady);
    EE.emitEvent(WS_ONLINE_STATE, isReady);
  }
  // The whole table is replaced, as a fresh list would do it. Rows hold seconds while the events
  // carry milliseconds, hence the division.
  Realm.write(() => {
    Realm.delete(Realm.objects('RideShare'));
    for (const { ts, ...row } of shares) {
      Realm.create('RideShare', { ...row, live: true, ts: Math.floor(ts / 1000) });
    }
  });
  // The timer fires only after the promises of the faked answers have settled, so a caller that
  // awaits this sees their effects.
  EE.emitEvent(UPDATE_LIVE_SHARES, true);
  // What the phone asks meanwhile is answered.
  await new Promise((resolve) => setTimeout(resolve));
};

it.each<[string, () => void, boolean]>([
  ['tells its position once its own share has begun', () => [ask(), begins('a')], true],
  ['does not for the share of another phone', () => begins('b'), false],
  [
    'does not when it was refused',
    () => [ask(), EE.emitEvent(RIDE_SHARE_ERROR, {}), begins('b')],
    false,
  ],
  ['stops when any phone has ended the share', () => [ask(), begins('a'), ends('a')], false],
  ['goes on when the share of another phone ends', () => [ask(), begins('a'), ends('b')], true],
  ['goes on over a new connection', () => [ask(), begins('a'), reconnect(share('a'))], true],
  [
    'stops when the share has ended meanwhile',
    () => [ask(), begins('a'), reconnect(share('b'))],
    false,
  ],
  [
    'begins when the answer was lost, whatever its clock shows',
    () => [ask(), reconnect(share('a', -30_000))],
    true,
  ],
  ['does not when the wish was lost', () => [ask(), reconnect(), begins('b')], false],
  [
    'does not take an earlier share for its own',
    () => [begins('b'), ask(), reconnect(share('b'))],
    false,
  ],
  [
    'waits for its answer, whatever list comes first',
    () => [ask(), EE.emitEvent(UPDATE_LIVE_SHARES, true), begins('a')],
    true,
  ],
  [
    'goes on when everything was stopped but its user stays',
    () => [ask(), begins('a'), EB.sendMessage({ action: 'stopLocShare' }), phoneShare.restart()],
    true,
  ],
])('a phone %s', (_case, happen, tells) => {
  // Nothing is awaited: `reconnect` runs synchronously up to its timer, so its events have been
  // emitted by the time of the check.
  happen();
  expect(isTelling).toBe(tells);
});

const END = ['rideShareOFF', { vid: VID, rid: 0 }];
const listed = () => Realm.objects('RideShare').map(({ tkn }) => tkn);

it('shares no more as soon as its user has said so, and tells the servers until they know', async () => {
  ask();
  begins('a');
  connect(false);
  sent = [];
  Rides.instance.stopRideShare({ vid: VID, rid: 0 });
  expect([isTelling, listed(), sent]).toEqual([false, [], []]);

  // It goes on being listed while the answer is lost, also after a restart.
  for (let i = 1; i < 3; i++) {
    // `sent` is not cleared between rounds, so it holds one end after the first and two after the
    // second. Starting the instance anew and a further online event must add none within a round.
    await reconnect(share('a'));
    Rides.startInstance();
    EE.emitEvent(WS_ONLINE_STATE, true);
    expect([isTelling, listed(), sent]).toEqual([false, [], Array(i).fill(END)]);
  }
  // Once the end is confirmed, another reconnection leaves the count at two.
  ends('a');
  await reconnect();
  expect(sent).toHaveLength(2);
});

it('ends no other share of the vehicle once the servers know the end', async () => {
  ask();
  begins('a');
  connect(false);
  Rides.instance.stopRideShare({ vid: VID, rid: 0 });
  // With no answer about 'a', its end stays open and is warned of, yet nothing may be sent: the
  // message names only vehicle and ride, so it would hit the listed 'b'.
  [sent, running] = [[], undefined];
  await reconnect(share('b'));
  expect([sent, phoneShare.leaving.warning()]).toEqual([
    [],
    { text: expect.any(String), count: 1 },
  ]);
  // Now the servers answer, and `reconnect` turns this into ['b']. Asked about 'a' they say it is
  // over, which settles the open end without a message.
  running = [];
  await reconnect(share('b'));
  expect([sent, phoneShare.leaving.warning()]).toEqual([[], undefined]);
});

it('tells an end that nobody has confirmed before it shares anew', async () => {
  ask();
  begins('a');
  connect(false);
  Rides.instance.stopRideShare({ vid: VID, rid: 0 });
  // Deliberately not awaited: the new wish comes while the phone is still waiting to hear about
  // the old share. The end must go out first, or it would stop the new share.
  const isOnline = reconnect(share('a'));
  ask();
  await isOnline;
  expect(sent.slice(-2)).toEqual([END, ['rideShareON', { vid: VID, rid: 0, uh: 'asha' }]]);
});

it('does not end a later share in place of the one that has ended', async () => {
  ask();
  begins('a');
  Rides.instance.stopRideShare({ vid: VID, rid: 0 });
  ask();
  // Neither answer comes.
  sent = [];
  // Both messages went out before `sent` was cleared. The listed 'b' is taken for the newly wished
  // share, so the phone tells its position and does not repeat the end.
  await reconnect(share('b'));
  expect([isTelling, sent]).toEqual([true, []]);
});

it('shares no more when its vehicle is gone', () => {
  ask();
  begins('a');
  // While the vehicle is still stored, a refresh changes nothing; the share ends only after the
  // row is gone and the next event arrives.
  EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
  expect(isTelling).toBe(true);
  Realm.write(() => Realm.delete(Realm.objects('Bikes')));
  EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
  expect([isTelling, sent.at(-1)]).toEqual([false, END]);
});

it('ends its own share, and no other, before its user leaves', async () => {
  const { settle, warning } = phoneShare.leaving;
  begins('b');
  await settle();
  expect([sent, warning()]).toEqual([[], undefined]);
  ask();
  begins('a');
  expect(warning()).toBeUndefined();
  connect(false);
  // Without a connection `settle` still returns, and the share that could not be ended shows up in
  // the warning.
  await settle();
  expect(warning()).toMatchObject({ count: 1 });
  connect(true);
  running = ['a'];
  // Awaiting this here would block the test, since the confirmation it waits for is only emitted
  // below, once the end has been sent.
  const settled = settle();
  await vi.waitFor(() => expect(sent.at(-1)).toEqual(END));
  ends('a');
  await settled;
  expect([isTelling, warning()]).toEqual([false, undefined]);
});
