import { COOKIE } from '../../base/services';
import { platform } from '../../host';

/** Tells a page whose it is; on Android pages share the cookies of the application. */
export const sessionHeaders = () =>
  platform.isAndroid ? undefined : { Cookie: `connect.sid=${COOKIE}` };
