import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { initiateSubscriptionPayment, subjects, usePayment } from '../../payments';
import { getLabel, Realm, type Values } from '../../store';
import { APP_NAME, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import { price } from '../../texts/units';
import { useNavigation } from '../../ui/navigation';
import { NimboSIM } from '../../ui/pictures';
import { OfferCard } from '../offers/OfferCard';
import { nimboRecharge } from '../tracker/simSupport';

type Vehicle = Values<'Bikes'>;

const isRecharged = ({ idx }: Vehicle) => REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(idx);

/** A tracker with a SIM card of its own tells nothing before that has been activated. */
export const lacksSim = (vehicle: Vehicle): boolean =>
  !!vehicle.did &&
  !!trackerIn(vehicle.idx).hasOwnSim &&
  !Realm.getValueFromKeyValue(isRecharged(vehicle));

/** Offers to activate the SIM card of a tracker that can't report without it. */
export function ActivateSIMCard({ vehicle }: { vehicle: Vehicle }) {
  const { has, navigate } = useNavigation();
  const { stage, begin } = usePayment(subjects.simCard(vehicle.idx));
  const goOn = () => {
    Realm.setKeyValue(isRecharged(vehicle), true);
    if (has('LoadVehicle')) navigate('LoadVehicle');
    else EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, 'NimboRecharge');
  };
  const pay = () => {
    CL.logCustom(CL.analyticsEvents.button_click.homeCard_simActivate);
    const purchase = { src: `${APP_NAME} SIM Recharge`, simRecharge: true };
    begin((close) => initiateSubscriptionPayment(vehicle, purchase, close), goOn);
  };
  return (
    <OfferCard
      picture={<NimboSIM />}
      title={getLabel('ACTIVATE_SIM_CARD')}
      text={getLabel('RECHARGE_SIM_ACTIVATE', getLabel('ONE_YEAR'), price(nimboRecharge))}
      // The money may have come late, when nobody was led on.
      onPress={stage === 'paid' ? goOn : pay}
    />
  );
}
