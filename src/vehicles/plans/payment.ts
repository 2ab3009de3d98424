import { EVENT_TYPES, type PaymentRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { showToast } from '../../host';
import { request } from '../../net';
import { getLabel, type Values } from '../../store';
import { currentUser, dataPlanOf } from '../../store/selected';

interface Purchase {
  /** Where in the application it began. */
  src: string;
  simRecharge?: boolean;
}

/**
 * Has the user pay for the tracker of a vehicle. `close` hears how that ends: without an error only
 * once the server has seen the money.
 */
export async function initiateSubscriptionPayment(
  { idx, did, hwtyp }: Values<'Bikes'>,
  purchase: Purchase,
  close: NonNullable<PaymentRecord['close']>,
): Promise<void> {
  const plan = dataPlanOf(did)?.toJSON();
  const { ok, data } = await request<PaymentRecord>({
    role: 'qemHost',
    method: 'POST',
    path: '/payments/razorPay/initiateMobileTransaction',
    road: 'plain',
    loader: true,
    body: { fn: currentUser()?.fn, subs: plan, veh: idx, hwtyp, ...purchase },
    context: 'payment for a tracker',
  });
  if (ok) EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...data, sub: plan, close });
  else showToast(getLabel('SOMETHING_WRONG'));
}
