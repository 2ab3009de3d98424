import {
  either,
  flag,
  list,
  map,
  number,
  record,
  type Shape,
  type TypeOf,
  text,
} from '../../base/shapes';
import { counted } from '../../texts/counted';
import type { PlanDetails } from '../checkout/rules';

/** Whether a plan has something, or how much of it. */
const value = either(flag, either(number, text));

const isPlanData = record(
  {
    plans: map(record({ nm: text })),
    attr: map(record({ nm: text, value: map(map(value)) })),
    subs_enum: map(number),
  },
  {
    renewPlans: map(number),
    renewPlanOffers: map(record({}, { offer_text: text, offer_highlight: text })),
  },
);

/**
 * Plans for trackers, each for several lengths of time. The ids of plans and of lengths are the names in
 * these records.
 */
export type PlanData = TypeOf<typeof isPlanData>;
export type Value = TypeOf<typeof value> | undefined;

const id = either(text, number);
const forOne = record({ planId: id, planData: isPlanData }, { productImagesUrl: text });
const forTwo = record(
  { comparisonArray: list(id), planData: isPlanData },
  { productImagesUrl: text },
);

/** What a page is given stays as it is, and the checks leave out what makes no sense. */
const read = <T>(check: Shape<T>, params: object): T | undefined => {
  const copy: unknown = JSON.parse(JSON.stringify(params));
  return check(copy) ? copy : undefined;
};

/** The prices stand among what the plans have. */
const PRICE = 'PRICE';

export const attributeOf = (
  { attr }: PlanData,
  attribute: string,
  planId: string,
  length: string,
): Value => attr[attribute]?.value[planId]?.[length];

/** What a plan costs for so long, in rupees; nothing when it is not sold like that. */
export function priceOf(data: PlanData, planId: string, length: string): number | undefined {
  const amount = Number(attributeOf(data, PRICE, planId, length));
  return amount > 0 ? amount : undefined;
}

/** The lengths for which a plan is sold. */
const lengthsOf = (data: PlanData, planId: string): string[] =>
  Object.keys(data.attr[PRICE]?.value[planId] ?? {}).filter(
    (length) => priceOf(data, planId, length) && data.subs_enum[length],
  );

export function planIn(params: object) {
  const { planId, planData, productImagesUrl } = read(forOne, params) ?? {};
  const key = String(planId);
  const plan = planData?.plans[key];
  if (!planData || !plan) return undefined;
  const [first, ...others] = lengthsOf(planData, key);
  if (!first) return undefined;
  return { planId: key, plan, planData, productImagesUrl, lengths: [first, ...others] as const };
}

/** Two plans for the first length for which both are sold; as text, the lower id comes first. */
export function comparisonIn(params: object) {
  const { comparisonArray = [], planData, productImagesUrl } = read(forTwo, params) ?? {};
  const [left, right, ...others] = comparisonArray.map(String).sort();
  if (!planData || !left || !right || others.length) return undefined;
  const length = lengthsOf(planData, left).find((each) => priceOf(planData, right, each));
  if (!length || !planData.plans[left] || !planData.plans[right]) return undefined;
  return { left, right, length, planData, productImagesUrl };
}

/** How long a plan runs, and what is on offer for whoever renews it. */
export function dataPlan({ subs_enum, renewPlanOffers }: PlanData, length: string): string {
  const offer = renewPlanOffers?.[length]?.offer_text;
  return [counted(subs_enum[length] ?? 0, 'month'), offer].filter(Boolean).join(' ');
}

/** What goes to the checkout. */
export const planDetailsOf = (
  data: PlanData,
  planId: string,
  length: string,
  productImagesUrl?: string,
): PlanDetails => ({
  cardId: planId,
  planId: length,
  planName: data.plans[planId]?.nm ?? '',
  price: priceOf(data, planId, length) ?? 0,
  subEnum: data.subs_enum,
  productImagesUrl,
});
