/*
 * Plugs the reviews into the static data and the shell; Ratings.instance is looked up only at a
 * call.
 */
import { staticReceivers } from '../../net/dispatch';
import { shellNeeds } from '../../shell';
import { showAppReviewPopup } from './openers';
import { Ratings } from './Ratings';

staticReceivers.plug({ devReview: (review) => Ratings.instance.onStaticData(review) });
shellNeeds.plug({
  checkForAppReview: () => Ratings.instance.checkForAppReview(),
  showAppReviewPopup,
});
