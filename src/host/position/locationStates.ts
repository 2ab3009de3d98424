/** What keeps positions from coming, as the application knows it. */
export const LOCATION = { on: 0, stopped: 1, denied: 2, switchedOff: 3, unavailable: 4 } as const;

export type LocationState = (typeof LOCATION)[keyof typeof LOCATION];
