import { askServers } from '../servers';
import { keepIfRoom } from '../storage/keepIfRoom';
import { storage } from '../storage/storage';
import type { Fix } from '../types';
import { onTheWay, type PastFix } from './onTheWay';
import { isClockBack, isFromBefore } from './settling';

const KEY = 'sharedLocation';
/** Between two positions, in ms; the phone is not that punctual. */
const INTERVAL = 2500;
/** An answer that has not come by then never will: while the phone sleeps, no clock ends the question. */
const LOST = 90_000;

/** The end of the running share. */
let end: (() => void) | undefined;

/** The servers say that the share has ended. Other refusals may come from whoever stands in between. */
const GONE = 410;

/** False when the servers take no positions for this vehicle, as its share has ended. */
async function tell(vid: number, { lat, lng, hepe, spd }: Fix): Promise<boolean> {
  const body = { vid, lat, lng, hepe, spd };
  const { status } = await askServers('position', { body, isForBackground: true });
  return status !== GONE;
}

/** Tells the servers where the phone is, which they show to whoever has the link. */
export const locationShare = {
  start(vid: number, begin = Date.now()): void {
    end?.();
    keepIfRoom(KEY, String(vid));
    /** When the next position is told, by the time of the positions themselves. */
    let next = 0;
    /** The time of the latest one that was told. */
    let last = 0;
    const share = async (fix: PastFix) => {
      last = fix.at;
      next = fix.at + LOST;
      const isWanted = await tell(vid, fix).catch(() => true);
      if (last === fix.at) next = fix.at + INTERVAL;
      if (isWanted || end !== stop) return;
      console.warn('The servers take no more positions of this phone');
      locationShare.stop();
    };
    const stop = onTheWay.follow('share', async (fixes) => {
      // What could not be told in time is of no use any more.
      const fix = fixes.at(-1);
      if (!fix || fix.isRepeated || isFromBefore(fix.at, begin)) return;
      // Nobody waits for the answer: Android lets a phone work on positions for half an hour a day.
      if (fix.at >= next || isClockBack(fix.at, last)) share(fix);
    });
    end = stop;
  },

  stop(): void {
    end?.();
    end = undefined;
    storage.remove(KEY);
  },

  /** A restart of the application ends no share. */
  resume(): void {
    const vid = Number(storage.get(KEY));
    if (vid && !end) locationShare.start(vid, 0);
  },
};
