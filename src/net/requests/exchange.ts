import { CL, type Reply } from '../../base/services';

/** How long a request waits for its answer. */
export const PATIENCE_MS = 30_000;

export type End = Reply | 'not sent' | 'no answer';

/** Starts a request; false says that it could not be sent. Signs of life renew the patience. */
export type Start = (onReply: (reply: Reply) => void, onProgress: () => void) => unknown;

/**
 * One request from its start to its end, of which there is exactly one: a reply, or the reason why
 * there is none. What arrives later is dropped. Returns whether the request was sent.
 */
export function exchange(start: Start, onEnd: (end: End) => void): boolean {
  let listener: typeof onEnd | undefined = onEnd;
  let timer: ReturnType<typeof setTimeout>;
  const finish = (end: End) => {
    const listening = listener;
    // Whoever still holds the callback of a lost request holds nothing else.
    listener = undefined;
    clearTimeout(timer);
    listening?.(end);
  };
  const waitAnew = () => {
    clearTimeout(timer);
    if (listener) timer = setTimeout(finish, PATIENCE_MS, 'no answer');
  };
  waitAnew();
  let wasSent = false;
  try {
    wasSent = start(finish, waitAnew) !== false;
  } catch (error) {
    CL.logException('A request could not be put together', error);
  }
  if (!wasSent) finish('not sent');
  return wasSent;
}
