import { request } from '../../../net';
import type { Place, UserChanges } from './rules';

/** Changes the user's record on the server, which answers with the whole of it. */
export const saveUser = (body: UserChanges | { blod: number }) =>
  request<SavedUser>({
    role: 'qemHost',
    method: 'PATCH',
    path: '/crm/users/userprofile/updateuser',
    body,
    loader: true,
    context: 'updateuser',
  });

export interface SavedUser {
  idx: number;
  add?: string | null;
  blod?: number;
  emv?: boolean;
  /** When the profile was last changed. */
  uts?: number;
}

export const fetchStates = (countryId: number) =>
  request<Place[]>({
    role: 'qemHost',
    path: '/crm/geolocation/geolocation/getstatesbycountryid',
    query: { idx: countryId },
    road: 'plain',
    loader: true,
    context: 'getstatesbycountryid',
  });

export const fetchCities = (stateId: number) =>
  request<Place[]>({
    role: 'qemHost',
    path: '/crm/geolocation/geolocation/getcitiesbystateid',
    query: { idx: stateId },
    context: 'getcitiesbystateid',
  });
