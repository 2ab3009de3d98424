import { useRef } from 'react';
import type { Outcome } from '../../../net';
import { getLang } from '../../../store';
import type { UserRecord } from '../records';
import { Services } from '../Services';

/**
 * Ends requests that create an account. When the answer to one was lost, the account may be there, and
 * every further try is refused; the user then gets in with the number and the password just typed.
 */
export function useLostAnswers(mobileNum: string) {
  const mayExist = useRef(false);
  return async <T extends UserRecord>(
    request: Promise<Outcome<T>>,
    pwd: string,
  ): Promise<Outcome<T | UserRecord>> => {
    const outcome = await request;
    if (outcome.ok) return outcome;
    if (outcome.outcome !== 'answer') {
      mayExist.current ||= outcome.outcome !== 'not sent';
      return outcome;
    }
    if (!mayExist.current) return outcome;
    const entrance = await Services.instance.login(
      { mobileNum },
      { pwd, alang: Number(getLang()) },
    );
    return entrance.ok ? entrance : outcome;
  };
}
