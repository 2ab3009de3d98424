import { request } from '../../../net';
import type { Values } from '../../../store';
import { INDIA } from '../../../store/constants/callingCodes';
import type { Entry } from './rules';

/** Names the emergency contacts of a vehicle with a tracker. */
export const insertContacts = (did: number, vid: number, entries: readonly Entry[]) =>
  request<Values<'EmergencyContact'>[]>({
    method: 'POST',
    path: '/gl/users/emergencycontact/insertemgcontact',
    body: {
      did,
      vid,
      con: entries.map(({ nm, num }) => ({
        nm,
        cmob: INDIA.isd + num,
        isd: INDIA.isd,
        ctrName: INDIA.nm,
      })),
    },
    loader: true,
    context: 'insertemgcontact',
  });
