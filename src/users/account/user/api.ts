/*
 * Builds the server calls for a user's account and hands back their promises without touching the
 * store, so a caller has to take over what changed. Changes of the record share one PATCH, to
 * which the e-mail address and the place are narrow entrances. The picture calls share one address
 * and differ in method and body. Some calls go through `request` and others through `ask`, partly
 * with a label for the failure, so the results are of two kinds.
 */
import type { ServerRecord } from '../../../base/bus';
import { AppConfig } from '../../../host/config';
import { ask, request } from '../../../net';

/** A picture that the user has chosen, with its data in base64. */
export interface Picture {
  name: string;
  base64Str: string;
}

export interface Place {
  sid: number;
  cid: number;
  sName: string;
  cName: string;
}

/**
 * No field is certain to come, and the answer as a whole may be undefined.
 */
interface SavedUser {
  add?: string | null;
  blod?: number;
  emv?: boolean;
  /** When the profile was last changed. */
  uts?: number;
}

/** Changes the user's record on the server, which answers with the whole of it. */
export const saveUser = (changes: object, loader = true) =>
  request<SavedUser | undefined>({
    role: 'qemHost',
    method: 'PATCH',
    path: '/crm/users/userprofile/updateuser',
    body: changes,
    loader,
    context: 'updateuser',
  });
/**
 * Passes false for the loader, which `saveUser` would otherwise set to true.
 */
export const saveEmail = (eml: string) => saveUser({ eml }, false);
/**
 * Picks the four fields, so nothing else that the object carries is sent.
 */
export const savePlace = ({ sid, cid, cName, sName }: Place) =>
  saveUser({ sid, cid, cName, sName });

export const sendVerificationMail = (eml: string, loader: boolean) =>
  request<string>({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/users/resendverificationmail',
    body: { eml },
    loader,
    context: 'resendverificationmail',
  });

/**
 * `as const` keeps the role as a literal type when this is spread into both calls.
 */
const PICTURES = { role: 'uploadHost', path: '/image', query: { type: 'profilepic' } } as const;
export const savePicture = ({ name, base64Str }: Picture) =>
  ask<{ dp?: string } | undefined>(
    {
      ...PICTURES,
      method: 'POST',
      body: { name, base64Str },
      loader: true,
      context: 'save profile picture',
    },
    'IMG_SAVE_ERR',
  );
export const removePicture = (name: string) =>
  ask(
    {
      ...PICTURES,
      method: 'DELETE',
      body: { name },
      loader: true,
      context: 'remove profile picture',
    },
    'ERR_RESET_PIC',
  );

interface PasswordChange {
  pwd: string;
  nwpd: string;
  /** Also ends the sessions of the user's other phones. */
  logoutAll: boolean;
}
export const savePassword = ({ pwd, nwpd, logoutAll }: PasswordChange) =>
  ask<string>({
    role: 'qemHost',
    method: 'PATCH',
    path: '/crm/users/userprofile/changepassword',
    body: { logoutAll, uuid: AppConfig.uuid, pwd, nwpd },
    loader: true,
    context: 'change password',
  });

export const removeAccount = (deleteRsn: string) =>
  ask({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/users/deleteUserProfile',
    road: 'plain',
    body: { deleteRsn },
    loader: true,
    context: 'delete account',
  });

export const fetchSubscriptions = (userId: number) =>
  ask<ServerRecord[]>({
    role: 'qemHost',
    path: '/crm/subscription/subscription/getSubsByIdx',
    query: { uid: userId },
    road: 'plain',
    context: 'subscriptions',
  });
