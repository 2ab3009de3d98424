/*
 * Renders the page over a seeded store and ends a live share through its switch and the dialog
 * that follows, while sending to the servers fails. The phone must be told to stop, the switch
 * must go, and a note must stay until an event names the ended share.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { EB } from '../../../host';
import { getLoaderInstance } from '../../../net';
import { getLabel, Realm } from '../../../store';
import { PRODUCTS, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { sendJson, startWithoutServers } from '../../../testing';
import { noteDialogs } from '../../../ui/dialogs/testing';
import { Stack } from '../../../ui/navigation';
import { Rides } from '../../Rides';
import { MyShares } from './MyShares';

afterEach(cleanup);

it('ends the live share of this phone also when its vehicle has got a tracker, and without a connection', () => {
  // Records what goes to the phone without passing it on.
  const toPhone = vi.spyOn(EB, 'sendMessage').mockReturnValue();
  startWithoutServers({ prod: PRODUCTS.TarvoHW });
  // The key value and the row name the same vehicle and token.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.PHONE_SHARE, { vid: 7, tkn: 'a' });
  Realm.write(() =>
    Realm.create('RideShare', { tkn: 'a', vid: 7, uid: 1, live: true, ts: 1, rid: [0] }),
  );
  // Dialogs only are looked at.
  getLoaderInstance(true);
  Rides.startInstance();
  const dialogs = noteDialogs();
  render(
    <NavigationContainer>
      <Stack table={{ ShareTab: { component: MyShares } }} />
    </NavigationContainer>,
  );
  // A false answer stands for a message that did not go out.
  sendJson.mockReturnValue(false);
  fireEvent.click(screen.getByRole('switch', { checked: true }));
  // The second button of the newest dialog confirms the ending.
  act(() => dialogs.at(-1)?.butConfig?.buttons?.[1]?.onPress?.());
  expect(toPhone).toHaveBeenCalledWith({ action: 'stopLocShare' });
  expect(screen.queryByRole('switch')).toBeNull();
  expect(screen.getByText(getLabel('SHARE_ENDS_LATER'))).toBeTruthy();
  act(() => EE.emitEvent(EVENT_TYPES.RIDE_SHARE_OFF, { vid: 7, tkns: ['a'] }));
  expect(screen.queryByText(getLabel('SHARE_ENDS_LATER'))).toBeNull();
});
