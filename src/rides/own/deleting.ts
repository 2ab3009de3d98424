import { getSDTfromTS } from '../../base/time/dates';
import { NativeBL } from '../../host';
import { didWork } from '../../net';
import { getLabel, Realm } from '../../store';
import { RIDE_TYPE } from '../../store/constants';
import { showQuestion, showWorkDialog } from '../../ui/dialogs';
import { deleteOnServer, fetchRides } from './api';
import { ridesOfDay } from './rows';

/** Some rides by their ids; for a whole day also whose and which. */
export interface RideSet {
  rides: readonly number[];
  vid?: number;
  sdt?: number;
}

type Deleted = (result?: boolean) => void;

const onPhone = (rides: RideSet['rides'] | readonly [RideSet], type: number) =>
  new Promise<boolean>((resolve) => NativeBL.deleteRides({ rides, type }, resolve));

async function deleteOffline({ rides }: RideSet, done?: Deleted): Promise<void> {
  const isDone = await onPhone(rides, RIDE_TYPE.OFFLINE);
  if (!isDone) return;
  Realm.write(() => {
    for (const idx of rides) {
      const ride = Realm.objectForPrimaryKey('LocalRides', idx);
      if (ride) ride.isa = false;
    }
  });
  done?.();
}

/** The share of exactly these rides, or of some of them. */
function shareOf(gone: ReadonlySet<number>) {
  const shares = [...Realm.objects('RideShare').filtered('live == false')];
  return shares.findLast(
    ({ rid }) => rid.length === gone.size && rid.every((id) => id !== null && gone.has(id)),
  );
}

/** Hides the rides, and tells whether days are left that have to be put together anew. */
function hide(rides: readonly number[]): boolean {
  const days = new Map<string, readonly [vid: number, day: number]>();
  let isBroken = false;
  Realm.write(() => {
    for (const idx of rides) {
      const ride = Realm.objectForPrimaryKey('Rides', idx);
      if (!ride) continue;
      ride.isa = false;
      const day = [ride.vid, getSDTfromTS(ride.sdt ?? 0)] as const;
      days.set(day.join(), day);
    }
    const share = shareOf(new Set(rides));
    if (share) Realm.delete(share);
    for (const [vid, day] of days.values()) {
      const left = ridesOfDay(vid, day).filtered('thumb == true').at(0);
      if (!left) continue;
      left.thumb = false;
      isBroken = true;
    }
  });
  return isBroken;
}

/** Those that the servers still list; as long as they don't say, all of them. */
async function stillThere(rides: readonly number[]): Promise<readonly number[]> {
  const vidMap: Record<number, number> = {};
  for (const idx of rides) {
    const { vid = 0 } = Realm.objectForPrimaryKey('Rides', idx) ?? {};
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    // The list is of vehicles without a tracker only.
    if (!vehicle || vehicle.did !== null) return rides;
    vidMap[vid] = Math.min(vidMap[vid] ?? idx, idx - 1);
  }
  const outcome = await fetchRides({ vidMap });
  const listed = outcome.ok && outcome.data.rides;
  return listed ? rides.filter((idx) => listed.some((ride) => Number(ride.idx) === idx)) : rides;
}

/**
 * Deletes rides on the servers. They may refuse all of them for one that is gone already, because another
 * phone has deleted it, or an earlier try whose answer was lost.
 */
async function deleteThere(rides: readonly number[]): Promise<boolean> {
  const outcome = await deleteOnServer(rides, true);
  if (outcome.outcome !== 'answer' || outcome.ok) return didWork(outcome);
  const left = await stillThere(rides);
  if (!left.length) return true;
  return didWork(left.length < rides.length ? await deleteOnServer(left, true) : outcome);
}

/** Asks whether rides are to be deleted, and deletes them: on the server first, then on the phone. */
export function askToDelete(set: RideSet, type: number, rebuild: () => void, done?: Deleted): void {
  const deleteOnline = async () => {
    const known = set.rides.filter((idx) => idx > 0);
    if (known.length && !(await deleteThere(known))) return false;
    const isDone = await onPhone([set], type);
    if (isDone && hide(set.rides)) rebuild();
    done?.(isDone);
    return true;
  };
  const question = {
    mkey: 'alertDeleteRides',
    title: getLabel('DELETE_HEADER'),
    text: getLabel('DELETE_RIDE_TEXT'),
  };
  if (type === RIDE_TYPE.OFFLINE) {
    showQuestion({ ...question, onYes: () => deleteOffline(set, done) });
  } else showWorkDialog({ ...question, work: deleteOnline });
}
