/*
 * Renders SharedVehicles over a filled store and checks what the socket and the live map hear when
 * its buttons and switch are pressed. Both write to one list, so the order between them is tested
 * as well. Vehicle 9 is shared twice, which lets one share keep it on the map while the other is
 * hidden.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide, type SharingSocket } from '../../../base/services';
import { Fabric } from '../../../log';
import { Realm, type Values } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { SharedVehicles } from './SharedVehicles';

/** What the servers and the live map are told, in its order. */
let told: unknown[];

beforeEach(() => {
  startWithVehicle();
  told = [];
  const sendJson = (action: string, { tkn }: { tkn: string }) => told.push([action, tkn]) > 0;
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    WS_S: { sendJson } as unknown as SharingSocket,
  });
  EE.addEventListener(EVENT_TYPES.PLOT_MARKER, (vid) => told.push(['shown', vid]));
  EE.addEventListener(EVENT_TYPES.CLEAR_MARKER, (vid) => told.push(['gone', vid]));
  const share = { uid: 2, live: true, status: 1, fn: 'Meera' };
  // Each of the last three rows fails on one point: it is the user's own, it has ended, or it
  // isn't live. That leaves a, b and c, listed in this order by their falling ts.
  const shares: Partial<Values<'TlLocationShare'>>[] = [
    { tkn: 'a', vid: 9, ts: 3, sBikeMo: 'Banas' },
    { tkn: 'b', vid: 9, ts: 2, sBikeMo: 'Banas' },
    { tkn: 'c', vid: 10, ts: 1, sBikeMo: 'Kesar' },
    { tkn: 'own', vid: 11, ts: 4, uid: 1 },
    { tkn: 'over', vid: 11, ts: 4, status: 0 },
    { tkn: 'span', vid: 11, ts: 4, live: false },
  ];
  Realm.write(() => {
    for (const row of shares) {
      Realm.create('TlLocationShare', { ...share, ...row } as Values<'TlLocationShare'>);
    }
  });
  render(<SharedVehicles />);
});
afterEach(cleanup);

const press = (name: string, place = 0) =>
  fireEvent.click(screen.getAllByRole('button', { name })[place]!);
const all = () => screen.getByRole('switch');
const areHidden = () => all().getAttribute('aria-checked') === 'true';

it('takes shared vehicles off the live map and brings them back, one by one or together', () => {
  expect(screen.getAllByRole('button', { name: 'Visible' })).toHaveLength(3);
  fireEvent.click(all());
  // Taking the entries out with splice leaves the list empty for the next step. No 'shown'
  // follows, as every row is hidden by then.
  expect(told.splice(0)).toEqual(
    [
      ['a', 9],
      ['b', 9],
      ['c', 10],
    ].flatMap(([tkn, vid]) => [
      ['timelineSharingUnSubscribe', tkn],
      ['gone', vid],
    ]),
  );
  expect(areHidden()).toBe(true);

  // The second hidden row is share b.
  press('Hidden', 1);
  expect(told.splice(0)).toEqual([
    ['timelineSharingSubscribe', 'b'],
    ['shown', 9],
  ]);
  expect(areHidden()).toBe(false);
  // Only b is visible here. Share a has the same vehicle but is hidden, so just the two entries
  // for leaving come.
  press('Visible');
  expect([areHidden(), told.splice(0).length]).toEqual([true, 2]);
});

it('leaves a vehicle on the map that another share still shows', () => {
  // This hides a, while b still shows vehicle 9; slice drops the message to the socket.
  press('Visible');
  expect(told.slice(1)).toEqual([
    ['gone', 9],
    ['shown', 9],
  ]);
});
