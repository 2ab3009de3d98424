/** The `prod` of a vehicle: with a tracker, or with the phone as its tracker. */
export const PRODUCTS = { TarvoHW: 1, TarvoAO: 2 } as const;

/** The `fs` of a vehicle with a tracker. */
export const TARVO_PRODUCT_TYPES = {
  TARVO_ZELMOR: 1,
  TARVO_ZELMOR_VELMAR: 2,
  TARVO_BRINDOR: 3,
  TARVO_BRINDOR_VELMAR: 4,
  TARVO_WISP_NIMBO: 5,
} as const;

export const TARVO_PRODUCT_TYPES_LABELS: Readonly<Record<number, string>> = {
  1: 'Brask',
  2: 'ZELMOR_VELMAR',
  3: 'BRINDOR',
  4: 'Brask Max',
};

/** The product types that the vehicle switcher names. */
export const TARVO_PRODUCT_FS = { BRASK: 1, BRASK_MAX: 4 } as const;

/** The days before the end of a data plan on which its renewal is called to mind. */
export const DURATION = { MONTH: 30, FORTNIGHT: 14, WEEK: 7 } as const;

/** So many days after the end of its data plan the SIM of a tracker is blocked. */
export const SIM_BLOCKED_DAYS_THRESHOLD = 90;

/** The `OfferID` of an offer for a warranty. */
export const WARR_PLAN_IDS = { BASE: 0, MAPPING: 1, BOOSTER: 2, REVIVAL: 3 } as const;

export const TARVO_ORDER_STATUS = {
  CONFIRMED: 'confirmed',
  CANCELLED: 'cancelled',
  RETURN: 'return',
} as const;

/** What analytics calls the purposes of payments. */
export const PAYMENT_TYPES: Readonly<Record<number, string>> = {
  2: 'subscription',
  7: 'device-purchase',
  8: 'warranty',
  11: 'sim-activation',
};
