import { answerOf } from '../boards/answerOf';
import type { Board, RelayState } from '../boards/types';

/** What a board has told of its lock after it was switched. */
interface Switched extends RelayState {
  /** False when the board may forget it with its next start. */
  isKept: boolean;
}

export const readLock = (board: Board): Promise<Required<RelayState>> =>
  answerOf(board.getRelaySettings.bind(board));

/** Its first answer counts, also when nothing more is heard of the board. */
export async function switchLock(board: Board, locks: boolean): Promise<Switched> {
  const first = await new Promise<Switched>((resolve, reject) => {
    board.changeRelay(Number(locks), (error, relay) => {
      if (relay) resolve({ ...relay, isKept: !error });
      else reject(error);
    });
  });
  // A question would open a lost link anew.
  if (!board.btInstance.isConnected) return first;
  return readLock(board).then(
    (relay) => ({ ...first, ...relay }),
    () => first,
  );
}
