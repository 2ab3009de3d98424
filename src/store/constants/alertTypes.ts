/** The `typ` of an alert that the user has set up. */
export const CUSTOM_ALERT_TYPES = { SPEED_ALERT: 1, GEO_FENCE: 2, SAFE_PARK: 4 } as const;

/** The `spTyp` of an alert for safe parking. */
export const SAFE_PARK_TYPES = { INSTANT: 1, SCHEDULED: 2 } as const;

/** Why an emergency contact was refused. */
export const EMG_CNT_ERR_TYPE = { NAME: 1, NUMBER: 2, OWN_CONTACT: 3 } as const;

/** In metres. */
export const MIN_GEOFENCE_RADIUS = 50;

/** In points, added to the place where a fence is dragged on iOS. */
export const GEOFENCE_PADDING_IOS = 50;
