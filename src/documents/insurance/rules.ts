import { getDayEndTS, ONE_DAY_MS } from '../../base/time/boundaries';
import type { Row } from '../../store';
import type { LabelKey } from '../../store/labels';

/** What was done on this phone, and when, in epoch ms; the servers tell of it a little later. */
export interface OwnSteps {
  paid?: number;
  /** For whom the insurance is, was told. */
  sent?: number;
}

type Policy = Pick<Row<'AccidentInsurance'>, 'appliedTs' | 'approvedTs' | 'validTill'>;

/** When an issued policy ends, as far as that is known: its last day counts whole. */
const endOf = ({ validTill }: Policy): number =>
  validTill ? getDayEndTS(validTill) : Number.POSITIVE_INFINITY;

/**
 * The policy that matters, as the old ones stay: the one that covers the user longest, else one that is
 * still to come, else the one that has ended last.
 */
export function latestPolicy<P extends Policy>(policies: Iterable<P>, now: number): P | undefined {
  const until = (policy: P) => (policy.approvedTs ? endOf(policy) : now);
  return [...policies].sort((a, b) => until(b) - until(a))[0];
}

/**
 * How far the user's insurance is: on offer, paid but not here yet, bought without the details, being
 * made out, issued, or over, which puts it on offer again.
 */
type InsuranceStage = 'offered' | 'paid' | 'bought' | 'applied' | 'issued' | 'ended';

/** What was done here counts until the servers tell of it; details that they don't keep, for a day. */
export function stageOf(
  policy: Policy | undefined,
  { paid = 0, sent = 0 }: OwnSteps,
  now: number,
): InsuranceStage {
  if (!policy) return paid ? 'paid' : 'offered';
  if (policy.approvedTs) {
    const end = endOf(policy);
    if (now <= end) return 'issued';
    return paid > end ? 'paid' : 'ended';
  }
  return policy.appliedTs || now - sent < ONE_DAY_MS ? 'applied' : 'bought';
}

/** For whom the insurance is, and who gets its money. */
export interface Insured {
  nm: string;
  /** Epoch ms at local midnight; 0 as long as none is chosen. */
  dob: number;
  gender: string;
  nomNm: string;
  nomRltn: string;
}

export const NOBODY: Insured = { nm: '', dob: 0, gender: '', nomNm: '', nomRltn: '' };

/** Without the blanks around what was typed. */
export const trimmed = (insured: Insured): Insured => ({
  ...insured,
  nm: insured.nm.trim(),
  nomNm: insured.nomNm.trim(),
});

export const isComplete = (insured: Insured): boolean =>
  Object.values(trimmed(insured)).every(Boolean);

const ADULT = 18;

/** When the youngest were born who may be insured on a day; all in epoch ms. */
export function latestBirth(day: number): number {
  const date = new Date(day);
  return date.setFullYear(date.getFullYear() - ADULT);
}

/** The insurer's own word for something, and the one that the user reads. */
export type Choice = readonly [text: string, label: LabelKey];

export const GENDERS: readonly Choice[] = [
  ['Male', 'GENDER_MALE'],
  ['Female', 'GENDER_FEMALE'],
  ['Other', 'GENDER_OTHER'],
];

export const RELATIONS: readonly Choice[] = [
  ['Spouse', 'SPOUSE'],
  ['Son', 'SON'],
  ['Daughter', 'DAUGHTER'],
  ['Father', 'FATHER'],
  ['Mother', 'MOTHER'],
  ['Brother', 'BROTHER'],
  ['Sister', 'SISTER'],
  ['Grandfather', 'GRANDFATHER'],
  ['Grandmother', 'GRANDMOTHER'],
  ['Grandchild', 'GRANDCHILD'],
  ['Aunt', 'AUNT'],
  ['Uncle', 'UNCLE'],
  ['Niece', 'NIECE'],
  ['Nephew', 'NEPHEW'],
  ['Mother in Law', 'MOTHER_IN_LAW'],
  ['Father in Law', 'FATHER_IN_LAW'],
  ['Sister in Law', 'SISTER_IN_LAW'],
  ['Brother in Law', 'BROTHER_IN_LAW'],
];

/** How long the insurer needs for a policy. */
export const WORKING_DAYS = '4-5';
