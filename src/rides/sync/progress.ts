import type { EventPayloads } from '../../base/bus';

/** How far the phone has come with a vehicle's past, in percent. */
export interface TimelineProgress {
  denominator: number;
  progress: number;
}

/** 100 says that all is done, which only the end of the whole job does. */
const MOST = 99;

/** What a message of the job makes of a vehicle's progress; nothing when it comes out of turn. */
export function progressAfter(
  before: TimelineProgress | undefined,
  { denominator, numerator }: EventPayloads['VEH_TL_STATUS'][0],
): TimelineProgress | undefined {
  if (denominator) return { denominator, progress: 0 };
  if (!before) return undefined;
  const done = Math.round(
    ((before.denominator - (numerator ?? Number.NaN)) / before.denominator) * 100,
  );
  return { ...before, progress: Math.min(MOST, Math.max(0, done || 0)) };
}
