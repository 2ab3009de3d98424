/** The paths that open a screen of their own from a banner; any other opens a web page. */
export const NOTIF_BANNER_NAV_PATH = {
  WHATS_NEW_PATH: 'changelog',
  PLAN_DETAILS_PATH: 'userprofile',
  UPGRADE_TARVO_PATH: 'upgradeToBrindor',
  BUY_INSURANCE_PATH: 'vehicleInsurance',
  TARVO_EMERGENCY: 'tarvosos',
  UPDATE_SLOT: 'updateslot',
  SUBSCRIPTION_RENEWAL: 'subscriptionRenewal',
  WARRANTY_RENEWAL: 'warrantyRenewal',
} as const;

/** The end that an offer counts down to: the `remAttr` of its popup. */
export const OFFER_POPUP_ATTRIBUTES = {
  SUBSCRIPTION: 1,
  WARRANTY: 2,
  SIM_RECHARGE: 3,
  USER_FS: 4,
} as const;

/** How often a popup shows: once, once a day, or each time the banners are fetched. */
export const OFFER_POPUP_FREQUENCIES = { ONCE: 1, DAILY: 2, SESSION: 3 } as const;
