import { request } from '../../../net';
import type { Values } from '../../../store';
import { INDIA } from '../../../store/constants/callingCodes';
import type { Entry } from './rules';

/** Names emergency contacts of a vehicle, which may have a tracker. */
export const insertContacts = (did: number | null, vid: number, entries: readonly Entry[]) =>
  request<Values<'EmergencyContact'>[]>({
    method: 'POST',
    path: '/gl/users/emergencycontact/insertemgcontact',
    body: {
      did: did ?? undefined,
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
