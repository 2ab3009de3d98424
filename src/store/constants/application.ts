import { makesVideos } from '../../host/abilities';
import { platform } from '../../host/phone/platform';

export const APP_NAME = 'Tarvo';

/** The sign of all amounts of money. */
export const CURRENCY = '₹';

/** The font of every text that names none. */
export const FONT_FAMILY = 'NunitoSans';

/** Lets failures through that are else caught and reported, for work on the code. */
export const crashlyticsDisabled = false;

/** Whether the phone can make a video of a ride. */
export const IS_RIDE_EXPORT_AVAILABLE = platform.isAndroid && platform.version >= 23 && makesVideos;

/** What staff can watch while the application runs. */
export const DEBUG_PARAMETERS = {
  ANALYTICS: { id: 'analyticsEvent', text: 'Firebase analytics event' },
  FCM_TKN: { id: 'fcmToken', text: 'Firebase messaging token' },
} as const;
export const DEBUG_METHODS = {
  CONSOLE_LOG: { id: 'log', text: 'Log' },
  TOAST: { id: 'toast', text: 'Toast' },
} as const;

/** The level of the announcement after an update, and the one of who has seen none. */
export const NEW_FEATURE_FLAG = 2;
export const DEFAULT_FEATURE_FLAG = 1;
