import { type Helper, helpersIn, type Place, type Victim } from './people';

/** The user's own call for help. */
export interface Call {
  kind: 'call';
  /** When it began, in epoch ms. */
  ts: number;
  /** What is: the servers have it, or have it not. Nothing while nobody knows. */
  isOut?: boolean;
  /** What the user wants. Whoever has left before it was known to be out wants neither. */
  wish?: 'help' | 'end';
  /** When the user has last wanted it to end. */
  stoppedAt?: number;
  /** Where the phone is, until the call is out. */
  place?: Place;
  /** When it went out. */
  since?: number;
  /** Who is coming, as the servers have sent it last … */
  responders?: unknown;
  /** … and as it is shown; nothing while they have sent nothing since the application started. */
  helpers?: readonly Helper[];
  /** The phone was without a connection since: somebody may have thought better of it. */
  areHelpersUnsure?: boolean;
  /** At some time nobody was coming. */
  wasAlone?: boolean;
  isSending?: boolean;
  /** The call before it may still be on, while this one has yet to go out, or is on its way. */
  follows?: 'waiting' | 'gone';
  /** Something may have been missed without a connection. */
  isStale?: boolean;
  /** It is to end, which could not be done yet. */
  isEndDelayed?: boolean;
  /** Why the servers have not taken it, in their own words. */
  refusal?: string;
  /** How it has ended. */
  end?: 'refused' | 'uncalled' | 'over' | 'ended';
}

/** Somebody else's call, to which the user is asked to come. */
export interface Request {
  kind: 'request';
  /** When the user was asked, or has accepted, in epoch ms. */
  ts: number;
  victim: Victim;
  /** What is: the call is on, or over. Nothing while nobody knows. */
  isOn?: boolean;
  /** Whether the victim counts on the user. */
  isExpected?: 'maybe' | 'yes';
  isAnswering?: boolean;
  isStale?: boolean;
  /** What the servers say of it. */
  words?: string;
}

/** The one emergency that the user is in, if any. */
export type Situation = Call | Request | undefined;

/** All that can happen to it. */
export type Step =
  // The user
  | { step: 'called'; at: number; isUnsure?: boolean }
  | { step: 'returned'; at: number }
  | { step: 'stopped'; at: number }
  | { step: 'left' }
  | { step: 'asked'; at: number; victim: Victim; hasAccepted?: boolean }
  | { step: 'accepting' }
  | { step: 'declined' }
  // The phone
  | { step: 'placed'; place: Place }
  | { step: 'connected' }
  // The way of a call to the servers, and of its end
  | { step: 'sending' }
  | { step: 'sent'; at: number }
  | { step: 'refused'; words: string }
  | { step: 'unsent' }
  | { step: 'unanswered' }
  | { step: 'ended' }
  | { step: 'not ended' }
  | { step: 'overtaken' }
  // The way of an answer to somebody else's
  | { step: 'confirmed'; at: number }
  | { step: 'denied'; words: string }
  | { step: 'unconfirmed'; words: string }
  // The servers
  | { step: 'active'; at: number }
  | { step: 'inactive' }
  | { step: 'unclear'; words: string }
  | { step: 'helpers'; at: number; list: unknown }
  | { step: 'moved'; victim: Victim }
  | { step: 'terminated'; isLate?: boolean };

type Steps<Of> = {
  readonly [Name in Step['step']]?: (
    situation: Of,
    step: Extract<Step, { step: Name }>,
  ) => Situation;
};

/** Another call may still be on: one that the user has ended, or one from before the sign-in. */
const called = (_: unknown, { at, isUnsure }: Extract<Step, { step: 'called' }>): Call => ({
  kind: 'call',
  ts: at,
  wish: 'help',
  ...(isUnsure ? { follows: 'waiting' } : { isOut: false }),
});

const asked: Steps<unknown>['asked'] = (_, { at, victim, hasAccepted }) => ({
  kind: 'request',
  ts: at,
  victim,
  isExpected: hasAccepted ? 'yes' : undefined,
  isStale: true,
});

const NONE: Steps<undefined> = {
  called,
  asked,
  returned: (_, { at }) => ({ kind: 'call', ts: at, end: 'over' }),
  // It was begun before the user has signed in here.
  active: (_, { at }) => ({ kind: 'call', ts: at, isOut: true, wish: 'help' }),
};

/** What the servers say is about the call before it. */
export const isNext = ({ follows, wish }: Pick<Call, 'follows' | 'wish'>): boolean =>
  follows === 'waiting' && wish === 'help';

const asOut = (call: Call, at: number): Call => ({
  ...call,
  isOut: true,
  follows: undefined,
  wish: call.wish ?? 'help',
  place: undefined,
  since: call.since ?? at,
  isSending: false,
  isStale: false,
  refusal: undefined,
});

/** The servers have none. What the user still wants goes out, again if need be. */
const asNotOut = (call: Call): Call => ({
  ...call,
  isOut: false,
  follows: undefined,
  isSending: false,
  // Whoever was coming came to a call that is over.
  responders: undefined,
  helpers: undefined,
  end: call.wish === 'help' ? undefined : 'uncalled',
});

/** Only whoever has ended a call that was out is asked how the help was. */
const asOver = (call: Call): Call => ({
  ...call,
  end: call.isOut && call.wish === 'end' ? 'ended' : 'over',
});

const CALL: Steps<Call> = {
  // A new call ends the wish to end the one before, which may still be on.
  called: (call, step) =>
    call.wish === 'end' ? called(call, { ...step, isUnsure: true }) : { ...call, wish: 'help' },
  // It may have been ended on another phone. Whoever had left before it was known to be out needs help again.
  returned: (call) =>
    call.isOut ? { ...call, isStale: true } : { ...call, wish: call.wish ?? 'help' },
  stopped: (call, { at }) =>
    call.isOut === false
      ? { ...call, end: 'uncalled' }
      : {
          ...call,
          wish: 'end',
          stoppedAt: at,
          isEndDelayed: false,
          // "Stop" and "I'm okay now" are two ways to end it; the user has pressed what the list offers.
          responders: call.helpers?.length ? call.responders : undefined,
        },
  left: (call) => {
    if (call.isOut === false) return { ...call, end: 'uncalled' };
    return call.isOut === undefined && call.wish === 'help' ? { ...call, wish: undefined } : call;
  },
  placed: (call, { place }) => (call.isOut ? call : { ...call, place }),
  connected: (call) =>
    call.isOut === false ? call : { ...call, isStale: true, areHelpersUnsure: true },

  sending: (call) => ({
    ...call,
    isOut: undefined,
    isSending: true,
    follows: call.follows && 'gone',
  }),
  sent: (call, { at }) => (isNext(call) ? call : asOut(call, at)),
  // Maybe only because one is on already, which is asked next.
  refused: (call, { words }) =>
    call.isOut || isNext(call) ? call : { ...call, isSending: false, refusal: words },
  unsent: (call) => {
    if (call.isOut) return call;
    return call.follows ? { ...call, isSending: false, follows: 'waiting' } : asNotOut(call);
  },
  unanswered: (call) => ({ ...call, isSending: false }),
  ended: (call) => (call.wish === 'end' ? asOver(call) : asNotOut(call)),
  'not ended': (call) => (call.wish === 'end' ? { ...call, isEndDelayed: true } : call),

  // The end of the call before may have hit this one, which then goes out again.
  overtaken: (call) => (call.isOut && call.wish === 'help' ? { ...call, isOut: undefined } : call),

  active: (call, { at }) => (call.isOut === false || isNext(call) ? call : asOut(call, at)),
  inactive: (call) => {
    // Helpers who have been heard of meanwhile count more.
    if (call.isOut === false || (call.isOut && !call.isStale)) return call;
    if (call.isOut || call.wish === 'end') return asOver(call);
    return call.refusal === undefined ? asNotOut(call) : { ...call, end: 'refused' };
  },
  helpers: (call, { at, list }) => {
    if (call.isOut === false || isNext(call)) return call;
    const helpers = helpersIn(list);
    const wasAlone = call.wasAlone || !helpers.length;
    return { ...asOut(call, at), responders: list, helpers, areHelpersUnsure: false, wasAlone };
  },
  // Before a call is known to be out, this may be about the one before it: the servers are asked.
  terminated: (call, { isLate }) => {
    if (!call.isOut) return call;
    // So may this, while the end of that one is awaited. Whoever was coming came to a call that is over.
    return isLate && call.wish === 'help'
      ? { ...call, isOut: undefined, responders: undefined, helpers: undefined }
      : asOver(call);
  },
};

const REQUEST: Steps<Request> = {
  called,
  asked: (request, step) =>
    request.isExpected && request.victim.uid === step.victim.uid
      ? { ...request, isStale: true }
      : asked(request, step),
  accepting: (request) => ({
    ...request,
    isExpected: request.isExpected ?? 'maybe',
    isAnswering: true,
    words: undefined,
  }),
  declined: () => undefined,
  connected: (request) => ({ ...request, isStale: true }),
  // Whoever has declined meanwhile, and is asked anew, has promised nothing.
  confirmed: (request, { at }) =>
    request.isExpected ? { ...request, ts: at, isExpected: 'yes', isAnswering: false } : request,
  denied: (request, { words }) => ({ ...request, isOn: false, isAnswering: false, words }),
  unconfirmed: (request, { words }) => ({ ...request, isAnswering: false, words }),
  active: (request) => ({ ...request, isOn: true, isStale: false, words: undefined }),
  inactive: (request) => ({ ...request, isOn: false, words: undefined }),
  unclear: (request, { words }) => ({ ...request, isStale: false, words }),
  // A phone that loses its position has last been where it was.
  moved: (request, { victim }) => ({
    ...request,
    victim: { ...victim, coord: victim.coord ?? request.victim.coord },
  }),
  terminated: (request) => ({ ...request, isOn: false, words: undefined }),
};

/** There is nothing more to do about it; it is only there to be read. */
export const isDone = (situation: Situation): boolean =>
  situation?.kind === 'call' ? !!situation.end : situation?.isOn === false;

function take<Of extends Situation>(steps: Steps<Of>, situation: Of, step: Step): Situation {
  const next = steps[step.step] as ((situation: Of, step: Step) => Situation) | undefined;
  return next ? next(situation, step) : situation;
}

/** What a step makes of the situation. One that does not concern it changes nothing. */
export function after(situation: Situation, step: Step): Situation {
  if (!situation) return take(NONE, undefined, step);
  if (isDone(situation)) {
    if (step.step === 'left') return undefined;
    return step.step === 'called' || step.step === 'asked' ? after(undefined, step) : situation;
  }
  return situation.kind === 'call' ? take(CALL, situation, step) : take(REQUEST, situation, step);
}

/** A call that has yet to leave the phone. */
export const isWaiting = (situation: Situation): boolean =>
  situation?.kind === 'call' && situation.isOut === false && !situation.end;

/** The servers have a call of the user, or may have one. */
export const mayBeOut = (situation: Situation): boolean =>
  situation?.kind === 'call' && situation.isOut !== false && !situation.end;

export type Task = 'send' | 'ask' | 'end';

/** What the servers are to be asked for next. */
export function taskOf(situation: Situation): Task | undefined {
  if (!situation || isDone(situation)) return undefined;
  if (situation.kind === 'request') return situation.isStale ? 'ask' : undefined;
  const { wish, isOut, isStale, place } = situation;
  if (wish === 'end') return 'end';
  if (isOut === false || isNext(situation)) return place && 'send';
  return isOut === undefined || isStale ? 'ask' : undefined;
}

/** The servers are asked for one thing at a time, but a call for help waits for no answer except its own. */
export const hasToWait = (task: Task, asking: Task | undefined, situation: Situation): boolean => {
  if (!asking || task !== 'send') return !!asking;
  return asking === 'send' && !(situation?.kind === 'call' && isNext(situation));
};

/** The emergency button leads back to it. */
export const isInProgress = (situation: Situation): boolean =>
  situation?.kind === 'call'
    ? !isDone(situation) && situation.wish !== 'end'
    : situation?.isOn === true;

/** Whoever needs help, or is on the way to somebody, is not asked to come to others. */
export const isTaken = (situation: Situation): boolean =>
  !isDone(situation) && (situation?.kind === 'call' || !!situation?.isExpected);

type News =
  | 'EMER_GOES_ON'
  | 'EMER_HELP_COMES'
  | 'EMER_ALERT_NO_RES'
  | 'EMER_MAY_BE_CALLED'
  | 'EMER_NOT_CALLED'
  | 'EMER_ALERT_CANCEL_REQ'
  | 'EMR_ALERT_CANCEL';

/**
 * What has changed for the user, who has to hear of it wherever they are: a label, and what the servers
 * or we have to say besides.
 */
export function newsOf(
  before: Situation,
  now: Situation,
): [news: News, words?: string] | undefined {
  if (now?.kind === 'request') {
    const { isExpected, words, victim } = now;
    return isDone(now) && isExpected ? ['EMR_ALERT_CANCEL', words ?? victim.nm] : undefined;
  }
  if (!now) return undefined;
  const { end, wish, isOut, helpers, refusal } = now;
  const known: Partial<Call> = before?.kind === 'call' ? before : {};
  if (end === 'refused' || end === 'uncalled') return ['EMER_NOT_CALLED', refusal];
  if (end) return ['EMER_ALERT_CANCEL_REQ'];
  if (!wish) return known.wish && ['EMER_MAY_BE_CALLED'];
  if (wish === 'end') return undefined;
  const wasHelped = !!known.helpers?.length;
  if (helpers && (!known.helpers || wasHelped !== helpers.length > 0)) {
    return [helpers.length ? 'EMER_HELP_COMES' : 'EMER_ALERT_NO_RES'];
  }
  return isOut && !known.isOut ? ['EMER_GOES_ON'] : undefined;
}
