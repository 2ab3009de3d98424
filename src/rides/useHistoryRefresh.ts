import type { RefObject } from 'react';
import { showToast } from '../host';
import { useOnline } from '../net';
import { getLabel } from '../store';
import type { ProgressHandle } from './ProgressLoader';
import { TimelineHelper } from './TimelineHelper';

/** What a list of the past does when it is pulled down: it fetches what is new, and its band tells of that. */
export function useHistoryRefresh(band: RefObject<ProgressHandle | null>): () => void {
  const isOnline = useOnline();
  return () => {
    // Nothing would ever end what the band tells of.
    if (!isOnline) {
      showToast(getLabel('UNABLE_TO_CONNECT'), true);
      return;
    }
    band.current?.onRefresh();
    TimelineHelper.instance.startTimelineJob();
  };
}
