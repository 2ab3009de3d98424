/*
 * Takes in feedback and reviews of trackers. Feedback goes to support as a message. A review moves
 * through states in household.devReview: it is stored with the upload of a screenshot, approved by
 * a delayed step, and marked once the user acknowledges it. The later states copy the earlier
 * fields, so what was known before stays.
 */
import type { Feature } from '../kit/feature';
import { digits, optional, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { later } from '../later';

const UPLOADS = '/crm/gl/userUploads';

/** How long our staff look at a screenshot, in ms. */
const JUDGED_AFTER = 60_000;

/** What users say about the application and their trackers. */
export const reviews: Feature = {
  operations: [
    operation({
      method: 'POST',
      path: '/gl/app/userEngagement/userFeedback',
      body: { feedback: text },
      answer({ world, account, body }) {
        const { fn } = account.household.userDetails[0];
        world.message('support', `${fn} says: ${body.feedback}`);
        return 'Thank you!';
      },
    }),
    operation({
      method: 'GET',
      path: `${UPLOADS}/deviceReviewLink`,
      answer: () => ({
        name: 'Bazaar',
        link: 'https://bazaar.example/tarvo/reviews',
        hwtyp: 1,
        reward: { nm: '3 months of warranty' },
      }),
    }),
    operation({
      method: 'POST',
      path: `${UPLOADS}/deviceReview`,
      body: { platform: text, hwtyp: digits, msg: optional(text) },
      answer({ world, account, body: { platform, hwtyp }, files }) {
        const { household } = account;
        const [screenshot] = files;
        if (!screenshot) return refuse('The screenshot is missing.');
        world.uploads.keep(screenshot);
        // Takes the first vehicle that has a tracker; with none, did stays undefined and the
        // review is stored all the same.
        const did = household.bikes.find((vehicle) => vehicle.did)?.did;
        household.devReview = { review: { platform, hwtyp, did } };
        // Reads the review when it runs, not when it is planned, so an acknowledgement made in the
        // meantime survives. The approval time is taken at that moment too.
        const judge = () => {
          household.devReview = {
            review: { ...household.devReview?.review, rdt: world.now(), isApproved: true },
          };
          world.changed(account);
        };
        // The answer doesn't wait for the approval; phones learn of it through world.changed.
        later(JUDGED_AFTER, judge);
        return 'We’ll have a look at it.';
      },
    }),
    operation({
      method: 'POST',
      path: `${UPLOADS}/acknowledgeDeviceReview`,
      answer({ world, account }) {
        const { household } = account;
        if (!household.devReview) return refuse('There is no review.', 404);
        // Adds the mark to a copy of the review, keeping the platform, the tracker and any
        // approval.
        household.devReview = { review: { ...household.devReview.review, userAck: true } };
        world.changed(account);
        return 'Thank you!';
      },
    }),
  ],
};
