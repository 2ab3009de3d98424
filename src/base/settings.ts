/**
 * What the makers of a build choose: where the servers are, and the addresses, domains and public
 * keys that belong to the service. A build sets `EXPO_PUBLIC_...` variables to change them.
 */
export type BuildKind = 'release' | 'staging' | 'debug';

const domain = process.env.EXPO_PUBLIC_DOMAIN || 'tarvo.example';

/** One address for resources, uploads and images, where a build runs against servers of its own. */
const filesHost = process.env.EXPO_PUBLIC_FILES_HOST;
const files = filesHost
  ? { resHost: filesHost, uploadHost: filesHost, imageHost: filesHost }
  : undefined;

const hostsBelow = (base: string) => ({
  glHost: `api.${base}`,
  qemHost: `crm.${base}`,
  wsHost: `api.${base}`,
  resHost: `static.${base}`,
  uploadHost: `upload.${base}`,
  imageHost: `images.${base}`,
  sellerHost: `seller.${base}`,
  communityHost: `share.${base}`,
  appEPHost: `endpoint.${base}`,
  siteUrl: `www.${base}`,
  ...files,
});

export const settings = {
  buildKind: (process.env.EXPO_PUBLIC_BUILD_KIND || 'release') as BuildKind,
  releaseHosts: hostsBelow(domain),
  stagingHosts: hostsBelow(`staging.${domain}`),
  /** Where a phone itself asks and tells, on the main server unless another one is named. */
  ownRequests: {
    /** The recorded track of a vehicle. */
    track: process.env.EXPO_PUBLIC_TRACK_ADDRESS || '/gl/users/timeline/track',
    /** What the user was told about a vehicle. */
    notifications:
      process.env.EXPO_PUBLIC_NOTIFICATIONS_ADDRESS || '/gl/users/timeline/notifications',
    /** Takes a ride that the phone has recorded, with its track. */
    ride: process.env.EXPO_PUBLIC_RIDE_ADDRESS || '/gl/users/timeline/phoneride',
    /** The street and quarter of a place. */
    street: process.env.EXPO_PUBLIC_STREET_ADDRESS || '/gl/users/timeline/address',
    /** Where something is that a text names. */
    place: process.env.EXPO_PUBLIC_PLACE_ADDRESS || '/gl/users/timeline/place',
    /** Where the phone is, while its user shares that. */
    position: process.env.EXPO_PUBLIC_POSITION_ADDRESS || '/gl/users/timeline/phoneposition',
  },
  /** Where the servers of a debug build run, without a port. */
  developmentAddress: process.env.EXPO_PUBLIC_DEVELOPMENT_ADDRESS || 'localhost',
  /** Verifies script updates: an Ed25519 key in hexadecimal digits; without one none is accepted. */
  scriptKey: process.env.EXPO_PUBLIC_SCRIPT_KEY || '',
  /** The online stores that sell trackers, and the trackers' pages there. */
  amazon: {
    address: process.env.EXPO_PUBLIC_AMAZON_URL || 'https://amazon.example',
    path: process.env.EXPO_PUBLIC_AMAZON_PATH || '/tarvo',
  },
  flipkart: {
    address: process.env.EXPO_PUBLIC_FLIPKART_URL || 'https://flipkart.example',
    path: process.env.EXPO_PUBLIC_FLIPKART_PATH || '/tarvo',
  },
  /** Where users reach us unless the server names other numbers and addresses. */
  support: {
    helplineNumber: process.env.EXPO_PUBLIC_HELPLINE || '+915555500100',
    whatsappNumber: process.env.EXPO_PUBLIC_WHATSAPP || '+915555500101',
    dealerNumber: process.env.EXPO_PUBLIC_DEALER_HELPLINE || '+915555500102',
    emailId: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'help@tarvo.example',
    salesEmail: process.env.EXPO_PUBLIC_SALES_EMAIL || 'sales@tarvo.example',
  },
  /** Called by people who look at trackers before they have one. */
  demoContact: process.env.EXPO_PUBLIC_DEMO_CONTACT || '+915555500103',
  /** Who helps with trackers that have a SIM card of their own. */
  nimboSupport: process.env.EXPO_PUBLIC_NIMBO_SUPPORT || '+915555500104',
  /** Opens a chat with the number that follows. */
  whatsappChat: process.env.EXPO_PUBLIC_WHATSAPP_CHAT || 'https://wa.me/',
  /** The browser that signs up for notifications, in Android's store. */
  chromeInStore:
    process.env.EXPO_PUBLIC_CHROME_IN_STORE ||
    'https://play.google.com/store/apps/details?id=com.android.chrome&hl=en',
  /** Where each store takes reviews of the application. */
  reviewPages: {
    android:
      process.env.EXPO_PUBLIC_PLAY_STORE_PAGE ||
      'https://play.google.com/store/apps/details?id=example.tarvo.app',
    ios:
      process.env.EXPO_PUBLIC_APP_STORE_PAGE ||
      'https://apps.apple.com/app/id0?action=write-review',
  },
  /** Where places are searched on a map. */
  mapSearch: process.env.EXPO_PUBLIC_MAP_SEARCH || 'https://www.google.com/maps/search/',
  /** The host of our videos: their pictures, the pages to watch them on, and its player's script. */
  videoPictures: process.env.EXPO_PUBLIC_VIDEO_PICTURES || 'https://img.youtube.com/vi/',
  videoPages: process.env.EXPO_PUBLIC_VIDEO_PAGES || 'https://www.youtube.com/watch?v=',
  videoScript: process.env.EXPO_PUBLIC_VIDEO_SCRIPT || 'https://www.youtube.com/iframe_api',
  /** A page of the service's site that plays the videos in place of their host. */
  videoPlayer: process.env.EXPO_PUBLIC_VIDEO_PLAYER,
  /** The script with which the payment gateway shows its page in a browser. */
  paymentScript:
    process.env.EXPO_PUBLIC_PAYMENT_SCRIPT || 'https://checkout.razorpay.com/v1/checkout.js',
  /** The video of the whole installation; without one, that of the tracker in question. */
  installationVideo: process.env.EXPO_PUBLIC_INSTALLATION_VIDEO,
  /**
   * The keys of Google's map for phones, which the phone projects are generated with. Without one an
   * Android phone has no map; an iPhone shows its own.
   */
  mapKeys: {
    android: process.env.EXPO_PUBLIC_ANDROID_MAP_KEY,
    ios: process.env.EXPO_PUBLIC_IOS_MAP_KEY,
  },
  /** The browser map's streets and aerial pictures, as TileJSON; without them the public ones are shown. */
  mapStreets: process.env.EXPO_PUBLIC_MAP_STREETS,
  mapPictures: process.env.EXPO_PUBLIC_MAP_PICTURES,
  /** Verified addresses below these domains belong to staff. */
  staffDomains: [domain],
};
