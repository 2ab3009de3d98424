/*
 * Runs a LiveMap with the store, an event bus and a RealTimeDataHandler against a map that only
 * records what it is asked. A test writes rows or sends an event, then looks at the recorded calls
 * or at the selection, camera and phone of the LiveMap. Before each test the store, the services,
 * the handler and the LiveMap are set up in that order, as each needs the ones before it. The
 * marker tests run on a fake clock that begins at second 1000, the others on the real one.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, listen, type VehiclePing } from '../../base/bus';
import { EE, type MainSocket, provide, RDH, type SharingSocket } from '../../base/services';
import { EB, NativeBL } from '../../host';
import { Fabric } from '../../log';
import { TimelineHelper } from '../../rides';
import { Fuel, Stats } from '../../stats';
import { type NewRow, Realm } from '../../store';
import { CUSTOM_ALERT_TYPES, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { startWithVehicle } from '../../store/testing';
import { THEMES } from '../../ui/theme';
import { Common } from '../../users';
import { Vehicles } from '../../vehicles';
import { RealTimeDataHandler } from '../data/RealTimeDataHandler';
import { CAMERA, type MapOperations, MOVED_BY } from '../map';
import { idOf } from '../mapVehicle';
import { firstView } from './framing';
import { LiveMap } from './LiveMap';

const { RT_RIDE_DETAILS, LIVE_SHARE_DETAILS, SHARING_STATUS_CHANGED, REFRESH_BIKES } = EVENT_TYPES;

/**
 * The number of the vehicle that startWithVehicle puts into the store.
 */
const OWN = 7;
/**
 * No row in Bikes has this number, so the vehicle can come onto the map only through a share.
 */
const OTHERS = 99;

let live: LiveMap;
let subscribed: unknown[];
const alertDialog = vi.fn();
vi.spyOn(NativeBL, 'getLMStatus').mockImplementation((answer) => answer(0));
vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
vi.spyOn(NativeBL, 'fetchRideHistory').mockImplementation(() => {});
vi.spyOn(NativeBL, 'fetchTimelineData').mockImplementation(() => {});

/** Everything that was asked of the map. */
const map = new Proxy({} as Record<string, ReturnType<typeof vi.fn>>, {
  // A mock is made when an operation is first touched and kept from then on, so the LiveMap and
  // the test see the same one. Object.values(map) therefore lists just the operations touched so
  // far.
  get: (calls, name: string) => (calls[name] ??= vi.fn()),
}) as unknown as { [Name in keyof MapOperations]: ReturnType<typeof vi.fn<MapOperations[Name]>> };

/**
 * A vehicle under way at second 1000, which is also where the fake clock of the marker tests
 * begins. A test names only the fields that matter to it.
 */
const ping = (more: Partial<VehiclePing> = {}): VehiclePing => ({
  vid: OWN,
  ts: 1000,
  lat: 26,
  lng: 75,
  spd: 30,
  brg: 120,
  ignition: true,
  motion: true,
  mainPower: true,
  ...more,
});
const drives = (more?: Partial<VehiclePing>) => EE.emitEvent(RT_RIDE_DETAILS, ping(more));
/**
 * The last argument of create makes this an upsert by tkn: a second call with the same token
 * changes the row, another token adds a second share of the same vehicle. Fields that are not
 * named go back to the values below, ts to the present second.
 */
const share = (more: Partial<NewRow<'TlLocationShare'>> = {}) => {
  Realm.write(() =>
    Realm.create(
      'TlLocationShare',
      {
        tkn: 'token',
        vid: OTHERS,
        uid: 2,
        live: true,
        status: 1,
        ts: Date.now() / 1000,
        vtyp: 2,
        fn: 'Meera',
        sBikeMo: 'Kesar',
        ...more,
      },
      true,
    ),
  );
  // The event carries no data. LiveMap reads the shares from the store when it arrives, so the row
  // has to be written first.
  EE.emitEvent(SHARING_STATUS_CHANGED);
};
const removeShares = () => {
  // Deleting the rows differs from setting status to 0: it stands for the user removing the
  // shares, which must not raise an alert.
  Realm.write(() => Realm.delete(Realm.objects('TlLocationShare')));
  EE.emitEvent(SHARING_STATUS_CHANGED);
};

function start(isPicture = false): void {
  live = new LiveMap(map, Vehicles.instance.selVeh ?? undefined, {
    isPicture,
    windowTheme: THEMES.OCEAN.palette,
    onChange() {},
  });
  // The handlers in events are plain method references, so the LiveMap goes along to serve as
  // their this.
  listen(live.events, live);
  live.start();
}

// Without this the fake clock of the marker tests would stay on for the tests after them, which
// reckon the age of a share with Date.now().
afterEach(() => vi.useRealTimers());
beforeEach(() => {
  startWithVehicle({ mo: 'Sawai', reg: 'RJ14' });
  // Cleared before start() runs below, so what the first drawing asks of the map is still on
  // record when a test begins.
  for (const operation of Object.values(map)) operation.mockClear();
  subscribed = [];
  // A new EventEmitter for each test leaves behind the listeners of the LiveMap before it, which
  // would otherwise draw on the same map.
  provide({
    alertDialog,
    EE: new EventEmitter(),
    CL: new Fabric(),
    WS: { sendJson() {} } as unknown as MainSocket,
    WS_S: {
      // Only the data is kept, so a test compares the tokens and not the kind of message.
      sendJson: (_: string, data: unknown) => subscribed.push(data),
    } as unknown as SharingSocket,
  });
  for (const manager of [Common, Stats, Fuel]) manager.startInstance();
  // The vehicles are a live Realm result: rows that a test adds or deletes show up here without a
  // new instance. selVeh is a plain copy and goes on naming a vehicle that has been deleted.
  Vehicles.instance = {
    selVeh: selectedVehicle()?.toJSON(),
    vehicles: Realm.objects('Bikes'),
  } as Vehicles;
  // Gives the vehicle a place at second 1000 before the handler and the map start, so its marker
  // exists before the first message of a test.
  Realm.write(() => Realm.create('LastSeen', { ...ping(), hepe: 0 } as NewRow<'LastSeen'>));
  provide({ RDH: new RealTimeDataHandler() });
  RDH.init();
  start();
});

describe('a vehicle’s marker', () => {
  // What the messages tell has just happened.
  beforeEach(() => void vi.useFakeTimers({ now: 1_000_000 }));

  it('glides as long as the vehicle was under way, at most ten seconds', () => {
    // From second 1000 to 1003 makes a glide of 3000 ms. The 25 seconds from there to 1028 are cut
    // to 10,000 ms.
    drives({ ts: 1003 });
    drives({ ts: 1028 });
    // The same message again changes nothing, another one of the same second does.
    drives({ ts: 1028 });
    // No time has passed since the last message, but the place is new, so the marker glides for
    // 1000 ms.
    drives({ ts: 1028, lat: 27 });
    // Arguments of moveMWC are read by index throughout: 1 is the place, 2 the heading, 4 the
    // camera and 5 the length of the glide in milliseconds.
    expect(map.moveMWC.mock.calls.map((call) => call[5])).toEqual([3000, 10_000, 1000]);
  });

  it('is where the vehicle is without a glide while another page covers the map', () => {
    live.markers.areCovered = true;
    drives({ ts: 1003, lat: 27 });
    expect(map.moveMWC.mock.lastCall).toMatchObject({ 1: { latitude: 27 }, 5: 0 });
  });

  it('keeps its heading while the vehicle stands', () => {
    // At speed 3 the new bearing of 10 is ignored and the stored 120 stays; at speed 6 it is taken
    // over.
    drives({ ts: 1001, spd: 3, brg: 10 });
    drives({ ts: 1002, spd: 6, brg: 10 });
    expect(map.moveMWC.mock.calls.map((call) => call[2])).toEqual([120, 10]);
  });

  it('changes its look in place, and the camera and the selection stay with it', () => {
    drives({ ts: 1001, ignition: false });
    // Clearing and creating the marker again would look the same in the end, so the test insists
    // that it is never cleared.
    expect(map.clearMWC).not.toHaveBeenCalled();
    expect(map.changeMWC.mock.calls[0]?.[1].svgIc).toContain('<svg');
    expect(map.moveMWC.mock.lastCall?.[4]).toBe(CAMERA.FOLLOWS);
    expect(live.selected && idOf(live.selected)).toBe(OWN);
  });

  it('is where the vehicle was last, in the state that a later message tells', () => {
    drives({ ts: 1001 });
    map.changeMWC.mockClear();
    // The newest message has no place but tells that the ignition is off, which changes the look
    // once.
    drives({ ts: 1030, lat: null, lng: null, ignition: false });
    // This one is older, 1020 against 1030, but has a place. The place is used while the state
    // stays that of 1030, so the look does not change again.
    drives({ ts: 1020, lat: 27 });
    expect(map.moveMWC.mock.lastCall?.[1]).toMatchObject({ latitude: 27 });
    expect(map.changeMWC).toHaveBeenCalledOnce();
  });

  it('of a vehicle without wheels points ahead while that moves', () => {
    Realm.write(() => Realm.create('Bikes', { idx: OWN, typ: 5 }, true));
    drives({ ts: 1001, spd: 0 });
    drives({ ts: 1002, spd: 30 });
    // The colour is in the picture only while the vehicle counts as moving, which makes it a handy
    // sign of the look.
    const looks = () => map.changeMWC.mock.calls.map(([, { svgIc }]) => svgIc?.includes('#FFBE00'));
    expect(looks()).toEqual([false, true]);
    // Nobody knows what it has done since it was last heard.
    vi.advanceTimersByTime(65_000);
    // The third look came without a message, from the passing of time alone.
    expect(looks()).toEqual([false, true, false]);
  });

  it('takes another look at once when its owner has chosen one', () => {
    // The marker as start() created it, to compare the later looks with.
    const [, before] = map.createMWC.mock.calls[0]!;
    // The event brings only the number of the vehicle, so the choice has to be stored before it is
    // sent.
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SEL_VEH_ICON(OWN), 6);
    EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { idx: OWN });
    expect(map.changeMWC.mock.calls[0]?.[1].svgIc).not.toBe(before.svgIc);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SEL_VEH_ICON(OWN), 11);
    EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { idx: OWN });
    const [, photo] = map.changeMWC.mock.lastCall!;
    expect(photo).toMatchObject({ mcfg: { isVehPng: true, flat: false, y: 1 } });
    // A photo stays upright: its heading is 0 although the vehicle's bearing is 120.
    expect(map.moveMWC.mock.lastCall?.[2]).toBe(0);
  });
});

it('shows no vehicle that is gone, or whose tracker has been taken off', () => {
  Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 }));
  EE.emitEvent(REFRESH_BIKES);
  drives({ vid: 8 });
  // The row stays and only its tracker goes, which is enough to take the marker off the map.
  Realm.write(() => Realm.create('Bikes', { idx: 8, did: null }, true));
  EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
  expect(map.clearMWC.mock.calls).toEqual([['8']]);
  Realm.write(() => Realm.delete(Realm.objects('Bikes').filtered('idx == $0', OWN)));
  EE.emitEvent(REFRESH_BIKES);
  expect(map.clearMWC.mock.lastCall).toEqual([String(OWN)]);
  // selVeh still names the deleted vehicle, and ownVehicle no longer finds it, so the selection
  // falls to the first one left. That is 8, even though it has no marker.
  expect(live.selected && idOf(live.selected)).toBe(8);
});

it('does not take a fence for the vehicle that has the same number', () => {
  const meta = { isEnabled: true, clat: 26, clong: 75, r: 200, gfTyp: 1 };
  const fence = { nm: 'Home', vids: [], ts: 1, typ: CUSTOM_ALERT_TYPES.GEO_FENCE };
  Realm.write(() => {
    Realm.create('Triggers', { ...fence, idx: OWN, meta: JSON.stringify(meta) });
    Realm.create('Triggers', {
      ...fence,
      idx: 8,
      meta: JSON.stringify({ ...meta, isEnabled: false }),
    });
  });
  // Drops the marker made in beforeEach, so the keys below come from the second start() alone.
  map.createMWC.mockClear();
  start();
  expect(map.createFence).toHaveBeenCalledOnce();
  const keys = map.createMWC.mock.calls.map(([key]) => key);
  // One key for the fence and one for the vehicle, both numbered 7. Fence 8 is switched off and
  // gets none.
  expect(new Set(keys).size).toBe(2);
  // start() draws the fences before the vehicles, so the first key is the fence's.
  const [fenceKey = ''] = keys;
  live.selected = undefined;
  live.onMarkerClick(fenceKey);
  expect(map.showInfoWindow.mock.lastCall?.[2]).toMatchObject({ snippet: 'Home' });
  expect(live.selected).toBeUndefined();
  live.onMarkerClick(String(OWN));
  expect(map.showInfoWindow.mock.lastCall?.[2]).toMatchObject({ title: 'Sawai', snippet: 'RJ14' });
});

it('draws the other fences when one can’t be read', () => {
  const fence = { typ: CUSTOM_ALERT_TYPES.GEO_FENCE, vid: OWN, uid: 1, ts: 1, nm: 'Home' };
  const meta = JSON.stringify({ isEnabled: true, clat: 26, clong: 75, r: 50, gfTyp: 1 });
  Realm.write(() => {
    // The lone brace is not valid JSON. This fence has the lower number, and failing on it must
    // not keep the next one from being drawn.
    Realm.create('Triggers', { ...fence, idx: 1, meta: '{' });
    Realm.create('Triggers', { ...fence, idx: 2, meta });
  });
  live.start();
  expect(map.createFence).toHaveBeenCalledOnce();
});

describe('the camera', () => {
  const follows = () => {
    // One second after the last sighting, so the message is always new. A repeated one would move
    // nothing, and lastCall would still show the camera of an earlier move.
    const { ts } = RDH.lastSeenMap[OWN]!;
    drives({ ts: ts + 1 });
    return map.moveMWC.mock.lastCall?.[4] === CAMERA.FOLLOWS;
  };

  it('follows until the user moves the map, and again when asked to', () => {
    live.camera.onMoveStarted(MOVED_BY.APPLICATION);
    expect(follows()).toBe(true);
    live.camera.onMoveStarted(MOVED_BY.GESTURE);
    expect(follows()).toBe(false);
    live.focusNext();
    expect(follows()).toBe(true);
    live.camera.survey(live.markers.places);
    expect(follows()).toBe(false);
  });

  it('shows the vehicle with the phone and alone by turns', async () => {
    await live.togglePhone();
    const shown = () => (live.camera.showsPhone ? 'both' : 'vehicle');
    const seen = [shown()];
    // A number in place of a position raises the alert and leaves the phone without a place, so
    // the request stays open and the next position still brings both into view.
    EE.emitEvent(EVENT_TYPES.USER_LOC, 3);
    expect(alertDialog).toHaveBeenCalledOnce();
    EE.emitEvent(EVENT_TYPES.USER_LOC, { lat: 26.1, lng: 75.1 });
    seen.push(shown());
    for (let i = 0; i < 3; i++) {
      // focusNext goes for the phone when isFollowing and showsPhone differ. Both are true at
      // first, so it shows the vehicle alone; then they differ and it shows both; then the vehicle
      // alone again.
      live.focusNext();
      seen.push(shown());
    }
    expect(seen).toEqual(['vehicle', 'both', 'vehicle', 'both', 'vehicle']);
    await live.togglePhone();
    // A position that arrives after the phone was switched off must not bring it back.
    EE.emitEvent(EVENT_TYPES.USER_LOC, { lat: 26.2, lng: 75.1 });
    expect(live.phone).toMatchObject({ isOn: false, place: undefined });
    // Switched on and off again before any position has come.
    await live.togglePhone();
    await live.togglePhone();
    expect(live.phone.isOn).toBe(false);
  });

  it('asks once for the phone’s position, however often the button is tapped', async () => {
    // The spy is made once for the whole file, so requests from earlier tests could be counted as
    // well.
    vi.mocked(EB.sendMessageToNative).mockClear();
    // The second call begins before the first has settled.
    await Promise.all([live.togglePhone(), live.togglePhone()]);
    expect(EB.sendMessageToNative).toHaveBeenCalledOnce();
  });
});

describe('somebody else’s vehicle', () => {
  const isOnMap = () => live.markers.placeOf(OTHERS) !== undefined;
  const tells = () => EE.emitEvent(LIVE_SHARE_DETAILS, ping({ vid: OTHERS, ts: 2000 }));

  it('is followed and shown while it is shared, also over a new connection', () => {
    tells();
    // A message about a vehicle that nobody shares is neither drawn nor stored.
    expect([isOnMap(), Realm.objectForPrimaryKey('LastSeen', OTHERS)]).toEqual([false, undefined]);
    share();
    EE.emitEvent(EVENT_TYPES.WS_SHARING_READY);
    // Once when the share appeared and once more for the new connection.
    expect(subscribed).toEqual([{ tkn: 'token' }, { tkn: 'token' }]);
    // The same message as before the share, second 2000 included. It counts now because the first
    // one was not kept.
    tells();
    expect(isOnMap()).toBe(true);
    removeShares();
    expect(isOnMap()).toBe(false);
  });

  // In the second case the share began 7300 seconds ago and lasts 2 hours, 7200 seconds, so it
  // ended 100 seconds ago.
  it.each([
    ['the user has hidden it', { shouldPlot: false }],
    ['its time is over', { ts: Date.now() / 1000 - 7300, duration: 2 }],
    ['the share is the user’s own', { uid: 1 }],
  ])('is not shown when %s', (_case, row) => {
    share(row);
    tells();
    // Such a share is sorted out before anything is sent, so its token is not subscribed either.
    expect([isOnMap(), subscribed]).toEqual([false, []]);
  });

  it('gives the selection back when its last share ends, and says so unless the user has removed it', () => {
    const selected = () => live.selected && idOf(live.selected);
    // Every test gets the same alertDialog, and beforeEach does not clear it.
    alertDialog.mockClear();
    // Two shares of one vehicle, while LiveMap keeps one entry per vehicle. Ending the older must
    // leave the marker and the selection alone, since the other still holds.
    share({ tkn: 'older', ts: Date.now() / 1000 - 60 });
    share();
    tells();
    live.onMarkerClick(String(OTHERS));
    share({ tkn: 'older', status: 0 });
    expect([selected(), isOnMap(), alertDialog.mock.calls.length]).toEqual([OTHERS, true, 0]);
    share({ status: 0 });
    expect([selected(), isOnMap(), alertDialog.mock.calls.length]).toEqual([OWN, false, 1]);

    share();
    live.onMarkerClick(String(OTHERS));
    removeShares();
    // Still the one alert from before: the selection went back without a word.
    expect([selected(), alertDialog.mock.calls.length]).toEqual([OWN, 1]);
  });

  it('is found when its link is opened before anybody knows where it is', () => {
    share();
    live.start({ tkn: 'token' });
    expect(live.selected && idOf(live.selected)).toBe(OTHERS);
    // Opening the link selects the vehicle but has no place to fly to. The first message creates
    // the marker, and as the camera already follows this vehicle, it flies there once.
    map.moveCameraWithBrg.mockClear();
    tells();
    expect(map.moveCameraWithBrg).toHaveBeenCalledOnce();
  });

  it('is followed from its link on, where nobody has known of it before', async () => {
    // Here ts is in milliseconds, whereas the rows that share() writes hold seconds.
    const told = {
      tkn: 'link',
      vid: OTHERS,
      uid: 2,
      uh: 'meera',
      liveSharing: true,
      ts: Date.now(),
    };
    const response = JSON.stringify({ data: { ...told, reg: 'RJ14', mo: 'Kesar' } });
    const sendJson: MainSocket['sendJson'] = (_action, _data, answer) => {
      answer?.({ status: 200, response });
      return true;
    };
    // Has to be in place before the link is opened: the token is in no row, so LiveMap has
    // addSharing ask for it, and the stub answers within the call.
    provide({ WS: { sendJson } as unknown as MainSocket });
    TimelineHelper.startInstance();
    live.start({ tkn: 'link' });
    await vi.waitFor(() => expect(live.selected && idOf(live.selected)).toBe(OTHERS));
    tells();
    expect(isOnMap()).toBe(true);
  });

  it.each([
    ['is shown although the user has hidden it', { shouldPlot: false }, OTHERS],
    ['is said to have ended', { ts: Date.now() / 1000 - 7300, duration: 2 }, OWN],
    ['is said to have been stopped', { status: 0 }, OWN],
  ])('whose link is opened %s', (_case, row, selected) => {
    alertDialog.mockClear();
    share(row);
    // The link's token is kept as linked, which lets a share through that the user has hidden. One
    // that has ended is still left out, so there is one alert and the own vehicle stays selected.
    live.start({ tkn: 'token' });
    tells();
    expect(live.selected && idOf(live.selected)).toBe(selected);
    expect([isOnMap(), alertDialog.mock.calls.length]).toEqual(
      selected === OTHERS ? [true, 0] : [false, 1],
    );
  });
});

it('begins with a close look at one place, room around several, and nothing of its own without any', () => {
  const [a, b] = [
    { lat: 26, lng: 75 },
    { lat: 27, lng: 75 },
  ];
  expect(firstView([a]).region).toMatchObject({ latitude: 26, latitudeDelta: 0.01 });
  const [south, north] = firstView([a, b]).bounds!;
  // The places are 1 degree apart and the bounds 2.1, so there is room beyond both.
  expect(north.latitude - south.latitude).toBeCloseTo(2.1);
  expect(firstView([])).toEqual({});
});
