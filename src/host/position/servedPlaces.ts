import { dataOf } from '../dataOf';
import { askServers, isSignedIn } from '../servers';
import type { Address, Coordinates } from '../types';
import { unavailable } from '../unavailable';

/** What the servers say of places, where the device itself doesn't; they tell only users. */
export const servedPlaces = {
  async addressOf({ lat, lng }: Coordinates): Promise<Address | undefined> {
    if (!isSignedIn()) return undefined;
    const answer = await askServers('street', { query: { lat, lng } });
    if (answer.ok) return dataOf(answer);
    unavailable('find the address of a place');
    return undefined;
  },

  async placeOf(text: string): Promise<Coordinates | undefined> {
    if (!isSignedIn()) return undefined;
    const answer = await askServers('place', { query: { text } });
    return answer.ok ? dataOf(answer) : undefined;
  },
};
