import { EVENT_TYPES, type PaymentRecord } from '../base/bus';
import { EE } from '../base/services';
import { showToast } from '../host';
import { request } from '../net';
import { getLabel, type Values } from '../store';
import { currentUser, dataPlanOf, warrantyOf } from '../store/selected';

export interface Purchase {
  /** Where in the application it began. */
  src: string;
  /** The plan that the user has chosen. */
  plan?: PaymentRecord['plan'] & { idx: number };
  simRecharge?: boolean;
  /** A SIM card together with a longer warranty. */
  simWarrantyCombo?: boolean;
  /** An insurance against accidents, which belongs to no vehicle. */
  accInsurance?: unknown;
}

/**
 * Has the user pay for the tracker of a vehicle, or for what belongs to none. `close` hears how that
 * ends: without an error only once the server has seen the money.
 */
export async function initiateSubscriptionPayment(
  { idx, did, hwtyp }: Partial<Values<'Bikes'>>,
  { src, plan: chosen, simRecharge, simWarrantyCombo, accInsurance }: Purchase,
  close?: PaymentRecord['close'],
): Promise<void> {
  const plan = dataPlanOf(did)?.toJSON();
  const { ok, data } = await request<PaymentRecord>({
    role: 'qemHost',
    method: 'POST',
    path: '/payments/razorPay/initiateMobileTransaction',
    road: 'plain',
    loader: true,
    body: {
      fn: currentUser()?.fn,
      src,
      subs: plan,
      veh: idx,
      hwtyp,
      selectedPlan: chosen?.idx,
      accInsurance: accInsurance || undefined,
      simRecharge: (!simWarrantyCombo && simRecharge) || undefined,
      ...(simWarrantyCombo && { simWarrantyCombo, warr: warrantyOf(did)?.toJSON() }),
    },
    context: 'payment for a tracker',
  });
  if (!ok) {
    showToast(getLabel('SOMETHING_WRONG'));
    close?.(getLabel('SOMETHING_WRONG'));
    return;
  }
  EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, {
    ...data,
    ...(chosen && { plan: chosen }),
    sub: plan,
    close,
  });
}
