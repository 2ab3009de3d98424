import { settings } from '../../base/settings';
import { panelOpen } from '../panel/panelOpen';
import { surroundings } from '../panel/surroundings';
import { unavailable } from '../unavailable';
import type { Words } from './system';

/** What only the system around the application can do; here mostly the panel does it. */
export const system = {
  /** Ends the scripts and starts them anew. */
  reload: (): void => window.location.reload(),
  openSettings(): void {
    if (settings.buildKind === 'debug') panelOpen.set(true);
    else unavailable('open its settings for permissions');
  },
  openChannel: (_channel: string): void => system.openSettings(),
  askToIgnoreBattery: (): void => unavailable('be exempted from saving battery'),
  askForOverlay: async (): Promise<string> => surroundings.get().permissions?.overlay ?? 'denied',
  async shareImage(url: string, { message: text, title }: Words): Promise<boolean> {
    const picture = await (await fetch(url)).blob();
    const name = `ride.${picture.type.split('/')[1] ?? 'png'}`;
    const files = [new File([picture], name, { type: picture.type })];
    if (!navigator.canShare?.({ files })) return false;
    try {
      await navigator.share({ files, text, title });
    } catch (error) {
      // Whoever has closed the dialog again has been offered it.
      if ((error as Error).name !== 'AbortError') throw error;
    }
    return true;
  },
  forgetImage: (): void => {},
  async openInChrome(address: string): Promise<boolean> {
    const isChrome = 'chrome' in window;
    return isChrome && window.open(address) !== null;
  },
};
