import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { logged, MC, record, startWithoutServers } from '../../testing';
import { vehicleNeeds } from '../../vehicles';
import { showOfferPopup } from './PopupContent';
import { textsFor, validityOf } from './rules';
import { showWarrantyPopup } from './WarrantyOffer';

const DAY = 86_400_000;
const isInEmergency = vi.fn(() => false);

beforeEach(() => {
  startWithoutServers();
  vehicleNeeds.plug({ isInEmergency });
});
afterEach(cleanup);

const [MAPPING, BOOSTER, REVIVAL] = [1, 2, 3];
const offerOf = (OfferID: number, remaining = 1) => ({
  ...{ did: 70, OfferID, remaining },
  offer: { amt: 899, duration: '1 year', percentOff: '40%' },
});

it('puts each offer for a warranty in its own words, as far as the prices are known', () => {
  const say = (id: number) => Object.values(textsFor(offerOf(id), 'Brask')).filter(Boolean);
  const words = '1 year more for your Tarvo Brask';
  expect(say(REVIVAL)).toEqual(['Extend your warranty @ 40% Discount', words]);
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.STATIC_WARRANTY_PLANS, [
    { OfferID: 0, amt: 1499 },
    { OfferID: BOOSTER, amt: 1499, offer: { amt: 1199 } },
  ]);
  expect(say(MAPPING)).toEqual([
    'Extend your warranty @ 40% Discount',
    `NEW · ${words}`,
    '(This offer ends in 1 day)',
    '₹1199',
  ]);
  expect(say(BOOSTER)).toEqual([
    'Extend your warranty @ ₹1 a day',
    words,
    '(The price will go up to ₹1499)',
    '₹1499',
  ]);
});

it('closes an offer for a tracker that is gone', () => {
  expect(showWarrantyPopup({ ...offerOf(MAPPING), did: 71 }, vi.fn())).toBe(true);
  render(MC.open.mock.lastCall![0].content);
  expect(MC.close).toHaveBeenCalledWith('WARRANTY_OFFER');
});

it('makes way for a call for help', () => {
  const onClosed = vi.fn();
  showWarrantyPopup(offerOf(MAPPING), onClosed);
  render(MC.open.mock.lastCall![0].content);
  MC.close.mockClear();
  EE.emitEvent(EVENT_TYPES.SET_SOS_BTN_STATE, 'emergencyOn');
  expect(MC.close).toHaveBeenCalledWith('WARRANTY_OFFER');
  cleanup();
  expect(onClosed.mock.calls).toEqual([[false]]);
});

it('leads from a popup to what it offers, and tells when it has closed', () => {
  const heard = record('CUSTOM_NOTIF');
  Realm.write(() => {
    Realm.create('DevSubscriptions', {
      ...{ idx: 1, uid: 1, did: 70, spd: 12, sst: 0, sed: Date.now() + 5.5 * DAY },
    });
  });
  const popup = {
    ...{ nm: 'plus', remAttr: 1, label: ['Only ', '', ' left'] },
    buttons: [{ label: 'Later' }, { label: 'See', positive: true, typ: 2, path: 'PlanDetail' }],
  };
  const onClosed = vi.fn();
  expect(showOfferPopup(popup, '/pictures', onClosed)).toBe(true);
  render(MC.open.mock.lastCall![0].content);
  screen.getByText(`Only ${getLabel('DAYS', 5)} left`);
  fireEvent.click(screen.getByRole('button', { name: 'See' }));
  const link = { type: 2, path: 'PlanDetail', redirectingFrm: 'Popup_' };
  expect(heard).toEqual([['CUSTOM_NOTIF', expect.objectContaining(link)]]);
  expect(logged.mock.calls.map(([name]) => name)).toContain('app_offer_popup_plus_ctu_1_5');
  expect([MC.close.mock.calls, onClosed.mock.calls]).toEqual([[['POPUP_OFFER']], []]);
  cleanup();
  expect(onClosed.mock.calls).toEqual([[true]]);
  expect(validityOf(popup, undefined)).toBe('');
});

it('never covers a call for help', () => {
  isInEmergency.mockReturnValueOnce(true).mockReturnValueOnce(true);
  const isShown = [
    showWarrantyPopup(offerOf(MAPPING), vi.fn()),
    showOfferPopup({ nm: 'plus', buttons: [{ label: 'See' }] }, '', vi.fn()),
  ];
  expect([isShown, MC.open.mock.calls]).toEqual([[false, false], []]);
});

it('shows an offer if there is anything to see of it in the theme of now', () => {
  const end = { did: 70, spd: 12, sst: 0, sed: Date.now() + 5.5 * DAY };
  Realm.write(() => Realm.create('DevSubscriptions', { idx: 1, uid: 1, ...end }));
  const isShown = (offer: object) => showOfferPopup({ nm: 'plus', ...offer }, '', vi.fn());
  expect([{}, { dark_img: 'plus.png' }].map(isShown)).toEqual([false, false]);
  expect(MC.open).not.toHaveBeenCalled();
  const line = { remAttr: 1, label: ['Only ', '', ' left'] };
  expect([line, { light_img: 'plus.png' }].map(isShown)).toEqual([true, true]);
});
