import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { Devices } from '../../vehicles';
import { answerOf } from '../boards/answerOf';
import type { SharingBoard, SharingTracker } from './tracker';

/** Whether the board is paired with a phone, this one or another. */
const hasPhone = async (board: SharingBoard): Promise<boolean> =>
  'bd_addr' in (await answerOf(board.getTetheringInfo.bind(board)));

const dropPhone = (board: SharingBoard) => answerOf(board.unpairDevice.bind(board));

/** Whether something worked that a board was asked for; if not, the user has been told. */
async function didObey(work: () => Promise<unknown>): Promise<boolean> {
  try {
    await work();
    return true;
  } catch {
    showToast(getLabel('RELAY_ALERT_HEADER'));
    return false;
  }
}

/** Makes room for a new pairing. A board that doesn't say what it is paired with counts as free. */
export async function freeTracker({ did, board }: SharingTracker): Promise<boolean> {
  if (!(await hasPhone(board).catch(() => false))) return true;
  if (!(await didObey(() => dropPhone(board)))) return false;
  // The record of the new pairing will take the place of one that stays.
  await Devices.instance.markUnpairing(did);
  return true;
}

/** Ends a pairing: true once both the board and the server have forgotten the phone. */
export async function unpair({ did, board }: SharingTracker): Promise<boolean> {
  const isFree = await didObey(async () => {
    if (await hasPhone(board)) await dropPhone(board);
  });
  if (!isFree) return false;
  return didWork(await Devices.instance.markUnpairing(did));
}
