import { getDayStartTS } from '../../base/time/boundaries';
import { getHourMin } from '../../base/time/clock';
import type { DailyWindow } from '../triggers/windows';

export const clockTime = (ts: number): string => getHourMin(new Date(ts));

/** A time of day, in ms after midnight, as it is shown. */
export const timeOfDay = (ms: number): string => clockTime(getDayStartTS() + ms);

export const windowText = ({ sts = 0, ets = 0 }: DailyWindow): string =>
  `${timeOfDay(sts)} - ${timeOfDay(ets)}`;
