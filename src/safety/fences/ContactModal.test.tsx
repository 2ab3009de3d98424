/*
 * Checks that a contact picked from the phone book brings its name and number into what is saved,
 * and that a nameless one keeps the name already there. The phone book is a stub that answers at
 * once.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MC, startApplication } from '../../testing';
import * as contacts from '../../ui/contacts';
import { selectContact } from './ContactModal';

vi.mock('../../ui/contacts', () => ({ hasPhoneBook: true, pickContacts: vi.fn() }));
vi.mock('../../platform', async (real) => ({
  ...(await real<object>()),
  contactsPermissionAndroid: async () => true,
}));

beforeEach(startApplication);
afterEach(cleanup);

it.each([
  ['Asha Sharma', 'Asha Sharma'],
  ['', 'Didi'],
])('takes the name "%s" of the phone book for "%s"', async (fullName, nm) => {
  const number = '5555510021';
  vi.mocked(contacts.pickContacts).mockImplementation((_key, _limit, onPicked) =>
    onPicked([{ fullName, number, initials: '', color: '' }]),
  );
  const save = vi.fn();
  await selectContact({ nm: 'Didi', mob: '' }, save);
  // The dialog is handed to `MC` and not drawn by the caller, so the test draws what was opened
  // last.
  render(MC.open.mock.lastCall![0].content);
  fireEvent.click(screen.getByLabelText('Pick from your contacts'));
  fireEvent.click(screen.getByText('Save'));
  expect(save.mock.calls).toEqual([[{ nm, mob: number }]]);
});
