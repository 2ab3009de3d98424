import { EVENT_TYPES, type EventTable, type StaticDataBundle } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { EE } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { Users } from '../../users';
import * as api from './api';
import { checkMonthlyTrigger, checkTimeSpentInAppForWeek, getMonthStartEndTs } from './occasions';
import { askForRating, showRatingPopUp } from './ratingDialogs';
import { keepReview, keptReview, postpone } from './reviewKeys';
import { gotoRatings } from './storeReview';

const { NEVER_ASK_APP_REVIEW, NEXT_REVIEW_REMINDER } = REALM_KEY_VALUE_KEYS;

/** Days in which a new user comes to know the application. */
const FIRST_DAYS = 14;

/** Knows when the user may be asked for a review, and carries what they say about us. */
export class Ratings extends Manager<Ratings>() {
  protected override readonly events: EventTable = { USER_ISSUES_CHANGED: this.onIssues };

  /** Feedback that was taken to the booking page; it is kept until its call is booked. */
  untold = '';

  private onIssues(): void {
    if (Users.instance.userIssues.some(({ desc }) => desc === this.untold)) this.untold = '';
  }

  /** Asks for a review if the time for one has come, and nobody waits for our help. */
  checkForAppReview = (): void => {
    if (Users.instance.userIssues.some(({ closed }) => !closed)) return;
    if (Realm.getValueFromKeyValue(NEVER_ASK_APP_REVIEW) && keptReview()) return;
    const due = Realm.getValueFromKeyValue(NEXT_REVIEW_REMINDER);
    if (!due) postpone(FIRST_DAYS);
    else if (Date.now() > due) EE.emitEvent(EVENT_TYPES.SHOW_AUTO_APP_REVIEW_POPUP);
  };

  /** The static data say whether the user has reviewed a tracker, and what has become of it. */
  onStaticData(devReview: StaticDataBundle['devReview']): void {
    if (!devReview) {
      keepReview(undefined);
      return;
    }
    const { review } = devReview;
    if (!isRecord(review)) return;
    keepReview(review);
    if (review.rdt && !review.userAck) EE.emitEvent(EVENT_TYPES.SHOW_AUTO_DEV_REVIEW_POPUP);
  }

  readonly gotoRatings = gotoRatings;
  readonly submitFeedback = api.sendFeedback;
  readonly getDeviceReviewDetails = api.fetchDetails;
  readonly uploadReviewScreenshot = api.sendScreenshot;
  readonly acknowledgeReviewResponse = api.acknowledge;

  // Other occasions to ask for a rating
  readonly checkMonthlyTrigger = checkMonthlyTrigger;
  readonly checkTimeSpentInAppForWeek = checkTimeSpentInAppForWeek;
  readonly getMonthStartEndTs = getMonthStartEndTs;
  readonly showRatingPopUp = showRatingPopUp;
  readonly askForRating = askForRating;
}
