import type { Outcome } from '../../net';
import { getLabel } from '../../store/labels';
import type { City, KnownNumber, Proven } from './records';

type NextStep =
  'logIn' | 'enterCode' | 'signUp' | 'awaitCode' | 'noMoreCodes' | { refusal: string };

/** Where a mobile number leads, by what the server knows about it. */
export function nextStep(known: KnownNumber | null | undefined): NextStep {
  if (!known) return 'signUp';
  if (known.otpwait) return 'awaitCode';
  if (known.limitexhaust) return 'noMoreCodes';
  if (known.pwd && known.mbv) return 'logIn';
  return known.msg ? { refusal: known.msg } : 'enterCode';
}

type Words = { msg?: unknown; text?: unknown; limitexhaust?: unknown } | null | undefined;

/** What the user is told when something did not work: the server's words where it has any. */
export function failureText({ outcome, data }: Outcome<unknown>): string {
  if (outcome !== 'answer') return getLabel('UNABLE_TO_CONNECT');
  const said = typeof data === 'string' ? data : ((data as Words)?.msg ?? (data as Words)?.text);
  return typeof said === 'string' && said ? said : getLabel('SOMETHING_WRONG');
}

/** Whether the server sends no more codes to this person. */
export const isUsedUp = ({ ok, data }: Outcome<unknown>): boolean =>
  !ok && !!(data as Words)?.limitexhaust;

export const fullNameOf = ({ fn, mn, ln }: Proven): string =>
  [fn, mn, ln].filter(Boolean).join(' ').trim();

/** The most important cities, which have pictures; equals stay in their order. */
export const majorCities = (cities: readonly City[]): City[] =>
  cities.filter(({ score }) => (score ?? 0) > 0).sort((a, b) => (b.score ?? 0) - (a.score ?? 0));

export const citiesWith = (cities: readonly City[], text: string): City[] =>
  cities.filter(({ nm }) => nm.toLowerCase().includes(text.toLowerCase()));
