import { PCB3Protocols } from './PCB3Protocols';
import { PCB4Protocols } from './PCB4Protocols';
import type { Board, Tracker } from './types';

/** The last firmware of the older board. */
const OLDER_UNTIL = 60;

/** Speaks with a tracker in the language of its board. Each call makes an object of its own. */
export function getProtocols(device: Tracker | null | undefined): Board | undefined {
  if (!device) return undefined;
  const isNewer = Math.max(device.fwv ?? 0, device.ofwv ?? 0) > OLDER_UNTIL;
  return isNewer ? new PCB4Protocols(device) : new PCB3Protocols(device);
}
