import type { EventPayloads } from '../../../base/bus';
import { secondsToHms } from '../../../texts/dateTime';
import { distance, getFilteredSpeed } from '../../../texts/units';

/** What the phone tells of the ride that it records: seconds, metres, points and km/h. */
export type Totals = EventPayloads['USER_RIDE_HIST'][0];

/** The top speed never drops while a ride is recorded. */
export const withNewer = (known: Totals | undefined, newer: Totals): Totals => ({
  ...newer,
  tps: Math.max(known?.tps ?? 0, newer.tps),
});

/** In km/h. */
export const averageOf = ({ dst, dur }: Pick<Totals, 'dst' | 'dur'>): number =>
  dur ? (dst * 3.6) / dur : 0;

const speedText = (kmPerHour: number | undefined) => getFilteredSpeed(kmPerHour || 0, 2);

/** The figures in words; `speed` is that of the moment, in km/h. */
export const figureTexts = (totals: Totals | undefined, speed: number | undefined) => ({
  average: speedText(totals && averageOf(totals)),
  current: speedText(speed),
  top: speedText(totals?.tps),
  duration: secondsToHms(totals?.dur ?? 0, true),
  distance: distance(totals?.dst ?? 0, 2)[0],
});
