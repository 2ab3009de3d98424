import { CL, MC } from '../../base/services';
import { Emergency } from '../../safety';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import type { ReviewDetails } from './api';
import { Ratings } from './Ratings';
import { FeedbackReminder, REVIEW_POPUP } from './ReviewPopup';
import { type DeviceReview, keepDetails, keptDetails, keptReview } from './reviewKeys';
import { STAGES, type Stage } from './stages';

const { DEV_REVIEW_SHOP_VISITED, NEVER_ASK_APP_REVIEW } = REALM_KEY_VALUE_KEYS;

let openings = 0;
let isOpen = false;

function openModal(initialStage: Stage, details?: ReviewDetails, review?: DeviceReview): void {
  isOpen = true;
  MC.open({
    key: REVIEW_POPUP,
    content: <FeedbackReminder key={++openings} {...{ initialStage, details, review }} />,
    cleanup: () => {
      isOpen = false;
    },
  });
}

/** Where the tracker can be reviewed, which changes so seldom that it is asked for once. */
async function fetchDevReview(): Promise<ReviewDetails | undefined> {
  const kept = keptDetails();
  if (kept) return kept;
  const answer = await Ratings.instance.getDeviceReviewDetails();
  if (!answer.ok) return undefined;
  keepDetails(answer.data);
  return answer.data;
}

/**
 * What opens by itself takes nothing away that the user has typed, and covers no emergency. The answer
 * may also be for somebody who has left.
 */
async function openUnasked(open: (details?: ReviewDetails) => void): Promise<void> {
  const user = currentUser()?.idx;
  const details = await fetchDevReview();
  if (isOpen || Emergency.instance?.needsScreen || currentUser()?.idx !== user) return;
  open(details);
}

/** The user has asked for it. */
export const showAppReviewPopup = (): void => openModal(STAGES.APP_REVIEW_START);

/** The first question about the tracker; whoever has been to the shop may have a review to show. */
const firstStage = () =>
  Realm.getValueFromKeyValue(DEV_REVIEW_SHOP_VISITED)
    ? STAGES.DEV_REVIEW_UPLOAD
    : STAGES.DEV_REVIEW_START;

/** It is time to ask for a review, of the tracker before that of the application. */
export const showAutoReviewPopup = (): Promise<void> =>
  openUnasked((details) => {
    const events = CL.analyticsEvents.button_click;
    const isVisited = Realm.getValueFromKeyValue(DEV_REVIEW_SHOP_VISITED);
    if (details && keptReview() && !isVisited) {
      openModal(STAGES.APP_AFTER_DEV_REVIEW_START, details);
      CL.logCustom(events.feedback_app_after_dev_auto);
    } else if (details) {
      openModal(firstStage(), details);
      CL.logCustom(events.feedback_dev_auto);
    } else if (!Realm.getValueFromKeyValue(NEVER_ASK_APP_REVIEW)) {
      openModal(STAGES.APP_REVIEW_START);
      CL.logCustom(events.feedback_app_auto);
    }
  });

function stageOf(review: DeviceReview | undefined): Stage {
  if (!review) return firstStage();
  if (!review.rdt) return STAGES.DEV_REVIEW_WAITING;
  return review.isApproved ? STAGES.DEV_REVIEW_APPROVED : STAGES.DEV_REVIEW_REJECTED;
}

/** Tells how things stand with the review of the tracker. */
export const showDevReviewPopup = (): Promise<void> =>
  openUnasked((details) => {
    const review = keptReview();
    if (details) openModal(stageOf(review), details, review);
  });
