import type { LabelKey } from '../../../store/labels';

/** Kinds of insurances: this one is the user's own, others belong to vehicles. */
export const HEALTH = 1;
/** The choice of who does not know the blood group, or has no insurance. */
export const NONE = -1;

export interface HealthDetails {
  /** Null as long as the user has not chosen any. */
  blood: number | null;
  /** The insurer's id. */
  insurer: number;
  card: string;
  policy: string;
  /** The user has given up the stored insurance. */
  isGivenUp?: boolean;
}

/** An insurer and a card number only make sense together, and a policy number only with both. */
export function findMistake({ insurer, card, policy }: HealthDetails): LabelKey | undefined {
  const hasCard = card.trim() !== '';
  if (insurer !== NONE && !hasCard) return 'HEALTH_INS_NO_COMPULSARY_MSG';
  if (insurer === NONE && (hasCard || policy.trim())) return 'HEALTH_INS_PROV_COMPULSARY_MSG';
  return undefined;
}
