import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, newLogin, provide } from '../../../base/services';
import { Realm } from '../../../store';
import { startTestStore } from '../../../store/testing';
import { Users } from '../../account';
import * as api from './api';
import { findStep } from './findStep';
import type { Step } from './rules';

const MC = { open: vi.fn(), update: vi.fn(), close: vi.fn(), closeAll: vi.fn(), setAside: vi.fn() };
const CL = { logException: vi.fn(), setDefaultUserProperties: vi.fn() } as never;
const steps: Step['to'][] = [];
let stop = () => {};

/** The text of the dialog that is open, and its buttons. */
const dialog = () => MC.open.mock.lastCall?.[0].content.props;
const logOut = () => dialog().butConfig.buttons[0].onPress();
const tryAgain = () => dialog().butConfig.buttons[1].onPress();

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  steps.length = 0;
  startTestStore();
  provide({ EE: new EventEmitter(), MC, CL, newLogin: true });
  Users.instance = new Users();
  Realm.write(() => {
    const user = { idx: 1, uh: 'a', fn: 'A', cmob: '+919000000001', mbv: true, isCurr: true };
    Realm.create('User', user);
    Realm.create('Bikes', { idx: 10, uid: 1, typ: 1, prod: 2 });
  });
});
afterEach(() => {
  stop();
  vi.useRealTimers();
});

const start = (areVehiclesKnown: boolean) => {
  stop = findStep(areVehiclesKnown, ({ to }) => steps.push(to));
};
const answer = (data: object) =>
  vi.spyOn(api, 'fetchSettings').mockResolvedValueOnce({
    ok: true,
    outcome: 'answer',
    status: 200,
    data: data as never,
  });

it('decides once after a burst of changes, and takes the only vehicle', async () => {
  answer({ uid: 1, lang: 1, alang: 1 });
  start(false);
  await vi.advanceTimersByTimeAsync(5000);
  for (let i = 0; i < 3; i++) {
    EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
    await vi.advanceTimersByTimeAsync(100);
  }
  expect(steps).toEqual([]);
  await vi.advanceTimersByTimeAsync(100);
  expect(steps).toEqual(['enter']);
  expect(Realm.objects('User').at(0)?.selVeh).toBe(10);
  expect(newLogin).toBe(false);
});

it('says why there are no settings, and goes on with the next attempt', async () => {
  const fetch = vi
    .spyOn(api, 'fetchSettings')
    .mockResolvedValueOnce({ ok: false, outcome: 'answer', status: 500, data: 'Not today.' });
  start(true);
  await vi.advanceTimersByTimeAsync(300);
  expect(dialog().body.text).toBe('Not today.');

  answer({ uid: 2, lang: 1, alang: 1 });
  tryAgain();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(dialog().body.text).toContain('Something went wrong');
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(steps).toEqual([]);

  answer({ uid: 1, lang: 1, alang: 1 });
  tryAgain();
  await vi.advanceTimersByTimeAsync(300);
  expect(steps).toEqual(['enter']);
});

it('asks for the vehicles again when they do not come', async () => {
  const sendJson = vi.fn();
  provide({ WS: { sendJson } as never });
  start(false);
  await vi.advanceTimersByTimeAsync(30_000);
  tryAgain();
  expect(sendJson).toHaveBeenCalledWith('fetchData');
});

it('lets a user out who can’t get on, and waits on for who stays', async () => {
  const onLogOut = vi.fn();
  EE.addEventListener(EVENT_TYPES.LOGOUT, onLogOut);
  start(false);
  await vi.advanceTimersByTimeAsync(30_000);
  logOut();
  expect(onLogOut).toHaveBeenCalledOnce();
  MC.open.mockClear();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(MC.open).toHaveBeenCalledOnce();
});

it('gives the first vehicle what was recorded without one', async () => {
  Realm.write(() => {
    Realm.delete(Realm.objects('Bikes'));
    // Public transport is there from the start, and is no vehicle.
    Realm.create('Bikes', { idx: 5, uid: 1, typ: 6, prod: 2 });
    Realm.create('Bikes', { idx: 10, uid: 1, typ: 1, prod: 2 });
    Realm.create('EmergencyContact', { idx: 1, nm: 'B', cmob: '+91', vid: -1, ctrName: 'India' });
    const figures = { top: 1, avs: 1, dis: 1, ang: 1, dur: 1, rc: 1 };
    Realm.create('Stats', { ...figures, ts: 500, vid: -1, vid_ts: '-1_500' });
  });
  answer({ uid: 1, lang: 1, alang: 1 });
  start(true);
  await vi.advanceTimersByTimeAsync(300);
  expect(Realm.objects('EmergencyContact').at(0)?.vid).toBe(10);
  expect(Realm.objects('Stats').map(({ vid, vid_ts }) => [vid, vid_ts])).toEqual([[10, '10_500']]);
});
