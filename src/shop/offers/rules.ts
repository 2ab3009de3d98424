import { either, isRecord, list, map, number, record, type TypeOf, text } from '../../base/shapes';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS, WARR_PLAN_IDS } from '../../store/constants';
import { counted } from '../../texts/counted';
import { price } from '../../texts/units';

const { BASE, MAPPING, BOOSTER } = WARR_PLAN_IDS;

export const isWarrantyOffer = record(
  {
    did: number,
    OfferID: number,
    offer: record(
      { amt: number },
      {
        /** Of the longer warranty, in words. */
        duration: text,
        percentOff: either(text, number),
        /** Pictures by the names of the themes. */
        img: map(text),
        imgPrefix: text,
      },
    ),
  },
  /** Days. */
  { remaining: number },
);
export type WarrantyOffer = TypeOf<typeof isWarrantyOffer>;

const arePlans = list(
  record({ OfferID: number }, { amt: number, offer: record({}, { amt: number }) }),
);

/** What the longer warranty costs by itself, and by each offer, as far as that is known. */
function knownPrices(): ReadonlyMap<number, number | undefined> {
  const plans: unknown = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.STATIC_WARRANTY_PLANS);
  const known = arePlans(plans) ? plans : [];
  return new Map(
    known.map(({ OfferID, amt, offer }) => [OfferID, OfferID === BASE ? amt : offer?.amt]),
  );
}

interface WarrantyTexts {
  title: string;
  description?: string;
  /** Why somebody should not wait. */
  deadline?: string;
  /** What it would cost later. */
  before?: string;
}

/** How an offer for a longer warranty is put; what isn't known is left out. */
export function textsFor(
  { OfferID, offer, remaining }: WarrantyOffer,
  hardware: string,
): WarrantyTexts {
  const isNew = OfferID === MAPPING;
  const prices = knownPrices();
  const regular = prices.get(BASE);
  const later = isNew ? prices.get(BOOSTER) : regular;
  const { percentOff, duration } = offer;
  const discount = percentOff && `${percentOff} ${getLabel('DISCOUNT')}`;
  const bargain = OfferID === BOOSTER ? getLabel('RS_1_DAY') : discount;
  const expiry = remaining && getLabel('OFFER_EXPIRING_IN', counted(remaining, 'day'));
  const rise = regular && getLabel('PRICE_WILL_INCREASE_TO_DY', price(regular));
  const deadline = isNew ? expiry : rise;
  return {
    title: [getLabel('EXTEND_WARRANTY'), bargain].filter(Boolean).join(' @ '),
    description:
      duration &&
      [isNew && getLabel('NEW'), getLabel('OF_YOUR_TARVO_DY', duration, hardware)]
        .filter(Boolean)
        .join(' · '),
    deadline: deadline ? `(${deadline})` : undefined,
    before: later ? price(later) : undefined,
  };
}

const linkText = either(text, number);
const isButton = record(
  { label: text },
  { typ: linkText, path: text, props: either(text, isRecord), nm: text },
);

export const isPopup = record(
  {},
  {
    nm: text,
    dark_img: text,
    light_img: text,
    label: list(text),
    remAttr: number,
    buttons: list(isButton),
  },
);
export type Popup = TypeOf<typeof isPopup>;

/** The line that says how long an offer holds: an empty piece marks the place of the days. */
export const validityOf = ({ label }: Popup, days: number | undefined): string =>
  days && label ? label.map((piece) => piece || counted(days, 'day')).join('') : '';
