import { list, record, text } from '../../../base/shapes';

export interface Offer {
  /** The picture's file, which also tells the offer from others. */
  img: string;
  typ: number | string;
  path?: string;
  props?: Record<string, unknown> | string;
  nm?: string;
  color?: string;
}
export interface Offers {
  /** Where the pictures are. */
  url?: string;
  banners: readonly Offer[];
}

export const areOffers = record({ banners: list(record({ img: text })) }, { url: text });

/** The offers with the first new one at the front, if there is one that was not known before. */
export function withNewsFirst(
  offers: readonly Offer[],
  known: readonly Offer[],
): { offers: readonly Offer[]; hasNews: boolean } {
  const seen = new Set(known.map(({ img }) => img));
  const news = offers.find(({ img }) => !seen.has(img));
  if (!news) return { offers, hasNews: false };
  return { offers: [news, ...offers.filter((offer) => offer !== news)], hasNews: true };
}

const GAP = 32;

/** Several banners let the next one be seen at the edge. */
export const getBannerWidth = (windowWidth: number, single = false): number =>
  single ? windowWidth - GAP : Math.round(windowWidth - 2 * GAP);

/** The strip turns among its last ones and then goes back to the second. */
export const nextBanner = (index: number, count: number): number =>
  index === count - 3 ? 1 : index + 1;
