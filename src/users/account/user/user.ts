import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { saveIntoFallPref } from '../../../platform';
import { type Change, getLabel, Realm, type Row } from '../../../store';
import { getBloodGroups } from '../../../store/constants';

/** Both are live: they show every change at once, and are gone when the user is. */
export const currentUser = (): Row<'User'> | undefined => Realm.objects('User').at(0);
export function currentSettings(): Row<'UserSettings'> | undefined {
  const user = currentUser();
  return user && Realm.objectForPrimaryKey('UserSettings', user.idx);
}

/** Changes the signed-in user; somebody who has signed out meanwhile does not come back. */
export function changeUser(change: Omit<Change<'User'>, 'idx'>): void {
  const user = currentUser();
  if (user) Realm.write(() => Realm.create('User', { ...change, idx: user.idx }, true));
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
