import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { EVENT_TYPES, type PaymentClose } from '../base/bus';
import { EE } from '../base/services';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { startWithoutServers } from '../testing';
import { usePayment } from './usePayment';

const confirm = (about: string) => act(() => EE.emitEvent(EVENT_TYPES.PAYMENT_CONFIRMED, about));

it('knows an unconfirmed payment of an earlier start, and hears when its money has come', () => {
  startWithoutServers();
  const { OPEN_PAYMENTS } = REALM_KEY_VALUE_KEYS;
  const waiting = { tr_id: 't1', uid: 1, about: 'this', since: Date.now(), resp: {} };
  Realm.setKeyValue(OPEN_PAYMENTS, [waiting]);
  const { result, rerender } = renderHook(usePayment, { initialProps: 'this' });
  const start = vi.fn<(close: PaymentClose) => void>();
  const end = (...ending: Parameters<PaymentClose>) =>
    act(() => start.mock.lastCall![0](...ending));
  expect(result.current.stage).toBe('unconfirmed');
  rerender('that');
  expect(result.current.stage).toBe('ready');
  rerender('this');

  act(() => result.current.begin(start));
  act(() => result.current.begin(start));
  expect([result.current.stage, start.mock.calls.length]).toEqual(['paying', 1]);
  end('Not yet.', undefined, 'unconfirmed');
  expect(result.current.stage).toBe('unconfirmed');
  confirm('that');
  expect(result.current.stage).toBe('unconfirmed');
  act(() => Realm.setKeyValue(OPEN_PAYMENTS, []));
  confirm('this');
  expect(result.current.stage).toBe('paid');
  act(() => result.current.begin(start));
  expect(start).toHaveBeenCalledOnce();
});

it('ends once the money of an earlier payment has come, whatever becomes of the next one', () => {
  startWithoutServers();
  const { result, rerender } = renderHook(usePayment, { initialProps: 'this' });
  const start = vi.fn<(close: PaymentClose) => void>();
  act(() => result.current.begin(start));
  const leave = () => act(() => start.mock.lastCall![0]('Left.', undefined, 'broken off'));
  // The page may be about something else meanwhile.
  rerender('that');
  confirm('that');
  rerender('this');
  leave();
  expect(result.current.stage).toBe('ready');
  act(() => result.current.begin(start));
  rerender('that');
  confirm('this');
  rerender('this');
  expect(result.current.stage).toBe('paying');
  leave();
  expect(result.current.stage).toBe('paid');
});
