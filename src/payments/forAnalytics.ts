import type { PaymentRecord } from '../base/bus';
import { Realm } from '../store';
import { PAYMENT_TYPES, VEH_TYPE_NAMES } from '../store/constants';
import { HW_TYPE_NAMES, modelOf } from '../store/trackers';

const USUAL_MONTHLY_AMOUNT = 199;
const SMALLEST_UNITS = 100;

function ofPlan(plan: PaymentRecord['plan']) {
  if (!plan) return {};
  const { month, amt = 0, ogAmt, offer } = plan;
  if (!offer) return { variant: String(month) };
  return {
    variant: String(offer.month),
    coupon: offer.src,
    discount: (ogAmt || amt) - offer.amt,
  };
}

function ofRenewal(sub: PaymentRecord['sub']) {
  const device = Realm.objectForPrimaryKey('Device', sub?.did);
  if (!device) return {};
  const vehicle = Realm.objects('Bikes').filtered('did == $0', device.idx).at(0);
  return {
    hardware: HW_TYPE_NAMES[modelOf(device)],
    month_amt: sub?.monthAmt,
    ...(vehicle && { veh_type: VEH_TYPE_NAMES[vehicle.typ] }),
  };
}

/** What analytics hears of a payment: how much, and for what. */
export function checkoutForAnalytics({ order, tr, plan, sub, hardware }: PaymentRecord) {
  const price = order.amount / SMALLEST_UNITS;
  const item = {
    id: PAYMENT_TYPES[tr.payFor ?? 0] ?? String(tr.payFor ?? ''),
    price,
    month_amt: USUAL_MONTHLY_AMOUNT,
    ...ofPlan(plan),
    ...ofRenewal(sub),
    ...(hardware && { hardware }),
  };
  return { checkout: { value: price }, item };
}
