import { sendHostEvent } from '../events';
import { surroundings } from '../panel/surroundings';

/** By what the servers reach a phone with push messages; here the panel has one. */
export const pushToken = {
  ask(): void {
    const token = surroundings.get().pushToken;
    if (token) sendHostEvent('fcmt', token);
  },
  renew(): void {},
};
