/*
 * Checks how the program takes shares that reach it from outside: a link that is followed, a
 * notice that sharing has stopped, and the servers' list of shared rides. Events go in through
 * `EE` and server answers through the mocked `fetchShare`; what comes out is read from the
 * recorded dialogs, from navigation events and from rows in Realm. Before each test a new emitter
 * is provided ahead of the two `startInstance` calls, and `fetchShare` loses the answers left
 * over.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { type AlertRecord, EE, provide } from '../../base/services';
import { Fabric } from '../../log';
import { getLabel, Realm } from '../../store';
import { PRODUCTS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { Rides, TimelineHelper } from '..';
import { fetchShare } from './api';
import { storeShares } from './lists';
import { lookUpShare } from './lookUp';

// Vitest moves this ahead of the imports, so the modules under test get the mocked `fetchShare` as
// well.
vi.mock('./api');

let dialogs: (string | undefined)[];
let opened: unknown[];

beforeEach(() => {
  startWithVehicle({ prod: PRODUCTS.TarvoAO, did: null });
  [dialogs, opened] = [[], []];
  // A dialog without a body still counts, as `undefined`, so an unexpected one makes the
  // comparisons fail.
  const alertDialog = ({ body }: AlertRecord) => dialogs.push(body?.text);
  provide({ EE: new EventEmitter(), CL: new Fabric(), alertDialog });
  vi.mocked(fetchShare).mockReset();
  Rides.startInstance();
  TimelineHelper.startInstance();
});

/**
 * Answers queue up: each call of `fetchShare` takes the next one, so a test has to serve them in
 * the order of the lookups.
 */
const serve = (data: unknown) =>
  vi
    .mocked(fetchShare)
    .mockResolvedValueOnce({ ok: true, outcome: 'answer', status: 200, data } as never);

it('opens the link of a share as soon as there is a page to lead to it', async () => {
  const follow = (path: string) => EE.emitEvent(EVENT_TYPES.SHARED_URL, `https://x.example${path}`);
  follow('/tlshared/?tkn=a%2Fb&from=mail');
  follow('/other/?tkn=c');
  follow('/shared/?tkn=');
  follow('/shared/');
  // Three of the four links lead nowhere, yet one dialog comes. The token of the first, `a%2Fb`,
  // waits until somebody listens for navigation, and arrives decoded as `a/b`.
  expect(dialogs).toEqual([getLabel('INCORRECT_LINK_MSG')]);
  EE.addEventListener(EVENT_TYPES.NAVIGATE_IN_APP_STACK, (...page) => opened.push(page));
  // `splice` empties the list on each try, so the last check sees just what came later: a second
  // navigation would show up there beside `d`.
  await vi.waitFor(() =>
    expect(opened.splice(0)).toEqual([['SharedFree', null, { tkn: 'a/b', showPopup: true }]]),
  );
  // A page that is open takes it up by itself.
  EE.addEventListener(EVENT_TYPES.SHARE_TOKEN, ({ tkn }) => opened.push(tkn));
  follow('/shared/?tkn=d');
  expect(opened).toEqual(['d']);
});

it('keeps what a link opens by its kind, whatever the viewer drives', async () => {
  const share = { vid: 9, uid: 2, uh: 'm', mo: 'Banas', reg: 'RJ14', ts: 5000 };
  serve({ ...share, tkn: 'rides', rid: [31], rTitle: 'Trip', liveSharing: false });
  serve({ ...share, tkn: 'live', rid: [0], liveSharing: true });
  serve({ ...share, tkn: 'span', tsFr: 1, tsTo: 2 });
  const kinds = [];
  for (const tkn of ['rides', 'live', 'span', 'rides']) {
    const found = await lookUpShare(tkn);
    kinds.push([found?.kind, found?.share.sBikeReg]);
  }
  expect(kinds).toEqual(['rides', 'live', 'span', 'rides'].map((kind) => [kind, 'RJ14']));
  // Four lookups, three requests: the second one for `rides` is met from what the first has kept.
  expect(fetchShare).toHaveBeenCalledTimes(3);

  // None of these gives a share: one has the uid of the user, one is a bare code, and one is text,
  // which is shown word for word.
  serve({ ...share, tkn: 'own', uid: 1 });
  serve({ code: 7 });
  serve('Ask again tomorrow.');
  for (const tkn of ['own', 'ended', 'busy']) expect(await lookUpShare(tkn)).toBeUndefined();
  expect(dialogs).toEqual([
    getLabel('SELF_SHARE_ALERT'),
    getLabel('SHARE_LINK_DISABLED'),
    'Ask again tomorrow.',
  ]);
});

it('finds out which share of a vehicle has been stopped', async () => {
  const share = { vid: 9, uid: 2, live: true, status: 1, ts: Date.now() / 1000 };
  Realm.write(() => {
    for (const tkn of ['older', 'newer']) Realm.create('TlLocationShare', { ...share, tkn });
    Realm.create('SharedWithMe', { ...share, tkn: 'rides', rid: [31], shareUh: 'm' });
  });
  const states = () =>
    ['older', 'newer'].map((tkn) => Realm.objectForPrimaryKey('TlLocationShare', tkn)?.status);
  const told = vi.fn();
  EE.addEventListener(EVENT_TYPES.SHARING_STATUS_CHANGED, told);
  // The event names a vehicle and no token, so the servers are asked about both live shares. The
  // text goes to `older` and ends it (0), the record to `newer` and leaves it running (1); `told`
  // is called once for the two.
  serve('This link is no longer valid.');
  serve({ ...share, tkn: 'newer' });
  EE.emitEvent(EVENT_TYPES.SHARE_STOPPED, { vid: 9, rid: [0] });
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
  expect(states()).toEqual([0, 1]);

  // Without an answer nobody knows.
  vi.mocked(fetchShare).mockResolvedValueOnce({ ok: false } as never);
  EE.emitEvent(EVENT_TYPES.SHARE_STOPPED, { vid: 9 });
  await vi.waitFor(() => expect(told).toHaveBeenCalledTimes(2));
  expect(states()).toEqual([0, 1]);

  // Ride 31 is not put on the phone in this test, so the ended share becomes -1 and not 0.
  serve({ code: 7 });
  EE.emitEvent(EVENT_TYPES.SHARE_STOPPED, { vid: 9, rid: [31] });
  await vi.waitFor(() => expect(told).toHaveBeenCalledTimes(3));
  expect(Realm.objectForPrimaryKey('SharedWithMe', 'rides')?.status).toBe(-1);
});

it('takes the rides that others share, and knows which of the ended ones it has', () => {
  Realm.write(() => Realm.create('Rides', { idx: 31, vid: 9, own: false }));
  const group = (rid: number[], tkn: string) => {
    return { rid, vid: 9, uh: 'm', stats: [{ tkn, ts: 5000 }] };
  };
  const storeReceived = storeShares('SharedWithMe');
  // Ride 31 is on the phone, so `there` is complete (0). `partly` lacks ride 32, and the 0 in
  // `live` is no ride that could be found, so both become -1.
  storeReceived({
    active: [{ tkn: 'now', rid: [31], vid: 9, uh: 'm', ts: 5000, rTitle: 'Trip' }],
    inactive: [group([31], 'there'), group([31, 32], 'partly'), group([0], 'live')],
    veh: [{ idx: 9, reg: '', treg: 'TEMP', mo: 'Banas' }],
  });
  const rows = () =>
    Realm.objects('SharedWithMe')
      .map(({ tkn, status }) => [tkn, status])
      .sort();
  expect(rows()).toEqual([
    ['live', -1],
    ['now', 1],
    ['partly', -1],
    ['there', 0],
  ]);
  // The empty `reg` gives way to `treg`, and 5000 ms are kept as 5 s.
  expect(Realm.objectForPrimaryKey('SharedWithMe', 'now')).toMatchObject({
    rTitle: 'Trip',
    sBikeReg: 'TEMP',
    ts: 5,
  });
  // An empty list clears away the ended shares, while the running one stays.
  storeReceived({});
  expect(rows()).toEqual([['now', 1]]);
});
