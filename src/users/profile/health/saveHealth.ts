import { EB } from '../../../host';
import { answerOf, deletionOf } from '../../../net';
import { saveIntoFallPref } from '../../../platform';
import { Realm, syncRows } from '../../../store';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { saveUser, Users } from '../../account';
import * as api from './api';
import { findMistake, HEALTH, type HealthDetails, NONE } from './rules';

export const storedInsurance = () =>
  Realm.objects('Insurance').filtered('ityp == $0', HEALTH).at(0);

/** Each of these gives a text when something could not be saved. */
async function saveBlood({ blood }: HealthDetails): Promise<string | undefined> {
  const user = currentUser();
  if (!user) return undefined;
  const { idx, blod: stored } = user;
  // Who has never chosen a group does not know it.
  const chosen = blood ?? (stored || NONE);
  if (chosen === stored) return undefined;
  const answer = await answerOf(saveUser({ blod: chosen }), 'UNABLE_TO_CONNECT');
  if (!answer.ok) return answer.text;
  const isStored = Realm.write(() => Realm.create('User', { idx, blod: chosen }, true));
  if (!isStored) return getLabel('SOMETHING_WRONG');
  const { blod = NONE, uts } = answer.data ?? {};
  syncRows('User', [{ idx, blod, uts }], { context: 'updateuser' });
  Users.instance.sendUserOnEB();
  return undefined;
}

async function removeInsurance(): Promise<string | undefined> {
  const stored = storedInsurance();
  if (!stored) return undefined;
  const answer = await deletionOf(api.deleteInsurance(stored.idx));
  if (!answer.ok) return getLabel('REMOVE_INSURANCE_ERROR');
  if (!Realm.write(() => Realm.delete(stored))) return getLabel('SOMETHING_WRONG');
  EB.sendMessage({ action: 'HEALTHINS', ins: null });
  return undefined;
}

async function saveInsurance(
  details: HealthDetails,
  insurerName: string,
): Promise<string | undefined> {
  const mistake = findMistake(details);
  if (mistake) return getLabel(mistake);
  if (details.insurer === NONE) return details.isGivenUp ? removeInsurance() : undefined;
  const answer = await answerOf(api.saveInsurance(details), 'UNABLE_TO_CONNECT');
  if (!answer.ok) return answer.text;
  const { uts, ...insurance } = answer.data ?? {};
  const context = 'saveinsurance';
  const rows = syncRows('Insurance', [{ ...insurance, iprovnm: insurerName }], { context });
  if (!rows.length) return getLabel('SOMETHING_WRONG');
  const idx = currentUser()?.idx;
  if (idx && uts) syncRows('User', [{ idx, uts }], { context });
  saveIntoFallPref('H_INS', { hIprov: insurerName, hIno: details.card.trim() });
  return undefined;
}

/** Saves what can be saved of both; gives the first text that says why something was not. */
export async function saveHealth(
  details: HealthDetails,
  insurerName: string,
): Promise<string | undefined> {
  const failures = await Promise.all([saveBlood(details), saveInsurance(details, insurerName)]);
  return failures.find(Boolean);
}
