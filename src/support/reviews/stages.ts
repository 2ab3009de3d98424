import type { LocalFile } from '../../platform';
import type { ReviewDetails } from './api';
import type { DeviceReview } from './reviewKeys';

/** What the popup shows, one at a time. */
export const STAGES = {
  APP_REVIEW_START: 1,
  APP_AFTER_DEV_REVIEW_START: 2,
  APP_REVIEW_CONFIRM: 3,
  DEV_REVIEW_START: 4,
  DEV_REVIEW_CONFIRM: 5,
  DEV_REVIEW_UPLOAD: 6,
  DEV_REVIEW_CLAIM: 7,
  DEV_REVIEW_WAITING: 8,
  DEV_REVIEW_APPROVED: 9,
  DEV_REVIEW_REJECTED: 10,
  FEEDBACK_CONFIRM: 11,
  FEEDBACK_FORM: 12,
  FEEDBACK_ACKNOWLEDGEMENT: 13,
} as const;
export type Stage = (typeof STAGES)[keyof typeof STAGES];

/** The popup as its stages see it. */
export interface Popup {
  /** Is there wherever a tracker's review is spoken of. */
  details?: ReviewDetails;
  review?: DeviceReview;
  /** The chosen picture of the review, and one of it that can be drawn. */
  screenshot?: { file: LocalFile; preview?: string };
  moveTo(stage: Stage, change?: Pick<Popup, 'screenshot'>): void;
  /** Does nothing once another popup has taken its place. */
  close(): void;
}
