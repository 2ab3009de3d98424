/*
 * Runs the contact picker on a stubbed phone book: choosing up to a limit, the outcomes that leave
 * no list open, and a choice made on the phone that exceeds the limit. The callbacks push into one
 * shared array, so the tests check what was reported and in which order.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import * as book from '../../host/contacts/phoneBook';
import { surroundings } from '../../host/panel/surroundings';
import { ModalContainer } from '../overlay';
import { ContactPicker } from './ContactPicker';

const person = (givenName: string, ...numbers: string[]) => ({
  givenName,
  familyName: '',
  numbers,
});
const ASHA = person('Asha', '+91 55555 10021');
/**
 * Two numbers make two rows, which the tests on the limit depend on.
 */
const RAVI = person('Ravi', '5555510022', '5555510023');

const heard: unknown[] = [];
beforeEach(() => {
  heard.length = 0;
  surroundings.set({ permissions: { 'android.permission.READ_CONTACTS': 'granted' } });
  // The case of the broken phone book logs its error, so a logger that does nothing has to be
  // there.
  provide({ CL: { logException: () => {} } as never });
});
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

/**
 * The asynchronous `act` lets the reading and the state changes that follow settle, so a test can
 * look at the screen right after awaiting this.
 */
const show = (reading: () => Promise<book.PhoneBook>, limit?: number) => {
  vi.spyOn(book, 'readPhoneBook').mockImplementation(reading);
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 0, left: 0, right: 0, bottom: 0 };
  return act(async () => {
    render(
      <SafeAreaProvider initialMetrics={{ frame, insets }}>
        <ModalContainer />
        <ContactPicker
          limit={limit}
          onContactsSelect={(chosen) => heard.push(chosen.map(({ number }) => number))}
          onError={(text) => heard.push(text)}
          onPickerClose={() => heard.push('closed')}
        />
      </SafeAreaProvider>,
    );
  });
};
const press = (name: string) => fireEvent.click(screen.getByLabelText(name));
const search = (value: string) =>
  fireEvent.change(screen.getByLabelText('Search'), { target: { value } });
const save = () => fireEvent.click(screen.getByText('Save'));

it('hands over who was chosen, in the order of the list and no more than wanted', async () => {
  // The rows are Asha at 0 and Ravi at 1 and 2. The search picks place 2, then Asha adds 0, and
  // the press on place 1 is refused because the limit of 2 is reached. Saving sorts the places, so
  // Asha comes first.
  await show(async () => ({ people: [RAVI, ASHA] }), 2);
  search('rav');
  press('Ravi, 5555510023');
  search('');
  press('Asha, 5555510021');
  press('Ravi, 5555510022');
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  save();
  expect(heard).toEqual([['5555510021', '5555510023'], 'closed']);
});

it.each<[string, () => Promise<book.PhoneBook>, unknown[]]>([
  [
    'can’t be read',
    async () => {
      throw new Error('broken');
    },
    [expect.stringContaining('wrong'), 'closed'],
  ],
  [
    'holds no mobile number',
    async () => ({ people: [person('Shop', '0141 123')] }),
    ['There is no mobile number in your phone book.', 'closed'],
  ],
  [
    'has let the user pick already',
    async () => ({ people: [ASHA], areChosen: true }),
    [['5555510021'], 'closed'],
  ],
  ['has let the user pick nobody', async () => ({ people: [], areChosen: true }), ['closed']],
])('leaves nothing open when the phone book %s', async (_case, reading, expected) => {
  await show(reading, 1);
  expect(heard).toEqual(expected);
  expect(screen.queryByText('Save')).toBeNull();
});

it('asks again when the phone gave more than wanted', async () => {
  // Ravi is one person but gives two rows, more than the limit of 1, so the list opens and nothing
  // is reported yet.
  await show(async () => ({ people: [RAVI], areChosen: true }), 1);
  expect(heard).toEqual([]);
  expect(screen.getAllByRole('checkbox')).toHaveLength(2);
});
