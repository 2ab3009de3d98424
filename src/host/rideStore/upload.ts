import { onConnectivity } from '../connectivity/connectivity';
import { pointsForServer } from '../history/server';
import { askServers, isForLater } from '../servers';
import { finalRide } from './finalRide';
import { type Recording, recordings } from './recordings';

/** Between two attempts while the servers can't be reached, in ms. */
const PATIENCE = 30_000;

let retry: ReturnType<typeof setTimeout> | undefined;
let sending: Promise<void> | undefined;
let isAskedAgain = false;

/** The servers know a ride by a positive number, and want it once it is over. */
const isWaiting = ({ rid, typ, hasEnded, isSent, isRefused }: Recording) =>
  typ === 0 && rid > 0 && hasEnded && !isSent && !isRefused;

/** False when the servers could not be reached; what they refuse is not offered again. */
async function sendAll(): Promise<boolean> {
  for (const ride of (await recordings.all()).filter(isWaiting)) {
    const track = await recordings.track(ride);
    // It has been deleted since, or its user has left.
    if (!track.length) continue;
    const body = { ...finalRide(ride, track), track: pointsForServer(track) };
    const answer = await askServers('ride', { body }).catch(() => undefined);
    if (!answer || isForLater(answer.status)) return false;
    if (!answer.ok) console.warn(`The servers refuse the track of ride ${ride.rid}`);
    // It may have got another id or have been deleted meanwhile.
    const current = await recordings.find(ride);
    const end = answer.ok ? { isSent: true } : { isRefused: true };
    if (current) await recordings.keep({ ...current, ...end });
  }
  return true;
}

async function run(): Promise<void> {
  clearTimeout(retry);
  let isDone = true;
  while (isAskedAgain) {
    isAskedAgain = false;
    isDone = await sendAll().catch((error) => {
      console.error('The recorded rides can’t be read', error);
      return true;
    });
  }
  sending = undefined;
  if (!isDone) retry = setTimeout(uploadRides, PATIENCE);
}

/**
 * Brings the tracks of recorded rides to the servers, as soon as these can be reached. Resolves after
 * the first attempt.
 */
export function uploadRides(): Promise<void> {
  isAskedAgain = true;
  sending ??= run();
  return sending;
}

export function stopUpload(): void {
  clearTimeout(retry);
  retry = undefined;
}

// What has just failed, or is about to, can be had now.
onConnectivity((isConnected) => {
  if (isConnected) uploadRides();
});
