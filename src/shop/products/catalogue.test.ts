/*
 * Puts small catalogues into the store and checks what readCatalogue and its helpers make of them.
 * Each test writes through one helper and reads straight back, so storing, checking of shapes and
 * joining of variants with plans run together. The last test needs a start without the catalogues
 * that earlier tests stored.
 */
import { beforeEach, expect, it } from 'vitest';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { amountOf, entryOf, planDetailsOf, readCatalogue } from './catalogue';

beforeEach(() => startWithoutServers());

const read = (catalogue: Record<string, unknown>) => {
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEMO_FEATURE_COMPARISON, catalogue);
  return readCatalogue();
};
/**
 * Out of order on purpose of the check: offers must come out by plan id, 1 before 3.
 */
const plans = [
  { idx: 3, nm: 'two-years', months: 24 },
  { idx: 1, nm: 'year', months: 12 },
];
/**
 * What is in more is spread last and wins, so a prodType of undefined makes a variant incomplete.
 */
const variant = (idx: unknown, more: object = {}) => ({
  ...{ idx, nm: 'Brask', prodType: 5, hwtyp: 1, img: '/brask.png' },
  ...{
    plans: [
      { type: 3, price: 4299, maxPrice: 5999 },
      { type: 1, price: 3499 },
    ],
  },
  ...more,
});

it('sells what is complete, by the ids of trackers and plans', () => {
  const { products, variants } = read({
    plans: [...plans, { idx: 2, nm: 'no length' }],
    variants: [
      variant(3),
      variant(1, {
        nm: 'A B C',
        plans: [
          { type: 2, price: 1 },
          { type: 1, price: '2999' },
        ],
      }),
      variant(2, { plans: [{ type: 9, price: 1 }] }),
      variant(4, { prodType: undefined }),
      null,
    ],
  });
  // Variants keep the order in which they came, and 4 and null are dropped. Products go by id
  // instead, and 2 is not among them, because its only offer names plan 9, which doesn't exist.
  expect(variants.map(({ idx }) => idx)).toEqual([3, 1, 2]);
  const offers = products.map((each) => each.offers.map((offer) => planDetailsOf(each, offer)));
  const common = { cardId: 5, hwtyp: 1, productImagesUrl: '/brask.png' };
  const year = { ...common, planId: 'year', months: 12 };
  expect(offers).toEqual([
    [{ ...year, planName: 'Tarvo A B C', price: 2999 }],
    [
      { ...year, planName: 'Tarvo Brask', price: 3499 },
      {
        ...common,
        ...{
          planId: 'two-years',
          months: 24,
          planName: 'Tarvo Brask',
          price: 4299,
          maxPrice: 5999,
        },
      },
    ],
  ]);
});

it('tells trackers of one name apart', () => {
  const { variants, features } = read({
    features: [{ idx: 7, nm: 'FUEL_ALERT' }],
    variants: [
      variant(1, { features: [{ type: 7, value: 'yes' }], prices: { 1: 3499, 2: '999' } }),
      variant(2, { features: [{ type: 8 }], prices: null }),
    ],
  });
  expect(variants.map((each) => entryOf(each, features[0]!)?.value)).toEqual(['yes', undefined]);
  const amounts = variants.map((each) => [1, 2, 3].map((row) => amountOf(each, row)));
  // The text '999' is read as a number, while a missing row or prices of null give undefined, not
  // 0.
  expect(amounts).toEqual([
    [3499, 999, undefined],
    [undefined, undefined, undefined],
  ]);
});

it('knows whom to call before anything was fetched', () => {
  expect(readCatalogue()).toMatchObject({
    ...{ variants: [], products: [], discount: 0 },
    contact: Users.instance.demoContact,
  });
  // The number that came along is ignored, because it counts only together with at least one
  // readable variant.
  expect(read({ variants: 'busy', demo_contact_no: '1' }).contact).toBe(Users.instance.demoContact);
});
