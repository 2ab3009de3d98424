import { list, number, record, type TypeOf, text } from '../../base/shapes';
import { HW_TYPE } from '../../store/constants';

/** A length for which a data plan can be renewed, at the price that holds now. */
export interface Plan {
  idx: number;
  /** In rupees. */
  amt: number;
  month: number;
  /** Months that come on top. */
  grace?: number;
  /** The price before an offer. */
  ogAmt?: number;
  offer?: {
    /** What analytics calls it. */
    src: string;
    amt: number;
    month: number;
    name?: string;
    /** The addresses of a picture on the plan's card, and of one below all cards. */
    img?: string;
    banner?: string;
  };
}

/** What is known without the server. */
export const USUAL_PLANS: readonly Plan[] = [
  { idx: 101, amt: 549, month: 3 },
  { idx: 102, amt: 999, month: 6 },
  { idx: 103, amt: 1999, month: 13 },
];

const sold = record(
  { idx: number, amt: number, month: number },
  {
    grace: number,
    hwtyp: number,
    offer: record({}, { amt: number, month: number, src: text, nm: text, img: text, banner: text }),
  },
);
type Sold = TypeOf<typeof sold>;
const areSold = list(sold);

function offered({ idx, amt, month, grace, offer }: Sold, pictures: string): Plan {
  if (!offer) return { idx, amt, month, grace };
  const address = (file: string | undefined) => file && `${pictures}/${file}`;
  const now = { amt: offer.amt ?? amt, month: offer.month ?? month };
  const { src = '', nm: name, img, banner } = offer;
  return {
    ...{ idx, grace, ogAmt: amt, ...now },
    offer: { src, name, img: address(img), banner: address(banner), ...now },
  };
}

/** The plans for one model of tracker as the server sells them, the shortest first. */
export const plansFor = (plans: unknown, model: number, pictures = ''): readonly Plan[] =>
  areSold(plans)
    ? plans
        .filter(({ hwtyp = HW_TYPE.TARVO_WIRED }) => hwtyp === model)
        .map((plan) => offered(plan, pictures))
    : [];

/** The longest plan stands second to last, where the eye falls first. */
export function inDisplayOrder(plans: readonly Plan[]): readonly Plan[] {
  const [last, beforeLast, ...others] = plans.toReversed();
  return last && beforeLast ? [...others.toReversed(), last, beforeLast] : plans;
}

/** What a plan saves against paying for the shortest one again and again, in whole rupees. */
export function savingOf({ amt, month }: Plan, shortest: Plan): number {
  if (amt === shortest.amt) return 0;
  return Math.max(0, Math.trunc((shortest.amt * month) / shortest.month) - amt);
}

/** What somebody can do who does not want to renew a plan now. */
export type WayOut = 'later' | 'other vehicle' | 'back' | undefined;

export function wayOutOf(hasEnded: boolean, isOwn: boolean, isOnlyVehicle: boolean): WayOut {
  if (!hasEnded) return 'later';
  if (!isOwn) return 'back';
  return isOnlyVehicle ? undefined : 'other vehicle';
}
