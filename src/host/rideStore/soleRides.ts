import { phoneData } from '../phoneData';
import { recordings } from './recordings';

const OFFLINE = 1;

/** How many of the user's rides nobody but this phone has. */
export function soleRides(): { toSend: number; toStay: number } {
  const vehicles = phoneData.get('owner')?.()?.vehicles ?? [];
  const sole = recordings.known().filter(({ vid, isSent }) => !isSent && vehicles.includes(vid));
  const toStay = sole.filter(({ typ }) => typ === OFFLINE).length;
  // One that is still being recorded is no ride to send yet.
  const toSend = sole.filter(({ typ, hasEnded }) => typ !== OFFLINE && hasEnded).length;
  return { toSend, toStay };
}
