/** What people are shown before they have a tracker. Pictures are named by their files. */

/** The first introduces the service, each of the others one feature. */
export const FEATURE_VIDEOS = [
  {
    idx: 1,
    videoId: 'tarvoWelcome',
    title: 'Tarvo in one minute',
    thumbnailUrl: 'introduction.png',
    mainDemoContent: true,
    customerCount: 61_000,
  },
  {
    idx: 4,
    videoId: 'tarvoHelpCal',
    title: 'Help when you need it',
    thumbnailUrl: 'video-help.png',
  },
  {
    idx: 2,
    videoId: 'tarvoLiveMap',
    title: 'Your vehicle on the map',
    thumbnailUrl: 'video-live.png',
  },
  {
    idx: 3,
    videoId: 'tarvoLockOff',
    title: 'Safe where it stands',
    thumbnailUrl: 'video-lock.png',
  },
];

export const PRODUCT_PICTURES = ['tracker-brask.png', 'mounting-1.png', 'mounting-2.png'];

const [PLAY_STORE, APP_STORE] = [1, 2];

export const REVIEWS = [
  {
    name: 'Harsh',
    img: 'person-harsh.png',
    userAge: 34,
    rating: 5,
    ratingPlatform: PLAY_STORE,
    comment: 'I know where my motorcycle is, at any hour.',
  },
  {
    name: 'Lata',
    img: 'person-lata.png',
    userAge: 41,
    rating: 4,
    ratingPlatform: APP_STORE,
    comment: 'My daughter shares her ride home with me.',
  },
];

/** Some speak in a video. */
export const TESTIMONIALS = [
  {
    name: 'Harsh',
    img: 'person-harsh.png',
    bike: 'Sawai 350',
    bike_img: 'owned-motorcycle.png',
    comment:
      'Somebody sat on it at two in the morning. My phone rang before they found the key hole.',
  },
  {
    name: 'Lata',
    img: 'person-lata.png',
    bike: 'Banas 125',
    bike_img: 'owned-motorcycle.png',
    ytvid: 'tarvoLataSay',
    vid_thumb: 'tour-alerts-ocean.png',
  },
];

/** The videos of this page that the demonstration's player has to know. */
export const SHOWCASE_VIDEOS = [
  ...FEATURE_VIDEOS.map(({ videoId, title }) => ({ ytvid: videoId, title })),
  { ytvid: 'tarvoLataSay', title: 'Lata and her motorcycle' },
];
