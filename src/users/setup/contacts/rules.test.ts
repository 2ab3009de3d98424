import { expect, it } from 'vitest';
import { Realm } from '../../../store';
import { startTestStore } from '../../../store/testing';
import { errorsOf, isComplete } from './rules';

it('refuses people who can’t help, and everybody a second time', () => {
  startTestStore();
  Realm.write(() => {
    const own = { idx: 1, uh: 'a', fn: 'A', cmob: '+919000000001', isCurr: true };
    Realm.create('User', own);
    const contact = { nm: 'B', cmob: '+919000000002', ctrName: 'India' };
    Realm.create('EmergencyContact', { ...contact, idx: 1, vid: 10 });
  });
  const errors = (vid: number, ...numbers: string[]) =>
    errorsOf(
      numbers.map((num) => ({ nm: 'C', num })),
      vid,
    );
  expect(errors(10, '9000000001', '9000000002', '900000000', '9000000003', '9000000003')).toEqual([
    'OWN_CONTACT_ERROR',
    'EMERGENCY_CONTACT_ALREADY_EXISTS',
    'INCORRECT_NUMBER_MSG',
    undefined,
    'EMERGENCY_CONTACT_ALREADY_EXISTS',
  ]);
  // Each vehicle has its own.
  expect(errors(11, '9000000002')).toEqual([undefined]);
});

it.each([
  ['A', '5000000001', true],
  ['A', '4000000001', false],
  ['A', '500000000', false],
  ['', '5000000001', false],
])('%s %s is complete: %s', (nm, num, expected) => {
  expect(isComplete({ nm, num })).toBe(expected);
});
