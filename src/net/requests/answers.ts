import { isRecord } from '../../base/shapes';
import { showToast } from '../../host';
import { getLabel, type LabelKey } from '../../store';
import { type Outcome, type RequestOptions, request } from './request';

/** How a request ended for the user: with what was asked for, or with a text that says why not. */
export type Answer<T = unknown> = { ok: true; data: T } | { ok: false; text: string };

/** What a server says to the user, if anything; it stands alone, or within a record. */
export function wordsOf(data: unknown): string | undefined {
  const words = isRecord(data) ? (data.msg ?? data.text) : data;
  return typeof words === 'string' && words ? words : undefined;
}

/** A refusal in the server's own words where it has any, every other failure in ours. */
export function failureText({ outcome, data }: Outcome<unknown>, ours?: LabelKey): string {
  const words = wordsOf(data);
  if (words) return words;
  return getLabel(ours ?? (outcome === 'answer' ? 'SOMETHING_WRONG' : 'UNABLE_TO_CONNECT'));
}

/** The answer to a request; `failure` says what did not work where the server does not. */
export async function answerOf<T>(
  request: Promise<Outcome<T>>,
  failure?: LabelKey,
): Promise<Answer<T>> {
  const outcome = await request;
  return outcome.ok
    ? { ok: true, data: outcome.data }
    : { ok: false, text: failureText(outcome, failure) };
}

/** Asks the server for something that the user hears of. */
export const ask = <T = unknown>(
  options: RequestOptions<T>,
  failure?: LabelKey,
): Promise<Answer<T>> => answerOf(request<T>(options), failure);

/** Whether the request went well; if not, the user has been told. */
export async function didWork(request: Promise<Outcome<unknown>>): Promise<boolean> {
  const answer = await answerOf(request);
  if (!answer.ok) showToast(answer.text, true);
  return answer.ok;
}
