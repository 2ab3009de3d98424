import { expect, it } from 'vitest';
import { inDisplayOrder, plansFor, savingOf, USUAL_PLANS } from './rules';

const months = (plans: readonly { month: number }[]) => plans.map(({ month }) => month);

it('sells each model of tracker its own plans, at the prices of their offers', () => {
  const offer = { amt: '1499', month: 13, src: 'RAIN', nm: 'Rain offer', banner: 'rain.png' };
  const sent = [
    { idx: 1, amt: 549, month: 3 },
    { idx: '2', amt: 1999, month: 12, hwtyp: 1, offer },
    { idx: 3, amt: 299, month: 3, hwtyp: 2, offer: { amt: 249 } },
    { idx: 4, month: 3 },
    null,
  ];
  const [usual, best] = plansFor(structuredClone(sent), 1, 'http://pictures');
  expect(usual).toEqual({ idx: 1, amt: 549, month: 3 });
  expect(best).toMatchObject({ idx: 2, amt: 1499, month: 13, ogAmt: 1999 });
  expect(best?.offer).toMatchObject({ src: 'RAIN', banner: 'http://pictures/rain.png' });
  expect(plansFor(structuredClone(sent), 2)).toMatchObject([{ amt: 249, month: 3, ogAmt: 299 }]);
  expect([plansFor(sent, 3), plansFor('none', 1)]).toEqual([[], []]);
});

it('puts the longest plan second to last, where there are two', () => {
  expect(months(inDisplayOrder(USUAL_PLANS))).toEqual([3, 13, 6]);
  expect(months(inDisplayOrder(USUAL_PLANS.slice(0, 2)))).toEqual([6, 3]);
  expect(months(inDisplayOrder(USUAL_PLANS.slice(0, 1)))).toEqual([3]);
  expect(inDisplayOrder([])).toEqual([]);
});

it('reckons what a longer plan saves', () => {
  const [shortest] = USUAL_PLANS;
  expect(USUAL_PLANS.map((plan) => savingOf(plan, shortest!))).toEqual([0, 99, 380]);
  expect(savingOf({ idx: 9, amt: 4000, month: 13 }, shortest!)).toBe(0);
});
