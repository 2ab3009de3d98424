import { request } from '../../../net';
import { type Contact, recordOf } from './rules';

/** What the code is for. */
const CHANGE = 11;

const ask = <T>(operation: string, body: object) =>
  request<T>({
    role: 'qemHost',
    method: 'POST',
    path: `/crm/users/userprofile/${operation}`,
    body,
    loader: true,
    context: operation,
  });

/** The server changes it at once, or sends a code to the new address or number. */
export const changeContact = (contact: Contact) =>
  ask<{ otp?: boolean } | undefined>('updateMobOrEmail', recordOf(contact));

/** The calling code is not asked for a second time. */
export const confirmContact = (contact: Contact, otp: string) =>
  ask('verifyEmailOrMob', { otp, p: CHANGE, ...recordOf(contact), isd: undefined });
