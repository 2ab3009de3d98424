/*
 * Tests what becomes of a chosen marker when sending it fails, when a later choice overtakes it
 * and when the server refuses it. A fake socket answers each message at once with the current
 * `status`, while the store, the offline queue and the look functions are the real ones. A choice
 * goes through `keepLook` and `saveMarker`; what stays queued is read with `waiting` and sent
 * again with `replay`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type MainSocket, provide, type ReplyCallback } from '../../base/services';
import * as host from '../../host';
import { ColorsList } from '../../markers';
import { OfflineData } from '../../net';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { startApplication } from '../../testing';
import { Common } from '../../users';
import '../connect';
import { chosenColor, chosenIcon, keepLook } from './look';
import { replayMarker, saveMarker, takeLooks } from './saveMarker';

/**
 * Both tests share this and nothing resets it between them, so each sets it before it chooses.
 */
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
/**
 * Gives plain copies, so that `kept` can still be replayed after `saveMarker` has deleted its row.
 */
const waiting = () => Realm.objects('OfflineData').toJSON();
const replay = ({ handler, id, data }: ReturnType<typeof waiting>[0]) =>
  replayMarker({ handler, offlineId: id, data: JSON.parse(data!) });

it('keeps a choice that a gateway has refused, and never sends it over a later one', async () => {
  const [white, red] = ColorsList;
  status = 502;
  await choose(red);
  const [kept] = waiting();
  expect(kept).toBeDefined();

  status = 200;
  await choose(white);
  // The replayed entry holds red, but `replayMarker` puts in the look chosen since, so white goes
  // out again.
  await replay(kept!);
  expect(waiting()).toEqual([]);
  expect(sendJson.mock.lastCall?.[1]).toMatchObject({
    req: { jsonBody: expect.stringContaining(`"iconColor":${white.idx}`) },
  });
  expect(Realm.objects('Bikes').at(0)?.iconColor).toBe(white.idx);
});

it('keeps only the last of several choices, and takes another phone’s look once it has been sent', async () => {
  const [white, red, blue] = ColorsList;
  const vehicles = Realm.objects('Bikes');
  const shown = () => [chosenIcon(vehicles.at(0)!), chosenColor(vehicles.at(0)!).nm];
  status = 502;
  await choose(red);
  await choose(blue);
  expect(waiting()).toHaveLength(1);
  // Plays the part of another phone's look that arrives from the server: icon 6 in white, against
  // icon 1 in blue here. While blue waits, `takeLooks` passes over the vehicle.
  Realm.write(() => Realm.create('Bikes', { idx: 7, icon: 6, iconColor: white.idx }, true));
  takeLooks(vehicles);
  expect(shown()).toEqual([1, 'Blue']);

  // The user has chosen long ago, so that a refusal is no news.
  status = 404;
  const toast = vi.spyOn(host, 'showToast');
  await replay(waiting()[0]!);
  expect([waiting(), toast.mock.calls]).toEqual([[], []]);
  takeLooks(vehicles);
  expect(shown()).toEqual([6, 'White']);
});
