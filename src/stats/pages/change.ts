import type { StatTotals } from '../figures/totals';

/** Pages show what the way has taken, not what was paid at fill-ups. */
export type ShownTotals = StatTotals & { fuelConsumption: number };

/** By how many percent a figure has changed; null when there is nothing to compare it with. */
export type Change = Readonly<Partial<Record<keyof ShownTotals, number | null>>>;

export const shownTotals = (totals: StatTotals): ShownTotals => ({
  ...totals,
  fuelSpending: totals.fuelConsumptionInRs,
  fuelConsumption: totals.fuelConsumptionInLts,
});

const getComparedStat = (now: number, before: number): number =>
  Math.round(((now - before) / before) * 100);

function changed(now: number, before: number): number {
  if (before) return getComparedStat(now, before);
  return now ? Infinity : 0;
}

/** The change of every figure since the time before; without figures of that time there is none. */
export function changeOf(now: ShownTotals, before: ShownTotals | undefined): Change {
  const figures = Object.entries(now).filter(([, value]) => typeof value === 'number');
  return Object.fromEntries(
    figures.map(([stat, value]) => [
      stat,
      before ? changed(value, (before[stat as keyof ShownTotals] as number) || 0) : null,
    ]),
  );
}
