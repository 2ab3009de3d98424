import { definePages } from '../../../ui/navigation';
import type { ShownShare } from './ownShares';
import { SharedFree } from './SharedFree';
import { SharedVehicles } from './SharedVehicles';
import { SharedWithMeView } from './SharedWithMeView';
import { ShareTabs } from './ShareTabs';

declare module '../../../ui/navigation/routes' {
  interface Routes {
    /** With a token the share of a link is looked up and opened. */
    ShareTab: { tkn?: string; showPopup?: boolean } | undefined;
    SharedFree: { tkn?: string; showPopup?: boolean } | undefined;
    /** "live": where a vehicle is now; "complete": where it has been. */
    SharedWithMeView: {
      content: 'live' | 'complete';
      selectedShare: ShownShare;
      /** Called when the page closes. */
      backPress?: (page: string) => void;
    };
  }
}

definePages(
  { ShareTab: ShareTabs, SharedFree, SharedWithMe: SharedVehicles, SharedWithMeView },
  { SharedWithMeView: null },
);
