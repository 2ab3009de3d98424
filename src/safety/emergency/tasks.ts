import { failureText } from '../../net';
import * as api from './api';
import { helpersIn, type Place } from './people';
import type { Call, Situation, Step, Task } from './rules';

async function send(place: Place): Promise<Step> {
  const outcome = await api.sendAlert(place);
  if (outcome.ok) return { step: 'sent', at: Date.now() };
  if (api.isRefused(outcome)) return { step: 'refused', words: failureText(outcome) };
  return { step: outcome.outcome === 'not sent' ? 'unsent' : 'unanswered' };
}

async function ask(uid: number): Promise<Step | undefined> {
  const outcome = await api.isEmergencyActive(uid);
  if (outcome.ok) return outcome.data ? { step: 'active', at: Date.now() } : { step: 'inactive' };
  return api.isRefused(outcome) ? { step: 'unclear', words: failureText(outcome) } : undefined;
}

/** The servers may have ended it and say so only when they are asked. */
async function end({ responders }: Call, uid: number): Promise<Step> {
  const isHelped = helpersIn(responders).length > 0;
  const { ok } = await (isHelped ? api.closeAlert() : api.cancelAlert());
  const isOver = ok || (await api.isEmergencyActive(uid)).data === false;
  return { step: isOver ? 'ended' : 'not ended' };
}

/** Does what is due; the answer is the step that comes of it, if any. `uid` is the user's own number. */
export async function carryOut(
  task: Task,
  situation: Situation,
  uid: number,
): Promise<Step | undefined> {
  if (situation?.kind !== 'call') return ask(situation?.victim.uid ?? uid);
  if (task === 'send' && situation.place) return send(situation.place);
  return task === 'end' ? end(situation, uid) : ask(uid);
}
