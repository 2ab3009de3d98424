/*
 * Runs the real phoneNotices and pushToken against a fake phone, whose list of notices, last press
 * and push token listener live in one object that the mocks read and write. Each test calls start,
 * which loads the modules anew and sends the ready message, while the fake phone lives on as a
 * real one does when the application restarts. The tests then change the phone's state, hand over
 * notices or presses, and compare the phone's list, the list inside the application and the events
 * sent.
 */
import { beforeEach, expect, it, vi } from 'vitest';

type Response = { notification: object };
type Shown = { content: { data?: object; title?: string; body?: string }; trigger: object };
type Arrived = { request: Shown & { identifier: string } };

/** The phone's own list of notices, and what it knows besides. */
const phone = vi.hoisted(() => ({
  state: 'active',
  owner: undefined as { idx: number; vehicles: number[] } | undefined,
  shown: new Map<string, Shown>(),
  pressed: null as Response | null,
  onPress: () => {},
  /** Asks whether the phone shall show what has come while the application is in front. */
  handle: async (_: Arrived) => ({ shouldShowBanner: false }),
  channels: {} as Record<string, { name: string }>,
  askForToken: vi.fn(),
  onToken: (_: { data: string }) => {},
  /** A restart loads them anew. */
  scripts: undefined as object | undefined,
}));

vi.mock('./phoneNotices', () => ({
  // Read at each use, since start puts the real object in place only after this mock is
  // registered.
  get phoneNotices() {
    return phone.scripts;
  },
}));
vi.mock('./pushToken', () => vi.importActual('./pushToken.ts'));
vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  AppState: {
    // The application asks for this whenever a notice comes, so a test moves it to the back or the
    // front by setting phone.state alone.
    get currentState() {
      return phone.state;
    },
    addEventListener: () => ({ remove() {} }),
  },
}));
vi.mock('expo', () => ({
  requireNativeModule: () => ({ getDevicePushTokenAsync: phone.askForToken }),
}));
vi.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  setNotificationHandler({ handleNotification }: { handleNotification: typeof phone.handle }) {
    phone.handle = handleNotification;
  },
  async setNotificationChannelAsync(id: string, channel: { name: string }) {
    phone.channels[id] = channel;
  },
  // The body runs before the promise is returned, so a test finds the notice in the map right
  // after showNotice. Another with the same identifier replaces it.
  async scheduleNotificationAsync(request: Shown & { identifier: string }) {
    phone.shown.set(request.identifier, request);
  },
  dismissNotificationAsync: async (id: string) => phone.shown.delete(id),
  dismissAllNotificationsAsync: async () => phone.shown.clear(),
  getPresentedNotificationsAsync: async () =>
    [...phone.shown].map(([identifier, shown]) => ({ request: { identifier, ...shown } })),
  getLastNotificationResponse: () => phone.pressed,
  clearLastNotificationResponse() {
    phone.pressed = null;
  },
  addNotificationResponseReceivedListener(listener: () => void) {
    phone.onPress = listener;
  },
  addPushTokenListener(listener: typeof phone.onToken) {
    phone.onToken = listener;
  },
  unregisterForNotificationsAsync: async () => {},
}));

const notice = (id: number, t: number) => ({
  id,
  title: 'Home',
  text: 'Left.',
  notif: { vid: 7, t },
});

let heard: unknown[][];

/**
 * Importing after resetModules gives the modules fresh state, such as isPrepared and the list of
 * notices. A test has to import further modules after this call to get the same copies; those
 * imported before would have a state of their own.
 */
async function start() {
  vi.resetModules();
  const own = await vi.importActual<typeof import('./phoneNotices')>('./phoneNotices.ts');
  phone.scripts = own.phoneNotices;
  const [{ onHostEvent }, { EB }, { showNotice, notices }, { phoneData }, { acknowledgeAt }] =
    await Promise.all([
      import('../events'),
      import('../ownModules/EB'),
      import('./notices'),
      import('../phoneData'),
      import('../servers'),
    ]);
  phoneData.plug({
    owner: () => phone.owner,
    // No channel names 911, so calls for help go to the last one, NEWS.
    noticeChannels: () => [
      { id: 'FENCES', name: 'Geofences', types: [202] },
      { id: 'NEWS', name: 'News', types: [] },
    ],
  });
  heard = [];
  onHostEvent((event, ...payload) => heard.push([event, ...payload]));
  // Sets the handler for arriving notices at once; following presses and making channels wait for
  // signIn.
  EB.sendMessageToNative({ action: 'ready' });
  return { EB, showNotice, notices, signIn: () => acknowledgeAt('http://server/') };
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  localStorage.clear();
  phone.shown.clear();
  Object.assign(phone, { state: 'active', owner: { idx: 1, vehicles: [7] } });
});

it('shows notices in the phone’s list while the application is away, and takes them back', async () => {
  const { EB, showNotice, notices, signIn } = await start();
  signIn();
  await vi.waitFor(() =>
    expect(phone.channels).toMatchObject({ FENCES: { name: 'Geofences', enableVibrate: true } }),
  );
  showNotice(notice(1, 202));
  expect([notices.get().length, phone.shown.size]).toEqual([1, 0]);

  phone.state = 'background';
  for (const [id, t] of [
    [2, 202],
    [3, 911],
    [4, 202],
  ] as const)
    showNotice(notice(id, t));
  expect([...phone.shown].map(([id, { trigger }]) => [id, trigger])).toEqual([
    ['2', { channelId: 'FENCES' }],
    ['3', { channelId: 'NEWS' }],
    ['4', { channelId: 'FENCES' }],
  ]);
  const { takeBackNotice, takeBackNotices } = await import('./notices');
  takeBackNotice(3);
  expect([...phone.shown.keys()]).toEqual(['2', '4']);
  // Servers have sent this one to an iPhone.
  const payload = { notif: JSON.stringify({ vid: 7, t: 202 }) };
  // It has neither a number nor content.data: what it is about is found in trigger.payload, and it
  // is dismissed by the identifier of its request.
  phone.shown.set('A-B-C', { content: {}, trigger: { type: 'push', payload } });
  takeBackNotices(({ t }) => t === 911);
  takeBackNotices(({ vid }) => vid === 7);
  await vi.waitFor(() => expect(phone.shown.size).toBe(0));
  showNotice(notice(5, 202));
  EB.sendMessage({ action: 'logoutCleanData' });
  expect(phone.shown.size).toBe(0);
});

it('does what a pressed notice asks for once, when somebody is signed in', async () => {
  const { showNotice, signIn } = await start();
  phone.state = 'background';
  showNotice(notice(5, 911));
  const content = phone.shown.get('5')!.content;
  // A press is remembered by identifier and date, here "5 1", so press(2) counts as another press
  // of the same notice.
  const press = (date: number): Response => ({
    notification: { date, request: { identifier: '5', content } },
  });

  phone.pressed = press(1);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(heard).toEqual([]);
  signIn();
  await vi.waitFor(() => expect(heard).toEqual([['nns', { vid: 7, t: 911 }]]));
  expect([phone.pressed, phone.shown.size]).toEqual([null, 0]);

  // Android tells it again after a restart.
  phone.pressed = press(1);
  (await start()).signIn();
  await vi.waitFor(() => expect(phone.pressed).toBeNull());
  phone.pressed = press(2);
  phone.onPress();
  await vi.waitFor(() => expect(heard).toEqual([['nns', { vid: 7, t: 911 }]]));
  // The names kept are now "5 2" and "5 1", so a press older than the last one is still known.
  phone.pressed = press(1);
  (await start()).signIn();
  await vi.waitFor(() => expect(phone.pressed).toBeNull());
  expect(heard).toEqual([]);
});

it('shows inside what a push message brings while the application is in front, once', async () => {
  const { showNotice, notices, EB } = await start();
  const { takeBackNotice } = await import('./notices');
  // Notices from push messages get numbers below zero; they appear here as false, as the exact
  // number does not matter.
  const seen = () => notices.get().map(({ id, title }) => [id > 0 && id, title]);
  /** An iPhone and Android hand over in different places what a push message carries. */
  const push = (title: string, notif?: object, isIphone = false) => {
    const cargo = notif && { notif: JSON.stringify(notif) };
    const trigger = { type: 'push', ...(isIphone && { payload: cargo }) };
    const content = { title, body: 'Can you come?', ...(!isIphone && { data: cargo }) };
    // This identifier is no number and becomes 0, for which showFromPhone then puts in the next
    // number below zero.
    return phone.handle({ request: { identifier: '0:17%a', content, trigger } });
  };
  const call = (uid: number) => ({ vid: 7, t: 911, victim: { uid } });

  // First the push message …
  expect(await push('Diya', call(3))).toMatchObject({ shouldShowBanner: false });
  expect(seen()).toEqual([[false, 'Diya']]);
  // Only what the servers told directly keeps a push message out, so this second one is shown. It
  // replaces the first because both are about the same call, and the servers' own notice then
  // replaces it in turn.
  await push('Diya', call(3), true);
  showNotice({ ...notice(1, 911), title: 'Diya', notif: call(3) });
  expect(seen()).toEqual([[1, 'Diya']]);
  // … or the servers themselves, also if that has been put away since.
  await push('Diya', call(3));
  takeBackNotice(1);
  // The list no longer has the notice, but lately remembers for 10 s that the servers told of it.
  await push('Diya', call(3));
  expect(seen()).toEqual([]);
  // Somebody else needs help, too.
  await push('Kabir', call(4));
  expect(seen()).toEqual([[false, 'Kabir']]);
  takeBackNotice(notices.get()[0]!.id);

  // One that was ordered for the phone's list just before the application came to the front.
  phone.state = 'background';
  showNotice(notice(5, 202));
  phone.state = 'active';
  // The servers' news of this one is still remembered as well, from showNotice. It is shown all
  // the same because its identifier is a number, 5.
  await phone.handle({ request: { identifier: '5', ...phone.shown.get('5')! } });
  expect(seen()).toEqual([[5, 'Home']]);

  // The phone itself shows what the application can't read, and nothing to whoever comes next.
  expect(await push('News')).toMatchObject({ shouldShowBanner: true });
  EB.sendMessage({ action: 'logoutCleanData' });
  phone.owner = undefined;
  expect(await push('Diya', call(3))).toMatchObject({ shouldShowBanner: false });
  expect(seen()).toEqual([]);
});

it('asks for a push token once more after a failure', async () => {
  const { EB } = await start();
  phone.askForToken.mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'));
  // The single rejection is used up first; after it, a request brings the token through the
  // listener and not through the promise it returns.
  phone.askForToken.mockImplementation(async () => phone.onToken({ data: 'token' }));
  EB.sendMessageToNative({ action: 'getFCMToken' });
  (await import('../ownModules/NativeBL')).NativeBL.resetFCMInstanceId();
  await vi.waitFor(() => expect(heard).toEqual([['fcmt', 'token']]));
});
