import { ONE_DAY_MS } from '../base/time/boundaries';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { currentUser, dataPlanOf } from '../store/selected';
import type { OpenPayment, Transaction } from './api';

/**
 * The payments whose end is not known here: the application was ended while the gateway was open, the
 * server could not be asked, or has not seen the money. They outlive a log-out, and are shown and sent
 * only while their payer is signed in.
 */
const { OPEN_PAYMENTS } = REALM_KEY_VALUE_KEYS;

/** So long money may be on its way; what the server has not seen by then has not been paid. */
const ON_ITS_WAY = ONE_DAY_MS;

export const mayArrive = ({ since }: OpenPayment): boolean => Date.now() - since < ON_ITS_WAY;

export const isPayer = ({ uid }: OpenPayment): boolean => currentUser()?.idx === uid;

/** Only the server's judgement ends a payment with a proof. */
export const hasProof = ({ resp }: Pick<OpenPayment, 'resp'>): boolean => resp !== undefined;

/** Grows as soon as the data plan of a tracker, or of the SIM card in it, is paid for. */
export function planEnd(did: number): number {
  const plan = dataPlanOf(did);
  return plan ? plan.sed + (plan.simSed ?? 0) : 0;
}
const isPlanLonger = ({ plan }: OpenPayment) => !!plan && planEnd(plan.did) > plan.end;

const read = () => Realm.getValueFromKeyValue(OPEN_PAYMENTS) ?? [];
const write = (payments: readonly OpenPayment[]) =>
  Realm.setKeyValue(
    OPEN_PAYMENTS,
    payments.filter((payment) => hasProof(payment) || mayArrive(payment)),
  );

/** Those of the user. */
export const openPayments = (): OpenPayment[] =>
  read().filter(
    (payment) =>
      isPayer(payment) && (hasProof(payment) || (mayArrive(payment) && !isPlanLonger(payment))),
  );

/** Whether nobody knows more of its end by now. */
export const isOpen = ({ tr_id, isPaid }: Pick<OpenPayment, 'tr_id' | 'isPaid'>): boolean =>
  openPayments().some((payment) => payment.tr_id === tr_id && payment.isPaid === isPaid);

/** Keeps a payment before anything is done with it, as the phone may be switched off at any time. */
export const note = (payment: OpenPayment): void =>
  write([...read().filter(({ tr_id }) => tr_id !== payment.tr_id), payment]);

export const forget = ({ tr_id }: Transaction): void =>
  write(read().filter((payment) => payment.tr_id !== tr_id));

/** The payment that is under way. */
export const running: Partial<Transaction> = {};

/**
 * What was paid for has come: nobody waits for the money of earlier payments without a proof any more.
 * That says nothing of the payment that is under way.
 */
export const forgetTries = (about: string): void =>
  write(
    read().filter(
      (payment) =>
        !isPayer(payment) ||
        payment.about !== about ||
        hasProof(payment) ||
        payment.tr_id === running.tr_id,
    ),
  );

/** Whether what a payment was for has come since it was noted. */
export const hasArrived = (payment: OpenPayment): boolean =>
  isPayer(payment) && isPlanLonger(payment);
