import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm } from '../../store';
import { HOSTS, PostRequest } from '../requests';
import { connectToService, PATIENCE, reconnect } from '../testing';
import { OfflineData, type Replay, replayers } from './OfflineData';

const ADD = '/gl/users/fuelLogv2/addfuellog';
const CUTS = 50;

let connection: Awaited<ReturnType<typeof connectToService>>;
beforeAll(async () => {
  connection = await connectToService();
  OfflineData.startInstance();
  replayers.plug({ [ADD]: send });
});
afterAll(async () => {
  OfflineData.instance.deinit();
  await connection.stop();
});

/** Sends as the owner of a request does, and takes it from the queue when it has been answered. */
function send({ offlineId, data }: Omit<Replay, 'handler'>): void {
  PostRequest(HOSTS.GL, ADD, data, ({ status }) => {
    if (status === 200) EE.emitEvent(EVENT_TYPES.DELETE_OFFLINE_DATA, offlineId, true);
  });
}

function add(fdt: number): void {
  const data = { vid: 2001, fcost: 500, frate: 100, fdt };
  const record = OfflineData.instance.saveOfflineData(ADD, data);
  if (record) send({ offlineId: record.id, data });
}

const randomly = (ms: number) => new Promise((resolve) => setTimeout(resolve, Math.random() * ms));

it(`loses nothing and stores nothing twice while the connection is cut ${CUTS} times`, async () => {
  const begin = Date.now() - 10_000;
  connection.service.control.fault({ late: 3 });
  for (let i = 0; i < CUTS; i++) {
    add(begin + 2 * i);
    await randomly(6);
    connection.service.control.cut();
    add(begin + 2 * i + 1);
    await randomly(2);
    await reconnect();
  }
  await vi.waitUntil(() => Realm.objects('OfflineData').length === 0, PATIENCE);
  const stored = connection.service.control
    .account()
    .household.fuellogs.map(({ fdt }) => fdt - begin)
    .filter((position) => position >= 0);
  expect(stored.sort((a, b) => a - b)).toEqual(Array.from({ length: 2 * CUTS }, (_, i) => i));
});
