import { CL } from '../../../base/services';
import { openSubscriptionRenewal } from '../../../shop';
import { getLabel, type Values } from '../../../store';
import { useRows } from '../../../ui/hooks';
import { BraskSIM } from '../../../ui/pictures';
import { Devices, OfferCard } from '../../../vehicles';

/** The card comes so many days before the end, and stays as long behind it. */
const SOON = 15;

/** Offers to renew a data plan that ends soon, or has ended. */
export function RechargeCard({ vehicle: { did } }: { vehicle: Values<'Bikes'> }) {
  // It goes as soon as the plan is renewed.
  useRows('DevSubscriptions', 'did == $0', did ?? 0);
  const status = Devices.instance.getSubscriptionStatus(did);
  if (!status || status.days > SOON) return null;
  const { endDate, days, label } = status;
  const title = () => {
    if (endDate <= Date.now()) return getLabel('SUB_EXP');
    return days < 1 ? getLabel('PLAN_ENDS_TODAY') : getLabel('PLAN_EXPIRING_IN', label);
  };
  const renew = () => {
    CL.logCustom(CL.analyticsEvents.button_click.homeCard_recharge);
    openSubscriptionRenewal({ path: 'Home_RechargeCard', device: did ?? undefined });
  };
  return (
    <OfferCard
      picture={<BraskSIM />}
      title={title()}
      text={getLabel('RECHARGE_APP_TEXT')}
      onPress={renew}
    />
  );
}
