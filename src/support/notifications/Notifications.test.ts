/*
 * Tests how notifications are taken in, counted, listed and opened. Most steps go through the
 * event bus, as in the running app, and the results are read back from Realm or from recorded
 * events. Each test begins with a fresh start without servers and a new Notifications instance,
 * which must be there before the first event is sent.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { MC, record, startWithoutServers } from '../../testing';
import { Notifications } from './Notifications';
import { noteNotifications, notifiedUntil, notifsOf } from './rows';

const { UNREAD_NOTIFS } = REALM_KEY_VALUE_KEYS;

const notif = (wts: number, more: object = {}) => ({
  vid: 7,
  wts,
  fromTs: wts,
  typeList: [202],
  ...more,
});
/**
 * New notifications travel as JSON text, so the tests can also send broken text over the same
 * event.
 */
const arrive = (...notifications: unknown[]) =>
  EE.emitEvent(EVENT_TYPES.NEW_UNREAD_NOTIFS, JSON.stringify(notifications));
const unread = () => Realm.getValueFromKeyValue(UNREAD_NOTIFS)?.[7]?.map(({ wts }) => wts);
const listed = () => notifsOf(7).map(({ fromTs }) => fromTs);

beforeEach(() => {
  startWithoutServers();
  Notifications.startInstance();
});

it('leads to the list of the vehicle that a notice is about, or to the chat with its dealer', () => {
  const opened = record('NAVIGATE_TABBAR', 'NAVIGATE_DRAWER');
  const press = (vid: number | undefined, t: number) =>
    EE.emitEvent(EVENT_TYPES.NEW_NOTIF_SHOW, { vid, t });
  // Neither an unlisted type nor a notice without a vehicle may open anything.
  for (const [vid, t] of [
    [7, 911],
    [undefined, 202],
  ] as const)
    press(vid, t);
  EE.emitEvent(EVENT_TYPES.RR_NOTIF_TAP, { vid: 7 });
  expect(opened).toEqual([]);
  press(7, 202);
  // Plays the part of the drawer, which calls back once it is done. The press for vehicle 8
  // therefore records two events: first the drawer, then the tab.
  EE.addEventListener(EVENT_TYPES.NAVIGATE_DRAWER, ({ cb }) => cb?.());
  press(8, 202);
  expect(opened).toEqual([
    ['NAVIGATE_TABBAR', 'Notifications'],
    ['NAVIGATE_DRAWER', { vid: '8', cb: expect.any(Function) }],
    ['NAVIGATE_TABBAR', 'Notifications'],
  ]);

  // Both presses open the chat, but only vehicle 8 has to go through the drawer first.
  press(8, 301);
  press(7, 301);
  expect(opened.slice(3)).toEqual([['NAVIGATE_DRAWER', { vid: '8', cb: expect.any(Function) }]]);
  expect(MC.open.mock.calls.map(([{ key }]) => key)).toEqual(['DEALER_CHAT', 'DEALER_CHAT']);
});

it('counts what is new until it is read, and lists it', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const told = record('UPDATED_NOTIF');
  // Of these, 6 comes after the newer 7 and is listed but not counted, the second 7 is dropped as
  // a repeat, and the two incomplete entries are passed over.
  arrive(notif(5), notif(7), notif(6), null, { vid: 7 }, notif(7), notif(9));
  expect(unread()).toEqual([5, 7, 9]);
  expect(listed()).toEqual([5, 6, 7, 9]);
  EE.emitEvent(EVENT_TYPES.NEW_UNREAD_NOTIFS, '{"vid"');
  EE.emitEvent(EVENT_TYPES.NEW_UNREAD_NOTIFS, '{"vid": 7}');
  // Neither cut-off JSON nor an object in place of a list is announced, so the count stays at one.
  expect(told).toHaveLength(1);

  Notifications.instance.markRead(7);
  expect(unread()).toEqual([]);
  // After reading, no unread entry is left to compare with, so even 3 counts as new although 9 is
  // already listed.
  arrive(notif(3));
  expect(unread()).toEqual([3]);
  expect(told).toHaveLength(3);
});

it('has the past told from where it is complete, not from what has come since', () => {
  noteNotifications(7, [notif(1), notif(2)]);
  // An arrival is listed but doesn't move the mark from 2, as there may be a gap before it. The
  // batch with 4 and 9 moves it to 9, and an empty batch leaves it there.
  arrive(notif(9));
  expect(notifiedUntil(7)).toBe(2);
  noteNotifications(7, [notif(4), notif(9)]);
  noteNotifications(7, []);
  expect([notifiedUntil(7), listed()]).toEqual([9, [1, 2, 4, 9]]);
  expect(unread()).toEqual([9]);

  // A change of language empties the list and sets the mark back to 0.
  EE.emitEvent(EVENT_TYPES.LANG_CHANGE, 2);
  expect([notifiedUntil(7), listed()]).toEqual([0, []]);
  noteNotifications(8, [notif(1, { vid: 8 })]);
  expect(notifsOf(8)).toHaveLength(0);
});

it('keeps driving events of today as the statistics do', () => {
  const event = { vid: 7, ts: 100, lat: 26.9, lng: 75.8 };
  // Three events leave one row: two share vehicle and second and so the key 7_100, and type 999 is
  // not kept. The time goes from seconds to milliseconds, 100 to 100,000.
  EE.emitEvent(EVENT_TYPES.DRIVING_EVENTS_TODAY, [
    { ...event, t: 252 },
    { ...event, t: 999, ts: 101 },
    { ...event, t: 251 },
  ]);
  expect(Realm.objects('DrivingEvents').toJSON()).toMatchObject([
    { vid_ts: '7_100', ts: 100_000, type: 2 },
  ]);
});
