import type { LinkRecord } from '../../base/bus';
import { NOTIF_BANNER_NAV_PATH } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { openPage } from '../../ui/navigation';
import * as openers from './openers';

interface Arrival {
  /** The banner or notification, and where it was. */
  source: string;
  nm: string;
  qs?: string;
}

/** What a banner says is about the selected vehicle, whose tracker the page then knows. */
const renewalOptions = ({ source, nm, qs }: Arrival): openers.PageOptions => ({
  path: source + nm,
  qs,
  device: source === 'Banner_' ? selectedVehicle()?.did : undefined,
});

const path = NOTIF_BANNER_NAV_PATH;

/** The pages that open in a way of their own. */
const WAYS: Readonly<Record<string, (arrival: Arrival) => void>> = {
  [path.WHATS_NEW_PATH]: openers.openWhatsNew,
  [path.PLAN_DETAILS_PATH]: ({ source, nm, qs }) =>
    openers.openPlanDetails({ path: source + nm, qs }),
  [path.UPGRADE_TARVO_PATH]: ({ source, nm, qs }) =>
    openers.openUpgradePage({
      vid: selectedVehicle()?.idx,
      parent: (source === 'Banner_' ? 'home-banner_' : source) + nm,
      qs,
    }),
  [path.BUY_INSURANCE_PATH]: openers.openBuyInsurance,
  [path.TARVO_EMERGENCY]: () =>
    openers.openEmergencyAlertCarousel({ modalKey: 'EmergencyCarouselKey' }),
  [path.UPDATE_SLOT]: () => openers.updateIssueSlot(openPage),
  [path.SUBSCRIPTION_RENEWAL]: (arrival) =>
    openers.openSubscriptionRenewal(renewalOptions(arrival)),
  [path.WARRANTY_RENEWAL]: (arrival) => openers.openWarrantyRenewal(renewalOptions(arrival)),
};

/** Opens the page of the service that a banner, a popup or a notification names. */
export function openLinkedPage(link: LinkRecord): void {
  const { path: address = '', nm = '', redirectingFrm: source = '' } = link;
  const [, page = '', qs, anchor = ''] = /^([^?#]*)(?:\?([^#]*))?(.*)$/s.exec(address) ?? [];
  if (Object.hasOwn(WAYS, page)) WAYS[page]?.({ source, nm, qs });
  else openers.openBannerWebView({ path: page + anchor, nm, qs });
}
