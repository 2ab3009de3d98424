/** The front door of the shop, and of the pages of the service's web site. */
import './connect';

export { shopNeeds } from './needs';
export { CommonWebView } from './pages/CommonWebView';
export { openLinkedPage } from './pages/links';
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
} from './pages/openers';
