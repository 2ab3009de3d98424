import { CL } from '../../base/services';
import {
  anything,
  either,
  flag,
  isRecord,
  list,
  map,
  number,
  numberIn,
  record,
  type TypeOf,
  text,
} from '../../base/shapes';
import { openPage } from '../../ui/navigation';
import { Users } from '../../users';
import type { PlanDetails } from '../checkout/rules';

const id = either(number, text);

/** A length that trackers are sold with. */
const plan = record({ idx: id, nm: text, months: number });
const isOffer = record({ type: id, price: number }, { maxPrice: number });
const variant = record(
  { idx: id, nm: text, prodType: id },
  {
    hwtyp: number,
    img: text,
    /** Whom or what it suits. */
    idealFor: list(text),
    /** A ribbon above its card. */
    header: record({ label: text }, { color: text, gradient: list(text) }),
    footer: text,
    /** Of its column, for each theme. */
    color: map(text),
    /** Of its name. */
    gradient: list(text),
    features: list(record({ type: id }, { icon: text, value: text })),
    plans: list(isOffer),
    prices: anything,
  },
);
const feature = record(
  { idx: id, nm: text },
  { label: text, icon: text, img: text, description: text },
);
/** What a tracker costs in one way of counting; with its data plan there is a discount. */
const priceRow = record({ idx: id, nm: text }, { included: flag });

const isCatalogue = record(
  {},
  {
    plans: list(plan),
    variants: list(variant),
    features: list(feature),
    prices: list(priceRow),
    discount: number,
    demo_contact_no: text,
  },
);

export type Variant = TypeOf<typeof variant>;
export type Feature = TypeOf<typeof feature>;

/** A tracker together with one of its data plans. */
export interface Offer {
  plan: TypeOf<typeof plan>;
  /** In rupees, before the discount of the catalogue. */
  price: number;
  maxPrice?: number;
}
export interface Product extends Variant {
  /** Never empty. */
  offers: readonly [Offer, ...Offer[]];
}

/** The ids order what is sold: numbers first, the lowest of them in front. */
const byId = <T extends { idx: number | string }>(entries: readonly T[]): T[] =>
  Object.values(Object.fromEntries(entries.map((entry) => [entry.idx, entry])));

/** The trackers on sale as they were last fetched, without what is incomplete. */
export function readCatalogue() {
  const known: unknown = Users.instance.demoFeaturesRcrs;
  const data = isCatalogue(known) ? known : {};
  const { variants = [], features = [], prices = [], discount = 0 } = data;
  const plans = byId(data.plans ?? []);
  const products = byId(variants).flatMap((each): Product[] => {
    const [first, ...others] = plans.flatMap((plan): Offer[] => {
      const offer = each.plans?.findLast(({ type }) => String(type) === String(plan.idx));
      return offer ? [{ plan, price: offer.price, maxPrice: offer.maxPrice }] : [];
    });
    return first ? [{ ...each, offers: [first, ...others] }] : [];
  });
  const contact = (variants.length && data.demo_contact_no) || Users.instance.demoContact;
  return { variants, features, prices, products, discount, contact };
}
export type Catalogue = ReturnType<typeof readCatalogue>;

/** What a variant has of a feature; nothing when it lacks it. */
export const entryOf = ({ features }: Variant, { idx }: Feature) =>
  features?.findLast(({ type }) => String(type) === String(idx));

/** What a variant costs by one row of the prices. */
export function amountOf({ prices }: Variant, row: number | string): number | undefined {
  const amount = isRecord(prices) || Array.isArray(prices) ? Object(prices)[row] : undefined;
  return typeof amount === 'number' ? amount : numberIn(amount);
}

export const productName = ({ nm }: Variant): string => `Tarvo ${nm}`;

export const planDetailsOf = (product: Product, { plan, ...prices }: Offer): PlanDetails => ({
  cardId: product.prodType,
  hwtyp: product.hwtyp,
  planId: plan.nm,
  planName: productName(product),
  months: plan.months,
  ...prices,
  productImagesUrl: product.img,
});

/** Leads from a tracker with its data plan to the checkout, for a vehicle or else the selected one. */
export function buyProduct(product: Product, offer: Offer, vid?: number): void {
  const { buyProduct_HomeDemo } = CL.analyticsEvents.button_click;
  const name = product.nm.replaceAll(' ', '');
  CL.logCustom(`${buyProduct_HomeDemo}${name}_${offer.plan.months}`);
  openPage('Checkout', { ...planDetailsOf(product, offer), vid });
}
