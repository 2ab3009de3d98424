/*
 * Renders the tour alone in a navigator, with a prepared answer in place of the server's. As that
 * navigator has no `LoadVehicle` page, the tour ends by emitting an event, and `onEnd` listens for
 * it. Each ending is checked twice: by that event and by the stored flag that would show the tour
 * again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { startTestStore } from '../../../store/testing';
import { Stack } from '../../../ui/navigation';
import { Services } from '..';

const onEnd = vi.fn();

beforeEach(() => {
  onEnd.mockClear();
  startTestStore();
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG, true);
  // A new emitter leaves behind the listeners of earlier tests. It has to be provided before
  // `onEnd` is added, or the listener would sit on the old one.
  provide({ EE: new EventEmitter() });
  EE.addEventListener(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, onEnd);
  Services.startInstance();
});

afterEach(cleanup);

function open(answer: object) {
  // The answer is set before rendering, because the tour asks for its pages as soon as it is
  // mounted.
  vi.spyOn(Services.instance, 'getCarouselScreens').mockResolvedValue(answer as never);
  render(
    <NavigationContainer>
      <Stack table={{ InitCarousel: {} }} />
    </NavigationContainer>,
  );
}

/**
 * The title is the key of a label, and the picture is filed under the name of a theme.
 */
const page = { TITLE: 'TOUR_LIVE', DESCRIPTION: 'no label', IMAGE: { Ocean: 'live.png' } };

it('ends with the last page, and is not shown again', async () => {
  open({ ok: true, data: { prefix: 'http://pictures.example', carousels: [page] } });
  await screen.findByText('Always know where it is');
  expect(screen.queryByText('Back')).toBeNull();
  expect(onEnd).not.toHaveBeenCalled();
  // With one page, Next asks for page 1 of a tour whose length is 1, so it finishes instead of
  // scrolling.
  fireEvent.click(screen.getByText('Next'));
  expect(onEnd).toHaveBeenCalledWith('InitCarousel');
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG)).toBe(false);
});

it('has pages with neither title nor picture', async () => {
  const plain = { TITLE: '', DESCRIPTION: 'TOUR_LIVE_TEXT' };
  open({ ok: true, data: { prefix: 'http://pictures.example', carousels: [plain, page] } });
  await screen.findByText(/^Watch your vehicle live/);
  // All pages are rendered side by side, so each brings its own button, even those out of sight.
  expect(screen.getAllByText('Next')).toHaveLength(2);
});

it.each([
  ['without an answer', { ok: false }],
  ['without pages', { ok: true, data: { prefix: '', carousels: [] } }],
])('%s it is over at once', async (_case, answer) => {
  open(answer);
  // The tour ends only after the promise of the answer has resolved, so the call cannot be
  // expected right after rendering.
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalled());
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG)).toBe(false);
});
