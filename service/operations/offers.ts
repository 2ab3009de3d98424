import type { Account } from '../accounts';
import { BANNERS } from '../data/banners';
import { CATALOGUE, REVIEWS } from '../data/catalogue';
import { WARRANTY_PLANS } from '../data/notices';
import type { Feature } from '../kit/feature';
import { digits, optional, text } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { picturesFor } from './tour';

const DAY = 86_400_000;
/** The plan for trackers that were fitted a short while ago. */
const [, JUST_FITTED] = WARRANTY_PLANS;
const OFFER_DAYS = 15;

/** The offers for an account's trackers, on each of the last days that they hold. */
const warrantyOffers = ({ household }: Account, now: number) =>
  household.bikes.flatMap(({ dev }) => {
    const remaining = Math.floor(OFFER_DAYS - (now - Number(dev?.dm)) / DAY);
    if (!dev || !(remaining > 0)) return [];
    return [{ did: dev.idx, OfferID: JUST_FITTED?.OfferID, offer: JUST_FITTED?.offer, remaining }];
  });

/** What is new is tried out at home first. */
const isColleague = ({ household }: Account) =>
  household.userDetails[0].eml?.endsWith('@tarvo.example') === true;

export const offers: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/app/assets/getAppBanners',
      query: { popups: optional(text) },
      // Nothing is important enough to come as a popup.
      answer: ({ world, request, query }) => ({
        banners: query.popups ? [] : BANNERS,
        url: picturesFor(world, request),
      }),
    }),
    operation({
      method: 'GET',
      path: '/gl/app/assets/getFixedBanner',
      answer: ({ world, request }) => ({ banners: [], url: picturesFor(world, request) }),
    }),
    operation({
      method: 'GET',
      path: '/gl/app/assets/getIntroGif',
      answer: ({ world, account, request, reply }) =>
        isColleague(account)
          ? { gifUrl: `${picturesFor(world, request)}/introduction.png` }
          : reply.code(204).send(),
    }),
    operation({
      method: 'GET',
      path: '/crm/users/users/getUserDetails',
      query: { vid: optional(digits) },
      answer({ world, account, query, request }) {
        if (query.vid) world.vehicleOf(account, query.vid);
        return {
          warr_offers: warrantyOffers(account, world.now()),
          staticPlans: WARRANTY_PLANS,
          yesterday_count: 37,
          tarvo_sub_details: [],
          offer_prefix: picturesFor(world, request),
        };
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/gl/tarvoBraskPlans/featureVideos',
      answer: () => [],
    }),
    operation({
      method: 'GET',
      path: '/crm/gl/tarvoBraskPlans/tarvoBraskPlans',
      query: { alang: optional(digits) },
      answer: () => CATALOGUE,
    }),
    operation({
      method: 'GET',
      path: '/crm/gl/tarvoBraskPlans/getTarvoImages',
      answer: () => [],
    }),
    openOperation({
      method: 'GET',
      path: '/gl/tarvo/testimonials/getAppTestimonials',
      query: { demo: optional(text) },
      answer: ({ query }) => (query.demo ? REVIEWS : []),
    }),
  ],
};
