import { AppState } from 'react-native';
import { settings } from '../../base/settings';
import { NativeBL, platform } from '../../host';
import { openAddress } from '../../platform';

/** Opens the page on which the phone's store takes reviews. */
export const gotoRatings = (): void => openAddress(settings.reviewPages[platform.os]);

/** Android takes a review within the application; where it could not, its store does. */
export function reviewInApp(onDone: () => void): void {
  let hasLeft = false;
  const watch = AppState.addEventListener('change', (state) => {
    hasLeft ||= state === 'background';
  });
  NativeBL.openInAppReview(() => {
    watch.remove();
    if (!hasLeft) gotoRatings();
    onDone();
  });
}
