import { list, number, record, text } from '../../base/shapes';
import { Realm, syncRows } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import type { NotifFilters } from './rules';

const { NOTIFS_KNOWN_UNTIL } = REALM_KEY_VALUE_KEYS;

const isNotification = record(
  { vid: number, wts: number, fromTs: number, typeList: list(number) },
  { ts: number, text },
);

/** Keeps what the servers have told the user; the answer is the newest of it. */
export function keepNotifs(notifications: readonly unknown[]): number {
  const whole = notifications.filter(isNotification);
  syncRows('VehicleNotifs', whole, {
    context: 'notifications',
    map: ({ vid, wts, fromTs, ts = fromTs, typeList, text }) => ({
      vid_wts: `${vid}_${wts}`,
      vid,
      fromTs,
      ts,
      typeList,
      text,
    }),
  });
  return whole.reduce((newest, { wts }) => Math.max(newest, wts), 0);
}

export const notifiedUntil = (vid: number): number =>
  Realm.getValueFromKeyValue(NOTIFS_KNOWN_UNTIL(vid)) ?? 0;

/** Takes all that the servers have told since then. */
export function noteNotifications(vid: number, notifications: unknown): void {
  // The phone may end what it has begun for a vehicle that has gone.
  if (!Array.isArray(notifications) || !Realm.objectForPrimaryKey('Bikes', vid)) return;
  Realm.write(() => {
    const newest = keepNotifs(notifications);
    Realm.setKeyValue(NOTIFS_KNOWN_UNTIL(vid), Math.max(notifiedUntil(vid), newest));
  });
}

/** Has all of them told anew. */
export function forgetNotifs(): void {
  Realm.write(() => {
    Realm.delete(Realm.objects('VehicleNotifs'));
    for (const { idx } of Realm.objects('Bikes')) Realm.setKeyValue(NOTIFS_KNOWN_UNTIL(idx), 0);
  });
}

/** What the user was told about a vehicle, the latest last, as far as the filters let it through. */
export function notifsOf(vid: number, { notifTypes, range }: NotifFilters = { notifTypes: [] }) {
  let rows = Realm.objects('VehicleNotifs').filtered('vid == $0', vid);
  if (notifTypes.length) {
    const isAny = notifTypes.map((_type, place) => `ANY typeList == $${place}`).join(' OR ');
    rows = rows.filtered(isAny, ...notifTypes);
  }
  if (range) rows = rows.filtered('fromTs >= $0', range.from);
  if (range?.to) rows = rows.filtered('fromTs <= $0', range.to);
  return rows.sorted('fromTs');
}
