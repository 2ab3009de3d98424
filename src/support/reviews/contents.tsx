/*
 * Describes what the review popup shows and does at each stage. FeedbackReminder looks up the
 * current stage here, and the presses lead on: a happy tracker owner goes from DEV_REVIEW_START by
 * way of DEV_REVIEW_CONFIRM to the shop, and later from DEV_REVIEW_UPLOAD through DEV_REVIEW_CLAIM
 * to DEV_REVIEW_WAITING. Unhappy answers turn to the feedback stages instead. Texts are functions
 * of the popup, so they can name the shop, the vehicle or the platform's store.
 */
import type { ComponentType } from 'react';
import { platform } from '../../host';
import { analyticsEvents } from '../../log';
import { getLabel, type LabelKey, Realm } from '../../store';
import {
  BlushEmoji,
  DataPlanIcon,
  FoldedHandsEmoji,
  FrownEmoji,
  ImageIcon,
  StarStruckEmoji,
} from '../../ui/pictures';
import { acknowledge, chooseScreenshot, claim, later, rateApp, visitShop } from './actions';
import { FeedbackForm } from './FeedbackForm';
import { RewardComes, RewardIsNear } from './Reward';
import { Screenshot } from './Screenshot';
import { type Popup, STAGES, type Stage } from './stages';
import { Thanks } from './Thanks';

const events = analyticsEvents.button_click;

type Words = (popup: Popup) => string;

export interface Choice {
  /**
   * It is worked out anew at a render, with the details that the popup has.
   */
  title: Words;
  /** The analytics event of a press. */
  event: string;
  /** While it lasts, the buttons are off. */
  press: (popup: Popup) => unknown;
}

interface StageContent {
  picture?: ComponentType<{ width?: number; height?: number }>;
  /** Ends the event of the cross, which asks again in a week; without it there is no cross. */
  cross?: string;
  bold?: Words;
  text?: Words;
  small?: Words;
  /** Whatever else there is between the texts and the buttons. */
  Body?: ComponentType<{ popup: Popup }>;
  /** The outlined button at the left, and the main one. */
  second?: Choice;
  /**
   * Without a main button none is drawn, so a stage that sets only the second one shows no button.
   */
  first?: Choice;
}

/**
 * Puts off getLabel until the popup is drawn; a direct call in the table would fix the text when
 * the module loads.
 */
const label =
  (key: LabelKey): Words =>
  () =>
    getLabel(key);
const shopOf = ({ details }: Popup) => details?.name ?? '';

/**
 * Passes no change to moveTo, so a screenshot that was chosen before is kept.
 */
const moves =
  (stage: Stage) =>
  ({ moveTo }: Popup) =>
    moveTo(stage);

/**
 * The doubtful answer leads to feedback and not to a store, whether the question was about the
 * application or came after a tracker review.
 */
const unhappy = (event: string): Choice => ({
  title: label('SOMEWHAT'),
  event,
  press: moves(STAGES.FEEDBACK_CONFIRM),
});
/**
 * The next stage is a parameter because the same answer leads to the application's store or to the
 * tracker's shop.
 */
const happy = (event: string, next: Stage): Choice => ({
  title: label('ABSOLUTELY'),
  event,
  press: moves(next),
});

/**
 * The Record type demands an entry for each Stage, so a new stage does not compile until it has
 * its contents here.
 */
export const CONTENTS: Readonly<Record<Stage, StageContent>> = {
  [STAGES.APP_REVIEW_START]: {
    text: label('ENJOYING_USING_TARVO'),
    second: unhappy(events.feedback_negative),
    first: happy(events.feedback_positive, STAGES.APP_REVIEW_CONFIRM),
  },
  [STAGES.APP_AFTER_DEV_REVIEW_START]: {
    picture: FoldedHandsEmoji,
    bold: (popup) => getLabel('BIG_THANKS_REVIEW', shopOf(popup)),
    text: label('STILL_ENJOYING'),
    second: unhappy(`${events.feedback_negative}_after`),
    first: happy(`${events.feedback_positive}_after`, STAGES.APP_REVIEW_CONFIRM),
  },
  [STAGES.APP_REVIEW_CONFIRM]: {
    picture: StarStruckEmoji,
    text: label('HELP_US_STAND_OUT'),
    first: {
      // Tests the platform just as rateApp does; the two must agree, or the button names another
      // store than the one that takes the review.
      title: () => getLabel(platform.isAndroid ? 'RATE_PLAYSTORE' : 'RATE_APPSTORE'),
      event: events.feedback_rating,
      press: rateApp,
    },
  },
  [STAGES.DEV_REVIEW_START]: {
    picture: FoldedHandsEmoji,
    cross: 'start',
    bold: label('THANK_MISSION_CONTRIBUTION'),
    text: label('ENJOYING_USING_TARVO'),
    second: unhappy(events.feedback_dev_somewhat),
    first: happy(events.feedback_dev_absolutely, STAGES.DEV_REVIEW_CONFIRM),
  },
  [STAGES.DEV_REVIEW_CONFIRM]: {
    picture: StarStruckEmoji,
    bold: label('GLAD_TO_KNOW'),
    small: label('AMAZON_REVIEW_DESC'),
    first: {
      title: (popup) => getLabel('DROP_REVIEW_ON', shopOf(popup)),
      event: events.feedback_dev_drop_review,
      // visitShop notes the visit, and so the next automatic popup asks for the screenshot instead
      // of starting over. Closing sets no new reminder.
      press(popup) {
        visitShop(popup);
        popup.close();
      },
    },
  },
  [STAGES.DEV_REVIEW_UPLOAD]: {
    picture: ImageIcon,
    cross: 'upload',
    bold: label('THANK_WRITING_REVIEW'),
    Body: RewardIsNear,
    first: {
      title: label('UPLOAD_REVIEW_SCREENSHOT'),
      event: events.feedback_dev_upload_screenshot,
      press: chooseScreenshot,
    },
  },
  [STAGES.DEV_REVIEW_CLAIM]: {
    picture: ImageIcon,
    cross: 'thank_review',
    bold: label('THANK_WRITING_REVIEW'),
    Body: Screenshot,
    first: {
      title: label('CLAIM_EXTENDED_WARRANTY'),
      event: events.feedback_dev_claim_reward,
      press: claim,
    },
  },
  [STAGES.DEV_REVIEW_WAITING]: {
    picture: DataPlanIcon,
    Body: RewardComes,
    small: label('NOTIFY_AFTER_SCREENSHOT_REVIEW'),
    first: {
      title: label('AWESOME'),
      event: events.feedback_dev_waiting,
      press: ({ close }) => close(),
    },
  },
  [STAGES.DEV_REVIEW_APPROVED]: {
    picture: StarStruckEmoji,
    bold: label('CONGRATS'),
    small(popup) {
      // The review may lack its did; null then stands in for the query's argument. If no vehicle
      // is found, the text gets an empty registration.
      const [vehicle] = Realm.objects('Bikes').filtered('did == $0', popup.review?.did ?? null);
      return getLabel('VERIFIED_REVIEW_SCREENSHOT', shopOf(popup), vehicle?.reg ?? '');
    },
    first: {
      title: label('AWESOME'),
      event: events.feedback_dev_approved_ack,
      // The braces drop the promise of acknowledge, so the popup closes without waiting for the
      // server. later also moves the next question a week on.
      press(popup) {
        acknowledge();
        later(7)(popup);
      },
    },
  },
  [STAGES.DEV_REVIEW_REJECTED]: {
    picture: FrownEmoji,
    bold: () => `${getLabel('APOLOGIES')}!`,
    small: (popup) => getLabel('REJECTED_REVIEW_SCREENSHOT', shopOf(popup)),
    first: {
      title: label('DROP_REVIEW_NOW'),
      event: events.feedback_dev_rejected_ack,
      // Here too the answer of the server is not awaited. The visit noted by visitShop makes the
      // next automatic popup begin with the upload, even though the rejected review is still kept.
      press(popup) {
        acknowledge();
        visitShop(popup);
      },
    },
  },
  [STAGES.FEEDBACK_CONFIRM]: {
    picture: FrownEmoji,
    bold: label('SORRY_TO_HEAR_THAT'),
    text: label('HELP_US_FEEDBACK'),
    second: { title: label('NOT_NOW'), event: events.feedback_decline, press: later(7) },
    first: {
      title: label('SHARE_FEEDBACK'),
      event: events.feedback_proceed,
      press: moves(STAGES.FEEDBACK_FORM),
    },
  },
  [STAGES.FEEDBACK_FORM]: { Body: FeedbackForm },
  [STAGES.FEEDBACK_ACKNOWLEDGEMENT]: {
    picture: BlushEmoji,
    text: label('THANK_YOU_IMPROVE'),
    Body: Thanks,
  },
};
