/*
 * Tests the switch for falls against a mocked phone. What the card sends is noted in `sent`, the
 * phone's answers are played by `tell` as events, and dialogs gather in `dialogs`, where `answer`
 * presses a button of the latest one. The first three tests go through the card and the shared
 * checks; the last two call the functions of `watchForFalls` directly.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { type AlertRecord, EE, provide } from '../../../base/services';
import { EB } from '../../../host';
import { Fabric } from '../../../log';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { noteDialogs } from '../../../ui/dialogs/testing';
import { getCheckInstance } from './CommonChecks';
import { FallDetection } from './FallDetection';
import { followSelectedForFalls, watchOn } from './watchForFalls';

/**
 * Calls of `vi.mock` are moved above the imports, so what their factories use has to be created by
 * `vi.hoisted`, which moves along.
 */
const { canLocate, navigate } = vi.hoisted(() => ({
  canLocate: vi.fn(async () => true),
  navigate: vi.fn(),
}));
vi.mock('../../../platform', async (real) => ({
  ...(await real<object>()),
  checkLocationServicePerm: canLocate,
}));
vi.mock('../../../ui/navigation', async (real) => ({
  ...(await real<object>()),
  useNavigation: () => ({ navigate }),
}));

const VID = 7;
const { FD_STATUS, CHECK_SENSOR_RES } = EVENT_TYPES;
let sent: string[];
let dialogs: AlertRecord[];

beforeEach(() => {
  startWithVehicle();
  sent = [];
  dialogs = noteDialogs();
  canLocate.mockResolvedValue(true);
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
  });
  // Comes after the new bus, on which the checks have to hear `tell`, and before the card is
  // rendered, which adds its listener to the checks it finds when mounted.
  getCheckInstance(true);
  vi.spyOn(EB, 'sendMessage').mockImplementation(({ action }) => void sent.push(action));
  render(<FallDetection />);
});
afterEach(cleanup);

const tell = (event: typeof FD_STATUS | typeof CHECK_SENSOR_RES, is: boolean) =>
  act(async () => EE.emitEvent(event, is));
const flip = () => act(async () => void fireEvent.click(screen.getByRole('switch')));
const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';
const preference = () => Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.FALL_PREF);
/**
 * In a question, place 0 declines and place 1 agrees.
 */
const answer = (place: 0 | 1) =>
  act(async () => dialogs.at(-1)?.butConfig?.buttons?.[place]?.onPress?.());
const addContacts = (count: number) =>
  Realm.write(() => {
    // Counting starts at 1 again and existing entries are updated, so adding 1 and later 2 leaves
    // two contacts, not three.
    for (let idx = 1; idx <= count; idx++) {
      const contact = { idx, vid: VID, nm: 'Ravi', cmob: `+91555551002${idx}`, ctrName: 'India' };
      Realm.create('EmergencyContact', contact, true);
    }
  });

it('watches once location, sensors and two contacts are there, as the phone confirms', async () => {
  await tell(FD_STATUS, false);
  // The card has stored false as the preference by itself, so a report of off does not start the
  // checks.
  expect([isOn(), preference(), sent.includes('checkSensors')]).toEqual([false, false, false]);
  addContacts(1);
  await flip();
  await tell(CHECK_SENSOR_RES, true);
  // One contact is too few: the card asks for more instead of starting.
  expect(sent).not.toContain('startFd');
  await answer(1);
  expect(navigate).toHaveBeenCalledWith('EditVehicle', { selVeh: VID });

  addContacts(2);
  await flip();
  await tell(CHECK_SENSOR_RES, true);
  // The message is sent and the wish is stored, but the switch stays off until the phone confirms.
  expect([sent.includes('startFd'), isOn(), preference()]).toEqual([true, false, true]);
  await tell(FD_STATUS, true);
  expect(isOn()).toBe(true);
});

it('goes on watching until the user says yes', async () => {
  await tell(FD_STATUS, true);
  await flip();
  await answer(0);
  // The question alone changes nothing; declining leaves the watch running.
  expect([isOn(), sent.includes('stopFd')]).toEqual([true, false]);
  await flip();
  await answer(1);
  await tell(FD_STATUS, false);
  expect([isOn(), sent.includes('stopFd'), preference()]).toEqual([false, true, false]);
  canLocate.mockResolvedValue(false);
  await tell(FD_STATUS, true);
  // Two questions came from the flips. The third comes because the phone reports that it watches
  // while location is not granted; the switch stays on until that question is answered.
  expect([isOn(), dialogs.length]).toEqual([true, 3]);
});

it('takes a cancelled check for a failed one, and only that', async () => {
  const heard = vi.fn();
  const checks = getCheckInstance();
  checks.addActionListner(checks.actions.senCheckRes, heard);
  checks.checkSensors();
  // Does what the cancel button of the dialog does. The next `checkSensors` clears it again, so
  // only the first result turns into false.
  checks.sensorCheckCancelled = true;
  await tell(CHECK_SENSOR_RES, true);
  checks.checkSensors();
  await tell(CHECK_SENSOR_RES, true);
  expect(heard.mock.calls).toEqual([[false], [true]]);
  // The card takes only its own listener along.
  cleanup();
  await tell(CHECK_SENSOR_RES, true);
  // Unmounting the card removes its own listener only, so `heard` gets its third call.
  expect(heard).toHaveBeenCalledTimes(3);
});

it('goes on after everything was stopped, if its user stays and wants it', () => {
  const begins = (isWanted: boolean) => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.FALL_PREF, isWanted);
    // Emptied for each try, so the result tells about this call alone.
    sent = [];
    watchOn();
    return sent.includes('startFd');
  };
  expect([begins(false), begins(true)]).toEqual([false, true]);
});

it('tells the phone whose contacts to call when another vehicle is selected', () => {
  const vehicles: unknown[] = [];
  // Takes the place of the mock from `beforeEach`, because here the vehicle in the message
  // matters.
  vi.mocked(EB.sendMessage).mockImplementation((message) => {
    if (message.action === 'startFd') vehicles.push(message.data.vid);
  });
  const contact = (vid: number) =>
    Realm.create('EmergencyContact', { idx: vid, vid, nm: 'Ravi', cmob: '1', ctrName: 'India' });
  const select = (selVeh: number | null) =>
    Realm.write(() => Realm.create('User', { idx: 1, selVeh }, true));
  Realm.write(() => {
    for (const idx of [8, 9]) Realm.create('Bikes', { idx, uid: 1, typ: 1, prod: 1 });
    for (const vid of [VID, 8]) contact(vid);
  });
  const stop = followSelectedForFalls();
  select(8);
  // Vehicle 8 has a contact, but the preference is still off.
  expect(vehicles).toEqual([]);
  select(VID);
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.FALL_PREF, true);
  select(8);
  // Somebody else's contacts are better than nobody.
  select(9);
  select(null);
  // Neither 9, which has no contact yet, nor an empty selection sends anything, so the phone stays
  // with 8.
  expect(vehicles).toEqual([8]);
  select(9);
  Realm.write(() => contact(9));
  // The new contact is enough to send 9, without another selection.
  expect(vehicles).toEqual([8, 9]);
  stop();
  select(VID);
  // Vehicle 7 has a contact and the preference is on, so only `stop` explains the silence.
  expect(vehicles).toEqual([8, 9]);
});
