import { platform } from '../../host';
import { didWork } from '../../net';
import { openAddress } from '../../platform';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { choosePicture } from '../../ui/uploader';
import { Ratings } from './Ratings';
import { keepReview, postpone } from './reviewKeys';
import { type Popup, STAGES } from './stages';
import { gotoRatings, reviewInApp } from './storeReview';

const { DEV_REVIEW_SHOP_VISITED, NEVER_ASK_APP_REVIEW } = REALM_KEY_VALUE_KEYS;

/** The user is asked again after so many days. */
export const later =
  (days: number) =>
  ({ close }: Popup): void => {
    postpone(days);
    close();
  };

/** The phone's store takes the review, on Android maybe without the user having to leave. */
export function rateApp({ close }: Popup): void {
  Realm.setKeyValue(NEVER_ASK_APP_REVIEW, true);
  if (platform.isAndroid) reviewInApp(close);
  else gotoRatings();
}

/** The shop takes the review; when the user is back, a screenshot of it is asked for. */
export function visitShop({ details }: Popup): void {
  if (!details) return;
  Realm.setKeyValue(DEV_REVIEW_SHOP_VISITED, true);
  openAddress(details.link);
}

/** A choice that is never made keeps no button waiting. */
export function chooseScreenshot({ moveTo }: Popup): void {
  choosePicture((file, preview) =>
    moveTo(STAGES.DEV_REVIEW_CLAIM, { screenshot: { file, preview } }),
  );
}

export async function claim({ details, screenshot, moveTo }: Popup): Promise<void> {
  if (!details || !screenshot) return;
  const { name, hwtyp } = details;
  if (!didWork(await Ratings.instance.uploadReviewScreenshot(details, screenshot.file))) return;
  keepReview({ platform: name, hwtyp, msg: '' });
  Realm.setKeyValue(DEV_REVIEW_SHOP_VISITED, false);
  moveTo(STAGES.DEV_REVIEW_WAITING);
}

export const acknowledge = async () => didWork(await Ratings.instance.acknowledgeReviewResponse());
