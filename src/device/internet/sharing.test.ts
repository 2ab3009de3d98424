/*
 * Plays the pairing of a tracker with a phone against a simulated radio and without servers: the
 * list of found devices, the search, the status check and the unpairing. A test sets the board's
 * replies in `answers` and the server's through mocks or bus events, moves the fake clock on, and
 * then looks at states, sent commands and calls. Each test gets a new tracker and a newly started
 * BluetoothNetwork.
 */
import { AppState } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Bluetooth, platform as phone } from '../../host';
import { toast } from '../../host/toast/toast';
import * as platform from '../../platform';
import { Realm } from '../../store';
import { sendJson, startWithoutServers } from '../../testing';
import { Devices } from '../../vehicles';
import { BluetoothNetwork } from '..';
import { radio, resetRadio } from '../testing';
import { nearest, withRecord } from './found';
import { PhoneSearch } from './PhoneSearch';
import { SharingStatus } from './SharingStatus';
import { type SharingTracker, selectedTracker } from './tracker';
import { freeTracker, unpair } from './unpair';

const PHONE = '02:D4:00:00:00:01';
/**
 * The async variant lets promises settle between the timers, which matters because the code awaits
 * replies as well as delays.
 */
const pass = (ms = 100) => vi.advanceTimersByTimeAsync(ms);
let tracker: SharingTracker;
/** Each test has a tracker of its own, since links outlive a test. */
let did = 400;
const markPairing = vi.fn();
const markUnpairing = vi.fn();

/** What the board says to a command, by its beginning. */
let answers: Record<string, string[]> = {};

beforeEach(() => {
  vi.useFakeTimers();
  startWithoutServers();
  resetRadio();
  radio.greeting = ['#solve 5a'];
  answers = { '#solved': ['#solve success'], '#bt_scan': ['#bt_scan=0'] };
  // The first key with which the sent text begins wins, in the order of insertion. Without a match
  // the result is undefined, which is how a test plays a silent board. `answers` is read at each
  // command, so a test may replace it midway.
  radio.answers = (text) => Object.entries(answers).find(([start]) => text.startsWith(start))?.[1];
  Object.assign(Bluetooth, {
    getAdapterName: (callback: (name: string) => void) => callback('My phone'),
    isDeviceDiscoverable: (callback: (is: boolean) => void) => callback(true),
    isBtTetheringOn: (callback: (is: boolean) => void) => callback(true),
  });
  vi.spyOn(platform, 'requestBluetoothPermission').mockResolvedValue(true);
  // Raised before the records are written, so the first test works with 401 and device, mac and
  // bike all carry the same new number.
  did++;
  Realm.write(() => {
    Realm.create('Device', {
      idx: did,
      vid: 7,
      imei: 9,
      cyp: 'k',
      mac: `02A1B2C33${did}`,
      fwv: 101,
    });
    Object.assign(Realm.objectForPrimaryKey('Bikes', 7)!, { did });
  });
  BluetoothNetwork.startInstance();
  Object.assign(Devices.instance, { markPairing, markUnpairing });
  // The reset drops counted calls and queued replies of the test before; afterwards the server
  // agrees unless a test says otherwise.
  markPairing.mockReset().mockResolvedValue({ ok: true });
  markUnpairing.mockReset().mockResolvedValue({ ok: true });
  tracker = selectedTracker()!;
});
afterEach(() => {
  // Comes before the real timers return, so that whatever it clears is cleared on the clock that
  // made it.
  BluetoothNetwork.instance.deinit();
  vi.useRealTimers();
});

it('lists this phone first, and each device once', () => {
  const records = [
    { addr: ['a'], name: ['Tea_stall'], rssi: ['-80'] },
    { addr: ['b'], rssi: ['-20'] },
    { addr: ['c'], name: ['My_phone'], rssi: ['-50'] },
    { addr: ['a'], name: ['Tea_stall'], rssi: ['-40'] },
    { name: ['Nobody'] },
  ];
  // The first "a" and the nameless "b" are appended, then "c" moves to the front because
  // "My_phone" reads as "My phone". The second "a" replaces the first in its place, and the record
  // without an address is dropped.
  const list = records.reduce(
    (found, record) => withRecord(found, record as never, 'My phone'),
    [] as ReturnType<typeof withRecord>,
  );
  expect(list.map(({ address, name }) => [address, name])).toEqual([
    ['c', 'My phone'],
    ['a', 'Tea stall'],
    ['b', undefined],
  ]);
  // "b" has the strongest signal with -20 but no name, so it doesn't count; of the others -40
  // beats -50.
  expect(nearest(list)?.address).toBe('a');
});

describe('the search for this phone', () => {
  const onPaired = vi.fn();
  const begin = async () => {
    onPaired.mockClear();
    const search = new PhoneSearch(tracker, { onPaired, askAbout: vi.fn() });
    const stop = search.start();
    await pass();
    return { search, stop };
  };
  const pairings = () => radio.sent.filter((text) => text.startsWith('#pan_conn')).length;

  it('pairs with one device at a time, and a few times when the server refuses', async () => {
    answers['#pan_conn'] = ['#pan_conn event=CONNECTING', '#pan_conn event=CONNECTED'];
    markPairing.mockResolvedValueOnce({ ok: false, text: 'No.' });
    const { search } = await begin();
    search.pair(PHONE);
    // Comes while the first pairing is still open and must have no effect: both expected calls
    // carry PHONE. The second of them is the new try after the refusal.
    search.pair('02:D4:00:00:00:02');
    await pass(5000);
    expect(markPairing.mock.calls).toEqual([
      ['My phone', PHONE, did],
      ['My phone', PHONE, did],
    ]);
    expect(onPaired).toHaveBeenCalledOnce();

    markPairing.mockResolvedValue({ ok: false, text: 'Never.' });
    search.pair(PHONE);
    await pass(5000);
    // The mock isn't cleared in between, so the two calls from above and three refused tries make
    // five. Then the server's text appears as a toast and no pairing is open any more.
    expect([markPairing.mock.calls.length, toast.get()]).toEqual([5, 'Never.']);
    expect(search.state.get().pairing).toBeUndefined();
  });

  it('ends with the page, and with the refusal of the board', async () => {
    answers['#pan_conn'] = ['#pan_conn event=DISCONNECTED'];
    const { search, stop } = await begin();
    search.pair(PHONE);
    await pass(1000);
    // When the board itself reports a disconnection, the server is not told of a pairing at all.
    expect([search.state.get().pairing, markPairing.mock.calls.length]).toEqual([undefined, 0]);

    answers['#pan_conn'] = ['#pan_conn event=CONNECTED'];
    markPairing.mockResolvedValue({ ok: false, text: 'No.' });
    search.pair(PHONE);
    await pass(1000);
    stop();
    // The server keeps refusing, so a try that outlived stop() would raise this count within the
    // following minute.
    const before = pairings();
    await pass(60_000);
    expect([pairings(), onPaired.mock.calls.length]).toEqual([before, 0]);
  });
});

describe('on an iPhone, whose devices cannot be listed,', () => {
  // The flag sits on an object shared by the whole file, so it has to be set back for the tests
  // that follow.
  beforeEach(() => Object.assign(phone, { isAndroid: false }));
  afterEach(() => Object.assign(phone, { isAndroid: true }));

  // The last column holds the address that goes to markPairing and the one that goes to askAbout;
  // just one of them is set. PHONE has the stronger signal in both rows, -40 against -80, so the
  // name alone makes the difference.
  it.each([
    ['the phone itself is paired at once', 'My_phone', [PHONE, undefined]],
    ['another one only when the user says so', 'iPhone_of_Tara', [undefined, PHONE]],
  ])('%s', async (_name, name, expected) => {
    const found = [
      '#bt_scan addr=02:D4:00:00:00:02 name=Earphones rssi=-80',
      `#bt_scan addr=${PHONE} name=${name} rssi=-40`,
      '#bt_scan done',
    ];
    // "#bt_scan 1" must stand before the general "#bt_scan" of the setup, since the first matching
    // key wins; that is why the old answers are spread last.
    answers = { '#bt_scan 1': found, '#pan_conn': ['#pan_conn event=CONNECTED'], ...answers };
    // The spy gets hold of the listener that the search registers, so the test can call it with
    // "background" itself. Until then nothing may have been sent.
    const listen = vi.spyOn(AppState, 'addEventListener');
    const askAbout = vi.fn();
    const stop = new PhoneSearch(tracker, { onPaired: vi.fn(), askAbout }).start();
    await pass();
    expect(radio.sent).toEqual([]);
    listen.mock.calls.at(-1)![1]('background');
    await pass(5000);
    expect([markPairing.mock.calls[0]?.[1], askAbout.mock.calls[0]?.[0].address]).toEqual(expected);
    stop();
  });
});

describe('the status', () => {
  const asked = () => sendJson.mock.calls.filter(([action]) => action === 'sendDevCmd').length;
  const start = (isFresh = false) => {
    const status = new SharingStatus(tracker);
    const stop = status.start(isFresh);
    return { status, stop };
  };

  // Two things are needed for true: pan0 among the default ways, and UP among its flags. The third
  // row lacks the first, the fourth the second, and an empty reply has neither.
  it.each([
    ['default=pan0 pan0=UP', true],
    ['default=wwan0,pan0 pan0=BROADCAST,UP', true],
    ['default=wwan0 pan0=UP', false],
    ['default=pan0 pan0=DOWN', false],
    ['', false],
  ])('of a tracker that says "%s"', async (line, isActive) => {
    const { status, stop } = start();
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_SUBSCRIBE, {});
    // A repeated confirmation of the subscription must not lead to a second question, hence the
    // count of 1 below.
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_SUBSCRIBE, {});
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_STATUS, { status: 200 });
    // A reply to another command is passed over, and the 200 before it only says that the tracker
    // was reached, so the status is still loading.
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_RESPONSE, '#ping pong');
    await pass();
    expect([asked(), status.state.get().isLoading]).toEqual([1, true]);
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_RESPONSE, `#net_info ${line}`);
    await pass();
    expect(status.state.get()).toMatchObject({ isLoading: false, isActive, isOnline: true });
    stop();
  });

  it('is known after ten seconds in any case, and can be asked for anew', async () => {
    const { status, stop } = start();
    // No subscription is confirmed here, so no question goes out and no lock timer exists. The
    // patience of 10,000 ms runs out, and conclude() itself has to unlock the button.
    await pass(10_100);
    expect(status.state.get()).toMatchObject({
      isLoading: false,
      isActive: false,
      isLocked: false,
    });
    status.ask();
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_STATUS, { status: 404 });
    // The 404 ends the question at once, but the lock runs for 8 * 1200 = 9600 ms from asking:
    // still shut after 9000, open after 10,000.
    await pass(9000);
    expect(status.state.get()).toMatchObject({ isAsking: false, isOnline: false, isLocked: true });
    await pass(1000);
    expect(status.state.get().isLocked).toBe(false);

    // What was known of the tracker before says nothing about a question that nobody answers.
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_STATUS, { status: 200 });
    status.ask();
    await pass(10_100);
    expect(status.state.get()).toMatchObject({ isAsking: false, isOnline: false });
    stop();
  });

  it('is heard again after the connection was lost, as long as somebody wants it', () => {
    const subscribed = () => sendJson.mock.calls.filter(([action]) => action === 'subtoDevCmd');
    const { stop } = start();
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, false);
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
    stop();
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
    // One subscription comes from the start and one from the return of the connection; the return
    // after stop() adds none.
    expect(subscribed()).toEqual([
      ['subtoDevCmd', { did }],
      ['subtoDevCmd', { did }],
    ]);
  });

  it('is asked for twice after a pairing', async () => {
    const { stop } = start(true);
    EE.emitEvent(EVENT_TYPES.OTA_COMMAND_SUBSCRIBE, {});
    // The first question follows the confirmation, the second comes 5000 ms after the start. The
    // 20 seconds after stop() show that no more are sent.
    await pass(6000);
    stop();
    await pass(20_000);
    expect(asked()).toBe(2);
  });
});

describe('the end of a pairing', () => {
  const dropped = () => radio.sent.includes('#pan_disc 1');
  // The work is started but not awaited before the clock moves: its delays run on fake timers, so
  // awaiting it first would hang. The result lists the outcome, whether the board was told to
  // disconnect, and how often the server was told.
  const end = async (work: typeof unpair) => {
    const outcome = work(tracker);
    await pass(30_000);
    return [await outcome, dropped(), markUnpairing.mock.calls.length];
  };

  // The server is told only once the board has let go of the phone or reports none; a board that
  // keeps it or stays silent leaves the count at 0. A refusal by the server makes the outcome
  // false even though the board is free.
  it.each([
    ['the board knows the phone', ['#pan_info bd_addr=02'], ['#pan_disc=1'], true, [true, true, 1]],
    ['the board has forgotten it', ['#pan_info state=IDLE'], [], true, [true, false, 1]],
    ['the board keeps it', ['#pan_info bd_addr=02'], [], true, [false, true, 0]],
    ['the board is silent', [], [], true, [false, false, 0]],
    ['the server refuses', ['#pan_info state=IDLE'], [], false, [false, false, 1]],
  ])('when %s', async (_name, info, disc, ok, expected) => {
    Object.assign(answers, { '#pan_info': info, '#pan_disc': disc });
    markUnpairing.mockResolvedValue({ ok, text: 'No.' });
    expect(await end(unpair)).toEqual(expected);
  });

  it.each([
    ['a silent board', [], [true, false, 0]],
    ['another phone', ['#pan_info bd_addr=02'], [true, true, 1]],
  ])('makes room for a new one despite %s', async (_name, info, expected) => {
    Object.assign(answers, { '#pan_info': info, '#pan_disc': ['#pan_disc=1'] });
    markUnpairing.mockResolvedValue({ ok: false, text: 'No.' });
    // Unlike unpair, freeTracker succeeds with a silent board, without telling the server, and
    // also when the server refuses.
    expect(await end(freeTracker)).toEqual(expected);
  });
});
