/** The entries of the key-value store that several features use. */
export const REALM_KEY_VALUE_KEYS = {
  SHOW_MAP_DEALER_FLAG: 'showMapDealer',
  /** True from sign-up until the onboarding carousel ends. */
  SHOW_ONBOARDING_FLAG: 'showOnboarding',
  SHOW_CHOOSE_PATH_FLAG: 'showChoosePath',
  SHOWN_FEATURE_HIGHLIGHTS: 'showFeatureHighlights',
  /** The time in ms from which on the user may be asked for a review. */
  NEXT_REVIEW_REMINDER: 'nextRatingReminder',
  NEVER_ASK_APP_REVIEW: 'neverAskReview',
  /** The user's review of the tracker as JSON text, or false. */
  DEV_REVIEW_SUBMITTED: 'deviceReviewSubmitted',
  DEV_REVIEW_APPROVED: 'deviceReviewApproved',
  /** JSON text. */
  DEV_REVIEW_DETAILS: 'deviceReviewDetails',
  /** Absent while the map follows the theme. */
  MAP_STYLE_KEY: 'mapStyleKey',
  MAP_SHOW_TRAFFIC: 'mapShowTraffic',
  /** Absent counts as true. */
  MAP_SHOW_DETAILED: 'mapShowDetailed',
  DASHBOARD_ACTIVE_STAT: 'dashboardActiveStat',
  SELECTED_THEME: 'SELECTED_THEME',
  LATEST_APP_VER: 'LATEST_APP_VER',
  DEBUG_PARAMETER_VALUES: 'DEBUG_PARAMETER_VALUES',
} as const;

/** Values of the entry "SELECTED_THEME". */
export const THEME_OPTIONS = { SYSTEM_DEFAULT: 'default', LIGHT: 'light', DARK: 'dark' } as const;

/** Values of the entry "SHOW_HOME_VIDEO"; absent counts as enabled. */
export const HOME_VIDEOS = { ENABLE: 'enabled', DISABLE: 'disabled' } as const;

/** Values of the fall-detection preference. */
export const FALL_FEATURE_PREF = { ON: true, OFF: false } as const;

/** Values of the entry "FALL_SENSITIVITY"; absent counts as low. */
export const FALL_SENSITIVITY_VAL = { LOW: 4, MEDIUM: 4.9, HIGH: 5.7 } as const;
