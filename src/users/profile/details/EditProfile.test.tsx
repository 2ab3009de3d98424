/*
 * Runs the profile page and the contact dialog on a filled store, with the server calls mocked so
 * that the tests decide what is answered and when. Lists and dialogs reach the mocked `MC` as
 * content, so `choose` and `fill` render it themselves, act on it and take it away again. Both
 * click inside an awaited `act`, which lets settled promises and redraws through before the next
 * step.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../../store';
import { getCountryFromCountries } from '../../../store/constants/callingCodes';
import { startWithVehicle } from '../../../store/testing';
import { MC, startApplication } from '../../../testing';
import { container, Stack } from '../../../ui/navigation';
import { Common, Users } from '../../account';
import { fetchCities, fetchStates } from '../../places';
import { Services } from '../../signin';
import { changeContact, confirmContact } from '../contact/api';
import { ContactChange } from '../contact/ContactChange';
import '..';
import { EditProfile } from './EditProfile';
import { saveDetails } from './saveDetails';

// Vitest lifts these mocks above the imports, so the page and the dialog get them too.
vi.mock('../contact/api', () => ({ changeContact: vi.fn(), confirmContact: vi.fn() }));
vi.mock('./saveDetails', () => ({ saveDetails: vi.fn() }));
vi.mock('../../places', () => ({
  fetchStates: vi.fn(),
  fetchCities: vi.fn(),
  fetchAllCities: vi.fn(),
}));

beforeEach(() => {
  startApplication();
  startWithVehicle();
  for (const manager of [Common, Users, Services]) manager.startInstance();
});
// A page left over would be found by the next test's `screen` queries.
afterEach(cleanup);

const Nothing = () => null;
const saveButton = () => screen.getByRole('button', { name: 'Save' });

it('closes no other page when the answer comes after the user has left', async () => {
  // Replaced as soon as the promise is made, so that the test can settle it later.
  let answer = (_refusal: undefined): void => {};
  vi.mocked(saveDetails).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  render(
    <NavigationContainer ref={container}>
      <Stack
        table={{
          First: { component: Nothing },
          Profile: { component: Nothing },
          EditProfile: { text: 'Edit' },
        }}
      />
    </NavigationContainer>,
  );
  await act(async () => container.navigate('Profile'));
  await act(async () => container.navigate('EditProfile'));
  fireEvent.click(saveButton());
  await act(async () => container.goBack());
  await act(async () => answer(undefined));
  // The stack was First, Profile, EditProfile, and the user has gone back once; a second step back
  // by the late answer would end on First.
  expect(container.getCurrentRoute()?.name).toBe('Profile');
});

/** Opens a field's list and chooses from it. */
async function choose(field: string, option: string): Promise<void> {
  fireEvent.click(screen.getByRole('combobox', { name: field }));
  const list = render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {MC.open.mock.lastCall![0].content}
    </SafeAreaProvider>,
  );
  await act(async () => fireEvent.click(list.getByRole('menuitem', { name: new RegExp(option) })));
  // Otherwise the menu's items would still be in the document at the next choice.
  list.unmount();
}

it('loses no city: not by choosing the same place again, nor before another state has its cities', async () => {
  const { gid: ctrid, nm: ctrName } = getCountryFromCountries('ctrc', 'AU')!;
  const home = { ctrid, ctrName, sid: 29, sName: 'Tasmania', cid: 290, cName: 'Hobart' };
  Realm.write(() => Realm.create('User', { idx: 1, ...home }, true));
  const states = [
    { idx: 29, nm: 'Tasmania' },
    { idx: 30, nm: 'Victoria' },
  ];
  vi.mocked(fetchStates).mockResolvedValue({ ok: true, data: states } as never);
  vi.mocked(fetchCities).mockResolvedValue({ ok: true, data: [{ idx: 290, nm: 'Hobart' }] });
  // A text is a refusal, so the page stays open for the second half.
  vi.mocked(saveDetails).mockResolvedValue('Not now.');
  await act(async () =>
    render(
      <NavigationContainer>
        <EditProfile />
      </NavigationContainer>,
    ),
  );
  // Both are what the user already has; taken for a change, either could empty the fields that
  // depend on it.
  await choose('State', 'Tasmania');
  await choose('Country', ctrName);
  await act(async () => fireEvent.click(saveButton()));
  expect(vi.mocked(saveDetails).mock.lastCall?.[1]).toMatchObject({
    state: { nm: 'Tasmania' },
    city: { nm: 'Hobart' },
  });

  let answer = (_cities: Awaited<ReturnType<typeof fetchCities>>): void => {};
  vi.mocked(fetchCities).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // Forgets the calls so far but keeps the refusal as the answer.
  vi.mocked(saveDetails).mockClear();
  await choose('State', 'Victoria');
  // Pressed twice: while Victoria's cities are still on their way, and when Melbourne has come but
  // is not chosen. Hobart belongs to Tasmania, so neither press may save.
  fireEvent.click(saveButton());
  await act(async () => answer({ ok: true, data: [{ idx: 300, nm: 'Melbourne' }] }));
  fireEvent.click(saveButton());
  screen.getByText(/choose your city/);
  expect(saveDetails).not.toHaveBeenCalled();
});

/**
 * `ContactChange` reads `outcome` to tell a refusal from a server out of reach.
 */
const answer = (data: unknown, status = 200) =>
  ({ ok: status === 200, outcome: 'answer', status, data }) as never;

/** Types into the dialog as it is now, and presses one of its buttons. */
async function fill(field: string, value: string, button: string): Promise<void> {
  // Updates are listed after openings, so the last entry is the present page as long as a test
  // opens a single dialog.
  const overlay = [...MC.open.mock.calls, ...MC.update.mock.calls].at(-1)![0];
  const dialog = render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>{overlay.content}</SafeAreaProvider>,
  );
  // The page beneath has a Save button of its own, so the search keeps to the dialog.
  const { getByRole } = within(dialog.container);
  fireEvent.change(getByRole('textbox', { name: field }), { target: { value } });
  await act(async () => fireEvent.click(getByRole('button', { name: button })));
  dialog.unmount();
}

it('keeps what was typed when another number is proven with a pasted code', async () => {
  vi.mocked(changeContact).mockResolvedValue(answer({ otp: true }));
  vi.mocked(confirmContact).mockResolvedValue(answer({}));
  await act(async () =>
    render(
      <NavigationContainer>
        <EditProfile />
      </NavigationContainer>,
    ),
  );
  const lastName = screen.getByRole<HTMLInputElement>('textbox', { name: /^Last name/ });
  fireEvent.change(lastName, { target: { value: 'Verma' } });
  fireEvent.click(screen.getByText('+919876543210'));

  await fill('Mobile number', '+91 55555 00098', 'Save');
  await fill('OTP', '528 406', 'Verify');
  expect(vi.mocked(confirmContact).mock.lastCall?.[1]).toBe('528406');
  screen.getByText('+915555500098');
  // Storing the new number must not reset the other fields, which are not saved yet.
  expect(lastName.value).toBe('Verma');
});

it('takes a change as done that is refused because it was made before, without an answer', async () => {
  vi.mocked(changeContact).mockResolvedValue(answer({ otp: true }));
  vi.mocked(confirmContact).mockResolvedValue(answer('This OTP is wrong.', 401));
  new ContactChange('cmob').open();
  await fill('Mobile number', '5555500098', 'Save');
  await fill('OTP', '528406', 'Verify');
  // The stored number is still the old one, so the 401 counts as a refusal.
  expect(MC.close).not.toHaveBeenCalled();
  // The servers tell all phones of it.
  Realm.write(() => Realm.create('User', { idx: 1, cmob: '+915555500098' }, true));
  // Refused again, but now the stored number equals the typed one: `5555500098` becomes
  // `+915555500098`.
  await fill('OTP', '528407', 'Verify');
  expect(MC.close).toHaveBeenCalledOnce();
});
