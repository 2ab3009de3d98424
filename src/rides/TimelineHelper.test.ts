/*
 * Drives the timeline helper with events while the phone's calls are mocked, so that a test
 * decides when the phone answers. The emitter and sockets are provided before the managers start,
 * and the mocks' calls are cleared for each test. What counts is the order: one piece of work at a
 * time, with the rest waiting for the event that frees the phone.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../base/bus';
import {
  EE,
  type MainSocket,
  type ModalController,
  provide,
  type SharingSocket,
} from '../base/services';
import { NativeBL } from '../host';
import { Fabric } from '../log';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { startWithVehicle } from '../store/testing';
import { Common } from '../users';
import { DailyRide, TimelineHelper } from '.';

const { WS_ONLINE_STATE, TIMELINE_JOB_COMPLETED, TL_SHARING_LOC_PROCESSED } = EVENT_TYPES;
const { PERFORM_MIGRATION } = REALM_KEY_VALUE_KEYS;

const jobs = vi.spyOn(NativeBL, 'startTimelineJob').mockImplementation(() => {});
/** What the phone is asked to fetch of shares, each with what ends it. */
let wanted: [tkn: string, answer: (isReady: boolean) => void][];
let processed: number;
const open = vi.fn();

beforeEach(() => {
  startWithVehicle();
  [wanted, processed] = [[], 0];
  // This number comes back as the first argument of startTimelineJob.
  const ws = { _socketId: 3 } as unknown as WebSocket;
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    WS: { ws } as MainSocket,
    WS_S: { ws } as SharingSocket,
    MC: { open, close() {} } as unknown as ModalController,
  });
  // The four skipped arguments are the socket number, the vehicle and the two times; a test ends
  // the fetch by calling the answer kept here.
  vi.spyOn(NativeBL, 'getSharingLocationData').mockImplementation((...[, , , , tkn, answer]) =>
    wanted.push([tkn, answer]),
  );
  vi.spyOn(NativeBL, 'startMigration').mockImplementation((_forced, done) => done());
  vi.clearAllMocks();
  Common.startInstance();
  TimelineHelper.startInstance();
  EE.addEventListener(TL_SHARING_LOC_PROCESSED, () => processed++);
});

/**
 * The helper announces an end by a zero timeout; one set before this call has run once the promise
 * resolves.
 */
const tick = () => new Promise((resolve) => setTimeout(resolve, 0));
/**
 * Vehicle 9 is not the user's, so the phone has to be asked; for vehicle 7 the answer is true at
 * once.
 */
const share = (tkn: string) => ({ tkn, vid: 9, tsFr: 1, tsTo: 2 });

it('lets whoever waits for a shared day hear the end, whatever the phone does meanwhile', async () => {
  const told: unknown[] = [];
  const fetch = (tkn: string) =>
    TimelineHelper.instance.fetchSharingLocationData(share(tkn), (isReady) =>
      told.push([tkn, isReady]),
    );
  fetch('first');
  wanted[0]![1](true);
  // A caller with a callback hears the end through it, so no event is sent.
  expect([told, processed]).toEqual([[['first', true]], 0]);

  EE.emitEvent(WS_ONLINE_STATE, true, 'test');
  fetch('second');
  fetch('third');
  expect(wanted).toHaveLength(1);
  EE.emitEvent(TIMELINE_JOB_COMPLETED);
  // Only one waiting share is fetched at a time; the third stays queued until the second is
  // answered.
  expect(wanted.map(([tkn]) => tkn)).toEqual(['first', 'second']);
  // The phone works on no vehicle as long as it fetches what others share.
  EE.emitEvent(EVENT_TYPES.FETCH_TIMELINE_SERVER, { vid: 7 });
  expect(jobs).toHaveBeenCalledTimes(1);
  wanted[1]![1](true);
  wanted[2]![1](false);
  await tick();
  // This event stems from the second share, fetched from the queue without its callback. The false
  // answer for the third sends none.
  expect(processed).toBe(1);
  EE.emitEvent(TL_SHARING_LOC_PROCESSED);
  // One job came from going online, the other from the wish that had to wait; once started, that
  // wish is spent.
  expect(jobs).toHaveBeenCalledTimes(2);
  expect(told.slice(1)).toEqual([
    ['second', false],
    ['third', false],
  ]);

  provide({ WS_S: {} as SharingSocket });
  EE.emitEvent(TIMELINE_JOB_COMPLETED);
  fetch('fourth');
  await tick();
  // The three events are the second share's, the one emitted by hand and the fourth's, which fails
  // at once for want of a socket.
  expect([told.at(-1), processed]).toEqual([['fourth', false], 3]);
});

it('has the days of an own vehicle at once, also without a network', () => {
  provide({ WS_S: {} as SharingSocket });
  const answer = vi.fn();
  TimelineHelper.instance.fetchSharingLocationData({ ...share('own'), vid: 7 }, answer);
  expect(answer).toHaveBeenCalledExactlyOnceWith(true);
});

it('brings older data into shape once, before anything is added to it', () => {
  const ends: (() => void)[] = [];
  const migrate = vi.spyOn(NativeBL, 'startMigration').mockImplementation((_forced, done) => {
    ends.push(done);
  });
  // Vehicle 8 joins the list while 7 is being handled, so only 7 may be struck off at the end.
  vi.spyOn(NativeBL, 'migrateToFixPrimaryKey').mockImplementation((_list, done) => {
    // Another vehicle has changed meanwhile.
    Realm.setKeyValue(PERFORM_MIGRATION, [{ vid: 7 }, { vid: 8 }]);
    done();
  });
  Realm.setKeyValue(PERFORM_MIGRATION, [{ vid: 7 }]);
  EE.emitEvent(WS_ONLINE_STATE, true, 'test');
  EE.emitEvent(EVENT_TYPES.TL_MIGRATION_PROGRESS_DATA, { percent: 40 });
  EE.emitEvent(WS_ONLINE_STATE, true, 'test');
  // The second connection starts no second migration, and no job begins before the first has
  // ended.
  expect([open.mock.calls.length, ends.length, jobs.mock.calls.length]).toEqual([2, 1, 0]);
  ends[0]!();
  expect(jobs).toHaveBeenCalledWith(3, [7]);
  expect(Realm.getValueFromKeyValue(PERFORM_MIGRATION)).toEqual([{ vid: 8 }]);

  const shown = open.mock.calls.length;
  EE.emitEvent(EVENT_TYPES.TL_MIGRATION_PROGRESS_DATA, { percent: 99 });
  EE.emitEvent(WS_ONLINE_STATE, true, 'test');
  // Progress that arrives after the end must not open the dialog again.
  expect([migrate.mock.calls.length, open.mock.calls.length - shown]).toEqual([1, 0]);
});

it('tells how far a vehicle’s past has come, and catches up once the days are worked out', () => {
  const { timelineStatus } = TimelineHelper.instance;
  const progress = (status: { denominator?: number; numerator?: number }) => {
    EE.emitEvent(EVENT_TYPES.VEH_TL_STATUS, { vid: 7, ...status });
    return timelineStatus[7]?.progress;
  };
  expect([{ numerator: 1 }, { denominator: 8 }].map(progress)).toEqual([undefined, 0]);
  // The numerator is what is left of 8: 2 gives 6 / 8 = 75, 0 is held at 99 instead of 100, and 9
  // is held at 0 instead of going negative.
  expect([2, 0, 9].map((numerator) => progress({ numerator }))).toEqual([75, 99, 0]);

  const isBusy = vi.fn(() => true);
  DailyRide.instance = { generatingDailyRides: isBusy } as unknown as DailyRide;
  EE.emitEvent(WS_ONLINE_STATE, true, 'test');
  expect(jobs).not.toHaveBeenCalled();
  // This must come before the event, because the job asks again whether days are being worked out
  // and would otherwise be put off once more.
  isBusy.mockReturnValue(false);
  EE.emitEvent(EVENT_TYPES.DAILY_RIDE_DONE);
  expect(jobs).toHaveBeenCalledTimes(1);
});
