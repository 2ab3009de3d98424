import { EVENT_TYPES } from '../../base/bus';
import { EE, MC } from '../../base/services';
import { getLabel } from '../../store';
import { dataPlanOf } from '../../store/selected';
import { Common } from '../../users';
import { vehicleNeeds } from '../needs';
import { showDeviceNotice } from '../tracker/notice';
import { duePlans } from './plans';
import { type DuePlan, SIM_BLOCKED } from './rules';

const MODAL = 'subscription_exp_modal';

/** Offers to renew these plans. */
export function openSubscriptionModal(plans: readonly DuePlan[]): void {
  const Subscription = vehicleNeeds.get('Subscription');
  if (!Subscription) return;
  MC.open({
    key: MODAL,
    style: { padding: 0 },
    content: <Subscription subArr={plans} modalKey={MODAL} />,
  });
}

/** Keeps a notice on every screen while the plan of the first entry has ended. */
export function checkSubscription(plans: readonly DuePlan[]): void {
  const did = plans[0]?.did;
  if (!did) return;
  const plan = dataPlanOf(did);
  const hasEnded = plan !== undefined && Date.now() > plan.sed;
  showDeviceNotice(
    'SUBSCRIPTION',
    hasEnded
      ? {
          text: getLabel('SUB_EXP'),
          button: getLabel('CHECK'),
          onPress: () => openSubscriptionModal(plans),
        }
      : undefined,
  );
}

/** Tells the user of data plans that end soon or have ended. */
export class PlanNotices {
  private areFetched = false;
  private hasTold = false;

  /**
   * Looks at fresh plans, which it has fetched first. After one notice only the selected vehicle's
   * plan is worth another. Returns whether there was something to tell.
   */
  show = (updatesDrawer = false): boolean => {
    const plans = duePlans();
    const [first] = plans;
    if (!first) return false;
    if (!this.areFetched) {
      this.areFetched = true;
      Common.instance.users.getSubsDetails(true);
      return true;
    }
    const { did } = Common.instance.vehicles.getSelected();
    const own = plans.find((plan) => plan.did === did);
    if (this.hasTold && !own) return false;
    this.hasTold = true;
    const plan = own ?? first;
    if (plan.days === SIM_BLOCKED) vehicleNeeds.get('showSimBlockedPopup')?.(plan);
    else this.tell(plans);
    if (updatesDrawer) EE.emitEvent(EVENT_TYPES.UPDATE_SUBS_IN_DRAWER, plans);
    return true;
  };

  tell = (plans: readonly DuePlan[]): void => {
    checkSubscription(plans);
    openSubscriptionModal(plans);
  };
}
