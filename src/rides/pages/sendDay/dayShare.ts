/*
 * Finds, starts and stops the share of an opened day. A tracked vehicle shares a span of time, a
 * phone a list of rides; shareOf turns the rows of both into one DayShare, whose stop calls the
 * helper that fits. startShare makes the same choice but returns nothing, so its result is found
 * by asking shareOf again.
 */
import { getDayStartTS } from '../../../base/time/boundaries';
import { AppConfig } from '../../../host/config';
import { Realm, type Values } from '../../../store';
import { currentUser } from '../../../store/selected';
import { Rides } from '../../Rides';
import { linkOf } from '../../sharing/links';
import { SHARE_STATUS } from '../../sharing/rows';
import { TimelineHelper } from '../../TimelineHelper';
import { isTracked } from '../day/rides';

/** A day, or a part of it, as it was opened. Times are in epoch seconds. */
export interface OpenedDay {
  vehicle: Values<'Bikes'>;
  from: number;
  to: number;
  /** The rides of a phone. */
  rides: readonly number[];
}

export interface DayShare {
  tkn: string;
  title: string;
  link: string;
  stop(): void;
}

/**
 * The order does not matter, but neither list may name one twice, as only the members of the first
 * are looked up.
 */
const isSame = (some: readonly unknown[], others: readonly unknown[]) =>
  some.length === others.length && some.every((one) => others.includes(one));

/** The share that shows just this day or part. */
export function shareOf({ vehicle, from, to, rides }: OpenedDay): DayShare | undefined {
  const vid = vehicle.idx;
  if (isTracked(vehicle)) {
    // Today has gone on since it was shared.
    const isToday = from * 1000 >= getDayStartTS();
    // Of several shares of today, the one that ends last is taken, as long as it does not end
    // after the opened span. An earlier day has to match its end exactly.
    const span = Realm.objects('TlLocationShare')
      .filtered('vid == $0 AND live == false AND status == $1', vid, SHARE_STATUS.ACTIVE)
      .filtered(`tsFr == $0 AND tsTo ${isToday ? '<=' : '=='} $1`, from, to)
      .sorted('tsTo', true)
      .at(0)
      ?.toJSON();
    return (
      span && {
        tkn: span.tkn,
        title: span.title ?? '',
        link: linkOf(span.tkn),
        stop: () => TimelineHelper.instance.stopsTimeToTimeShare({ vid, tkn: span.tkn }),
      }
    );
  }
  // A day without rides matches nothing, not even a share whose rid is empty.
  const share = Realm.objects('RideShare')
    .filtered('vid == $0 AND live == false', vid)
    .toJSON()
    .find(({ rid }) => rides.length && isSame(rid, rides));
  return (
    share && {
      tkn: share.tkn,
      title: share.rTitle ?? '',
      link: linkOf(share.tkn, AppConfig.aoSharedRidePath),
      stop: () => Rides.instance.stopRideShare({ vid, did: share.did, rid: rides }),
    }
  );
}

/** The servers answer with an event. */
export function startShare({ vehicle, from, to, rides }: OpenedDay, title: string): void {
  const { idx: vid } = vehicle;
  const uh = currentUser()?.uh ?? '';
  if (isTracked(vehicle)) {
    TimelineHelper.instance.startTimeToTimeShare({ vid, uh, title, tsFr: from, tsTo: to });
  } else Rides.instance.startRideShare({ vid, uh, rid: rides, rTitle: title });
}
