import { dayAround } from '../history/calendar';
import { ridesOf } from '../history/timeline';
import { trackOf } from '../history/tracks';
import { system } from '../phone/system';
import { unavailable } from '../unavailable';
import { days } from './days';
import { pictureOf } from './drawing';
import { recording } from './recording';
import { getSharingLocationData } from './sharedTracks';
import type { RidesModule } from './types';

export { forgetPictures } from './drawing';
export { forgetRides, resumeRide, tellHistory } from './recording';
export type * from './types';
export { uploadRides } from './upload';

/** Nothing here was ever kept in another form. */
const atOnce = (_what: unknown, done: () => void) => done();

export const rides: RidesModule = {
  ...recording,
  ...days,
  getSharingLocationData,

  /** A ride of the day that begins at this very second stands for itself. */
  async getSharingScreenshot(vid, time, windows, pause, isHeatMap, color, callback) {
    const { from, to } = dayAround(time);
    const { points } = await trackOf(vid, from, to);
    const section = ridesOf(points, pause * 60).find(({ fromTs }) => fromTs === time);
    const track = section
      ? points.filter(({ ts }) => ts >= section.fromTs && ts <= section.toTs)
      : points;
    const look = { color, isLarge: true, ...(isHeatMap && { windows }) };
    callback(await pictureOf(track, look));
  },
  shareImage(path, words, callback = () => {}) {
    system.shareImage(path, words).then(callback, (error) => {
      console.warn('The picture is not handed on', error);
      callback(false);
    });
  },

  startMigration: atOnce,
  migrateDynamicRealmToNormal: atOnce,
  migrateToFixPrimaryKey: atOnce,

  checkAccessibilityService: (callback) => callback(false),
  openAccessibilitySetting: () => unavailable('open its settings for accessibility'),
};
