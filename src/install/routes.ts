import { definePages } from '../ui/navigation';
import { ElectOption } from './ElectOption';
import { InAppVideo } from './InAppVideo';

declare module '../ui/navigation/routes' {
  interface Routes {
    InAppVideo: {
      /** One of `WEB_VIEW_TYPE`: what the guide is about. */
      webViewType: number;
      /** The analytics events of the video's beginning, and of leaving it by the back key. */
      startFBKey?: string;
      stopFBKey?: string;
      /** Where the guide leads in the end, in place of the installation. */
      continueNavigation?: {
        route: string;
        method?: 'navigate' | 'replace';
        params?: Readonly<Record<string, unknown>>;
      };
      /** The guide to voice monitoring; home then no longer offers it first. */
      voiceMonitor?: boolean;
      /** The page may lead back. */
      go_back?: boolean;
    };
  }
}

definePages({ ElectOption, InAppVideo });
