import type { LabelKey } from '../../store/labels';
import type { Status } from './SharingStatus';

interface Situation extends Pick<Status, 'isActive' | 'isOnline' | 'isPhoneReady'> {
  /** The tracker is paired with this phone. */
  isOwn: boolean;
  isAndroid: boolean;
}

/** What the user reads first, and what can be done about it. */
export function statusTexts(now: Situation): readonly [first: LabelKey, second?: LabelKey] {
  if (now.isActive) return ['NET_SHARING_STARTED'];
  if (!now.isOwn) return ['NET_SHARING_STOPPED', 'NB_SLAVE_DETAILS'];
  if (!now.isOnline) return ['NB_SLEEP_NETWORK', 'NB_WORK_NEARBY'];
  if (!now.isAndroid) return ['NB_AWAY_IOS', 'NB_WORK_PAIR_IOS'];
  return now.isPhoneReady
    ? ['NB_AWAY_STATUS', 'NB_WORK_PAIR']
    : ['BT_TETHERING_OFF', 'NB_WORK_TETH'];
}
