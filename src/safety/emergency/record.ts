import { isRecord } from '../../base/shapes';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { hasTriggered, markTriggered, resetTriggered, triggerValue } from '../../store/triggers';
import { victimIn } from './people';
import { isDone, type Situation } from './rules';

const {
  EMERGENCY_IN_PROGRESS: KEY,
  EMERGENCY_COUNT: COUNT,
  EMERGENCY_UNREAD: UNREAD,
} = REALM_KEY_VALUE_KEYS;

/** Nobody returns after a restart to an emergency that is older, in ms. */
const FRESH = 1_200_000;

/** What outlives the page and a restart: the user is a victim, or a helper. */
function recordOf(situation: Situation): object | undefined {
  if (!situation || isDone(situation)) return undefined;
  if (situation.kind === 'request') {
    const { ts, victim, isExpected } = situation;
    return {
      isResponder: true,
      ts,
      data: { victim, isRequestAccepted: isExpected === 'yes' || undefined },
      isUnsure: isExpected === 'maybe' || undefined,
    };
  }
  const { isOut, wish, since, ts, responders, stoppedAt } = situation;
  return {
    isVictim: true,
    ts: since ?? ts,
    responders,
    // It may be out, or not: the user still wants it to go out, has left, or wants it to end.
    isUnsure: !isOut || undefined,
    isWanted: (!isOut && wish === 'help') || undefined,
    isStopped: wish === 'end' || undefined,
    stoppedAt: wish === 'end' ? stoppedAt : undefined,
  };
}

export function keep(situation: Situation): void {
  const record = recordOf(situation);
  const text = record && JSON.stringify(record);
  if (!text) resetTriggered(KEY);
  else if (!hasTriggered(KEY) || triggerValue(KEY) !== text) markTriggered(KEY, text);
}

function read(): Record<string, unknown> | undefined {
  if (!hasTriggered(KEY)) return undefined;
  try {
    const record: unknown = JSON.parse(triggerValue(KEY));
    return isRecord(record) ? record : undefined;
  } catch {
    return undefined;
  }
}

/** Until the servers have said whether a call from before the sign-in is on. */
export function keepQuestion(): void {
  if (!hasTriggered(KEY)) markTriggered(KEY, JSON.stringify({ isUnknown: true }));
}

/** Whether a call is on only the servers know: an old wish to end one may hit another made since. */
export function isQuestionKept(): boolean {
  const { isUnknown, isStopped } = read() ?? {};
  return !!(isUnknown || isStopped) && !kept();
}

/** The emergency that the end of the application has cut off. */
export function kept(): Situation {
  const { ts, data, responders, ...record } = read() ?? {};
  if (typeof ts !== 'number') return undefined;
  const since = typeof record.stoppedAt === 'number' ? record.stoppedAt : ts;
  if (Date.now() - since >= FRESH) return undefined;
  if (record.isVictim === true) {
    const isOut = record.isUnsure ? undefined : true;
    const isWanted = isOut || record.isWanted;
    const wish = record.isStopped ? 'end' : isWanted ? 'help' : undefined;
    return {
      kind: 'call',
      ts,
      isOut,
      wish,
      stoppedAt: record.isStopped ? since : undefined,
      since: isOut && ts,
      responders,
      isStale: isOut,
    };
  }
  const { victim: asking, isRequestAccepted } = isRecord(data) ? data : {};
  const victim = victimIn(asking);
  if (record.isResponder !== true || !victim) return undefined;
  const isExpected = isRequestAccepted === true ? 'yes' : record.isUnsure ? 'maybe' : undefined;
  return { kind: 'request', ts, victim, isExpected, isStale: true };
}

/** The seconds before a call run; the application may end meanwhile. */
export const keepCount = (): void => markTriggered(COUNT);
export const forgetCount = (): void => resetTriggered(COUNT);

/** The user may not have read yet that nobody has been called. */
export const keepUnread = (): void => markTriggered(UNREAD);
export const forgetUnread = (): void => resetTriggered(UNREAD);

/** Whether the user may wait for help that nobody has called. */
export const isUntold = (): boolean => hasTriggered(COUNT) || hasTriggered(UNREAD);
