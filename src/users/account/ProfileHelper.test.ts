import { beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { ProfileHelper } from '.';

const addContacts = (count: number) =>
  Realm.write(() => {
    for (let idx = 1; idx <= count; idx++) {
      Realm.create('EmergencyContact', { idx, nm: 'B', cmob: '+911', vid: 7, ctrName: '' });
    }
  });

/** A complete profile, but for the people to call. */
beforeEach(() => {
  startWithVehicle();
  Realm.write(() => {
    const change = { dp: '/me.png', eml: 'a@b.in', emv: true, blod: 1, ln: 'Rao', dob: 0 };
    Realm.create('User', { idx: 1, ...change }, true);
    Realm.create('Insurance', {
      idx: 1,
      ityp: 1,
      iprov: 3,
      ino: '7',
      ipol: 'P',
      iprovnm: 'Arogya',
    });
  });
});

it('weighs what is there and names what is missing first', () => {
  const onPress = vi.fn();
  const helper = new ProfileHelper({ vehicleSettHandler: onPress });
  const state = () => [helper.getProfilePercent(), helper.getIncompleteField()?.key];
  const change = (edit: () => unknown) => {
    Realm.write(edit);
    return state();
  };
  expect(state()).toEqual([70, 'ec']);
  expect(helper.getIncompleteField()?.onPress).toBe(onPress);
  addContacts(3);
  expect(state()).toEqual([100, undefined]);

  const user = Realm.objects('User').at(0)!;
  expect(change(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 }))).toEqual(
    [85, 'ec'],
  );
  expect(change(() => Realm.delete(Realm.objects('Bikes')))).toEqual([70, undefined]);
  expect(change(() => Object.assign(user, { blod: -1 }))).toEqual([55, 'bg']);
  expect(change(() => Object.assign(Realm.objects('Insurance').at(0)!, { ipol: null }))).toEqual([
    50,
    'mi',
  ]);
  expect(change(() => Object.assign(user, { emv: false }))).toEqual([41, 'emv']);
  expect(change(() => Object.assign(user, { eml: null }))).toEqual([35, 'eml']);
});

it('lists what is set, below a header when it can be changed', () => {
  const values = (rows: ReturnType<ProfileHelper['getUserFields']>) =>
    rows.map((row) => (row.header ? 'header' : row.col2));
  expect(values(new ProfileHelper().getUserFields())).toEqual([
    'Asha Rao',
    'a@b.in',
    '+919876543210',
    '1 Jan 1970',
  ]);
  const helper = new ProfileHelper({ MIHandler() {} });
  expect(values(helper.getMedicalInsuranceFields())).toEqual(['header', 'A+', 'Arogya', 'P', '7']);
});
