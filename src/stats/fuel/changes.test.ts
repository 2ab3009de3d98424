import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { WS, WS_ONLINE } from '../../base/services';
import { NativeBL } from '../../host';
import { OfflineData, StaticData } from '../../net';
import { connectToService, PATIENCE, reconnect } from '../../net/testing';
import { Realm } from '../../store';
import { Common, Users } from '../../users';
import { Vehicles } from '../../vehicles';
import { Fuel } from '..';
import { sendNew } from './api';
import { storeAllFuelLogs } from './changes';
import type { FuelForm } from './entries';

const CAR = 2002;
const SERVERS = '/gl/users/fuelLogv2';

let connection: Awaited<ReturnType<typeof connectToService>>;
const { fault, cut } = {
  fault: (trouble: object) => connection.service.control.fault({ at: SERVERS, ...trouble }),
  cut: () => connection.service.control.cut(),
};
const onServer = () =>
  connection.service.control.account().household.fuellogs.filter(({ vid }) => vid === CAR);
const onPhone = () => [...Realm.objects('FuelLogs').filtered('vid == $0', CAR).sorted('fdt')];
const costs = () => [onPhone(), onServer()].map((fills) => fills.map(({ fcost }) => fcost));
const waiting = () => Realm.objects('OfflineData').length;

let hours = 0;
/** A later fill-up than all before, with a higher reading. */
const form = (fcost: number): FuelForm => {
  hours += 1;
  return {
    vid: CAR,
    fcost,
    frate: 100,
    odo: 43_300 + hours,
    refuelingDate: Date.now() - 86_400_000,
    timeObj: { hour: String(hours), minute: '00', second: '00' },
    tfull: false,
  };
};
const newest = () => onPhone().at(-1)!;
/** The newest fill-up as a form that costs something else. */
const changed = (fcost: number) => {
  const { idx, offlineId, fdt } = newest();
  const [hour, minute] = [new Date(fdt).getHours(), new Date(fdt).getMinutes()].map(String);
  const timeObj = { hour: hour!, minute: minute!, second: '00' };
  return {
    ...newest().toJSON(),
    odo: newest().odo!,
    refuelingDate: fdt,
    timeObj,
    idx,
    offlineId,
    fcost,
  };
};
const goOffline = async () => {
  cut();
  await vi.waitUntil(() => !WS_ONLINE, PATIENCE);
};
const newIsSent = () => vi.waitUntil(() => Realm.objects('OfflineData').at(0)?.oldData, PATIENCE);
const settled = async (...expected: number[]) => {
  await vi.waitFor(() => {
    expect(waiting()).toBe(0);
    expect(costs()).toEqual([expected, expected]);
  }, PATIENCE);
  expect(onPhone().every(({ idx, offlineId }) => idx > 0 && offlineId === null)).toBe(true);
};

beforeAll(async () => {
  connection = await connectToService();
  vi.spyOn(NativeBL, 'getLocEventByTs').mockImplementation((_vid, _time, answer) => answer(null));
  for (const manager of [Common, Fuel, Users, Vehicles, OfflineData, StaticData]) {
    manager.startInstance();
  }
});
afterAll(() => connection.stop());

beforeEach(async () => {
  connection.service.control.clear();
  // A list that is still on its way would bring back what is deleted here.
  if (WS_ONLINE) await goOffline();
  hours = 0;
  connection.service.control.account().household.fuellogs = [];
  Realm.write(() => {
    Realm.delete(Realm.objects('FuelLogs'));
    Realm.delete(Realm.objects('OfflineData'));
  });
  await reconnect();
});

it('keeps what is noted without a connection, and brings it to the server later', async () => {
  await goOffline();
  Fuel.instance.addFuelLog(form(100));
  Fuel.instance.addFuelLog(form(200));
  Fuel.instance.addFuelLog(form(300));
  expect(onPhone().map(({ idx }) => idx)).toEqual([-1, -2, -3]);
  Fuel.instance.editFuelLog(changed(350));
  await Fuel.instance.deleteFuelLog(onPhone()[1]!);
  expect(costs()).toEqual([[100, 350], []]);
  await reconnect();
  await settled(100, 350);

  await goOffline();
  Fuel.instance.editFuelLog(changed(360));
  Fuel.instance.editFuelLog(changed(370));
  await Fuel.instance.deleteFuelLog(onPhone()[0]!);
  expect(costs()).toEqual([[370], [100, 350]]);
  await reconnect();
  await settled(370);
});

it('changes and deletes on the server what was changed while it was on its way', async () => {
  fault({ late: 200 });
  Fuel.instance.addFuelLog(form(100));
  await newIsSent();
  const page = changed(110);
  Fuel.instance.editFuelLog(page);
  await settled(110);
  // The page is still open when the server's number has come.
  expect(Fuel.instance.validateData(page)).toBe(0);
  Fuel.instance.editFuelLog({ ...page, fcost: 120 });
  Fuel.instance.editFuelLog(changed(130));
  await settled(130);

  Fuel.instance.addFuelLog(form(200));
  await newIsSent();
  await Fuel.instance.deleteFuelLog(newest());
  expect(costs()[0]).toEqual([130]);
  await settled(130);
});

it('stores nothing twice when an answer is lost and the fill-up changed before the next one', async () => {
  fault({ how: 'cut', times: 1, late: 100 });
  Fuel.instance.addFuelLog(form(100));
  await vi.waitUntil(() => !WS_ONLINE, PATIENCE);
  Fuel.instance.editFuelLog(changed(150));
  await reconnect();
  await settled(150);
});

it.each([
  ['changed', () => Fuel.instance.editFuelLog(changed(150)), [150]],
  ['deleted', () => Fuel.instance.deleteFuelLog(newest()), []],
])(
  'has a new fill-up once when the servers list it before they answer: %s',
  async (_, act, expected) => {
    fault({ how: 'silence', times: 1 });
    Fuel.instance.addFuelLog(form(100));
    const sent = await newIsSent();
    // The servers take it, but the phone misses the answer.
    await sendNew(JSON.parse(sent));
    storeAllFuelLogs(onServer().map((fill) => ({ ...fill })));
    expect(costs()).toEqual([[100], [100]]);
    await act();
    expect(costs()).toEqual([expected, [100]]);
    await goOffline();
    await reconnect();
    await settled(...expected);
  },
);

it.each([503, 429])('keeps a change until the servers have looked at it: %i', async (status) => {
  Fuel.instance.addFuelLog(form(100));
  await settled(100);
  fault({ how: 'refuse', status, times: 1 });
  Fuel.instance.editFuelLog(changed(150));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([waiting(), newest().fcost]).toEqual([1, 150]);
  // The servers' old list must not undo it.
  WS.sendJson('fetchData');
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(newest().fcost).toBe(150);
  await goOffline();
  await reconnect();
  await settled(150);
});

it('drops what the server refuses, and then shows what was there before', async () => {
  Fuel.instance.addFuelLog(form(100));
  await settled(100);
  fault({ how: 'refuse', status: 400, data: 'Not today.', times: 2 });
  Fuel.instance.editFuelLog(changed(160));
  Fuel.instance.addFuelLog(form(200));
  await settled(100);
});

it('takes from the phone what the servers have no more, but nothing that waits', async () => {
  Fuel.instance.addFuelLog(form(100));
  Fuel.instance.addFuelLog(form(200));
  Fuel.instance.addFuelLog(form(300));
  await settled(100, 200, 300);
  const [first, second] = onServer().map((fill) => ({ ...fill }));
  await goOffline();
  Fuel.instance.addFuelLog(form(400));
  Fuel.instance.editFuelLog({ ...changed(400), idx: second!.idx, offlineId: null, fcost: 250 });
  storeAllFuelLogs([]);
  expect(costs()[0]).toHaveLength(4);
  storeAllFuelLogs([{ ...first, fcost: 150 }]);
  expect(new Set(costs()[0])).toEqual(new Set([150, 250, 400]));
});

it('forgets the change of a fill-up that is deleted', async () => {
  Fuel.instance.addFuelLog(form(100));
  Fuel.instance.addFuelLog(form(200));
  await settled(100, 200);
  fault({ at: `${SERVERS}/editfuellog`, how: 'silence' });
  Fuel.instance.editFuelLog(changed(250));
  await Fuel.instance.deleteFuelLog(newest());
  await settled(100);
});
