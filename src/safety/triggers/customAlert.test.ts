import { beforeEach, expect, it, vi } from 'vitest';
import * as net from '../../net';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { AlertsBL, SpeedAlertBL } from './customAlert';

vi.mock('../../net', async (load) => ({ ...(await load<object>()), ask: vi.fn() }));

const alert = { title: 'A', spdLmt: 60, thrshld: 10_000, vehIdArr: [7], ts: 1, typ: 1 } as const;

beforeEach(() => {
  startWithVehicle();
  vi.mocked(net.ask).mockReset().mockResolvedValue({ ok: true, data: 'Done.' });
});

it.each([
  [{ title: '', spdLmt: 20 }, 'Give the alert a name.'],
  [{ spdLmt: '' }, 'Enter a speed limit.'],
  [{ spdLmt: 29 }, 'The speed limit has to be at least 30 km/h.'],
  [{ spdLmt: 30 }, undefined],
  [{ spdLmt: 300 }, undefined],
  [{ spdLmt: 301 }, 'The speed limit can be at most 300 km/h.'],
  [{ thrshld: 0 }, 'Choose for how long.'],
  [{ vehIdArr: [] }, 'Choose at least one vehicle.'],
] as const)('a speed alert with %j', async (changes, text) => {
  const answer = await SpeedAlertBL.upsert({ ...alert, ...changes });
  expect(answer).toEqual(text ? { ok: false, text } : { ok: true, data: 'Done.' });
  expect(net.ask).toHaveBeenCalledTimes(text ? 0 : 1);
});

it('forgets an alert only once the servers have', async () => {
  const row = { idx: 5, nm: 'P', vids: [7], ts: 1, typ: 4, meta: '{}' };
  Realm.write(() => Realm.create('Triggers', row));
  const remove = async () => {
    await AlertsBL.deleteTrigger({ idx: 5, vehIdArr: [7] });
    return Realm.objects('Triggers').length;
  };
  vi.mocked(net.ask).mockResolvedValueOnce({ ok: false, text: 'No.' });
  expect([await remove(), await remove(), await remove()]).toEqual([1, 0, 0]);
});
