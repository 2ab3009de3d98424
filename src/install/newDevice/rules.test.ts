import { expect, it } from 'vitest';
import { type Form, findMistake, mappingOf, readCode } from './rules';

const IMEI = '359000000005001';
const UID = 'TARVO00000000000005001AB';
const form: Form = {
  imei: IMEI,
  uuid: UID,
  country: { nm: 'India' },
  typ: 1,
  isKnown: false,
  make: { idx: 11, nm: 'Aravalli' },
  model: { idx: 111, nm: 'Banas 125', tcap: 10 },
  reg: 'rj 14 ab 1234',
  isTemporary: false,
};
const known = { isKnown: true, make: undefined, model: undefined, reg: '', country: undefined };

it.each<[string | undefined, Partial<Form>, { idx: number }?]>([
  [undefined, {}],
  ['PLS_ENTER_VAL_IMEI', { imei: IMEI.slice(1) }],
  ['PLS_ENTER_VAL_IMEI', { imei: `${IMEI.slice(1)} ` }],
  ['PLS_ENTER_VAL_UUID', { uuid: UID.slice(1) }],
  ['SELECT_VEH_TYPE', { typ: undefined, make: undefined, reg: '' }],
  ['INCORRECT_REG_MSG', { reg: 'RJ 14 A 12' }],
  ['INCORRECT_REG_MSG', { reg: 'RJ14ABCD1234' }],
  [undefined, { reg: 'RJ14ABC1234' }],
  ['INCORRECT_BIKE_MAKE_MSG', { make: undefined }],
  ['INCORRECT_BIKE_MODEL_MSG', { model: undefined }],
  ['COUNTRY_ERROR', { country: undefined }],
  ['CHOOSE_VEHICLE', known],
  [undefined, { ...known, known: 7 }],
  // Of the vehicle that the page was opened for nothing has to be said.
  [undefined, { ...known, isKnown: false, typ: undefined }, { idx: 7 }],
  ['CHOOSE_VEHICLE', {}, { idx: -1 }],
])('says what is wrong: %s', (message, changes, vehicle) => {
  expect(findMistake({ ...form, ...changes }, vehicle)?.message).toBe(message);
});

it('tells the server of a new vehicle, or only which one it is', () => {
  const box = { imei: IMEI, uuid: UID.toLowerCase() };
  expect(mappingOf(form, { idx: 7 })).toEqual({ ...box, vid: 7 });
  expect(mappingOf({ ...form, isKnown: true, known: 8 })).toEqual({ ...box, vid: 8 });
  const vehicle = { typ: 1, mk: 11, vmk: 'Aravalli', md: 111, mo: 'Banas 125', tcap: 10 };
  expect(mappingOf({ ...form, isTemporary: true })).toEqual({
    ...box,
    ...vehicle,
    reg: 'RJ14AB1234',
    ctrName: 'India',
    temp: true,
  });
});

it('reads the codes on a box', () => {
  const read = (type: string, data: string) => readCode({ type, data });
  expect(read('QR_CODE', `${IMEI} ${UID}`)).toEqual({ imei: IMEI, uuid: UID.toLowerCase() });
  expect(read('QR_CODE', IMEI)).toBeUndefined();
  expect(read('CODE_128', IMEI)).toEqual({ imei: IMEI });
  expect(read('CODE_128', `${IMEI}0`)).toEqual({ imei: IMEI });
  expect(read('CODE_128', IMEI.slice(1))).toEqual({});
  expect(read('EAN_13', IMEI)).toEqual({});
});
