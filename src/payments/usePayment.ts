import { useRef, useState } from 'react';
import { type PaymentClose, type PaymentEnd, useEvents } from '../base/bus';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { useKeyValue } from '../ui/hooks';
import { waitingPayment } from './confirmation';

export type PaymentStage = 'ready' | 'paying' | Exclude<PaymentEnd, 'broken off' | 'busy'>;

/**
 * How far a page is with what it sells, in the words that `buy` has for it. `begin` does nothing while
 * its last payment is under way, and after one that went well; when money may be on its way, also since
 * an earlier start of the application, it is looked for again.
 */
export function usePayment(about: string) {
  useKeyValue(REALM_KEY_VALUE_KEYS.OPEN_PAYMENTS);
  const [known, setKnown] = useState<{ about: string; stage: 'ready' | 'paying' | 'paid' }>();
  /** What is being paid for: the page may be about something else by now. */
  const paying = useRef<string>(undefined);
  /** The money of an earlier payment may come while the user is about to pay again. */
  const hasCome = useRef(false);
  const own = known?.about === about ? known.stage : 'ready';
  const stage: PaymentStage = own === 'ready' && waitingPayment(about) ? 'unconfirmed' : own;

  const begin = (start: (close: PaymentClose) => void, onPaid?: () => void) => {
    if (paying.current !== undefined || stage === 'paid') return;
    paying.current = about;
    hasCome.current = false;
    setKnown({ about, stage: 'paying' });
    start((_error, _data, end) => {
      paying.current = undefined;
      const isPaid = end === 'paid' || hasCome.current;
      setKnown({ about, stage: isPaid ? 'paid' : 'ready' });
      if (isPaid) onPaid?.();
    });
  };
  useEvents({
    PAYMENT_CONFIRMED: (what) => {
      if (what === paying.current) hasCome.current = true;
      else if (what === about && paying.current === undefined) setKnown({ about, stage: 'paid' });
    },
  });
  return { stage, begin };
}
