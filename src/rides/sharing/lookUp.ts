import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { didWork } from '../../net';
import { getLabel, type LabelKey, Realm, type Values } from '../../store';
import { currentUser } from '../../store/selected';
import { fetchShare } from './api';
import { note } from './dialogs';
import { getSharingDbObj, storeRideShare, storeShare } from './rows';

/**
 * What somebody shares, by what it is, whatever the viewer drives: the position of a vehicle now, its
 * way within a span of time, or rides that a phone has recorded.
 */
export type OpenedShare =
  | { kind: 'live' | 'span'; share: Values<'TlLocationShare'> }
  | { kind: 'rides'; share: Values<'SharedWithMe'> };

const tell = (label: LabelKey) => note(getLabel(label));

const isOwn = (uid: unknown) => uid === currentUser()?.idx;

/** What the phone already has under a token. */
export function knownShare(tkn: string): OpenedShare | undefined {
  const location = Realm.objectForPrimaryKey('TlLocationShare', tkn)?.toJSON();
  if (location) return { kind: location.live ? 'live' : 'span', share: location };
  const rides = Realm.objectForPrimaryKey('SharedWithMe', tkn)?.toJSON();
  return rides && { kind: 'rides', share: rides };
}

function store(data: ServerRecord): OpenedShare | undefined {
  const { reg, treg, mo, liveSharing, tsFr } = data;
  const vehicle = { sBikeReg: reg ?? treg, sBikeMo: mo };
  if (!liveSharing && !tsFr && Array.isArray(data.rid)) {
    const share = storeRideShare(data, vehicle)?.toJSON();
    return share && { kind: 'rides', share };
  }
  const share = storeShare({ ...getSharingDbObj(data), ...vehicle })?.toJSON();
  return share && { kind: share.live ? 'live' : 'span', share };
}

/**
 * Finds out what the token of a link opens, and keeps it in the table of its kind. The user hears why
 * there is nothing to open: that it is their own, that it has ended, or what the server says.
 */
export async function lookUpShare(tkn: string): Promise<OpenedShare | undefined> {
  const known = knownShare(tkn);
  const isOwnRide = !!Realm.objectForPrimaryKey('RideShare', tkn);
  if (isOwnRide || (known && 'uid' in known.share && isOwn(known.share.uid))) {
    tell('SELF_SHARE_ALERT');
    return undefined;
  }
  if (known) return known;

  const answer = await fetchShare(tkn);
  if (!didWork(answer)) return undefined;
  const { data } = answer;
  if (!data) return undefined;
  if (typeof data === 'string') note(data);
  else if (data.code) tell('SHARE_LINK_DISABLED');
  else if (isOwn(data.uid)) tell('SELF_SHARE_ALERT');
  else {
    const opened = store(data);
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED);
    EE.emitEvent(EVENT_TYPES.SHARED_WITH_ME_DATA);
    return opened;
  }
  return undefined;
}
