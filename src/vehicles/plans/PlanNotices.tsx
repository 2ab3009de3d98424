import { EVENT_TYPES } from '../../base/bus';
import { EE, MC } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { dataPlanOf, selectedVehicle } from '../../store/selected';
import { Common } from '../../users';
import { vehicleNeeds } from '../needs';
import { showDeviceNotice } from '../tracker/notice';
import { duePlans } from './plans';
import { type DuePlan, SIM_BLOCKED } from './rules';

const MODAL = 'subscription_exp_modal';

/** Offers to renew these plans; false when nobody can. */
export function openSubscriptionModal(plans: readonly DuePlan[]): boolean {
  const Subscription = vehicleNeeds.get('Subscription');
  if (!Subscription) return false;
  MC.open({
    key: MODAL,
    style: { padding: 0 },
    content: <Subscription subArr={plans} modalKey={MODAL} />,
  });
  return true;
}

/** Says that the plan ended too long ago to be renewed like others; false when nobody can. */
function openSimBlocked(plan: DuePlan): boolean {
  const showSimBlockedPopup = vehicleNeeds.get('showSimBlockedPopup');
  showSimBlockedPopup?.(plan);
  return showSimBlockedPopup !== undefined;
}

/** The plan of a tracker that is in no vehicle any more counts for nothing. */
const hasEnded = (did: number): boolean =>
  Date.now() > (dataPlanOf(did)?.sed ?? Number.POSITIVE_INFINITY) &&
  Realm.objects('Bikes').filtered('did == $0', did).length > 0;

/** The tracker that the notice is about. */
let noticed: number | undefined;

/** Takes the notice away once its plan has been renewed, or its tracker has gone. */
export function checkNotice(): void {
  if (!noticed || hasEnded(noticed)) return;
  noticed = undefined;
  showDeviceNotice('SUBSCRIPTION');
}

/** Keeps a notice on every screen while the plan of the first entry has ended. */
export function checkSubscription(plans: readonly DuePlan[]): void {
  const [plan] = plans;
  if (!plan?.did) return;
  const { did, bikeReg } = plan;
  const openPage = vehicleNeeds.get('openSubscriptionRenewal');
  const check = () => {
    if (!openSubscriptionModal(plans)) openPage?.({ device: did, path: 'Header_DataPlan' });
  };
  const canRenew = vehicleNeeds.get('Subscription') ?? openPage;
  const button = canRenew && { text: getLabel('CHECK'), onPress: check };
  noticed = hasEnded(did) ? did : undefined;
  // It stays while another vehicle is selected, whose plan may run.
  const isOneOfMany = Realm.objects('Bikes').length > 1;
  const text = isOneOfMany ? `${bikeReg}: ${getLabel('SUB_EXP')}` : getLabel('SUB_EXP');
  showDeviceNotice('SUBSCRIPTION', noticed ? { text, button } : undefined);
}

/** Tells the user of data plans that end soon or have ended. */
export class PlanNotices {
  private areFetched = false;
  private hasTold = false;

  /**
   * Looks at fresh plans, which it fetches first: the notice comes with them. After one notice only
   * the selected vehicle's plan is worth another. Returns whether one has opened.
   */
  show = (updatesDrawer = false): boolean => {
    const plans = duePlans();
    const [first] = plans;
    if (!first) return false;
    if (!this.areFetched) {
      this.areFetched = true;
      Common.instance.users.getSubsDetails(true);
      return false;
    }
    const own = plans.find(({ did }) => did === selectedVehicle()?.did);
    if (this.hasTold && !own) return false;
    const plan = own ?? first;
    if (vehicleNeeds.get('isInEmergency')?.()) {
      checkSubscription(plans);
      return false;
    }
    const isOpen = plan.days === SIM_BLOCKED ? openSimBlocked(plan) : this.tell(plans);
    this.hasTold ||= isOpen;
    if (updatesDrawer) EE.emitEvent(EVENT_TYPES.UPDATE_SUBS_IN_DRAWER, plans);
    return isOpen;
  };

  tell = (plans: readonly DuePlan[]): boolean => {
    checkSubscription(plans);
    return openSubscriptionModal(plans);
  };
}
