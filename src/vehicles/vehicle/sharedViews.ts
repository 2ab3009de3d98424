/*
 * Ends the user's view of a shared vehicle in a fixed order: the server deletes the share first,
 * and only when that worked do the live subscription, the marker and the stored row go.
 */
import { EVENT_TYPES } from '../../base/bus';
import { EE, WS_S } from '../../base/services';
import { type Answer, deletionOf } from '../../net';
import { Realm, type Row } from '../../store';
import { deleteSharedView } from './api';

/** Stops watching a vehicle that somebody else shares with the user. */
export async function removeSharedView({
  tkn,
  vid,
}: Pick<Row<'TlLocationShare'>, 'tkn' | 'vid'>): Promise<Answer> {
  const answer = await deletionOf(deleteSharedView(tkn));
  if (!answer.ok) return answer;
  WS_S.sendJson('timelineSharingUnSubscribe', { tkn });
  EE.emitEvent(EVENT_TYPES.CLEAR_MARKER, vid);
  // A row that is already gone is no failure.
  const share = Realm.objectForPrimaryKey('TlLocationShare', tkn);
  if (share) Realm.write(() => Realm.delete(share));
  return answer;
}
