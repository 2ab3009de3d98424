/*
 * Tests the rules, the form and the dialogs of help against a store without servers. Navigation
 * and the calls to `Users` are replaced by mocks, and the list of issues is a variable that each
 * test can change. Dialogs are not on the page: their content is taken from the last call of
 * `MC.open` and rendered by itself.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm } from '../../store';
import { MC, record, startWithoutServers } from '../../testing';
import { type UserIssue, Users } from '../../users';
import { HelpForm } from './HelpForm';
import { openPendingIssueAlert } from './openPendingIssueAlert';
import { vehicleOf, waitForCall } from './rules';
import { showFeedBackModal } from './showFeedBackModal';

/**
 * `vi.mock` is moved above the imports, so a mock that its factory uses must be hoisted as well.
 */
const { navigate } = vi.hoisted(() => ({ navigate: vi.fn() }));
vi.mock('../../ui/navigation', async (real) => ({
  ...(await real<object>()),
  // The page always counts as focused, so a suggestion that was accepted goes on to the thanks.
  useNavigation: () => ({ navigate, isFocused: () => true }),
}));

const ISSUE: UserIssue = { idx: 5, cdt: 0, vid: 7 };
let issues: UserIssue[];

beforeEach(() => {
  startWithoutServers();
  issues = [];
  // The getter reads `issues` at each call, so assigning a new array is enough to change what the
  // form finds.
  vi.spyOn(Users.instance, 'userIssues', 'get').mockImplementation(() => issues);
});
afterEach(cleanup);

/**
 * The async `act` lets promises that are already settled run on, so a mocked answer has had its
 * effect before the next check.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));
const field = (name: string) => screen.getByLabelText<HTMLInputElement>(name);
const type = (name: string, value: string) => fireEvent.change(field(name), { target: { value } });
/**
 * Undefined when no message is shown.
 */
const alert = () => screen.queryByRole('alert')?.textContent;

const HOUR = 3_600_000;
// Now is hour 123. A call asked for at hour 100 is 23 hours old, which leaves one hour of the 24;
// at hour 99 the day is over. Hour 124 lies ahead, and gives 0 instead of a wait of 25 hours.
it.each([
  ['never', null, 0],
  ['23 hours ago', 100 * HOUR, HOUR],
  ['a day ago', 99 * HOUR, 0],
  ['by a clock that was ahead', 124 * HOUR, 0],
])('lets somebody who has asked for a call %s wait', (_when, last, expected) => {
  expect(waitForCall(last, 123 * HOUR)).toBe(expected);
});

// Vehicles 8 and 9 share make 1 and model 3, so an issue that gives only these fits both and stays
// unnamed. Make 1 with model 2 fits a single vehicle and gets its name, just as `vid` 7 does. A
// `vid` without a vehicle, or no details at all, gives "N/A".
it('names the vehicle of an issue only where it is surely that one', () => {
  Realm.write(() => {
    const [vehicle] = Realm.objects('Bikes');
    Object.assign(vehicle!, { mk: 1, md: 2 });
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: null, mk: 1, md: 3 });
    Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 1, did: null, mk: 1, md: 3 });
  });
  const named = (
    [{ vid: 7 }, { bmid: 1, bmo: 2 }, { bmid: 1, bmo: 3 }, { vid: 6 }, {}] as const
  ).map((about) => vehicleOf({ idx: 1, cdt: 0, ...about }));
  expect(named).toEqual(['Aravalli Sawai 350', 'Aravalli Sawai 350', 'N/A', 'N/A', 'N/A']);
});

it('keeps a report until the vehicle has its issue', async () => {
  render(<HelpForm />);
  await press('Choose a time');
  expect(alert()).toBe('Please fill in both fields.');
  type('Subject', 'No map');
  type('What happened?', 'It is white.');
  await press('Choose a time');
  expect(navigate.mock.lastCall).toEqual([
    'WebWindow',
    {
      uri: expect.stringMatching(/\/book-slot\/\?tkn=4_$/),
      data: { label: 'No map', descp: 'It is white.', vid: 7, did: 70 },
    },
  ]);
  // The event comes after the new list is in place, since whoever hears it reads the list then.
  const change = (...now: UserIssue[]) =>
    act(async () => {
      issues = now;
      EE.emitEvent(EVENT_TYPES.USER_ISSUES_CHANGED);
    });
  // An issue of another vehicle must not clear the report on vehicle 7.
  await change({ ...ISSUE, vid: 8 });
  expect(field('Subject').value).toBe('No map');
  await change(ISSUE);
  expect(field('Subject').value).toBe('');
  type('Subject', 'No map');
  type('What happened?', 'It is white.');
  await press('Choose a time');
  // The second try stops at the issue that vehicle 7 now has: `navigate` still counts one call,
  // and the message says why.
  expect([navigate.mock.calls.length, alert()]).toEqual([1, expect.stringMatching(/already/)]);
});

it('keeps a suggestion that did not go out', async () => {
  const saveSuggestion = vi.fn().mockResolvedValue({ ok: false, text: 'Not now.' });
  Object.assign(Users.instance, { saveSuggestion });
  render(<HelpForm />);
  fireEvent.click(screen.getByRole('tab', { name: 'Suggest something' }));
  type('Subject', 'Songs');
  type('Your idea', 'Sing while I ride.');
  await press('Send');
  // Both fields are filled, so this is the fault of the missing type, found before anything is
  // sent.
  expect(alert()).toBe('Choose what it is about.');
  fireEvent.click(screen.getByRole('combobox'));
  // The choices are drawn in a dialog of their own, which needs the safe area that the app would
  // otherwise provide.
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {MC.open.mock.lastCall![0].content}
    </SafeAreaProvider>,
  );
  fireEvent.click(screen.getByRole('menuitem', { name: 'Something new' }));
  await press('Send');
  expect([alert(), field('Subject').value]).toEqual(['Not now.', 'Songs']);
  saveSuggestion.mockResolvedValue({ ok: true, data: 'Thank you!' });
  await press('Send');
  // The chosen type is second in the list, hence the number 2.
  expect(saveSuggestion).toHaveBeenLastCalledWith({
    sub: 'Songs',
    desc: 'Sing while I ride.',
    sType: 2,
  });
  expect(field('Subject').value).toBe('');
});

// The columns after the answer are the issue numbers announced as resolved and how often the
// dialog closes. A refusal closes it without announcing anything; a missing answer leaves it open
// for another try.
it.each([
  ['is resolved', { ok: true }, [5], 1],
  ['can’t be resolved', { ok: false, text: 'No.', isRefused: true }, [], 1],
  ['gets no answer', { ok: false, text: 'No connection.' }, [], 0],
])('asks on only when an issue %s', async (_how, answer, resolved, closings) => {
  const markIssueResolved = vi.fn().mockResolvedValue(answer);
  Object.assign(Users.instance, { markIssueResolved });
  const heard = record('PENDING_ISSUE_RESOLVED');
  const [vehicle] = Realm.objects('Bikes');
  openPendingIssueAlert({ userIssue: ISSUE, vehicle: vehicle! });
  render(MC.open.mock.lastCall![0].content);
  await press('It is resolved');
  expect(heard.map(([, idx]) => idx)).toEqual(resolved);
  expect(MC.close).toHaveBeenCalledTimes(closings);
});

// The first answer is no refusal, so the issue must stay as it is. The second is marked as refused
// and gone, which shows that there is nothing left to rate, and issue 5 is settled although `ok`
// is false.
it('is done with an issue whose rating has arrived without an answer', async () => {
  const sendIssueFeedback = vi.fn().mockResolvedValue({ ok: false, text: 'No answer.' });
  const updateInMemIssueAsResolved = vi.fn();
  Object.assign(Users.instance, { sendIssueFeedback, updateInMemIssueAsResolved });
  showFeedBackModal(ISSUE);
  render(MC.open.mock.lastCall![0].content);
  fireEvent.click(screen.getByRole('radio', { name: 'Rating: 4 of 5' }));
  await press('Send');
  expect(updateInMemIssueAsResolved).not.toHaveBeenCalled();
  sendIssueFeedback.mockResolvedValue({
    ok: false,
    text: 'Unknown.',
    isRefused: true,
    isGone: true,
  });
  await press('Send');
  expect(updateInMemIssueAsResolved).toHaveBeenCalledWith(5, true);
});
