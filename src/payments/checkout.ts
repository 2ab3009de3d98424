import type { PaymentRecord } from '../base/bus';
import { alertDialog, CL } from '../base/services';
import { isRecord } from '../base/shapes';
import { showToast } from '../host';
import { getLabel } from '../store';
import { RAZORPAY_LANGS } from '../store/constants';
import { currentSettings, currentUser } from '../store/selected';
import { Palette } from '../ui/theme';
import { cancelPayment, fetchGatewayKey, verifyPayment } from './api';
import { checkoutForAnalytics } from './forAnalytics';
import { type GatewayOptions, NoGateway, openGateway } from './gateway';

const CANCELLED = 'Payment Cancelled by User';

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
  return answer.ok ? answer.data : undefined;
}

async function cancel({ tr, close }: PaymentRecord): Promise<void> {
  await cancelPayment(tr);
  close?.(CANCELLED);
}

/** Only the server can tell that money has arrived. Where it doesn't, the user may still have paid. */
async function confirm({ tr, close }: PaymentRecord, proof: unknown): Promise<void> {
  const answer = await verifyPayment(tr.tr_id, proof);
  if (answer.ok) {
    close?.(null, answer.data);
    return;
  }
  const text = getLabel('PAYMENT_UNCONFIRMED', tr.tr_id);
  alertDialog({ title: getLabel('PAYMENT_UNCONFIRMED_T'), body: { text } });
  close?.(text);
}

/** Takes the user through a payment; `close` of the record hears how it ended. */
export async function pay(payment: PaymentRecord): Promise<void> {
  // It comes as the server has sent it.
  if (!isRecord(payment.order) || !isRecord(payment.tr)) {
    showToast(getLabel('SOMETHING_WRONG'), true);
    payment.close?.(getLabel('SOMETHING_WRONG'));
    return;
  }
  const { checkout, item } = checkoutForAnalytics(payment);
  CL.logCheckout(checkout, item);
  const key = await keyFor(payment);
  if (!key) return cancel(payment);
  let proof: unknown;
  try {
    proof = await openGateway(optionsFor(payment, key));
  } catch (reason) {
    if (reason instanceof NoGateway) showToast(getLabel('NO_PAYMENT_HERE'), true);
    return cancel(payment);
  }
  return confirm(payment, proof);
}
