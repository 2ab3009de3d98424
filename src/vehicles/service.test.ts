/*
 * Runs the vehicle managers against a test service and compares the local store with what that
 * service holds. All tests share one connection, one store and one account, so changes made by one
 * are still there for the next. Most steps wait for a condition, since changes arrive
 * asynchronously.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../base/bus';
import { EE, provide, WS, WS_ONLINE } from '../base/services';
import { ColorsList } from '../markers';
import { OfflineData, StaticData } from '../net';
import { connectToService, giveBrowserSession, reconnect } from '../net/testing';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { record } from '../testing';
import { Common, Users } from '../users';
import { Devices, EmergencyContacts, Vehicles } from '.';
import { keepLook } from './look/look';
import { photoOf } from './look/photo';

const MOTORCYCLE = 2001;
const CAR = 2002;
const bike = (idx: number) => Realm.objectForPrimaryKey('Bikes', idx);

let connection: Awaited<ReturnType<typeof connectToService>>;
/**
 * Fetched anew at each call, so that comparisons use the service's present state.
 */
const household = () => connection.service.control.account().household;
const onServer = (idx: number) => household().bikes.find((vehicle) => vehicle.idx === idx);

beforeAll(async () => {
  connection = await connectToService();
  await giveBrowserSession();
  provide({ WS_S: { sendJson: vi.fn(() => true), init() {}, dispose() {} } });
  for (const manager of [
    Common,
    Users,
    Devices,
    Vehicles,
    EmergencyContacts,
    OfflineData,
    StaticData,
  ]) {
    manager.startInstance();
  }
  WS.sendJson('fetchData');
  // The tests below count rows without waiting, so the set-up has to last until both the car and
  // the prefix have arrived.
  await vi.waitUntil(
    () => bike(CAR) && Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.VEHICLE_PREFIX),
  );
});
afterAll(() => connection.stop());

it('brings vehicles, trackers, plans and contacts', () => {
  expect(Vehicles.instance.vehicles.length).toBe(household().bikes.length);
  expect(Devices.instance.devsInRealm.length).toBe(3);
  expect(Devices.instance.getAllDevSubscriptions().length).toBe(household().glSubs.length);
  expect(Realm.objects('EmergencyContact').length).toBe(household().eCont.length);
});

// Guards against a late answer: the plan requested for the car must not appear once the motorcycle
// is selected.
it('offers the SIM plan of the vehicle that is selected in the end', async () => {
  const select = (selVeh: number) => {
    Realm.write(() => Realm.create('User', { idx: 1001, selVeh }, true));
    Vehicles.instance.fetchSelectedVehicle();
  };
  const path = '/crm/users/users/getSimPlanAndOffers';
  // Holds back one answer only, the one to the first `select(CAR)`; the later selection of the car
  // is answered normally.
  connection.service.control.fault({ at: path, late: 150, times: 1 });
  select(CAR);
  select(MOTORCYCLE);
  // Longer than the delay of 150, so the late answer has come in by the time of the check.
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(Vehicles.instance.simPlanDetails).toEqual({});
  select(CAR);
  await vi.waitUntil(() => Vehicles.instance.simPlanDetails.amt === 699);
  expect(Vehicles.instance.simWarrantyComboDetails).toMatchObject({ toPay: 1499 });
});

/**
 * Does what choosing a marker involves: keeps the look locally and announces it with the event.
 */
function choose(icon: number): void {
  const color = ColorsList[2];
  keepLook(CAR, icon, color);
  EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { idx: CAR, icon, color, iconColor: color.idx });
}

it('keeps the chosen marker also on the server, unless that refuses it', async () => {
  choose(5);
  await vi.waitUntil(() => bike(CAR)?.icon === 5);
  // The colour is sent by its `idx` and not by its place in the list: `ColorsList[2]` has `idx` 3.
  expect(onServer(CAR)).toMatchObject({ icon: 5, iconColor: 3 });
  choose(7);
  // A refusal brings no change to wait for, hence a fixed time. Both sides must then still have
  // icon 5 from the choice before.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([bike(CAR)?.icon, onServer(CAR)?.icon]).toEqual([5, 5]);
});

it('tells the server on the next connection what was chosen without one', async () => {
  connection.service.control.cut();
  // The choices must be made while offline, so the test first waits until the lost connection has
  // been noticed.
  await vi.waitUntil(() => !WS_ONLINE);
  // Two choices in a row: after reconnecting, the later one, 3, has to win on both sides.
  choose(1);
  choose(3);
  await reconnect();
  await vi.waitUntil(() => onServer(CAR)?.icon === 3 && bike(CAR)?.icon === 3);
  // What was stored for sending later must be gone, or it would be there to send again.
  await vi.waitUntil(() => Realm.objects('OfflineData').length === 0);
});

it('changes and removes the photo of a vehicle', async () => {
  const heard = record('UPDATE_MWC');
  // Without a type no file is passed, which removes the photo.
  const change = async (type?: string) => {
    const answer = await Vehicles.instance.updateVehicleImage(
      CAR,
      type ? new File(['x'], 'car', { type }) : undefined,
    );
    // `splice` empties the list while counting, so each call reports just its own events.
    return [answer.ok, heard.splice(0).length];
  };
  expect(await change('image/png')).toEqual([true, 1]);
  expect(bike(CAR)?.img).toBe(onServer(CAR)?.img);
  expect(photoOf(bike(CAR)!)).toMatch(/^http.*\.png\?v=\d+$/);
  // A file that isn't an image is refused: there is no event, and both sides keep the same photo.
  expect(await change('text/html')).toEqual([false, 0]);
  expect(bike(CAR)?.img).toBe(onServer(CAR)?.img);
  expect(await change()).toEqual([true, 1]);
  // With `img` null, `photoOf` falls back to a standard picture of a car.
  expect([bike(CAR)?.img, photoOf(bike(CAR)!)]).toEqual([
    null,
    expect.stringContaining('photoCar'),
  ]);
});
