/** Always added to the greetings of the server; the first name stands between the two pieces. */
export const FIXED_GREETINGS = [
  {
    message: { en: ['Welcome', '! 🙏🏻'] },
    keys: ['fn'],
    date: [],
    hours: [],
    priority: 1,
    typ: [],
    ftyp: [],
    hwtyp: [],
  },
] as const;

/** The features that carry a "new" badge until they are first opened, which their entries tell. */
export const EXPLORE_FEATURES = [
  'recordViaPhone',
  'safeParking',
  'voiceMonitor',
  'fuelLogs',
  'geoFence',
  'speedAlert',
  'documentsFolder',
] as const;

/** The lines that tell what is new. */
export const newFeatures = [
  'Enhanced vehicle tracking & location sharing – your journey, elevated!',
  'Effortlessly swap between multiple vehicles with Tarvo - now at your fingertips!',
  'Navigate seamlessly with our brand new Profile Tab!',
  "Say hello to 'My Garage' - effortlessly manage all your vehicles!",
  'Enhanced daily rides - experience your everyday adventures like never before!',
] as const;

/** The slides that show what is new; this release has none. */
export const FEATURE_HIGHLIGHT: readonly {
  primaryText: string;
  secondaryText: string;
  image: string;
}[] = [];
