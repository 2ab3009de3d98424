import { EVENT_TYPES, type EventPayloads } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm } from '../../store';
import { fetchShare } from './api';
import { markEnded, removeShare, SHARE_STATUS } from './rows';
import { sharedWithUser } from './running';

/** Whether the servers say that a share has ended; nothing without an answer, as nobody knows then. */
export async function hasEnded(tkn: string, loader = false): Promise<boolean | undefined> {
  const { ok, data } = await fetchShare(tkn, loader);
  return ok ? typeof data === 'string' || !!data?.code : undefined;
}

/**
 * Whether what the user shares can still be seen by its link. It may have been stopped on another phone
 * while this one heard nothing; then it goes here, too.
 */
export async function isStillShared(tkn: string, loader = false): Promise<boolean> {
  const isOver = await hasEnded(tkn, loader);
  if (isOver) removeShare(tkn);
  return !isOver;
}

/** Somebody shares a vehicle no more; which share of it that was has to be found out. */
export async function onShareStopped({ vid, rid }: EventPayloads['SHARE_STOPPED'][0]) {
  const rides = Realm.objects('SharedWithMe').filtered('status == $0', SHARE_STATUS.ACTIVE);
  // The position of a phone counts as ride 0.
  const shares = rid?.[0] ? rides.toJSON() : sharedWithUser();
  for (const share of shares) {
    if (share.vid === vid && (await hasEnded(share.tkn))) markEnded(share.tkn);
  }
  EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED);
}
