import { isRecord } from '../../base/shapes';
import { showToast } from '../../host';
import { isForLater } from '../../host/servers';
import { getLabel, type LabelKey } from '../../store';
import { type Outcome, type RequestOptions, request } from './request';

/**
 * How a request ended for the user: with what was asked for, or with a text that says why not. What a
 * server has refused need not be asked for again; it may be about something that is gone.
 */
export type Answer<T = unknown> =
  { ok: true; data: T } | { ok: false; text: string; isRefused?: boolean; isGone?: boolean };

/** What a server says to the user, if anything; it stands alone, or within a record. */
export function wordsOf(data: unknown): string | undefined {
  const words = isRecord(data) ? (data.msg ?? data.text) : data;
  return typeof words === 'string' && words ? words : undefined;
}

/** What a request has come to, in either form. */
export type End<T = unknown> = Outcome<T> | Answer<T>;

/** A refusal in the server's own words where it has any, every other failure in ours. */
export function failureText(end: End, ours?: LabelKey): string {
  if ('text' in end) return end.text;
  const words = wordsOf(end.data);
  if (words) return words;
  const isAnswered = 'outcome' in end && end.outcome === 'answer';
  return getLabel(ours ?? (isAnswered ? 'SOMETHING_WRONG' : 'UNABLE_TO_CONNECT'));
}

const NOT_FOUND = 404;

/** The answer to a request; `failure` says what did not work where the server does not. */
export async function answerOf<T>(
  request: Promise<Outcome<T>>,
  failure?: LabelKey,
): Promise<Answer<T>> {
  const outcome = await request;
  return outcome.ok
    ? { ok: true, data: outcome.data }
    : {
        ok: false,
        text: failureText(outcome, failure),
        isRefused: isDecided(outcome),
        isGone: outcome.status === NOT_FOUND,
      };
}

/** The server has done what it was asked, or refused it; after any other end it has to be asked again. */
export const isDecided = ({ ok, status }: Outcome<unknown>): boolean =>
  ok || (status >= 400 && !isForLater(status));

/** The same for a deletion: what is gone already, from another phone of the user, is deleted, too. */
export async function deletionOf(request: Promise<Outcome<unknown>>): Promise<Answer> {
  const answer = await answerOf(request);
  return !answer.ok && answer.isGone ? { ok: true, data: undefined } : answer;
}

/** Asks the server for something that the user hears of. */
export const ask = <T = unknown>(
  options: RequestOptions<T>,
  failure?: LabelKey,
): Promise<Answer<T>> => answerOf(request<T>(options), failure);

/** Whether a request went well; if not, the user is told why. */
export function didWork<Ended extends End>(end: Ended): end is Extract<Ended, { ok: true }> {
  if (!end.ok) showToast(failureText(end), true);
  return end.ok;
}
