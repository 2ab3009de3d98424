import { CL, COOKIE } from '../../../base/services';
import { settings } from '../../../base/settings';
import { NativeBL } from '../../../host';
import { GetUrl } from '../../../host/address';
import { AppConfig } from '../../../host/config';
import { openAddress } from '../../../platform';

/**
 * Opens the page where a browser signs up for notifications, already signed in. The address holds
 * the session cookie, so nothing but the browser may see it.
 */
export function openChromeNotifications(): void {
  CL.logCustom(CL.analyticsEvents.button_click.addSettings_chromeNotifs);
  const target = GetUrl(AppConfig.siteUrl, '/webtokenregistration/');
  const query = `?tar=${encodeURIComponent(target)}&cookie=${encodeURIComponent(COOKIE)}`;
  NativeBL.openInChrome(
    GetUrl(AppConfig.qemHost, `/crm/users/chromelogin/${query}`),
    (isOpened) => {
      if (!isOpened) openAddress(settings.chromeInStore);
    },
  );
}
