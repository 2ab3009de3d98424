/*
 * Drives the review popups from the moment they are due until feedback has gone out, without
 * servers and on a faked clock. MC.open is a mock and shows nothing, so a test takes the content
 * from its last call and renders it by itself. Two methods of the Ratings instance are mocked too,
 * which lets a test decide what the shop details and the sending of feedback answer.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { Emergency } from '../../safety';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { MC, record, startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { showAppReviewPopup, showAutoReviewPopup, showDevReviewPopup } from './openers';
import { Ratings } from './Ratings';
import { keepReview, keptReview } from './reviewKeys';

const DAY = 86_400_000;
const { DEV_REVIEW_SHOP_VISITED, NEVER_ASK_APP_REVIEW, NEXT_REVIEW_REMINDER } =
  REALM_KEY_VALUE_KEYS;
const DETAILS = { name: 'Bazaar', link: 'https://x.example', hwtyp: 1, reward: { nm: 'A cup' } };

const getDeviceReviewDetails = vi.fn();
const submitFeedback = vi.fn();

// The clock is faked first, so that times noted while the managers start already belong to it. The
// mocks go onto the instance, which has to exist by then.
beforeEach(() => {
  vi.useFakeTimers();
  startWithoutServers();
  Ratings.startInstance();
  Object.assign(Ratings.instance, { getDeviceReviewDetails, submitFeedback });
  getDeviceReviewDetails.mockResolvedValue({ ok: true, data: DETAILS });
});
afterEach(() => {
  // The popup knows by its clean-up that it has gone.
  MC.open.mock.lastCall?.[0].cleanup?.();
  cleanup();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/**
 * Moves the date without firing timers, and counts from the present one: 13 and then 2 days make
 * 15.
 */
const pass = (days: number) => vi.setSystemTime(Date.now() + days * DAY);
const remind = () => Realm.getValueFromKeyValue(NEXT_REVIEW_REMINDER)!;
/**
 * The asynchronous act lets promises settle, so what a handler does after a mocked answer is drawn
 * before the test goes on.
 */
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));
const draw = () => render(MC.open.mock.lastCall![0].content);

describe('a review is asked for', () => {
  // The listener is added before the check, and each call counts in a list of its own, so earlier
  // events cannot make a later answer true.
  const isAsked = () => {
    const heard = record('SHOW_AUTO_APP_REVIEW_POPUP');
    Ratings.instance.checkForAppReview();
    return heard.length > 0;
  };

  it('two weeks after the first look, and then until there is an answer', () => {
    // The first check only starts the two weeks: 13 days on is too early, 15 is late enough, and
    // asking does not start them anew.
    expect(isAsked()).toBe(false);
    pass(13);
    expect(isAsked()).toBe(false);
    pass(2);
    expect([isAsked(), isAsked()]).toEqual([true, true]);
  });

  it('not while support owes an answer, nor after both reviews', () => {
    const issues = vi.spyOn(Users.instance, 'userIssues', 'get');
    isAsked();
    pass(15);
    issues.mockReturnValue([
      { idx: 1, cdt: 0, closed: true },
      { idx: 2, cdt: 0 },
    ]);
    expect(isAsked()).toBe(false);
    issues.mockReturnValue([{ idx: 1, cdt: 0, closed: true }]);
    // Ruling out one of the two reviews leaves the other to ask for. An empty object already
    // counts as a claim for the tracker, so after keepReview nothing is left.
    Realm.setKeyValue(NEVER_ASK_APP_REVIEW, true);
    expect(isAsked()).toBe(true);
    keepReview({});
    expect(isAsked()).toBe(false);
  });
});

it('tells of a judged claim until the user knows of it, and of none that is gone', () => {
  const heard = record('SHOW_AUTO_DEV_REVIEW_POPUP');
  Ratings.instance.onStaticData({ review: { rdt: 5 } });
  Ratings.instance.onStaticData({ review: { rdt: 5, userAck: true } });
  expect([heard.length, keptReview()]).toEqual([1, { rdt: 5, userAck: true }]);
  // Data without a review leaves the kept one alone, whereas undefined removes it.
  Ratings.instance.onStaticData({});
  expect(keptReview()).toBeDefined();
  Ratings.instance.onStaticData(undefined);
  expect(keptReview()).toBeUndefined();
});

describe('what opens by itself', () => {
  const NO_DETAILS = { ok: false, text: '' };
  interface Before {
    details?: object;
    review?: object;
    visited?: boolean;
    never?: boolean;
  }
  const prepare = ({ details, review, visited, never }: Before) => {
    if (details) getDeviceReviewDetails.mockResolvedValue(details);
    keepReview(review);
    Realm.setKeyValue(DEV_REVIEW_SHOP_VISITED, visited);
    Realm.setKeyValue(NEVER_ASK_APP_REVIEW, never);
  };

  // A row gives a name, the state before, the opener and the text to be found; undefined means
  // that nothing may open. The did of 70 is the tracker of the motorcycle that startWithoutServers
  // writes, hence its registration in the text.
  it.each<[string, Before, () => Promise<void>, RegExp | undefined]>([
    ['the tracker first', {}, showAutoReviewPopup, /riding with us/],
    [
      'the application where that has no shop',
      { details: NO_DETAILS },
      showAutoReviewPopup,
      /enjoying Tarvo/,
    ],
    [
      'nothing more in the end',
      { details: NO_DETAILS, never: true },
      showAutoReviewPopup,
      undefined,
    ],
    [
      'the application after the tracker',
      { review: {} },
      showAutoReviewPopup,
      /your review on Bazaar/,
    ],
    ['the screenshot after a visit to the shop', { visited: true }, showAutoReviewPopup, /A cup/],
    ['a claim that waits', { review: {} }, showDevReviewPopup, /looked at your screenshot/],
    [
      'one that was granted',
      { review: { rdt: 5, isApproved: true, did: 70 } },
      showDevReviewPopup,
      /vehicle RJ14AS3501/,
    ],
    ['one that was refused', { review: { rdt: 5 } }, showDevReviewPopup, /does not show a review/],
    [
      'no tracker without its shop',
      { details: NO_DETAILS, review: { rdt: 5 } },
      showDevReviewPopup,
      undefined,
    ],
  ])('asks about %s', async (_what, before, open, text) => {
    prepare(before);
    await open();
    expect(MC.open.mock.calls.length).toBe(text ? 1 : 0);
    if (!text) return;
    draw();
    expect(document.body.textContent).toMatch(text);
  });

  it('takes the place of no other, and covers no emergency', async () => {
    // A popup keeps its place until its cleanup runs, which the mock leaves to the test. After
    // that the open emergency holds the next one back, and the count reaches 2 once it is closed.
    showAppReviewPopup();
    await showAutoReviewPopup();
    expect(MC.open).toHaveBeenCalledOnce();
    MC.open.mock.lastCall![0].cleanup();
    Emergency.startInstance();
    const close = Emergency.instance.open();
    await showAutoReviewPopup();
    expect(MC.open).toHaveBeenCalledOnce();
    close();
    await showAutoReviewPopup();
    expect(MC.open).toHaveBeenCalledTimes(2);
  });
});

it('keeps feedback that did not go out, and asks no more for a month once it has', async () => {
  showAppReviewPopup();
  const { unmount } = draw();
  await press(getLabel('SOMEWHAT'));
  await press(getLabel('SHARE_FEEDBACK'));
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  fireEvent.change(field, { target: { value: ' Too bright ' } });
  // Without a connection no call can be booked.
  await press(getLabel('CONTINUE'));
  expect(MC.close).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('checkbox'));
  submitFeedback.mockResolvedValueOnce({ ok: false, text: 'Not now.' });
  await press(getLabel('CONTINUE'));
  expect(field.value).toBe(' Too bright ');
  submitFeedback.mockResolvedValueOnce({ ok: true });
  await press(getLabel('CONTINUE'));
  // Two sendings, both with their spaces: the press without a connection sent nothing, and the
  // refused text was still in the field.
  expect(submitFeedback.mock.calls).toEqual([[' Too bright '], [' Too bright ']]);
  expect(Math.round((remind() - Date.now()) / DAY)).toBe(30);

  // The popup has to outlast two seconds; once unmounted, it may not call MC.close later, or it
  // would shut its successor.
  await act(async () => vi.advanceTimersByTime(2000));
  expect(MC.close).not.toHaveBeenCalled();
  // Another popup has taken the place of this one.
  unmount();
  await act(async () => vi.advanceTimersByTime(2000));
  expect(MC.close).not.toHaveBeenCalled();
});

it('keeps feedback that was taken to the booking page until its call is booked', async () => {
  const openForm = async () => {
    cleanup();
    showAppReviewPopup();
    draw();
    await press(getLabel('SOMEWHAT'));
    await press(getLabel('SHARE_FEEDBACK'));
    return screen.getByRole<HTMLTextAreaElement>('textbox');
  };
  fireEvent.change(await openForm(), { target: { value: 'Too bright' } });
  provide({ WS_ONLINE: true });
  await press(getLabel('CONTINUE'));
  expect(MC.close).toHaveBeenCalledOnce();
  expect((await openForm()).value).toBe('Too bright');
  // An issue whose desc equals the draft shows that the call was booked. It has to be in place
  // before the event, on which the draft is dropped.
  vi.spyOn(Users.instance, 'userIssues', 'get').mockReturnValue([
    { idx: 1, cdt: 0, desc: 'Too bright' },
  ]);
  EE.emitEvent(EVENT_TYPES.USER_ISSUES_CHANGED);
  expect((await openForm()).value).toBe('');
});
