import { EVENT_TYPES } from '../../../app/bus';
import { getDayStartTS, ONE_DAY_MS } from '../../../app/lib/dateTime';
import { EE } from '../../../app/services';
import { Realm, type Row } from '../../../store';
import { WARR_PLAN_IDS } from '../../../store/constants';
import { currentUser } from '../user/user';
import { fetchPlanDetails, type WarrantyOffer } from './api';
import { checkApplicableOffers, type PlanFacts, type StaticPlan } from './rules';

const PLANS = 'STATIC_WARRANTY_PLANS';
const lastShownKey = (deviceId: number) => `WARRANTY_OFFER_${deviceId}_lastShown`;

type Tracked = Pick<Row<'Bikes'>, 'did'>;

/** What decides on the offers for the vehicle's tracker, as far as the phone knows it. */
export const getStaticData = ({ did }: Tracked): PlanFacts => ({
  staticPlan: Realm.getValueFromKeyValue<StaticPlan[]>(PLANS),
  device: Realm.objects('Device').filtered('idx == $0', did).toJSON()[0],
  warranty: Realm.objects('DevWarranties').filtered('did == $0', did).toJSON()[0],
});

/** The server's offer for the vehicle's tracker, if it is one that holds now. */
export async function findWarrantyOffer(
  facts: PlanFacts,
  { did }: Tracked,
): Promise<WarrantyOffer | null> {
  const known = checkApplicableOffers(facts);
  if (facts.staticPlan && !known) return null;
  const answer = await fetchPlanDetails(currentUser()?.selVeh, false);
  if (!answer.ok || !answer.data?.warr_offers) return null;
  const { warr_offers: offers, staticPlans } = answer.data;
  if (!staticPlans?.length) return null;
  Realm.setKeyValue(PLANS, staticPlans);
  const plan = known ?? checkApplicableOffers({ ...facts, staticPlan: staticPlans });
  const offer = offers.find((each) => each.did === did);
  const holds = offer && offer.OfferID !== WARR_PLAN_IDS.BASE && offer.OfferID === plan?.OfferID;
  return holds ? offer : null;
}

const wasShownToday = (deviceId: number): boolean => {
  const sinceMidnight =
    (Realm.getValueFromKeyValue<number>(lastShownKey(deviceId)) ?? 0) - getDayStartTS();
  return sinceMidnight > 0 && sinceMidnight < ONE_DAY_MS;
};

/** Offers the user a longer warranty for the selected vehicle's tracker, once a day at most. */
export async function showWarrantyOffer(): Promise<void> {
  const selected = currentUser()?.selVeh;
  const vehicle = selected ? Realm.objectForPrimaryKey('Bikes', selected) : undefined;
  if (!vehicle?.did || wasShownToday(vehicle.did)) return;
  const offer = await findWarrantyOffer(getStaticData(vehicle), vehicle);
  if (!offer || offer.frequency?.includes(offer.remaining ?? 0) === false) return;
  const countAsShown = () => Realm.setKeyValue(lastShownKey(offer.did), Date.now());
  EE.emitEventWithCallback(EVENT_TYPES.SHOW_WARRANTY_OFFER, countAsShown, offer);
}
