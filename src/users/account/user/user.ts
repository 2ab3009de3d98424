import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { saveIntoFallPref } from '../../../platform';
import { type Change, getLabel, Realm } from '../../../store';
import { getBloodGroups } from '../../../store/constants';
import { currentUser } from '../../../store/selected';

/**
 * Changes the signed-in user, and returns whether that was possible. Somebody who has signed out
 * meanwhile does not come back.
 */
export function changeUser(change: Omit<Change<'User'>, 'idx'>): boolean {
  const idx = currentUser()?.idx;
  return !!idx && Realm.write(() => Realm.create('User', { ...change, idx }, true));
}

export const emitProfileChanged = (): void => EE.emitEvent(EVENT_TYPES.PROFILE_INFO_CHANGED);

/** Tells the phone who its owner is, for when it has to call for help. */
export function tellHostOfUser(): void {
  const user = currentUser();
  if (!user) return;
  const { fn, mn, ln, cmob, blod } = user;
  const group = getBloodGroups(getLabel).find(({ idx }) => idx === blod && idx > 0);
  saveIntoFallPref('USD', {
    ...(fn && { fn }),
    ...(mn && { mn }),
    ...(ln && { ln }),
    mob: cmob,
    ...(blod && { blod: group?.nm ?? 'N/A' }),
  });
}
