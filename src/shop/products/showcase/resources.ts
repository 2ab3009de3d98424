/*
 * Checks the stored videos and reviews against shapes before the screens use them. The same shapes
 * yield the types, so a check and its type change together.
 */
import { list, number, record, type TypeOf, text } from '../../../base/shapes';
import { Users } from '../../../users';

const video = record(
  { videoId: text },
  { idx: number, image: text, thumbnailUrl: text, title: text },
);
const isVideoRecord = record(
  {},
  {
    main: record({}, { idx: number, videoId: text, image: text, customerCount: number }),
    features: list(video),
  },
);
const areReviews = list(
  record(
    {},
    {
      name: text,
      img: text,
      userAge: number,
      ratingPlatform: number,
      rating: number,
      comment: text,
    },
  ),
);

export type Videos = TypeOf<typeof isVideoRecord>;
export type FeatureVideo = TypeOf<typeof video>;
export type Review = TypeOf<typeof areReviews>[number];

/**
 * What does not fit the shape is read as no videos at all.
 */
export function readVideos() {
  const known: unknown = Users.instance.demoVideosRcrs;
  const { main = {}, features = [] }: Videos = isVideoRecord(known) ? known : {};
  // filter makes a new array, so sort leaves the stored one in its order. A missing idx counts as
  // 0: 2, none, 1 becomes none, 1, 2.
  return {
    main,
    features: features
      .filter(({ mainDemoContent }) => mainDemoContent !== true)
      .sort((a, b) => (a.idx ?? 0) - (b.idx ?? 0)),
  };
}

/**
 * Gives an empty list, not undefined, so Reviews can ask for its length.
 */
export function readReviews(): readonly Review[] {
  const known: unknown = Users.instance.demoReviewsRcrs;
  return areReviews(known) ? known : [];
}
