import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { isRecord } from '../base/shapes';
import { ONE_DAY_MS } from '../base/time/boundaries';
import { showToast } from '../host';
import { isDecided, OfflineData, type Replay, waitingRequests } from '../net';
import { getLabel, Realm } from '../store';
import { PAYMENT_TYPES, REALM_KEY_VALUE_KEYS } from '../store/constants';
import { currentUser } from '../store/selected';
import { type BegunPayment, type Proof, type Transaction, VERIFY_PATH, verifyPayment } from './api';

const { BEGUN_PAYMENT } = REALM_KEY_VALUE_KEYS;

/** So long money may be on its way; what the server has not seen by then has not been paid. */
const ON_ITS_WAY = ONE_DAY_MS;

/** A payment that the server has not confirmed yet, with the record that outlives a restart. */
export interface Waiting {
  proof: Proof;
  offlineId?: number;
}

const waiting = (): Waiting[] =>
  waitingRequests(VERIFY_PATH).flatMap(({ data, offlineId }) =>
    isRecord(data) ? [{ proof: data as unknown as Proof, offlineId }] : [],
  );

/** A payment for the same thing whose money may still be on its way. */
export const waitingPayment = (about: string): Waiting | undefined =>
  waiting().find(({ proof }) => proof.about === about);

const mayArrive = ({ since }: BegunPayment): boolean => Date.now() - since < ON_ITS_WAY;

/**
 * The payment of which nothing but its beginning is known: the application was ended while the gateway
 * was open, or the server has not called it off.
 */
function begunPayment(): BegunPayment[] {
  const begun = Realm.getValueFromKeyValue(BEGUN_PAYMENT);
  return begun && mayArrive(begun) ? [begun] : [];
}

/** A text for each payment whose money may be on its way, with its number. */
export const unconfirmedPayments = (): string[] =>
  [...waiting().map(({ proof }) => proof), ...begunPayment()].map(({ tr_id }) =>
    [getLabel('PAYMENT_UNCONFIRMED_T'), getLabel('PAYMENT_UNCONFIRMED', tr_id)].join('\n'),
  );

/** Keeps the proof before it is sent, as the phone may be switched off before the answer. */
export const keep = (proof: Proof): Waiting => ({
  proof,
  offlineId: OfflineData.instance?.saveOfflineData(VERIFY_PATH, proof)?.id,
});

/** What has become of a payment, as far as the server can tell. */
type Verdict = { end: 'paid'; data: unknown } | { end: 'unconfirmed' | 'missing' };

async function judge({ proof, offlineId }: Waiting): Promise<Verdict> {
  const uid = currentUser()?.idx;
  const outcome = await verifyPayment(proof);
  const isMissing = isDecided(outcome) && Date.now() - proof.since > ON_ITS_WAY;
  const verdict: Verdict = outcome.ok
    ? { end: 'paid', data: outcome.data.data }
    : { end: isMissing ? 'missing' : 'unconfirmed' };
  // What is here may be another user's by now.
  if (verdict.end === 'unconfirmed' || currentUser()?.idx !== uid) return verdict;
  if (offlineId) OfflineData.instance.deleteOfflineData(offlineId);
  if (verdict.end === 'missing') return verdict;
  EE.emitEvent(EVENT_TYPES.PAYMENT_CONFIRMED, proof.about);
  // The new end of what was renewed is known to the server alone.
  if (PAYMENT_TYPES[proof.payFor] !== 'device-purchase') {
    EE.emitEvent(EVENT_TYPES.GET_SUBS_DETAILS);
  }
  return verdict;
}

const asked = new Map<string, Promise<Verdict>>();

/** Asks the server whether the money has come; whoever asks meanwhile hears the same answer. */
export function confirm(payment: Waiting): Promise<Verdict> {
  const { tr_id } = payment.proof;
  const verdict = asked.get(tr_id) ?? judge(payment).finally(() => asked.delete(tr_id));
  asked.set(tr_id, verdict);
  return verdict;
}

/** Asks once more about a payment whose end was not known, and tells the user. */
export async function confirmLater({ data, offlineId }: Replay): Promise<void> {
  const { end } = await confirm({ proof: data as Proof, offlineId });
  if (end === 'paid') showToast(getLabel('PAYMENT_ARRIVED'), true);
  if (end === 'missing') showToast(getLabel('PAYMENT_MISSING_T'), true);
  OfflineData.instance.processOfflineData();
}

export const noteBegin = (payment: BegunPayment): void => Realm.setKeyValue(BEGUN_PAYMENT, payment);

export function noteEnd({ tr_id }: Transaction): void {
  const begun = Realm.getValueFromKeyValue(BEGUN_PAYMENT);
  if (begun && begun.tr_id === tr_id) Realm.setKeyValue(BEGUN_PAYMENT, false);
}

/**
 * An earlier payment that may have been for the same and may still arrive. The service's pages do not
 * say what exactly they sell.
 */
export function earlierPayment(next: Omit<BegunPayment, 'since'>): BegunPayment | undefined {
  const proofs = waiting().flatMap(({ proof }) => (mayArrive(proof) ? [proof] : []));
  return [...proofs, ...begunPayment()].find(
    ({ payFor, about }) =>
      payFor === next.payFor && (!about || !next.about || about === next.about),
  );
}
