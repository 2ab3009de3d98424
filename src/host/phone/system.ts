import { reloadAppAsync } from 'expo';
import { Linking } from 'react-native';
import { unavailable } from '../unavailable';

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
  openInChrome: (address: string): Promise<boolean> =>
    Linking.openURL(`googlechrome://navigate?url=${encodeURIComponent(address)}`).then(
      () => true,
      () => false,
    ),
};
