import { number, record, text } from '../../base/shapes';
import { ask, type FormFile, messageForm } from '../../net';

/** Where trackers can be reviewed, and what the user gets for it. */
export interface ReviewDetails {
  /** The name of the online shop. */
  name: string;
  /** The tracker's page there. */
  link: string;
  hwtyp: number;
  reward: { nm: string };
}
export const isDetails = record({
  name: text,
  link: text,
  hwtyp: number,
  reward: record({ nm: text }),
});

export const sendFeedback = (feedback: string) =>
  ask(
    {
      method: 'POST',
      path: '/gl/app/userEngagement/userFeedback',
      body: { feedback: feedback.trim() },
      context: 'feedback',
    },
    'SOMETHING_WRONG',
  );

const UPLOADS = '/crm/gl/userUploads';

export const fetchDetails = () =>
  ask({
    role: 'qemHost',
    path: `${UPLOADS}/deviceReviewLink`,
    road: 'plain',
    context: 'getDeviceReviewDetails',
    shape: isDetails,
  });

/** Claims the reward with a picture of the review. */
export const sendScreenshot = (
  { name: platform, hwtyp }: Pick<ReviewDetails, 'name' | 'hwtyp'>,
  screenshot: FormFile,
) =>
  ask({
    role: 'qemHost',
    method: 'POST',
    path: `${UPLOADS}/deviceReview`,
    body: messageForm({ platform, hwtyp }, [screenshot]),
    context: 'uploadReviewScreenshot',
  });

/** The user has seen what has become of the claim. */
export const acknowledge = () =>
  ask({
    role: 'qemHost',
    method: 'POST',
    path: `${UPLOADS}/acknowledgeDeviceReview`,
    body: {},
    context: 'acknowledgeReviewResponse',
  });
