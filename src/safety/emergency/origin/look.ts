import type { LabelKey } from '../../../store';
import { type Call, isNext } from '../rules';

/** How things stand with a call for help, for the one who has called. */
type Stage =
  | 'locating'
  | 'held'
  | 'sending'
  | 'unsure'
  | 'doubtful'
  | 'searching'
  | 'helped'
  | 'alone'
  | 'delayed'
  | NonNullable<Call['end']>;

export function stageOf({
  end,
  isEndDelayed,
  isSending,
  isOut,
  wish,
  place,
  helpers,
  follows,
}: Call): Stage {
  if (end) return end;
  if (wish === 'end' && isEndDelayed) return 'delayed';
  if (isSending) return 'sending';
  if (isOut === false) return place ? 'held' : 'locating';
  if (isNext({ follows, wish }) && !place) return 'locating';
  if (!isOut) return wish ? 'unsure' : 'doubtful';
  if (!helpers) return 'searching';
  return helpers.length ? 'helped' : 'alone';
}

interface Look {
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
  // The user has left before that was known.
  doubtful: { status: ['EMER_UNSURE'], button: 'EMER_ALERT_STOP' },
  searching: { status: ['EMR_ALERT_SEARCHING'], button: 'EMER_ALERT_STOP' },
  helped: { status: ['EMER_ALERT_CALL_RES'], button: 'EMER_ALERT_OKAY' },
  alone: { status: ['EMER_ALERT_CUS_CONT'], button: 'EMER_ALERT_STOP' },
  // It ends by itself once that is possible.
  delayed: { status: ['EMER_NOT_ENDED'], button: 'CLOSE' },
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
