/** Values of the entry "SELECTED_THEME". */
export const THEME_OPTIONS = { SYSTEM_DEFAULT: 'default', LIGHT: 'light', DARK: 'dark' } as const;

/** Values of the entry "SHOW_HOME_VIDEO"; absent counts as enabled. */
export const HOME_VIDEOS = { ENABLE: 'enabled', DISABLE: 'disabled' } as const;

/** Values of the fall-detection preference. */
export const FALL_FEATURE_PREF = { ON: true, OFF: false } as const;

/**
 * Values of the entry "FALL_SENSITIVITY"; absent counts as low. The higher it is, the lighter a jolt
 * counts as a fall.
 */
export const FALL_SENSITIVITY_VAL = { LOW: 4, MEDIUM: 4.9, HIGH: 5.7 } as const;
