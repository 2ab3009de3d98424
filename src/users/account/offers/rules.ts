import type { ServerRecord } from '../../../base/bus';
import { anything, list, number, record, text } from '../../../base/shapes';
import { WARR_PLAN_IDS } from '../../../store/constants';
import { manipulateDate } from '../../../texts/dateTime';

interface Place {
  /** A part of the plan facts, and a field of it. */
  schema: string;
  key: string;
}

/** When an offer for a warranty holds; the server sends these rules to every phone. */
export interface StaticPlan extends Place {
  OfferID: number;
  /** The lowest goes first. */
  pid: number;
  filter?: readonly (Place & { value: unknown })[];
  /** Days from the reference date between which it holds. */
  period?: readonly { start: number; end: number }[];
}

const place = { schema: text, key: text };
export const arePlans = list(
  record(
    { ...place, OfferID: number, pid: number },
    {
      filter: list(record({ ...place, value: anything })),
      period: list(record({ start: number, end: number })),
    },
  ),
);

/** What the plans are held against. */
export interface PlanFacts {
  staticPlan: readonly StaticPlan[] | null;
  device?: object;
  warranty?: object;
}

const factAt = (facts: PlanFacts, { schema, key }: Place): unknown =>
  (facts as unknown as Record<string, ServerRecord | null | undefined>)[schema]?.[key];

/** Whether the plan holds now: at its reference date or between days that count from it. */
export function checkOfferApplicability(
  facts: PlanFacts,
  plan: StaticPlan,
  now = Date.now(),
): boolean {
  const reference = factAt(facts, plan);
  if (plan.OfferID === WARR_PLAN_IDS.BASE || !reference) return false;
  if (!(plan.filter ?? []).every((filter) => factAt(facts, filter) === filter.value)) return false;
  const from = new Date(reference as number | string).getTime();
  const after = (days: number) => manipulateDate({ days }, from) ?? Number.NaN;
  return (plan.period ?? []).some(({ start, end }) => after(start) < now && now < after(end));
}

/** The plan that holds and goes before the others. */
export function checkApplicableOffers(facts: PlanFacts, now = Date.now()): StaticPlan | undefined {
  if (!facts.device || !facts.warranty) return undefined;
  return (facts.staticPlan ?? [])
    .filter((plan) => checkOfferApplicability(facts, plan, now))
    .sort((a, b) => a.pid - b.pid)[0];
}
