/*
 * Checks how shares of vehicles are stored, started and stopped, and when the phone is given a
 * timeline job. A fake socket records in `sent` what goes out, and the tests emit the servers'
 * confirmations on `EE` themselves. Results are read from Realm, the toasts, the cover over the
 * window and the calls of the job spy. The tests share `sent`, `isOpen` and `jobs`, which
 * `beforeEach` sets back before it starts the instances.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, type MainSocket, type ModalController, provide } from '../../base/services';
import * as host from '../../host';
import { Fabric } from '../../log';
import { getLoaderInstance } from '../../net';
import { getLabel, Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { Common } from '../../users';
import { runningShares, TimelineHelper } from '..';
import { fetchShare } from './api';
import { storeShares } from './lists';

vi.mock('./api');

const { WS_ONLINE_STATE, TIMELINE_SHARING_STARTED_WS, TIMELINE_SHARING_STOPPED_WS } = EVENT_TYPES;

const storeSharing = storeShares('TlLocationShare');
const VID = 7;
const now = Date.now();
const share = (tkn: string, more = {}) => ({
  tkn,
  vid: VID,
  uid: 1,
  uh: 'asha',
  liveSharing: true,
  ts: now,
  ...more,
});

let sent: [string, unknown][];
let isOpen: boolean;
/**
 * Set up once for the whole run: `mockClear` later drops the recorded calls but keeps this empty
 * implementation, so no native job is started.
 */
const jobs = vi.spyOn(host.NativeBL, 'startTimelineJob').mockImplementation(() => {});

beforeEach(() => {
  startWithVehicle();
  sent = [];
  isOpen = true;
  // Like a closed connection, it records nothing and returns false once `isOpen` is off.
  const sendJson = (action: string, data: unknown) => {
    if (isOpen) sent.push([action, data]);
    return isOpen;
  };
  // There is no `isReady` here, so `thisConnection` finds no connection, and a `WS_ONLINE_STATE`
  // event ends a wait for an answer. The socket id 3 comes back as the first argument of the
  // timeline job.
  const WS = { sendJson, ws: { _socketId: 3 } } as unknown as MainSocket;
  const MC = { open() {}, close() {} } as unknown as ModalController;
  provide({ EE: new EventEmitter(), CL: new Fabric(), WS, MC });
  jobs.mockClear();
  // By default the servers give no answer about a share; a test that needs one queues it with
  // `mockResolvedValueOnce`, which goes first.
  vi.mocked(fetchShare).mockResolvedValue({ ok: false } as never);
  Common.startInstance();
  TimelineHelper.startInstance();
});

const tokens = () => Realm.objects('TlLocationShare').map(({ tkn }) => tkn);

it('holds the shares that the servers list, and their viewers', async () => {
  const span = { liveSharing: false, title: 'Trip', tsFr: 1, tsTo: 2 };
  storeSharing({
    active: [
      share('live', { sharedUsers: [{ mob: 91, nm: 'Meera' }, { nm: 'x' }] }),
      share('ended'),
      share('span', span),
    ],
    veh: [{ idx: String(VID), reg: '', treg: 'TEMP', mo: 'Sawai', typ: 2 }],
  });
  // The viewer without a number is left out, and the number 91 is kept as text.
  expect(Realm.objects('SharedWithUsers').toJSON()).toEqual([
    { mob: '91', nm: 'Meera', tkn: 'live' },
  ]);
  // The vehicle is matched although the servers send its `idx` as a string.
  expect(Realm.objectForPrimaryKey('TlLocationShare', 'span')).toMatchObject({
    live: false,
    title: 'Trip',
    sBikeReg: 'TEMP',
    vtyp: 2,
  });
  // `ended` is live and no longer listed, so it goes. `span` is not listed either but stays, and
  // `old` comes in from the inactive shares of somebody else.
  storeSharing({
    active: [share('live')],
    inactive: [{ vid: 9, uid: 2, uh: 'm', stats: [share('old')] }],
  });
  expect(tokens().sort()).toEqual(['live', 'old', 'span']);

  // A past day may go on without being listed.
  vi.mocked(fetchShare).mockResolvedValueOnce({ ok: true, data: share('span', span) } as never);
  // This time the answer still describes `span`, so it outlasts the empty list; below, a text as
  // the answer removes it.
  storeSharing({});
  expect(tokens()).toEqual(['span']);
  await Promise.resolve();
  expect(tokens()).toEqual(['span']);
  vi.mocked(fetchShare).mockResolvedValueOnce({ ok: true, data: 'It has ended.' } as never);
  storeSharing({});
  await vi.waitFor(() => expect(tokens()).toEqual([]));
});

it('starts and stops a share with the servers, and says when they do not answer', () => {
  // The clock has to be faked before a request starts, or the wait for its answer would run on
  // real timers.
  vi.useFakeTimers();
  const said = vi.spyOn(host, 'showToast').mockImplementation(() => {});
  let isCovered = false;
  provide({
    MC: {
      open: () => {
        isCovered = true;
      },
      close: () => {
        isCovered = false;
      },
    } as unknown as ModalController,
  });
  getLoaderInstance().initLoader();
  const heard = vi.fn();
  EE.addEventListener(EVENT_TYPES.TIMELINE_SHARING_START, heard);
  EE.addEventListener(EVENT_TYPES.TIMELINE_SHARING_STOP, heard);
  const request = { vid: VID, liveSharing: true, uh: 'asha', duration: 2 } as const;
  TimelineHelper.instance.startLiveLocationSharing(request);
  // Another phone of the user shares another vehicle.
  EE.emitEvent(TIMELINE_SHARING_STARTED_WS, share('other', { vid: 8 }));
  // The answer for vehicle 8 does not end the wait for vehicle 7, so the window is still covered.
  expect([sent, isCovered]).toEqual([[['tlStartSharing', request]], true]);
  EE.emitEvent(TIMELINE_SHARING_STARTED_WS, share('new', { duration: 2 }));
  expect(isCovered).toBe(false);
  // The share counts as running because its 2 hours, 7200 s from `ts`, have not passed.
  const [running] = runningShares(VID);
  expect(running).toMatchObject({ tkn: 'new', duration: 2, status: 1 });

  TimelineHelper.instance.stopLiveLocationSharing(running!);
  EE.emitEvent(TIMELINE_SHARING_STOPPED_WS, { vid: VID, tkn: 'new' });
  expect(sent.at(-1)).toEqual(['tlStopSharing', { vid: VID, tkn: 'new' }]);
  // `heard` got three changes: the start on the other phone, the start here and the stop, which
  // carries no share.
  expect([runningShares(VID), heard.mock.calls.map(([change]) => change.share)]).toEqual([
    [],
    [true, true, false],
  ]);

  expect(said).not.toHaveBeenCalled();
  const start = () => TimelineHelper.instance.startLiveLocationSharing(request);
  // Three ways to go without an answer: 30 s pass, the connection is lost, or nothing can be sent
  // at all. The last has to stay last, since it leaves `isOpen` off and a later start would fail
  // at once.
  const losses = [
    () => [start(), vi.advanceTimersByTime(30_000)],
    () => [start(), EE.emitEvent(WS_ONLINE_STATE, false)],
    () => {
      isOpen = false;
      TimelineHelper.instance.stopLiveLocationSharing({ vid: VID, tkn: 'new' });
    },
  ];
  for (const [i, lose] of losses.entries()) {
    lose();
    // The count grows by exactly one each time, so no loss is announced twice.
    expect(said).toHaveBeenCalledTimes(i + 1);
    expect([said.mock.lastCall?.[0], isCovered]).toEqual([getLabel('UNABLE_TO_CONNECT'), false]);
  }
  vi.useRealTimers();
});

it('has the phone catch up on each connection, and when there are more vehicles', () => {
  EE.emitEvent(WS_ONLINE_STATE, true);
  EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
  EE.emitEvent(EVENT_TYPES.FETCH_TIMELINE_SERVER, null);
  // Three events, one job: while it runs, neither the same vehicles nor a request to fetch starts
  // another.
  expect([jobs.mock.calls, TimelineHelper.instance.getTimelineJobStatus()]).toEqual([
    [[3, [VID]]],
    true,
  ]);
  EE.emitEvent(EVENT_TYPES.TIMELINE_JOB_COMPLETED);
  Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 }));
  EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
  // A new connection starts a job even though the second has not been reported complete, hence two
  // calls with 2 vehicles.
  EE.emitEvent(WS_ONLINE_STATE, false);
  EE.emitEvent(WS_ONLINE_STATE, true);
  expect(jobs.mock.calls.map(([, vehicles]) => vehicles.length)).toEqual([1, 2, 2]);

  Realm.write(() => Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 1, did: 90 }));
  EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
  // A third vehicle does not start a job while others are unfinished.
  expect(jobs).toHaveBeenCalledTimes(3);
  // The second and third jobs are both open, so two completions are emitted; by then one more job
  // has started, with all 3 vehicles.
  for (let i = 0; i < 2; i++) EE.emitEvent(EVENT_TYPES.TIMELINE_JOB_COMPLETED);
  expect(jobs.mock.calls.map(([, vehicles]) => vehicles.length)).toEqual([1, 2, 2, 3]);
});
