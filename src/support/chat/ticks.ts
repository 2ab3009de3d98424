import { SOURCE } from '../../store/constants';
import type { LabelKey } from '../../store/labels';

const OWN: readonly number[] = [SOURCE.GL, SOURCE.GL_WEB];

/** The user has written it, here or on the web site. */
export const isOwn = ({ from }: { readonly from: number }): boolean => OWN.includes(from);

interface Known {
  /** How many messages the dealer has not read. */
  readonly unreadCount: number;
  readonly deliveredId: number | null;
}

interface Tick {
  icon: 'pending' | 'check' | 'check-all';
  label: LabelKey;
  isRead?: boolean;
}

/** How far one of the user's messages has come, by its place in the list. */
export function tickOf(idx: number, place: number, count: number, known?: Known): Tick {
  if (idx < 0) return { icon: 'pending', label: 'MESSAGE_WAITS' };
  const isRead = !!known && place < count - known.unreadCount;
  const isDelivered = idx <= (known?.deliveredId ?? 0);
  const icon = isDelivered || isRead ? 'check-all' : 'check';
  if (isRead) return { icon, label: 'MESSAGE_READ', isRead };
  return { icon, label: isDelivered ? 'MESSAGE_DELIVERED' : 'MESSAGE_SENT' };
}
