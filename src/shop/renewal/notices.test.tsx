import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { PaymentClose } from '../../base/bus';
import { subjects } from '../../payments';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { MC, record, sendJson, startWithoutServers } from '../../testing';
import { pressBackKey } from '../../ui/overlay';
import { Users } from '../../users';
import { Devices, type DuePlan } from '../../vehicles';
import { showSimBlockedPopup } from './SimBlocked';
import { Subscription } from './Subscription';

const DAY = 86_400_000;
const KEY = 'key';
const plan = (idx: number, did: number, days: number) => ({
  ...{ idx, uid: 1, did, spd: 1, sst: 0, sed: Date.now() + days * DAY },
});
const due = (of: ReturnType<typeof plan>, bikeModel: string | null): DuePlan => {
  const days = of.sed < Date.now() ? -1 : Math.round((of.sed - Date.now()) / DAY);
  return { ...of, days, bikeModel, bikeReg: `RJ ${of.did}` } as DuePlan;
};
const addVehicle = () =>
  Realm.write(() => Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 1, did: 90 }));

const draw = (notice: ReactNode) =>
  render(<SafeAreaProvider initialMetrics={initialWindowMetrics}>{notice}</SafeAreaProvider>);

/** The plans that are sold, as the server sends them. */
const details = vi.fn();
const pay = vi.fn();

async function show(...plans: [DuePlan, ...DuePlan[]]): Promise<void> {
  Realm.write(() => {
    for (const { days: _, bikeModel: _m, bikeReg: _r, ...row } of plans) {
      Realm.create('DevSubscriptions', row);
    }
  });
  await act(async () => draw(<Subscription subArr={plans} modalKey={KEY} />));
}
const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
  startWithoutServers();
  details.mockResolvedValue({ ok: false, text: '' });
  Object.assign(Users.instance, { getTarvoSubDetails: details });
  Object.assign(Devices.instance, { initiateSubscriptionPayment: pay });
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('holds whoever has but one vehicle, until its plan runs again', async () => {
  const heard = record('NAV_TO_SETTINGS');
  const ended = plan(1, 70, -2);
  await show(due(ended, null));
  screen.getByText(getLabel('SUBS_EXPIRED', 'RJ 70'));
  pass(11);
  expect(screen.queryByText(getLabel('DO_LATER'))).toBeNull();
  expect([pressBackKey(), MC.close.mock.calls]).toEqual([true, []]);
  press(getLabel('SETTINGS_HEADER'));
  expect([heard.length, MC.close.mock.calls]).toEqual([1, [[KEY]]]);
  MC.close.mockClear();
  act(() =>
    Realm.write(() => Realm.create('DevSubscriptions', { ...ended, sed: Date.now() + DAY }, true)),
  );
  expect(MC.close.mock.calls).toEqual([[KEY]]);
});

it('says in the evening that a plan ends tomorrow, not today', async () => {
  vi.setSystemTime(new Date(2026, 5, 14, 20));
  const ending = { ...due(plan(1, 70, 0.5), 'Sawai'), days: 0 };
  await show(ending);
  screen.getByText(getLabel('SUBSC_EXPIRING', 'Sawai', '1 day'));
  pass(5 * 3600);
  cleanup();
  draw(<Subscription subArr={[ending]} modalKey={KEY} />);
  screen.getByText(getLabel('SUBSC_ENDS_TODAY', 'Sawai'));
});

it('lets go after ten seconds, whatever became of the plans, and says so to the server', async () => {
  addVehicle();
  await show(due(plan(5, 90, -1), 'Surya'));
  const back = getLabel('BACK_TO_SELVEH', selectedVehicle()!.mo!);
  pass(4);
  press(`${back} (6 sec)`);
  expect(MC.close).not.toHaveBeenCalled();
  pass(6);
  press(back);
  expect(sendJson.mock.calls).toContainEqual(['userNISubsRenewal', { sid: 5 }]);
  expect(MC.close.mock.calls).toEqual([[KEY]]);
});

it('renews the longest plan unless another one is chosen, and not twice', async () => {
  const offer = { amt: 1999, month: 13, src: 'RAIN' };
  details.mockResolvedValue({
    ok: true,
    data: {
      yesterday_count: 37,
      tarvo_sub_details: [
        { idx: 1, amt: 549, month: 3 },
        { idx: 2, amt: 999, month: 6 },
        { idx: 3, amt: 2399, month: 12, offer },
      ],
    },
  });
  await show(due(plan(1, 70, 5), 'Sawai'));
  const cards = screen.getAllByRole('radio');
  const prices = cards.map((card) => /₹(\d+)\D*$/.exec(card.textContent)?.[1]);
  expect(prices).toEqual(['549', '1999', '999']);
  screen.getByText(/^37 .*13-month/);
  const renew = () => press(getLabel('RENEW_NOW').toUpperCase());
  renew();
  renew();
  expect(pay).toHaveBeenCalledOnce();
  expect(pay.mock.lastCall?.[1]).toMatchObject({ src: 'RAIN', plan: { idx: 3, amt: 1999 } });
  const end = (...ending: Parameters<PaymentClose>) => act(() => pay.mock.lastCall?.[2](...ending));
  end('', undefined, 'broken off');
  fireEvent.click(cards[2]!);
  renew();
  expect(pay.mock.lastCall?.[1]).toMatchObject({
    src: 'subscription_renew_expiring',
    plan: { idx: 2 },
  });
  // Money may be on its way: nothing holds the user any longer.
  const proof = { tr_id: 't1', uid: 1, about: subjects.dataPlan(7), since: Date.now(), resp: {} };
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.OPEN_PAYMENTS, [proof]);
  end('', undefined, 'unconfirmed');
  screen.getByRole('button', { name: getLabel('CHECK_PAYMENT') });
  press(getLabel('CLOSE'));
  expect(MC.close.mock.calls).toEqual([[KEY]]);
});

it('sends who has a blocked SIM card to the telephone, and lets others choose their vehicle', () => {
  addVehicle();
  const buttons = () => screen.getAllByRole('button').map((button) => button.textContent);
  const open = (did: number) => {
    cleanup();
    const blocked = plan(did, did, -100);
    Realm.write(() => Realm.create('DevSubscriptions', blocked, true));
    showSimBlockedPopup(due(blocked, 'Surya'));
    draw(MC.open.mock.lastCall![0].content);
    return buttons();
  };
  const call = getLabel('CALL_NOW').toUpperCase();
  expect(open(90)).toEqual([call, getLabel('DO_LATER')]);
  expect(open(70)).toEqual([call, `${getLabel('CHANGE_VEH')} (10 sec)`]);
  pass(10);
  press(getLabel('CHANGE_VEH'));
  expect(MC.open.mock.lastCall?.[0].key).toBe('vehPopupKey');
});
