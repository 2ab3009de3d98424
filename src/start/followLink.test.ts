import { beforeEach, expect, it, vi } from 'vitest';
import type { LinkRecord } from '../base/bus';
import { Realm } from '../store';
import { startTestStore } from '../store/testing';
import { openPage } from '../ui/navigation';
import '../rides/pages';
import { followLink } from './followLink';

vi.mock('../ui/navigation', async (original) => ({
  ...(await original<object>()),
  openPage: vi.fn(),
}));

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  startTestStore();
  const paper = {
    idx: 9,
    type: 101,
    docNm: 'Licence',
    cdt: 0,
    expDt: null,
    files: [],
    reminder: {},
  };
  Realm.write(() => Realm.create('Documents', paper));
});

it.each<[LinkRecord, ...unknown[]]>([
  [{ type: 2, path: 'Trips', props: { day: 3 } }, 'Trips', { day: 3 }],
  [{ type: '2', path: 'Trips', props: '{"day":3}' }, 'Trips', { day: 3 }],
  [{ type: 2, path: 'Trips', props: 'day 3' }, 'Trips', undefined],
  [{ type: 2, path: 'Trips', props: 'null' }, 'Trips', undefined],
  [{ type: 1, path: 'Trips' }],
  [{ type: 2, path: 'RideLog' }],
  [{ type: 2, path: 'RideLog', props: { vid: 7 } }],
  [{ type: 2, path: 'RideLog', props: { vid: '7', sdt: 5 } }, 'RideLog', { vid: 7, sdt: 5 }],
  [{ type: 2, path: 'SharedWithMeView', props: { content: 'live' } }],
  [{ type: 2, path: 'Trips', props: { screen: 'RideLog' } }],
  [{ type: 2, path: 'Trips', props: { state: { routes: [{ name: 'RideLog' }] } } }],
  [{ type: 5, props: 'null' }],
  [{ type: 5, props: { type: 101, idx: 8 } }],
  [
    { type: 5, props: '{"type":101,"idx":"9"}' },
    'ViewDocument',
    expect.objectContaining({ idx: 9, document: true }),
  ],
])('follows %j', (link, ...page) => {
  followLink(link);
  expect(vi.mocked(openPage).mock.calls).toEqual(page.length ? [page] : []);
});
