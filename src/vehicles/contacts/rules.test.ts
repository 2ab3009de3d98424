/*
 * Checks which changes of a contact are allowed for vehicle 7, which begins with Asha and Ravi,
 * while B belongs to vehicle 8.
 */
import { beforeEach, expect, it } from 'vitest';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { type Contact, entryOf, mistakeIn } from './rules';

const contact = (idx: number, nm: string, cmob: string, vid = 7): Contact => {
  return { idx, nm, cmob, vid, ctrName: 'India' };
};
const asha = contact(1, 'Asha', '+915555510021');

beforeEach(() => {
  startWithVehicle();
  Realm.write(() => {
    for (const row of [
      asha,
      contact(2, 'Ravi', '+915555510022'),
      contact(3, 'B', '+915555510023', 8),
    ]) {
      Realm.create('EmergencyContact', row);
    }
  });
});

// The last column is the expected mistake, undefined where the change is allowed. Asha's own
// number passes with a new name, B's passes because it is another vehicle's, and Ravi's does not.
it.each([
  ['another number', 'Asha', '5555510029', undefined],
  ['another name', 'Asha Sharma', '5555510021', undefined],
  ['that of another vehicle', 'Asha', '5555510023', undefined],
  ['nothing new', 'Asha', '5555510021', 'EMERGENCY_CONTACT_ALREADY_EXISTS'],
  ['somebody who is named already', 'Asha R', '5555510022', 'EMERGENCY_CONTACT_ALREADY_EXISTS'],
  ['the user', 'Asha', '9876543210', 'OWN_CONTACT_ERROR'],
  ['nobody', '', '5555510029', 'EMPTY_NAME_MSG'],
])('a contact changed to %s', (_what, nm, num, mistake) => {
  expect(mistakeIn({ nm, num }, 7, asha)).toBe(mistake);
});

it('never takes a number from abroad for one at home', () => {
  const friend = contact(4, 'Joe', '+16505550123');
  // entryOf cuts off only the home code, so this number keeps its +1 and is refused. Cut to its
  // last ten digits, it would look like one at home.
  expect(mistakeIn({ ...entryOf(friend), nm: 'Joseph' }, 7, friend)).toBe('INCORRECT_NUMBER_MSG');
});
