/** What the slider shows: how the engine is, and which command still waits for the tracker. */
export interface LockState {
  isLocked: boolean;
  pending: 'done' | 'lock' | 'unlock';
}

/** The lock as the server knows it: its state, whether a change is under way, and how many there were. */
export interface ServerLock {
  rls?: number | null;
  rlp?: boolean | null;
  rlc?: number | null;
}

/** The lock as the tracker itself told over Bluetooth, in its own digits. */
export interface SeenLock {
  did: number;
  RLYS: string | number;
  RLYC: string | number;
}

export function stateOfServer({ rls, rlp }: ServerLock): LockState {
  const isLocked = rls === 1;
  if (!rlp) return { isLocked, pending: 'done' };
  return { isLocked, pending: isLocked ? 'lock' : 'unlock' };
}

export const stateSeen = ({ RLYS }: SeenLock): LockState => ({
  isLocked: Number(RLYS) === 1,
  pending: 'done',
});

/** What was seen over Bluetooth counts while the server has not heard of a later change. */
export function latestState(server: ServerLock, seen: SeenLock | undefined, isNews = false) {
  const lead = Number(seen?.RLYC) - Number(server.rlc ?? 0);
  const isSeenLater = isNews ? lead >= 0 : lead > 0;
  return seen && isSeenLater ? stateSeen(seen) : stateOfServer(server);
}

/** Where the thumb belongs: at the right the engine is locked, or will be. */
export const sideOf = ({ isLocked, pending }: LockState): 'left' | 'right' =>
  pending === 'lock' || (pending === 'done' && isLocked) ? 'right' : 'left';
