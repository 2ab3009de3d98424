import { settings } from '../../base/settings';
import { panelOpen } from '../panel/panelOpen';
import { surroundings } from '../panel/surroundings';
import { unavailable } from '../unavailable';

/** What only the system around the application can do; here mostly the panel does it. */
export const system = {
  /** Ends the scripts and starts them anew. */
  reload: (): void => window.location.reload(),
  pushToken: (): string | undefined => surroundings.get().pushToken,
  openSettings(): void {
    if (settings.buildKind === 'debug') panelOpen.set(true);
    else unavailable('open its settings for permissions');
  },
  askForOverlay: async (): Promise<string> => surroundings.get().permissions?.overlay ?? 'denied',
  async openInChrome(address: string): Promise<boolean> {
    const isChrome = 'chrome' in window;
    return isChrome && window.open(address) !== null;
  },
};
