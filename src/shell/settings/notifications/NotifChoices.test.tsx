import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../../store';
import { startWithoutServers } from '../../../testing';
import { container, Stack } from '../../../ui/navigation';
import { saveChannels } from './api';
import { NotifChoices } from './NotifChoices';

vi.mock('./api', () => ({ saveChannels: vi.fn() }));

const Nothing = () => null;

/** What the server says of the tracker, with its text messages on or off. */
const storeDevice = (hasMessages: boolean) =>
  Realm.write(() => {
    const opt = [
      { idx: 1, nm: 'App notification', val: true },
      { idx: 2, nm: 'Text message', val: hasMessages },
      { idx: 3, nm: 'Call', val: false },
    ];
    const ns = [{ idx: 4, nm: 'Fall', typ: 'alert', desc: 'It has fallen.', opt }];
    Realm.create('Device', { idx: 70, vid: 7, imei: 1, ns }, true);
  });

const message = () => screen.getByRole('checkbox', { name: /Text message/ });
const isOn = () => message().getAttribute('aria-checked') === 'true';

beforeEach(async () => {
  startWithoutServers();
  storeDevice(true);
  render(
    <NavigationContainer ref={container}>
      <Stack
        table={{
          EditVehicle: { component: Nothing },
          NotifChoices: { component: NotifChoices },
        }}
      />
    </NavigationContainer>,
  );
  await act(async () => container.navigate('NotifChoices', { vehicle: { idx: 7 } }));
});
afterEach(cleanup);

it('sends all channels of a kind, and keeps what was sent whatever comes meanwhile', async () => {
  vi.mocked(saveChannels).mockImplementation(async () => {
    storeDevice(false);
    return { ok: true, data: undefined };
  });
  fireEvent.click(message());
  await vi.waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(saveChannels).toHaveBeenCalledWith(70, 4, { 1: true, 2: false, 3: false });
  expect(isOn()).toBe(false);
});

it('leaves a channel as it was when the server refuses', async () => {
  vi.mocked(saveChannels).mockResolvedValue({ ok: false, text: 'Not now.' });
  fireEvent.click(message());
  await vi.waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(isOn()).toBe(true);
});

it('leads back when another phone has deleted the vehicle', async () => {
  await act(async () => Realm.write(() => Realm.delete(Realm.objects('Bikes'))));
  expect(container.getCurrentRoute()?.name).toBe('EditVehicle');
});
