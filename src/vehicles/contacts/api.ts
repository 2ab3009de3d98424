/*
 * Sends changes and deletions of single emergency contacts to the server and hands back its
 * answer.
 */
import { ask } from '../../net';
import type { Values } from '../../store';
import { INDIA } from '../../store/constants/callingCodes';

type Contact = Values<'EmergencyContact'>;

/**
 * The code of India is set after the spread, so it wins over an isd in the contact.
 */
export const updateContact = (contact: Contact) =>
  ask({
    method: 'PATCH',
    path: '/gl/users/emergencycontact/updateemgcontact',
    body: { ...contact, isd: INDIA.isd },
    loader: true,
    context: 'updateemgcontact',
  });

export const deleteContact = (idx: number) =>
  ask({
    method: 'POST',
    path: '/gl/users/emergencycontact/deleteemgcontact',
    body: { idx },
    loader: true,
    context: 'deleteemgcontact',
  });
