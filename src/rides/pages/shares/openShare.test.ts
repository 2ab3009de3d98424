/*
 * Runs openShare against a fake socket, fake dialogs and a mocked ride request, and records the
 * pages opened, the texts shown and the shares subscribed to. The store is real, so which rides
 * are lacking follows from its rows. The bus events that end the wait for rides are emitted by
 * hand, which puts their order under the control of the test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import {
  type AlertRecord,
  EE,
  type ModalController,
  provide,
  type SharingSocket,
} from '../../../base/services';
import { Fabric } from '../../../log';
import { getLabel, Realm } from '../../../store';
import { PRODUCTS } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { fetchRidesById } from '../../own/api';
import type { OpenedShare } from '../../sharing/lookUp';
import { openShare } from './openShare';

vi.mock('../../own/api');

const { SHARED_RIDE_AVAILABLE, SHARED_RIDE_FETCH_DONE } = EVENT_TYPES;

let opened: unknown[];
let dialogs: (string | undefined)[];
let subscribed: unknown[];

function start(vehicle: Parameters<typeof startWithVehicle>[0]) {
  startWithVehicle(vehicle);
  [opened, dialogs, subscribed] = [[], [], []];
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    MC: { open() {}, close() {} } as unknown as ModalController,
    WS_S: {
      sendJson: (_: string, data: unknown) => subscribed.push(data) > 0,
    } as unknown as SharingSocket,
    alertDialog: ({ body }: AlertRecord) => dialogs.push(body?.text),
  });
}
// With this vehicle selected there is no live map to lead to, so live shares get a page of their
// own.
beforeEach(() => start({ prod: PRODUCTS.TarvoAO, did: null }));

const open = (share: OpenedShare, isWanted = true) => {
  const navigate = (page: string, { content }: { content?: string }) =>
    opened.push([page, content]);
  return openShare(share, navigate as never, () => isWanted);
};

const base = { tkn: 't', vid: 9, shareUh: 'm', status: 1, ts: 5 };
const rides = (rid: number[], status = 1) =>
  ({ kind: 'rides', share: { ...base, rid, status } }) as unknown as OpenedShare;
const location = (kind: 'live' | 'span') =>
  ({ kind, share: { ...base, uid: 2, live: kind === 'live' } }) as OpenedShare;

const serve = (data: object[]) =>
  vi
    .mocked(fetchRidesById)
    .mockResolvedValueOnce({ ok: true, outcome: 'answer', status: 200, data } as never);

it('leads to the live map, or to a page of its own where there is none', async () => {
  // Ride 0 is opened as 'live' and without a request for rides.
  for (const share of [location('live'), location('span'), rides([0])]) await open(share);
  expect(opened).toEqual(['live', 'complete', 'live'].map((what) => ['SharedWithMeView', what]));
  start({});
  await open(location('live'));
  // The status is checked before anything else, so this adds a dialog and no page.
  await open(rides([31], 0));
  expect(opened).toEqual([['Dashboard', undefined]]);
  expect(dialogs).toEqual(['Sharing for this entry has been disabled.']);
});

it('opens rides once all that the phone lacks have come, in whatever order that is said', async () => {
  // Ride 31 is ready already, so of the three rides asked for only two are awaited.
  Realm.write(() => Realm.create('Rides', { idx: 31, vid: 9, isa: true, rdy: true, own: false }));
  for (const first of [SHARED_RIDE_FETCH_DONE, SHARED_RIDE_AVAILABLE]) {
    // These rows don't say rdy, so 32 and 33 still count as lacking in the second round.
    serve([31, 32, 33].map((idx) => ({ idx, vid: 9, sdt: 100, did: null })));
    const opening = open(rides([31, 32, 33]));
    // The bus listeners are in place before the subscription is sent, so events emitted from here
    // on are counted.
    await vi.waitFor(() => expect(subscribed).toEqual([{ tkn: 't' }]));
    EE.emitEvent(first);
    // With the end said first, one ride is still due here; otherwise both have come but the end is
    // unsaid. Either way the page must wait.
    EE.emitEvent(SHARED_RIDE_AVAILABLE);
    await Promise.resolve();
    expect(opened).toEqual([]);
    EE.emitEvent(first === SHARED_RIDE_AVAILABLE ? SHARED_RIDE_FETCH_DONE : SHARED_RIDE_AVAILABLE);
    await opening;
    expect(opened.splice(0)).toEqual([['SharedWithMeView', 'complete']]);
    subscribed = [];
  }
  // Nothing is lacking, so neither call subscribes, and the second opens no page because it is no
  // longer wanted.
  await open(rides([31]));
  await open(rides([31]), false);
  expect([opened.length, subscribed]).toEqual([1, []]);

  // An empty answer ends in a note, before any subscription.
  serve([]);
  await open(rides([34]));
  expect([opened.length, dialogs]).toEqual([1, [getLabel('NO_SHARED_RIDE')]]);
});
