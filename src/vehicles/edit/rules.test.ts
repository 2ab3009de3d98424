/*
 * Checks the rules of the vehicle form against a small database: which types are offered, what the
 * form begins with, what counts as a mistake, and what is sent for a new or a changed vehicle.
 * Cases about a stored vehicle first write it with its tracker and then pass on a plain copy,
 * since the harness is looked up in the Device table and not in the vehicle.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Realm, type Values } from '../../store';
import { startWithVehicle } from '../../store/testing';
import {
  changesOf,
  type Details,
  detailsAtFirst,
  findMistake,
  type Opening,
  recordOf,
  typesOffered,
} from './rules';

/**
 * Written out as numbers and not imported, so a changed constant makes these tests fail.
 */
const [BIKE, CAR, TRUCK, OBJECT, CYCLE] = [1, 2, 4, 5, 7];
const [PETROL, DIESEL] = [1, 2];
const [OBD, FOUR_WIRES] = [1, 4];
const WIRELESS = 2;

/** A motorcycle (7) with a wired tracker (70) that has four wires. */
beforeEach(() => {
  startWithVehicle({ reg: 'RJ14AS3501', mk: 11, vmk: 'Aravalli', md: 112, mo: 'Sawai 350' });
});
/**
 * Changes vehicle 7, gives its tracker the harness and returns the vehicle as a plain object,
 * which later writes leave alone.
 */
const stored = (changes: Partial<Values<'Bikes'>> = {}, harness = FOUR_WIRES) => {
  Realm.write(() => {
    Object.assign(Realm.objectForPrimaryKey('Bikes', 7)!, changes);
    // The last argument lets Realm update a row that has this key already; without it a second row
    // 70 would throw.
    Realm.create('Device', { idx: 70, vid: 7, imei: 1, wiredConf: harness }, true);
  });
  return Realm.objectForPrimaryKey('Bikes', 7)!.toJSON();
};

describe('the types to choose from', () => {
  // The openings are functions because the table is built before beforeEach has run, when there is
  // no vehicle 7 to read yet.
  it.each<[string, () => Opening, number[]]>([
    ['without a tracker', () => ({}), [1, 2, 3, 4]],
    ['for a plug', () => ({ wiredConf: OBD }), [CAR, TRUCK]],
    ['for a wireless tracker', () => ({ isWireless: true }), [1, 2, 3, 4, OBJECT]],
    ['first vehicle', () => ({ isWireless: true, addingFirstVeh: true }), [1, 2, 3, 4]],
    ['of one with a plug', () => ({ selectedVehicle: stored({}, OBD) }), [CAR, TRUCK]],
    [
      'of one with a wireless tracker',
      () => ({ selectedVehicle: stored({ hwtyp: WIRELESS }) }),
      [1, 2, 3, 4, OBJECT],
    ],
  ])('%s', (_case, opening, types) => {
    expect(typesOffered(opening())).toEqual(types);
  });
});

it('presets a car for a plug, but never in place of what is stored', () => {
  expect(detailsAtFirst({ wiredConf: OBD })).toMatchObject({ typ: CAR, ftyp: PETROL });
  // A plug alone would preset a car with petrol; the stored truck with diesel must win over both.
  const selectedVehicle = stored({ typ: TRUCK, ftyp: DIESEL }, OBD);
  expect(detailsAtFirst({ selectedVehicle })).toEqual({
    typ: TRUCK,
    ftyp: DIESEL,
    make: { idx: 11, nm: 'Aravalli' },
    model: { idx: 112, nm: 'Sawai 350' },
    reg: 'RJ14AS3501',
  });
});

const make = { idx: 11, nm: 'Aravalli' };
const model = { idx: 112, nm: 'Sawai 350', tcap: 13, mlg: 36 };
/**
 * The spaces and small letters are meant to be there: they don't count as a mistake, and recordOf
 * sends RJ14AS3501.
 */
const whole: Details = { typ: BIKE, ftyp: PETROL, make, model, reg: ' rj14 as 3501 ' };

it.each<[string, Partial<Details>, string | undefined]>([
  ['all there', {}, undefined],
  ['no fuel', { ftyp: null }, 'SELECT_FUEL_TYPE'],
  ['no make', { make: undefined, model: undefined }, 'INCORRECT_BIKE_MAKE_MSG'],
  ['no model', { model: undefined }, 'INCORRECT_BIKE_MODEL_MSG'],
  ['too short', { reg: 'RJ14AS3' }, 'INCORRECT_REG_NO'],
  ['a hyphen', { reg: 'RJ-14AS350' }, 'INCORRECT_REG_NO'],
  ['an object', { typ: OBJECT, make: undefined, model: undefined, reg: '' }, undefined],
])('%s', (_case, changes, message) => {
  // Both lists have an entry, so a missing make or model counts as a mistake here.
  const lists = { makes: [make], models: [model] };
  expect(findMistake({ ...whole, ...changes }, lists)?.message).toBe(message);
});

it('asks for nothing that can’t be given', () => {
  const bare = { ...whole, make: undefined, model: undefined };
  // An empty list and one that has not been fetched are treated alike: nothing can be chosen, so
  // nothing is demanded.
  expect(findMistake(bare, { makes: [], models: undefined })).toBeUndefined();
  const cycle = { ...whole, typ: CYCLE, reg: '' };
  // A stored null and an empty field both become an empty text, so with the same type the number
  // counts as unchanged.
  expect(findMistake(cycle, {}, { typ: CYCLE, reg: null })).toBeUndefined();
  // As the type differs from the stored one, the empty number is checked after all.
  expect(findMistake(cycle, {}, { typ: BIKE, reg: null })?.field).toBe('reg');
});

it('sends a new vehicle with its tank and mileage, and an object by its name', () => {
  expect(recordOf(whole)).toEqual({
    typ: BIKE,
    ftyp: PETROL,
    reg: 'RJ14AS3501',
    mk: 11,
    vmk: 'Aravalli',
    md: 112,
    mo: 'Sawai 350',
    tcap: 13,
    mlg: 36,
  });
  // The make and model are still in the details, yet must not be sent; the name keeps its small
  // letters.
  const boat = { ...whole, typ: OBJECT, reg: 'Boat' };
  expect(recordOf(boat, true)).toEqual({ typ: 5, ftyp: 1, reg: 'Boat', mo: '', hwtyp: 2 });
});

it('sends of a changed vehicle only what the server does not know', () => {
  const vehicle = { idx: 7, reg: 'RJ14AS3501', ftyp: PETROL };
  const same = { idx: 7, typ: BIKE, mk: 11, vmk: 'Aravalli', md: 112, mo: 'Sawai 350' };
  // Once the spaces are gone and the letters are capitals, the number equals the stored one, so
  // neither it nor the fuel is sent.
  expect(changesOf({ ...whole, reg: 'rj14 AS3501' }, vehicle)).toEqual(same);
  expect(changesOf({ ...whole, ftyp: DIESEL, typ: OBJECT, reg: 'Boat' }, vehicle)).toEqual({
    idx: 7,
    typ: OBJECT,
    mk: null,
    vmk: null,
    md: null,
    mo: null,
    reg: 'Boat',
    ftyp: DIESEL,
  });
});
