import type { ServerRecord } from '../../../base/bus';
import { list, text } from '../../../base/shapes';
import { type Answer, ask, request } from '../../../net';
import { getGenericParams } from '../../../net/http/genericParams';
import { getLabel } from '../../../store';
import type { StaticPlan } from './rules';

/** A banner, as its popup or the home screen draws it. */
export type Banner = ServerRecord & { nm: string; frequency?: number };
interface Banners {
  banners: Banner[];
  /** Where the pictures are. */
  url: string;
}

const ASSETS = '/gl/app/assets';

export const fetchBanners = (areForPopups = false) =>
  ask<Banners>({
    path: `${ASSETS}/getAppBanners`,
    query: { popups: areForPopups || undefined, ...getGenericParams() },
    context: 'home banners',
  });
export const fetchFixedBanner = () =>
  ask<Banners>({
    path: `${ASSETS}/getFixedBanner`,
    query: getGenericParams(),
    context: 'fixed home banner',
  });

const NOTHING_NEW = 204;

/** The address of the animation that introduces new features, or null when there is none. */
export async function fetchIntroAnimation(): Promise<Answer<string | null>> {
  const outcome = await request<{ gifUrl?: string } | undefined>({
    path: `${ASSETS}/getIntroGif`,
    road: 'plain',
    context: 'introduction of features',
  });
  if (outcome.status === NOTHING_NEW) return { ok: true, data: null };
  const address = outcome.ok && outcome.data?.gifUrl;
  return address ? { ok: true, data: address } : { ok: false, text: getLabel('SOMETHING_WRONG') };
}

/** An offer for the warranty of one tracker; the popup knows the other fields. */
export type WarrantyOffer = ServerRecord & {
  did: number;
  OfferID: number;
  /** Days that are left to take it. */
  remaining?: number;
  /** The days left on which to show it; without a list each day will do. */
  frequency?: number[];
};
export type PlanDetails = ServerRecord & {
  warr_offers?: WarrantyOffer[];
  staticPlans?: StaticPlan[];
};
/** `isAwaited`: the user waits for it. */
export const fetchPlanDetails = (vid?: number | null, isAwaited = true) =>
  ask<PlanDetails>({
    role: 'qemHost',
    path: '/crm/users/users/getUserDetails',
    query: { vid },
    road: 'plain',
    loader: isAwaited,
    context: 'plans of a vehicle',
  });

const CATALOGUE = '/crm/gl/tarvoBraskPlans';

export type FeatureVideo = ServerRecord & { thumbnailUrl?: string; mainDemoContent?: boolean };
export const fetchFeatureVideos = () =>
  ask<FeatureVideo[]>({
    role: 'qemHost',
    path: `${CATALOGUE}/featureVideos`,
    context: 'feature videos',
  });

/** The trackers on sale, with their plans. */
export type ProductCatalogue = ServerRecord & { discount?: number };
export const fetchCatalogue = (alang: number | undefined) =>
  ask<ProductCatalogue>({
    role: 'qemHost',
    path: `${CATALOGUE}/tarvoBraskPlans`,
    query: { alang },
    context: 'product catalogue',
  });

export const fetchProductPictures = () =>
  ask<string[]>({
    role: 'qemHost',
    path: `${CATALOGUE}/getTarvoImages`,
    shape: list(text),
    context: 'product pictures',
  });

/** What users say: shown to people who have no tracker yet, or beside the products. */
export const fetchTestimonials = (isDemo = false) =>
  ask<ServerRecord[]>({
    path: '/gl/tarvo/testimonials/getAppTestimonials',
    query: { demo: isDemo || undefined },
    road: 'plain',
    context: 'testimonials',
  });
