import { reloadAppAsync } from 'expo';
import * as Application from 'expo-application';
import * as Clipboard from 'expo-clipboard';
import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Linking, Share } from 'react-native';
import { phoneData } from '../phoneData';
import { pauseTask } from '../position/source';
import { keepIfRoom } from '../storage/keepIfRoom';
import { storage } from '../storage/storage';
import { showToast } from '../toast/toast';
import { unavailable } from '../unavailable';
import { within } from '../within';
import { keepFollowed } from './openedLinks';
import { platform } from './platform';

const CHANNEL_SETTINGS = 'android.settings.CHANNEL_NOTIFICATION_SETTINGS';
const IGNORE_BATTERY = 'android.settings.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS';
const ASKED_FOR_BATTERY = 'askedForBattery';
const CHROME = {
  packageName: 'com.android.chrome',
  className: 'com.google.android.apps.chrome.Main',
};

/** How long a restart may wait until no more positions come, in ms. */
const PATIENCE = 2000;

/** What is handed on with a picture. */
export interface Words {
  message?: string;
  title?: string;
}

const handedOn = () => new File(Paths.cache, 'ride.png');

/** Android hands on a picture without words. They can be pasted beside it. */
async function handOn(address: string, words: string | undefined): Promise<void> {
  const file = handedOn();
  file.create({ overwrite: true });
  file.write(address.slice(address.indexOf(',') + 1), { encoding: 'base64' });
  if (words) {
    await Clipboard.setStringAsync(words);
    const notice = phoneData.get('linkIsCopied')?.();
    if (notice) showToast(notice);
  }
  await shareAsync(file.uri, { mimeType: 'image/png' });
}

/** What only the system around the application can do. */
export const system = {
  /** Ends the scripts and starts them anew. Rejects when they go on. */
  async reload(): Promise<void> {
    await within(PATIENCE, pauseTask());
    keepFollowed();
    await reloadAppAsync();
  },
  /** The page of the phone's settings where permissions are changed. */
  openSettings(): void {
    Linking.openSettings();
  },
  /** The page where the user chooses the sound of one kind of notices. */
  openChannel(channel: string): void {
    const extra = {
      'android.provider.extra.APP_PACKAGE': Application.applicationId,
      'android.provider.extra.CHANNEL_ID': channel,
    };
    startActivityAsync(CHANNEL_SETTINGS, { extra }).catch(system.openSettings);
  },
  /** Asks once whether the phone may be told its way for as long as it takes. */
  askToIgnoreBattery(): void {
    if (storage.get(ASKED_FOR_BATTERY) || !keepIfRoom(ASKED_FOR_BATTERY, 'yes')) return;
    startActivityAsync(IGNORE_BATTERY, { data: `package:${Application.applicationId}` }).catch(() =>
      unavailable('be exempted from saving battery'),
    );
  },
  /** Answers "granted" or another text. */
  async askForOverlay(): Promise<string> {
    unavailable('draw over other applications');
    return 'denied';
  },
  /** Rejects when the phone offers no way to hand a picture on. */
  async shareImage(url: string, { message, title }: Words): Promise<boolean> {
    if (platform.isAndroid) await handOn(url, message);
    else await Share.share({ url, message, title });
    return true;
  },
  /** The picture that other applications were given last. */
  forgetImage(): void {
    const file = handedOn();
    if (file.exists) file.delete();
  },
  /** No other application gets to see the address. */
  openInChrome: (address: string): Promise<boolean> =>
    startActivityAsync('android.intent.action.VIEW', { ...CHROME, data: address }).then(
      () => true,
      () => false,
    ),
};
