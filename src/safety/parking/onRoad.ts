import type { useDoing } from '../../realtime';
import type { LabelKey } from '../../store';

/** What has to be said of a vehicle under guard that does not stand; nobody is to feel safe then. */
export const onRoad: Readonly<Record<ReturnType<typeof useDoing>, LabelKey | undefined>> = {
  underWay: 'GUARDED_ON_ROAD',
  lost: 'GUARDED_SEEN_ON_ROAD',
  resting: undefined,
};
