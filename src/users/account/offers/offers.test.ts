import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import * as api from './api';
import { cached, fetchDemoResources } from './catalogue';
import { fetchAppPopups } from './popups';
import { checkApplicableOffers, checkOfferApplicability, type StaticPlan } from './rules';
import { showOffers } from './showOffers';
import { findWarrantyOffer, getStaticData, showWarrantyOffer } from './warranty';

vi.mock('./api');
const fetchBanners = vi.mocked(api.fetchBanners);
const fetchPlanDetails = vi.mocked(api.fetchPlanDetails);

const NOON = new Date(2025, 5, 15, 12).getTime();
const DAY = 86_400_000;
const plan = (change: Partial<StaticPlan> = {}): StaticPlan => ({
  ...{ OfferID: 2, pid: 2, schema: 'warranty', key: 'sed', period: [{ start: -10, end: 5 }] },
  ...change,
});

/** A user whose motorcycle has a tracker with a warranty that ends now. */
beforeEach(() => {
  vi.useFakeTimers({ now: NOON, toFake: ['Date'] });
  vi.clearAllMocks();
  startWithVehicle();
  Realm.write(() => {
    Realm.create('Device', { idx: 70, vid: 7, imei: 1, pid: 1 });
    Realm.create('DevWarranties', { idx: 1, uid: 1, did: 70, spd: 12, sst: 0, sed: NOON });
  });
  provide({ EE: new EventEmitter() });
});

describe('a plan for a longer warranty', () => {
  it.each([
    ['around its date', {}, true],
    ['as the plain one, which is no offer', { OfferID: 0 }, false],
    ['before its time', { period: [{ start: 1, end: 5 }] }, false],
    [
      'in the second of its times',
      {
        period: [
          { start: 1, end: 5 },
          { start: -1, end: 1 },
        ],
      },
      true,
    ],
    ['without any time', { period: undefined }, false],
    ['without the date that it counts from', { key: 'mappingOfferClaimed' }, false],
    ['for this product', { filter: [{ schema: 'device', key: 'pid', value: 1 }] }, true],
    [
      'for a text in place of a number',
      { filter: [{ schema: 'device', key: 'pid', value: '1' }] },
      false,
    ],
  ])('%s', (_case, change, holds) => {
    expect(checkOfferApplicability(getStaticData({ did: 70 }), plan(change))).toBe(holds);
  });

  it('gives way to one that goes first', () => {
    const staticPlan = [plan(), plan({ pid: 1, OfferID: 3 }), plan({ pid: 1, OfferID: 1 })];
    const facts = { ...getStaticData({ did: 70 }), staticPlan };
    expect(checkApplicableOffers(facts)?.OfferID).toBe(3);
    expect(checkApplicableOffers({ ...facts, device: undefined })).toBeUndefined();
  });
});

describe('the offer for the selected vehicle', () => {
  const offer = { did: 70, OfferID: 2, remaining: 3, offer: { amt: 999 } };
  const answer = (change: Partial<api.PlanDetails>) =>
    fetchPlanDetails.mockResolvedValue({
      ok: true,
      data: { warr_offers: [offer], staticPlans: [plan()], ...change },
    });
  const find = () => findWarrantyOffer(getStaticData({ did: 70 }), { did: 70 });

  it.each([
    ['the server’s, when its plan holds', {}, offer],
    ['none of another plan', { warr_offers: [{ ...offer, OfferID: 3 }] }, null],
    ['none for another tracker', { warr_offers: [{ ...offer, did: 71 }] }, null],
    ['none without plans', { staticPlans: [] }, null],
    ['none of an answer that makes no sense', { warr_offers: { did: 70 } as never }, null],
  ])('is %s', async (_case, change, expected) => {
    answer(change);
    expect(await find()).toEqual(expected);
  });

  it('is not asked for when no known plan holds', async () => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.STATIC_WARRANTY_PLANS, [plan({ period: [] })]);
    expect(await find()).toBeNull();
    expect(fetchPlanDetails).not.toHaveBeenCalled();
  });

  it('is shown once a day, on the days that it names', async () => {
    const show = vi.fn((_offer: object, onClosed: () => void) => onClosed());
    const showsAt = async (time: number) => {
      vi.setSystemTime(time);
      await showWarrantyOffer();
      return show.mock.calls.splice(0).length;
    };
    answer({});
    expect(await showsAt(NOON)).toBe(0);
    EE.addEventListener(EVENT_TYPES.SHOW_WARRANTY_OFFER, show);
    expect(await showsAt(NOON)).toBe(1);
    expect(await showsAt(NOON + DAY / 3)).toBe(0);
    expect(await showsAt(NOON + DAY)).toBe(1);
    answer({ warr_offers: [{ ...offer, frequency: [7, 1] }] });
    expect(await showsAt(NOON + 2 * DAY)).toBe(0);
  });

  it.each([
    [false, 1],
    [true, 0],
  ])('goes before the popups (taken: %s)', async (isTaken, popups) => {
    answer({});
    fetchBanners.mockResolvedValue({ ok: true, data: { banners: [{ nm: 'plus' }], url: '' } });
    const popup = vi.fn((_popup: object, _address: string, onClosed: () => void) => onClosed());
    EE.addEventListener(EVENT_TYPES.SHOW_APP_POPUP, popup);
    const close = new Promise<(isTaken: boolean) => void>((resolve) => {
      EE.addEventListener(EVENT_TYPES.SHOW_WARRANTY_OFFER, (_offer, onClosed) => resolve(onClosed));
    });
    const end = showOffers();
    const closeOffer = await close;
    await new Promise((resolve) => setTimeout(resolve, 0));
    expect(popup).not.toHaveBeenCalled();
    closeOffer(isTaken);
    await end;
    expect(popup).toHaveBeenCalledTimes(popups);
  });
});

it('keeps what it has of the trackers on sale when the answers make no sense', async () => {
  const fetchAll = async (videos: unknown, products: unknown, reviews: unknown) => {
    const answer = (data: unknown) => ({ ok: true, data: data as never }) as const;
    vi.mocked(api.fetchFeatureVideos).mockResolvedValue(answer(videos));
    vi.mocked(api.fetchCatalogue).mockResolvedValue(answer(products));
    vi.mocked(api.fetchTestimonials).mockResolvedValue(answer(reviews));
    await fetchDemoResources();
    return [cached.videos(), cached.products(), cached.reviews()];
  };
  const [tour, main] = [{ title: 'Tour' }, { title: 'Tarvo', mainDemoContent: true }];
  const known = [{ features: [tour], main }, { discount: 10 }, [{ nm: 'Myra' }]];
  expect(await fetchAll([tour, main], known[1], known[2])).toEqual(known);
  expect(await fetchAll({ message: 'Busy' }, 'Busy', { message: 'Busy' })).toEqual(known);
});

describe('popups', () => {
  const banners = [
    { nm: 'once', frequency: 1 },
    { nm: 'daily', frequency: 2 },
    { nm: 'always', frequency: 3 },
  ];
  beforeEach(() => {
    fetchBanners.mockResolvedValue({ ok: true, data: { banners, url: '/pictures' } });
  });
  const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

  it('come one after the other, and again as often as they are meant to', async () => {
    await fetchAppPopups();
    const shown: unknown[] = [];
    let close = (_isTaken?: boolean) => {};
    EE.addEventListener(EVENT_TYPES.SHOW_APP_POPUP, ({ nm }, _address, onClosed) => {
      shown.push(nm);
      close = onClosed;
    });
    const comeAt = async (time: number) => {
      vi.setSystemTime(time);
      shown.length = 0;
      fetchAppPopups();
      await settle();
      const first = shown.length;
      for (let i = 0; i < banners.length; i++) {
        close();
        await settle();
      }
      return [first, ...shown];
    };
    expect(await comeAt(NOON)).toEqual([1, 'once', 'daily', 'always']);
    expect(await comeAt(NOON + DAY / 3)).toEqual([1, 'always']);
    expect(await comeAt(NOON + DAY)).toEqual([1, 'daily', 'always']);

    vi.setSystemTime(NOON + 2 * DAY);
    shown.length = 0;
    fetchAppPopups();
    await settle();
    close(true);
    await settle();
    expect(shown).toEqual(['daily']);
  });

  it('end when the user signs out', async () => {
    const show = vi.fn((_popup, _address, onClosed) => {
      Realm.write(() => Realm.delete(Realm.objects('User')));
      onClosed();
    });
    EE.addEventListener(EVENT_TYPES.SHOW_APP_POPUP, show);
    await fetchAppPopups();
    expect(show).toHaveBeenCalledOnce();
  });
});
