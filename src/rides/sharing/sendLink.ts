import * as Clipboard from 'expo-clipboard';
import { Share } from 'react-native';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { APP_NAME } from '../../store/constants';

/** Hands the link of a share to the phone's share dialog; where there is none, it is copied. */
export async function sendLink(words: string, link: string): Promise<void> {
  const title = getLabel('RIDE_SHARE_LINK', APP_NAME);
  try {
    await Share.share({ message: `${words} \n${link}`, title }, { dialogTitle: title });
  } catch (error) {
    // A dialog that the user has closed again is no reason to copy anything.
    if ((error as Error).name === 'AbortError') return;
    console.warn('The phone offers no way to share', error);
    if (await Clipboard.setStringAsync(link)) showToast(getLabel('LINK_COPIED'));
  }
}
