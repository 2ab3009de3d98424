/*
 * Sends links through openLinkedPage and checks which overlay opens, or which page is asked for,
 * and at what address. The real parsing, openers and address building run; only the overlay's open
 * and the navigation's openPage are spies. The follow helper reads the key and the URL back from
 * the last overlay record, so each case depends on the spies being cleared beforehand.
 */
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type ModalRecord, provide } from '../../base/services';
import { startWithVehicle } from '../../store/testing';
import { openPage } from '../../ui/navigation';
import type { CommonWebViewProps } from './CommonWebView';
import { openLinkedPage } from './links';

vi.mock('../../ui/navigation', async (original) => ({
  ...(await original<object>()),
  openPage: vi.fn(),
}));

const open = vi.fn((_record: ModalRecord) => {});

beforeEach(() => {
  // Without this, follow could read an overlay left by an earlier case, and the check that nothing
  // opened would fail.
  vi.clearAllMocks();
  provide({
    MC: { open, update() {}, close() {}, closeAll() {}, setAside: () => () => {} },
    COOKIE: 's%3Asecret.sig',
  });
  // The ampersand shows whether the model is escaped: unescaped, the query would give back only
  // "Star ".
  startWithVehicle({ mo: 'Star & Co' });
});

/** The key of the overlay that a link opens, and the address in it. */
function follow(link: { path: string; nm?: string; redirectingFrm?: string }) {
  openLinkedPage({ type: 4, ...link });
  const { key, content } = open.mock.lastCall?.[0] ?? {};
  const page = content as ReactElement<CommonWebViewProps> | undefined;
  // With no overlay the address falls back to about:blank, so a case fails on its comparison and
  // not in the URL constructor.
  return { key, url: new URL(page?.props.webViewURL ?? 'about:blank') };
}

// Only the first question mark splits a path: 'monsoon/tips?next=a?b=c#plans' gives the page
// 'monsoon/tips', the query 'next=a?b=c' and the anchor '#plans'.
it.each([
  ['userprofile?x=1', 'Banner_', 'planDetails', '/userprofile/', { src: 'Banner_b 1', qs: 'x=1' }],
  ['subscriptionRenewal', 'Banner_', 'subscriptionRenewal', '/recharge/subscription.html', {}],
  ['subscriptionRenewal', 'Popup_', 'subscriptionRenewal', '/recharge/vehicle-select.html', {}],
  ['warrantyRenewal', 'Banner_', 'warrantyRenewal', '/recharge/warranty.html', { did: '70' }],
  ['changelog', '', 'whatsNewKey', '/changelog/', { rly: 'false', lng: 'en' }],
  ['tarvosos', '', 'EmergencyCarouselKey', '/tarvosos/', { acceptpolicy: 'false' }],
  ['monsoon/tips?next=a?b=c#plans', '', 'bannerView', '/monsoon/tips', { next: 'a?b=c', vid: '7' }],
  ['monsoon/tips?day=2', '', 'bannerView', '/monsoon/tips', { src: 'b 1', day: '2', vid: '7' }],
])('%s from "%s" opens %s', (path, redirectingFrm, expectedKey, pathname, query) => {
  const { key, url } = follow({ path, nm: 'b 1', redirectingFrm });
  expect([key, url.pathname]).toEqual([expectedKey, pathname]);
  // A partial match: a row names just the parameters that matter to it, and an empty object checks
  // none.
  expect(Object.fromEntries(url.searchParams)).toMatchObject(query);
});

it('hands the session to the own site as it is, and nothing of the user to a stranger', () => {
  const own = follow({ path: 'warrantyRenewal', nm: 'x' });
  // Compared in the raw query, because searchParams would decode it and hide a second escaping.
  expect(own.url.search).toContain('&cookie=s%3Asecret.sig&');
  expect(own.url.searchParams.get('mo')).toBe('Star & Co');
  const { url } = follow({ path: 'https://stranger.example/offer', nm: 'x' });
  expect(url.href).toBe('https://stranger.example/offer?src=x');
});

it('opens no page for what is none, and books a call in a window of its own', () => {
  follow({ path: 'javascript:alert(1)' });
  follow({ path: 'updateslot' });
  expect(open).not.toHaveBeenCalled();
  expect(vi.mocked(openPage).mock.calls).toEqual([
    [
      'WebWindow',
      { uri: expect.stringMatching(/\/book-slot\/\?tkn=4_$/), data: { uid: 1, vid: 7 } },
    ],
  ]);
});
