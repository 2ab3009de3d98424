import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Share } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { type AlertRecord, EE, type MainSocket, provide } from '../../base/services';
import { EB } from '../../host';
import { toast } from '../../host/toast/toast';
import { Fabric } from '../../log';
import { Rides } from '../../rides';
import { Realm } from '../../store';
import { LM_STATUS, PRODUCTS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { noteDialogs } from '../../ui/dialogs/testing';
import { pressBackKey } from '../../ui/overlay';
import { Vehicles } from '../../vehicles';
import { DashBoardShare } from './DashBoardShare';

const { SEC_ICON_PRESS_DASH, RIDE_SHARE_ON, RIDE_SHARE_OFF } = EVENT_TYPES;
const VID = 7;

let sent: [string, unknown][];
let dialogs: AlertRecord[];
const shared = vi.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
const toPhone = vi.spyOn(EB, 'sendMessage').mockReturnValue();
const host = {
  onLiveShareChange: vi.fn(),
  checkLoc: vi.fn((answer: (is: boolean) => void) => answer(true)),
};

beforeEach(() => {
  startWithVehicle({ prod: PRODUCTS.TarvoAO, did: null, reg: 'RJ14', mo: 'Banas' });
  sent = [];
  dialogs = noteDialogs();
  vi.clearAllMocks();
  const sendJson = (action: string, data: unknown) => sent.push([action, data]) > 0;
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    WS: { sendJson, isReady: true } as unknown as MainSocket,
  });
  Vehicles.instance = { selVeh: Realm.objects('Bikes').toJSON()[0] } as Vehicles;
  Rides.startInstance();
  render(
    <NavigationContainer>
      <DashBoardShare {...host} />
    </NavigationContainer>,
  );
});

afterEach(cleanup);

const open = () => emit(() => EE.emitEvent(SEC_ICON_PRESS_DASH));
const emit = (tell: () => void) => act(tell);
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const answerYes = () => act(() => dialogs.at(-1)?.butConfig?.buttons?.[1]?.onPress?.());
const begin = (vid = VID) =>
  emit(() =>
    EE.emitEvent(RIDE_SHARE_ON, { tkn: `t${vid}`, vid, uid: 1, rid: [0], ts: Date.now() }),
  );

it('shares the phone’s position after asking, sends the link, and stops again', () => {
  open();
  expect(screen.getByRole('button', { name: 'Stop sharing' })).toHaveProperty('disabled', true);
  press('Share');
  expect(dialogs.at(-1)?.body?.text).toBe('Share the live location of RJ14 Banas?');
  expect(sent).toEqual([]);
  answerYes();
  expect(sent).toEqual([['rideShareON', { vid: VID, rid: 0, uh: 'asha' }]]);
  begin();
  expect(host.onLiveShareChange).toHaveBeenLastCalledWith(true, VID);
  expect(toPhone).toHaveBeenLastCalledWith({ action: 'startLocShare', data: { vid: VID } });
  expect(shared.mock.lastCall?.[0]).toMatchObject({
    message: expect.stringContaining('/shared/?tkn=t7'),
  });

  press('Share link');
  expect([shared.mock.calls.length, dialogs.length]).toEqual([2, 1]);
  press('Stop sharing');
  answerYes();
  expect(sent.at(-1)).toEqual(['rideShareOFF', { vid: VID, rid: 0 }]);
  emit(() => EE.emitEvent(RIDE_SHARE_OFF, { vid: VID, tkns: ['t7'] }));
  expect(host.onLiveShareChange).toHaveBeenLastCalledWith(false, VID);
  expect(toPhone).toHaveBeenLastCalledWith({ action: 'stopLocShare' });
  expect(screen.getByRole('button', { name: 'Share' })).toBeTruthy();
});

it('goes on, once, as soon as the connection is there that is just being made, and says when none comes', async () => {
  const sendJson = vi.fn(() => false);
  const ws = {};
  const connect = (isReady: boolean) => {
    provide({ WS: { sendJson, isReady, ws } as unknown as MainSocket, WS_ONLINE: isReady });
    return act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, isReady));
  };
  await connect(false);
  open();
  press('Share');
  answerYes();
  expect(sendJson).not.toHaveBeenCalled();
  sendJson.mockReturnValue(true);
  await connect(true);
  // Signs of life over the same connection lose no answer.
  await connect(true);
  expect(sendJson.mock.calls).toEqual([['rideShareON', { vid: VID, rid: 0, uh: 'asha' }]]);
  begin();
  expect(shared).toHaveBeenCalledOnce();

  emit(() => EE.emitEvent(RIDE_SHARE_OFF, { vid: VID, tkns: ['t7'] }));
  await connect(false);
  vi.useFakeTimers();
  sendJson.mockReturnValue(false);
  press('Share');
  answerYes();
  await act(() => vi.advanceTimersByTimeAsync(4000));
  vi.useRealTimers();
  expect(toast.get()).toMatch(/^We can’t reach Tarvo/);
  // Another phone of the user shares later.
  await connect(true);
  begin();
  expect(shared).toHaveBeenCalledOnce();
});

it('says that a phone of the user shares, whatever else is answered, and leaves the link to that one', () => {
  open();
  begin();
  begin();
  emit(() =>
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED, { vid: VID, rid: [31], share: false }),
  );
  emit(() => EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED));
  expect(screen.getByRole('button', { name: 'Share link' })).toBeTruthy();
  expect([shared.mock.calls, toPhone.mock.calls]).toEqual([[], []]);
});

it('says that there is no position until there was one, and always what the user can mend', () => {
  const { UNAVAILABLE, PERM_DENIED, SERVICE_DISBALED } = LM_STATUS;
  const place = { lat: 26, lng: 75, hepe: 5, spd: 0 };
  const news = [UNAVAILABLE, place, UNAVAILABLE, PERM_DENIED, SERVICE_DISBALED, UNAVAILABLE];
  const counts = news.map((location) => {
    emit(() => EE.emitEvent(EVENT_TYPES.USER_LOC, location));
    return dialogs.length;
  });
  expect(counts).toEqual([1, 1, 1, 2, 3, 3]);
});

it.each([
  ['another vehicle', 'OTHER', { prod: PRODUCTS.TarvoAO }],
  ['one that has got a tracker since', 'OTHER', { prod: PRODUCTS.TarvoHW, did: 80 }],
  ['one that is gone', 'Vehicle', undefined],
])('asks to stop the share of %s first, as there is only one phone', (_case, name, vehicle) => {
  open();
  if (vehicle)
    Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, reg: 'OTHER', ...vehicle }));
  begin(8);
  press('Share');
  expect(dialogs.at(-1)?.body?.text).toContain(`Stop sharing the live location of ${name}`);
  answerYes();
  expect(sent).toEqual([['rideShareOFF', { vid: 8, rid: 0 }]]);
});

it('opens only when the phone can tell its position, and closes on the back key', () => {
  host.checkLoc.mockImplementationOnce((answer) => answer(false));
  open();
  expect(pressBackKey()).toBe(false);
  open();
  let isConsumed = false;
  act(() => {
    isConsumed = pressBackKey();
  });
  expect([isConsumed, pressBackKey()]).toEqual([true, false]);
});
