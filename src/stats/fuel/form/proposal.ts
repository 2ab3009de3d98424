import { NativeBL } from '../../../host';
import { readingBefore } from '../figures';

/**
 * What the odometer of a vehicle said at a moment in epoch ms, in km: the last reading before, and the
 * way since. 0 without any reading, and nothing when nobody knows that way.
 */
export function readingAt(vid: number, moment: number): Promise<number | undefined> {
  const before = readingBefore(vid, moment);
  if (!before?.time) return Promise.resolve(before?.km ?? 0);
  const [from, to] = [before.time, moment].map((time) => Math.floor(time / 1000));
  return new Promise((resolve) =>
    NativeBL.fetchTimelineData(vid, from!, to!, (entries) => {
      const metres = entries?.reduce((sum, { dst }) => sum + dst, 0);
      resolve(metres === undefined ? undefined : before.km + metres / 1000);
    }),
  );
}
