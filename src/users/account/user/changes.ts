/*
 * Carries a change to the server first and to the stored user second, so that a refused change
 * leaves the store as it was. `changeUser` gives false when nobody is signed in any more; the
 * e-mail address, the place and a new picture then count as not done, whatever the server
 * answered. Data plans go the other way: they are fetched and handed to the devices.
 */
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { showToast } from '../../../host';
import { type Answer, didWork } from '../../../net';
import { getLabel } from '../../../store';
import { currentUser } from '../../../store/selected';
import { Common } from '../Common';
import * as api from './api';
import { changeUser } from './user';

/** The three resolve with whether it is done; a failure the user has been told of. */
export async function updateEmail(eml: string): Promise<boolean> {
  return didWork(await api.saveEmail(eml)) && changeUser({ eml });
}

export const sendVerifEmail = async (eml: string, loader = false): Promise<boolean> =>
  didWork(await api.sendVerificationMail(eml, loader));

export async function updateStateCity(place: api.Place): Promise<boolean> {
  const isSaved = didWork(await api.savePlace(place));
  if (!isSaved) return false;
  const { sid, cid, sName, cName } = place;
  if (!changeUser({ sid, cid, sName, cName })) return false;
  showToast(getLabel('CITY_ADDED'));
  // Sent after the row has changed, so that listeners read the new place.
  EE.emitEvent(EVENT_TYPES.RESET_DRAWER_SCREENS);
  return true;
}

export async function updateDP(picture: api.Picture): Promise<Answer<string>> {
  const answer = await api.savePicture(picture);
  if (!answer.ok) return answer;
  const dp = answer.data?.dp;
  // An answer without `dp` is a failure too, since there would be nothing to store.
  if (!dp || !changeUser({ dp })) return { ok: false, text: getLabel('IMG_SAVE_ERR') };
  return { ok: true, data: dp };
}

export async function removeDp(name: string): Promise<Answer> {
  const answer = await api.removePicture(name);
  // The null overwrites the stored `dp`; leaving the key out would keep it.
  if (answer.ok) changeUser({ dp: null });
  return answer;
}

/** Fetches the data plans anew; the flag has their ends looked at again. */
export async function getSubsDetails(showsExpiry = false): Promise<void> {
  const userId = currentUser()?.idx;
  if (!userId) return;
  const answer = await api.fetchSubscriptions(userId);
  // Another user may have come meanwhile.
  if (!answer.ok || !answer.data || currentUser()?.idx !== userId) return;
  Common.instance.devices.saveSubscriptionData(answer.data, showsExpiry);
}
