import { useCallback, useEffect, useRef, useState } from 'react';
import { subjects, usePayment } from '../../payments';
import { Realm, type Values } from '../../store';
import { APP_NAME, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useRows } from '../../ui/hooks';
import { Devices, Vehicles } from '../../vehicles';
import { useWork } from '../steps/useWork';

type Vehicle = Values<'Bikes'>;

/** What there is to pay for, once the server has said it. */
function useOffers(vehicle: Vehicle | undefined, price: number | undefined) {
  const [, setKnown] = useState(false);
  const latest = useRef(vehicle);
  latest.current = vehicle;
  const vid = vehicle?.idx;
  useEffect(() => {
    if (vid === undefined || !latest.current) return;
    Vehicles.instance
      .fetchSimPlanAndSimWarrantyComboDetails(latest.current)
      .then(() => setKnown(true));
  }, [vid]);
  const { simPlanDetails, simWarrantyComboDetails } = Vehicles.instance;
  return {
    amount: price ?? simPlanDetails.amt ?? Devices.instance.nimboRecharge,
    offer: simWarrantyComboDetails,
  };
}

/**
 * Has the SIM card of a tracker paid for. `onActive` is called as soon as it works, also when somebody
 * else has paid; `goOn` calls it again, for whoever could not go on at once.
 */
export function useSimActivation(
  vehicle: Vehicle | undefined,
  price: number | undefined,
  onActive?: () => unknown,
) {
  const offers = useOffers(vehicle, price);
  const plan = useRows('DevSubscriptions', 'did == $0', vehicle?.did ?? null).at(0);
  const { isBusy, run } = useWork();
  const latest = useRef(onActive);
  latest.current = onActive;
  const vid = vehicle?.idx;
  const { stage, begin } = usePayment(subjects.simCard(vid));
  const isActive = !!plan?.simSed || stage === 'paid';
  const isPaying = useRef(false);
  isPaying.current = stage === 'paying';

  const goOn = useCallback(() => {
    if (!isPaying.current) run(() => latest.current?.());
  }, [run]);
  useEffect(() => {
    if (!isActive || vid === undefined) return;
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(vid), true);
    goOn();
  }, [isActive, vid, goOn]);

  const pay = (simWarrantyCombo: boolean) => {
    if (!vehicle) return;
    const purchase = { src: `${APP_NAME} SIM Recharge`, simRecharge: true, simWarrantyCombo };
    begin((close) => Devices.instance.initiateSubscriptionPayment(vehicle, purchase, close));
  };
  return { ...offers, isActive, isBusy, stage, pay, goOn };
}
