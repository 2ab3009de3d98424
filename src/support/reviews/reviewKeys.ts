/** What the phone keeps of reviews. Their records stand there as JSON texts. */
import { flag, number, record, type Shape } from '../../base/shapes';
import { Realm, type StoreKey } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { manipulateDate } from '../../texts/dateTime';
import { isDetails, type ReviewDetails } from './api';

const { DEV_REVIEW_DETAILS, DEV_REVIEW_SUBMITTED, NEXT_REVIEW_REMINDER } = REALM_KEY_VALUE_KEYS;

/** A user's review of the tracker, with which a reward was claimed. */
const isReview = record({}, { rdt: number, isApproved: flag, userAck: flag, did: number });
export interface DeviceReview {
  /** When the claim was judged; it waits as long as there is none. */
  rdt?: number;
  isApproved?: boolean;
  /** The user knows how it was judged. */
  userAck?: boolean;
  /** The tracker that the reward belongs to. */
  did?: number;
}

function read<Kept>(key: StoreKey<string | false>, shape: Shape<Kept>): Kept | undefined {
  const text = Realm.getValueFromKeyValue(key);
  if (!text) return undefined;
  const value = JSON.parse(text);
  return shape(value) ? value : undefined;
}

export const keptReview = (): DeviceReview | undefined => read(DEV_REVIEW_SUBMITTED, isReview);
export const keepReview = (review: object | undefined): void =>
  Realm.setKeyValue(DEV_REVIEW_SUBMITTED, review ? JSON.stringify(review) : false);

export const keptDetails = (): ReviewDetails | undefined => read(DEV_REVIEW_DETAILS, isDetails);
export const keepDetails = (details: ReviewDetails): void =>
  Realm.setKeyValue(DEV_REVIEW_DETAILS, JSON.stringify(details));

/** The user is not asked again before so many days have passed. */
export const postpone = (days: number): void =>
  Realm.setKeyValue(NEXT_REVIEW_REMINDER, manipulateDate({ days }));
