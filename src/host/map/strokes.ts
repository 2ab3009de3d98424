import { platform } from '../phone/platform';

/** Android phones count the width of a line in pixels, of which they have about three to a point. */
export const strokePoints = (width: number): number => (platform.isAndroid ? width / 3 : width);
