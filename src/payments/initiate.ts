import { EVENT_TYPES, type PaymentRecord } from '../base/bus';
import { EE } from '../base/services';
import { showToast } from '../host';
import { getLabel, type Values } from '../store';
import { currentUser, dataPlanOf, warrantyOf } from '../store/selected';
import { openOrder } from './api';
import { endingOf, isBusy } from './checkout';
import { confirm, waitingPayment } from './confirmation';
import { isPayer, mayArrive } from './ledger';

/** What is bought: in words of its own, and as the server wants to hear it. */
interface Wish {
  about: string;
  body: object;
}
type Details = Pick<PaymentRecord, 'plan' | 'sub' | 'hardware' | 'close'>;

/**
 * Has the server open an order, and the user pay for it. Whoever may have paid for the same thing does
 * not pay again: the server is asked once more whether that money has come.
 */
export async function buy({ about, body }: Wish, details: Details): Promise<void> {
  const { close } = details;
  if (isBusy(close)) return;
  const earlier = waitingPayment(about);
  if (earlier) {
    const verdict = await confirm(earlier);
    // What servers can't judge after a day they may never do: the user is asked before the gateway opens.
    const isStuck = verdict.end === 'unconfirmed' && !mayArrive(earlier) && isPayer(earlier);
    if (!isStuck) {
      close?.(...endingOf(earlier, verdict));
      return;
    }
  }
  const { ok, data } = await openOrder(body);
  if (!ok) {
    const text = getLabel('SOMETHING_WRONG');
    showToast(text);
    close?.(text, undefined, 'broken off');
    return;
  }
  EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...data, ...details, about, earlier });
}

interface Purchase {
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

/** What a payment is for, whatever it costs: pages name it in the same words to `usePayment`. */
export const subjects = {
  insurance: 'insurance',
  tracker: (vid: number | undefined) => `tracker for ${vid}`,
  simCard: (vid: number | undefined) => `SIM card of ${vid}`,
  dataPlan: (vid: number | undefined) => `data plan of ${vid}`,
};

function subjectOf({ simRecharge, simWarrantyCombo, accInsurance }: Purchase, vid?: number) {
  if (accInsurance) return subjects.insurance;
  return simRecharge || simWarrantyCombo ? subjects.simCard(vid) : subjects.dataPlan(vid);
}

/**
 * Has the user pay for the tracker of a vehicle, or for what belongs to none. `close` hears how that
 * ends: without an error only once the server has seen the money.
 */
export function initiateSubscriptionPayment(
  { idx, did, hwtyp }: Partial<Values<'Bikes'>>,
  purchase: Purchase,
  close?: PaymentRecord['close'],
): Promise<void> {
  const { src, plan: chosen, simRecharge, simWarrantyCombo, accInsurance } = purchase;
  const plan = dataPlanOf(did)?.toJSON();
  const body = {
    fn: currentUser()?.fn,
    src,
    subs: plan,
    veh: idx,
    hwtyp,
    selectedPlan: chosen?.idx,
    accInsurance: accInsurance || undefined,
    simRecharge: (!simWarrantyCombo && simRecharge) || undefined,
    ...(simWarrantyCombo && { simWarrantyCombo, warr: warrantyOf(did)?.toJSON() }),
  };
  return buy(
    { about: subjectOf(purchase, idx), body },
    { ...(chosen && { plan: chosen }), sub: plan, close },
  );
}
