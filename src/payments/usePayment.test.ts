import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { EVENT_TYPES, type PaymentClose } from '../base/bus';
import { EE } from '../base/services';
import { Realm } from '../store';
import { startWithoutServers } from '../testing';
import { VERIFY_PATH } from './api';
import { usePayment } from './usePayment';

const confirm = (about: string) => act(() => EE.emitEvent(EVENT_TYPES.PAYMENT_CONFIRMED, about));

it('knows an unconfirmed payment of an earlier start, and hears when its money has come', () => {
  startWithoutServers();
  const data = JSON.stringify({ tr_id: 't1', payFor: 2, about: 'this', since: Date.now() });
  Realm.write(() => Realm.create('OfflineData', { id: 1, handler: VERIFY_PATH, data }));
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
  act(() => Realm.write(() => Realm.delete(Realm.objects('OfflineData'))));
  confirm('this');
  expect(result.current.stage).toBe('paid');
  act(() => result.current.begin(start));
  expect(start).toHaveBeenCalledOnce();
});
