import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { isRecord, list, number, record } from '../../../base/shapes';
import { Realm, type Row } from '../../../store';
import { REALM_KEY_VALUE_KEYS, WARR_PLAN_IDS } from '../../../store/constants';
import { currentUser, warrantyOf } from '../../../store/selected';
import { getDayStartTS, ONE_DAY_MS } from '../../../texts/dateTime';
import { fetchPlanDetails, type WarrantyOffer } from './api';
import { arePlans, checkApplicableOffers, type PlanFacts } from './rules';
import { showOffer } from './showOffer';

const { STATIC_WARRANTY_PLANS, WARRANTY_OFFER_SHOWN } = REALM_KEY_VALUE_KEYS;

const areOffers = list(record({ did: number, OfferID: number }, { frequency: list(number) }));

function storedPlans(): PlanFacts['staticPlan'] {
  const plans = Realm.getValueFromKeyValue(STATIC_WARRANTY_PLANS);
  return arePlans(plans) ? plans : null;
}

type Tracked = Pick<Row<'Bikes'>, 'did'>;

/** What decides on the offers for the vehicle's tracker, as far as the phone knows it. */
export const getStaticData = ({ did }: Tracked): PlanFacts => ({
  staticPlan: storedPlans(),
  device: Realm.objectForPrimaryKey('Device', did)?.toJSON(),
  warranty: warrantyOf(did)?.toJSON(),
});

/** The server's offer for the vehicle's tracker, if it is one that holds now. */
export async function findWarrantyOffer(
  facts: PlanFacts,
  { did }: Tracked,
): Promise<WarrantyOffer | null> {
  const known = checkApplicableOffers(facts);
  if (facts.staticPlan && !known) return null;
  const answer = await fetchPlanDetails(currentUser()?.selVeh, false);
  const { warr_offers: offers, staticPlans } = (answer.ok && answer.data) || {};
  if (!areOffers(offers) || !arePlans(staticPlans) || !staticPlans.length) return null;
  Realm.setKeyValue(STATIC_WARRANTY_PLANS, staticPlans);
  const plan = known ?? checkApplicableOffers({ ...facts, staticPlan: staticPlans });
  const offer = offers.find((each) => each.did === did);
  const holds = offer && offer.OfferID !== WARR_PLAN_IDS.BASE && offer.OfferID === plan?.OfferID;
  return holds ? offer : null;
}

const wasShownToday = (deviceId: number): boolean => {
  const sinceMidnight =
    (Realm.getValueFromKeyValue(WARRANTY_OFFER_SHOWN(deviceId)) ?? 0) - getDayStartTS();
  return sinceMidnight > 0 && sinceMidnight < ONE_DAY_MS;
};

/**
 * Offers the user a longer warranty for the selected vehicle's tracker, once a day at most. Resolves
 * when there is nothing to see any more; true when the user has taken the offer.
 */
export async function showWarrantyOffer(): Promise<boolean> {
  const selected = currentUser()?.selVeh;
  const vehicle = Realm.objectForPrimaryKey('Bikes', selected);
  if (!vehicle?.did || wasShownToday(vehicle.did)) return false;
  const offer = await findWarrantyOffer(getStaticData(vehicle), vehicle);
  // Without its prices there is nothing to show, nor after the user has gone on to another vehicle.
  if (!isRecord(offer?.offer) || currentUser()?.selVeh !== selected) return false;
  if (offer.frequency?.includes(offer.remaining ?? 0) === false) return false;
  return showOffer(
    (hear, onClosed) =>
      EE.emitEventWithCallback(EVENT_TYPES.SHOW_WARRANTY_OFFER, hear, offer, onClosed),
    () => Realm.setKeyValue(WARRANTY_OFFER_SHOWN(offer.did), Date.now()),
  );
}
