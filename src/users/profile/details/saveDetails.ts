import { Realm } from '../../../store';
import { answerOf, saveUser, Users } from '../../account';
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
  const { add = null, uts, emv } = answer.data ?? {};
  Realm.write(() => Realm.create('User', { ...changes, idx, add, uts, emv }, true));
  Users.instance.sendUserOnEB();
  return undefined;
}
