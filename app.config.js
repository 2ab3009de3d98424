import { withMainActivity } from 'expo/config-plugins';

/**
 * What the phone projects are generated from. Variables change it, as they change
 * `src/base/settings.ts`, which names the others.
 */
const {
  EXPO_PUBLIC_ANDROID_MAP_KEY: androidGoogleMapsApiKey,
  EXPO_PUBLIC_IOS_MAP_KEY: iosGoogleMapsApiKey,
  EXPO_PUBLIC_BUILD_KIND: buildKind,
  /** The file of the push messages' project; a path that leads nowhere would stop the build. */
  GOOGLE_SERVICES_FILE: googleServicesFile,
} = process.env;

const domain = process.env.EXPO_PUBLIC_DOMAIN || 'tarvo.example';
const sharesHost = `share.${buildKind === 'staging' ? 'staging.' : ''}${domain}`;

const DARK = '#0a0808';
/** White on transparent ground, as Android wants it beside the time. */
const NOTICE_ICON = './assets/notice.png';

const IN_FRONT_OF_SCRIPTS = `// What a page was opened with is done when the phone only brings that page back.
    val isBack = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isBack) intent = android.content.Intent(this, javaClass)
    super.onCreate(null)
  }

  /** The scripts ask for a link later than it comes, when the phone had ended them. */
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)`;

/** React Native itself keeps the first link that has opened a page, and loses one that comes before the scripts. */
const withLatestLink = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    // The project may have been there before.
    if (contents.includes(IN_FRONT_OF_SCRIPTS)) return project;
    if (!contents.includes('super.onCreate(null)')) throw new Error('The page begins otherwise');
    project.modResults.contents = contents.replace('super.onCreate(null)', IN_FRONT_OF_SCRIPTS);
    return project;
  });

export default {
  name: 'Tarvo',
  slug: 'tarvo',
  scheme: 'tarvo',
  version: '18.3.1',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'ios', 'web'],
  icon: './assets/icon.png',
  locales: {
    hi: './assets/permissions/hi.json',
    mr: './assets/permissions/mr.json',
    ta: './assets/permissions/ta.json',
    kn: './assets/permissions/kn.json',
  },
  android: {
    package: 'example.tarvo.app',
    versionCode: 371,
    adaptiveIcon: {
      foregroundImage: './assets/mark.png',
      monochromeImage: './assets/mark.png',
      backgroundColor: DARK,
    },
    ...(googleServicesFile && { googleServicesFile }),
    permissions: [
      'android.permission.BLUETOOTH',
      'android.permission.BLUETOOTH_ADMIN',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.POST_NOTIFICATIONS',
      // Positions that come with the screen off are handed over as jobs that outlive a restart.
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
    ],
    blockedPermissions: ['android.permission.WRITE_CONTACTS'],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: ['/tlshared', '/shared'].map((pathPrefix) => ({
          scheme: 'https',
          host: sharesHost,
          pathPrefix,
        })),
      },
    ],
  },
  ios: {
    bundleIdentifier: 'example.tarvo.app',
    buildNumber: '371',
    associatedDomains: [`applinks:${sharesHost}`],
    infoPlist: {
      // The applications that the payment gateway may hand a payment to.
      LSApplicationQueriesSchemes: ['tez', 'phonepe', 'paytmmp'],
      NSCameraUsageDescription:
        'Tarvo uses the camera to take photos of you, your vehicles and your documents, and to scan codes.',
      NSMicrophoneUsageDescription:
        'Tarvo uses the microphone to record the messages that you send.',
      NSContactsUsageDescription:
        'Tarvo uses your contacts when you choose your emergency contacts.',
      NSPhotoLibraryUsageDescription:
        'Tarvo uses your photos when you choose a picture of you, your vehicles or your documents.',
      NSLocationWhenInUseUsageDescription:
        'Tarvo uses your location to show on the map where you are and how far your vehicle is.',
      NSLocationAlwaysAndWhenInUseUsageDescription:
        'Tarvo uses your location, also when the app is closed, to record your rides and to share your live location when you want that.',
      NSBluetoothAlwaysUsageDescription:
        'Tarvo uses Bluetooth to connect to the tracker on your vehicle.',
    },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    withLatestLink,
    ['expo-splash-screen', { image: './assets/mark.png', imageWidth: 288, backgroundColor: DARK }],
    'expo-system-ui',
    'expo-sqlite',
    'expo-font',
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        motionUsagePermission: false,
        isIosBackgroundLocationEnabled: true,
        isAndroidBackgroundLocationEnabled: true,
        androidForegroundServiceIcon: NOTICE_ICON,
      },
    ],
    ['expo-notifications', { icon: NOTICE_ICON, defaultChannel: 'TARVO_NOTIF_NEW_2' }],
    ['react-native-maps', { androidGoogleMapsApiKey, iosGoogleMapsApiKey }],
    'expo-camera',
    ['react-native-ble-manager', { neverForLocation: true }],
    ['expo-audio', { enableBackgroundPlayback: false }],
    'expo-image-picker',
    'expo-contacts',
  ],
};
