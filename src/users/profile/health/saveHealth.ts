import { saveIntoFallPref } from '../../../app/platform';
import { EB } from '../../../host';
import { Realm } from '../../../store';
import { getLabel } from '../../../store/labels';
import { answerOf, saveUser, Users } from '../../account';
import * as api from './api';
import { HEALTH, type HealthDetails, NONE } from './rules';

export const storedInsurance = () =>
  Realm.objects('Insurance').filtered('ityp == $0', HEALTH).at(0);

/** Each of these gives a text when something could not be saved. */
async function saveBlood({ blood }: HealthDetails): Promise<string | undefined> {
  if (blood === null || blood === Realm.objects('User').at(0)?.blod) return undefined;
  const answer = await answerOf(saveUser({ blod: blood }), 'UNABLE_TO_CONNECT');
  if (!answer.ok) return answer.text;
  const { idx, blod = NONE, uts } = answer.data;
  Realm.write(() => Realm.create('User', { idx, blod, uts }, true));
  Users.instance.sendUserOnEB();
  return undefined;
}

async function removeInsurance(): Promise<string | undefined> {
  const stored = storedInsurance();
  if (!stored) return undefined;
  const outcome = await api.deleteInsurance(stored.idx);
  if (!outcome.ok) return getLabel('REMOVE_INSURANCE_ERROR');
  Realm.write(() => Realm.delete(stored));
  EB.sendMessage({ action: 'HEALTHINS', ins: null });
  return undefined;
}

async function saveInsurance(
  details: HealthDetails,
  insurerName: string,
): Promise<string | undefined> {
  if (details.insurer === NONE) return removeInsurance();
  const answer = await answerOf(api.saveInsurance(details), 'UNABLE_TO_CONNECT');
  if (!answer.ok) return answer.text;
  const { idx, ityp, iprov, ino, ipol, uts } = answer.data;
  const user = Realm.objects('User').at(0);
  Realm.write(() => {
    Realm.create('Insurance', { idx, ityp, iprov, ino, ipol, iprovnm: insurerName }, true);
    if (user && uts) user.uts = uts;
  });
  saveIntoFallPref('H_INS', { hIprov: insurerName, hIno: ino });
  return undefined;
}

/** Saves both and waits for both; gives the first text that says why something was not saved. */
export async function saveHealth(
  details: HealthDetails,
  insurerName: string,
): Promise<string | undefined> {
  const failures = await Promise.all([saveBlood(details), saveInsurance(details, insurerName)]);
  return failures.find(Boolean);
}
