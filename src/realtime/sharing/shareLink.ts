import * as Clipboard from 'expo-clipboard';
import { Share } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store';
import { APP_NAME } from '../../store/constants';

/** The link under which anybody can follow a live location. */
const linkOf = (tkn: string, path: string): string =>
  `${GetUrl(AppConfig.communityHost, path)}/?tkn=${encodeURIComponent(tkn)}`;

/** Hands the link of a live share to the phone's share dialog; where there is none, it is copied. */
export async function shareLiveUrl(
  { tkn }: { tkn: string },
  path: string = AppConfig.sharedRidePath,
): Promise<void> {
  CL.logCustom(CL.analyticsEvents.button_click.link_shre_dashbrd);
  const link = linkOf(tkn, path);
  const title = `${APP_NAME} Ride Share Link`;
  try {
    await Share.share(
      { message: `See my live location in Tarvo \n${link}`, title },
      { dialogTitle: title },
    );
  } catch (error) {
    // A dialog that the user has closed again is no reason to copy anything.
    if ((error as Error).name === 'AbortError') return;
    console.warn('The phone offers no way to share', error);
    if (await Clipboard.setStringAsync(link)) showToast(getLabel('LINK_COPIED'));
  }
}
