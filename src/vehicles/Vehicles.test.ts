/*
 * Drives the vehicle manager from outside, by events and direct calls, and reads back the stored
 * rows, the events it sends and its requests to the server or the phone. `startWithoutServers`
 * runs before each test, and the small helpers build records and fetch rows. Where time matters
 * the clock is replaced, and where the phone would answer, its callbacks are collected so that a
 * test decides when and in which order they run.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { type Address, NativeBL } from '../host';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { markTriggered } from '../store/triggers';
import { record, sendJson, startWithoutServers } from '../testing';
import { Vehicles, vehicleNeeds } from '.';
import { photoOf } from './look/photo';

beforeEach(startWithoutServers);

/**
 * The least that a record needs here. Fields in `more` win, so `typ: 6` turns the record into
 * public transport.
 */
const vehicle = (idx: number, more = {}) => ({ idx, uid: 1, typ: 1, prod: 1, ...more });
const bike = (idx: number) => Realm.objectForPrimaryKey('Bikes', idx);

describe('the list of vehicles', () => {
  it('takes the place of the stored one, except for public transport', () => {
    EE.emitEvent(EVENT_TYPES.PUBLIC_VEH_INSERT_RES, vehicle(8, { typ: 6 }));
    // Recording starts after the public vehicle is in, so its arrival adds nothing to the list.
    const heard = record('SAVE_DEV_IN_REALM', 'REM_FUEL_UPDATED', 'REFRESH_BIKES', 'ODO_CHANGED');
    const dev = { idx: 90, vid: 9, imei: 350000000000090 };
    // Vehicle 7 comes with `did: 0` and an empty `dev`, which means no tracker: its `did` is
    // stored as null and only device 90 is handed on. The record also has no `mo`, so the model
    // name expected below is filled in while storing.
    Vehicles.instance.saveVehicle([vehicle(7, { did: 0, dev: {} }), vehicle(9, { did: 90, dev })]);
    expect(Vehicles.instance.vehicles.map(({ idx }) => idx)).toEqual([7, 9]);
    expect(bike(7)).toMatchObject({ did: null, mo: 'Sawai 350' });
    expect(Realm.objects('Device').map(({ idx }) => idx)).toEqual([90]);
    // The order is part of the test. REFRESH_BIKES comes twice: first with true from
    // `fetchSelectedVehicle`, then bare from `saveVehicle` itself.
    expect(heard).toEqual([
      ['SAVE_DEV_IN_REALM', [dev]],
      ['REFRESH_BIKES', true],
      ['REM_FUEL_UPDATED'],
      ['REFRESH_BIKES'],
      ['ODO_CHANGED'],
    ]);

    // An empty list means that the user has no vehicles left, not that nothing is known. Vehicles
    // 7 and 9 go with the tracker, while 8 stays because it is public transport.
    Vehicles.instance.saveVehicle([]);
    expect(Realm.objects('Bikes').map(({ idx }) => idx)).toEqual([8]);
    expect(Realm.objects('Device').length).toBe(0);
    // No row is left to copy, so the manager holds on to the last one it had.
    expect(Vehicles.instance.selVeh?.idx).toBe(7);
  });

  // Each row gives a name, the fields sent, the fields expected in the store and the installation
  // step to resume. Stages 1 and 3 give step 4, one past stage 3, although 2 is absent. Null means
  // that there is nothing to resume.
  it.each([
    ['a temporary registration', { reg: 'old', treg: 'T 1' }, { reg: 'T 1', tempReg: true }, null],
    ['a lasting one', { reg: 'RJ 1' }, { reg: 'RJ 1', tempReg: false }, null],
    ['a half-done installation', { instStages: [{ stage: 1 }, { stage: 3 }] }, {}, 4],
    [
      'one that the service team has ended',
      { instStages: [{ stage: 3 }], clbdByCrm: true },
      {},
      null,
    ],
    ['one that has not begun', { instStages: [] }, {}, null],
  ])('knows %s', (_case, sent, stored, step) => {
    Vehicles.instance.saveVehicle([vehicle(9, sent)]);
    expect(bike(9)).toMatchObject(stored);
    expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(9))).toBe(step);
  });
});

it('gives a photo another address only when it is another photo', () => {
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.VEHICLE_PREFIX, 'https://photos.example');
  let now = 0;
  // Each reading of the clock gives a new number, so an address that stays equal shows that its
  // mark was kept and not made again within the same millisecond.
  vi.spyOn(Date, 'now').mockImplementation(() => ++now);
  const addressWith = (img: string) => {
    Vehicles.instance.saveVehicle([vehicle(7, { img })]);
    return photoOf(bike(7)!);
  };
  const first = addressWith('a.png');
  // With a string, `toMatch` looks for contained text, which leaves the number after `v=` open.
  expect(first).toMatch('https://photos.example/a.png?v=');
  expect(addressWith('a.png')).toBe(first);
  expect(addressWith('b.png')).toMatch('https://photos.example/b.png?v=');
  vi.mocked(Date.now).mockRestore();
});

it('keeps a copy of the selected vehicle until the next one is found', () => {
  const heard = record('REFRESH_BIKES');
  Vehicles.instance.saveVehicle([vehicle(7, { mo: 'Banas 125' }), vehicle(9, { img: 'nine.png' })]);
  const select = (selVeh: number | null) => {
    Realm.write(() => Realm.create('User', { idx: 1, selVeh }, true));
    // Cleared after the write, so that only events from the call below are counted.
    heard.length = 0;
    Vehicles.instance.fetchSelectedVehicle();
    return [Vehicles.instance.selVeh?.idx, heard.length];
  };
  expect(select(9)).toEqual([9, 1]);
  // Neither null nor the unknown 404 finds a vehicle: the copy of 9 stays, and
  // `fetchSelectedVehicle` returns before it sends REFRESH_BIKES, hence the 0.
  expect(select(null)).toEqual([9, 0]);
  expect(select(404)).toEqual([9, 0]);
  expect(select(7)).toEqual([7, 1]);
  // The copy is a plain object, so it can still be read when its row is gone; a live row could
  // not.
  Realm.write(() => Realm.delete(Realm.objects('Bikes')));
  expect(Vehicles.instance.selVeh?.mo).toBe('Banas 125');
});

it('asks for what the phone lacks on each connection', () => {
  const connect = () => {
    sendJson.mockClear();
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
    // Going offline is part of each round, to show that it adds no request.
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, false);
    const actions = sendJson.mock.calls.map(([action]) => action);
    // Other requests may go out on a connection too; only these two are of interest here.
    return actions.filter((action) => ['fetchData', 'insertPubVehicle'].includes(action));
  };
  expect(connect()).toEqual(['fetchData', 'insertPubVehicle']);
  // Each request has its own condition: the mark stops `fetchData`, and a stored vehicle of type 6
  // stops `insertPubVehicle`.
  markTriggered(Vehicles.instance.FS_FETCH_KEY, 'true');
  EE.emitEvent(EVENT_TYPES.PUBLIC_VEH_INSERT_RES, vehicle(8, { typ: 6 }));
  expect(connect()).toEqual([]);
});

it('notes once for each vehicle that the phone has something to mend', () => {
  // The second 7 is dropped because its `vid` is noted already, and the order of arrival is kept.
  for (const vid of [7, 9, 7]) EE.emitEvent(EVENT_TYPES.PERFORM_KEY_MIGRATION, { vid });
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.PERFORM_MIGRATION)).toEqual([
    { vid: 7 },
    { vid: 9 },
  ]);
});

describe('the street of a vehicle', () => {
  const HERE = { vid: 7, lat: 26.9, lng: 75.8 };
  /** A way of so many metres to the north. */
  const north = (metres: number) => ({ ...HERE, lat: HERE.lat + metres / 111_194.93 });

  /** The phone's answers, in the order in which it was asked. */
  const answers: ((address: Address) => void)[] = [];
  const found: string[] = [];
  const find = (position: object) =>
    Vehicles.instance.getAddressForCoordinates(position, (street) => found.push(street));
  beforeEach(() => {
    answers.length = 0;
    found.length = 0;
    // The phone never answers by itself here; a test calls `answers[n]` to reply to the request
    // with that index.
    vi.spyOn(NativeBL, 'getAddressForLatLng').mockImplementation((_, cb) => answers.push(cb));
  });

  it('is looked up anew only after 1000 m, or for another vehicle', () => {
    find(HERE);
    // The second call comes before the answer and joins the request under way. Both get an empty
    // street at once and the real one later.
    find(HERE);
    answers[0]?.({ premises: '12', knownName: 'Hawa Mahal', locality: 'Jaipur' });
    find(north(999));
    // Both who asked before the phone knew, and the third one.
    expect(found.splice(0)).toEqual(['', '', ...Array(3).fill('12, Hawa Mahal, Jaipur')]);
    // Past the limit a new request is made and nothing is reported until it is answered, neither
    // the old street nor an empty one. Another vehicle gets an empty street at once, so that it
    // does not show the street of the first.
    find(north(1001));
    expect(found).toEqual([]);
    find({ ...north(1001), vid: 9 });
    expect(found).toEqual(['']);
    expect(answers).toHaveLength(3);
  });

  it('is looked up once more when it was not found', () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    // The request at 0 s finds nothing. At 59 s it is too early to ask again, and at 60 s the
    // second request goes out, which makes two.
    for (const seconds of [0, 59, 60]) {
      vi.setSystemTime(1_790_000_000_000 + seconds * 1000);
      find(HERE);
      answers[0]?.({});
    }
    vi.useRealTimers();
    expect(answers).toHaveLength(2);
  });

  it('does not come from an earlier place, and not without a vehicle', () => {
    const moving = { ...HERE };
    find(moving);
    // The same object is changed in place, so the move of 2000 m is noticed only if the lookup has
    // kept the earlier coordinates for itself.
    Object.assign(moving, north(2000));
    find(moving);
    // The answers come in reverse order. The later place is reported, and the late answer for the
    // earlier one is dropped.
    answers[1]?.({ sublocality: 'Amer', locality: 'Jaipur' });
    answers[0]?.({ sublocality: 'Bapu Nagar', locality: 'Jaipur' });
    expect(found.splice(0)).toEqual(['', 'Amer, Jaipur']);
    // A position without a vehicle, or without coordinates, gets an empty street.
    find({ lat: HERE.lat, lng: HERE.lng });
    find({ vid: 7 });
    expect(found).toEqual(['', '']);
  });
});

// The columns are the age of the alert in seconds and the seconds left to show it, 30 less the
// age: 5 leaves 25, and -5 leaves 35. At exactly 30 the alert no longer opens.
it.each([
  ['a fresh alert', 5, 25],
  ['one from a clock that is ahead', -5, 35],
  ['none that is half a minute old', 30, undefined],
])('opens %s about a parked vehicle', (_case, age, timerTs) => {
  const open = vi.fn();
  vehicleNeeds.plug({ openSafeParkingAlert: open });
  vi.useFakeTimers({ now: 1_790_000_000_000, toFake: ['Date'] });
  // `ts` is in seconds while the clock runs in milliseconds, hence the shorter number. Vehicle 9
  // need not be the selected one, since the two are not compared.
  const breach = { vid: 9, ignition: false, ts: 1_790_000_000 - age, t: 204 };
  EE.emitEvent(EVENT_TYPES.SAFE_PARKING_ALERT, breach);
  expect(open.mock.calls).toEqual(timerTs ? [[{ ...breach, timerTs }]] : []);
  // Without a selected vehicle even an alert of age 0 is dropped, so the count of calls stays as
  // it was.
  Vehicles.instance.selVeh = null;
  EE.emitEvent(EVENT_TYPES.SAFE_PARKING_ALERT, { ...breach, ts: 1_790_000_000 });
  expect(open).toHaveBeenCalledTimes(timerTs ? 1 : 0);
  vi.useRealTimers();
});
