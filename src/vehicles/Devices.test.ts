/*
 * Checks what the phone does when devices, vehicles and data plans arrive or go away, without any
 * server. Lists are handed to `Devices` and `Vehicles` as if just received, and the effects are
 * read from `Realm`, from the recorded events and from the mocks for native calls, messages and
 * modals. The fixtures hang together by number: tracker 70 belongs to vehicle 7, which is the
 * selected one, and tracker 90 to vehicle 9. Several helpers empty what they read, so the order of
 * the calls within a test matters.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { NativeBL } from '../host';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { MC, record, sendJson, startWithoutServers } from '../testing';
import { Devices, Vehicles, vehicleNeeds } from '.';
import { storeContacts } from './contacts/received';

beforeEach(startWithoutServers);

/**
 * In milliseconds.
 */
const DAY = 86_400_000;
/**
 * The vehicle follows from the tracker: 70 gives 7 and 110 gives 11. `more` comes last and can
 * replace any field.
 */
const device = (idx: number, more = {}) => ({ idx, vid: idx / 10, imei: idx, rlc: 4, ...more });

it('tells the server of engine locks that it does not know yet', () => {
  const seen = (did: number, RLYC: string) => ({ did, RLYS: '1', RLYC });
  // Against the `rlc` of 4 in the list, 70 has counted 10 and is reported, while 90 has the same 4
  // and is not. Tracker 110 is not in the list and is left out as well.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.BT_RELAY_COUNT, [
    seen(70, '10'),
    seen(90, '4'),
    seen(110, '9'),
  ]);
  const heard = record('DEVICES');
  // Ids may come as text.
  const devices = [device(70, { idx: '70' }), device(90)];
  Devices.instance.saveDevices(devices);
  // The stored counts and one id were text, yet the message has to carry numbers.
  expect(sendJson.mock.calls).toEqual([['bt_relay', { idx: 70, state: 1, count: 10 }]]);
  // A stored value that is no list must not keep the devices from being saved.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.BT_RELAY_COUNT, 'spoilt' as never);
  Devices.instance.saveDevices([]);
  // The event passes on the list as it was received, and an empty one is announced too.
  expect(heard).toEqual([
    ['DEVICES', devices],
    ['DEVICES', []],
  ]);
  expect(Devices.instance.devsInRealm.length).toBe(0);
});

it('keeps a notice while a tracker is not calibrated', () => {
  Devices.instance.saveDevices([device(70), device(90, { clbd: true })]);
  const heard = record('TOGGLE_INFOBAR');
  // Takes the events out as it reads them, so each call gives only those since the last one.
  const shown = () => heard.splice(0).map(([, bar]) => (bar as { show: boolean }).show);
  Devices.instance.setClbdInRealm(70, false, true);
  // Without the third argument the change is stored but no bar is announced. That it was stored
  // shows below, where the bar stays up for this tracker.
  Devices.instance.setClbdInRealm(90, false);
  // An unknown tracker causes no event.
  Devices.instance.setClbdInRealm(404, false, true);
  expect(shown()).toEqual([true]);
  Devices.instance.setClbdInRealm(70, true, true);
  Devices.instance.setClbdInRealm(90, true, true);
  // After 70 is calibrated, 90 is still open and the bar stays; only when both are done does it
  // go.
  expect(shown()).toEqual([true, false]);
});

describe('taking a tracker off', () => {
  const plan = { idx: 1, uid: 1, did: 70, spd: 1, sst: 0, sed: 0 };
  const share = { tkn: 'a', vid: 7, uid: 1, live: true, ts: 0 };
  const seen = { vid: 7, lat: 26.9, lng: 75.8, spd: 0, hepe: 4, ts: 1_790_000_000 };
  /** What a later tracker of the vehicle would inherit. */
  const inherited = () => [
    Realm.objectForPrimaryKey('LastSeen', 7)?.ts,
    Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.DEVICE_MOB(7)) || undefined,
    Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(7)) || undefined,
  ];
  const keep = vi.spyOn(NativeBL, 'initFallPrefs');
  // The host gets the contacts as JSON under the key "EMC", and the newest such call counts. If
  // there was none, parsing fails and so does the test.
  const contactsOfHost = () => {
    const [, value] = keep.mock.calls.findLast(([key]) => key === 'EMC') ?? [];
    return JSON.parse(String(value)).map(({ nm }: { nm: string }) => nm);
  };
  // Gives vehicle 7 something of each kind that hangs on its tracker, and vehicle 9 a tracker, a
  // plan and a contact that have to survive. Of the two shares of vehicle 7 only the live one is
  // expected to go.
  beforeEach(() => {
    Devices.instance.saveDevices([device(70), device(90)]);
    Devices.instance.saveSubscriptionData([plan, { ...plan, idx: 2, did: 90 }]);
    storeContacts([
      { idx: 1, nm: 'Sunita', cmob: '+915555510001', vid: 7, ctrName: 'India' },
      { idx: 2, nm: 'Nikhil', cmob: '+915555510002', vid: 9, ctrName: 'India' },
    ]);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEVICE_MOB(7), '5555510070');
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(7), true);
    Realm.write(() => {
      Realm.create('LastSeen', seen);
      Realm.create('TlLocationShare', share);
      Realm.create('TlLocationShare', { ...share, tkn: 'b', live: false });
    });
  });

  it.each([
    ['by the server keeps the selection', true, 7],
    ['by the user clears it', false, null],
  ])('%s, and forgets what needs the tracker', (_who, isServer, selVeh) => {
    // Both contacts must have reached the host beforehand, or the missing one at the end would
    // prove nothing.
    expect(contactsOfHost()).toEqual(['Sunita', 'Nikhil']);
    const row = Realm.objectForPrimaryKey('Device', 70)!;
    // The server's message carries just the id, while the user's way starts from the stored row.
    // Apart from the selection, both must leave the same state.
    if (isServer) EE.emitEvent(EVENT_TYPES.UN_MAP, { devId: 70 });
    else Devices.instance.unMapChores(row);
    // A message about an unknown tracker must not disturb what is left.
    EE.emitEvent(EVENT_TYPES.UN_MAP, { devId: 404 });

    expect(Realm.objects('User').at(0)?.selVeh).toBe(selVeh);
    // The vehicle itself stays and only loses its tracker, both in the store and in the selected
    // vehicle that `Vehicles` holds.
    expect(Realm.objectForPrimaryKey('Bikes', 7)?.did).toBeNull();
    expect(Vehicles.instance.selVeh?.did).toBeNull();
    expect(Realm.objects('Device').map(({ idx }) => idx)).toEqual([90]);
    expect(Devices.instance.getAllDevSubscriptions().map(({ did }) => did)).toEqual([90]);
    expect(Realm.objects('TlLocationShare').map(({ tkn }) => tkn)).toEqual(['b']);
    // The installation starts from its first step again, as the next tracker has to be fitted
    // anew.
    expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(7))).toBe(0);
    expect(contactsOfHost()).toEqual(['Nikhil']);
    expect(inherited()).toEqual([undefined, undefined, undefined]);
  });

  // The list of vehicles shows that tracker 70 is gone or replaced. `dm` is in milliseconds and
  // `ts` in seconds, hence the factor of 1000. With `dm` one second after the last sighting, the
  // sighting is dropped; with `dm` one second before it, the sighting is kept.
  it.each([
    ['none', { did: null }, undefined],
    ['another one', { did: 71, dev: device(71, { vid: 7, dm: (seen.ts + 1) * 1000 }) }, undefined],
    // What it has told comes before the list does.
    [
      'another one that has been seen',
      { did: 71, dev: device(71, { vid: 7, dm: (seen.ts - 1) * 1000 }) },
      seen.ts,
    ],
  ])('while the phone was offline leaves nothing to %s', (_next, now, ts) => {
    const heard = record('UN_MAP_FROM_APP');
    const vehicle = { idx: 7, uid: 1, typ: 1, prod: 1 };
    Vehicles.instance.saveVehicle([{ ...vehicle, did: 70, dev: device(70) }]);
    // Saving the vehicle with the tracker it already has must forget nothing and announce nothing,
    // so what follows comes from the change alone.
    expect([inherited()[0], heard]).toEqual([seen.ts, []]);
    Vehicles.instance.saveVehicle([{ ...vehicle, ...now }]);
    expect(inherited()).toEqual([ts, undefined, undefined]);
    // The removal is announced once, whether or not another tracker takes the place.
    expect(heard).toHaveLength(1);
    expect(Realm.objectForPrimaryKey('Bikes', 7)?.did).toBe(now.did);
    // The list of contacts has come before that of vehicles.
    expect(contactsOfHost()).toContain('Sunita');
  });
});

describe('the notice about data plans', () => {
  const showSimBlockedPopup = vi.fn();
  // The end of the plan lies the given number of days from now, so -1 is a plan that ended
  // yesterday.
  const plan = (idx: number, did: number, days: number) => ({
    ...{ idx, uid: 1, did, spd: 1, sst: 0, sed: Date.now() + days * DAY },
  });
  beforeEach(() => {
    // With `Subscription` plugged in, plans can be renewed here, which is what lets the notice
    // open at all.
    vehicleNeeds.plug({ Subscription: () => null, showSimBlockedPopup });
    Realm.write(() => {
      // Only vehicle 9 has a registration, which decides below whose plan is listed.
      Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 1, did: 90, reg: 'RJ 9' });
      Realm.create('Bikes', { idx: 11, uid: 1, typ: 1, prod: 1, did: 110 });
    });
  });
  // Gives the keys of the modals opened since the last call and forgets them, so an empty list
  // means that nothing new was opened.
  const openedFor = () => MC.open.mock.calls.splice(0).map(([{ key }]) => key);

  it('comes with fresh plans, and again only for the selected vehicle', () => {
    const heard = record('GET_SUBS_DETAILS', 'UPDATE_SUBS_IN_DRAWER');
    // `showDevSubscription` is called without its object from here on, so it must not depend on
    // how it is called; `saveSubscriptionData` is bound instead.
    const { saveSubscriptionData, showDevSubscription } = Devices.instance;
    const receive = saveSubscriptionData.bind(Devices.instance);
    // The vehicle of the second plan has no registration.
    receive([plan(1, 90, -1), plan(2, 110, -1)]);
    // Neither plan belongs to the selected vehicle 7, and these were saved without the second
    // argument, so nothing opens.
    expect([showDevSubscription(), openedFor()]).toEqual([false, []]);
    expect(heard).toEqual([['GET_SUBS_DETAILS', true]]);
    // The second argument makes the same plans open the notice at once. Of the two that have ended
    // only 90 is listed, as vehicle 11 cannot be named.
    receive([plan(1, 90, -1), plan(2, 110, -1)], true);
    expect(openedFor()).toEqual(['subscription_exp_modal']);
    expect(heard[1]).toMatchObject([
      'UPDATE_SUBS_IN_DRAWER',
      [{ did: 90, days: -1, bikeReg: 'RJ 9' }],
    ]);

    // The notice just shown does not return for vehicles that are not selected.
    expect([showDevSubscription(), openedFor()]).toEqual([false, []]);
    receive([plan(1, 90, -1), plan(3, 70, 5)]);
    // Tracker 70 is that of the selected vehicle, and five days before the end is near enough for
    // the notice.
    expect([showDevSubscription(), openedFor()]).toEqual([true, ['subscription_exp_modal']]);
    receive([plan(3, 70, -91)]);
    // A plan that ended 91 days ago still counts as shown, but through the popup about the blocked
    // SIM and not through the modal.
    expect([showDevSubscription(), openedFor()]).toEqual([true, []]);
    expect(showSimBlockedPopup.mock.lastCall?.[0]).toMatchObject({ did: 70, days: -91 });
    receive([plan(3, 70, 100)]);
    // With 100 days left there is nothing to show.
    expect(showDevSubscription()).toBe(false);
  });

  it('offers nothing, and keeps nobody, as long as no plan can be renewed here', () => {
    // Takes back what the setup has plugged in, both the page for renewal and the popup.
    vehicleNeeds.plug({ Subscription: undefined, showSimBlockedPopup: undefined });
    const heard = record('TOGGLE_INFOBAR');
    const { showDevSubscription } = Devices.instance;
    Devices.instance.saveSubscriptionData([plan(3, 70, -1)]);
    // False tells the caller that nothing holds the user up. The bar still appears, without a
    // button, and the second call does not announce it again.
    expect([showDevSubscription(), showDevSubscription(), openedFor()]).toEqual([false, false, []]);
    expect(heard).toMatchObject([['TOGGLE_INFOBAR', { show: true, button: undefined }]]);
    Devices.instance.saveSubscriptionData([plan(3, 70, -91)]);
    // Even a plan that ended long ago holds nobody up when there is no popup to show.
    expect(showDevSubscription()).toBe(false);
  });

  it('never covers a call for help', () => {
    let isInEmergency = true;
    // A function is plugged in, so the answer is asked for at each call and can change between two
    // of them.
    vehicleNeeds.plug({ isInEmergency: () => isInEmergency });
    const heard = record('TOGGLE_INFOBAR');
    const { showDevSubscription } = Devices.instance;
    Devices.instance.saveSubscriptionData([plan(3, 70, -1)]);
    // During the emergency the notice is reduced to the bar, announced once for both calls, and no
    // modal opens.
    expect([showDevSubscription(), showDevSubscription(), openedFor()]).toEqual([false, false, []]);
    expect(heard).toHaveLength(1);
    isInEmergency = false;
    // Once the emergency is over the same plan opens the modal, so the calls before must not have
    // marked it as shown.
    expect([showDevSubscription(), openedFor()]).toEqual([true, ['subscription_exp_modal']]);
  });

  // The notice has to go both when the tracker is taken off and when the vehicle is missing from a
  // new list.
  it.each([
    ['tracker', () => EE.emitEvent(EVENT_TYPES.UN_MAP, { devId: 70 })],
    ['vehicle', () => Vehicles.instance.saveVehicle([])],
  ])('goes with its %s', (_what, remove) => {
    Devices.instance.saveDevices([device(70)]);
    Devices.instance.saveSubscriptionData([plan(3, 70, -1)]);
    Devices.instance.showDevSubscription();
    Devices.instance.showDevSubscription();
    // Recording starts only now, so the events seen are those of the removal and not those that
    // brought the notice up.
    const heard = record('TOGGLE_INFOBAR');
    remove();
    // The last event counts, so nothing may put the bar back after it was hidden.
    expect(heard.at(-1)).toMatchObject(['TOGGLE_INFOBAR', { show: false, priority: 1 }]);
  });

  it('names the vehicle whose plan has ended, as another one may be selected', () => {
    const heard = record('TOGGLE_INFOBAR');
    Devices.instance.saveSubscriptionData([plan(1, 90, -1)]);
    Devices.instance.showDevSubscription();
    // Vehicle 7 is selected while the plan belongs to 9, so the title has to begin with the
    // registration of 9, followed by some text.
    Devices.instance.saveSubscriptionData([plan(1, 90, -1)], true);
    expect(heard.at(-1)).toMatchObject([
      'TOGGLE_INFOBAR',
      { title: { text: expect.stringMatching(/^RJ 9: ./) } },
    ]);
  });
});
