import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { showToast } from '../host';
import { isDecided } from '../net';
import { getLabel } from '../store';
import { PAYMENT_TYPES } from '../store/constants';
import { type OpenPayment, type Transaction, verifyPayment } from './api';
import { forget, forgetTries, hasProof, isPayer, mayArrive, note, openPayments } from './ledger';

/** The latest payment for the same thing that the servers have not judged, with the gateway's proof. */
export const waitingPayment = (about: string): OpenPayment | undefined =>
  openPayments().findLast((payment) => hasProof(payment) && payment.about === about);

/** A text for each payment whose money may be on its way, with its number. */
export const unconfirmedPayments = (): string[] =>
  openPayments()
    .filter(({ isPaid }) => !isPaid)
    .map(({ tr_id }) =>
      [getLabel('PAYMENT_UNCONFIRMED_T'), getLabel('PAYMENT_UNCONFIRMED', tr_id)].join('\n'),
    );

/** What has become of a payment, as far as the server can tell. */
export type Verdict = { end: 'paid'; data: unknown } | { end: 'unconfirmed' | 'missing' };

async function judge(payment: OpenPayment): Promise<Verdict> {
  // The server looks only among the payments of whoever is signed in.
  if (!isPayer(payment)) return { end: 'unconfirmed' };
  const outcome = await verifyPayment(payment);
  if (!outcome.ok) {
    if (!isDecided(outcome) || mayArrive(payment)) return { end: 'unconfirmed' };
    forget(payment);
    return { end: 'missing' };
  }
  forget(payment);
  // What is here may be another user's by now.
  if (isPayer(payment)) tellOfMoney(payment);
  return { end: 'paid', data: outcome.data.data };
}

export const tellArrival = () => showToast(getLabel('PAYMENT_ARRIVED'), true);

function tellOfMoney({ resp: _proof, ...payment }: OpenPayment): void {
  const { about, payFor } = payment;
  if (about) forgetTries(about);
  tellArrival();
  EE.emitEvent(EVENT_TYPES.PAYMENT_CONFIRMED, about);
  // The new end of what was renewed is known to the server alone.
  if (PAYMENT_TYPES[payFor ?? 0] !== 'device-purchase') {
    EE.emitEvent(EVENT_TYPES.GET_SUBS_DETAILS);
  } else if (about) {
    // The servers may list the order late. Whoever pays for the same before, or within a day, is asked.
    note({ ...payment, since: Date.now(), isPaid: true });
  }
}

const asked = new Map<Transaction['tr_id'], Promise<Verdict>>();

/** Asks the server whether the money has come; whoever asks meanwhile hears the same answer. */
export function confirm(payment: OpenPayment): Promise<Verdict> {
  const { tr_id } = payment;
  const verdict = asked.get(tr_id) ?? judge(payment).finally(() => asked.delete(tr_id));
  asked.set(tr_id, verdict);
  return verdict;
}

/** Asks once more about all payments that the gateway has proved, and tells the user. */
export async function confirmWaiting(): Promise<void> {
  const waiting = openPayments().filter(hasProof);
  const verdicts = await Promise.all(waiting.map(confirm));
  // Whoever has signed in meanwhile has not paid.
  if (!waiting.every(isPayer)) return;
  const isAny = (end: Verdict['end']) => verdicts.some((verdict) => verdict.end === end);
  if (isAny('missing') && !isAny('paid')) showToast(getLabel('PAYMENT_MISSING_T'), true);
}

/**
 * An earlier payment that may have been for the same and may still arrive: one with a proof until it is
 * judged. The service's pages do not say what exactly they sell; there that counts for a day.
 */
export const earlierPayment = (next: OpenPayment): OpenPayment | undefined =>
  openPayments().findLast((payment) =>
    payment.about && next.about
      ? payment.about === next.about
      : payment.payFor === next.payFor && mayArrive(payment),
  );
