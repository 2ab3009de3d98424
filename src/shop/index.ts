/** The front door of the shop, and of the pages of the service's web site. */
import './connect';
import './routes';

export { showOfferPopup } from './offers/PopupContent';
export { showWarrantyPopup } from './offers/WarrantyOffer';
export { OrderTimeline } from './pitch/OrderTimeline';
export { isConfirmed, isOnItsWay } from './pitch/rules';
export { useProductPictures } from './pitch/useProductPictures';
export { WhyTarvo } from './pitch/WhyTarvo';
export { showPurchasePopup } from './products/comparison/PurchasePopup';
export { CommonWebView } from './web/CommonWebView';
export { openLinkedPage } from './web/links';
export {
  bookCall,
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
