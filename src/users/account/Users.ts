import type { EventPayloads, EventTable, ServerRecord } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { alertDialog, CL, WS } from '../../base/services';
import { settings } from '../../base/settings';
import { NativeBL } from '../../host';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import * as payments from '../../payments';
import { saveSPUrls } from '../../platform';
import { getLabel, getLang, Realm } from '../../store';
import { getCountryFromCountries } from '../../store/constants/callingCodes';
import { pictureAddress } from '../../store/constants/pictures';
import { currentSettings, currentUser } from '../../store/selected';
import { fetchCities } from '../places';
import * as help from './help/api';
import { getReachUsContacts, reachUsDetails } from './help/contacts';
import { SupportIssues } from './help/SupportIssues';
import * as offers from './offers/api';
import { cached, fetchDemoResources, fetchProducts } from './offers/catalogue';
import type { PlanFacts } from './offers/rules';
import { showOffers } from './offers/showOffers';
import { findWarrantyOffer } from './offers/warranty';
import * as orders from './orders/api';
import { ProfileHelper } from './ProfileHelper';
import { tableNames } from './tables';
import * as account from './user/api';
import * as changes from './user/changes';
import { dueEmailStep, type EmailReminder } from './user/emailReminder';
import { tellLanguage } from './user/language';
import { storeInsurances, storeSettings, storeUser } from './user/received';
import { emitProfileChanged, tellHostOfUser } from './user/user';
import { openChromeNotifications } from './user/webNotifications';

/** Offers wait until the first screen has come to rest. */
const OFFERS_AFTER = 5000;

/** The signed-in user's account. What it does itself comes first, then what others do for it. */
export class Users extends Manager<Users>() {
  protected override readonly events: EventTable = {
    WS_ONLINE_STATE: this.onWSReady,
    LANG_CHANGE: this.onLanguageChange,
    ON_REQ_REALM_DATA: this.onDataRequest,
    GET_SUBS_DETAILS: changes.getSubsDetails,
    RAZORPAY_INIT: payments.pay,
    ASK_TO_RESTART: this.onFlexUpdate,
    FETCH_WARRANTY_OFFER: this.fetchWarrantyOffers,
  };
  private readonly issues = new SupportIssues();
  private offersTimer?: ReturnType<typeof setTimeout>;
  private areContactsFetched = false;
  private emailReminder?: EmailReminder;
  private language = Number(getLang());
  private isLanguageChangeTold = false;

  override init(): void {
    super.init();
    this.offersTimer = setTimeout(showOffers, OFFERS_AFTER);
    saveSPUrls('SP_UPDATE', GetUrl(AppConfig.glHost, '/gl/users/triggers/updatetrigger'));
    saveSPUrls('SP_DELETE', GetUrl(AppConfig.glHost, '/gl/users/triggers/deletetrigger'));
    saveSPUrls('FOUR_WHEELER_IMG', pictureAddress('photoCar'));
    saveSPUrls('TWO_WHEELER_IMG', pictureAddress('photoBike'));
    CL.setDefaultUserProperties();
  }

  override deinit(): void {
    super.deinit();
    clearTimeout(this.offersTimer);
  }

  /** The rows are live: they show every change, and nobody has to hand them over. */
  get userInRealm() {
    return currentUser();
  }
  get userSettings() {
    return currentSettings();
  }

  getSelectedCountry() {
    const id = this.userInRealm?.ctrid;
    return id ? getCountryFromCountries('gid', id) : undefined;
  }

  /** From 0 to 100. */
  getUserCompletionPercent(): number {
    return new ProfileHelper().getProfilePercent();
  }

  saveUserDetails([record]: readonly ServerRecord[]): void {
    if (!record) return;
    const isEmailVerifiedNow = storeUser(record);
    tellHostOfUser();
    if (isEmailVerifiedNow) this.emailReminder?.updateStats();
    emitProfileChanged();
  }

  saveUserSettings(record: ServerRecord): void {
    const language = storeSettings(record);
    if (!language || language === this.language || this.isLanguageChangeTold) return;
    this.isLanguageChangeTold = true;
    alertDialog({
      title: getLabel('LANG_CHANGE_HEADER'),
      body: { text: `${getLabel('LANG_CHANGE_MSG1')}\n${getLabel('LANG_CHANGE_MSG2')}` },
      dismissable: false,
      canWait: true,
    });
  }

  /** Asks for a verified e-mail address when that is due. */
  remindEmailVerification(Reminder: new () => EmailReminder): void {
    const user = this.userInRealm;
    if (!user) return;
    this.emailReminder = new Reminder();
    const step = dueEmailStep(user);
    if (step) this.emailReminder.showReminderModal(step);
  }

  private onWSReady(isOnline: boolean): void {
    if (!isOnline) return;
    tellLanguage();
    payments.confirmWaiting();
    this.issues.fetch();
    if (!this.areContactsFetched) getReachUsContacts();
    this.areContactsFetched = true;
  }

  private onLanguageChange(language: number): void {
    this.language = language;
  }

  /** Support looks into a table of this phone. */
  private onDataRequest({ key }: { key: string }): void {
    const table = tableNames().find((name) => name === key);
    const data = table ? Realm.objects(table).toJSON() : 'Queried schema does not exists';
    WS.sendJson('resRlmData', { key, data });
  }

  /** The phone has fetched a new version from the store. */
  private onFlexUpdate(): void {
    const restart = () => {
      CL.logCustom(CL.analyticsEvents.button_click.restart_app);
      NativeBL.finishDownloadedUpdate();
    };
    alertDialog({
      title: getLabel('FRESH_START'),
      body: { text: getLabel('RESTART_UPDATE') },
      dismissable: false,
      canWait: true,
      backPressNoDismiss: true,
      butConfig: {
        mkey: 'restartDialog',
        buttons: [{ title: getLabel('RESTART_TEXT'), positive: true, onPress: restart }],
      },
    });
  }

  private fetchWarrantyOffers(...[facts, vehicle, cb]: EventPayloads['FETCH_WARRANTY_OFFER']) {
    findWarrantyOffer(facts as PlanFacts, vehicle).then(cb);
  }

  // The user
  readonly emitProfileChanged = emitProfileChanged;
  readonly sendUserOnEB = tellHostOfUser;
  readonly saveInsurance = storeInsurances;
  readonly updateEmail = changes.updateEmail;
  readonly sendVerifEmail = changes.sendVerifEmail;
  readonly updateStateCity = changes.updateStateCity;
  readonly updateDP = changes.updateDP;
  readonly removeDp = changes.removeDp;
  readonly getCityApi = fetchCities;
  readonly changePassword = account.savePassword;
  readonly deleteAccount = account.removeAccount;
  readonly openChromeNotifications = openChromeNotifications;

  // Help
  get userIssues() {
    return this.issues.list;
  }
  get reachUsDetails() {
    return reachUsDetails();
  }
  readonly demoContact = settings.demoContact;
  readonly getIssues = this.issues.fetch;
  readonly onSyncIssueTS = this.issues.onSyncTime;
  readonly reportIssue = this.issues.report;
  readonly scheduleIssueCallback = this.issues.requestCall;
  readonly checkPendingIssueCondition = this.issues.findPending;
  readonly updateInMemIssueAsResolved = this.issues.markResolved;
  readonly takeUnratedIssue = this.issues.takeUnrated;
  readonly markIssueResolved = help.resolveIssue;
  readonly sendIssueFeedback = help.sendFeedback;
  readonly saveSuggestion = help.sendSuggestion;
  readonly requestCallbackForSales = help.requestSalesCall;

  // Offers and products
  get demoVideosRcrs() {
    return cached.videos();
  }
  get demoFeaturesRcrs() {
    return cached.products();
  }
  get demoReviewsRcrs() {
    return cached.reviews();
  }
  readonly fetchDemoResources = fetchDemoResources;
  readonly fetchProducts = fetchProducts;
  readonly getBannerData = offers.fetchBanners;
  readonly getHomeFixedBanner = offers.fetchFixedBanner;
  readonly fetchIntroGif = offers.fetchIntroAnimation;
  readonly getTarvoSubDetails = offers.fetchPlanDetails;
  readonly getTarvoBraskTestimonials = offers.fetchTestimonials;
  readonly getTarvoImages = offers.fetchProductPictures;

  // Purchases
  readonly startRazorPayTransaction = payments.pay;
  readonly getAddress = orders.fetchAddresses;
  readonly addAddress = orders.saveAddress;
  readonly deleteAddress = orders.removeAddress;
  readonly getOrderDetail = orders.fetchOrders;
}
