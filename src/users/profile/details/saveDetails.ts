import { isRecord } from '../../../base/shapes';
import { answerOf } from '../../../net';
import { getLabel, Realm, syncRows } from '../../../store';
import { saveUser, Users } from '../../account';
import { changesOf, type Details } from './rules';

/** Saves what differs, first on the server. Gives a text when that was not possible. */
export async function saveDetails(
  idx: number,
  details: Details,
  stored: Details,
): Promise<string | undefined> {
  const changes = changesOf(details, stored);
  if (!Object.keys(changes).length) return undefined;
  const answer = await answerOf(saveUser(changes), 'UNABLE_TO_CONNECT');
  if (!answer.ok) return answer.text;
  const isStored = Realm.write(() => Realm.create('User', { ...changes, idx }, true));
  if (!isStored) return getLabel('SOMETHING_WRONG');
  // Should the server's own values not fit, what was typed is stored all the same.
  if (isRecord(answer.data)) {
    const { add = null, uts, emv } = answer.data;
    syncRows('User', [{ idx, add, uts, emv }], { context: 'updateuser' });
  }
  Users.instance.sendUserOnEB();
  return undefined;
}
