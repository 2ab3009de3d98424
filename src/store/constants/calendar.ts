const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6] as const;
const MONTHS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] as const;

/** The labels of the weekdays, Sunday first. */
export const DAYS_AB = WEEKDAYS.map((day) => `DAY_${day}` as const);

/** The labels of the months, and of their short names. */
export const MONTH_LABELS = MONTHS.map((month) => `MONTH_${month}` as const);
export const MONTH_AB = MONTHS.map((month) => `MONTH_AB_${month}` as const);
