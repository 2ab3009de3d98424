import { platform } from '../../phone/platform';

/** Maps are told the width of edges as phones take it: Android's in pixels, about three to a point. */
export const strokePoints = (width: number): number => (platform.isAndroid ? width / 3 : width);
