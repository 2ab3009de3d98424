import { askServers } from '../servers';
import { storage } from '../storage/storage';
import type { Fix } from '../types';
import { position } from './position';

const KEY = 'sharedLocation';
/** Between two positions, in ms. */
const INTERVAL = 3000;

/** The end of the running share. */
let end: (() => void) | undefined;

/** False when the servers take no positions for this vehicle, as its share has ended. */
async function tell(vid: number, fix: Fix): Promise<boolean> {
  const { status } = await askServers('position', { body: { vid, ...fix } });
  return status < 400 || status >= 500;
}

/** Tells the servers where the phone is, which they show to whoever has the link. */
export const locationShare = {
  start(vid: number): void {
    end?.();
    storage.set(KEY, String(vid));
    let isTelling = false;
    const stop = position.watch(INTERVAL, async (news) => {
      // What could not be told in time is of no use any more.
      if (typeof news === 'number' || isTelling) return;
      isTelling = true;
      const isWanted = await tell(vid, news).catch(() => true);
      isTelling = false;
      if (isWanted || end !== stop) return;
      console.warn('The servers take no more positions of this phone');
      locationShare.stop();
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
    if (vid) locationShare.start(vid);
  },
};
