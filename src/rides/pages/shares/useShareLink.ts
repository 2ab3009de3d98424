import { useEffect, useRef } from 'react';
import { useEvents } from '../../../base/bus';
import { WS_ONLINE } from '../../../base/services';
import { useNavigation, useParams } from '../../../ui/navigation';
import { note } from '../../sharing/dialogs';
import { knownShare, lookUpShare, type OpenedShare } from '../../sharing/lookUp';
import { openShare } from './openShare';

/** The open pages that follow links. The newest one does. */
const followers: object[] = [];

/**
 * Opens what others share: by a press, and the share of the link that has led to the page, or that comes
 * while the page is open, which then shows itself first.
 */
export function useShareLink(showPage?: () => void): (share: OpenedShare) => Promise<void> {
  const { navigate } = useNavigation();
  const { tkn: first, showPopup: hasLink } = useParams<'SharedFree'>();
  /** The newest link, and whether it has been looked up. */
  const link = useRef({ tkn: hasLink ? first : undefined, isAsked: false });
  /** The share that is being opened; the newest one counts. */
  const opening = useRef<string>(undefined);
  const isLeft = useRef(false);

  const open = async (opened: OpenedShare) => {
    const { tkn } = opened.share;
    if (opening.current === tkn) return;
    opening.current = tkn;
    const isWanted = () => opening.current === tkn && !isLeft.current;
    try {
      await openShare(opened, navigate, isWanted);
    } finally {
      if (opening.current === tkn) opening.current = undefined;
    }
  };
  const follow = async () => {
    const followed = link.current;
    const { tkn, isAsked } = followed;
    // What the phone doesn't know is asked for with the next connection.
    if (!tkn || isAsked || !(WS_ONLINE || knownShare(tkn))) return;
    followed.isAsked = true;
    const share = await lookUpShare(tkn);
    // Another link may have been opened since, or the page been left.
    if (link.current !== followed || isLeft.current) return;
    if (share) await open(share);
    // The connection was lost over it. Of what the phone knows, the user has heard already.
    else if (!WS_ONLINE && !knownShare(tkn)) followed.isAsked = false;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the link with which the page was opened
  useEffect(() => {
    isLeft.current = false;
    followers.push(isLeft);
    follow();
    return () => {
      isLeft.current = true;
      followers.splice(followers.indexOf(isLeft), 1);
    };
  }, []);
  const isNewest = () => followers.at(-1) === isLeft;
  useEvents({
    SHARE_TOKEN({ tkn, showPopup }) {
      if (!isNewest()) return;
      showPage?.();
      link.current = { tkn: showPopup ? tkn : undefined, isAsked: false };
      follow();
    },
    WS_ONLINE_STATE: (isOnline) => isOnline && follow(),
    SHARING_WS_ERR: (text) => text && isNewest() && note(text),
  });
  return open;
}
