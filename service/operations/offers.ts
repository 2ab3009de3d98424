/*
 * Serves what the application shows to sell or explain things: banners, popups, warranty offers,
 * plans, videos, product pictures and testimonials. Nearly everything comes from fixed data
 * modules; the account decides only about popups, warranty offers and the introduction. The data
 * names pictures by file, so the answers join those names to a base address that picturesFor works
 * out from the request. No handler here writes to an account.
 */
import type { Account } from '../accounts';
import { BANNERS } from '../data/banners';
import { CATALOGUE } from '../data/catalogue';
import { DATA_PLANS } from '../data/dataPlans';
import { WARRANTY_PLANS } from '../data/notices';
import { POPUPS } from '../data/popups';
import { FEATURE_VIDEOS, PRODUCT_PICTURES, REVIEWS, TESTIMONIALS } from '../data/showcase';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { digits, integer, optional, record, text } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { picturesFor } from './tour';

const DAY = 86_400_000;
/** The plan for trackers that were fitted a short while ago. */
const [, JUST_FITTED] = WARRANTY_PLANS;
const OFFER_DAYS = 15;

/** The offers for an account's trackers, on each of the last days that they hold. */
const warrantyOffers = ({ household, hasOffers }: Account, imgPrefix: string, now: number) =>
  household.bikes.flatMap(({ dev }) => {
    // Counts whole days left, rounded down. A tracker fitted 3.5 days ago gives 15 - 3.5 = 11.5,
    // so 11; after 14.5 days it gives 0.5, so 0, and the offer is over.
    const remaining = Math.floor(OFFER_DAYS - (now - Number(dev?.dm)) / DAY);
    // A missing date makes remaining NaN, and NaN compares false with everything. The negated test
    // drops that case too, which remaining <= 0 would let through. An empty list makes flatMap
    // leave the vehicle out.
    if (!hasOffers || !dev || !(remaining > 0)) return [];
    const img = { Amber: 'warranty-amber.png', Ocean: 'warranty-ocean.png' };
    const offer = { ...JUST_FITTED?.offer, img, imgPrefix };
    return [{ did: dev.idx, OfferID: JUST_FITTED?.OfferID, offer, remaining }];
  });

/** They come by themselves, over whatever is open, so only one account gets any. */
const popupsFor = ({ hasOffers }: Account) => (hasOffers ? POPUPS : []);

/** What is new is tried out at home first. */
const isColleague = ({ household }: Account) =>
  household.userDetails[0].eml?.endsWith('@tarvo.example') === true;

/** Pictures are kept by their files, and sent with their addresses. */
const withAddresses = <Entry extends object>(
  entries: readonly Entry[],
  field: string,
  pictures: string,
): Entry[] =>
  entries.map((entry) => {
    // The cast lets a field be read by a name that is only known at run time.
    const file = (entry as Record<string, unknown>)[field];
    // An entry with a file is copied, so the shared data keeps its bare names and can be joined to
    // another address on the next request. An entry without one is passed on as it is, which
    // avoids an address ending in "undefined".
    return file ? { ...entry, [field]: `${pictures}/${file}` } : entry;
  });

export const offers: Feature = {
  actions: {
    // Somebody does not want to renew a data plan now.
    userNISubsRenewal: action({ data: record({ sid: integer }), receive() {} }),
  },
  operations: [
    operation({
      method: 'GET',
      path: '/gl/app/assets/getAppBanners',
      query: { popups: optional(text) },
      // Any non-empty popups value asks for popups in place of banners, and an account without
      // offers then gets an empty list. The address comes along separately because the entries are
      // sent as they are kept.
      answer: ({ world, account, request, query }) => ({
        banners: query.popups ? popupsFor(account) : BANNERS,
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
      // Other users get status 204 with no body, so the application must not expect JSON here.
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
        // The result is not used; the offers below cover the whole household, whichever vehicle
        // was named.
        if (query.vid) world.vehicleOf(account, query.vid);
        const pictures = picturesFor(world, request);
        return {
          warr_offers: warrantyOffers(account, pictures, world.now()),
          staticPlans: WARRANTY_PLANS,
          yesterday_count: 37,
          tarvo_sub_details: DATA_PLANS,
          offer_prefix: pictures,
        };
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/gl/tarvoBraskPlans/featureVideos',
      answer: ({ world, request }) =>
        withAddresses(FEATURE_VIDEOS, 'thumbnailUrl', picturesFor(world, request)),
    }),
    operation({
      method: 'GET',
      path: '/crm/gl/tarvoBraskPlans/tarvoBraskPlans',
      query: { alang: optional(digits) },
      answer({ world, request }) {
        const pictures = picturesFor(world, request);
        // The spread has to come first, so that the two lists with full addresses replace the bare
        // ones from the catalogue.
        return {
          ...CATALOGUE,
          features: withAddresses(CATALOGUE.features, 'img', pictures),
          variants: withAddresses(CATALOGUE.variants, 'img', pictures),
        };
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/gl/tarvoBraskPlans/getTarvoImages',
      answer: ({ world, request }) =>
        PRODUCT_PICTURES.map((file) => `${picturesFor(world, request)}/${file}`),
    }),
    openOperation({
      method: 'GET',
      path: '/gl/tarvo/testimonials/getAppTestimonials',
      query: { demo: optional(text) },
      answer({ world, query, request }) {
        const pictures = picturesFor(world, request);
        if (query.demo) return withAddresses(REVIEWS, 'img', pictures);
        const people = withAddresses(TESTIMONIALS, 'img', pictures);
        // Each pass fills one field and hands its list to the next, so a testimonial ends up with
        // up to three full addresses. Those without a bike picture or a video thumbnail go through
        // unchanged.
        return withAddresses(withAddresses(people, 'bike_img', pictures), 'vid_thumb', pictures);
      },
    }),
  ],
};
