import { permissions } from '../permissions/permissions.web';

/** Browsers don't say it. When one plays an iPhone, the panel can refuse what Android calls the fine location. */
export const isPrecise = (): Promise<boolean> =>
  permissions.check('android.permission.ACCESS_FINE_LOCATION');
