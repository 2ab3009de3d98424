/*
 * Runs the installation of trackers against a test service, from connecting a box through its
 * stages to guides and remote support. Calls go in through `connectTracker`, `Devices` and events;
 * the results are read from the service's account, the local store, and mocks for navigation,
 * dialogs and live data. The connection and the store are shared by all tests and not rebuilt
 * between them, so each box number connected in one test is spent for the next. Setup logs in and
 * loads the vehicles before the first test reads them.
 */
import type { ReactElement } from 'react';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, listen } from '../../base/bus';
import { EE, type MC, provide, RDH, WS } from '../../base/services';
import { request, StaticData } from '../../net';
import { connectToService } from '../../net/testing';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import type { DialogConfig } from '../../ui/dialogs';
import { Common, Users } from '../../users';
import { connectTracker, Devices, Vehicles, vehicleNeeds } from '..';
import * as api from './api';

let connection: Awaited<ReturnType<typeof connectToService>>;
/**
 * What the server has recorded, as opposed to `stepOf`; undefined as long as it has heard of no
 * stage.
 */
const stagesOf = (vid: number) =>
  connection.service.control.account().household.bikes.find(({ idx }) => idx === vid)?.instStages;
/**
 * The stage that comes next on this device, not the last one done: finishing stage 2 stores 3.
 */
const stepOf = (vid: number) =>
  Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vid));
const bike = (idx: number) => Realm.objectForPrimaryKey('Bikes', idx)!.toJSON();

const GUIDES = '/gl/tarvo/faqs/getInstRsrcs';
const STAGE = '/gl/users/vehicles/updateInstStage';
/** The server tells of all vehicles anew. */
const nextList = () =>
  new Promise<void>((resolve) => {
    // Listening starts before the request goes out, so the event cannot slip by, and ends with the
    // first one.
    const stop = listen({
      STATIC_DATA_FETCHED() {
        stop();
        resolve();
      },
    });
    WS.sendJson('fetchData');
  });
const navigation = { reset: vi.fn(), replace: vi.fn() };
const goOn = vi.fn();

beforeAll(async () => {
  connection = await connectToService();
  await request({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/login/',
    road: 'plain',
    body: { cmob: '+915555500001', pwd: 'pinkcity', alang: 1 },
  });
  const live = { init: vi.fn(), subscribeToRTData: vi.fn() } as unknown as typeof RDH;
  provide({ RDH: live, WS_S: { sendJson: vi.fn(() => true), init() {}, dispose() {} } });
  // The managers are started before the list is requested, and the wait below ends only when at
  // least four vehicles are stored; later tests read theirs without waiting.
  for (const manager of [Common, Users, Devices, Vehicles, StaticData]) manager.startInstance();
  WS.sendJson('fetchData');
  await vi.waitUntil(() => Realm.objects('Bikes').length > 3);
});
afterAll(() => connection.stop());
// Forgets recorded calls only on the mocks' side; vehicles, steps and the selection stay in the
// store.
beforeEach(() => {
  vi.clearAllMocks();
  connection.service.control.clear();
});

it('connects a tracker with a new vehicle, selects it and leads into the installation', async () => {
  // Typed with spaces as on a box: `packed` turns the first code into 359000000005002 and leaves
  // the capitals of the second as they are.
  const box = { imei: '35900 000000 5002', uuid: 'TARVO 0000000000000 5002AB' };
  const details = { typ: 1, mk: 11, vmk: 'Aravalli', md: 113, mo: 'Luni 200', reg: 'RJ14XY1' };
  const wrong = await Devices.instance.mapDevice({ ...box, uuid: 'x', ...details });
  expect(wrong).toMatchObject({ ok: false, text: 'The two codes don’t belong together.' });

  const mapped = await connectTracker({ ...box, ...details });
  const idx = mapped.ok ? mapped.data.vehicle.idx : 0;
  const vehicle = bike(idx);
  expect(Realm.objects('User').at(0)?.selVeh).toBe(idx);
  expect(Realm.objectForPrimaryKey('Device', vehicle.did)?.wiredConf).toBe(2);
  expect(Realm.objects('DevSubscriptions').filtered('did == $0', vehicle.did).length).toBe(1);

  await Devices.instance.startInstallation(vehicle, { navigation, goOn });
  // `noteBeginning` stored `MAPPED` + 1 = 2, and the server is told the stage before it, 1.
  expect(stepOf(idx)).toBe(2);
  expect(stagesOf(idx)).toEqual([{ stage: 1 }]);
  expect(RDH.subscribeToRTData).toHaveBeenCalled();
  // Either way on will do, but exactly one of them may be taken.
  expect(navigation.reset.mock.calls.length + goOn.mock.calls.length).toBe(1);

  // What the server knows already is not told again.
  await Devices.instance.updateInstStage({ vid: idx, stage: 0, status: 1 });
  // The stored step 2 is beyond stage 0, so `updateInstStage` answers ok without sending.
  expect(stagesOf(idx)).toEqual([{ stage: 1 }]);

  // A stage that is taken back comes next again, also once the server has sent its list.
  for (const stage of [2, 3]) await Devices.instance.updateInstallationStage(idx, stage);
  // Stages 2 and 3 brought the step to 4. Without `shouldReset`, a report of stage 2 would be
  // skipped as known; with it, the report is sent and the step goes back to 2.
  await Devices.instance.updateInstallationStage(idx, 2, { shouldReset: true });
  await nextList();
  expect([stepOf(idx), stagesOf(idx)]).toEqual([2, [{ stage: 1 }]]);

  // The same goes for a tracker that has learned to know its vehicle.
  for (const stage of [2, 3, 4, 5]) await Devices.instance.updateInstallationStage(idx, stage);
  expect(Realm.objectForPrimaryKey('Device', vehicle.did)?.clbd).toBe(false);
  await Devices.instance.updateInstallationStage(idx, 6);
  await nextList();
  expect(Realm.objectForPrimaryKey('Device', vehicle.did)?.clbd).toBe(true);
});

it('can take up an installation of whose beginning the server has not heard', async () => {
  const refuseOnce = () =>
    connection.service.control.fault({ at: STAGE, how: 'refuse', data: 'Not now.', times: 1 });
  const begin = async (box: number) => {
    // Connecting uses another path, so the single refusal is still waiting when
    // `startInstallation` reports the beginning.
    refuseOnce();
    const codes = { imei: `35900000000${box}`, uuid: `tarvo0000000000000${box}ab` };
    const connected = await connectTracker({ ...codes, typ: 1, reg: `RJ14XY${box}` });
    if (!connected.ok) throw new Error(connected.text);
    const { vehicle, plan } = connected.data;
    await Devices.instance.startInstallation(vehicle, { navigation, plan, goOn });
    expect(stagesOf(vehicle.idx)).toBeUndefined();
    return vehicle.idx;
  };
  // Its SIM card is to be paid for first.
  const sim = await begin(5006);
  // With a SIM card to pay for, the beginning is `SIM` = 0, so the step is 1. Once online again,
  // the server is told 1 - 1 = 0.
  expect(stepOf(sim)).toBe(1);
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  await vi.waitUntil(() => stagesOf(sim));
  expect(stagesOf(sim)).toEqual([{ stage: 0 }]);

  const wireless = await begin(5005);
  expect(stepOf(wireless)).toBe(2);
  // One call, two reports: `tellBeginning` first makes up for the missed stage 1, then stage 2
  // itself is sent.
  await Devices.instance.updateInstallationStage(wireless, 2);
  expect(stagesOf(wireless)).toEqual([{ stage: 1 }, { stage: 2 }]);
  expect(navigation.reset).not.toHaveBeenCalled();
});

it('finds out whether a tracker was connected when no answer came', async () => {
  const unanswered = { ok: false, text: 'No answer.' } as const;
  // Taken before the spy is in place; through `api` the mock would call itself instead of reaching
  // the server.
  const { sendMapping } = api;
  const loseAnswer = () =>
    vi.spyOn(api, 'sendMapping').mockImplementationOnce(async (body) => {
      await sendMapping(body);
      return unanswered;
    });
  const codes = { imei: '359000000005003', uuid: 'tarvo00000000000005003ab' };
  const details = { typ: 1, reg: 'RJ14XY5003' };
  loseAnswer();
  const found = await connectTracker({ ...codes, ...details });
  if (!found.ok) throw new Error(found.text);
  const { idx } = found.data.vehicle;
  // `findConnected` selects the vehicle but writes no step, so the 2 has to come with the renewed
  // list, while `CONNECTING_IMEI` still names this box.
  expect([stepOf(idx), Realm.objects('User').at(0)?.selVeh]).toEqual([2, idx]);
  // One that is connected is refused all the same.
  expect(await connectTracker({ ...codes, ...details })).toMatchObject({ isRefused: true });
  // Nor does silence give another vehicle the tracker of this one.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(idx), 5);
  // The tracker is in the store and no longer being connected, so `isNew` is false and nobody
  // looks for it. Step 5 serves as a marker: a new beginning would set it to 2.
  loseAnswer();
  expect(await connectTracker({ ...codes, typ: 1, reg: 'RJ14XY5009' })).toEqual(unanswered);
  await nextList();
  expect([stepOf(idx), bike(idx).reg]).toEqual([5, 'RJ14XY5003']);

  // The connection is gone, too, and the user goes on elsewhere.
  const send = vi.spyOn(WS, 'sendJson');
  vi.spyOn(api, 'sendMapping').mockImplementationOnce(async (body) => {
    await sendMapping(body);
    // Set only after the mapping has reached the server, so that the next message over the socket
    // is the one that fails.
    send.mockReturnValueOnce(false);
    return unanswered;
  });
  const next = { imei: '359000000005004', uuid: 'tarvo00000000000005004ab' };
  const lost = await connectTracker({ ...next, typ: 1, reg: 'RJ14XY5004' });
  await nextList();
  const later = Realm.objects('Bikes').find(({ reg }) => reg === 'RJ14XY5004')!.idx;
  expect([lost, stepOf(later)]).toEqual([unanswered, 2]);
  // `CONNECTING_IMEI` was kept because the first attempt ended without an answer. That makes this
  // one a repetition, for which even a refusal leads to a search for the vehicle.
  const again = await connectTracker({ ...next, typ: 1, reg: 'RJ14XY5004' });
  expect(again).toMatchObject({ ok: true, data: { vehicle: { idx: later } } });

  // Once the server knows of its installation, silence tells nothing of that box any more.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CONNECTING_IMEI, Number(next.imei));
  await Devices.instance.updateInstallationStage(later, 2);
  await nextList();
  loseAnswer();
  expect(await connectTracker({ ...next, typ: 1, reg: 'RJ14XY5010' })).toEqual(unanswered);
  // Stage 2 moved the step to 3; had the box still counted as being connected, the list would have
  // put it back to 2.
  expect(stepOf(later)).toBe(3);
});

it('stays where it is when the server refuses a stage', async () => {
  const vehicle = bike(2002);
  connection.service.control.fault({
    at: STAGE,
    how: 'refuse',
    data: 'Not now.',
  });
  const step = stepOf(2002);
  await Devices.instance.startInstallation(vehicle, { navigation, goOn });
  expect([navigation.reset.mock.calls.length, goOn.mock.calls.length]).toEqual([0, 0]);
  expect(stepOf(2002)).toBe(step);
});

it('never answers for one vehicle with the guide to another', async () => {
  const { instance } = Devices;
  const [wired, sim] = [bike(2001), bike(2002)];
  connection.service.control.fault({ at: GUIDES, late: 150, times: 1 });
  // Not awaited, so the second question overtakes it. When its late answer arrives, it is no
  // longer the current one and is dropped, leaving the guide to the other vehicle.
  const late = instance.getInstallationResources({ ...wired, wiredConf: 4 });
  await instance.getInstallationResources(sim);
  await late;
  expect(instance.getInstallationVideoLink()).toBe('guideNimbo4w');

  connection.service.control.fault({ at: GUIDES, how: 'refuse' });
  expect(await instance.getInstallationResources({ ...wired, wiredConf: 4 })).toBe(false);
  // The old guide is discarded when a different vehicle is asked about, before the answer, so a
  // refusal leaves none.
  expect(instance.getInstallationVideoLink()).toBeUndefined();
  // The pictures also come by themselves, in a plain list.
  const picture = { img: expect.stringContaining('/pictures/') };
  const pictures = await instance.getDeviceImages(wired);
  expect(pictures).toEqual({ ok: true, data: [picture, picture, picture] });
});

it('lets the staff work on a tracker only when the user allows it for this one', () => {
  const send = vi.spyOn(WS, 'sendJson');
  const open = vi.fn<typeof MC.open>();
  provide({ MC: { open, update: vi.fn(), close: vi.fn(), closeAll: vi.fn(), setAside: vi.fn() } });
  const ask = (did: number) => EE.emitEvent(EVENT_TYPES.REQUEST_RS, { did });
  // Picks the replies to the staff out of everything sent, oldest first.
  const acks = () => send.mock.calls.flatMap(([name, data]) => (name === 'reqRSAck' ? [data] : []));
  ask(3001);
  // With no `RemoteSupport` plugged in, the request is turned down without asking the user.
  expect(acks()).toEqual([{ did: 3001, state: false }]);

  vehicleNeeds.plug({ RemoteSupport: () => null });
  const press = (index: number) => {
    const { props } = open.mock.lastCall![0].content as ReactElement<DialogConfig>;
    props.butConfig!.buttons![index]!.onPress!();
  };
  const leave = () => open.mock.lastCall![0].cleanup?.();
  ask(3001);
  ask(3001);
  // A second request while the dialog is open does not open another.
  expect(open).toHaveBeenCalledTimes(1);
  press(1);
  expect(acks().at(-1)).toEqual({ did: 3001, state: true });
  leave();
  ask(3001);
  // The refusal at the start, the consent, and one more without another press.
  expect(acks()).toHaveLength(3);
  leave();
  // Consent for 3001 does not extend to 3002, where closing the dialog counts as a no.
  ask(3002);
  open.mock.lastCall![0].onRequestClose?.();
  expect(acks().at(-1)).toEqual({ did: 3002, state: false });

  // Without a connection the staff does not hear that it may begin, and asks again.
  open.mockClear();
  send.mockReturnValueOnce(false);
  ask(3001);
  expect(open).not.toHaveBeenCalled();
  ask(3001);
  expect(open).toHaveBeenCalledTimes(1);
});
