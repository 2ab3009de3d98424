import { Realm, type Row, type Values } from '../../store';
import { type Parking, readParking } from '../../store/alertDetails';
import { CUSTOM_ALERT_TYPES, SAFE_PARK_TYPES } from '../../store/constants';
import { runningTurn } from './windows';

type Kind = (typeof CUSTOM_ALERT_TYPES)[keyof typeof CUSTOM_ALERT_TYPES];

/** The alerts of one kind as the server has told them, of a single vehicle if one is named. */
export function getTrgrList(type: Kind, vid?: number) {
  const all = Realm.objects('Triggers').filtered('typ == $0', type);
  return vid ? all.filtered('ANY vids == $0', vid) : all;
}

/** A safe parking with all that it says; `ts` is in ms. */
export type SafeParkingRow = Parking & Pick<Values<'Triggers'>, 'idx' | 'nm' | 'vids' | 'ts'>;

const parkingOf = (row: Row<'Triggers'>): SafeParkingRow[] => {
  const details = readParking(row);
  const { idx, nm, vids, ts } = row.toJSON();
  return details ? [{ ...details, idx, nm, vids, ts }] : [];
};

/** Those of one vehicle; without a vehicle there are none. */
export const safeParkingsOf = (vid: number): SafeParkingRow[] =>
  vid ? [...getTrgrList(CUSTOM_ALERT_TYPES.SAFE_PARK, vid)].flatMap(parkingOf) : [];

export const isInstant = ({ spTyp }: Parking): boolean => spTyp === SAFE_PARK_TYPES.INSTANT;

/**
 * What guards a parked vehicle now. An instant parking gives way to a schedule, and to a newer one: it
 * is then among the `replaced`.
 */
export function getActiveSafeParking(vid: number, now = Date.now()) {
  const running = safeParkingsOf(vid).filter(
    (parking) => parking.isEnabled && (isInstant(parking) || runningTurn(parking, now)),
  );
  const active = running.find((parking) => !isInstant(parking)) ?? running.at(-1);
  return {
    active,
    replaced: running.filter((parking) => parking !== active && isInstant(parking)),
  };
}
