import { beforeEach, describe, expect, it } from 'vitest';
import { type Change, Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { needsEmergencyContacts, needsMobileVerification, SETUP_STAGE, setupStage } from './rules';

const VEHICLE = 7;

/** A user whose number is verified and whose tracker has four wires, but nobody to call. */
function start(vehicle: Parameters<typeof startWithVehicle>[0] = {}, wiredConf: number | null = 4) {
  startWithVehicle(vehicle);
  Realm.write(() => {
    Realm.create('User', { idx: 1, mbv: true }, true);
    Realm.create('Device', { idx: 70, vid: VEHICLE, imei: 1, wiredConf });
  });
}
const addContact = () =>
  Realm.write(() => {
    Realm.create('EmergencyContact', { idx: 1, nm: 'B', cmob: '+911', vid: VEHICLE, ctrName: '' });
  });

describe('emergency contacts', () => {
  it.each([
    ['a wired tracker with four wires', {}, 4, true],
    ['a tracker on the diagnosis port', {}, 1, false],
    ['a tracker without a known harness', {}, null, false],
    ['a wireless tracker', { hwtyp: 2 }, 4, false],
    ['a vehicle without a tracker', { did: null }, 4, false],
  ])('%s', (_case, vehicle, wiredConf, isNeeded) => {
    start(vehicle, wiredConf);
    expect(needsEmergencyContacts(VEHICLE)).toBe(isNeeded);
    addContact();
    expect(needsEmergencyContacts(VEHICLE)).toBe(false);
  });
});

it.each([
  ['+919876543210', false, true],
  ['+919876543210', true, false],
  ['+447700900123', false, false],
  ['', false, true],
])('number %s, verified %s: asks for a code %s', (cmob, mbv, isNeeded) => {
  expect(needsMobileVerification({ cmob, mbv })).toBe(isNeeded);
});

describe('the set-up stage', () => {
  beforeEach(() => {
    start();
    addContact();
    Realm.write(() => Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1 }));
  });

  it('lets a user in who has done everything', () => {
    expect(setupStage()).toBe(SETUP_STAGE.READY);
  });

  const user = (change: Partial<Change<'User'>>) => () =>
    Realm.create('User', { idx: 1, ...change }, true);
  it.each([
    ['another user’s settings', () => Realm.delete(Realm.objects('UserSettings')), 1],
    ['no vehicle chosen', user({ selVeh: 0 }), 3],
    ['a vehicle that is gone', user({ selVeh: 8 }), 2],
    ['an unverified number', user({ mbv: false }), 2],
    ['nobody to call', () => Realm.delete(Realm.objects('EmergencyContact')), 2],
    ['a tour that is still to come', () => Realm.setKeyValue('showOnboarding', true, true), 2],
  ])('%s', (_case, change, stage) => {
    Realm.write(change);
    expect(setupStage()).toBe(stage);
  });
});
