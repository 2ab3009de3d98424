import type { LocationObject } from 'expo-location';
import type { Database } from 'sql.js';
import { beforeEach, expect, it, vi } from 'vitest';
import type { RecordedRide } from './rideStore/types';

/** What the phone keeps while it has ended the application. */
const phone = vi.hoisted(() => ({
  files: new Map<string, Database>(),
  isOn: true,
  /** With what positions are handed over, if they are. */
  options: undefined as object | undefined,
  begin: vi.fn(),
  /** Hears positions as long as the application is in front. */
  report: undefined as ((news: LocationObject) => void) | undefined,
  state: 'active',
  onState: new Set<(state: string) => void>(),
  /** A start loads it anew. */
  source: undefined as object | undefined,
  /** What the scripts have defined to take them. */
  task: undefined as
    | ((body: { data: { locations: LocationObject[] } }) => Promise<void>)
    | undefined,
}));

vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  AppState: {
    get currentState() {
      return phone.state;
    },
    addEventListener: (_name: string, listener: (state: string) => void) => {
      phone.onState.add(listener);
      return { remove: () => phone.onState.delete(listener) };
    },
  },
}));
vi.mock('./storage/disk', () => vi.importActual('./storage/disk.ts'));
vi.mock('./position/position', () => vi.importActual('./position/position.ts'));
vi.mock('./position/source', () => ({
  TASK: 'onTheWay',
  get source() {
    return phone.source;
  },
}));
vi.mock('expo-sqlite', async () => (await import('./storage/testing')).sqliteInMemory(phone.files));
vi.mock('expo-task-manager', () => ({
  defineTask: (_name: string, task: typeof phone.task) => {
    phone.task = task;
  },
}));
vi.mock('expo-location', () => ({
  Accuracy: { High: 4 },
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  hasServicesEnabledAsync: async () => phone.isOn,
  hasStartedLocationUpdatesAsync: async () => !!phone.options,
  startLocationUpdatesAsync: async (_task: string, options: object) => {
    phone.begin();
    phone.options = options;
  },
  watchPositionAsync: async (_options: object, report: typeof phone.report) => {
    phone.report = report;
    return { remove() {} };
  },
  stopLocationUpdatesAsync: async () => {
    if (!phone.options) throw new Error('Task not found');
    phone.options = undefined;
  },
}));

const SERVER = 'http://server/gl/users/timeline/';
const [VID, RIDE] = [7, { rid: -1, typ: 0 }];
const START = Date.UTC(2026, 5, 3, 9);
/** A degree to the north is so many metres long. */
const DEGREE = 111_195;

let told: { vid: number; lat: number }[];

/** Loads the scripts anew: the phone has ended the application, and needs it for something. */
async function load(version = 35) {
  vi.resetModules();
  const { platform } = await import('./phone/platform');
  Object.assign(platform, { version });
  phone.onState.clear();
  const own = await vi.importActual<typeof import('./position/source')>('./position/source.ts');
  phone.source = own.source;
  const { pauseTask } = own;
  await import('./background');
  // What Android may have begun the scripts for is never done with.
  if (phone.options) phone.task!({ data: { locations: [] } });
  const [{ rides }, { EB }, { acknowledgeAt }] = await Promise.all([
    import('./rideStore'),
    import('./ownModules/EB'),
    import('./servers'),
  ]);
  return { rides, EB, pauseTask, signIn: () => acknowledgeAt(`${SERVER}setlatestreceivedwts`) };
}

/** Where the phone was so many seconds after the start, so many metres on its way. */
const at = (second: number, metres: number, speed = 20): LocationObject => ({
  timestamp: START + second * 1000,
  coords: {
    latitude: 26 + metres / DEGREE,
    longitude: 75,
    speed,
    accuracy: 5,
    altitude: null,
    altitudeAccuracy: null,
    heading: null,
  },
});
const handOver = (...locations: LocationObject[]) => phone.task!({ data: { locations } });

function show(isInFront: boolean): void {
  phone.state = isInFront ? 'active' : 'background';
  for (const listener of phone.onState) listener(phone.state);
}

beforeEach(() => {
  vi.useFakeTimers({ now: START, toFake: ['Date'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  localStorage.clear();
  phone.files.clear();
  Object.assign(phone, { isOn: true, options: undefined });
  phone.begin.mockClear();
  told = [];
  vi.stubGlobal('fetch', async (address: string, { body }: { body: string }) => {
    if (address === `${SERVER}phoneposition`) told.push(JSON.parse(body));
    return { ok: true, status: 200, json: async () => ({ data: [] }) };
  });
  show(true);
});

it('records and shares the way of a phone that has ended the application', async () => {
  let host = await load();
  host.signIn();
  await new Promise<void>((resolve) => host.rides.startRide({ ...RIDE, vid: VID }, resolve));
  host.EB.sendMessage({ action: 'startLocShare', data: { vid: VID } });
  await vi.waitFor(() =>
    expect(phone.options).toMatchObject({ pausesUpdatesAutomatically: false }),
  );
  // The phone first tells where it was an hour ago.
  await handOver(at(-3600, 90_000));
  await handOver(at(1, 0), at(2, 20));
  show(false);

  vi.setSystemTime(START + 900_000);
  for (const late of [[at(4, 60), at(3, 40)], [at(5, 80)], [at(305, 5080), at(306, 5100)]]) {
    host = await load();
    await handOver(...late);
  }
  expect(told.map(({ vid, lat }) => [vid, Math.round((lat - 26) * DEGREE)])).toEqual([
    [VID, 20],
    [VID, 60],
    [VID, 80],
    [VID, 5100],
  ]);

  host = await load();
  const text = await new Promise<string>((resolve) => host.rides.stopRide(RIDE, resolve));
  const ride: RecordedRide = JSON.parse(text);
  expect(ride).toMatchObject({ vid: VID, ec: 7, sdt: START / 1000 + 1, dur: 305, rdy: true });
  expect(Math.round(ride.dst)).toBe(5100);
});

it('begins in front only, once location is on, and ends with what it was for', async () => {
  let host = await load();
  host.signIn();
  show(false);
  host.EB.sendMessage({ action: 'startLocShare', data: { vid: VID } });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(phone.begin).not.toHaveBeenCalled();
  phone.isOn = false;
  show(true);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(phone.begin).not.toHaveBeenCalled();
  phone.isOn = true;
  for (const times of [1, 2]) {
    show(true);
    await vi.waitFor(() => expect(phone.begin).toHaveBeenCalledTimes(times));
  }
  host.EB.sendMessage({ action: 'stopLocShare' });
  await vi.waitFor(() => expect(phone.options).toBeUndefined());

  // While the scripts begin anew nothing comes, and it begins again with them.
  host.EB.sendMessage({ action: 'startLocShare', data: { vid: VID } });
  await vi.waitFor(() => expect(phone.options).toBeDefined());
  await host.pauseTask();
  expect(phone.options).toBeUndefined();
  host = await load();
  host.EB.sendMessageToNative({ action: 'ready' });
  await vi.waitFor(() => expect(phone.options).toBeDefined());
  host.EB.sendMessage({ action: 'stopLocShare' });
  await vi.waitFor(() => expect(phone.options).toBeUndefined());

  // What the phone still hands over ends by itself.
  phone.options = {};
  await load();
  await handOver(at(1, 0));
  expect([phone.options, told]).toEqual([undefined, []]);
});

it('needs the screen on Android 9, and says so', async () => {
  const host = await load(28);
  const { phoneData } = await import('./phoneData');
  const { toast } = await import('./toast/toast');
  phoneData.plug({ keepScreenOn: () => 'Keep the screen on' });
  await new Promise<void>((resolve) => host.rides.startRide({ ...RIDE, vid: VID }, resolve));
  await vi.waitFor(() => expect(phone.report).toBeDefined());
  expect([toast.get(), phone.begin.mock.calls]).toEqual(['Keep the screen on', []]);
  for (const second of [1, 2, 3]) {
    vi.setSystemTime(START + second * 1000);
    phone.report?.(at(second, second * 20));
  }
  const text = await new Promise<string>((resolve) => host.rides.stopRide(RIDE, resolve));
  expect(JSON.parse(text)).toMatchObject({ ec: 3, dur: 2 });
});
