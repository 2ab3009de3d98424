import type { PlayedRide, StretchFigures } from '../../host/map';
import { Realm, type Values } from '../../store';
import { HW_TYPE, PRODUCTS } from '../../store/constants';
import type { Routes } from '../../ui/navigation';
import { ridesOfDay } from '../own/rows';

export type DayParams = Readonly<Routes['RideLog']>;

/** With a tracker the phone cuts the day itself; otherwise the rides are those that it has recorded. */
export const isTracked = (vehicle: Values<'Bikes'> | undefined): boolean =>
  vehicle?.prod === PRODUCTS.TarvoHW;

/** In km/h; a wireless tracker tells it by itself. */
export const averageSpeed = (
  vehicle: Values<'Bikes'> | undefined,
  { dst, dur, avs }: StretchFigures,
): number => (vehicle?.hwtyp === HW_TYPE.TARVO_WIRELESS ? avs : (dst * 3.6) / dur || 0);

/** What is played back, the earliest first, with the number of points that each ride has. */
export function ridesOf(
  vehicle: Values<'Bikes'> | undefined,
  { vid, sdt, edt, rid, isOffline }: DayParams,
): (PlayedRide & { ec?: number })[] {
  if (isTracked(vehicle)) return [{ vid, sdt, edt }];
  if (rid === undefined) return ridesOfDay(vid, sdt).toJSON().map(asPlayed);
  const ride = (
    isOffline
      ? Realm.objectForPrimaryKey('LocalRides', rid)
      : Realm.objectForPrimaryKey('Rides', rid)
  )?.toJSON();
  return ride ? [asPlayed(ride)] : [];
}

type Recorded = Pick<Values<'LocalRides'>, 'idx' | 'vid' | 'sdt' | 'edt' | 'ec'>;

const asPlayed = ({ idx, vid, sdt, edt, ec }: Recorded) => ({
  idx,
  vid,
  sdt: sdt ?? 0,
  edt: edt ?? undefined,
  ec: ec ?? undefined,
});

/** The widths of the parts of a day on its slider, and where each begins among the points. */
export interface Part {
  share: number;
  start: number;
}

export const partsOfDay = (ends: readonly number[]): Part[] =>
  ends.map((end, index) => {
    const start = ends[index - 1] ?? 0;
    return { share: end - start, start };
  });

export const partsOfRides = (rides: readonly { ec?: number }[]): Part[] =>
  rides.map(({ ec = 0 }, start) => ({ share: ec + 1, start }));
