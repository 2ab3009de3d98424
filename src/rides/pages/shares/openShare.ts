import { listen } from '../../../base/bus';
import { WS_S } from '../../../base/services';
import { showToast } from '../../../host';
import { didWork, getLoaderInstance } from '../../../net';
import { getLabel, Realm, syncRows, type Values } from '../../../store';
import { isAppOnly, selectedVehicle } from '../../../store/selected';
import type { useNavigation } from '../../../ui/navigation';
import { fetchRidesById } from '../../own/api';
import { note } from '../../sharing/dialogs';
import type { OpenedShare } from '../../sharing/lookUp';
import { SHARE_STATUS } from '../../sharing/rows';

/** How long shared rides are awaited, in ms. */
const PATIENCE = 30_000;

/** Resolves once so many rides have come and the servers have said that there are no more. */
const ridesArrive = (count: number): Promise<boolean> =>
  new Promise((resolve) => {
    let left = count;
    let isDone = false;
    const end = (isComplete: boolean) => {
      stop();
      clearTimeout(timer);
      resolve(isComplete);
    };
    const check = () => isDone && left <= 0 && end(true);
    const stop = listen({
      SHARED_RIDE_AVAILABLE() {
        left--;
        check();
      },
      SHARED_RIDE_FETCH_DONE() {
        isDone = true;
        check();
      },
    });
    const timer = setTimeout(end, PATIENCE, false);
  });

/** Has the rides of a share on the phone; if they don't come, the user hears why. */
async function fetchSharedRides({ tkn, rid }: Values<'SharedWithMe'>): Promise<boolean> {
  const ids = rid.flatMap((id) => id ?? []);
  const missing = ids.filter((id) => {
    const ride = Realm.objectForPrimaryKey('Rides', id);
    return !(ride?.isa && ride.rdy);
  });
  if (!missing.length) return true;
  const answer = await fetchRidesById(ids, true);
  if (!didWork(answer)) return false;
  if (!answer.data?.length) {
    note(getLabel('NO_SHARED_RIDE'));
    return false;
  }
  syncRows('Rides', answer.data, {
    context: 'rides of others',
    map: ({ did, idx, sdt, vid, runningTime }) => ({
      ...{ did, idx, sdt, vid, isa: true, runningTime: runningTime ?? null },
      // The user's own stay so.
      own: Realm.objectForPrimaryKey('Rides', idx as number)?.own ?? false,
    }),
  });
  const loader = getLoaderInstance();
  loader.showLoader();
  const arrival = ridesArrive(missing.length);
  WS_S.sendJson('subscribe', { tkn });
  const hasCome = await arrival;
  loader.closeLoader();
  if (!hasCome) showToast(getLabel('UNABLE_TO_CONNECT'), true);
  return hasCome;
}

/**
 * Shows what somebody else shares: on the live map, when there is one, or on a page of its own. Its rides
 * may take a while to come, after which the user may want something else.
 */
export async function openShare(
  { kind, share }: OpenedShare,
  navigate: ReturnType<typeof useNavigation>['navigate'],
  isWanted: () => boolean,
): Promise<void> {
  if (share.status !== SHARE_STATUS.ACTIVE) {
    note(getLabel('SHARE_DISABLED'));
    return;
  }
  if (kind === 'live' && selectedVehicle() && !isAppOnly()) {
    navigate('Dashboard', { tkn: share.tkn, showPopup: true });
    return;
  }
  // The position of a phone counts as ride 0.
  const isLive = kind === 'live' || (kind === 'rides' && !share.rid[0]);
  if (kind === 'rides' && !isLive && !(await fetchSharedRides(share))) return;
  if (!isWanted()) return;
  navigate('SharedWithMeView', { content: isLive ? 'live' : 'complete', selectedShare: share });
}
