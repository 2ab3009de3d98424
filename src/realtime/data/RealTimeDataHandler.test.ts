/*
 * Drives the handler from outside, as the app does: messages go in through the event emitter, and
 * its maps, its emitted records, the store and its subscriptions are looked at afterwards. The
 * phone's history and past rides are fakes that answer with whatever the test has put into two
 * variables. Time is faked too, so silence, midnight and wrong clocks can be played through at
 * once. Every test starts with one vehicle that has a tracker and with a handler that has settled.
 */
import { AppState } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type VehiclePing } from '../../base/bus';
import { EE, type MainSocket, provide } from '../../base/services';
import { NativeBL, type RideHistory, type TimelineEntry } from '../../host';
import { Fabric } from '../../log';
import { TimelineHelper } from '../../rides';
import { Fuel, Stats } from '../../stats';
import { Realm, type Values } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { Common } from '../../users';
import { RealTimeDataHandler } from './RealTimeDataHandler';

const { RT_RIDE_DETAILS, COMPUTED_REALTIME_DATA, DAILY_RIDE_DONE, REFRESH_BIKES } = EVENT_TYPES;
const { SHARING_STATUS_CHANGED, LIVE_SHARE_DETAILS, UN_MAP_FROM_APP } = EVENT_TYPES;

const OWN = 7;
const OTHERS = 99;
/**
 * Nine in the morning, local time, leaves room before midnight, when the figures start anew.
 */
const MORNING = new Date(2026, 5, 10, 9).getTime();
/** So many degrees of latitude are a kilometre. */
const KM = 1000 / ((Math.PI / 180) * 6_371_000);

let rdh: RealTimeDataHandler;
/**
 * The contents of the subscription messages, in the order they were sent.
 */
let sent: unknown[];
/** Vehicles whose records were emitted since the last look. */
let emitted: (number | undefined)[];
/**
 * By vehicle. A missing entry means the phone has no answer; null is an answer and means there was
 * no ride.
 */
let days: Record<string, RideHistory | null>;
/**
 * Null stands for a way that nobody knows, an empty list for no rides.
 */
let pastRides: Partial<TimelineEntry>[] | null;

const seconds = () => Math.floor(Date.now() / 1000);

/**
 * The speed of 36 km/h is 10 metres a second, which fits drive() with its 100 metres every ten
 * seconds.
 */
const ping = (more: Partial<VehiclePing> = {}): VehiclePing => ({
  vid: OWN,
  ts: seconds(),
  lat: 26,
  lng: 75,
  spd: 36,
  ang: 10,
  ignition: true,
  ...more,
});
const receive = (more?: Partial<VehiclePing>) => EE.emitEvent(RT_RIDE_DETAILS, ping(more));
/**
 * Looks the record up anew each time, since the handler may have put another in its place.
 */
const ride = () => rdh.computedDataMap[OWN]!.ride;

/** Drives so many kilometres north, with a message every ten seconds. */
function drive(km: number): void {
  // Starts where the vehicle was last seen. Each position is reckoned from that start and not from
  // the one before, so rounding errors do not add up.
  const { lat = 26 } = rdh.lastSeenMap[OWN] ?? {};
  for (let i = 1; i <= km * 10; i++) {
    // The clock moves before the message goes out, so each has a later time than the last.
    vi.advanceTimersByTime(10_000);
    receive({ lat: lat! + (i / 10) * KM });
  }
}

/** The phone has recorded the day. */
async function readHistory(): Promise<void> {
  // The event makes the handler ask the phone; advancing by zero lets waiting promises finish
  // before the test looks.
  EE.emitEvent(DAILY_RIDE_DONE);
  await vi.advanceTimersByTimeAsync(0);
}

const recorded = (more: Partial<RideHistory> = {}): RideHistory => ({
  vid: OWN,
  sdt: seconds() - 5000,
  rideStartTs: seconds() - 5000,
  dst: 12_000,
  dur: 1500,
  tps: 71,
  mang: 4,
  ignOndst: 12_000,
  ...more,
});

/**
 * The last argument makes it an update: fields that are not given keep their values.
 */
const changeVehicle = (vehicle: Partial<Values<'Bikes'>>) =>
  Realm.write(() => Realm.create('Bikes', { idx: OWN, ...vehicle }, true));

/** Lets the phone answer, and forgets what was told until then. */
async function settle(): Promise<void> {
  await vi.advanceTimersByTimeAsync(0);
  emitted = [];
}

// The clock is faked before anything reads it, and the services are provided before the instances
// start. The listener for emitted records comes after init, and settle() then empties the list, so
// a test sees only what it has caused itself.
beforeEach(async () => {
  vi.useFakeTimers({ now: MORNING });
  startWithVehicle();
  sent = [];
  emitted = [];
  days = {};
  pastRides = [];
  // Only subscriptions are kept and reported as sent; any other action returns false.
  const sendJson = (action: string, data: unknown) => action === 'subVeh' && !!sent.push(data);
  const WS = { sendJson } as unknown as MainSocket;
  provide({ EE: new EventEmitter(), CL: new Fabric(), WS, WS_ONLINE: true });
  // The variable is read at the time of the call, so a test can change the answer between two
  // readings.
  vi.spyOn(NativeBL, 'fetchRideHistory').mockImplementation((_, __, answer) => answer(days));
  vi.spyOn(NativeBL, 'fetchTimelineData').mockImplementation((_, __, ___, answer) =>
    answer(pastRides as TimelineEntry[] | null),
  );
  Common.startInstance();
  Stats.startInstance();
  Fuel.startInstance();
  rdh = new RealTimeDataHandler();
  provide({ RDH: rdh });
  rdh.init();
  EE.addEventListener(COMPUTED_REALTIME_DATA, ({ vid }) => emitted.push(vid));
  await settle();
});
afterEach(() => {
  rdh.deinit();
  vi.useRealTimers();
});

// Coming online sends the same list again. The new vehicle makes a longer list, which goes out
// once although the refresh is told twice.
it('follows the vehicles with a tracker, also after a loss and when there are more of them', () => {
  expect(sent).toEqual([{ veh: [OWN] }]);
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 }));
  EE.emitEvent(REFRESH_BIKES);
  EE.emitEvent(REFRESH_BIKES, true);
  expect(sent.slice(1)).toEqual([{ veh: [OWN] }, { veh: [OWN, 8] }]);
});

describe('today’s figures', () => {
  // The first message only marks the start. Then 20 messages, ten seconds apart, make 2000 metres
  // in 200 seconds, which is 36 km/h.
  it('add up the ride from its second message on', () => {
    receive();
    expect(ride()).toMatchObject({ dst: 0, dur: 0, sdt: seconds(), rideStartTs: seconds() });
    drive(2);
    expect(ride().dst).toBeCloseTo(2000, 0);
    expect(ride()).toMatchObject({ dur: 200, tps: 36, mang: 10 });
    expect(ride().avs).toBeCloseTo(36, 1);
  });

  // Speed is cut to 250 and angle to 45, in the latest message as well as in the day's maxima.
  it('take impossible readings for the most that is possible', () => {
    receive();
    receive({ spd: 300, ang: 60 });
    expect(ride()).toMatchObject({ tps: 250, mang: 45, latestEvt: { spd: 250, ang: 45 } });
  });

  // The message in the middle adds its time but no way. The kilometre is measured between the
  // positions on either side of it.
  it('do not lose the way to a message without a position', () => {
    receive();
    vi.advanceTimersByTime(10_000);
    receive({ lat: null, lng: null });
    vi.advanceTimersByTime(10_000);
    receive({ lat: 26 + KM });
    expect(ride().dst).toBeCloseTo(1000, 0);
    expect(ride().dur).toBe(20);
  });

  it('do not take the straight line to what a sleeping phone has missed, but have it asked for', () => {
    TimelineHelper.startInstance();
    const ask = vi.spyOn(TimelineHelper.instance, 'startTimelineJob');
    receive();
    // This moves the clock without firing timers, as when the phone sleeps. The degree of latitude
    // covered meanwhile is about 111 kilometres and must not count.
    vi.setSystemTime(Date.now() + 7_200_000);
    receive({ lat: 27 });
    expect(ride()).toMatchObject({ dst: 0, dur: 0 });
    drive(1);
    expect(ride().dst).toBeCloseTo(1000, 0);
    expect(ask).toHaveBeenCalledOnce();
  });

  // All 60 messages arrive at the same moment. Their own times count, not their arrival, so the
  // ride gets its 600 seconds.
  it('hold the way that a tracker reports after ten minutes without a network', () => {
    receive();
    const start = seconds();
    vi.advanceTimersByTime(600_000);
    for (let i = 1; i <= 60; i++) receive({ ts: start + 10 * i, lat: 26 + (i / 10) * KM });
    expect(ride().dst).toBeCloseTo(6000, 0);
    expect(ride().dur).toBe(600);
  });

  // The history replaces the kilometre already driven, so a second reading adds nothing. The
  // greatest angle stays 10, because the recorded 4 is smaller.
  it('are what the history says, however often it is read, and go on from there', async () => {
    receive();
    drive(1);
    days[OWN] = recorded();
    await readHistory();
    await readHistory();
    expect(ride()).toMatchObject({ dst: 12_000, dur: 1500, tps: 71, mang: 10 });
    expect(rdh.isHistoryFetchedMap[OWN]).toBe(true);
    drive(1);
    expect(ride().dst).toBeCloseTo(13_000, 0);
  });

  it('do not go back when the history, the fuel and the odometer take a while to come', async () => {
    const fdt = Date.now() - 86_400_000;
    const fill = { idx: 1, vid: OWN, uid: 1, fcost: 1, frate: 1, created: 1, fdt };
    changeVehicle({ mlg: 50 });
    Realm.write(() => Realm.create('FuelLogs', { ...fill, odo: 1000, fvol: 7 }));
    // Answers are held back here, so the vehicle can drive on between question and answer.
    const answers: (() => void)[] = [];
    vi.spyOn(NativeBL, 'fetchRideHistory').mockImplementation((_, __, answer) => {
      answers.push(() => answer({ [OWN]: recorded() }));
    });
    vi.spyOn(NativeBL, 'fetchTimelineData').mockImplementation((_, __, ___, answer) => {
      answers.push(() => answer([{ dst: 100_000 }] as TimelineEntry[]));
    });
    // The queue is emptied before the answers are given; questions that these raise wait for the
    // next call.
    const answer = async () => {
      for (const tell of answers.splice(0)) tell();
      await vi.advanceTimersByTimeAsync(0);
    };
    receive();
    EE.emitEvent(DAILY_RIDE_DONE);
    drive(1);
    await answer();
    // The kilometre driven while the question was open is added to the recorded 12, and its 100
    // seconds to the 1500.
    expect(ride().dst).toBeCloseTo(13_000, 0);
    expect(ride().dur).toBe(1600);
    drive(1);
    await answer();
    // 1000 at the fill-up, 100 from the past rides and 1 driven while waiting. At 50 kilometres a
    // litre, 101 kilometres use 2.02 of the 7 litres.
    expect(rdh.computedDataMap[OWN]!.odoDst).toBeCloseTo(1101, 2);
    expect(rdh.computedDataMap[OWN]!.fuel.remFuel).toBeCloseTo(7 - 101 / 50, 3);
  });

  it('do not go back to an old history while the servers can’t be asked', async () => {
    receive();
    drive(2);
    await readHistory();
    expect(rdh.isHistoryFetchedMap[OWN]).toBe(false);
    // A history that is behind still counts as fetched, but its 1000 metres do not replace the
    // 2000 already added up.
    days[OWN] = recorded({ dst: 1000, isBehind: true });
    await readHistory();
    expect(rdh.isHistoryFetchedMap[OWN]).toBe(true);
    expect(ride().dst).toBeCloseTo(2000, 0);
    // Still marked as behind, yet taken, because it now reaches further than the handler's own
    // count.
    days[OWN] = { ...days[OWN], dst: 9000 };
    await readHistory();
    expect(ride().dst).toBe(9000);
  });

  // The last message is dated 10 seconds after the start, when 30 have already been counted. It
  // brings the missing position, and so the way, but adds no time and does not become the latest.
  it('lose no time to a position that comes late', () => {
    receive();
    vi.advanceTimersByTime(30_000);
    receive({ lat: null, lng: null });
    receive({ ts: seconds() - 20, lat: 26 + KM });
    expect(ride()).toMatchObject({ dur: 30, latestEvt: { ts: seconds() } });
    expect(ride().dst).toBeCloseTo(1000);
  });

  // With a connection the new day counts as known after midnight; without one it has to wait.
  it('are not known when midnight passes without a connection', async () => {
    days[OWN] = null;
    await readHistory();
    const passMidnight = () => vi.advanceTimersByTimeAsync(24 * 3_600_000);
    await passMidnight();
    expect(rdh.isHistoryFetchedMap[OWN]).toBe(true);
    provide({ WS_ONLINE: false });
    await passMidnight();
    expect(rdh.isHistoryFetchedMap[OWN]).toBe(false);
  });

  // Nothing is received and no event is sent while the clock is put right. The handler has to
  // notice by itself within a minute and read the history again.
  it.each([
    ['a day ahead', 24 * 3600, 12_000],
    ['ten minutes behind', -600, 12_000],
  ])('are whole again once a clock that was %s is right', async (_case, wrong, metres) => {
    const right = Date.now();
    vi.setSystemTime(right + wrong * 1000);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(ride().dst).toBe(0);
    days[OWN] = recorded({ dst: metres });
    vi.setSystemTime(right + 60_000);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(ride().dst).toBe(metres);
    receive();
    drive(1);
    expect(ride().dst).toBeCloseTo(metres + 1000, 0);
  });

  it('start anew at midnight, also for a vehicle that says nothing', () => {
    receive();
    drive(1);
    // Ten seconds before midnight. The 15 that follow lead into the new day, whose figures are
    // zero while the last position stays.
    vi.advanceTimersByTime(new Date(2026, 5, 10, 23, 59, 50).getTime() - Date.now());
    receive({ lat: 27 });
    emitted = [];
    vi.advanceTimersByTime(15_000);
    expect(ride()).toMatchObject({ dst: 0, dur: 0, tps: 0, sdt: 0, latestEvt: { lat: 27 } });
    expect(emitted).toContain(OWN);
    // Five seconds after midnight, a message dated 30 seconds back belongs to yesterday and must
    // not start today's ride.
    receive({ ts: seconds() - 30 });
    expect(ride().sdt).toBe(0);
  });
});

describe('a message', () => {
  // Before the share, the message leaves no trace. Afterwards the second one is a second older: it
  // is still emitted, but the position stays at 28.
  it('of somebody else’s vehicle counts only while that is shared with the user', () => {
    receive({ vid: OTHERS });
    expect([emitted, rdh.lastSeenMap[OTHERS]]).toEqual([[], undefined]);
    const share = { tkn: 't', vid: OTHERS, uid: 2, live: true, ts: seconds(), status: 1 };
    Realm.write(() => Realm.create('TlLocationShare', share));
    EE.emitEvent(SHARING_STATUS_CHANGED);
    EE.emitEvent(LIVE_SHARE_DETAILS, ping({ vid: OTHERS, lat: 28 }));
    EE.emitEvent(LIVE_SHARE_DETAILS, ping({ vid: OTHERS, ts: seconds() - 1 }));
    expect([rdh.lastSeenMap[OTHERS]?.lat, emitted]).toEqual([28, [OTHERS, OTHERS]]);
    expect(Realm.objectForPrimaryKey('LastSeen', OTHERS)?.lat).toBe(28);
  });

  // Zero for both coordinates counts as no position. The ten seconds still do.
  it('without a fix moves no vehicle into the ocean', () => {
    receive();
    vi.advanceTimersByTime(10_000);
    receive({ lat: 0, lng: 0 });
    expect([rdh.lastSeenMap[OWN]?.lat, ride().dst, ride().dur]).toEqual([26, 0, 10]);
  });

  // Adding 999 times the seconds gives 1000 times the seconds, the same moment in milliseconds.
  it.each([
    ['three days ahead', 3 * 86_400],
    ['in milliseconds', 999 * seconds()],
  ])('that is dated %s keeps out none that follow, nor after a restart', (_case, ahead) => {
    // Init runs again under the spy, so the handler for leaving the app can be caught. Calling it
    // with 'background' below stores the positions.
    const leave = vi.spyOn(AppState, 'addEventListener');
    rdh.init();
    const ts = seconds() + ahead;
    receive({ ts });
    leave.mock.lastCall![1]('background');
    vi.advanceTimersByTime(10_000);
    receive({ lat: 27 });
    expect(rdh.lastSeenMap[OWN]).toMatchObject({ lat: 27, ts: seconds() });
    expect(ride()).toMatchObject({ dst: 0, latestEvt: { ts: seconds() } });

    // The restarted handler reads the wrong date back from the store. Even so, a message five
    // seconds old must get past it.
    const restarted = new RealTimeDataHandler();
    restarted.init();
    expect(restarted.lastSeenMap[OWN]?.ts).toBe(ts);
    restarted.onLastSeenWS([ping({ lat: 28, ts: seconds() - 5 })]);
    expect(restarted.lastSeenMap[OWN]?.lat).toBe(28);
    restarted.deinit();
  });

  // The clock stands still here, so the third message has the same second as the first. Equal
  // times are accepted; only older ones are held back.
  it('that is older than the last one moves nothing back', () => {
    receive({ lat: 27 });
    receive({ lat: 20, ts: seconds() - 1 });
    expect(rdh.lastSeenMap[OWN]?.lat).toBe(27);
    receive({ lat: 28 });
    expect(rdh.lastSeenMap[OWN]?.lat).toBe(28);
  });
});

// With the ignition off, 5 km/h is not yet under way and 6 is. The message after 40 seconds starts
// the minute of silence anew, so the end comes at 100 seconds and is emitted without any message.
it('tells when a vehicle is under way, and that it no longer is when it falls silent', () => {
  const isUnderWay = () => rdh.isRideOngoingMap[OWN];
  receive({ ignition: false, spd: 5 });
  expect(isUnderWay()).toBe(false);
  receive({ ignition: false, spd: 6 });
  expect(isUnderWay()).toBe(true);
  vi.advanceTimersByTime(40_000);
  receive();
  vi.advanceTimersByTime(59_000);
  expect(isUnderWay()).toBe(true);
  emitted = [];
  vi.advanceTimersByTime(1000);
  expect([isUnderWay(), emitted]).toEqual([false, [OWN]]);
});

// What comes after a loss is 90 seconds old and loses to the position already known. The newer one
// is emitted once and stored without waiting for the app to leave the screen.
it('catches up after a loss without a jump into the past', () => {
  receive({ lat: 27 });
  rdh.onLastSeenWS([ping({ lat: 20, ts: seconds() - 90 })], [ping({ ts: seconds() - 90 })]);
  expect(rdh.lastSeenMap[OWN]?.lat).toBe(27);
  vi.advanceTimersByTime(90_000);
  emitted = [];
  rdh.onLastSeenWS([ping({ lat: 28 })]);
  expect([rdh.lastSeenMap[OWN]?.lat, emitted]).toEqual([28, [OWN]]);
  expect(Realm.objectForPrimaryKey('LastSeen', OWN)?.lat).toBe(28);
});

it('knows the last positions after a restart', () => {
  const leave = vi.spyOn(AppState, 'addEventListener');
  rdh.init();
  receive({ lat: 27, hepe: null });
  leave.mock.lastCall![1]('background');
  const restarted = new RealTimeDataHandler();
  restarted.init();
  expect(restarted.lastSeenMap[OWN]).toMatchObject({ lat: 27, hepe: 0 });
  // Nobody tells of it any more: it does not drive for ever.
  expect(restarted.isRideOngoingMap[OWN]).toBe(true);
  vi.advanceTimersByTime(60_000);
  expect(restarted.isRideOngoingMap[OWN]).toBe(false);
  restarted.deinit();
});

// Once the tracker is off, a late message must not bring the position back, neither in memory nor
// in the store when the app goes to the background. A new tracker makes the vehicle followed
// again, and deleting the vehicle empties both maps.
it('forgets a vehicle that is gone, or whose tracker has been taken off, and follows a new tracker', () => {
  const leave = vi.spyOn(AppState, 'addEventListener');
  rdh.init();
  receive();
  changeVehicle({ did: null });
  EE.emitEvent(UN_MAP_FROM_APP);
  receive();
  leave.mock.lastCall?.[1]('background');
  expect([rdh.lastSeenMap[OWN], Realm.objects('LastSeen').length]).toEqual([undefined, 0]);

  sent = [];
  changeVehicle({ did: 71 });
  EE.emitEvent(REFRESH_BIKES);
  receive({ lat: 27 });
  expect([sent, rdh.lastSeenMap[OWN]?.lat]).toEqual([[{ veh: [OWN] }], 27]);

  Realm.write(() => Realm.delete(Realm.objects('Bikes')));
  EE.emitEvent(REFRESH_BIKES);
  expect([rdh.computedDataMap, rdh.lastSeenMap]).toEqual([{}, {}]);
});

// The first message has nothing before it to measure from, so 20 messages make only 1900 metres.
it('hands nothing of the day on to the next user', () => {
  drive(2);
  expect(ride().dst).toBeGreaterThan(1000);
  rdh.deinit();
  rdh.init();
  expect(ride().dst).toBe(0);
});

// The first 3 litres lose 2 over the 100 kilometres to the second fill-up, and 7 more make 8. The
// past rides since then are another 100 kilometres, which leaves 6 litres, enough for 300.
it('reckons fuel and odometer from the last fill-up on', async () => {
  const fill = { vid: OWN, uid: 1, fcost: 1, frate: 1, created: 1, isValidFl: true };
  const fdt = Date.now() - 86_400_000;
  Realm.write(() => {
    Realm.create('Bikes', { idx: OWN, tcap: 12, mlg: 50 }, true);
    Realm.create('FuelLogs', { ...fill, idx: 1, fdt: fdt - 1000, odo: 900, fvol: 3 });
    Realm.create('FuelLogs', { ...fill, idx: 2, fdt, odo: 1000, fvol: 7, tfull: false });
  });
  pastRides = [{ dst: 60_000 }, { dst: 40_000 }];
  EE.emitEvent(EVENT_TYPES.FUEL_LOGS_EDITED);
  await settle();
  const { fuel, odoDst } = rdh.computedDataMap[OWN]!;
  expect(fuel).toMatchObject({ remFuelFrmLastRefuel: 8, remFuel: 6, remKms: 300 });
  expect(odoDst).toBe(1100);
  expect(Realm.objectForPrimaryKey('Bikes', OWN)?.remFuel).toBe(6);
  receive();
  drive(5);
  // The fuel object is the handler's own and changes in place, while the odometer is a number that
  // must be read again. Five more kilometres use 0.1 litres.
  expect(fuel.remFuel).toBeCloseTo(5.9, 3);
  expect(rdh.computedDataMap[OWN]!.odoDst).toBeCloseTo(1105, 2);

  // Nobody knows how far it has gone: the tank is not taken for as full as after the fill-up.
  pastRides = null;
  const restarted = new RealTimeDataHandler();
  provide({ RDH: restarted });
  restarted.init();
  await settle();
  // The new record has no fuel to tell, and the 6 litres kept in the store are not overwritten by
  // that zero.
  expect(restarted.computedDataMap[OWN]!.fuel.remFuel).toBe(0);
  expect(Realm.objectForPrimaryKey('Bikes', OWN)?.remFuel).toBe(6);
  restarted.deinit();
});

// Two watchers cause one subscription. The first to leave ends nothing, so 28 still arrives; after
// the second has left, 29 is ignored.
it('follows another vehicle that somebody looks at, while the selected one has no tracker', async () => {
  changeVehicle({ did: null });
  Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 }));
  rdh.init();
  sent = [];
  receive({ vid: 8 });
  const ends = [rdh.watch(), rdh.watch()];
  receive({ vid: 8, lat: 27 });
  ends[0]!();
  receive({ vid: 8, lat: 28 });
  expect([sent, rdh.lastSeenMap[8]?.lat]).toEqual([[{ veh: [8] }], 28]);
  ends[1]!();
  receive({ vid: 8, lat: 29 });
  expect(rdh.lastSeenMap[8]?.lat).toBe(28);
});

// The user's own reading counts without any fill-up, and no ride has followed it. Coming online
// subscribes to nothing while the selected vehicle has no tracker.
it('listens to no vehicle while the selected one has no tracker, but knows its odometer', async () => {
  const reading = { odo: 500, odots: Date.now() };
  Realm.write(() => Realm.create('Bikes', { idx: OWN, did: null, ...reading }, true));
  rdh.init();
  await settle();
  expect(rdh.computedDataMap[OWN]!.odoDst).toBe(500);
  sent = [];
  receive();
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  expect([sent, emitted]).toEqual([[], []]);
});
