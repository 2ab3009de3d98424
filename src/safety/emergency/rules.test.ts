import { expect, it } from 'vitest';
import { stageOf } from './origin/look';
import { after, isDone, newsOf, type Situation, type Step, taskOf } from './rules';

const DIYA = { uid: 5, nm: 'Diya', cmob: '+915555500002' };
const KABIR = { uid: 3, fn: 'Kabir', cmob: '+915555500003' };
const at = 1_790_000_000_000;
const words = 'Not now.';

/** Each step with what it usually brings along. */
const STEPS: { readonly [Name in Step['step']]: Extract<Step, { step: Name }> } = {
  called: { step: 'called', at },
  returned: { step: 'returned', at },
  stopped: { step: 'stopped', at },
  left: { step: 'left' },
  asked: { step: 'asked', at, victim: DIYA },
  accepting: { step: 'accepting' },
  declined: { step: 'declined' },
  placed: { step: 'placed', place: [26.9, 75.8] },
  connected: { step: 'connected' },
  sending: { step: 'sending' },
  sent: { step: 'sent', at },
  refused: { step: 'refused', words },
  unsent: { step: 'unsent' },
  unanswered: { step: 'unanswered' },
  ended: { step: 'ended' },
  'not ended': { step: 'not ended' },
  overtaken: { step: 'overtaken' },
  confirmed: { step: 'confirmed', at },
  denied: { step: 'denied', words },
  unconfirmed: { step: 'unconfirmed', words },
  active: { step: 'active', at },
  inactive: { step: 'inactive' },
  unclear: { step: 'unclear', words },
  helpers: { step: 'helpers', at, list: [KABIR] },
  moved: { step: 'moved', victim: { ...DIYA, nm: 'D.' } },
  terminated: { step: 'terminated' },
};
const NOBODY: Step = { step: 'helpers', at, list: [] };

function walk(steps: string): { before: Situation; now: Situation } {
  return steps.split(', ').reduce<{ before: Situation; now: Situation }>(
    ({ now }, name) => ({
      before: now,
      now: after(now, name === 'nobody' ? NOBODY : STEPS[name as Step['step']]),
    }),
    { before: undefined, now: undefined },
  );
}

function statusOf(situation: Situation): string | undefined {
  if (situation?.kind === 'call') return stageOf(situation);
  return situation && (isDone(situation) ? 'over' : (situation.isExpected ?? 'asked'));
}

it.each([
  // The way out
  ['called', 'locating', undefined],
  ['called, placed', 'held', 'send'],
  ['called, placed, sending', 'sending', 'ask'],
  ['called, placed, sending, sent', 'searching', undefined],
  ['called, placed, sending, unsent', 'held', 'send'],
  ['called, placed, sending, unanswered', 'unsure', 'ask'],
  ['called, placed, sending, unanswered, active', 'searching', undefined],
  ['called, placed, sending, unanswered, inactive', 'held', 'send'],
  // A refusal stands only when there is no call
  ['called, placed, sending, refused', 'unsure', 'ask'],
  ['called, placed, sending, refused, inactive', 'refused', undefined],
  ['called, placed, sending, refused, active', 'searching', undefined],
  // Helpers come and go, maybe before the answer
  ['called, placed, sending, helpers, sent', 'helped', undefined],
  ['called, placed, sending, sent, helpers, nobody', 'alone', undefined],
  ['called, placed, sending, sent, nobody, helpers', 'helped', undefined],
  ['called, placed, sending, sent, connected', 'searching', 'ask'],
  ['called, placed, sending, sent, connected, inactive', 'over', undefined],
  ['called, placed, sending, sent, connected, helpers, inactive', 'helped', undefined],
  // Whoever was coming can still be called
  ['called, placed, sending, sent, helpers, connected, active', 'helped', undefined],
  ['called, placed, sending, sent, terminated, helpers', 'over', undefined],
  // Of a call that has not begun
  ['called, terminated, helpers', 'locating', undefined],
  // The user leaves
  ['called, placed, left', 'uncalled', undefined],
  ['called, placed, sending, left, unsent', 'uncalled', undefined],
  ['called, placed, sending, left, unanswered', 'doubtful', 'ask'],
  ['called, placed, sending, left, unanswered, inactive', 'uncalled', undefined],
  ['called, placed, sending, left, unanswered, active', 'searching', undefined],
  ['called, placed, sending, left, unanswered, returned, inactive', 'held', 'send'],
  ['called, placed, sending, sent, left', 'searching', undefined],
  ['called, placed, sending, sent, terminated, left', undefined, undefined],
  // The user stops it
  ['called, placed, stopped', 'uncalled', undefined],
  ['called, placed, sending, stopped, unsent', 'uncalled', undefined],
  ['called, placed, sending, unanswered, stopped', 'unsure', 'end'],
  ['called, placed, sending, unanswered, stopped, not ended', 'delayed', 'end'],
  ['called, placed, sending, unanswered, stopped, left, ended', 'over', undefined],
  ['called, placed, sending, stopped, sent, ended', 'ended', undefined],
  ['called, placed, sending, sent, stopped, not ended, connected', 'delayed', 'end'],
  ['called, placed, sending, sent, stopped, terminated', 'ended', undefined],
  // … and calls anew
  ['called, placed, sending, sent, stopped, not ended, called', 'locating', undefined],
  ['called, placed, sending, sent, stopped, not ended, called, placed, active', 'unsure', 'send'],
  [
    'called, placed, sending, sent, stopped, not ended, called, placed, sending, unsent, stopped',
    'unsure',
    'end',
  ],
  ['called, placed, sending, sent, stopped, not ended, called, left', 'doubtful', 'ask'],
  ['called, placed, sending, sent, stopped, called, ended, placed', 'held', 'send'],
  ['called, placed, sending, sent, stopped, called, placed, sending, terminated', 'sending', 'ask'],
  [
    'called, placed, sending, sent, stopped, called, helpers, stopped, called, ended',
    'locating',
    undefined,
  ],
  // … while the servers still owe the answer to the call before, or tell its end
  ['called, placed, sending, stopped, called, sent, placed', 'unsure', 'send'],
  [
    'called, placed, sending, stopped, called, refused, placed, sending, unanswered, inactive',
    'held',
    'send',
  ],
  [
    'called, placed, sending, sent, stopped, called, placed, sending, stopped, terminated',
    'sending',
    'end',
  ],
  ['called, placed, sending, sent, overtaken, inactive, placed', 'held', 'send'],
  ['called, stopped, called', 'locating', undefined],
  ['called, placed, sending, sent, returned', 'searching', 'ask'],
  // A call from before a sign-in, and one that is gone
  ['active', 'searching', undefined],
  ['inactive', undefined, undefined],
  ['returned', 'over', undefined],

  // Somebody else's
  ['asked', 'asked', 'ask'],
  ['asked, active', 'asked', undefined],
  ['asked, inactive', 'over', undefined],
  ['asked, unclear', 'asked', undefined],
  ['asked, active, accepting', 'maybe', undefined],
  ['asked, active, accepting, unconfirmed', 'maybe', undefined],
  ['asked, active, accepting, confirmed', 'yes', undefined],
  ['asked, active, accepting, confirmed, connected', 'yes', 'ask'],
  ['asked, active, accepting, confirmed, asked', 'yes', 'ask'],
  ['asked, active, accepting, confirmed, terminated, left', undefined, undefined],
  ['asked, active, accepting, denied', 'over', undefined],
  ['asked, active, accepting, declined, confirmed', undefined, undefined],
  ['asked, active, accepting, declined, asked, confirmed', 'asked', 'ask'],
  // Whoever needs help comes to nobody
  ['asked, called', 'locating', undefined],
  ['called, asked', 'locating', undefined],
])('%s: it is %s, and the servers have to %s', (steps, status, task) => {
  const { now } = walk(steps);
  expect([statusOf(now), taskOf(now)]).toEqual([status, task]);
});

it.each([
  ['called, placed, sending', undefined],
  ['called, placed, sending, unanswered, active', 'EMER_GOES_ON'],
  ['called, placed, sending, left', 'EMER_MAY_BE_CALLED'],
  ['called, placed, left', 'EMER_NOT_CALLED'],
  ['called, placed, sending, refused, inactive', 'EMER_NOT_CALLED'],
  ['called, placed, sending, sent, helpers', 'EMER_HELP_COMES'],
  ['called, placed, sending, sent, helpers, helpers', undefined],
  ['called, placed, sending, sent, helpers, nobody', 'EMER_ALERT_NO_RES'],
  ['called, placed, sending, sent, nobody', 'EMER_ALERT_NO_RES'],
  ['called, placed, sending, sent, nobody, nobody', undefined],
  ['called, placed, sending, sent, stopped, helpers', undefined],
  ['called, placed, sending, sent, terminated', 'EMER_ALERT_CANCEL_REQ'],
  ['active', 'EMER_GOES_ON'],
  ['asked, active, terminated', undefined],
  ['asked, active, accepting, confirmed, terminated', 'EMR_ALERT_CANCEL'],
])('%s: whoever does not see that hears %s', (steps, news) => {
  const { before, now } = walk(steps);
  expect(newsOf(before, now)?.[0]).toBe(news);
});

it('shows where a victim was last when news comes without a place', () => {
  const coord = [26.9, 75.8] as const;
  const asked = after(undefined, { ...STEPS.asked, victim: { ...DIYA, coord } });
  const moved = after(asked, STEPS.moved);
  expect(moved).toMatchObject({ victim: { nm: 'D.', coord } });
});
