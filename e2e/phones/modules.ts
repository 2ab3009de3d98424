import { randomFillSync } from 'node:crypto';
import type { Disk, Notice } from './disk';

type Members = Record<string, unknown>;
/** A module without members is missing on this phone. */
export type Modules = Record<string, Members | undefined>;
export type Platform = 'android' | 'ios';

const POINTS = { width: 390, height: 844, scale: 3, fontScale: 1 };
const PIXELS = { ...POINTS, width: 1170, height: 2532, densityDpi: 480 };
const WINDOW = {
  windowPhysicalPixels: PIXELS,
  screenPhysicalPixels: PIXELS,
  window: POINTS,
  screen: POINTS,
};
const SYSTEM = {
  android: { Version: 34, Release: '14', Model: 'Phone', Brand: 'Any', Manufacturer: 'Any' },
  ios: { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' },
};
/** What comes out when a drawing is made a picture. */
export const DRAWN = 'ZHJhd24=';
const GRANTED = { granted: true, status: 'granted', canAskAgain: true, expires: 'never' };

/** A module that says how it is made, as some of the toolkit's want to know before they begin. */
const constants = (values: object) => ({ getConstants: () => values });

/** Every movement is over at once. Android and iPhones each have a name of their own for what moves. */
const movement = {
  queueAndExecuteBatchedOperations: undefined,
  startAnimatingNode: (_id: number, _node: number, _how: object, done?: (end: object) => void) =>
    setTimeout(() => done?.({ finished: true })),
};

/** What the application hears from its phone. All that isn't named here answers nothing. */
export const system = (platform: Platform, disk: Disk, isOpened: boolean): Modules => ({
  PlatformConstants: constants({
    reactNativeVersion: { major: 0, minor: 85, patch: 3 },
    isTesting: false,
    ...SYSTEM[platform],
  }),
  DeviceInfo: constants({ Dimensions: WINDOW }),
  I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
  SourceCode: constants({ scriptURL: 'file:///bundle.js' }),
  StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
  AppState: constants({ initialAppState: isOpened ? 'active' : 'background' }),
  Appearance: { getColorScheme: () => 'dark' },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeAnimatedModule: movement,
  NativeAnimatedTurboModule: movement,
  ImageLoader: {
    getSize: async () => (platform === 'ios' ? [100, 100] : { width: 100, height: 100 }),
  },
  RNSVGSvgViewModule: {
    toDataURL: (_view: number, _how: object, tell: (data: string) => void) => tell(DRAWN),
  },
  PermissionsAndroid: {
    checkPermission: async () => true,
    requestPermission: async () => 'granted',
    requestMultiplePermissions: async (all: readonly string[]) =>
      Object.fromEntries(all.map((one) => [one, 'granted'])),
  },
  LinkingManager: { getInitialURL: async () => null },
  IntentAndroid: { getInitialURL: async () => null },

  ExponentConstants: { manifest: '{}', executionEnvironment: 'bare' },
  ExpoApplication: { applicationId: 'example.tarvo.app', nativeBuildVersion: '371' },
  ExpoDevice: { manufacturer: 'Any', brand: 'Any', modelName: 'Phone', osName: platform },
  ExpoCrypto: { getRandomValues: (values: Uint8Array) => void randomFillSync(values) },
  ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true }) },
  ExpoSecureStore: {
    getValueWithKeySync: (key: string) => disk.secrets.get(key) ?? null,
    setValueWithKeySync: (value: string, key: string) => void disk.secrets.set(key, value),
  },
  ExpoSQLite: disk.database,
  ExpoLocation: {
    hasServicesEnabledAsync: async () => true,
    getForegroundPermissionsAsync: async () => ({
      ...GRANTED,
      ...(platform === 'ios' && { ios: { accuracy: disk.isImprecise ? 'reduced' : 'full' } }),
    }),
    hasStartedLocationUpdatesAsync: async (task: string) => disk.tracker === task,
    async startLocationUpdatesAsync(task: string) {
      disk.tracker = task;
    },
    async stopLocationUpdatesAsync() {
      disk.tracker = undefined;
    },
  },
  FileSystem: {
    cacheDirectory: 'file:///cache/',
    FileSystemFile: File,
    FileSystemDirectory: File,
  },
  ExpoSharing: {
    async shareAsync(address: string) {
      disk.handedOn = address;
    },
  },
  ActionSheetManager: {
    showShareActionSheetWithOptions({ url }: { url: string }, _fail: unknown, done: () => void) {
      disk.handedOn = url;
      done();
    },
  },
  ExpoTaskManager: { EVENT_NAME: 'TaskManager.executeTask' },
  ExpoNotificationScheduler: {
    async scheduleNotificationAsync(...[identifier, content, trigger]: [string, object, unknown]) {
      disk.notices.set(identifier, { identifier, content, trigger } satisfies Notice);
      return identifier;
    },
  },
  ExpoNotificationPresenter: {
    dismissNotificationAsync: async (id: string) => void disk.notices.delete(id),
  },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => disk.pressed,
    clearLastNotificationResponse() {
      disk.pressed = null;
    },
  },
});

/** Nobody reads what is in them. */
class File {
  readonly exists = false;
  constructor(readonly uri: string) {}
  validatePath() {}
  create() {}
  write() {}
}

/** Those that only some phones have, or only a build for developers. */
const ABSENT =
  /^(NativeBL|EB|Firebase|RV|EventBus|Bluetooth|E[Xx]\w*(Updates|Go|DevMenu|DevLauncher)|Dev(Settings|LoadingView|Menu)|LogBox|NativeUnimoduleProxy|Native\w*(Performance|Observer)\w*)$/;

/** Modules by name, as scripts look for them: each is made when it is first asked for. */
export function finder(known: Modules, make: (name: string) => object = () => ({})): Members {
  const found = new Map<string, object>();
  return new Proxy<Members>(
    {},
    {
      get(_, name) {
        if (typeof name === 'symbol' || ABSENT.test(name)) return undefined;
        if (name in known && !known[name]) return undefined;
        const module = found.get(name) ?? answering(Object.assign(make(name), known[name]));
        found.set(name, module);
        return module;
      },
    },
  );
}

/** Answers what isn't in a module: classes are empty, permissions given, and all else is nothing. */
const answering = (module: object) =>
  new Proxy(module, {
    get(target, name, self) {
      if (typeof name === 'symbol' || name in target) return Reflect.get(target, name, self);
      if (/^(then|toJSON|__.*)$/.test(name)) return undefined;
      if (/^[A-Z]/.test(name)) return class {};
      if (name === 'getConstants') return () => ({});
      if (/Permissions?Async$/.test(name)) return async () => GRANTED;
      return name.endsWith('Async') ? async () => null : () => undefined;
    },
  });
