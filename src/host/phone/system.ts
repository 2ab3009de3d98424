import { reloadAppAsync } from 'expo';
import { Linking, Share } from 'react-native';
import { unavailable } from '../unavailable';
import { platform } from './platform';

/** What is handed on with a picture. */
export interface Words {
  message?: string;
  title?: string;
}

/** What only the system around the application can do. */
export const system = {
  /** Ends the scripts and starts them anew. */
  reload(): void {
    reloadAppAsync();
  },
  /** The token for push messages, when there is one. */
  pushToken(): string | undefined {
    unavailable('receive push messages');
    return undefined;
  },
  /** The page of the phone's settings where permissions are changed. */
  openSettings(): void {
    Linking.openSettings();
  },
  /** Answers "granted" or another text. */
  async askForOverlay(): Promise<string> {
    unavailable('draw over other applications');
    return 'denied';
  },
  /** False when the phone offers no way to hand a picture on. */
  async shareImage(url: string, { message, title }: Words): Promise<boolean> {
    if (platform.isAndroid) return false;
    await Share.share({ url, message, title });
    return true;
  },
  openInChrome: (address: string): Promise<boolean> =>
    Linking.openURL(`googlechrome://navigate?url=${encodeURIComponent(address)}`).then(
      () => true,
      () => false,
    ),
};
