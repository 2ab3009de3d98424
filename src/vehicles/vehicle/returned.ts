import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { Realm, syncRows, type Values } from '../../store';
import { currentUser } from '../../store/selected';
import { toRow } from './received';

/**
 * Stores the vehicle that a server has sent back after a change, with its tracker and data plan.
 * Absent when the answer holds no vehicle.
 */
export function storeReturned(
  answer: unknown,
  { isSelected = false } = {},
): Values<'Bikes'> | undefined {
  if (!isRecord(answer)) return undefined;
  const record = answer as ServerRecord;
  const context = 'a changed vehicle';
  const [row] = syncRows('Bikes', [record], { context, map: toRow });
  if (!row) return undefined;
  if (isRecord(record.dev) && record.dev.idx) syncRows('Device', [record.dev], { context });
  const [plan] = Array.isArray(record.glSubs) ? record.glSubs : [];
  if (plan) syncRows('DevSubscriptions', [plan], { context });
  const user = currentUser();
  if (isSelected && user) {
    Realm.write(() => {
      user.selVeh = row.idx;
    });
  }
  const vehicle = row.toJSON();
  EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
  EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
  return vehicle;
}
