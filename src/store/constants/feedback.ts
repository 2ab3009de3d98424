export const ISSUE_TYPE = { INSTALLATION: 5, USR_REPORT: 4 } as const;

/** The label of an issue that began as feedback. */
export const FEEDBACK_ISSUE = 'Issue Raised From Feedback';

/** Where a review was given. */
export const RATING_PLATFORMS = { PLAYSTORE: 1, APPSTORE: 2 } as const;

/** Who wrote a message of the chat with a dealer; those from here carry `GL`. */
export const SOURCE = { CRM: 1, GL: 2, SELL: 3, GL_WEB: 4, DEALER: 5 } as const;
