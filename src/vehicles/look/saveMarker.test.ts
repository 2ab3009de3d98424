import { beforeEach, expect, it, vi } from 'vitest';
import { type MainSocket, provide, type ReplyCallback } from '../../base/services';
import { ColorsList } from '../../markers';
import { OfflineData } from '../../net';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { startApplication } from '../../testing';
import { Common } from '../../users';
import '../connect';
import { keepLook } from './look';
import { replayMarker, saveMarker } from './saveMarker';

let status = 200;
const sendJson = vi.fn((_action: string, _data?: unknown, reply?: ReplyCallback) => {
  reply?.({ status, response: status === 200 ? '{}' : 'Bad gateway' });
  return true;
});

beforeEach(() => {
  startApplication();
  startWithVehicle();
  provide({ WS: { sendJson } as unknown as MainSocket });
  for (const manager of [Common, OfflineData]) manager.startInstance();
});

async function choose(color: (typeof ColorsList)[number]): Promise<void> {
  keepLook(7, 1, color);
  await saveMarker({ idx: 7, icon: 1, iconColor: color.idx, color });
}
const waiting = () => Realm.objects('OfflineData').toJSON();

it('keeps a choice that a gateway has refused, and never sends it over a later one', async () => {
  const [white, red] = ColorsList;
  status = 502;
  await choose(red);
  const [kept] = waiting();
  expect(kept).toBeDefined();

  status = 200;
  await choose(white);
  await replayMarker({
    handler: kept!.handler,
    offlineId: kept!.id,
    data: JSON.parse(kept!.data!),
  });
  expect(waiting()).toEqual([]);
  expect(sendJson.mock.lastCall?.[1]).toMatchObject({
    req: { jsonBody: expect.stringContaining(`"iconColor":${white.idx}`) },
  });
  expect(Realm.objects('Bikes').at(0)?.iconColor).toBe(white.idx);
});
