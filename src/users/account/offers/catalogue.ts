import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { flag, isRecord, list, record, text } from '../../../base/shapes';
import type { Answer } from '../../../net';
import { base64File } from '../../../platform';
import { Realm, type StoreKey } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { currentSettings } from '../../../store/selected';
import {
  type FeatureVideo,
  fetchCatalogue,
  fetchFeatureVideos,
  fetchTestimonials,
  type ProductCatalogue,
} from './api';

type Video = FeatureVideo & { image?: string };
export interface FeatureVideos {
  features?: Video[];
  /** The one that introduces the service. */
  main?: Video | null;
}

const { DEMO_FEATURE_VIDEOS, DEMO_FEATURE_COMPARISON, DEMO_REVIEWS } = REALM_KEY_VALUE_KEYS;

/** What people without a tracker are shown of the trackers, as it was last fetched. */
export const cached = {
  videos: () => Realm.getValueFromKeyValue(DEMO_FEATURE_VIDEOS) ?? {},
  products: () => Realm.getValueFromKeyValue(DEMO_FEATURE_COMPARISON) ?? {},
  reviews: () => Realm.getValueFromKeyValue(DEMO_REVIEWS) ?? [],
};

/** The picture is kept with its video; a video whose picture cannot be had goes without. */
async function withPicture(video: FeatureVideo): Promise<Video> {
  if (!video.thumbnailUrl) return video;
  try {
    return { ...video, image: await base64File(video.thumbnailUrl) };
  } catch (error) {
    CL.logException('Picture of a feature video', error);
    return video;
  }
}

const areVideos = list(record({}, { thumbnailUrl: text, mainDemoContent: flag }));

async function fetchVideos(): Promise<void> {
  const answer = await fetchFeatureVideos();
  if (!answer.ok || !areVideos(answer.data)) return;
  const videos = await Promise.all(answer.data.map(withPicture));
  const main = videos.findLast(({ mainDemoContent }) => mainDemoContent === true) ?? null;
  const features = videos.filter(({ mainDemoContent }) => mainDemoContent !== true);
  Realm.setKeyValue(DEMO_FEATURE_VIDEOS, { features, main });
}

const keep = <Data>(
  key: StoreKey<Data>,
  answer: Answer<Data>,
  isFit: (data: unknown) => boolean,
) => {
  if (answer.ok && isFit(answer.data)) Realm.setKeyValue(key, answer.data);
};

async function fetchTrackers(): Promise<Answer<ProductCatalogue>> {
  const answer = await fetchCatalogue(currentSettings()?.alang);
  keep(DEMO_FEATURE_COMPARISON, answer, isRecord);
  return answer;
}

/** Fetches the trackers on sale alone, for somebody who waits for them. */
export async function fetchProducts(): Promise<Answer<ProductCatalogue>> {
  const answer = await fetchTrackers();
  if (answer.ok) EE.emitEvent(EVENT_TYPES.DEMO_RESOURCES_FETCHED);
  return answer;
}

/** Refreshes all three; what cannot be fetched stays as it was. */
export async function fetchDemoResources(): Promise<void> {
  await fetchVideos();
  await fetchTrackers();
  keep(DEMO_REVIEWS, await fetchTestimonials(true), Array.isArray);
  EE.emitEvent(EVENT_TYPES.DEMO_RESOURCES_FETCHED);
}
