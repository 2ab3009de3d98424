import { createRef, type RefObject } from 'react';
import { MC } from '../../base/services';
import { number, record } from '../../base/shapes';
import { platform } from '../../host';
import { getLabel } from '../../store';
import { currentUser } from '../../store/selected';
import { type PageMessages, taking } from '../../ui/page/messages';
import { openSelVehPopup } from '../../vehicles';
import * as addresses from './addresses';
import type { WebViewConfig, WebViewHandle } from './CommonWebView';
import { SitePage, type SitePageProps } from './SitePage';

export interface PageOptions extends addresses.PageOptions {
  config?: WebViewConfig;
}

const SUBSCRIPTION = 'subscriptionRenewal';
const WARRANTY = 'warrantyRenewal';
const PLAN_DETAILS = 'planDetails';
const BUY_INSURANCE = 'buyInsurance';
const INSURANCE = 'insuranceView';
const BANNER = 'bannerView';

let openings = 0;

/** Each opening starts afresh, also where the page before had the same key. */
function open(page: Omit<SitePageProps, 'view'>, view = createRef<WebViewHandle>()): void {
  MC.open({
    key: page.modalKey,
    style: { padding: 0 },
    content: <SitePage key={++openings} view={view} {...page} />,
  });
}

export const closeSubscriptionRenewal = (): void => MC.close(SUBSCRIPTION);
export const closeWarrantyRenewal = (): void => MC.close(WARRANTY);
export const closePlanDetails = (): void => MC.close(PLAN_DETAILS);
export const closeBuyInsurance = (): void => MC.close(BUY_INSURANCE);

/** The page may take payments itself. */
const payment = () => ({ paymentSupported: platform.isAndroid });

/** Lets the user choose the vehicle that a page is about; the selected one stays selected. */
const switchesVehicle = (view: RefObject<WebViewHandle | null>): PageMessages => ({
  switchVehicle: taking(record({}, { veh: number }), ({ veh }) =>
    openSelVehPopup({
      filtered: true,
      selected: veh,
      onSelect(vehicle) {
        const message = { action: 'switchedVehicle', message: vehicle.toJSON() };
        view.current?.post(JSON.stringify(message));
      },
    }),
  ),
});

function openRenewal(
  page: Omit<SitePageProps, 'view' | 'config' | 'inject'>,
  { device, config }: PageOptions,
): void {
  const view = createRef<WebViewHandle>();
  const close = () => MC.close(page.modalKey);
  open(
    {
      ...page,
      config: { ...config, close, messages: switchesVehicle(view) },
      inject: { ...payment(), closeOnBack: !!device },
    },
    view,
  );
}

export const openSubscriptionRenewal = (options: PageOptions): void =>
  openRenewal(
    {
      modalKey: SUBSCRIPTION,
      title: getLabel('MY_DATA_PLAN'),
      webViewURL: addresses.subscriptionPage(options),
    },
    options,
  );

export const openWarrantyRenewal = (options: PageOptions): void =>
  openRenewal(
    {
      modalKey: WARRANTY,
      title: getLabel('DEV_WARRANTY'),
      webViewURL: addresses.warrantyPage(options),
      closedBy: { arrow: !options.device, backKey: true },
    },
    options,
  );

export const openPlanDetails = ({ config, ...options }: PageOptions): void =>
  open({
    modalKey: PLAN_DETAILS,
    title: getLabel('PLAN_DETAILS'),
    webViewURL: addresses.planDetailsPage(options),
    config,
    inject: payment(),
  });

/** Offers a better tracker for a vehicle. */
export const openUpgradePage = ({
  vid,
  parent,
  qs,
}: {
  vid?: number;
  /** Where in the application the user was. */
  parent?: string;
  qs?: string;
}): void =>
  open({
    modalKey: 'upgradePage',
    webViewURL: addresses.upgradePage(vid, { path: parent, qs }),
    showCloseBtn: true,
    inject: payment(),
  });

export const openBuyInsurance = (): void =>
  open({
    modalKey: BUY_INSURANCE,
    title: getLabel('VEH_INSURANCE'),
    webViewURL: addresses.insurancePage(),
  });

/** A page of the insurer, whose address the server has named. */
export function openInsuranceWebview(address: string): void {
  const webViewURL = addresses.webPage(address);
  if (!webViewURL) return;
  open({
    modalKey: INSURANCE,
    title: getLabel('ACCIDENT_INSURANCE'),
    webViewURL,
    config: { onWVClose: () => MC.close(INSURANCE) },
    closedBy: { arrow: true },
  });
}

export const openWhatsNew = (): void =>
  open({ modalKey: 'whatsNewKey', webViewURL: addresses.changesPage(), showCloseBtn: true });

/** Presents the help in an emergency; with `acceptpolicy` it asks the user to agree to its terms. */
export const openEmergencyAlertCarousel = ({
  modalKey,
  acceptpolicy,
  ...config
}: WebViewConfig & { modalKey: string; acceptpolicy?: boolean }): void =>
  open({
    modalKey,
    webViewURL: addresses.emergencyPage(acceptpolicy),
    showCloseBtn: true,
    config,
  });

/** Presents a product. */
export function openCarousel({ nm }: { nm?: string }, config?: WebViewConfig): void {
  if (nm) open({ modalKey: 'carouselKey', webViewURL: addresses.productPage(nm), config });
}

/** The page that a banner or a notification leads to. */
export function openBannerWebView(
  { path, nm, qs }: { path: string; nm?: string; qs?: string },
  { config }: { config?: WebViewConfig } = {},
): void {
  const webViewURL = addresses.linkedPage(path, nm, qs);
  if (!webViewURL) return;
  open({
    modalKey: BANNER,
    webViewURL,
    showCloseBtn: true,
    config: { onWVClose: () => MC.close(BANNER), ...config },
  });
}

type Navigate = (route: 'WebWindow', params: { uri: string; data: unknown }) => void;

/** What the user wants to talk about, in their own words, and the vehicle that it is about. */
interface NewIssue {
  label: string;
  descp: string;
  vid?: number | null;
  did?: number | null;
}

/** Leads to where a call about something new is booked, which files it as an issue. */
export const bookCall = (navigate: Navigate, issue: NewIssue): void =>
  navigate('WebWindow', { uri: addresses.slotPage(), data: issue });

/** Leads to where a call or a visit is booked, for an issue of the user or for the vehicle. */
export function updateIssueSlot(
  navigate: Navigate,
  issue?: { tkn?: string | null; vid?: number | null },
): void {
  const user = currentUser();
  const data = { uid: user?.idx, vid: issue ? issue.vid : user?.selVeh };
  navigate('WebWindow', { uri: addresses.slotPage(issue?.tkn), data });
}
