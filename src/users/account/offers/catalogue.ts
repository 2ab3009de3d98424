import { EVENT_TYPES, type ServerRecord } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { flag, isRecord, list, record, text } from '../../../base/shapes';
import { base64File } from '../../../platform';
import { Realm } from '../../../store';
import type { Answer } from '../answers';
import { currentSettings } from '../user/user';
import {
  type FeatureVideo,
  fetchCatalogue,
  fetchFeatureVideos,
  fetchTestimonials,
  type ProductCatalogue,
} from './api';

type Video = FeatureVideo & { image?: string };
interface Videos {
  features?: Video[];
  /** The one that introduces the service. */
  main?: Video | null;
}

const VIDEOS = 'DEMO_FEATURE_VIDEOS';
const PRODUCTS = 'DEMO_FEATURE_COMPARISON';
const REVIEWS = 'DEMO_REVIEWS';

/** What people without a tracker are shown of the trackers, as it was last fetched. */
export const cached = {
  videos: () => Realm.getValueFromKeyValue<Videos>(VIDEOS) ?? {},
  products: () => Realm.getValueFromKeyValue<ProductCatalogue>(PRODUCTS) ?? {},
  reviews: () => Realm.getValueFromKeyValue<ServerRecord[]>(REVIEWS) ?? [],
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
  Realm.setKeyValue(VIDEOS, { features, main });
}

const keep = (key: string, answer: Answer, isFit: (data: unknown) => boolean) => {
  if (answer.ok && isFit(answer.data)) Realm.setKeyValue(key, answer.data);
};

/** Refreshes all three; what cannot be fetched stays as it was. */
export async function fetchDemoResources(): Promise<void> {
  await fetchVideos();
  keep(PRODUCTS, await fetchCatalogue(currentSettings()?.alang), isRecord);
  keep(REVIEWS, await fetchTestimonials(true), Array.isArray);
  EE.emitEvent(EVENT_TYPES.DEMO_RESOURCES_FETCHED);
}
