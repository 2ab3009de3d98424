/*
 * Turns a stored parking into what the form holds, and the form into what is sent. `isComplete`
 * has to come before `recordOf` and `changeOf`, whose types demand both times.
 */
import { CUSTOM_ALERT_TYPES, NOTIF_TYPE, SAFE_PARK_TYPES } from '../../store/constants';
import type { SafeParkingChange, SafeParkingRecord } from '../triggers/customAlert';
import type { SafeParkingRow } from '../triggers/rows';
import { withEndAfterStart } from '../triggers/windows';

/** A schedule as its form holds it; the times are ms after midnight. */
export interface Schedule {
  title: string;
  sts?: number;
  ets?: number;
  notifTypes: readonly number[];
  /** Absent until somebody has chosen. */
  gfIds?: readonly number[];
}

export const scheduleOf = (parking: SafeParkingRow | undefined): Schedule => ({
  title: parking?.nm ?? '',
  sts: parking?.sts,
  ets: parking?.ets,
  notifTypes: parking?.notifTypes ?? [NOTIF_TYPE.MOTION, NOTIF_TYPE.IGNITION_ON],
  gfIds: parking?.gfIds,
});

type Complete = Schedule & { sts: number; ets: number };

/**
 * Times are compared with undefined because midnight is 0 and counts as chosen. A title of nothing
 * but spaces does not count.
 */
export const isComplete = (schedule: Schedule): schedule is Complete =>
  schedule.title.trim() !== '' &&
  schedule.sts !== undefined &&
  schedule.ets !== undefined &&
  schedule.notifTypes.length > 0;

export const recordOf = ({ sts, ets, ...schedule }: Complete, vid: number): SafeParkingRecord => ({
  ...schedule,
  sts,
  ets: withEndAfterStart(sts, ets),
  typ: CUSTOM_ALERT_TYPES.SAFE_PARK,
  spTyp: SAFE_PARK_TYPES.SCHEDULED,
  vehIdArr: [vid],
});

/** Whoever saves a schedule wants it on, today as well. */
export function changeOf(schedule: Complete, vid: number, idx: number): SafeParkingChange {
  // A change is the record of a new schedule without `typ`; `spTyp` stays in it.
  const { typ: _, ...record } = recordOf(schedule, vid);
  return { ...record, idx, isEnabled: true, skipTill: null };
}
