import type { PlayedRide, StretchFigures } from '../../../host/map';
import { Realm, type Values } from '../../../store';
import { PRODUCTS } from '../../../store/constants';
import { trackerOf } from '../../../store/trackers';
import type { Routes } from '../../../ui/navigation';
import { shownRidesOfDay } from '../../own/rows';

export type DayParams = Readonly<Routes['RideLog']>;

/** With a tracker the phone cuts the day itself; otherwise the rides are those that it has recorded. */
export const isTracked = (vehicle: Values<'Bikes'> | undefined): boolean =>
  vehicle?.prod === PRODUCTS.TarvoHW;

/** In km/h, as the tracker has told it, if it does. */
export const averageSpeed = (
  vehicle: Values<'Bikes'> | undefined,
  { dst, dur, avs }: StretchFigures,
): number => (vehicle && trackerOf(vehicle).tellsAverage ? avs : (dst * 3.6) / dur || 0);

type Recorded = Pick<
  Values<'LocalRides'>,
  'idx' | 'vid' | 'sdt' | 'edt' | 'ec' | 'dst' | 'dur' | 'tps' | '_src'
> &
  Partial<Pick<Values<'Rides'>, 'mang'>>;

/** What a phone has recorded of a day, or the one ride that is wanted of it. */
function recordedRides({ vid, sdt, rid, isOffline }: DayParams): Recorded[] {
  if (rid === undefined) return shownRidesOfDay(vid, sdt).toJSON();
  const ride = isOffline
    ? Realm.objectForPrimaryKey('LocalRides', rid)
    : Realm.objectForPrimaryKey('Rides', rid);
  return ride ? [ride.toJSON()] : [];
}

/** What is played back, the earliest first, with the number of points that each ride has. */
export function ridesOf(
  vehicle: Values<'Bikes'> | undefined,
  params: DayParams,
): (PlayedRide & { ec?: number })[] {
  const { vid, sdt, edt } = params;
  if (isTracked(vehicle)) return [{ vid, sdt, edt }];
  return recordedRides(params).map(({ idx, vid, sdt, edt, ec, _src }) => ({
    idx,
    vid,
    sdt: sdt ?? 0,
    edt: edt ?? undefined,
    ec: ec ?? undefined,
    src: _src,
  }));
}

/** What the rides of a phone amount to, also while nobody knows their way; a tracker's day is cut by the map. */
export function figuresOf(
  vehicle: Values<'Bikes'> | undefined,
  params: DayParams,
): StretchFigures | undefined {
  if (isTracked(vehicle)) return undefined;
  const rides = recordedRides(params);
  const sum = (field: 'dst' | 'dur') => rides.reduce((all, ride) => all + (ride[field] ?? 0), 0);
  const max = (field: 'tps' | 'mang') =>
    rides.reduce((most, ride) => Math.max(most, ride[field] ?? 0), 0);
  const [dst, dur] = [sum('dst'), sum('dur')];
  return {
    dst,
    dur,
    runningTime: dur,
    tps: max('tps'),
    mang: max('mang'),
    avs: (dst * 3.6) / dur || 0,
    sdt: rides[0]?.sdt ?? params.sdt,
    edt: rides.at(-1)?.edt ?? params.sdt,
  };
}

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
