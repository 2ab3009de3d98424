import { CL, type Reply } from '../../base/services';

/** How long a request waits for its answer. */
export const PATIENCE_MS = 30_000;

/**
 * The same with files. What the phone has taken over from us counts as sent, and may need that long to
 * leave it on a slow line.
 */
export const PATIENCE_WITH_FILES_MS = 120_000;

export type End = Reply | 'not sent' | 'no answer';

/**
 * Starts a request; false says that it could not be sent, and a function takes it back. Signs of life
 * renew the patience.
 */
export type Start = (onReply: (reply: Reply) => void, onProgress: () => void) => unknown;

/**
 * One request from its start to its end, of which there is exactly one: a reply, or the reason why
 * there is none. What arrives later is dropped. Returns whether the request was sent.
 */
export function exchange(start: Start, onEnd: (end: End) => void, patience = PATIENCE_MS): boolean {
  let listener: typeof onEnd | undefined = onEnd;
  let timer: ReturnType<typeof setTimeout>;
  let started: unknown;
  const finish = (end: End) => {
    const listening = listener;
    // Whoever still holds the callback of a lost request holds nothing else.
    listener = undefined;
    clearTimeout(timer);
    listening?.(end);
  };
  const waitAnew = () => {
    clearTimeout(timer);
    if (listener) timer = setTimeout(giveUp, patience);
  };
  const giveUp = () => {
    finish('no answer');
    if (typeof started === 'function') started();
  };
  waitAnew();
  let wasSent = false;
  try {
    started = start(finish, waitAnew);
    wasSent = started !== false;
  } catch (error) {
    CL.logException('A request could not be put together', error);
  }
  if (!wasSent) finish('not sent');
  return wasSent;
}
