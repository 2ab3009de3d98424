/*
 * Checks that the list of speed alerts tells a failed load from an empty one, and that its retry
 * button asks again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import { startWithoutServers } from '../../testing';
import { Stack } from '../../ui/navigation';
import { SpeedAlertBL } from '../triggers/customAlert';
import { SpeedAlerts } from './SpeedAlerts';

const NONE = /^No speed alerts yet/;

afterEach(cleanup);

it('does not take alerts that could not be had for none', async () => {
  startWithoutServers();
  provide({ WS_ONLINE: true });
  const get = vi.spyOn(SpeedAlertBL, 'get').mockResolvedValue({ ok: false, text: 'Not now.' });
  render(
    <NavigationContainer>
      <Stack table={{ SpeedAlerts: { component: SpeedAlerts } }} />
    </NavigationContainer>,
  );
  const again = await screen.findByRole('button', { name: 'Try again' });
  // The empty text would claim that no alert is set, which a failed load cannot know.
  expect(screen.queryByText(NONE)).toBeNull();
  // Changed before the click, so only a second request can bring the empty text.
  get.mockResolvedValue({ ok: true, data: [] });
  fireEvent.click(again);
  await screen.findByText(NONE);
});
