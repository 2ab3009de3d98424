import { getDayStartTS, ONE_DAY_MS } from '../../base/time/boundaries';
import { Realm } from '../../store';
import { syncRows } from '../../store/syncRows';
import { dayAfter } from '../range/ranges';
import type { ServerDay } from './api';

const context = 'daily statistics';

const whole = (value: unknown) => Math.trunc(Number(value) || 0);

/** The stored days of a vehicle, those included that only hold a place. */
export const daysOf = (vid: number) => Realm.objects('DailyRides').filtered('vid == $0', vid);

const noonBefore = (time: number) => (time === getDayStartTS(time) ? time - ONE_DAY_MS / 2 : time);

/**
 * Those of them between two times. In another time zone the servers' days begin at other hours: each
 * counts as the day here that holds its noon.
 */
export const daysWithin = (vid: number, from: number, to: number) =>
  daysOf(vid).filtered('ts >= $0 AND ts < $1', noonBefore(from), noonBefore(to));

export const ridesOfDays = (vid: number, from: number, to: number) =>
  Realm.objects('RideStats').filtered('vid == $0 AND fromTs >= $1 AND fromTs < $2', vid, from, to);

/** Keeps days with their rides, in place of what was known of them. */
export function storeDays(days: readonly ServerDay[]): void {
  Realm.write(() => {
    syncRows('DailyRides', days, {
      context,
      map: ({ rides, ...day }) => ({
        ...day,
        vid_ts: `${day.vid}_${day.ts}`,
        tps: day.tps ?? 0,
        mang: whole(day.mang),
        rideScore: whole(day.rideScore),
        // It may take the place of a day that was still to be fetched.
        dummy: null,
      }),
    });
    for (const { vid, ts, rides = [] } of days) {
      // A ride whose start has moved would count twice.
      Realm.delete(ridesOfDays(vid, ts, dayAfter(ts)));
      syncRows('RideStats', rides, {
        context,
        map: (ride) => ({
          ...ride,
          vid,
          vid_frTs: `${vid}_${ride.fromTs}`,
          fromTs: ride.fromTs * 1000,
          toTs: ride.toTs * 1000,
        }),
      });
    }
  });
}

/** Notes that the servers know of no ride on a day, so that nobody asks for it again. */
export function holdPlace(vid: number, ts: number): void {
  const vid_ts = `${vid}_${ts}`;
  if (Realm.objectForPrimaryKey('DailyRides', vid_ts)) return;
  Realm.write(() => {
    Realm.create('DailyRides', { vid_ts, ts, vid, dur: 0, mang: 0, tps: 0, dst: 0, dummy: true });
  });
}

/** Forgets what is known of a vehicle's days between two times. */
export function dropDays(vid: number, from: number, to: number): void {
  Realm.delete(daysOf(vid).filtered('ts >= $0 AND ts < $1', from, to));
  Realm.delete(ridesOfDays(vid, from, to));
}
