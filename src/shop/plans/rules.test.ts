/*
 * Checks how route parameters become a plan or a comparison, using one small set of plans whose
 * gaps matter: some prices are missing and one is zero. Broken parameters must yield undefined
 * from both readers and must themselves stay unchanged.
 */
import { beforeEach, expect, it } from 'vitest';
import { startWithoutServers } from '../../testing';
import { comparisonIn, dataPlan, type PlanData, planDetailsOf, planIn } from './rules';

beforeEach(() => startWithoutServers());

/**
 * Plan 10 is sold for lengths 1, 2 and 3. Plan 9 is sold for 2 alone, as its price of 0 for length
 * 1 does not count and length 3 has none.
 */
const planData: PlanData = {
  plans: { 10: { nm: 'Basic' }, 9: { nm: 'Plus' } },
  subs_enum: { 1: 1, 2: 12, 3: 24 },
  attr: {
    LOCK: { nm: 'Engine lock', value: { 9: { 2: true } } },
    PRICE: { nm: 'Price', value: { 10: { 1: 999, 2: 3299, 3: 4299 }, 9: { 1: 0, 2: 3999 } } },
  },
  renewPlans: { 3: 1999 },
  renewPlanOffers: { 3: { offer_text: 'and 2 more' } },
};

it('compares two plans for the first length that both have', () => {
  const shown = comparisonIn({ comparisonArray: ['9', '10'], planData });
  // Ids are sorted as text, so '10' comes before '9' although it was given second. Length '1'
  // fails for plan 9, which leaves '2'.
  expect(shown).toMatchObject({ left: '10', right: '9', length: '2' });
  expect(planDetailsOf(planData, '9', '2', '/plus.png')).toEqual({
    ...{ cardId: '9', planId: '2', planName: 'Plus', price: 3999 },
    ...{ subEnum: planData.subs_enum, productImagesUrl: '/plus.png' },
  });
});

it('says how long a plan runs, with what is on offer', () => {
  expect(['1', '3'].map((length) => dataPlan(planData, length))).toEqual([
    '1 month',
    '24 months and 2 more',
  ]);
  // The id is given as a number here and must still find the plan, whose key is text.
  expect(planIn({ planId: 9, planData })?.lengths).toEqual(['2']);
});

it.each([
  ['nothing', {}],
  ['no plans', { planId: '9', comparisonArray: ['9', '10'], planData: { plans: null } }],
  ['no prices', { planId: '9', comparisonArray: ['9', '10'], planData: { ...planData, attr: {} } }],
  ['an unknown plan', { planId: '8', comparisonArray: ['8', '9'], planData }],
  ['one plan of two', { comparisonArray: ['9'], planData }],
])('opens nothing for a link that brings %s', (_case, params) => {
  const before = JSON.stringify(params);
  expect([planIn(params), comparisonIn(params)]).toEqual([undefined, undefined]);
  // The readers work on a copy, so the parameters must read the same afterwards.
  expect(JSON.stringify(params)).toBe(before);
});
