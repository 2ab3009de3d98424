/*
 * Checks that a theme change during a request leads to exactly one more request, made after the
 * first picture has come. The phone's answers are mocked and the pictures are sent by hand as
 * events, so the test decides their order.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { NativeBL, type RideRecord } from '../../../host';
import { Realm, RealmWrapper } from '../../../store';
import { REALM_KEY_VALUE_KEYS, THEME_OPTIONS } from '../../../store/constants';
import { startWithoutServers } from '../../../testing';
import { THEMES } from '../../../ui/theme';
import { RecentRides } from './RecentRides';

const SDT = 1_800_000_000;
/**
 * The card is expected to show these as 12.3, 0m 45s and 250.
 */
const ride = { vid: 7, sdt: SDT, edt: SDT + 45, dst: 12_340, dur: 45, avs: 300 } as RideRecord;

afterEach(cleanup);

it('asks for the picture again when the theme changes while one is on its way', async () => {
  startWithoutServers();
  const { file } = RealmWrapper;
  file.write(() => file.create('ServerDailyRide', { vid: 7, sdt: SDT }));
  const sections = vi.spyOn(NativeBL, 'getDailyRideSections');
  // The callback is the eighth argument. It is called at once, so the ride is known before any
  // picture is.
  sections.mockImplementation((...[, , , , , , , answer]) => answer([ride]));
  const end = vi.spyOn(NativeBL, 'deinitRideSnap');
  const send = (snap: string) =>
    act(async () => EE.emitEvent(EVENT_TYPES.SECTION_SNAPSHOT, { sdt: SDT, snap }));
  const picture = () => document.querySelector('img')?.src;

  render(<RecentRides vid={7} />);
  // A ride without a picture draws nothing.
  expect(document.body.textContent).toBe('');
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME, THEME_OPTIONS.LIGHT);
  await act(async () => EE.emitEvent(EVENT_TYPES.SWITCHED_THEME, THEME_OPTIONS.LIGHT));
  // The change only marks the open request as outdated.
  expect(sections).toHaveBeenCalledTimes(1);

  await send('data:old');
  screen.getByText(/^12\.3/);
  screen.getByText('0m 45s');
  screen.getByText(/^250/);
  // The old picture ended the first request, which started the second.
  expect(sections).toHaveBeenCalledTimes(2);
  // The seventh argument is the colour, which must be that of the new theme.
  expect(sections.mock.lastCall?.[6]).toBe(THEMES.OCEAN.palette.Primary);
  await send('data:new');
  expect(picture()).toBe('data:new');
  // Once for each finished request; unmounting comes later, in the cleanup.
  expect(end).toHaveBeenCalledTimes(2);
});
