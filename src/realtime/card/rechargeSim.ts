/*
 * Starts a payment for the SIM of a tracker and remembers in the key-value store, per vehicle,
 * that it went through. The server is asked first; its answer then travels over the event bus
 * together with a callback, which reports the outcome.
 */
import { EVENT_TYPES, type PaymentRecord } from '../../base/bus';
import { EE, RDH } from '../../base/services';
import { showToast } from '../../host';
import { request } from '../../net';
import { getLabel, Realm } from '../../store';
import { APP_NAME } from '../../store/constants';
import type { OwnVehicle } from '../mapVehicle';

const keyOf = (vid: number) => `NIMBO_SIM_RECHARGED_${vid}`;

export const isSimRecharged = (vid: number): boolean => !!Realm.getValueFromKeyValue(keyOf(vid));

/** Has the user pay for the tracker's SIM card; `onPaid` runs once the server has seen the money. */
export async function rechargeSim(
  { idx, did, hwtyp }: OwnVehicle,
  onPaid: () => void,
): Promise<void> {
  const plans = Realm.objects('DevSubscriptions').filtered('did == $0', did).toJSON();
  const { ok, data } = await request<PaymentRecord>({
    role: 'qemHost',
    method: 'POST',
    path: '/payments/razorPay/initiateMobileTransaction',
    road: 'plain',
    loader: true,
    body: {
      fn: RDH.userInRealm?.fn,
      src: `${APP_NAME} SIM Recharge`,
      subs: plans[0],
      veh: idx,
      hwtyp,
      simRecharge: true,
    },
    context: 'SIM recharge',
  });
  // Nothing has been stored or emitted by now, so the user can simply try again.
  if (!ok) {
    showToast(getLabel('SOMETHING_WRONG'));
    return;
  }
  // Null means success: the mark is stored before onPaid runs, so onPaid can already read it
  // through isSimRecharged.
  const close = (error: string | null) => {
    if (error) return;
    Realm.setKeyValue(keyOf(idx), true);
    onPaid();
  };
  EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...data, sub: plans[0], close });
}
