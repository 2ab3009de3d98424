import { platform } from '../../host';

/** Android draws a ripple where a touchable is pressed; elsewhere its content fades. */
export const HAS_RIPPLE = platform.isAndroid;
