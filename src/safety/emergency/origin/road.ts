import type { LabelKey } from '../../../store';

/** What can happen to a call for help. */
export type Step =
  | 'placed' // the phone knows where it is
  | 'online' // there is a connection again
  | 'accepted' // the server has the call
  | 'refused' // the server does not take it
  | 'unsent' // it has not left the phone
  | 'unanswered' // it may have arrived, or not
  | 'active' // the server knows of the call
  | 'inactive' // it knows of none
  | 'helpers' // people are coming
  | 'nobody' // nobody is, or no longer
  | 'terminated' // the server has ended it
  | 'dropped' // the user does not want it any more, before it is out
  | 'withdrawn' // the same, before that is known
  | 'ended'; // the user has ended it

export type Stage =
  | 'locating'
  | 'held'
  | 'sending'
  | 'unsure'
  | 'doubtful'
  | 'searching'
  | 'helped'
  | 'alone'
  | 'refused'
  | 'over'
  | 'uncalled'
  | 'ended';

const KNOWN = { helpers: 'helped', nobody: 'alone', terminated: 'over', ended: 'ended' } as const;
const RUNNING = { ...KNOWN, inactive: 'over' } as const;

/**
 * The way of a call for help from the first position to the end. A step that a stage does not name
 * changes nothing.
 */
const ROAD: Readonly<Record<Stage, Partial<Record<Step, Stage>>>> = {
  locating: { placed: 'sending', dropped: 'uncalled' },
  // Known place, but the servers have not got the call: it goes out by itself.
  held: { online: 'sending', dropped: 'uncalled' },
  sending: {
    ...KNOWN,
    accepted: 'searching',
    refused: 'refused',
    unsent: 'held',
    unanswered: 'unsure',
  },
  // Only a call that has not arrived goes out again.
  unsure: { ...KNOWN, active: 'searching', inactive: 'held', withdrawn: 'doubtful' },
  // The user has left or stopped it before that was known: it never goes out again by itself.
  doubtful: { ...KNOWN, active: 'searching', inactive: 'uncalled' },
  searching: RUNNING,
  helped: RUNNING,
  alone: RUNNING,
  refused: {},
  over: {},
  uncalled: {},
  ended: {},
};

export const after = (stage: Stage, step: Step): Stage => ROAD[stage][step] ?? stage;

interface Look {
  /** Stands until another stage has one. */
  header?: LabelKey;
  status: readonly LabelKey[];
  /** What the button under the map does. */
  button: 'EMER_ALERT_STOP' | 'EMER_ALERT_OKAY' | 'CLOSE';
}

/** What the user is told. */
export const LOOKS: Readonly<Record<Stage, Look>> = {
  locating: { status: ['SER_GEN_ALERT'], button: 'EMER_ALERT_STOP' },
  held: { status: ['SLOW_INTERNET', 'EMER_NOT_OUT'], button: 'EMER_ALERT_STOP' },
  sending: { status: ['EMER_SENDING'], button: 'EMER_ALERT_STOP' },
  unsure: { status: ['SLOW_INTERNET', 'EMER_UNSURE'], button: 'EMER_ALERT_STOP' },
  doubtful: { status: ['EMER_UNSURE'], button: 'EMER_ALERT_STOP' },
  searching: { status: ['EMR_ALERT_SEARCHING'], button: 'EMER_ALERT_STOP' },
  helped: { status: ['EMER_ALERT_CALL_RES'], button: 'EMER_ALERT_OKAY' },
  alone: {
    header: 'EMER_ALERT_NO_RES',
    status: ['EMER_ALERT_CUS_CONT'],
    button: 'EMER_ALERT_STOP',
  },
  // The server's own words say why.
  refused: { header: 'EMER_NOT_CALLED', status: [], button: 'CLOSE' },
  over: { header: 'EMER_ALERT_CANCEL_REQ', status: ['EMER_CAN_TEXT'], button: 'CLOSE' },
  uncalled: { header: 'EMER_NOT_CALLED', status: ['EMER_NOT_CALLED_TEXT'], button: 'CLOSE' },
  ended: { header: 'EMER_ALERT_CANCEL_REQ', status: [], button: 'CLOSE' },
};

/** How long the search for helpers has lasted, in ms; 0 when it has not begun, or takes too long. */
export function searchedFor(since: number | undefined, now: number): number {
  const elapsed = since === undefined ? 0 : now - since;
  return elapsed > 0 && elapsed < SEARCH ? elapsed : 0;
}

/** So long people are looked for, in ms. */
export const SEARCH = 600_000;
