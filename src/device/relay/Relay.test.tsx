/*
 * Renders one slider against a prepared store with faked timers, and checks that a doubtful lock
 * is announced as such and that its cancel mark orders an unlock.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { sendJson, startWithoutServers } from '../../testing';
import { EngineLocks } from './EngineLocks';
import { Relay } from './Relay';

it('a lock that may still come can be taken back', () => {
  vi.useFakeTimers();
  startWithoutServers();
  Realm.write(() => Realm.create('Device', { idx: 70, vid: 7, imei: 70, rls: 0, rlc: 38 }, true));
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.BT_RELAY_COUNT, [{ did: 70, sent: [true] }]);
  EngineLocks.startInstance();
  render(<Relay tappedVeh={Realm.objectForPrimaryKey('Bikes', 7)!.toJSON()} deviceId={70} />);
  screen.getByText(getLabel('LOCK_UNSURE'));
  // Nothing is pending here, so the mark calls lock.set(isLocked); isLocked is false with rls 0,
  // and the order goes out as state 0.
  fireEvent.click(screen.getByLabelText(getLabel('CANCEL_BUTTON')));
  expect(sendJson).toHaveBeenLastCalledWith('relay', { idx: 70, state: 0 });
  EngineLocks.instance.deinit();
  vi.useRealTimers();
});
