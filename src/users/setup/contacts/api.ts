import { request } from '../../../net';
import type { Values } from '../../../store';
import { getCountryFromCountries } from '../../../store/constants/callingCodes';
import { type Entry, ISD } from './rules';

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
        cmob: ISD + num,
        isd: ISD,
        ctrName: getCountryFromCountries('isd', ISD)?.nm,
      })),
    },
    loader: true,
    context: 'insertemgcontact',
  });
