import type { LocationObject } from 'expo-location';
import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { platform } from './phone/platform';
import { locationShare } from './position/locationShare';
import { onTheWay, type PastFix } from './position/onTheWay';
import { fixOf } from './position/position';
import { TASK } from './position/source';
import { resumeRide } from './rideStore';
import { within } from './within';

/** Android waits 15 s for what is done with positions; in ms. */
const PATIENCE = 12_000;

/**
 * Takes positions that the phone hands over. After it has ended the application there is no page then,
 * and nobody has signed in.
 */
async function take(fixes: readonly PastFix[]): Promise<void> {
  await resumeRide();
  locationShare.resume();
  if (onTheWay.isFollowed()) await onTheWay.tell(fixes);
  else await Location.stopLocationUpdatesAsync(TASK);
}

/**
 * Whether positions were wanted before these scripts began: then Android may have begun them for one. It
 * forgets such scripts 2 s after all that it has handed over is done with, though the user has opened the
 * application meanwhile, and no position ever comes again. So the first is never done with. The phone stays
 * awake for it for 15 s, and hands over each position by itself from then on. Timers rest there all the same,
 * as the task that expo-task-manager begins to keep them going ends at once. This can go with version 58 of
 * expo-task-manager: until then `invalidateAppRecord` in its `TaskService.java` forgets scripts that go on.
 */
let staysOpen = platform.isAndroid && Location.hasStartedLocationUpdatesAsync(TASK);

TaskManager.defineTask<{ locations?: LocationObject[] }>(TASK, async ({ data }) => {
  const isKept = staysOpen;
  staysOpen = false;
  const fixes = (data?.locations ?? [])
    .map((one) => ({ ...fixOf(one), at: one.timestamp }))
    .sort((a, b) => a.at - b.at);
  if (fixes.length)
    await within(
      PATIENCE,
      take(fixes).catch((error) => console.error('Positions are lost', error)),
    );
  if (await isKept) await new Promise(() => {});
});
