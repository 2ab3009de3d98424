/*
 * Builds the two dialogs that ask for a rating and carries out the answer. Both go through ask,
 * which notes the time, and a positive answer leads to a review within the application or to the
 * store, depending on the platform.
 */
import { CL } from '../../base/services';
import { NativeBL, platform, showToast } from '../../host';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { type DialogButton, showDialog } from '../../ui/dialogs';
import { gotoRatings, reviewInApp } from './storeReview';

const { LAST_RATING_ASKED_TS, NEVER_ASK_APP_REVIEW } = REALM_KEY_VALUE_KEYS;

function ask(text: string, buttons: DialogButton[]): void {
  // Noted before the dialog is shown, so the time counts whatever the user answers.
  Realm.setKeyValue(LAST_RATING_ASKED_TS, Date.now());
  showDialog({
    title: getLabel('ENJOY_TARVO_LABEL'),
    body: { text },
    butConfig: { mkey: 'ratingDialog', buttons },
  });
}

/**
 * The native side decides by its callback whether the store has to be opened instead.
 */
const reviewOnIos = () =>
  NativeBL.askForReview((isForStore) => {
    if (isForStore) gotoRatings();
  });

/** Asks for a rating on a good occasion, which the text names. */
export function showRatingPopUp(text: string): void {
  const events = CL.analyticsEvents.button_click;
  ask(text, [
    {
      title: getLabel('NEVER_LABEL'),
      onPress() {
        CL.logCustom(events.app_review_never);
        // checkForAppReview and the automatic popup read this; postponing, by contrast, only logs
        // an event here.
        Realm.setKeyValue(NEVER_ASK_APP_REVIEW, true);
      },
    },
    { title: getLabel('LATER_BUTT'), onPress: () => CL.logCustom(events.app_review_later) },
    {
      title: getLabel('RATE_NOW'),
      positive: true,
      onPress() {
        CL.logCustom(events.app_review_rate_press);
        if (platform.isAndroid) reviewInApp(() => showToast(getLabel('RATE_SUCCESS_MSG')));
        else reviewOnIos();
      },
    },
  ]);
}

/** Asks for a rating without any occasion. */
export const askForRating = (): void =>
  ask(getLabel(platform.isAndroid ? 'RATE_IF_YOU_LIKE' : 'ENJOY_THIS_APP'), [
    { title: getLabel('NO_MSG'), onPress: () => CL.logCustom('enjoying_app_no') },
    {
      title: getLabel('YES_MSG'),
      positive: true,
      onPress() {
        CL.logCustom('enjoying_app_yes');
        // Android goes straight to the store here, whereas showRatingPopUp tries reviewInApp.
        if (platform.isAndroid) gotoRatings();
        else reviewOnIos();
      },
    },
  ]);
