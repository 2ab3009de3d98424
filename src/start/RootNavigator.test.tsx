/*
 * Renders RootNavigator over a small store and checks what a pressed notice about another vehicle
 * does to the selection and the open pages. Notices arrive as NAVIGATE_DRAWER events, and the
 * names in the container's state show the outcome. The managers must start before the render, as
 * the event handlers ask their instances.
 */
import { act, cleanup, render } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../base/bus';
import { EE, provide, type RealTimeData } from '../base/services';
import { DailyRide, Rides, TimelineHelper } from '../rides';
import { Emergency } from '../safety';
import { Realm } from '../store';
import { HARNESS_TYPE } from '../store/constants';
import { selectedVehicle } from '../store/selected';
import { startWithoutServers } from '../testing';
import { container, definePages, openPage } from '../ui/navigation';
import { RootNavigator } from './RootNavigator';

vi.mock('../store/open', () => ({}));
vi.mock('./managers', () => ({ startManagers() {}, stopManagers() {} }));

const Page = () => null;
/**
 * Runs as the cleanup of Call's effect, so a call to it means that the page was unmounted.
 */
const leaveCall = vi.fn();
function Call() {
  useEffect(() => leaveCall, []);
  return null;
}

/** The pages over which the user is, from home on. */
const opened = () =>
  container.getRootState()?.routes[0]?.state?.routes.map(({ name }) => name) ?? [];
const open = (name: string) => act(async () => void openPage(name));
const pressNotice = (vid: number) =>
  act(async () => {
    // Runs only after the vehicle has changed, so Notifications in the list also proves that the
    // change went through.
    const cb = () => openPage('Notifications');
    EE.emitEvent(EVENT_TYPES.NAVIGATE_DRAWER, { vid: String(vid), cb });
  });

beforeEach(async () => {
  startWithoutServers({ did: null });
  definePages({
    Home: Page,
    FixGps: Page,
    Notifications: Page,
    EmergencyAlertOrigin: Call,
  });
  provide({ RDH: { init() {} } as unknown as RealTimeData });
  Realm.write(() => {
    Realm.create('User', { idx: 1, mbv: true }, true);
    // Without a tracker, so choosing this vehicle does not lead to the set-up for emergency
    // contacts.
    Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 1 });
    // Its tracker feels falls, and there is nobody to call.
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 });
    Realm.create('Device', { idx: 80, vid: 8, imei: 80, wiredConf: HARNESS_TYPE.FOUR_WIRED });
  });
  for (const manager of [TimelineHelper, DailyRide, Rides, Emergency]) manager.startInstance();
  await act(async () => void render(<RootNavigator onReady={() => {}} />));
});
afterEach(cleanup);

it('closes what is open about the vehicle before when a notice about another one is pressed', async () => {
  await open('FixGps');
  expect(opened()).toEqual(['Bike', 'FixGps']);
  await pressNotice(9);
  expect([selectedVehicle()?.idx, opened()]).toEqual([9, ['Bike', 'Notifications']]);
});

it('leaves the page of a call for help open meanwhile', async () => {
  await open('FixGps');
  await open('EmergencyAlertOrigin');
  // Vehicle 8 would need contacts first, so the handler returns early: 7 stays selected and the
  // callback never runs.
  await pressNotice(8);
  expect([selectedVehicle()?.idx, opened().at(-1)]).toEqual([7, 'EmergencyAlertOrigin']);
  await pressNotice(9);
  // FixGps is dropped as a page about the former vehicle, while the call is on the list of pages
  // to keep.
  expect(opened()).toEqual(['Bike', 'EmergencyAlertOrigin', 'Notifications']);
  // The names alone would not tell a kept page from one closed and opened again.
  expect(leaveCall).not.toHaveBeenCalled();
});
