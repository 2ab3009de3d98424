import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render, screen } from '@testing-library/react';
import { useEffect, useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import * as host from '../../host';
import { surroundings } from '../../host/panel/surroundings';
import { MC, startWithoutServers } from '../../testing';
import { container, declareNavigators, Stack } from '../../ui/navigation';
import type { PageViewProps } from '../../ui/page/PageView';
import { DealerCustomer } from '../chat/DealerCustomer';
import './routes';

/**
 * Mocks are lifted above the imports, and what their factories use has to be lifted with them.
 */
const { post, opened } = vi.hoisted(() => ({ post: vi.fn(), opened: [] as string[] }));
let say = (_message: object) => {};

vi.mock('../../ui/page/PageView', () => ({
  PageView({ ref, uri, onLoad, onMessage }: PageViewProps) {
    useImperativeHandle(ref, () => ({ post, stepBack: () => false }));
    // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
    useEffect(() => {
      // Runs once for each mounted page, so a further entry means that the page began anew, not
      // that it was rendered again.
      opened.push(uri);
      onLoad();
    }, []);
    say = (message) => onMessage(JSON.stringify(message));
    return null;
  },
}));

const Nothing = () => null;
const answers = () =>
  post.mock.calls
    .map(([text]) => JSON.parse(text))
    .filter(({ action }) => action !== 'toggleTheme');

beforeEach(async () => {
  startWithoutServers({ reg: 'RJ14 & 3501' });
  DealerCustomer.startInstance();
  opened.length = 0;
  post.mockClear();
  declareNavigators({ Home: undefined, DealerConnect: undefined });
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Home: { component: Nothing }, DealerConnect: {} }} />
    </NavigationContainer>,
  );
  await act(async () => container.navigate('DealerConnect' as never));
});
afterEach(cleanup);

it('answers the page, and lets it set its head', async () => {
  vi.spyOn(host, 'showToast').mockImplementation(() => {});
  surroundings.set({ permissions: { 'android.permission.RECORD_AUDIO': 'denied' } });
  vi.spyOn(host.permissions, 'request').mockResolvedValue('denied');
  const right = { code: 300, dealerName: 'Aravalli Motors' };
  await act(async () => {
    say({ action: 'getGeolocation' });
    say({ action: 'getMicrophone' });
    // A name that every object inherits must not pass for a message that the screen knows.
    say({ action: 'toString' });
    // Without `data` it is no address, so the picker must stay closed.
    say({ action: 'getEditedAddress' });
    say({ action: 'setHeader', data: { title: { code: 101, text: 'Book' }, right } });
  });
  // No last place is stored, so `data` is undefined and JSON leaves the key out.
  expect(answers()).toEqual([
    { action: 'geolocation' },
    { action: 'gotMicrophone', data: 'denied' },
  ]);
  expect(MC.open).not.toHaveBeenCalled();
  screen.getByRole('heading', { name: 'Book' });
  screen.getByRole('button', { name: /Chat with dealer/ });
  // A new head replaces the old one as a whole: as `right` isn't given again, the chat button
  // goes. A title with the code 5 isn't shown.
  await act(async () => say({ action: 'setHeader', data: { title: { code: 5, text: 'No' } } }));
  expect(screen.queryByText('No')).toBeNull();
  expect(screen.queryByText('Chat with dealer')).toBeNull();

  await act(async () => say({ action: 'getCurrentLocation' }));
  // The picker isn't rendered here; the test takes the callback from what was to be opened and
  // answers in the user's place.
  const { getAddrDetails } = MC.open.mock.lastCall![0].content.props;
  getAddrDetails({ address: '12, Subhash Marg', pinCode: '302001', directions: '', idx: 4 }, true);
  expect(answers().at(-1)).toMatchObject({
    action: 'editAddress',
    data: { line: '12, Subhash Marg', pincode: '302001', idx: 4 },
  });
});

it('leads to a new booking, also when the page is open already', async () => {
  const book = () => act(async () => EE.emitEvent(EVENT_TYPES.DEALER_CONNECT));
  await book();
  await book();
  await act(async () => container.goBack());
  // Going back once is enough, so the second booking renewed the open screen instead of stacking
  // another on it.
  expect(container.getCurrentRoute()?.name).toBe('Home');
  await book();
  expect(opened.map((uri) => new URL(uri).pathname)).toEqual([
    '/dealerconnect',
    ...Array(3).fill('/dealerconnect/new-booking'),
  ]);
  // The ampersand has to be escaped in the address; otherwise the value would end after "RJ14 ".
  expect(new URL(opened[0]!).searchParams.get('reg')).toBe('RJ14 & 3501');
});
