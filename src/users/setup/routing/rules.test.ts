import { beforeAll, beforeEach, expect, it } from 'vitest';
import { type Change, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { vehiclesToChoose } from '../../../store/selected';
import { startTestStore } from '../../../store/testing';
import { definePages } from '../../../ui/navigation';
import { nextStep, SETUP_STAGE, setupStage } from './rules';

const [BIKE, CAR, OTHER, BUS] = [1, 2, 5, 6];
const [WIRED, WIRELESS, SIM] = [1, 2, 3];
const [OBD, THREE_WIRES, FOUR_WIRES] = [1, 3, 4];

const Nothing = () => null;

beforeAll(() => {
  definePages({
    DeviceInstallation: Nothing,
    InstallationProcess: Nothing,
    NimboInstallation: Nothing,
    ObdInstallation: Nothing,
    SimActivation: Nothing,
    WirelessInst: Nothing,
  });
});
beforeEach(() => {
  startTestStore();
});

interface Case {
  user?: Change<'User'> | object;
  vehicles?: object[];
  device?: object;
  step?: number;
  contacts?: number;
  tour?: boolean;
}

/** The next step of a user with one motorcycle that has a calibrated tracker, but for what is said. */
function stepOf({ user, vehicles = [{}], device, step, contacts = 2, tour }: Case): string {
  Realm.write(() => {
    const known = { idx: 1, uh: 'a', fn: 'A', cmob: '+919000000001', isCurr: true, mbv: true };
    Realm.create('User', { ...known, ...user });
    for (const [i, vehicle] of vehicles.entries()) {
      const bike = { idx: 10 + i, uid: 1, typ: BIKE, prod: 1, did: 20 + i, hwtyp: WIRED };
      Realm.create('Bikes', { ...bike, ...vehicle });
    }
    const tracker = { idx: 20, vid: 10, imei: 1, wiredConf: THREE_WIRES, clbd: true };
    Realm.create('Device', { ...tracker, ...device });
    for (let idx = 1; idx <= contacts; idx++) {
      Realm.create('EmergencyContact', { idx, nm: 'B', cmob: '+91', vid: 10, ctrName: 'India' });
    }
    if (step) Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(10), step, true);
    if (tour) Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG, true, true);
  });
  const next = nextStep(Realm.objects('User').at(0)!);
  const where = 'route' in next ? next.route : next.to;
  return 'vehicle' in next ? `${where} ${next.vehicle.idx}` : where;
}

const unverified = { mbv: false };
const several = [{}, {}];
const half = { clbd: false };

it.each<[string, Case, string]>([
  ['an Indian number is verified first', { user: unverified, vehicles: [] }, 'verify number'],
  ['no number counts as Indian', { user: { ...unverified, cmob: '' } }, 'verify number'],
  ['other numbers are not', { user: { ...unverified, cmob: '+14155550100' } }, 'enter 10'],
  ['nobody has to have a vehicle', { vehicles: [] }, 'add vehicle'],
  ['a bus is no vehicle', { vehicles: [{ typ: BUS }], user: { selVeh: 10 } }, 'add vehicle'],
  ['the only vehicle is taken', {}, 'enter 10'],
  ['the selected one is kept', { vehicles: several, user: { selVeh: 11 } }, 'enter 11'],
  ['one that is gone is not', { vehicles: several, user: { selVeh: 9 } }, 'choose vehicle'],

  ['three wires, last step', { device: half, step: 6 }, 'DeviceInstallation 10'],
  ['three wires, past the last step', { device: half, step: 7 }, 'enter 10'],
  ['a car has no lean angle', { vehicles: [{ typ: CAR }], device: half, step: 6 }, 'enter 10'],
  ['SIM first', { device: { ...half, wiredConf: FOUR_WIRES }, step: 1 }, 'SimActivation 10'],
  ['four wires', { device: { ...half, wiredConf: FOUR_WIRES }, step: 3 }, 'InstallationProcess 10'],
  ['a plug', { device: { ...half, wiredConf: OBD }, step: 2 }, 'ObdInstallation 10'],
  ['a plug, past it', { device: { ...half, wiredConf: OBD }, step: 3 }, 'enter 10'],
  ['SIM tracker', { vehicles: [{ hwtyp: SIM }], device: half, step: 2 }, 'NimboInstallation 10'],
  ['its card first', { vehicles: [{ hwtyp: SIM }], device: half, step: 1 }, 'SimActivation 10'],
  ['one of tomorrow', { vehicles: [{ hwtyp: 9 }], device: half, step: 2 }, 'enter 10'],
  ['wireless', { vehicles: [{ hwtyp: WIRELESS }], device: half, step: 2 }, 'WirelessInst 10'],
  ['calibrated', { step: 3 }, 'enter 10'],
  ['by us', { vehicles: [{ clbdByCrm: true }], device: half, step: 3 }, 'enter 10'],

  ['nobody to call', { contacts: 0, tour: true }, 'add contacts 10'],
  ['a plug feels no fall', { contacts: 0, device: { wiredConf: OBD } }, 'enter 10'],
  ['nor does an unknown harness', { contacts: 0, device: { wiredConf: null } }, 'enter 10'],
  ['nor a wireless tracker', { contacts: 0, vehicles: [{ hwtyp: WIRELESS }] }, 'enter 10'],
  ['nobody can tell of one', { contacts: 0, vehicles: [{ did: null }] }, 'enter 10'],
  ['the tour comes last', { tour: true }, 'take tour 10'],
])('%s', (_what, situation, expected) => {
  expect(stepOf(situation)).toBe(expected);
});

it.each<[string, Case, keyof typeof SETUP_STAGE]>([
  ['everything is done', { user: { selVeh: 10 } }, 'READY'],
  ['no vehicle is chosen', {}, 'VEHICLE_NOT_CHOSEN'],
  ['the vehicle is gone', { user: { selVeh: 9 } }, 'VEHICLE_UNFINISHED'],
  ['the number is not verified', { user: { ...unverified, selVeh: 10 } }, 'VEHICLE_UNFINISHED'],
  ['nobody is there to call', { user: { selVeh: 10 }, contacts: 0 }, 'VEHICLE_UNFINISHED'],
  ['the tour is still to come', { user: { selVeh: 10 }, tour: true }, 'VEHICLE_UNFINISHED'],
  ['a tracker is half fitted', { user: { selVeh: 10 }, device: half, step: 3 }, 'READY'],
  ['a bus is chosen', { user: { selVeh: 10 }, vehicles: [{ typ: BUS }] }, 'READY'],
])('%s', (_what, situation, stage) => {
  stepOf(situation);
  expect(setupStage()).toBe(SETUP_STAGE.SETTINGS_MISSING);
  Realm.write(() => Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1 }));
  expect(setupStage()).toBe(SETUP_STAGE[stage]);
});

it('takes a bus only when the user has just chosen it', () => {
  const situation = { vehicles: [{ typ: BUS }, {}, {}], user: { selVeh: 10 }, contacts: 0 };
  expect(stepOf(situation)).toBe('choose vehicle');
  expect(nextStep(Realm.objects('User').at(0)!, 10)).toMatchObject({
    to: 'add contacts',
    vehicle: { idx: 10 },
  });
});

it('offers vehicles with a tracker first, and a bus only with one', () => {
  stepOf({
    vehicles: [{ did: null }, { typ: BUS, did: null }, { typ: BUS }, { typ: OTHER, did: null }, {}],
  });
  expect(vehiclesToChoose().map(({ idx }) => idx)).toEqual([12, 14, 10, 13]);
});
