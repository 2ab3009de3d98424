import { getDayStartTS } from '../../base/time/boundaries';
import { Realm } from '../../store';
import { MINIMUM_RIDING_SCORE_DISTANCE, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { askForScore, type Tracked } from './api';

/** The score that the servers have last given to the day of a time in ms. */
export const scoreOfDay = (vid: number, time: number) =>
  Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.RIDE_SCORE(vid, getDayStartTS(time)));

/**
 * Has the servers judge how well a vehicle was ridden on the day of a time in ms, on which it has gone
 * so many metres. They are asked again when it has gone a good way since. Tells whether nobody knows,
 * as they can't be reached.
 */
export async function fetchRidingScoreForDay(
  vehicle: Tracked,
  dst: number,
  time: number,
  isWanted: () => boolean,
): Promise<boolean> {
  const known = scoreOfDay(vehicle.idx, time);
  if (dst - (known?.dst ?? 0) < MINIMUM_RIDING_SCORE_DISTANCE) return false;
  const dayStart = getDayStartTS(time);
  const answer = await askForScore(vehicle, dst, dayStart);
  if (!answer.ok) return !known;
  const { score = null, counts = {} } = answer.data[dayStart] ?? {};
  if (score === null || !isWanted()) return false;
  const key = REALM_KEY_VALUE_KEYS.RIDE_SCORE(vehicle.idx, dayStart);
  Realm.setKeyValue(key, { score, counts, dst, ts: Date.now() });
  return false;
}
