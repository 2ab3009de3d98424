import { Realm, type Row, type Rows } from '../../store';
import { RIDE_STATE, RIDE_TYPE, TRANSPORT_LABELS } from '../../store/constants';
import { ownVehicles } from '../../store/selected';

export const DAY = 86_400;
/** A ride with fewer points has no way to show. */
export const LEAST_POINTS = 2;

/** The ride that the phone records now, as it is kept. */
export type ActiveRide =
  | { type: typeof RIDE_TYPE.ONLINE; ride: Row<'Rides'> }
  | { type: typeof RIDE_TYPE.OFFLINE; ride: Row<'LocalRides'> };

/** Of a vehicle, or of any. It may get another id while it is recorded: ask again for its row. */
export function activeRide(vid?: number): ActiveRide | undefined {
  const running = ['state != $0', RIDE_STATE.STOPPED] as const;
  const ofVehicle = <Found extends Rows<'Rides'> | Rows<'LocalRides'>>(rides: Found) =>
    (vid === undefined ? rides : rides.filtered('vid == $0', vid)) as Found;
  const online = ofVehicle(Realm.objects('Rides').filtered(...running)).at(0);
  if (online) return { type: RIDE_TYPE.ONLINE, ride: online };
  const offline = ofVehicle(Realm.objects('LocalRides').filtered(...running)).at(0);
  return offline && { type: RIDE_TYPE.OFFLINE, ride: offline };
}

/** A day's rides by phone, the earliest first; the day is named by its first second. */
export const ridesOfDay = (vid: number, dayStart: number): Rows<'Rides'> =>
  Realm.objects('Rides')
    .filtered(
      'vid == $0 AND sdt >= $1 AND sdt < $2 AND isa == true AND visible == true AND state == $3',
      vid,
      dayStart,
      dayStart + DAY,
      RIDE_STATE.STOPPED,
    )
    .sorted('sdt');

/** Those of them that the servers know with a way to show: what the list of days has added up. */
export const shownRidesOfDay = (vid: number, dayStart: number): Rows<'Rides'> =>
  ridesOfDay(vid, dayStart).filtered('idx > 0 AND rdy == true AND ec >= $0', LEAST_POINTS);

/** What a ride by phone can be labelled with: these texts, and the user's vehicles without a tracker. */
export const rideLabels = (): string[] => [
  ...TRANSPORT_LABELS,
  ...[...ownVehicles().filtered('did == null')].flatMap(({ reg }) => reg || []),
];
