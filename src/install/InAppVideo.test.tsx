/*
 * Runs the video guide in a real navigator with its web page replaced by a stub. The stub keeps
 * its latest props in `shown` and gives out `page` as its ref, so a test speaks as the page
 * through `say` and reads the answers from `page.post`. A modal is not drawn but recorded by
 * `open`, and its callbacks are then called by hand. The store has to hold a vehicle before
 * `openGuide` renders.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type ModalRecord, provide } from '../base/services';
import { Fabric } from '../log';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { startWithVehicle } from '../store/testing';
import { container, type Routes, Stack } from '../ui/navigation';
import type { PageViewProps } from '../ui/page/PageView';
import type { YTPlayerProps } from '../ui/video';
import '.';

/**
 * Vitest moves `vi.mock` above the imports, so what its factory uses has to be hoisted as well.
 */
const page = vi.hoisted(() => ({ post: vi.fn(), stepBack: vi.fn() }));
let shown: PageViewProps;

vi.mock('../ui/page/PageView', () => ({
  PageView(props: PageViewProps) {
    shown = props;
    useImperativeHandle(props.ref, () => page);
    return null;
  },
}));

const open = vi.fn((_record: ModalRecord) => {});
const Nothing = () => null;
/**
 * Waits inside `act`, so that a navigation set off by the message is done before the next line
 * looks at the route.
 */
const say = (action: string, data?: string) =>
  act(async () => shown.onMessage(JSON.stringify({ action, data })));

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  provide({
    CL: new Fabric(),
    MC: { open, update() {}, close() {}, closeAll() {}, setAside: () => () => {} },
  });
});
afterEach(cleanup);

async function openGuide(params?: Partial<Routes['InAppVideo']>) {
  const pages = ['SimActivation', 'DeviceInstallation', 'WirelessInst', 'VoiceMonitoring'];
  const table = Object.fromEntries(pages.map((name) => [name, { component: Nothing }]));
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Home: { component: Nothing }, InAppVideo: {}, ...table }} />
    </NavigationContainer>,
  );
  await act(async () => container.navigate('InAppVideo', { webViewType: 1, ...params }));
}
const route = () => container.getCurrentRoute()?.name;

it('plays the video that the page has named, and tells how much of it was watched', async () => {
  startWithVehicle();
  await openGuide();
  await say('play-installation-video');
  // The first id parses but holds a quotation mark, the second is no JSON, and the third parses to
  // null, which can't be taken apart. None may count as a named video.
  for (const id of ['{"videoId":"a\\"b"}', 'garbage', 'null']) await say('video-id', id);
  await say('play-installation-video');
  expect(open).not.toHaveBeenCalled();

  await say('video-id', '{"videoId":"fit_01-x"}');
  await say('play-installation-video');
  const { content, onRequestClose } = open.mock.lastCall![0];
  const video = (content as ReactElement<YTPlayerProps>).props;
  expect(video.videoId).toBe('fit_01-x');
  // Asked to close before any position was reported, the guide tells 0. Then `cleanUp` reports
  // 7.6, which the second request tells as 8, and `onClose` brings its own 12.2, told as 12.
  onRequestClose?.();
  video.cleanUp?.(7.6);
  onRequestClose?.();
  video.onClose?.(12.2);
  const told = page.post.mock.calls.map(([text]) => JSON.parse(text));
  expect(told).toEqual([0, 8, 12].map((data) => ({ action: 'video-closed', data })));
});

it.each([
  ['the installation', {}, {}, 'DeviceInstallation'],
  ['that of a wireless tracker', { hwtyp: 2 }, {}, 'WirelessInst'],
  [
    'where it was told to',
    {},
    { voiceMonitor: true, continueNavigation: { route: 'VoiceMonitoring', method: 'replace' } },
    'VoiceMonitoring',
  ],
] as const)('leads on to %s', async (_where, vehicle, params, next) => {
  startWithVehicle(vehicle);
  await openGuide(params);
  // Without `go_back` among the parameters the page's wish to go back has no effect.
  await say('go-back');
  expect(route()).toBe('InAppVideo');
  await say('continue-installation');
  expect(route()).toBe(next);
  // Only the last row has `voiceMonitor`, so only there may the mark be set; in the others the
  // missing value counts as false.
  const wasWatched = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.VOICE_MONITOR_WATCHED(7));
  expect(wasWatched ?? false).toBe('voiceMonitor' in params);
});

it('has the SIM card activated first', async () => {
  startWithVehicle();
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(7), 1);
  await openGuide();
  // Nothing to go back to means that neither the guide nor Home is left beneath the SIM page.
  expect([route(), container.canGoBack()]).toEqual(['SimActivation', false]);
});
