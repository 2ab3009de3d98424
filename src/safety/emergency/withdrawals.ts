import { WS_ONLINE } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { OfflineData } from '../../net';
import { Realm } from '../../store';
import { ABORT_PATH, abortRequest, isEmergencyActive, REJECT_PATH, rejectRequest } from './api';

/** Between two tries over the same connection, in ms. */
const PAUSE = 5000;

/** What runs until the next try, by the number in the queue. Each connection begins with a try of its own. */
const pauses = new Map<number, ReturnType<typeof setTimeout>>();

function endPause(id: number): void {
  clearTimeout(pauses.get(id));
  pauses.delete(id);
}

const SENDERS = { [REJECT_PATH]: rejectRequest, [ABORT_PATH]: abortRequest };
export const WITHDRAWALS = Object.keys(SENDERS);

function victimOf(text: string | null): number {
  const data: unknown = JSON.parse(text ?? 'null');
  return isRecord(data) ? Number(data.victimId) : 0;
}

/** Sends what waits under a number of the queue, again and again while there is a connection. */
export async function deliver(id: number): Promise<void> {
  endPause(id);
  const waiting = Realm.objectForPrimaryKey('OfflineData', id);
  const send = waiting && SENDERS[waiting.handler];
  if (!send) return;
  const victimId = victimOf(waiting.data);
  const { ok } = await send(victimId);
  // Whoever needs no help any more waits for nobody.
  const isOver = ok || (await isEmergencyActive(victimId)).data === false;
  if (isOver) OfflineData.instance.deleteOfflineData(id, true);
  else if (WS_ONLINE) {
    endPause(id);
    pauses.set(
      id,
      setTimeout(() => deliver(id), PAUSE),
    );
  }
}

/** Has a victim know in the end that the user does not come, whatever happens until then. */
export async function withdraw(path: typeof REJECT_PATH, victimId: number): Promise<void> {
  const waiting = OfflineData.instance.saveOfflineData(path, { victimId });
  if (waiting) await deliver(waiting.id);
}

/** The user comes after all. */
export function forgetWithdrawals(victimId: number): void {
  for (const { id, handler, data } of [...Realm.objects('OfflineData')]) {
    if (handler in SENDERS && victimOf(data) === victimId) {
      OfflineData.instance.deleteOfflineData(id);
    }
  }
}
