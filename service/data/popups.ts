/** Plans for a tracker, each for several lengths of time; prices in rupees. */
export const SOLD_PLANS = {
  plans: { basic: { nm: 'Basic' }, plus: { nm: 'Plus' } },
  subs_enum: { 1: 1, 12: 12, 24: 24 },
  attr: {
    LIVE: { nm: 'Live location', value: allLengths(true, true) },
    LOCK: { nm: 'Engine lock', value: allLengths(false, true) },
    RIDES: { nm: 'Rides are kept for', value: allLengths('30 days', '2 years') },
    SHARES: { nm: 'People who can follow you', value: allLengths(2, 10) },
    PRICE: {
      nm: 'Price',
      value: { basic: { 1: 2599, 12: 3299 }, plus: { 12: 3999, 24: 4899 } },
    },
  },
  renewPlans: { 12: 1188, 24: 1999 },
  renewPlanOffers: { 24: { offer_text: 'and 2 more', offer_highlight: 'Best value' } },
};

/**
 * Repeats one value per plan for each length in months, as the attributes list values by plan and
 * then by length: `allLengths(2, 10)` gives 2 under 1, 12 and 24 for `basic`, and 10 for `plus`.
 * The keys have to match `subs_enum`, so a new length is added in both places. Prices differ by
 * length and are written out instead. It must stay a function declaration: `SOLD_PLANS` calls it
 * above while the module loads, and a `const` would not be ready by then.
 */
function allLengths<T>(basic: T, plus: T) {
  const always = (value: T) => ({ 1: value, 12: value, 24: value });
  return { basic: always(basic), plus: always(plus) };
}

/** Each is shown by itself; `typ` says what its button opens, see the application's links. */
export const POPUPS = [
  {
    nm: 'plus',
    frequency: 3,
    dark_img: 'popup-plus-dark.png',
    light_img: 'popup-plus-light.png',
    remAttr: 1,
    label: ['Your data plan runs for ', '', '. Choose the next one in time.'],
    buttons: [
      {
        label: 'See Tarvo Plus',
        positive: true,
        typ: 2,
        path: 'PlanDetail',
        nm: 'plus',
        props: { planId: 'plus', planData: SOLD_PLANS },
      },
      { label: 'Not now' },
    ],
  },
  {
    nm: 'compare',
    frequency: 3,
    dark_img: 'popup-compare-dark.png',
    light_img: 'popup-compare-light.png',
    buttons: [
      {
        label: 'Compare our plans',
        positive: true,
        typ: 2,
        path: 'PlanComparison',
        nm: 'compare',
        props: { comparisonArray: ['plus', 'basic'], planData: SOLD_PLANS },
      },
      { label: 'Not now' },
    ],
  },
];
