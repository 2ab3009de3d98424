import { EVENT_TYPES, type PaymentEnd, type PaymentRecord } from '../base/bus';
import { alertDialog, CL, EE } from '../base/services';
import { either, text as isText, number, record } from '../base/shapes';
import { showToast } from '../host';
import { didWork } from '../net';
import { getLabel } from '../store';
import { RAZORPAY_LANGS } from '../store/constants';
import { currentSettings, currentUser } from '../store/selected';
import { Palette } from '../ui/theme';
import { cancelPayment, fetchGatewayKey, type OpenPayment, type Transaction } from './api';
import { confirm, earlierPayment, tellArrival, type Verdict } from './confirmation';
import { checkoutForAnalytics } from './forAnalytics';
import { type GatewayOptions, giveUpGateway, openGateway } from './gateway';
import { isSure } from './isSure';
import { forget, hasArrived, hasProof, isOpen, isPayer, note, planEnd, running } from './ledger';
import { NoGateway } from './NoGateway';

const CANCELLED = 'Payment Cancelled by User';

/** What a payment's `close` hears. */
type Ending = readonly [error: string | null, data: unknown, end: PaymentEnd];

function optionsFor({ order, tr, description }: PaymentRecord, key: string): GatewayOptions {
  const user = currentUser();
  const [name, email] = [user?.fn ?? '', user?.eml ?? ''];
  const language = currentSettings()?.alang;
  return {
    key,
    name: 'Tarvo',
    order_id: order.id,
    amount: order.amount,
    amount_due: order.amount_due,
    currency: order.currency,
    description,
    notes: { tr_id: tr.tr_id, nm: name, eml: email },
    prefill: { name, email, contact: user?.cmob ?? '' },
    readonly: { name: true, contact: true },
    remember_customer: true,
    send_sms_hash: true,
    theme: { color: Palette.Blue },
    ...(language && { config: { display: { language: RAZORPAY_LANGS[language] } } }),
  };
}

async function keyFor({ key }: PaymentRecord): Promise<string | undefined> {
  if (key) return key;
  const answer = await fetchGatewayKey();
  return didWork(answer) ? answer.data : undefined;
}

/** Nobody has been sent to the gateway with it: whatever the server answers, it is not paid. */
async function cancel({ tr }: PaymentRecord): Promise<Ending> {
  await cancelPayment(tr);
  return [CANCELLED, undefined, 'broken off'];
}

/** Tells the user what is known of a payment, with its number. */
function tellOf({ tr_id }: Transaction, end: 'unconfirmed' | 'missing'): Ending {
  const isMissing = end === 'missing';
  const text = getLabel(isMissing ? 'PAYMENT_MISSING' : 'PAYMENT_UNCONFIRMED', tr_id);
  const title = getLabel(isMissing ? 'PAYMENT_MISSING_T' : 'PAYMENT_UNCONFIRMED_T');
  alertDialog({ title, body: { text }, canWait: true });
  return [text, undefined, isMissing ? 'broken off' : 'unconfirmed'];
}

/** The gateway gave no proof. A payment that can’t be called off has been made. */
async function callOff({ tr }: PaymentRecord, begun: OpenPayment): Promise<Ending> {
  // Without a session the server can't be asked.
  if (!isPayer(begun)) return tellOf(tr, 'unconfirmed');
  const answer = await cancelPayment(tr);
  if (answer.ok) forget(tr);
  // The servers may have sent what was paid for before the gateway let the user go.
  else if (hasArrived(begun)) {
    tellArrival();
    return [null, undefined, 'paid'];
  } else if (answer.isGone) forget(tr);
  else if (answer.isRefused) {
    EE.emitEvent(EVENT_TYPES.GET_SUBS_DETAILS);
    return tellOf(tr, 'unconfirmed');
  }
  // Without an answer nobody knows: whoever pays for the same again is asked first.
  return [CANCELLED, undefined, 'broken off'];
}

/** Only the server can tell that money has arrived. Where it doesn't, the user may still have paid. */
export const endingOf = (payment: OpenPayment, verdict: Verdict): Ending =>
  verdict.end === 'paid' ? [null, verdict.data, 'paid'] : tellOf(payment, verdict.end);

async function goThrough(payment: PaymentRecord): Promise<Ending> {
  const { checkout, item } = checkoutForAnalytics(payment);
  CL.logCheckout(checkout, item);
  const { tr, about, sub } = payment;
  const begun: OpenPayment = {
    tr_id: tr.tr_id,
    payFor: tr.payFor,
    uid: currentUser()?.idx,
    about,
    since: Date.now(),
    ...(sub?.did && { plan: { did: sub.did, end: planEnd(sub.did) } }),
  };
  const earlier = payment.earlier ?? earlierPayment(begun);
  const key = await keyFor(payment);
  if (!key) return cancel(payment);
  if (earlier) {
    // Its money may come while the user is asked, and before.
    const isMeant = isOpen(earlier) && (await isSure(earlier)) && isOpen(earlier);
    if (!isMeant) return cancel(payment);
    // Nobody is asked twice about the same one.
    if (!hasProof(earlier)) forget(earlier);
  }
  // The session may have ended meanwhile.
  if (!isPayer(begun)) return cancel(payment);
  note(begun);
  let resp: unknown;
  try {
    resp = await openGateway(optionsFor(payment, key));
  } catch (reason) {
    if (!(reason instanceof NoGateway)) return callOff(payment, begun);
    forget(tr);
    showToast(getLabel(reason.reason), true);
    return cancel(payment);
  }
  const paid = { ...begun, resp };
  note(paid);
  return endingOf(paid, await confirm(paid));
}

/** Sends away whoever wants to pay while another payment is under way; false when there is none. */
export function isBusy(close: PaymentRecord['close']): boolean {
  if (running.tr_id === undefined) return false;
  giveUpGateway();
  const text = getLabel('PAYMENT_UNDER_WAY');
  showToast(text, true);
  close?.(text, undefined, 'busy');
  return true;
}

const isOrder = record({ id: isText, amount: number });
const isTransaction = record({ tr_id: either(number, isText) });

/** Takes the user through a payment, one at a time; `close` of the record hears how it ended. */
export async function pay(payment: PaymentRecord): Promise<void> {
  const { order, tr, close } = payment;
  // It comes as the server has sent it.
  if (!isOrder(order) || !isTransaction(tr)) {
    const text = getLabel('SOMETHING_WRONG');
    showToast(text, true);
    close?.(text, undefined, 'broken off');
    return;
  }
  if (isBusy(close)) {
    // The same one may be announced twice.
    if (tr.tr_id !== running.tr_id) cancelPayment(tr);
    return;
  }
  running.tr_id = tr.tr_id;
  let ending: Ending;
  try {
    ending = await goThrough(payment);
  } finally {
    running.tr_id = undefined;
  }
  close?.(...ending);
}
