import { getLabel } from '../../store';
import { SIM_BLOCKED_DAYS_THRESHOLD } from '../../store/constants';
import { dataPlanOf } from '../../store/selected';
import { counted } from '../../texts/counted';
import type { Role } from '../../ui/theme';
import { daysUntil } from './rules';

/** A few words about a vehicle's data plan. */
export interface PlanBadge {
  text: string;
  /** Says how urgent it is; without one all is well. */
  color?: Role;
}

/** From so many days on a plan is said to end soon. */
const SOON = 15;

const hasEnded = (end: number) => end <= Date.now();

/** How long the plan of a tracker still runs; nothing when it has none. */
export function planBadge(did: number | null | undefined): PlanBadge | undefined {
  const end = dataPlanOf(did)?.sed;
  if (!end) return undefined;
  const days = daysUntil(end);
  if (days < -SIM_BLOCKED_DAYS_THRESHOLD) return { text: getLabel('SIM_BLOCKED'), color: 'Error' };
  if (hasEnded(end)) return { text: getLabel('EXPIRED'), color: 'Error' };
  if (days < 1) return { text: getLabel('ENDS_TODAY'), color: 'WarningSecondary' };
  return {
    text: counted(days, 'day'),
    color: days <= SOON ? 'WarningSecondary' : undefined,
  };
}

/** The same for the home page, which has room to say that these are the days left. */
export function planBadgeOfHome(did: number | null | undefined): PlanBadge | undefined {
  const end = dataPlanOf(did)?.sed;
  if (!end) return undefined;
  if (hasEnded(end)) return { text: getLabel('EXPIRED'), color: 'Error' };
  const days = daysUntil(end);
  if (days < 1) return { text: getLabel('ENDS_TODAY'), color: 'Error' };
  return {
    text: counted(days, 'dayLeft'),
    color: days <= SOON ? 'WarningSecondary' : undefined,
  };
}

/** The same in a sentence, for a data plan or a warranty that has an entry of its own. */
export function planLine(end: number | null | undefined): PlanBadge | undefined {
  if (!end) return undefined;
  const left = daysUntil(end);
  const days = counted(Math.abs(left), 'day');
  if (hasEnded(end)) {
    const text = left < 0 ? getLabel('EXPIRED_N_AGO', days) : getLabel('ENDED_TODAY');
    return { text, color: 'Error' };
  }
  const text = left < 1 ? getLabel('ENDS_TODAY') : getLabel('EXPIRES_IN_N', days);
  return { text, color: left <= SOON ? 'Error' : undefined };
}
