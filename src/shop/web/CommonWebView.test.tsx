import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store/labels';
import { startTestStore } from '../../store/testing';
import { pressBackKey } from '../../ui/overlay';
import type { PageViewProps } from '../../ui/page/PageView';
import { shopNeeds } from '../needs';
import { CommonWebView } from './CommonWebView';

const page = vi.hoisted(() => ({ post: vi.fn(), stepBack: vi.fn() }));
let shown: PageViewProps;

vi.mock('../../ui/page/PageView', () => ({
  PageView(props: PageViewProps) {
    shown = props;
    useImperativeHandle(props.ref, () => page);
    return null;
  },
}));

const close = vi.fn();
const onWVClose = vi.fn();
const OWN = GetUrl(AppConfig.siteUrl, '/');
const show = (webViewURL: string) =>
  render(<CommonWebView webViewURL={webViewURL} modalKey="key" config={{ onWVClose }} />);
const load = () => act(() => shown.onLoad());
const say = (action: string, message?: object) =>
  act(() => shown.onMessage(message ? JSON.stringify({ action, message }) : action));

beforeEach(() => {
  vi.clearAllMocks();
  startTestStore();
  provide({
    EE: new EventEmitter(),
    MC: { open() {}, update() {}, close, closeAll() {}, setAside: () => () => {} },
  });
  show(OWN);
});
afterEach(cleanup);

it('gives the back key to a page only once it is there', () => {
  expect(pressBackKey()).toBe(false);
  load();
  expect(pressBackKey()).toBe(true);
  expect(page.post.mock.calls).toEqual([['backPressed']]);
  expect([page.stepBack, onWVClose].map((done) => done.mock.calls.length)).toEqual([1, 1]);
});

it('offers the way out of a failure only until the next try', () => {
  const closing = () => screen.queryByLabelText(getLabel('CLOSE_VIEW'));
  act(() => shown.onFail());
  expect(closing()).not.toBeNull();
  fireEvent.click(screen.getByText(getLabel('TRY_AGAIN')));
  load();
  expect(closing()).toBeNull();
});

it('is left by whoever asks twice for a way back that the page doesn’t know', () => {
  load();
  for (const answer of [() => shown.onMove?.(), () => say('hideCloseIcon')]) {
    pressBackKey();
    answer();
  }
  pressBackKey();
  expect([page.post.mock.calls.length, close.mock.calls]).toEqual([3, []]);
  pressBackKey();
  expect([page.post.mock.calls.length, close.mock.calls]).toEqual([3, [['key']]]);
});

it('tells of a SIM card that is off before it lets go, of the deactivated one first', () => {
  load();
  const showSimDeactivatedPopup = vi.fn();
  shopNeeds.plug({ showSimDeactivatedPopup });
  say('simBlocked', { daysLeft: 3 });
  say('simDeactivated', {});
  pressBackKey();
  say('simDeactivated', { daysLeft: 0 });
  pressBackKey();
  expect(showSimDeactivatedPopup.mock.calls).toEqual([
    [3, true],
    [0, false],
  ]);
  expect(page.stepBack).not.toHaveBeenCalled();
});

it('has the user pay for what a page of our own asks, and steps back in it at the end', () => {
  load();
  const pay = vi.fn();
  EE.addEventListener(EVENT_TYPES.RAZORPAY_INIT, pay);
  say('razorPayTransaction', { order: { id: 'o1' } });
  expect(pay).toHaveBeenCalledWith({ order: { id: 'o1' }, close: expect.any(Function) });
  pay.mock.lastCall?.[0].close(null);
  expect(page.stepBack).toHaveBeenCalledOnce();
  say('closeWV');
  expect(close.mock.calls).toEqual([['key']]);
  expect(onWVClose).not.toHaveBeenCalled();

  cleanup();
  show('https://stranger.example/');
  load();
  say('razorPayTransaction', { order: { id: 'o1' } });
  expect(pay).toHaveBeenCalledOnce();
});
