/*
 * Checks what Fabric passes on to Firebase: failures, events, the user id, and the descriptions of
 * vehicle and account. The Firebase calls are replaced by spies that do nothing and keep their
 * arguments. The vehicle and account tests write rows into a fresh test store and then read what
 * the spies received.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Firebase } from '../host';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { startTestStore } from '../store/testing';
import { Fabric } from './Fabric';

const DAY = 24 * 3600 * 1000;
const host = {
  log: vi.spyOn(Firebase, 'log').mockImplementation(() => {}),
  recordException: vi.spyOn(Firebase, 'recordException').mockImplementation(() => {}),
  logEvent: vi.spyOn(Firebase, 'logEvent').mockImplementation(() => {}),
  setUserId: vi.spyOn(Firebase, 'setUserId').mockImplementation(() => {}),
  setDefaultParameters: vi.spyOn(Firebase, 'setDefaultParameters').mockImplementation(() => {}),
  setUserProperties: vi.spyOn(Firebase, 'setUserProperties').mockImplementation(() => {}),
  setUserProperty: vi.spyOn(Firebase, 'setUserProperty').mockImplementation(() => {}),
};
/**
 * One instance serves all tests, since Fabric keeps no state of its own between calls.
 */
const CL = new Fabric();

beforeEach(() => {
  // Clears the recorded calls but leaves the empty implementations in place, so the first call
  // found in a test is its own.
  vi.clearAllMocks();
  startTestStore();
});

describe('failures', () => {
  it('are recorded with the places they came through', async () => {
    // The stack holds a heading and four kinds of line: an address with a query, the form of
    // Hermes, a place without a function, and native code. The heading must yield no frame, the
    // query must go, and native code gets zeros for its position.
    const error = Object.assign(new Error('boom'), {
      line: 3,
      componentStack: 'in Home',
      stack: [
        'Error: boom',
        '    at save (http://host/index.bundle?platform=ios:12:34)',
        '    at tap (address at index.android.bundle:1:2345)',
        '    at http://host/a.js:5:6',
        '    at JSON.parse (native)',
      ].join('\n'),
    });
    CL.logException('while saving', error);
    expect(host.log).toHaveBeenCalledWith('while saving');
    // The report is built in a promise after logException has returned, so the test has to wait
    // for it.
    await vi.waitUntil(() => host.recordException.mock.calls.length);
    const [report] = host.recordException.mock.calls[0]!;
    expect(report).toMatchObject({ message: 'boom, line 3 in Home', isUnhandledRejection: false });
    expect(report.frames.map(({ fn, file, line, col }) => [fn, file, line, col])).toEqual([
      ['save', 'http://host/index.bundle:12:34', 12, 34],
      ['tap', 'index.android.bundle:1:2345', 1, 2345],
      ['<unknown>', 'http://host/a.js:5:6', 5, 6],
      ['JSON.parse', '<unknown>:0:0', 0, 0],
    ]);
  });

  // Quoted text is cut only from messages that mention JSON, from the first double quote to the
  // last, so `"nm":"Asha"` becomes one replacement. The table name in the last case therefore
  // stays. Addresses lose what follows the host, or the scheme where there is no host, as with
  // tel.
  it.each([
    [
      `Unexpected token 'A', ..."nm":"Asha" is not valid JSON`,
      "Unexpected token 'A', ...a text is not valid JSON",
    ],
    [
      'JSON Parse error: Unexpected identifier "Asha"',
      'JSON Parse error: Unexpected identifier a text',
    ],
    ["Could not open 'https://site/?cookie=s3cret&vid=1'", "Could not open 'https://site…'"],
    ['Unable to open URL: tel:+919876543210', 'Unable to open URL: tel:…'],
    ['There is no table "Trips"', 'There is no table "Trips"'],
  ])('are recorded without what they quote: %s', async (message, recorded) => {
    CL.logException('a failure', new Error(message));
    await vi.waitUntil(() => host.recordException.mock.calls.length);
    expect(host.recordException.mock.calls[0]?.[0].message).toBe(recorded);
  });

  it('that are no errors are only named', async () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    CL.logException('with a text', 'no error');
    CL.logException('alone');
    await Promise.resolve();
    expect(host.log.mock.calls).toEqual([['with a text'], ['alone']]);
    // Only the text passed as an error causes a warning; a context without any error ends before
    // that check.
    expect(warn).toHaveBeenCalledTimes(1);
    expect(host.recordException).not.toHaveBeenCalled();
    // A context that is not text is thrown straight at the caller, unlike a failure while
    // reporting, which is swallowed.
    expect(() => CL.logException(undefined as never)).toThrow('must be a string value');
  });
});

// Calls without parameters differ: logCustom spreads them into a new object and sends {}, while
// logCustomWithoutSession hands on undefined.
it('sends an event with a copy of its parameters, before sign-in as they are', () => {
  const parameters = { a: 1 };
  CL.logCustom('one', parameters);
  CL.logCustom('two');
  CL.logCustomWithoutSession('three', parameters);
  CL.logCustomWithoutSession('four');
  expect(host.logEvent.mock.calls).toEqual([
    ['one', { a: 1 }],
    ['two', {}],
    ['three', { a: 1 }],
    ['four', undefined],
  ]);
  // The comparison above goes by content, so the copy needs this check of identity.
  expect(host.logEvent.mock.calls[0]?.[1]).not.toBe(parameters);
});

it('names the user as text, or nobody', () => {
  // Null has to stay null, since turning it into text would name a user 'null'.
  for (const id of [42, '43', null]) CL.setUserId(id);
  expect(host.setUserId.mock.calls).toEqual([['42'], ['43'], [null]]);
});

describe('the selected vehicle', () => {
  // Repeats the keys of NO_VEHICLE by hand, so a key added there has to be added here.
  const unknown = {
    subscription_state: null,
    warranty_state: null,
    hardware: null,
    vehicle_type: null,
    fuel_type: null,
  };
  // The user's selVeh is the idx of the vehicle, 7, which makes it the selected one. What a test
  // passes in comes last and overrides the defaults.
  const select = (vehicle: object) =>
    Realm.write(() => {
      Realm.create('User', {
        idx: 1,
        fn: 'A',
        uh: 'a',
        cmob: '+91',
        isCurr: true,
        selVeh: 7,
      });
      Realm.create('Bikes', { idx: 7, uid: 1, typ: 1, prod: 1, vmk: 'Hero', ...vehicle });
    });

  it('is forgotten when there is none', () => {
    CL.setDefaultEventParameters();
    // A single call: the nulls are sent, and no vehicle follows.
    expect(host.setDefaultParameters.mock.calls).toEqual([[unknown]]);
  });

  it('is described without a device', () => {
    select({});
    CL.setDefaultEventParameters();
    // The nulls go out first and the vehicle after them. No fuel type was stored, so petrol is
    // assumed.
    expect(host.setDefaultParameters.mock.calls).toEqual([
      [unknown],
      [{ ...unknown, vehicle_type: '2 Wheeler', fuel_type: 'Petrol', vehicle_make: 'Hero' }],
    ]);
  });

  // The last case ends one second after the midnight that lies 15 days ahead, just past the limit
  // for 'Expiring Soon'. It is counted from midnight because the code does so too; 15 days from
  // now would make the margin depend on the hour.
  it.each([
    [-DAY, 'Expired'],
    [10 * DAY, 'Expiring Soon'],
    [new Date().setHours(0, 0, 0, 0) + 15 * DAY - Date.now() + 1000, 'Active'],
  ])('tells how near the end of its plan is: %d ms', (left, state) => {
    select({ did: 5, hwtyp: 3 });
    // The plan and the warranty share these fields, and did ties both to the vehicle. The warranty
    // ended a day ago in each case, so its state must not follow that of the plan.
    const term = { idx: 1, uid: 1, did: 5, spd: 0, sst: 0 };
    Realm.write(() => {
      Realm.create('DevSubscriptions', {
        ...term,
        sed: Date.now() + left,
        monthAmt: 199,
      });
      Realm.create('DevWarranties', { ...term, sed: Date.now() - DAY });
    });
    CL.setDefaultEventParameters();
    expect(host.setDefaultParameters.mock.lastCall?.[0]).toMatchObject({
      hardware: 'Nimbo',
      subscription_state: state,
      warranty_state: 'Expired',
      monthly_amt: 199,
    });
  });
});

it('describes the account, and forgets it', () => {
  // Keeps the values only, so the order matters: theme, language, mapped, unmapped and free
  // vehicles.
  const values = () => host.setUserProperties.mock.lastCall?.[0].map(({ value }) => value);
  CL.setDefaultUserProperties();
  // Without settings for the user the account counts as unknown, but a theme is still named.
  expect(values()).toEqual(['Ocean', null, null, null, null]);

  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME, 'dark');
  Realm.write(() => {
    // The two language fields differ on purpose: the language reported comes from alang.
    Realm.create('UserSettings', { uid: 1, lang: 1, alang: 2 });
    // The first has a device and counts as mapped, whatever its product. Of the other three, one
    // is of product 1 and two are of product 2, which gives '1', '1' and '2'.
    const vehicles = [{ did: 5, prod: 1 }, { prod: 1 }, { prod: 2 }, { prod: 2 }];
    vehicles.forEach((vehicle, i) => {
      Realm.create('Bikes', { idx: i + 1, uid: 1, typ: 1, ...vehicle });
    });
  });
  CL.setDefaultUserProperties();
  expect(values()).toEqual(['Amber', 'Hindi', '1', '1', '2']);

  CL.clearDefaultUserProperties();
  expect(host.setUserProperty.mock.calls.map(([name]) => name).join()).toBe(
    'theme,language,mapped_devices,unmapped_devices,free_vehicles',
  );
});
