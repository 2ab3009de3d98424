import { vehicleNeeds } from '../vehicles';
import { shopNeeds } from './needs';
import { showSimBlockedPopup } from './renewal/SimBlocked';
import { Subscription } from './renewal/Subscription';
import { showSimDeactivatedPopup } from './renewal/simNotice';
import { openSubscriptionRenewal, openWarrantyRenewal } from './web/openers';

vehicleNeeds.plug({
  openSubscriptionRenewal,
  openWarrantyRenewal,
  Subscription,
  showSimBlockedPopup,
});
shopNeeds.plug({ showSimDeactivatedPopup });
