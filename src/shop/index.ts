/** The front door of the shop, and of the pages of the service's web site. */
import './connect';

export { shopNeeds } from './needs';
export { CommonWebView } from './web/CommonWebView';
export { openLinkedPage } from './web/links';
export {
  closeBuyInsurance,
  closePlanDetails,
  closeSubscriptionRenewal,
  closeWarrantyRenewal,
  openBannerWebView,
  openBuyInsurance,
  openCarousel,
  openEmergencyAlertCarousel,
  openInsuranceWebview,
  openPlanDetails,
  openSubscriptionRenewal,
  openUpgradePage,
  openWarrantyRenewal,
  openWhatsNew,
  updateIssueSlot,
} from './web/openers';
