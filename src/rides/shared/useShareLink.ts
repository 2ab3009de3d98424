import { useEffect, useRef } from 'react';
import { useEvents } from '../../base/bus';
import { WS_ONLINE } from '../../base/services';
import { useNavigation, useParams } from '../../ui/navigation';
import type { OpenedShare } from '../shares/lookUp';
import { lookUpShare } from '../shares/lookUp';
import { note } from './dialogs';
import { openShare } from './openShare';

/** Opens what others share: by a press, and the share of the link that has led to the page. */
export function useShareLink(): (share: OpenedShare) => Promise<void> {
  const { navigate } = useNavigation();
  const link = useParams<'SharedFree'>();
  /** A link that nobody has looked up yet. */
  const pending = useRef(link.showPopup ? link.tkn : undefined);
  const isOpening = useRef(false);

  const open = async (share: OpenedShare) => {
    if (isOpening.current) return;
    isOpening.current = true;
    try {
      await openShare(share, navigate);
    } finally {
      isOpening.current = false;
    }
  };
  const follow = async () => {
    const tkn = pending.current;
    // It is tried again with the next connection.
    if (!tkn || !WS_ONLINE) return;
    pending.current = undefined;
    const share = await lookUpShare(tkn);
    // Another link may have been opened since.
    if (share && !pending.current) await open(share);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the link with which the page was opened
  useEffect(() => {
    follow();
  }, []);
  useEvents({
    SHARE_TOKEN({ tkn, showPopup }) {
      pending.current = showPopup ? tkn : undefined;
      follow();
    },
    WS_ONLINE_STATE: (isOnline) => isOnline && follow(),
    SHARING_WS_ERR: (text) => text && note(text),
  });
  return open;
}
