import { getLabel } from '../store';

/** How long a data plan runs: by itself, or as what comes along with a tracker. */
export const monthsText = (months: number, as: 'DATA_PLAN' | 'APP_SUB' = 'DATA_PLAN'): string =>
  `${months} ${getLabel(months === 1 ? `1MONTH_${as}_TEXT` : `MONTH_${as}_TEXT`)}`;

export const daysText = (days: number): string =>
  days === 1 ? getLabel('ONE_DAY') : getLabel('DAYS', days);
